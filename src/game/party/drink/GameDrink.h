#pragma once
#include "game/framework/GameBase.h"
#include "game/party/drink/DrinkRules.h"
#include "game/party/drink/DrinkSides.h"
#include "game/party/drink/SubGameBase.h"

// The drinking game: eight sub-games drawn by lot, each with records of its own. Whoever loses one takes cups, and who
// drank least wins.      Draw -> Play -> Result -> Draw ... -> ranking
class GameDrink : public GameBase {
  Q_OBJECT
  QML_ELEMENT

public:
  enum Phase { Intro, Draw, Play, Result };
  Q_ENUM(Phase)
  enum RANDOM_TYPE { CODE, DATA };  // DATA takes a line of Drink_Random.csv
  Q_ENUM(RANDOM_TYPE)

  FIELD(RANDOM_TYPE, randomType) = CODE;
  FIELD(bool, isDebug) = false;  // only one of the types, counted from 1, and so many games of it
  FIELD(int, debugGameTypeIndex) = 1;
  FIELD(int, debugMaxRounds) = Drink::gameCount;

  STATE(GameDrink, Phase, phase);
  STATE(GameDrink, QVariantList, sides);  // each {players, color, cups}; at a result, the cups before it

  // The draw.
  STATE(GameDrink, int, number);  // from 1
  STATE(GameDrink, int, rounds);
  STATE(GameDrink, int, stake);          // -1: the slot machine decides
  STATE(GameDrink, QStringList, names);  // the drawn one first

  // The sub-game.
  STATE(GameDrink, QString, subGameName);
  STATE(GameDrink, QString, view);
  STATE(GameDrink, QStringList, scores);  // by side
  STATE(GameDrink, QStringList, signs);
  STATE(GameDrink, QString, turnFigure);
  STATE(GameDrink, QString, target);
  STATE(GameDrink, QList<double>, readings);  // of counter, digits, clock or reels
  STATE(GameDrink, bool, isDoorShut);
  STATE(GameDrink, int, cutStage);
  STATE(GameDrink, QString, verdict);

  // Its result.
  STATE(GameDrink, QVariantList, rows);  // as DrinkResult.qml takes them

public:
  GameDrink();

  GAME_TYPE GetCurGameType() const { return RandomGameTypes[number - 1]; }
  int CupsOf(int side) const { return cups[side]; }  // all of them, three to a beer

  bool IsDecided() const override { return HasWinner(); }  // the last dart of a sub-game decides nothing
  HitPtr MakeHitData() const override { return std::make_shared<DrinkDart>(); }
  RecordPtr MakeGameRecord(int index) const override;
  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override;
  bool AcceptsKey(Key key) const override;
  bool IsTurnOver() const override;
  void NoteForUndo(HitData& dart) const override;
  void RestoreFromUndo(const HitData& dart) override;
  void OnNextPlayer(int newIndex) override;

  // ---- For the sub-games.

  using GameBase::HoldDarts;
  using GameBase::PlaySeconds;
  static constexpr auto turnSteps = "SubGameTurn";  // steps of this name end with the turn

  static int Side() { return Manager().curOrderTeamIndex(); }
  static int SideCount() { return Manager().SideCount(); }
  static int Round() { return Manager().curGameRoundIndex(); }
  QList<DrinkDart*> TurnDarts() const;
  QList<int> ThrowersMarks() const;  // as the screen's `roundMarks`
  int& ThrowersScore() { return state.scores[Side()]; }
  void ShowOutcome();
  void PlayOtherAudioClip(const QString& clip);  // as the music; empty: the game's own

  DrinkState state;
  bool isOutcomeHidden = false;  // the screen keeps the scores from before the last dart, until ShowOutcome

signals:
  void challengeMissed();  // by a dart that has hit the board, with more to come

protected:
  void SetUp() override;
  void DoStatingAni() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlayAnimation(int, HitData&) override {}  // no award film comes between
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void AfterShows() override;
  void StopShows() override;
  void OnRanking() override { Drink::RankByCups(cups); }
  void RefreshScreen() override;
  int ShownScore(int side) const override;
  bool Counts(const HitData& dart) const override;
  std::optional<QString> LineUnderName(int side) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;

private:
  Drink::Types DrawGames() const;
  Steps DrawSubGame();
  void StartSubGame();
  Steps ShowResult();
  void SetResultData();
  void UpdateBottomUI() { sides = Drink::Sides(cups); }

  Drink::Types TotalGameType;
  Drink::Types RandomGameTypes;
  std::unique_ptr<SubGameBase> subGame;  // none before the first
  Drink::Cups cups{};
  QString music;
};
