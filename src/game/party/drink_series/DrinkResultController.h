#pragma once
#include "engine/Script.h"

// The screen before each game of a series: its start, or the result of the last game; then the draw of the next.
class DrinkResultController : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  enum DRINK_MODE { START, RESULT, RANDOM };
  Q_ENUM(DRINK_MODE)

  STATE(DrinkResultController, DRINK_MODE, mode);
  STATE(DrinkResultController, QString, title);
  STATE(DrinkResultController, QVariantList, sides);
  STATE(DrinkResultController, bool, isAskingToLeave);

  // The last game.
  STATE(DrinkResultController, QVariantList, rows);

  // The next.
  STATE(DrinkResultController, QStringList, names);  // its own first
  STATE(DrinkResultController, int, number);
  STATE(DrinkResultController, int, rounds);
  STATE(DrinkResultController, int, stake);
  STATE(DrinkResultController, bool, canGoOn);  // the names have come to rest

public:
  Q_INVOKABLE void Draw();
  Q_INVOKABLE void DoNextClick();
  Q_INVOKABLE void Leave();

protected:
  void Wake() override;
  void Start() override;

private:
  void OnOK();
};
