#pragma once
#include "engine/Script.h"
#include "game/party/drink/DrinkRules.h"
#include "game/party/drink/DrinkSides.h"
#include "shell/Bull.h"

// The host of a drinking series: eight full games drawn by lot and cut short, each in its own scene beside this one.
// Who doesn't come first in a game takes the cups at stake, and who drank least wins. It plays no darts itself.
class GamePartyDrink : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GamePartyDrink);

public:
  static constexpr auto scene = "Game/DrinkSeries";

  static Drink::Types TotalGameType();
  static int GetGameRoundByGameType(GAME_TYPE type);

  ~GamePartyDrink() override;

  int GetCurRound() const { return RoundIndex + 1; }  // between the games: the number of the next
  GAME_TYPE GameOf(int number) const;
  Drink::Cups CupsBySide() const;

  void ToNextGame();
  void Leave();  // between two games

  int RoundIndex = 0;       // the number of the game that is played, or was last
  QVariantList lastResult;  // its rows, as DrinkResult.qml takes them

protected:
  void Start() override;

private:
  struct Beer {
    int Number = 0;
    int CupNum = 0;
    void HandleCupToBeer();
  };

  void HandleRandomGameType();
  void ResetRules();
  void OnSetCurGameHandle();
  void OnRankingForDrink();
  void GiveCups();
  void ToLoadDrinkResult();
  void KeepSeries();
  void RankSeries(bool isFinished);
  void OnRanking(bool isFinished);
  void ToExitGame();

  QHash<qint64, Beer> Beers;         // by uid: players may change places in a game
  BULL singleBull = BULL::TYPE5050;  // as the series began
  bool hasEnded = false;
};
