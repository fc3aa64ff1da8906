#pragma once
#include <QJsonObject>
#include <QSet>
#include <deque>
#include "engine/Script.h"
#include "game/framework/RoomLink.h"
#include "shell/dialogs/MessageBox.h"

class GameBase;
struct NetRow;

// Keeps the copies of an online game in step: every phone plays the same keys in the same order, each in its thrower's turn.
// It stands behind RoomLink, and so also passes on what concerns rooms and results.
class GameRelay : public Script, private RoomLink {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameRelay);
  STATE(GameRelay, QString, missing);  // the names of those who have not entered the game yet
  STATE(GameRelay, bool, isCutOff);

public:
  Q_INVOKABLE void LeaveGame();
  void OnLockedOut();  // only the user can sign in again, and not in a game

signals:
  // Of an online game.
  void Began();  // its screen is there
  void AllEntered();
  void Over();  // it has ended, or is left

protected:
  void Wake() override;

private:
  struct Move {
    qint64 uid;
    QString keyCode;  // empty: he hands over
  };

  void OpenLocalRoom() override;
  void CloseRoom() override;
  bool RequestStart() override;
  void DoGameOver() override;
  void DoMatchGameOver() override;
  void SeriesDecided() override;
  void TakeGameOverBack() override;
  void DoMatchGameAbort() override;

  void GameEntered() override;
  bool AreAllReady() const override;
  void DartThrown(qint64 uid, int hitIndex, double passSeconds, const QString& keyCode) override;
  void TurnPassed(int roundIndex) override;
  void ParallelPlayerFinished(double passTime, std::optional<double> secondsLeft) override;
  void GameLeft() override;
  void GameEnded() override;

  void Reset();
  void DoPushMessage(const QString& text);
  void KeepUnheardDart();
  void SendLastWord();
  Steps SendWaitOnlinePlayerMsg();

  void AwaitSign();
  void TellOfSilence();
  void OnRoomUnknown(const NetRow& row, int code);
  void EndUndecided();
  void EndInterrupted(int messageText);

  void OnShoot(const QJsonObject& dart);
  void OnSign(qint64 uid);  // that he is there
  void OnOwnersText(const QString& text);
  void OnText(const QJsonObject& message);
  void OnServerDart(const QJsonObject& push);
  void Queue(Move move);
  void PlayMoves();

  void OnEntered(qint64 uid);
  void OnParallelPlayerFinished(qint64 uid, double passTime);
  void AwaitOthers(double seconds);
  void ShowWhoStillPlays();
  void ShowLeaveNotice();
  void OnLinkBack();
  void Interrupt(int messageText);

  std::deque<Move> moves;  // of other players, whose turn has not begun here
  QSet<qint64> entered, finished;
  qint64 leaver = 0;
  int dartsUnconfirmed = 0;  // sent, and not yet come back
  QJsonObject lastDart;      // that was sent
  // What the others must hear, though this phone's game has ended without a link: the dart that decided it, or that he has left.
  const NetRow* lastWordRow = nullptr;
  QJsonObject lastWord;
  bool doesOwnerReport = false;
  bool waitsForBalls = false;  // the others have no clock: they are waited for as long as they throw
  MessageBox::IRequest leaveNotice;
  MessageBox::IRequest silenceBox;
};
