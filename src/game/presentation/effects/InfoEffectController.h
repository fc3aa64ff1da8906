#pragma once
#include <functional>
#include "engine/media/SoundTrack.h"

// A banner or another short show with its sound, whose end a game can wait for. The item's animation runs while !isEnd.
class InfoEffectController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QQuickItem*, activeObj) = nullptr;  // what is shown; without one, the item that this stands in
  FIELD(double, length) = 1;                // in seconds
  FIELD(bool, staysShown) = false;          // after its end
  FIELD(QString, clip);
  FIELD(bool, isPlayAudioLoop) = false;
  FIELD(bool, isDelayPlaySound) = false;
  FIELD(double, delayTime) = 1;
  FIELD(bool, isStopAudioForTime) = false;  // a loop falls silent before the end
  FIELD(double, stopLoopAudioTime) = 3;
  STATE(InfoEffectController, bool, isEnd);

public:
  InfoEffectController() { isEnd = true; }

  Q_INVOKABLE void Play();
  Q_INVOKABLE void Stop();  // before its end, which then doesn't come

  // They run in this order, once for each Play, and may change the list.
  std::vector<std::function<void()>> HandleEndFunDelegate;

  // Nothing in the app calls this.
  Q_INVOKABLE void PlayAndEndThisRound(bool nowPlay);  // its end then ends the turn

signals:
  void started();
  void turnEnded();  // the game shows its remove-darts prompt

private:
  void Show(bool isShown);
  void PlaySound();
  void End();

  SoundTrack track;
  bool isPlayNext = false;
};
