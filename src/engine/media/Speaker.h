#pragma once
#include <QHash>
#include <QObject>
#include "engine/media/Mixer.h"

class SpeakerOutput;

// The sound device, for SoundTrack and VideoPlayer. It is open only while something sounds, and never on simulated time.
class Speaker : public QObject {
  Q_OBJECT
public:
  static Speaker& Get();

  // What can't be heard gets no voice: it would keep the device open.
  void Play(const QString& clip, Mixer::Voice voice);
  void Play(Mixer::Voice voice);
  void Join(const QString& clip, Mixer::Voice voice);  // a clip that has been playing unheard
  void Wake();                                         // a sound is about to come
  void Hold(bool holds);                               // while the app is in the background
  void Close();                                        // for good; the mixer keeps its voices for whoever else takes them

  Mixer mixer;

signals:
  void Played(const QString& clip, double volume);

private:
  std::span<const qint16> Samples(const QString& clip);

  QHash<QString, std::span<const qint16>> clips;
  SpeakerOutput* output = nullptr;
  bool isClosed = false;
};
