#pragma once
#include "engine/Script.h"
#include "gamebox/GameBox.h"

// The older encoder of the Dadu Dod. It knows only the row of seven slots, has a pool of its own, and writes its frames straight
// to the driver, outside any packet.
class NewGameBox : public Script {
  Q_OBJECT

public:
  void BeginPool() { pool.clear(); }
  void AddToPool(const QByteArray& body) { pool << body; }
  void SetScoreType(GameBox::Send send, int index, QChar cLeft, QChar cRight);
  static std::optional<quint8> MapAlphaNumberValue(QChar character);

  // Neither empties the pool.
  void EndPool(double sec);  // from the end of this frame on, with a pause after each frame
  void EndPoolOld();         // at once

private:
  static Steps EndPoolBySec(QByteArrayList frames, double sec);

  QByteArrayList pool;
};
