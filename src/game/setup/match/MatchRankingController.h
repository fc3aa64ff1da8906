#pragma once
#include "engine/Script.h"

// How a local match stands: it reads the kept legs once, and then only leads on.
class MatchRankingController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(MatchRankingController, QVariantList, sides);  // MatchRankingView.qml names the members of these two
  STATE(MatchRankingController, QVariantList, legs);
  STATE(MatchRankingController, bool, isWon);
  STATE(MatchRankingController, bool, isWinnerShown);
  STATE(MatchRankingController, bool, isAskingToLeave);  // before it is won

public:
  Q_INVOKABLE virtual void ToNextGame();
  Q_INVOKABLE virtual void DoPlayAgain();
  Q_INVOKABLE void DoBack();
  Q_INVOKABLE void AnswerLeave(bool leaves);
  Q_INVOKABLE void ToMain();

protected:
  void Wake() override;
  void Start() override;
  virtual void HandOverLeg();

private:
  void ToGameSelect();
  void ShowSides();
  void LeaveFor(void (*screen)());
  Steps ShowWiner();
};
