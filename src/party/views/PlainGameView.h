#pragma once
#include "engine/Script.h"

// The records of a party game in plain words and figures.
class PlainGameView : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlainGameView, QVariantList, players);  // in throw order, at the end by their placings: name, score, color
  STATE(PlainGameView, int, thrower);           // of those; at the end the winner
  STATE(PlainGameView, QStringList, darts);
  STATE(PlainGameView, bool, isByHand);
  STATE(PlainGameView, bool, isOver);

public:
  Q_INVOKABLE void Leave();

protected:
  void Wake() override;
  void Start() override;

private:
  void Refresh();
};
