/*
 * Runs one show at a time from Play() to End() with timed calls under one shared name, so a single
 * cancel drops the sound, the silence and the end together. Stop() takes that way out and runs no
 * callbacks.
 */
#include "game/presentation/effects/InfoEffectController.h"
#include <utility>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

static const QString playing = QStringLiteral("Playing");

void InfoEffectController::Play() {
  // Without this, the end of an earlier Play would cut the new one short.
  CancelCall(playing);
  Show(true);
  isEnd = false;
  if (isDelayPlaySound)
    CallLater(playing, delayTime, [this] { PlaySound(); });
  else
    PlaySound();
  if (isPlayAudioLoop && isStopAudioForTime) CallLater(playing, stopLoopAudioTime, [this] { track.Stop(); });
  CallLater(playing, length, [this] { End(); });
  emit started();
}

void InfoEffectController::PlayAndEndThisRound(bool nowPlay) {
  if (nowPlay) Play();
  isEnd = false;
  isPlayNext = true;
}

void InfoEffectController::Show(bool isShown) {
  if (QQuickItem* shown = activeObj ? activeObj : Item()) shown->setVisible(isShown);
}

void InfoEffectController::PlaySound() {
  if (clip.isEmpty()) return;
  track.SetVolume(GlobalPlaySoundsSystem::EffectVolume());
  if (!isPlayAudioLoop) return track.PlayOneShot(clip);
  track.SetClip(clip);
  track.SetLoops(true);
  track.Play();
}

void InfoEffectController::Stop() {
  CancelCall(playing);
  track.Stop();
  Show(false);
  isPlayNext = false;
  isEnd = true;
}

// All is put at rest before anybody hears of it: a callback may play this effect again.
void InfoEffectController::End() {
  CancelCall(playing);
  if (isPlayAudioLoop) track.Stop();
  if (!staysShown) Show(false);
  isEnd = true;
  // The loop runs over a copy, so a callback added here waits for the next end.
  for (const auto& callback : std::vector(HandleEndFunDelegate)) callback();
  // Read after the callbacks: one that calls Stop() also calls off turnEnded.
  if (std::exchange(isPlayNext, false)) emit turnEnded();
}
