#include "game/presentation/sound/HitEffectSounds.h"
#include <algorithm>
#include "game/presentation/sound/SystemAudioTrackPlayer.h"

constexpr std::array gamesWithOwnSounds{GAME_TYPE::PRACTICE_TARGET, GAME_TYPE::PRACTICE_SHOOTOUT,
                                        GAME_TYPE::PRACTICE_BOBS27, GAME_TYPE::PARTY_BASEBALL,
                                        GAME_TYPE::PARTY_SOCCER_PK, GAME_TYPE::PARTY_SHOOTING_FRISBEE};

HitEffectSounds::HitEffectSounds()
    : clips{"HitSingleClip", "HitDoubleClip", "HitTripleClip", "HitTriple20Clip", "HitSingleBullClip", "HitDoubleBullClip"} {}

HitEffectSounds::HitEffectSounds(const QStringList& names) : HitEffectSounds() {
  if (names.size() >= Count && std::ranges::all_of(names, &SoundTrack::Exists)) clips = names;
}

void HitEffectSounds::ChangeSoundByHitEffect(GAME_TYPE gameType) const {
  SystemAudioTrackPlayer* player = SystemAudioTrackPlayer::Inst();
  if (player && !std::ranges::count(gamesWithOwnSounds, gameType)) player->hitSounds = *this;
}
