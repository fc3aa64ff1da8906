#include "engine/media/Mixer.h"
#include <QtEndian>
#include <algorithm>

constexpr size_t fadeLength = Mixer::rate / 100;

static bool IsOurFormat(QByteArrayView format) {
  auto word = [&](int at) { return qFromLittleEndian<quint16>(format.data() + at); };
  constexpr int pcm = 1;
  return format.size() >= 16 && word(0) == pcm && word(2) == 1 && qFromLittleEndian<quint32>(format.data() + 4) == Mixer::rate &&
         word(14) == 16;
}

std::span<const qint16> Mixer::SamplesOf(QByteArrayView wav) {
  if (wav.size() < 12 || !wav.startsWith("RIFF") || !wav.sliced(8).startsWith("WAVE")) return {};
  bool isOurs = false;
  for (qsizetype at = 12; at + 8 <= wav.size();) {
    const QByteArrayView chunk = wav.sliced(at);
    const qsizetype size = qFromLittleEndian<quint32>(chunk.data() + 4);
    if (size > chunk.size() - 8) return {};
    if (chunk.startsWith("fmt ")) isOurs = IsOurFormat(chunk.sliced(8, size));
    if (chunk.startsWith("data") && isOurs) return {reinterpret_cast<const qint16*>(chunk.data() + 8), size_t(size / 2)};
    at += 8 + size + size % 2;
  }
  return {};
}

void Mixer::Add(const Voice& voice) {
  std::lock_guard guard(lock);
  if (voice.position < voice.samples.size()) voices.push_back(voice);
}

void Mixer::Remove(const void* owner, bool oneShotsToo) {
  std::lock_guard guard(lock);
  for (Voice& voice : voices) {
    if (voice.owner != owner || (voice.isOneShot && !oneShotsToo)) continue;
    voice.owner = nullptr;
    voice.samplesLeft = fadeLength;
  }
}

void Mixer::Adjust(const void* owner, float volume, bool loops) {
  std::lock_guard guard(lock);
  for (Voice& voice : voices) {
    if (voice.owner != owner) continue;
    voice.volume = volume;
    voice.loops = loops && !voice.isOneShot;
  }
}

bool Mixer::Mix(std::span<qint16> out, Part part) {
  if (isHeld) {
    std::ranges::fill(out, 0);
    return false;
  }
  std::lock_guard guard(lock);
  sum.assign(out.size(), 0);
  bool sounds = false;
  for (Voice& voice : voices) {
    if (part != Part::All && voice.isPrompt != (part == Part::Prompt)) continue;
    sounds = true;
    for (size_t i = 0; i < sum.size() && !voice.HasEnded(); ++i) {
      float volume = voice.volume * voice.share;
      if (voice.samplesLeft) volume *= float((*voice.samplesLeft)--) / fadeLength;
      sum[i] += voice.samples[voice.position++] * volume;
      if (voice.loops && voice.position == voice.samples.size()) voice.position = 0;
    }
  }
  std::erase_if(voices, &Voice::HasEnded);
  std::ranges::transform(sum, out.begin(), [](float sample) { return qint16(std::clamp(sample, -32768.f, 32767.f)); });
  return sounds;
}
