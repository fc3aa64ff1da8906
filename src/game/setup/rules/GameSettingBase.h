#pragma once
#include "game/setup/rules/RuleScreen.h"

// A rule screen on which each side, a player or a team, has its own rules and start score. What is set goes to the chosen
// side, or to all of them. It is stored by OK.
class GameSettingBase : public RuleScreen {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the rule screens of 01 and Cricket")
  STATE(GameSettingBase, QVariantList, sides);  // each {name, color, points}; in a game in throwing order
  STATE(GameSettingBase, int, chosen);          // an index into them; -1: all
  STATE(GameSettingBase, bool, isAutomatic);    // the start scores come from the players' levels
  STATE(GameSettingBase, QString, points);      // "301–501" while the chosen sides differ
  STATE(GameSettingBase, bool, canLess);
  STATE(GameSettingBase, bool, canMore);

public:
  Q_INVOKABLE void Choose(int side);
  Q_INVOKABLE void StepPoints(int direction);
  Q_INVOKABLE void TypePoints(const QString& text);
  Q_INVOKABLE void PressHandICAP();  // from manual to automatic, and back
  Q_INVOKABLE void ResetSettings();

protected:
  struct StartScores {
    int least;
    int most;
    int usual;  // it is stored as 0
    int step;
    int warningText;
  };

  struct Side {
    QString name;
    int color = 0;
    double level = 0;
    std::vector<std::shared_ptr<PlayerGameSetting>> stored;  // of its players
    PlayerGameSetting shown;
  };

  bool Open() override;
  bool Accept() override;

  virtual bool IsFor(GAME_TYPE type) const = 0;
  virtual StartScores Scores() const = 0;
  virtual void ApplyHandicap(PlayerGameSetting& rules, std::optional<int> difference) const = 0;  // at each change of mode
  virtual void ShowConditions() = 0;

  void Change(const std::function<void(PlayerGameSetting&)>& change);  // of the chosen sides
  void StoreBull();

  // What the chosen sides have in common, or -1.
  int Common(const std::function<int(const PlayerGameSetting&)>& read) const;

private:
  void ReadSides();
  bool IsChosen(size_t side) const { return chosen < 0 || size_t(chosen) == side; }
  int StoredPoints(const Side& side) const;
  bool IsAllowed(const Side& side, int score) const;
  void Warn() const;
  void Store();
  void Show();

  std::vector<Side> rows;
};
