#pragma once
#include "game/presentation/GameRunner.h"

// The least that runs a game screen without GameMGR: Ann and Ben count down, and are told their darts.
class Plain501 : public GameRunner {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(Plain501);

public:
  void Hit(int points);

  void DoBack() override;
  void DoBounce() override;
  void DoNextPlayer() override;
  void SkipFilm() override { HideAwardVideo(); }
  QList<QStringList> DartsByRound() const override;
  QString GetGameRules() const override { return "Down to nothing."; }
  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override { return {.backOneDart = true}; }
  void LeaveGame() override { isOver = true; }

  bool isOver = false;

protected:
  void Start() override;

private:
  int Thrower() const { return int(turns.size() - 1) % 2; }
  void Show();
  Steps EndTurn();

  QList<QList<int>> turns = {{}};
};
