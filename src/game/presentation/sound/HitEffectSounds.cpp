/*
 * Holds a style's six hit clips and copies them as a set into the resident track player, where
 * later darts look them up.
 */
#include "game/presentation/sound/HitEffectSounds.h"
#include <algorithm>
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "shell/GameTable.h"

HitEffectSounds::HitEffectSounds()
    : clips{"HitSingleClip", "HitDoubleClip", "HitTripleClip", "HitTriple20Clip", "HitSingleBullClip", "HitDoubleBullClip"} {}

HitEffectSounds::HitEffectSounds(const QStringList& names) : HitEffectSounds() {
  // The defaults are already in place here, so a short list, or a single name that can't be
  // played, drops the whole style.
  if (names.size() >= Count && std::ranges::all_of(names, &SoundTrack::Exists)) clips = names;
}

void HitEffectSounds::ChangeSoundByHitEffect(GAME_TYPE gameType) const {
  SystemAudioTrackPlayer* player = SystemAudioTrackPlayer::Inst();
  if (player && !GameTable::Of(gameType).special.hasOwnHitSounds) player->hitSounds = *this;
}
