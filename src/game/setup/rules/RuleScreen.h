#pragma once
#include "game/framework/GameBase.h"

// What all rule screens share. One stands alone before a game, or, given a `game`, is a panel over it until its first dart.
class RuleScreen : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the rule screens")
  FIELD(GameBase*, game) = nullptr;
  STATE(RuleScreen, QString, title);
  STATE(RuleScreen, bool, hasRules);  // the game is one that this screen can set
  STATE(RuleScreen, bool, isTyping);  // a number pad has taken the place of the rules

public:
  Q_INVOKABLE void PressOKButton();
  Q_INVOKABLE void PressBack();

signals:
  void closed();  // the panel wants to be hidden

protected:
  void Start() override;

  virtual bool Open() = 0;  // shows what is stored; false if the game has nothing to set here
  virtual bool Accept() { return true; }

  static CreateGameParam& Param() { return GameMGR::Inst()->getGameParam(); }
  static GAME_TYPE GameType() { return Param().GetGameType(GameMGR::Inst()->curGameIndex()); }

private:
  void Leave();
  void DoOK();
  void DoBack();

  QPropertyNotifier dartWatch;
};
