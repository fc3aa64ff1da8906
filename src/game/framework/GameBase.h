#pragma once
#include "game/framework/GameBackgrounds.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecord.h"
#include "game/presentation/GameRunner.h"

class AIController;
struct RobotView;

// The base of every local game; a game's scene holds one. GameMGR hands it every dart, turn and round, and it runs what
// all games share: the steps of a dart, the end of a turn, undo, films and the winner. All it shows goes through `screen`.
//
// A turn:   OnNextPlayer -> OnHit ... -> (IsTurnOver) WaitForShows -> AfterShows -> prompt -> HandOver -> NextTurn
// An undo never edits a score: back is a key that the game calculates, and a turn is reopened by replaying its keys.
class GameBase : public GameRunner {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the games")

public:
  enum class Key { Dart, Back, OK, BounceOut };  // the Next button is OK

  // ---- Asked by screen and menu.

  void DoBack() override;
  void DoBounce() override;
  void DoNextPlayer() override;
  void SkipFilm() override { DoPassKey(); }
  QList<QStringList> DartsByRound() const override;
  QString GetGameRules() const override;
  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override;
  void ExchangePlayers() override;
  bool IsDecided() const override;
  void LeaveGame() override { Manager().DoAbortGame(); }

  // The same players begin again, with the order and the rules that now hold.
  Q_INVOKABLE void RestartGame();

  // For testers: the computer throws for the second player, as long as this screen lasts.
  bool CanOpenP2AI() const;
  void DoOpenP2AI();
  bool IsUseP2AI = false;

  // ---- Called by GameMGR.

  virtual QString GetGameTitleName() const;
  virtual QString GetGameName() const;
  virtual HitPtr MakeHitData() const { return std::make_shared<HitData>(); }
  virtual RecordPtr MakeGameRecord(int index) const;  // it starts from the player's `points`
  virtual void CloneGameRoundData(RoundData& clone, const RoundData& origin) const;

  bool Takes(Key key) const;               // every road asks it: board, buttons, robots
  virtual bool AcceptsKey(Key key) const;  // the rules' part of that
  virtual bool IsTurnOver() const;         // no more darts count: all are thrown, a bust, a win
  virtual bool HasDartsInBoard() const;    // this phone's, which the thrower is asked to remove
  virtual void NoteForUndo(HitData& dart) const;
  virtual void RestoreFromUndo(const HitData& dart);  // before the back, or the bounce-out, is calculated

  virtual void OnNextRound(int newIndex);
  virtual void OnNextPlayer(int newIndex);  // must be repeatable: an undo starts a turn again, with its darts still in it
  void OnHit(HitData& hit);
  void OnHitForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit);
  virtual void OnOnlineParallelPlayerFinished() {}  // where all play at once: another player is done
  virtual void OnBack(int dartsBefore, HitData& back);
  virtual void OnBackToPrePlayer();
  void OnBounceOut();
  void DoPassKey();
  bool isDoPassKeying() const { return IsRunning("DoPassKey"); }
  void HandOver();  // to the next turn, or to the winner of a game that is won

  void StartNextTurn();
  void OnOnlineNextPlayer();  // the thrower's phone has handed over; here his film may have to end first
  void DoShowRemoveDarts();

  void DoShowWiner();
  void Conclude();           // a game that is decided, without waiting for film or prompt
  virtual void OnRanking();  // fills in the records and calls Rank
  void StopPlay();
  virtual void OnExitGame() { StopPlay(); }

  RoundData& CurrentRound() const { return *CurrentRecord().GetLastRound(); }
  int DartsThrown() const { return CurrentRound().VaildHitCount(); }
  double passSecondsForNextPlayer() const { return turnClock.Passed(); }

  // ---- A game's settings: set in its constructor or in SetUp, like the delays of GameRunner.

  int MaxHit = 3;
  int CustomMaxRounds = 0;  // 0: the app's round limit; noRoundLimit: none
  int rulesText = 0;        // its rules page; 0: that of its type
  bool isShowMPR = false;
  bool savesStatistics = true;
  bool repeatsShowsAfterBounce = false;  // else a bounce-out at the prompt passes the turn
  bool takesOkWhileHeld = false;         // its misses then come as soon as darts count
  bool countsTheMoment = false;          // of a dart: none is taken while the time played stands still
  int roundsBefore = 0;                  // in a game's earlier parts: the mates of a team go on taking turns
  AwardSet activeAwards = AwardSet::WithFilms();
  int scoreText = 0;  // what its score counts, if that decides and not the last of customScores; not for who plays alone
  std::vector<CustomScore> customScores;
  std::vector<CustomAward> customAwards;
  QString backgroundVideo;  // a file in the data folder's "Background"; if it is there, it loops behind the arena
  QString rankingView;      // named like a scene; empty: the usual one
  static constexpr int noRoundLimit = 999;

protected:
  void Start() override;

  // ---- The steps that games replace or extend.

  // Before the records are made, at every start: settings, targets, and the game's own state anew.
  virtual void SetUp() {}
  // Opens round 0 and the first turn: what follows the call of this one comes later than that turn's start.
  virtual void OnStartGame();
  virtual void DoStatingAni() {}         // the start show is over
  void OnNextPlayerFinished() override;  // the thrower may throw

  // A dart's steps, in this order. A back runs only the first, and Hit_UpdateUI with the darts before the undo (1 to 3).
  // A bounce-out runs TakeBack, then the first two for the dart that has become a miss.
  virtual void Hit_Calculate(int hitIndex, HitData& hit);
  virtual void Hit_UpdateUI(int hitIndex, HitData& hit);
  virtual void Hit_PlaySound(int hitIndex, HitData& hit);
  virtual void Hit_PlayAnimation(int hitIndex, HitData& hit);  // not for a bust
  virtual void Hit_PlayEffect(int hitIndex, HitData& hit);
  virtual int GetScore(const KeyMap& key) const { return key.Points(); }
  // Once for every dart that is undone or bounces out, while it still holds its score: for what can't be recalculated.
  virtual void TakeBack(const HitData& dart);

  // Where all play at once, each at a phone of their own: the steps of another player's dart, in this order. They get
  // that player's uid, the dart's index, and the seconds that the turn has lasted there.
  virtual void Hit_Calculate_ForParallel(qint64, int, double, HitData&) {}
  virtual void Hit_PlayAnimation_ForParallel(qint64, int, double, HitData&) {}
  virtual void Hit_PlayEffect_ForParallel(qint64, int, double, HitData&) {}
  virtual void Hit_PlaySound_ForParallel(qint64, int, double, HitData&) {}
  virtual void Hit_UpdateUI_ForParallel(qint64, int, double, HitData&) {}

  virtual bool IsEndEarly() const { return false; }
  virtual Steps PassDartsLeft();  // what OK does in the middle of a turn
  virtual Steps WaitForShows();   // what prompt and winner wait for
  virtual void AfterShows();      // the winner, or the prompt: by hand that comes first
  void StopShows() override;      // the turn has passed, or goes on after all
  virtual Turn NextTurn() const;  // those who are out are skipped afterwards
  virtual bool CanReopen(Turn /*previous*/) const { return true; }

  virtual void ShowWinningFigure(const GameRecord& best);
  virtual void FillResults(GameRecord& /*record*/) const {}  // its figures and awards in the ranking, from its darts
  virtual void RefreshScreen();
  virtual int ShownScore(int side) const { return RecordOfSide(side).CurScore; }
  virtual bool Counts(const HitData& /*dart*/) const { return true; }  // else it is written in grey
  virtual RobotView LookAsRobot() const;

  // A game's own words. Rounds count from 0; an empty head or cell leaves the number.
  virtual QString DartWords(const HitData& dart) const { return dart.LongText(); }
  virtual std::optional<QString> LineUnderName(int /*side*/) const { return {}; }  // none: the average
  virtual QString RoundHead(int /*round*/) const { return {}; }
  virtual QString RoundWords(const RoundData& /*darts*/, int /*side*/, int /*round*/) const { return {}; }

  // For games against the clock, or with many darts a turn.
  virtual void OnCountDownForNextPlayer(double /*remainSeconds*/) {}
  virtual void OnTimeoutForNextPlayer() {}
  virtual void OnDartsLeft(int /*remainHitCounts*/) {}

  // ---- For the games to use.

  static GameMGR& Manager() { return *GameMGR::Inst(); }
  static GamePlayer& CurrentPlayer() { return *Manager().curOrderPlayer(); }
  static GameRecord& CurrentRecord() { return *Manager().curGameRecord(); }
  static GameRecord& RecordOfSide(int side);             // of who throws for it in this round: it is always up to date
  static QList<int> RoundsIn(const GameRecord& record);  // a mate's own record has only some of the game's
  // In throwing order, with their results; in a team also each mate's own, but for the score that decides: that is the team's.
  std::vector<RecordPtr> FilledRecords() const;
  // Equals keep their order, and share the place.
  void Rank(const std::function<bool(const GameRecord&, const GameRecord&)>& isBetter);

  int ChosenNumber() const;  // of the choices in this game's row of GameTable

  void UseRobot(AIController* robot);  // the game owns it from then on

  // The newest dart has ended the game, or IsEndEarly. Whatever else asks for the game's end asks this first.
  bool IsWon() const;
  bool IsLastTurn() const;  // of the last side in the last of CustomMaxRounds
  bool IsLastDart() const { return IsLastTurn() && DartsThrown() == MaxHit; }

  // For lead-ins and drawings: only back counts, the screen says so, and turn notice and turn clock wait. It holds until
  // the game lets go, or starts anew.
  void HoldDarts(bool holds);

  // For a game of several parts: new records, and round 0 with a first turn that isn't announced.
  void BeginNewRecords();

  // Two sides at the last dart of the last round: a draw adds a round, else the dart that is given ends the game.
  bool CheckIsDraw(HitData* hit = nullptr);
  static bool IsLevel() { return RecordOfSide(0).CurScore == RecordOfSide(1).CurScore; }
  void PlayFenwickVoiceInGame();
  void ShowRules(const PlayerGameSetting& rules);
  void ResetTimeOutForNextPlayer();
  void PauseTimeOutForNextPlayer();
  void ResumeTimeOutForNextPlayer();

  GAME_TYPE GameType = noGame;
  double TimeOutSecondsForNextPlayer = 0;  // 0: a turn takes as long as it takes
  double CountdownTimeIntervalSeconds = 1;
  bool isOnBackToPrePlayer = false;

private:
  void OnStartShowEnded() override;
  bool RunsOnBehindCover() const override { return Manager().isOnlineMode(); }  // the others don't wait for a menu
  void OnCoverChanged() override;
  void RunTurnClock();
  Steps CountTurnTime();
  void SwitchRobot();
  bool IsRobotsTurn() const override;

  void DecideAfterDart();
  Steps KeepResult();
  Steps EndTurn();
  Steps ShowRemoveDarts();
  Steps PassKey();
  void Replay();
  void Pass();
  void StopPassing();
  bool IsResultAsked() const;

  Steps ShowWiner();

  void ShowPlayers();
  void ShowSides();
  void ShowTurn();
  void ShowWords();
  void ShowButtons();
  int NextThrower() const;
  EffectAnimation* BackgroundOf(const GamePlayer& player);

  std::vector<Turn> lsPlayIndexHistory;  // the turns that were started; those of players who are out never are
  GameBackgrounds backgrounds;
  AIController* AiController = nullptr;
  Stopwatch turnClock;
  bool isTurnTimed = false;  // the turn clock runs, as soon as nothing holds it
  bool isHitDart = false;    // in this game, whether or not it was taken back
};
