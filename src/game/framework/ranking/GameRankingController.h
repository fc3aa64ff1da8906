#pragma once
#include "engine/Script.h"

// The result of a local game: it reads the ranked records once, and then only leads on.
class GameRankingController : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  enum Shot { NoShot, Saved, Lost };
  Q_ENUM(Shot)

  STATE(GameRankingController, QString, title);
  STATE(GameRankingController, QVariantList, blocks);  // the winner first; RankingRow.qml names their members
  STATE(GameRankingController, QStringList, winners);  // none in a draw
  STATE(GameRankingController, int, winnerColor);
  STATE(GameRankingController, bool, canPlayAgain);
  STATE(GameRankingController, bool, hasNextLeg);
  STATE(GameRankingController, bool, isLeft);           // before it was decided: nobody has a place
  STATE(GameRankingController, bool, isAskingToLeave);  // a match that isn't decided
  STATE(GameRankingController, GameRankingController::Shot, shot);

public:
  Q_INVOKABLE void DoUIOK();
  Q_INVOKABLE void DoUIBack();
  Q_INVOKABLE void AnswerLeave(bool leaves);
  Q_INVOKABLE void DoShare();

protected:
  void Wake() override;
  void Start() override;

private:
  void DoBack();
  void ShowCoins();
};
