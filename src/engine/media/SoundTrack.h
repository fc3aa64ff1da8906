#pragma once
#include "engine/Script.h"
#include "engine/media/Playhead.h"

// Plays one clip at a time; clips are named like "HitSingleClip" or "FenwickVoice/score_180". It may stand in a scene or be
// a plain member. Its state follows the app's clock, whether or not anything can be heard.
class SoundTrack : public Script {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString clip READ Clip WRITE SetClip)
  Q_PROPERTY(double volume READ Volume WRITE SetVolume)
  Q_PROPERTY(bool muted READ IsMuted WRITE SetMuted)
  Q_PROPERTY(bool loops READ Loops WRITE SetLoops)

public:
  static bool Exists(const QString& clip);
  static double LengthOf(const QString& clip);  // 0 for one that is missing

  ~SoundTrack() override;

  QString Clip() const { return clip; }
  void SetClip(const QString& name);  // another clip stops the one that plays
  double Volume() const { return volume; }
  void SetVolume(double share);  // 0 to 1
  bool IsMuted() const { return isMuted; }
  void SetMuted(bool muted);  // the position runs on
  bool Loops() const { return loops; }
  void SetLoops(bool again);

  Q_INVOKABLE void Play();                                  // from the start
  Q_INVOKABLE void Stop();                                  // the one-shots, too
  void PlayOneShot(const QString& name, double share = 1);  // over whatever plays, at a share of the track's volume

  bool IsPlaying() const { return playhead.IsRunning(); }  // one-shots don't count
  double Position() const { return playhead.Position(length, loops); }
  double Length() const { return length; }

signals:
  void Ended();  // by itself

private:
  void Halt();
  void FollowLoudness(float before);
  void PlanEnd();
  float Loudness() const { return isMuted ? 0 : volume; }

  QString clip;
  double length = 0;
  double volume = 1;
  bool isMuted = false;
  bool loops = false;
  Playhead playhead;
};
