#pragma once
#include "engine/Script.h"

// What the update strip says while files come in.
class UpdateProgress : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(UpdateProgress, bool, isShown);  // never during a game
  STATE(UpdateProgress, double, share);  // of the server's list
  STATE(UpdateProgress, QString, percent);
  STATE(UpdateProgress, QString, fileName);
  STATE(UpdateProgress, QString, bytes);
  STATE(UpdateProgress, QString, speed);  // empty until a second has been measured

public:
  static QString BytesText(qint64 received, qint64 announced);
  static QString SpeedText(qint64 bytesPerSecond);

protected:
  void Wake() override;

private:
  void Begin();
  void Refresh();
  void End();

  double measuredAt = 0;
  qint64 measuredBytes = 0;
};
