/*
 * Passes darts, handovers and signs of life of an online game between this phone and its room, and
 * ends the game when a player leaves or the link has failed. The game calls in through RoomLink;
 * the server's messages come through the rows that Wake listens to. In a game played by turns, the
 * others' moves wait in a queue until PlayMoves can hand them to the game. Where all play at once,
 * darts go straight in, and the set of finished players decides the end. Reset clears this state
 * before and after a game, but keeps the last word, which may still have to be sent.
 */
#include "net/rooms/GameRelay.h"
#include <QJsonArray>
#include "board/input/KeyMapMGR.h"
#include "engine/App.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "net/QvNetworkController.h"
#include "net/results/GameOverMGR.h"
#include "net/rooms/RoomController.h"
#include "net/rooms/RoomRows.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"
#include "ui/text/TextSource.h"

using namespace JsonNumbers;

namespace {

// Tags are looked for with contains(), so more may follow them, as in "@NextPlayer@RoundIndex=3".
// No tag may be part of another, except that hasResult is meant to be read as enterGame too.
const QString enterGame = QStringLiteral("@EnterGame@");
const QString hasResult = enterGame + "HasResult";  // to a phone that doesn't know it: he is there
const QString nextPlayer = QStringLiteral("@NextPlayer@");
const QString exitGame = QStringLiteral("@ExitGame@");
const QString parallelFinished = QStringLiteral("@ParallelPlayerFinished@");

constexpr size_t mostWaitingMoves = 256;

// All in seconds.
constexpr double betweenEnterTexts = 1;
// Has to stay well below longestSilence: at 20 against 60 seconds, one lost sign doesn't yet bring
// up the question.
constexpr double betweenSigns = 20;
constexpr double longestSilence = 60;
constexpr double leaveNoticeSeconds = 3;
constexpr double graceAfterTime = 10;
constexpr double graceAfterBalls = 5;

GameMGR& Manager() { return *GameMGR::Inst(); }
qint64 Self() { return UserMGR::Inst()->mainUser()->uid; }
QString Text(int id) { return LocalizationHelper::Text(id); }

bool IsOnlineGame() { return Manager().isOnlineMode() && Manager().isStartGame(); }

// None while its scene loads.
GameBase* UndecidedGame() {
  // Null also offline and once the game is decided, so callers use the result both as a check and
  // as the game to act on.
  GameBase* game = IsOnlineGame() ? Manager().GetCurGame() : nullptr;
  return game && !game->IsDecided() ? game : nullptr;
}

std::optional<qint64> SenderOf(const QJsonObject& message) {
  const auto uid = Long(message["uid"]);
  // Gives nothing for an unreadable uid, for somebody who isn't in this game, or when no online
  // game runs.
  return uid && IsOnlineGame() && Manager().getOrderPlayerByUID(*uid) ? uid : std::nullopt;
}

QString NamesBut(const QSet<qint64>& uids) {
  QStringList names;
  for (const auto& player : Manager().OrderPlayers())
    if (!uids.contains(player->uid()) && player->uid() != Self()) names << player->name();
  return names.join(", ");
}

void NoteDart(qint64 uid, int hitIndex, const KeyMap& key) {
  QvNetworkController& network = *QvNetworkController::Inst();
  if (!network.isListenerShown) return;
  // The index may come from a message. It is widened before 1 is added, as the largest int would
  // overflow.
  network.AppendLastListenPacketInfo(
      QString("\r\n ---> uid = %1 index = %2 area = %3 value = %4").arg(uid).arg(hitIndex + 1LL).arg(key.area, key.value));
}

}  // namespace

void GameRelay::Wake() {
  Service<RoomLink>::Provide(this, this);
  // std::cref keeps the bound row a reference to the one in Rows; bind_front alone would store a
  // copy.
  NetEventBase::Of(Rows::shoot)
      .Listen(this, std::bind_front(&GameRelay::OnShoot, this),
              std::bind_front(&GameRelay::OnRoomUnknown, this, std::cref(Rows::shoot)));
  NetEventBase::Of(Rows::pushMsgToRoomPlayers)
      .Listen(this, std::bind_front(&GameRelay::OnText, this),
              std::bind_front(&GameRelay::OnRoomUnknown, this, std::cref(Rows::pushMsgToRoomPlayers)));
  NetEventBase::Of(Rows::shootingDarts).Listen(this, std::bind_front(&GameRelay::OnServerDart, this), [](int code) {
    if (GameBase* game = UndecidedGame(); game && code == 1) game->DoShowRemoveDarts();
    Rows::shootingDarts.errors.Warn(code);
  });
  NetEventBase::Of(Rows::nextPlayer).Listen(this, [](const QJsonObject&) {
    if (GameBase* game = UndecidedGame(); game && !Manager().IsParallel()) game->StartNextTurn();
  });
  for (const NetRow& row : Rows::mutePushes) NetEventBase::Of(row).Listen(this);

  // Reset leaves the last word alone, so it is dropped here. Otherwise a dart of the game before
  // could still go out during this one.
  connect(RoomController::Inst(), &RoomController::OnlineGameStarts, this, [this] {
    Reset();
    lastWordRow = nullptr;
  });
  connect(&App::Get(), &App::Quitting, this, [this] {
    if (UndecidedGame() && !leaveNotice) DoPushMessage(exitGame);
  });
  connect(&GameEvents::Get(), &GameEvents::Started, this, [this] {
    if (IsOnlineGame() && !Manager().isStandalone()) emit Began();
  });
  connect(&Manager(), &GameMGR::HandleExitGame, this, &GameRelay::Over);
  // The player whose turn begins may have moves waiting from before. They are played by a later
  // call, not inside the signal.
  connect(&GameEvents::Get(), &GameEvents::TurnStarted, this, [this] {
    AwaitSign();
    if (!moves.empty() || leaver) CallLater("PlayMoves", 0, [this] { PlayMoves(); });
  });
  const QvNetworkController* network = QvNetworkController::Inst();
  // A link lost after the game was decided doesn't count as cut off: then nothing more can be
  // missed, and OnLinkBack just sends the last word.
  connect(network, &QvNetworkController::onNotifyUI_GameServerDisconnected, this,
          [this] { isCutOff = IsOnlineGame() && (!Manager().GetCurGame() || UndecidedGame()); });
  connect(network, &QvNetworkController::SignedIn, this, &GameRelay::OnLinkBack);
  // Nothing goes to the room any more. An app that closes has no next frame.
  connect(network, &QvNetworkController::SignedOut, this, [this] {
    CallLater("LeaveSignedOut", 0, [this] {
      if (UndecidedGame()) LeaveGame();
    });
  });
}

void GameRelay::Reset() {
  for (const char* name : {"SendWaitOnlinePlayerMsg", "PlayMoves", "EndLeaveNotice", "EndWait", "TellOfSilence"}) StopSteps(name);
  // The handle is emptied before its box is removed, so whatever runs during the removal finds
  // none.
  MessageBox::Remove(std::exchange(leaveNotice, {}));
  MessageBox::Remove(std::exchange(silenceBox, {}));
  moves.clear();
  entered.clear();
  finished.clear();
  leaver = dartsUnconfirmed = 0;
  missing = QString();
  isCutOff = waitsForBalls = doesOwnerReport = false;
  emit Over();
}

// ---- Rooms and results.

void GameRelay::OpenLocalRoom() {
  if (!RoomController::HasServer()) return;
  UserMGR::Inst()->DoGetPlayerInfo(Self());
  RoomController::Inst()->DoCreateRoomInfo(false);
}

void GameRelay::CloseRoom() { RoomController::Inst()->DoRemoveRoom(); }

bool GameRelay::RequestStart() {
  if (!RoomController::HasServer()) return false;
  // A guest gets true as well: the start goes through the server, though only the owner asks for
  // it.
  if (UserMGR::Inst()->isRoomOwner()) RoomController::Inst()->DoStartGame();
  return true;
}

// Online the owner reports, as a server may count each report; the others only when it was he who has left, or when his phone
// was gone before the last dart.
void GameRelay::DoGameOver() {
  UserMGR& users = *UserMGR::Inst();
  GameOverMGR& results = *GameOverMGR::Inst();
  const bool isOnline = Manager().isOnlineMode(), isLeft = Manager().isAbortGame();
  // Offline this phone reports at once. Online, hasResult follows the report of a game that was
  // played out, so that the others needn't send theirs; doesOwnerReport remembers it if it comes
  // before their game is over.
  if (!isOnline || users.isRoomOwner() || Manager().AbortGamePlayerUID() == users.roomOwnerUid) {
    results.Report(GameOverKind::Game);
    if (isOnline && !isLeft) DoPushMessage(hasResult);
  } else if (!isLeft && !doesOwnerReport) {
    results.ReportUnlessOwnerDoes();
  }
}

void GameRelay::DoMatchGameOver() { GameOverMGR::Inst()->Report(GameOverKind::Match); }
void GameRelay::SeriesDecided() { GameOverMGR::Inst()->KeepSeries(); }
void GameRelay::TakeGameOverBack() { GameOverMGR::Inst()->TakeBack(); }
void GameRelay::DoMatchGameAbort() { GameOverMGR::Inst()->Report(GameOverKind::AbortedMatch); }

// ---- What this phone says.

static QJsonObject ToRoom(const QString& text) {
  return {{"uid", Self()}, {"roomId", Manager().getGameParam().gameRoomID}, {"msg", text}};
}

void GameRelay::DoPushMessage(const QString& text) { NetEventBase::Of(Rows::pushMsgToRoomPlayers).SendC2S(ToRoom(text)); }

void GameRelay::GameEntered() {
  StopSteps("SendWaitOnlinePlayerMsg");
  StartSteps("SendWaitOnlinePlayerMsg", SendWaitOnlinePlayerMsg());
  AwaitSign();
}

// The panel comes with the second text: the others are seldom later than that. Once all are there the text goes on, seldom,
// as a sign that this phone still plays.
Steps GameRelay::SendWaitOnlinePlayerMsg() {
  while (IsOnlineGame()) {
    if (!isCutOff) DoPushMessage(enterGame);
    // This phone counts too: its uid gets into entered when its own text comes back, as OnText
    // handles enterGame before it drops own messages. With one of two there, the text is repeated
    // every second, with both every 20 seconds.
    const bool areAllThere = entered.size() == Manager().GetGamePlayerCount();
    co_await Seconds{areAllThere ? betweenSigns : betweenEnterTexts};
    missing = NamesBut(entered);
  }
}

// ---- A phone that says nothing.

void GameRelay::AwaitSign() {
  // A sign that arrives while the question is open takes it away and starts the 60 seconds anew.
  MessageBox::Remove(std::exchange(silenceBox, {}));
  CancelCall("TellOfSilence");
  if (IsOnlineGame()) CallLater("TellOfSilence", longestSilence, [this] { TellOfSilence(); });
}

// Where all play at once their time ends the wait.
void GameRelay::TellOfSilence() {
  if (!UndecidedGame() || isCutOff || leaveNotice) return;
  QString awaited = missing;
  if (awaited.isEmpty() && !Manager().IsParallel() && !Manager().IsMainUsersTurn())
    awaited = Manager().getOrderPlayerByUID(Manager().curGameUID())->name();
  // On this phone's own turn there is nobody to wait for. The countdown isn't renewed here, since
  // the next TurnStarted calls AwaitSign.
  if (awaited.isEmpty()) return;
  silenceBox = MessageBox::ShowLeave(LocalizationHelper::Text(Texts::noSignOf, {awaited}), Text(Texts::nobodyLoses),
                                     Text(Texts::keepWaiting), Text(Texts::leaveOnlineGame));
  silenceBox->OnResult(this, [this](MessageBoxResult answer) {
    // CANCEL waits for another 60 seconds. Any other answer tells the room and ends the game here.
    if (answer == MessageBoxResult::CANCEL) return AwaitSign();
    DoPushMessage(exitGame);
    EndUndecided();
  });
}

// The server's own trouble may pass; a room that it has lost doesn't come back.
void GameRelay::OnRoomUnknown(const NetRow& row, int code) {
  if (!IsOnlineGame()) return;
  if (code == NetEventBase::serverError) return NetEventBase::Of(row).Warn(code);
  if (UndecidedGame() && !leaveNotice) EndInterrupted(Texts::roomLost);
}

// Nobody has left it, so nobody loses.
void GameRelay::EndUndecided() {
  if (!UndecidedGame()) return;
  // BreakOff is given no uid, where ShowLeaveNotice passes that of the leaver.
  Manager().BreakOff();
  Manager().DoRanking();
}

void GameRelay::EndInterrupted(int messageText) {
  EndUndecided();
  MessageBox::ShowWarning(Text(Texts::gameInterrupted), Text(messageText));
}

bool GameRelay::AreAllReady() const { return !isCutOff && entered.size() == Manager().GetGamePlayerCount(); }

void GameRelay::DartThrown(qint64 uid, int hitIndex, double passSeconds, const QString& keyCode) {
  // Goes up for each dart sent and down in OnShoot when it comes back. What is left tells
  // OnLinkBack and KeepUnheardDart whether the room may have missed a dart.
  ++dartsUnconfirmed;
  lastDart = {{"uid", uid},
              {"roomId", Manager().getGameParam().gameRoomID},
              {"hitIndex", hitIndex},
              {"keyCode", keyCode},
              {"passSeconds", Manager().IsParallel() ? passSeconds : 0}};
  NetEventBase::Of(Rows::shoot).SendC2S(lastDart);
  // keyCode must be one that KeyMapMGR knows, as the key is dereferenced here. OnShoot, whose
  // codes come from the room, checks first.
  NoteDart(uid, hitIndex, *KeyMapMGR::GetKeyMapObjByKeyCode(keyCode));
}

void GameRelay::TurnPassed(int roundIndex) { DoPushMessage(nextPlayer + "RoundIndex=" + QString::number(roundIndex)); }

void GameRelay::LeaveGame() {
  if (GameBase* game = Manager().GetCurGame()) game->LeaveGame();
}

void GameRelay::GameLeft() {
  // Without a link the farewell can't go out now, so it is kept for SendLastWord. This has to be
  // settled before Reset, which clears both isCutOff and leaveNotice.
  if (isCutOff) {
    lastWordRow = &Rows::pushMsgToRoomPlayers;
    lastWord = ToRoom(exitGame);
  } else if (!leaveNotice) {
    DoPushMessage(exitGame);
  }
  Reset();
}

void GameRelay::GameEnded() {
  // Must come before Reset, which sets dartsUnconfirmed to 0.
  KeepUnheardDart();
  UserMGR::Inst()->isRoomOwner() ? CloseRoom() : RoomController::Inst()->ForgetRoom();
  Reset();
}

// ---- What it hears.

void GameRelay::OnShoot(const QJsonObject& dart) {
  const auto uid = SenderOf(dart);
  const QString keyCode = dart["keyCode"].toString();
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!uid || !key) return;
  const int hitIndex = Int(dart["hitIndex"]).value_or(0);
  NoteDart(*uid, hitIndex, *key);
  // An own dart that comes back is a receipt and isn't played again. The count stops at 0, because
  // a receipt may arrive after Reset has cleared it.
  if (*uid == Self()) return void(dartsUnconfirmed = std::max(0, dartsUnconfirmed - 1));
  OnSign(*uid);
  if (!Manager().IsParallel()) return Queue({*uid, keyCode});

  // Darts that come after their thrower's word that he is done are dropped.
  if (!UndecidedGame() || finished.contains(*uid)) return;
  Manager().OnHitForParallel(*uid, hitIndex, dart["passSeconds"].toVariant().toDouble(), keyCode);
  // Without a clock each ball of another player starts the wait again, so it ends only when no
  // ball has come for that long.
  if (waitsForBalls) AwaitOthers(longestWithoutBall + graceAfterBalls);
}

void GameRelay::OnSign(qint64 uid) {
  if (uid == Self()) return;
  // Signs of the others don't restart the countdown, or they would hide that the one whose turn it
  // is has gone silent.
  if (uid == Manager().curGameUID()) AwaitSign();
  if (UserMGR::Inst()->GetPartnerByUid(uid)) UserMGR::Inst()->UpdatePartnerActionTime();
}

// His film may be longer, or shorter, so that the game is over here, or not yet.
void GameRelay::OnOwnersText(const QString& text) {
  if (text.contains(exitGame)) return GameOverMGR::Inst()->OwnerIsGone();
  if (!text.contains(hasResult)) return;
  doesOwnerReport = true;
  GameOverMGR::Inst()->OwnerReports();
}

void GameRelay::OnText(const QJsonObject& message) {
  const QString text = message["msg"].toString();
  // Comes before SenderOf, which gives nothing once no online game runs here. The owner's word on
  // the result still counts then.
  if (Long(message["uid"]) == UserMGR::Inst()->roomOwnerUid) OnOwnersText(text);
  const auto uid = SenderOf(message);
  if (!uid) return qInfo("A room's text from outside the game is ignored");
  QvNetworkController::Inst()->AppendLastListenPacketInfo(QString("\r\n ---> %1 , from uid = %2").arg(text).arg(*uid));

  OnSign(*uid);
  if (text.contains(enterGame)) return OnEntered(*uid);
  if (text.contains(parallelFinished)) {
    // "PassTime=12.5" after the tag gives 12.5; text of any other form gives 0.
    const QStringList parts = QString(text).remove(parallelFinished).split('=');
    return OnParallelPlayerFinished(*uid, parts.size() == 2 && parts[0] == "PassTime" ? parts[1].toDouble() : 0);
  }
  if (*uid == Self()) return;
  if (text.contains(exitGame)) {
    if (!leaver) leaver = *uid;
    PlayMoves();
  } else if (text.contains(nextPlayer) && !Manager().IsParallel()) {
    // A handover counts only after a dart of the same player. If he has moves waiting, the last
    // must be a dart: after two darts the first handover is queued, and a second one finds an
    // empty keyCode and is dropped. If none waits, it must be his turn, and not already passing.
    const auto last = std::ranges::find(moves.rbegin(), moves.rend(), *uid, &Move::uid);
    const GameBase* game = Manager().GetCurGame();
    const bool isThrower =
        last != moves.rend() ? !last->keyCode.isEmpty() : game && !game->IsPassing() && Manager().curGameUID() == *uid;
    if (isThrower) Queue({*uid, {}});
  }
}

void GameRelay::OnServerDart(const QJsonObject& push) {
  const QJsonArray darts = push["shootingDartsTemp"].toArray();
  if (darts.isEmpty() || !UndecidedGame()) return;
  // Only the last dart of the push is played. Points of 20 with times "3" ask for the key of "20"
  // and "T"; times other than "2" and "3" count as "I".
  const QString times = NetEventBase::Text(darts.last()["times"]);
  Manager().OnHit(KeyMapMGR::GetKeyCode(NetEventBase::Text(darts.last()["points"]), times == "2"   ? "D"
                                                                                    : times == "3" ? "T"
                                                                                                   : "I"));
}

void GameRelay::Queue(Move move) {
  // When 256 moves wait, a further one is dropped, so a room that keeps sending can't fill the
  // memory.
  if (moves.size() < mostWaitingMoves) moves.push_back(std::move(move));
  PlayMoves();
}

// A leaver's word comes last: what was thrown before it may have decided the game.
void GameRelay::PlayMoves() {
  GameBase* game = IsOnlineGame() && !leaveNotice ? Manager().GetCurGame() : nullptr;
  if (!game) return;
  // Takes the oldest move of the player whose turn it is, not the oldest of all: with B's dart
  // before A's and A to throw, A's is played and B's stays. Each move can change the turn or
  // decide the game, so both are looked at again before the next.
  while (!game->IsPassing() && !game->HasWinner()) {
    const auto due = std::ranges::find(moves, Manager().curGameUID(), &Move::uid);
    if (due == moves.end()) break;
    // Copied, as erase destroys the move that it belongs to.
    const QString keyCode = due->keyCode;
    moves.erase(due);
    keyCode.isEmpty() ? game->OnOnlineNextPlayer() : void(Manager().OnHit(keyCode));
  }
  // While the turn is still passing the notice has to wait. TurnStarted then calls PlayMoves
  // again, because leaver is set.
  if (leaver && !game->IsPassing() && !game->IsDecided()) ShowLeaveNotice();
}

void GameRelay::OnEntered(qint64 uid) {
  if (entered.contains(uid)) return;
  entered << uid;
  if (entered.size() == Manager().GetGamePlayerCount()) emit AllEntered();
  // Shortens the list of names only if it is already shown; the first showing is left to
  // SendWaitOnlinePlayerMsg.
  if (!missing.value().isEmpty()) missing = NamesBut(entered);
}

void GameRelay::ShowLeaveNotice() {
  GameMGR& manager = Manager();
  manager.BreakOff(leaver);
  for (const char* name : {"SendWaitOnlinePlayerMsg", "EndWait"}) StopSteps(name);
  missing = QString();

  MessageBox::Remove(MessageBox::OnScreen());  // the menu of a game that is over
  leaveNotice = MessageBox::ShowWarning(Text(Texts::gameOver),
                                        TextSource::Join(manager.getOrderPlayerByUID(leaver)->name(), Text(Texts::hasLeftGame)));
  leaveNotice->OnResult(this, [](MessageBoxResult) { Manager().DoRanking(); });
  // The ranking comes after three seconds even if nobody answers the notice.
  CallLater("EndLeaveNotice", leaveNoticeSeconds, [] { Manager().DoRanking(); });
}

// Whoever has it knows that the game is decided, and takes no other.
void GameRelay::KeepUnheardDart() {
  // Exactly one dart may be outstanding: lastDart holds just the newest, so with two missing the
  // earlier one couldn't be sent again.
  if (dartsUnconfirmed != 1 || Manager().IsParallel() || Manager().isAbortGame()) return;
  lastWordRow = &Rows::shoot;
  lastWord = lastDart;
}

void GameRelay::SendLastWord() {
  // The link may come back after the deciding dart but before GameEnded, so the dart is kept here
  // as well. The exchange below then lets it go out once.
  if (IsOnlineGame() && Manager().GetCurGame() && !UndecidedGame()) KeepUnheardDart();
  if (lastWordRow) NetEventBase::Of(*std::exchange(lastWordRow, nullptr)).SendC2S(lastWord);
}

// The server repeats nothing, so play goes on only where nothing can have been missed.
void GameRelay::OnLinkBack() {
  if (!isCutOff) return SendLastWord();
  isCutOff = false;
  AwaitSign();
  // On the user's own turn, with all his darts confirmed, the others had nothing to send that he
  // could have missed. In a parallel game they may have thrown at any time, so that is always
  // interrupted.
  if (leaveNotice || (Manager().IsMainUsersTurn() && !Manager().IsParallel() && dartsUnconfirmed == 0)) return;
  Interrupt(Texts::dartsMissed);
}

void GameRelay::OnLockedOut() {
  if (!isCutOff) return;
  isCutOff = false;
  Interrupt(Texts::refusedSignIn);
}

void GameRelay::Interrupt(int messageText) {
  MessageBox::Remove(MessageBox::OnScreen());
  MessageBox::ShowWarning(Text(Texts::gameInterrupted), Text(messageText));
  LeaveGame();
}

// ---- Games in which all play at once.

// This phone's player is done as for all others: once his word has come back, and with it all his balls have gone out.
void GameRelay::ParallelPlayerFinished(double passTime, std::optional<double> secondsLeft) {
  if (isCutOff) return EndInterrupted(Texts::dartsMissed);
  DoPushMessage(parallelFinished + "PassTime=" + QString::number(passTime, 'f', 1));
  waitsForBalls = !secondsLeft;
  // With a clock, 20 seconds left make a wait of 30. Without one it is longestWithoutBall and 5
  // more, and OnShoot renews it.
  AwaitOthers(secondsLeft ? *secondsLeft + graceAfterTime : longestWithoutBall + graceAfterBalls);
  if (GameBase* game = UndecidedGame()) game->Screen()->waitsFor = NamesBut(finished);
}

void GameRelay::OnParallelPlayerFinished(qint64 uid, double passTime) {
  GameBase* game = UndecidedGame();
  if (!game || !Manager().IsParallel() || leaveNotice || finished.contains(uid)) return;
  qInfo("OnOnlineParallelPlayerFinished(UID=%lld,PassTime=%.1f)", uid, passTime);
  finished << uid;
  if (std::isfinite(passTime)) Manager().RecordOf(Manager().getPlayerIndexByUid(uid))->finishGamePassTime = passTime;
  finished.contains(Self()) ? ShowWhoStillPlays() : game->OnOnlineParallelPlayerFinished();
}

void GameRelay::AwaitOthers(double seconds) {
  CancelCall("EndWait");
  CallLater("EndWait", seconds, [this] {
    // If this phone's own word hasn't come back by now, its darts may not have arrived either, so
    // the game is interrupted. Otherwise those still playing are counted as finished, which makes
    // the set complete and lets ShowWhoStillPlays end the game.
    if (isCutOff || !finished.contains(Self())) return EndInterrupted(Texts::dartsMissed);
    for (const auto& player : Manager().OrderPlayers()) finished << player->uid();
    ShowWhoStillPlays();
  });
}

void GameRelay::ShowWhoStillPlays() {
  GameBase* game = UndecidedGame();
  if (!game) return;
  game->Screen()->waitsFor = NamesBut(finished);
  if (finished.size() == Manager().GetGamePlayerCount()) game->DoShowWiner();
}
