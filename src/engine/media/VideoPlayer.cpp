#include "engine/media/VideoPlayer.h"
#include <QFileInfo>
#include "engine/Content.h"
#include "engine/media/FilmDecoder.h"
#include "engine/media/Speaker.h"

constexpr double secondsToPrepare = 10;
constexpr double soundLag = 0.12;  // how much longer the sound takes to the ear than a picture to the screen

static QString PathOf(const QString& source) {
  return QFileInfo(source).isAbsolute() ? source : Content::Path("films/" + source + ".mp4");
}

bool VideoPlayer::Exists(const QString& source) { return QFileInfo(PathOf(source)).isFile(); }

VideoPlayer::~VideoPlayer() { Close(); }

void VideoPlayer::SetSource(const QString& name) {
  Stop();
  source = name;
}

void VideoPlayer::SetVolume(double share) {
  const double before = std::exchange(volume, share > 0 ? std::min(share, 1.0) : 0);
  if (volume <= 0) return Speaker::Get().mixer.Remove(this, true);
  if (before > 0) return Speaker::Get().mixer.Adjust(this, volume, false);
  if (playhead.IsRunning()) PlaySound(Position());
}

void VideoPlayer::PlaySound(double from) {
  if (!sound) return;
  Speaker::Get().Play(
      {.owner = this, .samples = *sound, .keeper = sound, .position = size_t(from * Mixer::rate), .volume = float(volume)});
}

void VideoPlayer::SetShownSize(QSize pixels) {
  shownSize = pixels;
  if (decoder) decoder->SetShownSize(pixels);
}

void VideoPlayer::Prepare() {
  if (std::exchange(isPreparing, true)) return;
  CallLater("Next", 0, [this] {
    if (IsPrepared()) return OnPrepared();
    Exists(source) ? Open() : OnFailed("it is missing");
  });
}

void VideoPlayer::Play() {
  if (IsPrepared()) return Run();
  playsWhenPrepared = true;
  Prepare();
}

void VideoPlayer::Stop() {
  for (auto call : {u"Next", u"Deadline", u"Pictures"}) CancelCall(call);
  Close();
  length = 0;
  isPreparing = playsWhenPrepared = false;
  playhead.Stop();
  isPlaying = false;
  emit PictureChanged();
}

void VideoPlayer::Close() {
  if (playhead.IsRunning()) Speaker::Get().mixer.Remove(this, true);
  picture = {};
  sound.reset();
  if (decoder) std::exchange(decoder, {})->Close();
}

QImage VideoPlayer::Picture() {
  if (Clock::IsSimulated() && isPlaying) TakePicture();
  return picture;
}

void VideoPlayer::Open() {
  decoder = std::make_shared<FilmDecoder>();
  decoder->SetShownSize(shownSize);
  if (volume > 0) Speaker::Get().Wake();
  CallLater("Deadline", secondsToPrepare, [this] { OnFailed("it doesn't open"); });
  const auto asked = decoder;  // on simulated time the answer comes inside the call, and may stop this film
  asked->Open(PathOf(source), Bound([this, weak = std::weak_ptr(asked)](FilmDecoder::Facts facts) {
                if (!decoder || weak.lock() != decoder) return;
                CancelCall("Deadline");
                if (!facts->failure.empty()) return OnFailed(QString::fromStdString(facts->failure));
                length = facts->length;
                sound = {facts, &facts->sound};
                OnPrepared();
              }));
}

void VideoPlayer::OnPrepared() {
  isPreparing = false;
  if (std::exchange(playsWhenPrepared, false)) Run();
  emit Prepared();
}

void VideoPlayer::OnFailed(const QString& why) {
  qWarning().noquote() << "The film" << source << "can't be played:" << why;
  Stop();
  emit Failed(why);
}

void VideoPlayer::OnEnded() {
  if (loops) return Run();
  if (playhead.Position(length, false) > length - soundLag) playhead.Stop();  // its sound runs out: the device is behind
  Stop();
  emit Ended();
}

void VideoPlayer::Run() {
  if (playhead.IsRunning()) decoder->Rewind();
  playhead.RunFrom(0);
  CancelCall("Deadline");
  CallLater("Deadline", length + Lag(), [this] { OnEnded(); });
  if (!Clock::IsSimulated()) {
    Speaker::Get().mixer.Remove(this, true);
    PlaySound(0);
    CancelCall("Pictures");
    CallEvery("Pictures", 0, [this] { FollowClock(); });
    TakePicture();
  }
  isPlaying = true;
  emit PictureChanged();
}

void VideoPlayer::FollowClock() {
  if (TakePicture()) return emit PictureChanged();
  if (decoder->HasBrokenOff(Position())) OnEnded();
}

double VideoPlayer::Lag() const { return volume > 0 && !Clock::IsSimulated() ? soundLag : 0; }

bool VideoPlayer::TakePicture() {
  const QImage due = decoder->TakePicture(std::max(0.0, playhead.Position(length + Lag(), false) - Lag()));
  if (!due.isNull()) picture = due;
  return !due.isNull();
}
