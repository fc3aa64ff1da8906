#pragma once

// The balance of the sounds is in their files, so there is one volume for all tracks. It isn't stored.
struct GlobalPlaySoundData {
  enum class GameHitStateAudioClipState { BounceOut, BackOneDart };
  enum class RoundEffectsAudioClipsState { GameStart, RoundStart, FinalRound };

  static constexpr double firstMainVolume = 0.5;
};
