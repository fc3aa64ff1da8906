#include "engine/VideoPlayer.h"
#include <QAudioOutput>
#include <QFileInfo>
#include <QMediaPlayer>
#include <QVideoFrame>
#include <QVideoSink>
#include "engine/Content.h"

constexpr double secondsToPrepare = 10;
constexpr double secondsOverdue = 2;  // a decoder that hangs must not hold up the game

struct VideoPlayer::Decoder {
  QVideoSink sink;
  QAudioOutput sound;
  QMediaPlayer player;

  Decoder() {
    player.setVideoSink(&sink);
    player.setAudioOutput(&sound);
  }
  ~Decoder() {
    player.disconnect();
    player.stop();
    player.setVideoSink(nullptr);  // or it writes to the freed sink
  }
};

static QString FilmFile(const QString& name) { return "films/" + name + ".mp4"; }
static QString PathOf(const QString& source) { return QFileInfo(source).isAbsolute() ? source : Content::Path(FilmFile(source)); }

bool VideoPlayer::Exists(const QString& source) { return QFileInfo(PathOf(source)).isFile(); }

VideoPlayer::VideoPlayer() = default;
VideoPlayer::~VideoPlayer() = default;

void VideoPlayer::SetSource(const QString& name) {
  Stop();
  source = name;
}

void VideoPlayer::SetVolume(double share) {
  volume = share > 0 ? std::min(share, 1.0) : 0;
  if (decoder) decoder->sound.setVolume(volume);
}

void VideoPlayer::Prepare() {
  if (std::exchange(isPreparing, true)) return;
  CallLater("Next", 0, [this] {
    if (IsPrepared()) return OnPrepared(length);
    if (!Exists(source)) return OnFailed("it is missing");
    if (!Clock::IsSimulated()) return Open();
    const auto seconds = Content::Length(FilmFile(source));
    seconds ? OnPrepared(*seconds) : OnFailed("its length is unknown");
  });
}

void VideoPlayer::Play() {
  if (IsPrepared()) return Run();
  playsWhenPrepared = true;
  Prepare();
}

void VideoPlayer::Stop() {
  CancelCall("Next");
  CancelCall("Deadline");
  decoder.reset();
  length = 0;
  isPreparing = playsWhenPrepared = false;
  playhead.HoldAt(0);
  isPlaying = false;
  emit PictureChanged();
}

QImage VideoPlayer::Picture() const { return decoder && isPlaying ? decoder->sink.videoFrame().toImage() : QImage(); }

// What the decoder reports is handled in the next frame: a handler may end the decoder.
void VideoPlayer::Open() {
  decoder = std::make_unique<Decoder>();
  QMediaPlayer* player = &decoder->player;
  decoder->sound.setVolume(volume);
  connect(&decoder->sink, &QVideoSink::videoFrameChanged, this, &VideoPlayer::PictureChanged);
  connect(player, &QMediaPlayer::errorOccurred, this,
          [this](auto, const QString& why) { CallLater("Next", 0, [=, this] { OnFailed(why); }); });
  connect(player, &QMediaPlayer::mediaStatusChanged, this, [=, this](QMediaPlayer::MediaStatus status) {
    if (status == QMediaPlayer::EndOfMedia) CallLater("Next", 0, [this] { OnEnded(); });
    if (status != QMediaPlayer::LoadedMedia) return;
    CallLater("Next", 0, [=, this] {
      if (IsPrepared()) return;
      player->duration() > 0 ? OnPrepared(player->duration() / 1000.0) : OnFailed("it is empty");
    });
  });
  CallLater("Deadline", secondsToPrepare, [this] { OnFailed("it doesn't open"); });
  player->setSource(QUrl::fromLocalFile(PathOf(source)));
}

void VideoPlayer::OnPrepared(double seconds) {
  if (!isPlaying) CancelCall("Deadline");
  isPreparing = false;
  length = seconds;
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
  Stop();
  emit Ended();
}

void VideoPlayer::Run() {
  CancelCall("Deadline");
  CallLater("Deadline", length + (decoder ? secondsOverdue : 0), [this] { OnEnded(); });
  playhead.RunFrom(0);
  if (decoder) {
    if (decoder->player.position() > 0) decoder->player.setPosition(0);
    decoder->player.play();
  }
  isPlaying = true;
}
