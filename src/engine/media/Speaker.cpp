#include "engine/media/Speaker.h"
#include <QAudioSink>
#include <QElapsedTimer>
#include <QFile>
#include <QMediaDevices>
#include <QThread>
#include <QTimer>
#include "engine/Clock.h"
#include "engine/Content.h"

constexpr int millisBetweenLooks = 1000;
constexpr int silentMillisUntilClosed = 10'000;  // longer than between two darts: opening takes its time
constexpr int stalledMillis = 500;               // a queue that takes nothing for so long doesn't recover
constexpr int millisUntilForgotten = 10'000;     // by the sound server: a stopped queue
constexpr int millisToClose = 3000;
constexpr int longestPrompt = Mixer::rate;

// A queue to the device. A short one is heard soon, a long one has no holes, whatever keeps the processor busy. It is
// written to, for Qt itself looks only every 20 ms whether there is room.
class SpeakerQueue {
public:
  SpeakerQueue(QObject* owner, int millis, int millisBetweenWrites, std::function<void(std::span<qint16>)> mix)
      : millis(millis), mix(std::move(mix)), writes(owner) {
    writes.setTimerType(Qt::PreciseTimer);
    writes.setInterval(millisBetweenWrites);
    writes.callOnTimeout([this] { Write(); });
  }
  ~SpeakerQueue() { Close(); }

  bool IsOpen() const { return sink && sink->state() != QAudio::StoppedState; }

  // PipeWire may never ask for more after a queue has run empty on a busy computer.
  bool HasStalled() const { return IsOpen() && sinceWrite.hasExpired(stalledMillis); }

  void Open(const QAudioDevice& device) {
    QAudioFormat format;
    format.setSampleRate(Mixer::rate);
    format.setChannelCount(1);
    format.setSampleFormat(QAudioFormat::Int16);
    sink = std::make_unique<QAudioSink>(device, format);
    sink->setBufferSize(format.bytesForDuration(1000 * millis));
    stream = sink->start();
    if (!stream) return;
    sinceWrite.start();
    Write();
    writes.start();
  }

  // A sink that is destroyed while it runs may still be fed, without its stream: PulseAudio then aborts the program. And one
  // that had run empty before it was stopped is told of it a little later, on PulseAudio's thread.
  void Close() {
    writes.stop();
    if (!sink) return;
    sink->stop();
    QTimer::singleShot(millisUntilForgotten, sink.release(), &QObject::deleteLater);
  }

private:
  void Write() {
    const qsizetype free = sink->bytesFree() / qsizetype(sizeof(qint16));
    if (free <= 0) return;  // less than none: the sound server has gone
    samples.resize(free);
    sinceWrite.start();
    mix(samples);
    stream->write(reinterpret_cast<const char*>(samples.data()), samples.size() * sizeof(qint16));
  }

  const int millis;
  const std::function<void(std::span<qint16>)> mix;
  QTimer writes;
  std::unique_ptr<QAudioSink> sink;
  QIODevice* stream = nullptr;
  QElapsedTimer sinceWrite;
  std::vector<qint16> samples;
};

// Lives on a thread of its own, so that the music goes on while a scene is made.
class SpeakerOutput : public QObject {
public:
  explicit SpeakerOutput(Mixer& source) : mixer(source) {
    looks.callOnTimeout([this] { Look(); });
  }

  void Wake() {
    sinceSound.start();
    if (!looks.isActive()) looks.start(millisBetweenLooks);
    FollowDefaultDevice();
  }

private:
  using enum Mixer::Part;

  void Take(std::span<qint16> samples, Mixer::Part part) {
    if (mixer.Mix(samples, part)) sinceSound.start();
  }

  // Without a device the voices run on unheard: one that comes later joins the music, and no old calls pile up for it.
  // With one this only asks whether something sounds: after a halt of the whole program nobody has written for long.
  void Look() {
    std::vector<qint16> unheard(IsOpen() ? 0 : Mixer::rate * millisBetweenLooks / 1000);
    Take(unheard, All);
    if (!sinceSound.hasExpired(silentMillisUntilClosed)) return FollowDefaultDevice();
    CloseQueues();
    looks.stop();
  }

  bool IsOpen() const { return prompts.IsOpen() && steady.IsOpen(); }

  void CloseQueues() {
    prompts.Close();
    steady.Close();
  }

  void FollowDefaultDevice() {
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    if (IsOpen() && device.id() == deviceId) {
      for (SpeakerQueue* queue : {&prompts, &steady}) {
        if (!queue->HasStalled()) continue;
        queue->Close();
        queue->Open(device);
      }
      return;
    }
    CloseQueues();
    if (std::exchange(deviceId, device.id()) != device.id() && device.isNull()) qWarning("There is no sound device");
    if (device.isNull()) return;
    prompts.Open(device);
    steady.Open(device);
  }

  Mixer& mixer;
  QTimer looks{this};
  std::optional<QByteArray> deviceId;
  SpeakerQueue prompts{this, 80, 4, [this](std::span<qint16> samples) { Take(samples, Prompt); }};
  SpeakerQueue steady{this, 200, 10, [this](std::span<qint16> samples) { Take(samples, Steady); }};
  QElapsedTimer sinceSound;
};

Speaker& Speaker::Get() {
  static Speaker* speaker = new Speaker;
  return *speaker;
}

void Speaker::Play(const QString& clip, Mixer::Voice voice) {
  emit Played(clip, voice.volume * voice.share);
  Join(clip, std::move(voice));
}

void Speaker::Join(const QString& clip, Mixer::Voice voice) {
  if (Clock::IsSimulated()) return;
  voice.samples = Samples(clip);
  Play(std::move(voice));
}

void Speaker::Play(Mixer::Voice voice) {
  if (Clock::IsSimulated() || voice.samples.empty() || voice.volume * voice.share <= 0) return;
  if (voice.loops) voice.position %= voice.samples.size();
  voice.isPrompt = !voice.loops && voice.samples.size() <= longestPrompt;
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

void Speaker::Hold(bool holds) {
  mixer.isHeld = holds;
  if (!holds) Wake();
}

// Qt waits for ever for a device that went while it was being opened. All is saved by now.
void Speaker::Close() {
  isClosed = true;
  if (!output) return;
  QThread* thread = std::exchange(output, nullptr)->thread();
  thread->quit();
  if (thread->wait(millisToClose)) return;
  qWarning("The sound device doesn't answer: the app ends without it");
  std::_Exit(EXIT_FAILURE);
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
