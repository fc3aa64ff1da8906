#pragma once
#include <QDateTime>
#include "board/input/DartTaker.h"
#include "board/link/RunningGame.h"
#include "engine/Script.h"
#include "game/framework/CreateGameParam.h"
#include "game/framework/GamePlayer.h"
#include "shell/AppMode.h"
#include "shell/ShellServices.h"

class GameBase;
class GameRecord;
class HitData;
struct KeyMap;

enum class EndRoundType { NORMAL, PASS, TIMEOUT, OVER, ROUNDLIMIT };

// Who throws in which round, both counted from 0.
struct Turn {
  int player = 0;
  int round = 0;
  bool operator==(const Turn&) const = default;
};

// Takes a game from its set-up to its ranking: holds parameters and players, takes every dart, and passes turns and rounds.
// What a dart means is the business of the game, a GameBase.
class GameMGR : public Script, private DartTaker, private RunningGame, private ShellGame {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameMGR);

public:
  using Players = std::vector<std::shared_ptr<GamePlayer>>;

  // ---- Modes. The first five are AppMode's.

  static bool isStandalone() { return AppMode::Inst()->isStandalone(); }
  static bool isStandaloneAndNotQuick() { return AppMode::Inst()->isStandaloneAndNotQuick(); }
  static bool isQuickStart() { return AppMode::Inst()->isQuickStart; }
  static AppGameName appGameName() { return AppMode::Inst()->appGameName; }
  static AppFollowStep appFollowStep() { return AppMode::Inst()->appFollowStep; }
  GAME_MODE gameMode() const { return gameParam.gameMode; }
  bool isOnlineMode() const { return gameMode() == GAME_MODE::VYD_ONLINE; }
  bool IsScoreBoardMode() const;
  bool isBasketBall() const;
  bool IsParallel() const { return isOnlineMode() && isBasketBall(); }  // all play at once, each at his own phone
  bool TakesTouchedDarts() const override;
  bool is2v2() const { return gameParam.is_2vs2(); }
  CreateGameParam& getGameParam() { return gameParam; }

  // ---- Players (GameMGR_Players.cpp). An index counts in throwing order, a seat in the order of the seats.

  const Players& OrderPlayers() const { return orderPlayers; }
  const Players& SeatedPlayers() const { return players; }
  int GetGamePlayerCount() const { return int(orderPlayers.size()); }
  GamePlayer* getOrderPlayer(int index) const;
  GamePlayer* getOrderPlayerByUID(qint64 uid) const { return getOrderPlayer(getPlayerIndexByUid(uid)); }
  int getPlayerIndexByUid(qint64 uid) const;  // or -1
  GamePlayer* curOrderPlayer() const { return getOrderPlayer(turn.player); }
  qint64 curGameUID() const;
  bool IsMainUsersTurn() const;
  bool isFullOnlinePlayers() const;  // two or more, each with an account

  // A side is a team in two against two, else a player.
  int SideOf(int index) const { return is2v2() ? index / 2 : index; }
  int SideCount() const { return SideOf(GetGamePlayerCount()); }
  int curOrderTeamIndex() const { return SideOf(turn.player); }
  int ThrowerOf(int side, int round) const;
  // An index into Theme.players. In a match everybody keeps his own, whoever throws first.
  int ColorOf(int index) const;

  void ReserGamePlayer();
  bool AddGamePlayer(UserPtr user, std::shared_ptr<PlayerGameSetting> setting = {});
  void MakeGamePlayers();  // from the local seats
  void DismissRobots();    // their seats are the guests' again
  bool OrderGamePlayer();  // draws the order; true if it has changed
  bool SwitchGamePlayer(int sourceIndex, int targetIndex);

  // ---- Where the game is.

  GAME_TYPE curGameType() const { return gameType; }
  int curGameIndex() const { return leg; }
  Turn CurrentTurn() const { return turn; }
  int curOrderPlayerIndex() const { return turn.player; }
  int curGameRoundIndex() const { return turn.round; }
  int curGameHitIndex() const { return hitIndex; }  // stays at the turn's last dart once that is thrown
  bool EnableDoHit() const;
  bool isStartGame() const { return isRunning; }  // from its preparation to its ranking; a drinking series as a whole
  bool isAbortGame() const { return leaver.has_value(); }
  qint64 AbortGamePlayerUID() const { return leaver.value_or(0); }
  QDateTime startTime() const { return gameStart; }
  QDateTime matchStartTime() const { return matchStart; }
  const QList<int>& WhiteHorseconditionKeys() const { return whiteHorseKeys; }

  void MarkAsOver() { isRunning = false; }  // a drinking series, or whatever still ran when seats are chosen anew
  void SetWhiteHorseKeys(const QList<int>& targets) { whiteHorseKeys = targets; }

  // ---- A game's life (GameMGR.cpp).

  void DoCreateGame(GAME_MODE mode);
  void ResetGameParam();  // keeps the mode
  bool DoStartGame();     // false, with a message, if the game can't be played by this line-up
  void OnStartGame();     // PrepareGame, then the game's scene
  void DoPlayAgain();     // the same players, by the rules of the last game
  void PrepareGame();
  void SetCurGame(GameBase* game);  // records and indices begin anew
  void DoMakeGameRecords();
  GameBase* GetCurGame() const;
  void DoFinishedGame() { DoRanking(); }
  void DoAbortGame();            // a player leaves; a game that is decided counts as finished
  void MarkAsLeft();             // what is ranked next was not played to its end
  void BreakOff(qint64 by = 0);  // nor is this: a player at another phone has left, or nobody. The ranking is still to come
  void KeepResult();             // by the game, the moment that nothing can change it: now it outlives the app
  void KeepResultForNow();       // the same while the last dart can still be taken back
  void TakeResultBack();         // all is as it was before that; nothing if none is kept so
  bool IsResultUntold() const { return result == Result::Kept; }  // nobody is to hear of it before the winner comes up
  void TellRanking();                                             // as the winner comes up
  void DoRanking();                                               // ends the game, however far it has come
  bool DoNextGame();                                              // in a match: the first leg that isn't decided
  void ReturnToFirstGame();                                       // of a series that is over
  void DoExitGame();                                              // without a ranking
  bool HandOverResult();  // to RoomLink; false if it has gone there already, or the game wasn't decided
  void HandOverMatch();   // as it stands with the last leg; once

  // ---- A match (GameMGR_Match.cpp).

  bool IsLevelLeg() const;              // the leg just played to its end has no winner: it is played again
  void HandOverFirstThrow(bool isDue);  // the sides swap if it is due; asked again before the same leg, they stay
  void TakeFirstLegsRules();            // for the leg that is about to start; a level leg keeps its own
  void PlayMatchAgain();                // with the settings that its first leg had

  // ---- Darts and turns (GameMGR_Turns.cpp).

  bool DoHit(const QString& keyCode) override;  // every dart and key of this phone; false if refused, and for OK
  bool OnHit(const QString& keyCode);           // a dart that another phone has accepted
  // A dart of somebody who plays at the same time, whoever throws here; false only if it can't be recorded.
  bool OnHitForParallel(qint64 uid, int hitIndex, double passSeconds, const QString& keyCode);
  void DoBounceOut();
  void DoPassTurn();                // the Next button: as with OK, the darts left are misses
  void DoNextPlayer(int newIndex);  // the first of this round from newIndex on who may throw, else the next round
  void DoNextRound(int firstIndex = 0);
  void OnNextPlayer(int newIndex);
  void CloneData();        // two against two: each team's round goes to the partner
  int roundLimit() const;  // 0: none
  int MAX_HIT() const;
  bool CanBack2PrePlayer() const;
  void OpenFirstRound();
  void ReturnTo(Turn earlier);  // drops all that came after it, and starts it again

  GameRecord* RecordOf(int index) const;
  GameRecord* curGameRecord() const { return RecordOf(turn.player); }
  std::shared_ptr<GameRecord> ThrownBy(int index) const;  // a copy of a team's record, with this mate's rounds alone

  // Nothing in the app calls these.
  GamePlayer* getPlayer(int seat) const;
  void RemovePlayer(qint64 uid);
  void EndRoundData(qint64 uid, EndRoundType endType);

signals:
  void HandleWhenAssignGame();
  void HandleOnRankingForDrink();
  void HandleResultKeptForDrink();  // its last dart may still be taken back
  void HandleExitGame();

protected:
  void Wake() override;
  void Start() override;

private:
  bool IsGameRunning() const override { return isRunning; }
  bool IsDecided() const override;
  bool HasDarts() const override;
  void AbandonGame() override;
  bool IsPlaying() override { return curGame; }
  void ScreenChanges(const QString& scene) override;

  // The way of a result. Each step is taken once.
  enum class Result { Open, Kept, Told, Ranked, Left };
  struct BeforeResult;
  bool Reach(Result step);

  void ResetGamePlayState();
  bool FinishIfDecided();
  void LeaveForRanking();
  void SaveStatistics() const;
  void RestoreSettings();
  void KeepMatchColors();
  void KeepLeg();
  void OpenNextLeg();

  bool TakesKeys() const;
  void Apply(const KeyMap& key, const QString& keyCode);
  void CloneAndStoreAverages(int thrower);
  void StoreAverages(int index) const;
  HitData& AddDart(GameRecord& record, const QString& keyCode);
  void OnNextRound(int newIndex, int firstIndex);
  void UpdateHitIndex();

  CreateGameParam gameParam;
  Players players;
  Players orderPlayers;
  Ref<QObject> curGame;
  GAME_TYPE gameType = firstGame;
  int leg = 0;
  Turn turn;
  int hitIndex = 0;
  QList<int> whiteHorseKeys;  // the targets of the Cricket-like game that is played
  QDateTime gameStart;
  QDateTime matchStart;
  bool isRunning = false;
  std::optional<qint64> leaver;  // who has ended the game early; 0: nobody
  Result result = Result::Left;
  std::shared_ptr<const BeforeResult> beforeResult;  // of one that is kept for now
  bool isResultDue = false;
  bool isMatchResultDue = false;
  int legOfFirstThrow = 0;                          // the last one for which that was settled
  std::vector<PlayerGameSetting> firstLegSettings;  // in seat order
};
