#include "engine/media/Speaker.h"
#include <QAudioSink>
#include <QFile>
#include <QMediaDevices>
#include <QThread>
#include <QTimer>
#include "engine/Clock.h"
#include "engine/Content.h"

constexpr int bufferMicros = 60'000;
constexpr int millisBetweenLooks = 1000;
constexpr qint64 silentSamplesUntilClosed = 10 * Mixer::rate;  // longer than between two darts: opening takes its time

// Lives on a thread of its own, so that the music goes on while a scene is made.
class SpeakerOutput : public QIODevice {
public:
  explicit SpeakerOutput(Mixer& source) : mixer(source) {
    open(ReadOnly | Unbuffered);
    connect(&looks, &QTimer::timeout, this, &SpeakerOutput::Look);
  }
  ~SpeakerOutput() override { CloseSink(); }

  void Wake() {
    silentSamples = 0;
    if (!looks.isActive()) looks.start(millisBetweenLooks);
    FollowDefaultDevice();
  }

  bool isSequential() const override { return true; }
  qint64 bytesAvailable() const override { return Mixer::rate; }

protected:
  qint64 writeData(const char*, qint64) override { return -1; }
  qint64 readData(char* bytes, qint64 size) override {
    const std::span samples(reinterpret_cast<qint16*>(bytes), size / 2);
    Take(samples);
    return samples.size_bytes();
  }

private:
  void Take(std::span<qint16> samples) { silentSamples = mixer.Mix(samples) ? 0 : silentSamples + samples.size(); }

  // Without a device the voices run on unheard: one that comes later joins the music, and no old calls pile up for it.
  void Look() {
    if (!IsOpen()) {
      std::vector<qint16> unheard(Mixer::rate * millisBetweenLooks / 1000);
      Take(unheard);
    }
    if (silentSamples <= silentSamplesUntilClosed) return FollowDefaultDevice();
    CloseSink();
    looks.stop();
  }

  // A sink that is destroyed while it runs may still be fed, without its stream: PulseAudio then aborts the program.
  void CloseSink() {
    if (sink) sink->stop();
    sink.reset();
  }

  bool IsOpen() const { return sink && sink->state() != QAudio::StoppedState; }

  void FollowDefaultDevice() {
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    if (IsOpen() && device.id() == deviceId) return;
    CloseSink();
    if (std::exchange(deviceId, device.id()) != device.id() && device.isNull()) qWarning("There is no sound device");
    if (device.isNull()) return;
    QAudioFormat format;
    format.setSampleRate(Mixer::rate);
    format.setChannelCount(1);
    format.setSampleFormat(QAudioFormat::Int16);
    sink = std::make_unique<QAudioSink>(device, format);
    sink->setBufferSize(format.bytesForDuration(bufferMicros));
    sink->start(this);
  }

  Mixer& mixer;
  QTimer looks{this};
  std::optional<QByteArray> deviceId;
  std::unique_ptr<QAudioSink> sink;
  qint64 silentSamples = 0;
};

Speaker& Speaker::Get() {
  static Speaker* speaker = new Speaker;
  return *speaker;
}

void Speaker::Play(const QString& clip, Mixer::Voice voice) {
  emit Played(clip, voice.volume * voice.share);
  if (Clock::IsSimulated()) return;
  voice.samples = Samples(clip);
  Play(voice);
}

void Speaker::Play(const Mixer::Voice& voice) {
  if (voice.samples.empty()) return;
  mixer.Add(voice);
  Wake();
}

void Speaker::Wake() {
  if (Clock::IsSimulated() || isClosed) return;
  if (!output) {
    auto* thread = new QThread(this);
    output = new SpeakerOutput(mixer);
    output->moveToThread(thread);
    connect(thread, &QThread::finished, output, &QObject::deleteLater);
    thread->start(QThread::TimeCriticalPriority);
  }
  QMetaObject::invokeMethod(output, [awake = output] { awake->Wake(); });
}

void Speaker::Close() {
  isClosed = true;
  if (!output) return;
  QThread* thread = std::exchange(output, nullptr)->thread();
  thread->quit();
  thread->wait();
}

// Mapped, not read: a clip starts at once, and the system keeps in memory only what is heard.
std::span<const qint16> Speaker::Samples(const QString& clip) {
  if (clips.contains(clip)) return clips[clip];
  auto* file = new QFile(Content::Path("sounds/" + clip + ".wav"), this);
  const uchar* bytes = file->open(QFile::ReadOnly) ? file->map(0, file->size()) : nullptr;
  const auto samples = Mixer::SamplesOf({bytes, bytes ? file->size() : 0});
  file->close();
  if (samples.empty()) qWarning().noquote() << "The sound" << clip << "can't be read";
  return clips[clip] = samples;
}
