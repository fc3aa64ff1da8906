#pragma once
#include "engine/Script.h"
#include "shell/GameTypes.h"

// The games that a leg can have, by their families, for both screens that choose them. LegGames.qml draws them.
class LegGameChoice : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("only a base")
  STATE(LegGameChoice, QStringList, tabNames);
  STATE(LegGameChoice, QVariantList, lockedTabs);
  STATE(LegGameChoice, int, tab);
  STATE(LegGameChoice, QVariantList, games);  // of the tab, for a GameGrid; an index is the game's type
  STATE(LegGameChoice, int, marked);
  STATE(LegGameChoice, bool, isByHand);  // locks Cricket, and whatever might bring it in

public:
  Q_INVOKABLE void ShowTab(int index);
  Q_INVOKABLE void SetGameType(int type);

protected:
  void Start() override;
  void Mark(GAME_TYPE game);  // fills no leg
  virtual void Fill(GAME_TYPE game) = 0;
};
