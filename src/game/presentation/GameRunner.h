#pragma once
#include "engine/Stopwatch.h"
#include "game/presentation/GameScreenState.h"

class UserInfo;

// Whoever runs a game screen: a local game, or one that is played elsewhere. It holds what the screen shows, runs the timed
// shows, and is asked by screen and menu (GameStage.qml) in virtual steps. It knows no rules.
class GameRunner : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of whoever runs a game screen")
  Q_PROPERTY(GameScreenState* screen READ Screen CONSTANT)
  STATE(GameRunner, bool, isBehindPanel);  // the screen shows the rounds or the rules in its place

public:
  // What the in-game menu offers just now.
  struct MenuEntries {
    bool backOneDart = false;
    bool openSetting = false;
    bool exchangePlayer = false;
  };

  GameRunner();
  GameScreenState* Screen() { return &screen; }
  virtual bool IsDecided() const { return HasWinner(); }  // no dart is left to throw: leaving leads to the ranking
  bool IsCovered() const { return screen.isCovered; }
  Q_INVOKABLE double PlayTime() const { return playClock.Passed(); }  // in seconds
  bool IsTimeRunning() const { return playClock.IsRunning(); }        // behind a menu or a box it stands still
  Q_INVOKABLE void HideNotices();                                     // a key has come: nothing may cover the score
  void RefuseDart();  // of this phone's board: if its thrower is still announced, or the game itself, he hears and reads so

  // ---- How far the turn is: see TurnPhase.

  bool isReadyNextPlayer() const { return turnPhase != TurnPhase::Announced; }
  bool IsListening() const { return turnPhase == TurnPhase::Open || IsPrompted() || IsPassing(); }
  bool IsPrompted() const { return turnPhase == TurnPhase::Prompted; }
  bool IsPassing() const { return turnPhase == TurnPhase::Passing; }
  bool HasWinner() const { return turnPhase == TurnPhase::Decided; }
  bool CloseTurn();  // false if it is closed or decided already

  // ---- What screen and menu ask.

  Q_INVOKABLE virtual void DoBack() = 0;
  Q_INVOKABLE virtual void DoBounce() = 0;
  Q_INVOKABLE virtual void DoNextPlayer() = 0;
  Q_INVOKABLE virtual void SkipFilm() = 0;
  virtual QList<QStringList> DartsByRound() const = 0;  // the thrower's
  virtual QString GetGameRules() const = 0;             // empty: the screen has no "?"
  virtual MenuEntries Check_OpenChangePlayerOrInOption_InGame() const = 0;
  virtual void ExchangePlayers() {}
  virtual void LeaveGame() = 0;  // unless it is decided, the player has been asked

  // ---- Settings.

  double delaySecond_ShowRemoveDarts = 2;  // from the last dart, unless a film came between
  double delaySecondsToShowWiner = 0.5;
  double winnerPanelSeconds = 3;

signals:
  void androidBack();  // the phone's back key: the screen closes what is open, else opens the menu
  void okPressed();    // the board's, behind a panel: the screen closes one that only informs

protected:
  void Start() override;
  virtual bool RunsOnBehindCover() const { return false; }
  virtual void OnCoverChanged() {}
  virtual bool IsRobotsTurn() const { return false; }
  Steps PlaySeconds(double seconds);  // of the time played

  // ---- The shows before a turn. Both end by themselves or with HideNotices, and then the thrower may throw.

  void ShowStart();
  void ShowNextPlayer();
  virtual void OnStartShowEnded() {}
  virtual void OnNextPlayerFinished();
  void ShowHold(bool holds);       // the screen says that darts don't count yet, and the turn notice waits
  void RefuseEntry(bool refuses);  // by hand: the turn is being passed, or it is a robot's
  void RestEntry(bool rests);      // by hand, for a moment

  // ---- The shows after it. Wait for film and prompt in steps named "EndTurn": StopShows ends these.

  void ShowBust();
  void ShowBigMarks(const QList<int>& marks);  // one after the other
  void AnnounceAward(const QString& award);
  Steps PlayAwardVideo(std::shared_ptr<const UserInfo> thrower);
  void HideAwardVideo();
  void EndPrompt();
  Steps ShowPrompt(int seconds);                           // until it has come up; it counts the seconds down, but ends nothing
  Steps WaitAtPrompt(int seconds, bool isOnline);          // until the turn may pass by itself
  Steps ShowWinnerPanel(QList<int> winners, bool isDraw);  // until it has stood long enough
  virtual void StopShows();                                // the turn has passed, or goes on after all
  void StopAllShows();                                     // and all steps: the game is left, or begins anew

  GameScreenState screen;
  double delaySecond_PlayAwardAnimation = 0;
  bool isDelayShowRemoveDart = true;  // cleared by a show that has waited long enough itself
  bool isWillPlayAwardAnimation = false;

  // Rules ask it, not the screen. The shows after the last dart are no phase of their own: they also run while the turn
  // passes, and in a party game once that is decided.
  enum class TurnPhase {
    Closed,     // no key counts: the game hasn't begun, its time is up, or it has been left
    Announced,  // nor does one yet
    Open,
    Prompted,  // its darts are to be taken out
    Passing,   // OK has given up the turn: it passes without the prompt
    Decided,   // the winner comes up, and no turn follows
  };
  TurnPhase turnPhase = TurnPhase::Closed;

private:
  Steps RunStartShow();
  void EndStartShow();
  Steps AnnounceNextPlayer();
  Steps ShowBurstEffect();
  Steps OpenBigMarks(QList<int> marks);
  void SetTurnNotice(bool isDue);

  Stopwatch playClock;
  QPropertyNotifier coverWatch;
  bool isTurnNoticeDue = false;
  bool isEntryRefused = false;
  bool isEntryResting = false;    // the second tap of a double one must not count for the next player
  bool isAwardVideoLost = false;  // it is damaged, or takes too long
};
