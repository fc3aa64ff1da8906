#pragma once
#include <QByteArrayView>
#include <atomic>
#include <memory>
#include <mutex>
#include <optional>
#include <span>
#include <vector>

// Adds up all that sounds, as 16-bit mono. The app's thread changes the voices while the speaker's takes the samples.
class Mixer {
public:
  static constexpr int rate = 48000;

  enum class Part { All, Prompt, Steady };

  struct Voice {
    const void* owner;
    bool isOneShot = false;
    std::span<const qint16> samples;
    std::shared_ptr<const void> keeper;  // of samples that would otherwise be freed
    size_t position = 0;
    float volume = 1;  // its owner's
    float share = 1;   // of that volume
    bool loops = false;
    bool isPrompt = false;
    std::optional<size_t> samplesLeft = {};  // of one that fades out

    bool HasEnded() const { return position == samples.size() || samplesLeft == 0u; }
  };

  // The samples within a WAV file's bytes; none when it is damaged or of another format.
  static std::span<const qint16> SamplesOf(QByteArrayView wav);

  void Add(const Voice& voice);
  void Remove(const void* owner, bool oneShotsToo);  // in a few milliseconds, without a click
  void Adjust(const void* owner, float volume, bool loops);
  bool Mix(std::span<qint16> out, Part part = Part::All);  // false when nothing of that part sounds

  std::atomic<bool> isHeld = false;  // all voices stand still

private:
  std::mutex lock;
  std::vector<Voice> voices;
  std::vector<float> sum;
};
