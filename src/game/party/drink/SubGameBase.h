#pragma once
#include "engine/Steps.h"
#include "game/framework/records/HitData.h"
#include "shell/GameTypes.h"

class GameDrink;

// All that a sub-game knows, by side.
struct DrinkState {
  std::array<int, 4> scores{};
  std::array<std::array<int, 7>, 4> marks{};  // Cricket's
};

// Its `score` stays 0 and it has no marks, so that it earns no award.
struct DrinkDart : HitData {
  // What a sub-game makes of the dart; that is done anew when it bounces out.
  struct Outcome {
    int points = 0;
    int marks = 0;
    bool isHit = false;
    bool closesTurn = false;
    QString figure;  // in place of the dart's name
  };

  QString ToString() const override { return outcome.figure.isEmpty() || Row().isMiss() ? HitData::ToString() : outcome.figure; }

  DrinkState before;
  Outcome outcome;
  std::optional<int> reading;  // of the counter, clock or reel that it stopped
  bool isGivenUp = false;      // by OK
};

// One short game of the drinking game, made anew each time that it is drawn. GameDrink runs its turns and undoes its darts.
class SubGameBase {
public:
  static std::unique_ptr<SubGameBase> Make(GameDrink& host, GAME_TYPE type);  // none for a type that is no sub-game

  SubGameBase(GameDrink& host, GAME_TYPE type) : MasterGame(host), type(type) {}
  virtual ~SubGameBase() = default;

  virtual QString View() const = 0;  // which lamp shows it
  virtual int DartsPerTurn() const { return 3; }
  virtual bool IsTimed() const { return false; }  // a dart's moment counts, and the end of a turn is final

  virtual void StartGame() {}
  virtual void OnNextPlayer() {}
  virtual void Hit_Calculate(int hitIndex, DrinkDart& dart) = 0;
  virtual void OnBack() {}
  virtual void PlayEffect(const DrinkDart& /*dart*/) {}  // of a thrown dart, beside the usual one
  virtual Steps EndTurn() = 0;                           // what is shown before prompt or result
  virtual void UpdateUI() {}

  virtual QString GetScore(int score) const { return QString::number(score); }
  virtual QString Sign(int /*side*/) const { return {}; }  // in place of the score
  virtual QString RoundWords(int points, bool /*isWhole*/) const { return GetScore(points); }
  virtual int Merit(int score) const { return score; }  // the highest wins
  virtual bool Drinks(int score, int best) const { return score != best; }

protected:
  void Score(DrinkDart& dart, int points);  // for the thrower

  GameDrink& MasterGame;
  const GAME_TYPE type;
};

// Those in which it counts when a dart comes, not where.
std::unique_ptr<SubGameBase> MakeTimedSubGame(GameDrink& host, GAME_TYPE type);
