#pragma once
#include "board/input/DartTaker.h"
#include "board/link/RunningGame.h"
#include "game/framework/GameBackgrounds.h"
#include "game/presentation/GameRunner.h"
#include "game/standard/bullhunter/BullHunterScreenState.h"
#include "game/suggest/EndedSuggesterTable.h"
#include "party/views/PartyDarts.h"

class MessageRequest;
struct GameUser;

// Runs a game screen for the party engine. It decides nothing: keys go to PartyInput, and the screen is read anew from
// AwardHandler once all that one update of the engine has brought is in. So a bust, which is eight events, shows once.
class PartyGame : public GameRunner, private DartTaker, private RunningGame {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyGame);
  Q_PROPERTY(BullHunterScreenState* hunt READ Hunt CONSTANT)

public:
  ~PartyGame() override;
  BullHunterScreenState* Hunt() { return &hunt; }
  GAME_TYPE GameType() const { return gameType; }
  bool IsBull5050() const { return bull == BULL::TYPE5050; }
  const std::vector<EndedSuggesterTable::Dart>& Suggestion() const { return suggestion; }  // the engine's latest

  bool DoHit(const QString& keyCode) override;
  void DoBack() override;
  void DoBounce() override;
  void DoNextPlayer() override;  // in mid-turn the darts left are misses; from the winner panel it leads to the ranking
  void SkipFilm() override;
  QList<QStringList> DartsByRound() const override;
  QString GetGameRules() const override;
  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override { return {.backOneDart = CanUndo()}; }
  void LeaveGame() override;
  void ToRanking();
  bool IsDecided() const override { return HasWinner(); }  // for the menu, and for a lost board

signals:
  void refreshed();                       // the screen is up to date; first at the start
  void ranked(const QList<int>& places);  // of the sides

protected:
  void Start() override;

private:
  // What the engine has said since the screen was last read.
  struct News {
    bool isAny = false;
    bool hasDart = false;
    bool hasTakenBack = false;
    bool hasBust = false;
    bool hasChange = false;
  };
  struct Rules {
    QString in, out;
  };

  // PartyGame.cpp
  bool IsGameRunning() const override { return !isLeft; }
  bool TakesKeypadCodes() const override { return !isLeft; }
  bool HasDarts() const override;
  void AbandonGame() override;
  bool TakesTouchedDarts() const override;
  bool TakesKeys() const;
  bool CanUndo() const;
  void ShowUnknownKey(const QString& keyCode);
  void Follow(const GameUser& user);
  void Settle();
  void BeginTurn();
  void AnswerDart(const Data::Record& dart, const News& told);
  Steps EndTurn(Data::AWARD award);
  void AfterShows();
  Steps Prompt();
  Steps ShowWinner();
  void ShowWinningFigure(const GamePlayerInfomation& best);
  void StopShows() override;
  void OnNextPlayerFinished() override;
  void OnCoverChanged() override { ShowButtons(); }
  bool End();  // false if the game has been left already

  // PartyGame_Screen.cpp
  void ShowGame();
  void RefreshScreen();
  void ShowPlayers();
  void ShowSide(int side);
  void ShowTurn();
  void ShowMarks();
  void ShowButtons();
  int NextSide() const;
  bool HasCheckedOut(int side) const;
  bool IsKnockedOut(int side) const;
  bool IsOwnTurn() const;
  const GamePlayerInfomation& Thrower() const { return *sides[screen.throwingSide]; }
  int ThrowersColor() const { return screen.Side(screen.throwingSide).color; }

  GAME_TYPE gameType = noGame;
  std::optional<BULL> bull;
  QList<const GamePlayerInfomation*> sides;  // in throw order; empty without a party
  QHash<QUuid, Rules> rules;
  std::vector<EndedSuggesterTable::Dart> suggestion;
  PartyDarts::Darts bustDarts;  // as they were thrown: the records have three misses in their place
  News news;
  bool isBusting = false;  // from the dart that busts until the engine has said so, or goes on
  bool areShowsRunning = false;
  bool isLeft = false;

  BullHunterScreenState hunt;
  GameBackgrounds backgrounds;
  std::shared_ptr<MessageRequest> unknownKeyBox;
  QPropertyNotifier changerWatch, filmWatch;
};
