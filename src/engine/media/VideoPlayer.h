#pragma once
#include <QImage>
#include "engine/Script.h"
#include "engine/media/Playhead.h"

class FilmDecoder;

// Plays a film, named like "Ton80", or a file by its whole path; a VideoPicture shows it. It may stand in a scene or be a
// plain member. Its signals never come inside a call. On simulated time it is silent, and decodes only for Picture.
class VideoPlayer : public Script {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString source READ Source WRITE SetSource)
  Q_PROPERTY(double volume READ Volume WRITE SetVolume)
  FIELD(bool, loops) = false;
  STATE(VideoPlayer, bool, isPlaying);  // from the moment that it is prepared and runs

public:
  static bool Exists(const QString& source);

  ~VideoPlayer() override;

  QString Source() const { return source; }
  void SetSource(const QString& name);  // stops what plays
  double Volume() const { return volume; }
  void SetVolume(double share);  // of the film's own sound, 0 to 1

  void Prepare();           // ends in Prepared or Failed
  Q_INVOKABLE void Play();  // from the start; prepares first if need be
  Q_INVOKABLE void Stop();  // no signal follows

  bool IsPrepared() const { return length > 0; }
  bool IsPlaying() const { return isPlaying; }
  double Length() const { return length; }  // once prepared
  double Position() const { return playhead.Position(length, loops); }
  QImage Picture();
  void SetShownSize(QSize pixels);  // of the item that shows it: pictures come no larger than needed

signals:
  void Prepared();
  void Failed(const QString& why);  // once, and it is logged
  void Ended();                     // by itself; one that loops never ends
  void PictureChanged();

private:
  void Open();
  void Close();
  void OnPrepared();
  void OnFailed(const QString& why);
  void OnEnded();
  void Run();
  void PlaySound(double from);
  void FollowClock();
  bool TakePicture();
  double Lag() const;

  QString source;
  double volume = 1;
  double length = 0;
  bool isPreparing = false;
  bool playsWhenPrepared = false;
  Playhead playhead;
  QSize shownSize;
  QImage picture;
  std::shared_ptr<const std::vector<qint16>> sound;
  std::shared_ptr<FilmDecoder> decoder;
};
