/*
 * Builds the body that tells the server how a game or a match ended. MakeC2SData reads the
 * players, parameters and times from GameMGR and the ranked records from GameRecordMGR, and the
 * helpers before it turn them into JSON rows and plain text. The result goes out in both forms:
 * rankResult is text, while rank and recordList are arrays. Ranking must have run before, since
 * the order of the records is taken as it stands and the text of a game reads the first of them.
 * The body is returned to the caller; nothing is sent from here.
 */
#include "net/results/GameOverMessage.h"
#include <QJsonArray>
#include <QUuid>
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/records/MatchRating.h"
#include "net/messages/NetEventBase.h"
#include "players/JsonNumbers.h"

namespace {

constexpr int apkType = 200;
constexpr int matchTitle = 5;

// The left side becomes a JSON key letter for letter, so a change here changes what the server
// receives.
constexpr std::pair<const char*, Award> awardMembers[] = {
    {"lowTon", Award::LowTon},
    {"highTon", Award::HighTon},
    {"hatTrick", Award::HatTrick},
    {"threeInABed", Award::ThreeInABed},
    {"threeInTheBlack", Award::ThreeInTheBlack},
    {"ton80", Award::Ton80},
    {"WhileHorse", Award::WhiteHorse},
    {"award_5_mark", Award::Marks5},
    {"award_6_mark", Award::Marks6},
    {"award_7_mark", Award::Marks7},
    {"award_8_mark", Award::Marks8},
    {"award_9_mark", Award::Marks9},
};

GameMGR& Manager() { return *GameMGR::Inst(); }
const Records& Ranked() { return GameRecordMGR::Inst()->rankingRecords; }
// The lookup is dereferenced at once, so the record must belong to a player of the current order.
const UserInfo& UserOf(const GameRecord& record) { return *Manager().getOrderPlayerByUID(record.uid)->userInfo; }

QString WireTime(const QDateTime& time) { return NetEventBase::Time(time, "yyyy/MM/dd %1:mm:ss"); }

QList<qint64> OrderUids() {
  QList<qint64> uids;
  for (const auto& player : Manager().OrderPlayers()) uids << player->uid();
  return uids;
}

QList<qint64> UidsOf(const Records& records) {
  QList<qint64> uids;
  for (const RecordPtr& record : records) uids << record->uid;
  return uids;
}

QJsonArray AsArray(const QList<qint64>& uids) {
  QJsonArray array;
  for (const qint64 uid : uids) array << uid;
  return array;
}

QString AsText(const QList<qint64>& uids) {
  QStringList numbers;
  for (const qint64 uid : uids) numbers << QString::number(uid);
  return numbers.join(',');
}

QJsonArray RoundList(const GameRecord& record) {
  QJsonArray rounds;
  for (const RoundData& round : record.roundDatas) {
    QJsonArray darts;
    // Prepending turns the darts round: thrown as a, b, c they go out as c, b, a. The rounds
    // themselves keep their order.
    for (const HitPtr& dart : round.VaildHitDatas)
      darts.prepend(QJsonObject{{"keyCode", dart->keyCode},
                                {"area", dart->Row().area},
                                {"value", dart->Row().value},
                                {"isMark", int(dart->isMark)},
                                {"score", dart->score}});
    rounds << QJsonObject{{"shootList", darts}};
  }
  return rounds;
}

// A mate's figures are his own, but the rounds are the team's: a replay takes each turn from there.
QJsonObject RecordObject(const GameRecord& record, bool isMatch) {
  // In a match the record's totals are sent as they are. In a game the totals, averages and awards
  // come from Own(), while uid, GameType, roundCount and roundList are still read from the record
  // itself.
  const GameRecord& own = isMatch ? record : record.Own();
  // Other games send 0, so both bull members are there whatever was played.
  const auto bulls = [&](const char* name) {
    return GameTypeExtends::isBullHunter(record.gameType) ? own.getCustomAwardValue(name).toInt() : 0;
  };
  // Title and type go out one higher than they are held: a type of 0 is sent as 1. A match has its
  // fixed title instead, and its BPR is the user's rating.
  QJsonObject object = {{"uid", record.uid},
                        {"GameTitle", isMatch ? matchTitle : GameTypeExtends::TitleIndex(record.gameType) + 1},
                        {"GameType", int(record.gameType) + 1},
                        {"totalScore", own.TotalScore()},
                        {"totalMarks", own.TotalMarks()},
                        {"roundCount", record.GetRoundCount()},
                        {"totalShootCount", own.TotalVaildHits()},
                        {"PPD", JsonNumbers::Of(own.PPD())},
                        {"MPR", JsonNumbers::Of(own.MPR())},
                        {"BPR", JsonNumbers::Of(isMatch ? UserOf(record).Rating : own.BPR())},
                        {"isFinished", int(!Manager().isAbortGame())},
                        {"checkOut", own.BestFinishScore()},
                        {"award_innerBull", bulls("INNER BULL")},
                        {"award_outerBull", bulls("OUTER BULL")},
                        {"isSave2DB", record.isSave2DB},
                        {"isDraw", record.IsDraw && GameRecordMGR::Inst()->game_finished},
                        {"roundList", RoundList(record)}};
  for (const auto& [member, award] : awardMembers) object[member] = own.AwardCount(award);
  return object;
}

QString GameResultText() {
  QStringList blocks = {QString("GameName=%1\nPlayerCount=%2\n2vs2=%3\n")
                            .arg(Ranked().front()->gameName, QString::number(Manager().getGameParam().PlayerCount()),
                                 QString::number(Manager().is2v2()))};
  // The header and the players' blocks are joined by "@\n", so two players give header@, first@,
  // second, with no mark after the last.
  for (const RecordPtr& record : Ranked()) blocks << record->Own().result(UserOf(*record));
  return blocks.join("@\n");
}

QString MatchResultText() {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  const auto [first, second] = records.GetVSofMatchGame();
  QString text = QString("uids=%1\nvs=%2,%3\n").arg(AsText(OrderUids())).arg(first).arg(second);
  for (int number = 0; const auto& player : Manager().OrderPlayers()) {
    const UserInfo& user = *player->userInfo;
    text += QString("player%1=%2,%3,%4,%5,%6,")
                .arg(++number)
                .arg(user.uid)
                .arg(user.photoId)
                .arg(MatchRating::CaculateRate(user.uid))
                .arg(MatchRating::PPDOf(user.uid))
                .arg(MatchRating::MPROf(user.uid));
    // The name is added after the last arg(), so a "%1" in it isn't taken for a placeholder. As it
    // ends the line, a comma in it doesn't shift the other fields either.
    text += user.nickName() + '\n';
  }
  // A null list ends the walk. An empty leg is left out but keeps its number: if the second of
  // three is empty, the lines are game1 and game3.
  for (int index = 0; const Records* leg = records.GetRankingListOfMultiGames(index); ++index)
    if (!leg->empty())
      text += QString("game%1=%2,%3\n").arg(index + 1).arg(int(leg->front()->gameType)).arg(AsText(UidsOf(*leg)));
  return text;
}

// In a draw the second side comes first.
QList<qint64> MatchRank() {
  QList<qint64> uids = OrderUids();
  const auto [first, second] = GameRecordMGR::Inst()->GetVSofMatchGame();
  // Rotating by half the list swaps the sides and keeps the order within each: a, b, c, d at 1:2
  // becomes c, d, a, b. It relies on the first half of the order being the first side.
  if (first <= second) std::ranges::rotate(uids, uids.begin() + uids.size() / 2);
  return uids;
}

}  // namespace

QJsonObject GameOverMessage::MakeC2SData(GameOverKind kind) {
  GameMGR& manager = Manager();
  const CreateGameParam& param = manager.getGameParam();
  const bool isMatch = kind != GameOverKind::Game, isOnline = manager.isOnlineMode();
  // The end is the moment of this call, so a body that is built later also reports a longer
  // duration.
  const QDateTime start = isMatch ? manager.matchStartTime() : manager.startTime(), end = QDateTime::currentDateTime();
  const QList<qint64> order = OrderUids();
  const int leg = std::min(manager.curGameIndex(), param.GameNumber() - 1);  // a series is one game
  // A game played alone goes out as not finished, even when it was played to its end.
  const bool isFinished = kind != GameOverKind::AbortedMatch && param.PlayerCount() > 1 && GameRecordMGR::Inst()->game_finished;

  QJsonArray records;
  for (const RecordPtr& record : Ranked()) records << RecordObject(*record, isMatch);
  // Without a room a new random id is made at each call, so two bodies for one such game differ in
  // it. closeRoom is 1 only offline and on the last leg, unless that is level: with three legs,
  // leg is then 2.
  return {{"roomID", param.gameRoomID.isEmpty() ? QUuid::createUuid().toString(QUuid::WithoutBraces) : param.gameRoomID},
          {"apkType", apkType},
          {"closeRoom", int(!isOnline && leg + 1 == param.GameNumber() && !manager.IsLevelLeg())},
          {"start_time", WireTime(start)},
          {"end_time", WireTime(end)},
          {"duration", start.secsTo(end)},
          {"playerCount", param.PlayerCount()},
          {"loginCount", int(std::ranges::count_if(order, [](qint64 uid) { return uid > 0; }))},
          {"is_OnlineGame", int(isOnline)},
          {"leg_index", leg},
          {"leg_total", param.GameNumber()},
          {"isMatchGame", int(param.isMatchGame)},
          {"is_2vs2", int(param.is_2vs2())},
          {"game_finished", int(isFinished)},
          {"abortGameUID", manager.isAbortGame() ? manager.AbortGamePlayerUID() : 0},
          {"gameMode", isOnline                                          ? 2
                       : manager.gameMode() == GAME_MODE::VYD_SCOREBOARD ? 3
                                                                         : 1},
          {"rankResult", isMatch ? MatchResultText() : GameResultText()},
          {"rank", AsArray(isMatch ? MatchRank() : UidsOf(Ranked()))},
          {"orderUids", AsArray(order)},
          {"recordList", records}};
}
