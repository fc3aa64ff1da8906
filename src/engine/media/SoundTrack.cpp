#include "engine/media/SoundTrack.h"
#include <QSet>
#include "engine/Content.h"
#include "engine/media/Speaker.h"

static void ReportMissing(const QString& clip) {
  static QSet<QString> reported;
  if (clip.isEmpty() || reported.contains(clip)) return;
  reported << clip;
  qWarning().noquote() << "The sound" << clip << "is missing";
}

bool SoundTrack::Exists(const QString& clip) { return LengthOf(clip) > 0; }

double SoundTrack::LengthOf(const QString& clip) { return Content::Length("sounds/" + clip + ".wav").value_or(0); }

SoundTrack::~SoundTrack() { Speaker::Get().mixer.Remove(this, true); }

void SoundTrack::SetClip(const QString& name) {
  if (name == clip) return;
  Halt();
  clip = name;
  length = LengthOf(name);
}

void SoundTrack::SetVolume(double share) {
  const float before = Loudness();
  volume = share > 0 ? std::min(share, 1.0) : 0;
  FollowLoudness(before);
}

void SoundTrack::SetMuted(bool muted) {
  const float before = Loudness();
  isMuted = muted;
  FollowLoudness(before);
}

void SoundTrack::FollowLoudness(float before) {
  Speaker& speaker = Speaker::Get();
  if (Loudness() <= 0) return speaker.mixer.Remove(this, true);
  if (before > 0) return speaker.mixer.Adjust(this, Loudness(), loops);
  if (!playhead.IsRunning()) return;
  speaker.Join(clip, {.owner = this, .position = size_t(Position() * Mixer::rate), .volume = Loudness(), .loops = loops});
}

void SoundTrack::SetLoops(bool again) {
  const double position = Position();
  loops = again;
  Speaker::Get().mixer.Adjust(this, Loudness(), loops);
  if (!playhead.IsRunning()) return;
  playhead.RunFrom(position);
  PlanEnd();
}

void SoundTrack::Play() {
  Halt();
  if (length <= 0) return ReportMissing(clip);
  playhead.RunFrom(0);
  PlanEnd();
  Speaker::Get().Play(clip, {.owner = this, .volume = Loudness(), .loops = loops});
}

void SoundTrack::Stop() {
  Halt();
  Speaker::Get().mixer.Remove(this, true);
}

void SoundTrack::PlayOneShot(const QString& name, double share) {
  if (!Exists(name)) return ReportMissing(name);
  Speaker::Get().Play(name, {.owner = this, .isOneShot = true, .volume = Loudness(), .share = float(share)});
}

void SoundTrack::Halt() {
  CancelCall(u"End");
  playhead.Stop();
  Speaker::Get().mixer.Remove(this, false);
}

// The voice is left to run out: the device is a little behind the clock.
void SoundTrack::PlanEnd() {
  CancelCall(u"End");
  if (loops) return;
  CallLater(QStringLiteral("End"), length - Position(), [this] {
    playhead.Stop();
    emit Ended();
  });
}
