/*
 * Puts each kind of query in a lane of its own. Ask sends at once if the lane is free and
 * otherwise parks the query in `next`; an answer, a refusal or the time limit frees the lane, and
 * EndWait sends what is parked. Queries that ran out of time stay in `overdue`, so a late answer
 * is still saved and reported under the right query. Signing in again empties the lanes.
 */
#include "net/profile/ProfileQueries.h"
#include "net/QvNetworkController.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/profile/ProfileRows.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"

namespace {

// The order must be that of ProfileQuery::Kind, which is the index here and in `lanes`.
constexpr const NetRow* rows[] = {&Rows::playerProfile, &Rows::playerDetail, &Rows::playerRanking, &Rows::playerAward};

QString SubNameOf(const ProfileQuery& query) { return query.mainType ? QString("mainType-%1").arg(query.mainType) : QString(); }

// What the answer leaves out counts as fitting. One that gives only uid 5 fits player 5's query
// for mainType 1 as well as that for mainType 2.
bool Fits(const QJsonObject& answer, const ProfileQuery& query) {
  return JsonNumbers::Long(answer["uid"]).value_or(query.uid) == query.uid &&
         JsonNumbers::Int(answer["mainType"]).value_or(query.mainType) == query.mainType;
}

}  // namespace

const NetRow& ProfileQuery::Row() const { return *rows[kind]; }

QJsonObject ProfileQuery::LastAnswer() const { return UserFile::loadNetMsg(uid, Row().name, SubNameOf(*this)); }

void ProfileQueries::Wake() {
  for (size_t kind = 0; kind < lanes.size(); ++kind) {
    Lane& lane = lanes[kind];
    const auto onError = [this, &lane](int code) {
      if (lane.asked) emit Refused(EndWait(lane), code);
    };
    NetEventBase::Of(*rows[kind])
        .Listen(
            this, [this, &lane](const QJsonObject& answer) { OnAnswer(lane, answer); }, onError);
  }
  const QvNetworkController* network = QvNetworkController::Inst();
  connect(network, &QvNetworkController::onNotifyUI_GameServerDisconnected, this, [this, network] {
    if (!network->gameServer.wasFrameTooLong) return;
    for (const Lane& lane : lanes)
      if (lane.asked) endedLink << *lane.asked;
  });
  connect(network, &QvNetworkController::SignedIn, this, [this] {
    for (const NetRow* row : rows) CancelCall(row->name);
    lanes = {};  // a new link answers nothing that the old one was asked
  });
}

void ProfileQueries::Ask(const ProfileQuery& query) {
  Lane& lane = lanes[query.kind];
  if (!lane.asked) return Send(query);
  // Asking again for what is under way also drops what was parked: after A, B, A only A is wanted.
  lane.next = query == *lane.asked ? std::nullopt : std::optional(query);
}

void ProfileQueries::Send(const ProfileQuery& query) {
  Lane& lane = lanes[query.kind];
  lane.asked = query;
  // A new request clears the mark, which comes back if this query is again under way when a frame
  // is too long.
  endedLink.removeAll(query);
  QJsonObject body{{"uid", query.uid}};
  if (query.mainType) body["mainType"] = query.mainType;
  NetEventBase::Of(query.Row()).SendC2S(body);
  CallLater(query.Row().name, AwaitedAnswers::answerSeconds, [this, &lane] {
    lane.overdue << *lane.asked;
    emit TimedOut(EndWait(lane));
  });
}

void ProfileQueries::OnAnswer(Lane& lane, const QJsonObject& answer) {
  const auto late = std::ranges::find_if(lane.overdue, std::bind_front(Fits, answer));
  // The query under way goes first. With player 5 overdue and player 7 asked, an answer for uid 5
  // is late, but one without a uid fits both and counts for 7.
  const bool isLate = late != lane.overdue.end() && !(lane.asked && Fits(answer, *lane.asked));
  if (!isLate && !lane.asked) return;
  const ProfileQuery query = isLate ? lane.overdue.takeAt(late - lane.overdue.begin()) : EndWait(lane);
  UserFile::SaveNetMsg(query.uid, query.Row().name, SubNameOf(query), answer);
  emit Answered(query, answer);
}

// Gives what was asked, and sends what waits.
ProfileQuery ProfileQueries::EndWait(Lane& lane) {
  const ProfileQuery ended = *std::exchange(lane.asked, {});
  // The time limit has the same name for each query of a kind, so it must be cancelled before Send
  // starts the next one's, not after.
  CancelCall(ended.Row().name);
  if (lane.next) Send(*std::exchange(lane.next, {}));
  return ended;
}
