/*
 * Puts the game records of this phone's players into a queue and uploads them to their accounts.
 * Keep completes the records from the ranks and adds them, SendWaiting uploads the entries of one
 * account in turn, and Confirm removes an entry that the service has stored. Profile and record
 * events, a timer and each answered upload lead back to SendWaiting. Entries belong to accounts by
 * mail, so a result can wait while its owner is not signed in here.
 */
#include "party/views/PartyResults.h"
#include "engine/App.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyProtocol.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyDarts.h"
#include "party/views/PartySeats.h"
#include "remoting/objects/Protocol.h"
#include "shell/GlobalData.h"

namespace {

using Data::GameRecord;

constexpr double secondsBetweenTries = 10;

// In the order of AWARD, from LOWTON on.
constexpr std::array counters = {&GameRecord::LOWTON,   &GameRecord::HIGHTON,    &GameRecord::TON80,
                                 &GameRecord::HATTRICK, &GameRecord::WHITEHORSE, &GameRecord::THREEINABED,
                                 &GameRecord::MARK5,    &GameRecord::MARK6,      &GameRecord::MARK7,
                                 &GameRecord::MARK8,    &GameRecord::MARK9,      &GameRecord::THREEINABLACK};

// All but the last count as winners and as finished: the service's statistics are made so. Nobody wins a draw, but who is
// level with the last has finished, too.
void CompleteRecord(GamePlayerInfomation& player) {
  int last = 0;
  for (const Data::Rank& each : AwardHandler::Inst()->Ranks()) last = std::max(last, each.Number);
  const int rank = AwardHandler::GetRank(player.Index);
  // With ranks 1, 2, 2 last is 2: the first wins, and both others have finished, as 2 is less than
  // three players. With 1, 1, 3 on different sides nobody wins, and the third has not finished.
  // Team mates who are first together are no draw. Rank 0, which is no placing, is neither.
  const bool isWinner = rank != 0 && rank < last && !PartySeats::IsDraw(AwardHandler::FirstPlayers());
  const bool isFinished = rank != 0 && rank < AwardHandler::GetPlayers().size();
  player.SetUploadRecordData(quint8(rank), isWinner, isFinished, GlobalData::Get().gameRecordType);
  // The award's number less 1 is the index, so LOWTON must be 1 and counters must keep the order
  // of AWARD.
  for (const auto& [award, count] : player.Awards())
    if (PartyDarts::KindOf(award)) *player.Game.*counters[size_t(award) - 1] = quint8(count);
}

const Remoting::Serializer& Format() {
  // Static, because the reference returned points into the protocol, which has to outlive the
  // call.
  static const Remoting::ProtocolPtr protocol = Data::PartyProtocol();
  return protocol->serializer;
}

// Base64 makes text of the serialized bytes for the queue's body; Read undoes both steps in
// reverse.
QString Written(const GameRecord& game) { return QString::fromLatin1(Format().Serialize(game).toBase64()); }
GameRecord Read(const ResultQueue::GameOverEntry& result) {
  return Format().Deserialize<GameRecord>(QByteArray::fromBase64(result.Body().toLatin1()));
}

ResultQueue::Test Of(const LocalPlayerInfomation& account) {
  // The mail is copied, so the test still means the same account after its profile has changed.
  return [mail = account.Profile().Mail](const ResultQueue::GameOverEntry& result) { return result.record["account"] == mail; };
}

}  // namespace

void PartyResults::Wake() {
  queue.LoadDatas();
  connect(&App::Get(), &App::MayEnd, this, [this] { queue.SaveUnsaved(); });
  for (int slot = 0; slot < PartySlots::slotCount; ++slot) {
    LocalPlayerInfomation* account = PartySlots::FindLocalPlayerInfomation(slot);
    account->ProfileChangedEvent.Add(this, [=, this](int) { SendWaiting(*account); });
    // Arrived results are confirmed before sending goes on, or one that the service already has
    // could be uploaded twice.
    account->RecordChangedEvent.Add(this, [=, this](int) {
      ConfirmArrived(*account);
      SendWaiting(*account);
    });
  }
  CallEvery("SendWaiting", secondsBetweenTries, [this] {
    for (int slot = 0; slot < PartySlots::slotCount; ++slot) SendWaiting(*PartySlots::FindLocalPlayerInfomation(slot));
  });
}

void PartyResults::Keep() {
  AwardHandler* party = AwardHandler::Inst();
  // The flag is set on the party, not here, so a second call for the same game does nothing.
  if (!party || std::exchange(party->isResultKept, true)) return;
  newest.clear();
  for (GamePlayerInfomation& player : party->Slots()) {
    CompleteRecord(player);
    const QString mail = player.Profile().Mail;
    if (mail.isEmpty() || player.Index >= Client::PlayerCount()) continue;  // a guest; the other phone sends its own
    const QString cid = queue.FreeCid(QString::number(player.Index));
    queue.Add(cid, Written(*player.Game), {{"account", mail}});
    LocalPlayerInfomation* account = PartySlots::FindLocalPlayerInfomation(mail);
    if (!account) continue;  // signed in elsewhere meanwhile: it waits until he does so here
    // Entered before SendWaiting, since a confirmation must find the name to remove it; otherwise
    // it would stay in Unconfirmed.
    newest[cid] = player.Profile().NickName;
    SendWaiting(*account);
  }
}

// The service has no names for results. Where an answer was lost, his games tell whether this one has arrived.
void PartyResults::SendWaiting(LocalPlayerInfomation& account) {
  const auto service = account.ProfileHandler();
  const auto isHis = Of(account);
  if (!account.IsValid() || !service || std::ranges::none_of(queue.Waiting(), isHis)) return;
  // A service other than the last one used means a new session; an expired pointer counts as
  // other, too. If some of his entries are not new, his records are queried before anything is
  // sent. Their change event runs ConfirmArrived and comes back here, where the service now
  // matches and uploading begins.
  if (services[account.Index].lock() != service) {
    services[account.Index] = service;
    queue.Retry(isHis);
    const auto isDoubtful = [&](const ResultQueue::GameOverEntry& result) { return isHis(result) && !result.isNew; };
    if (std::ranges::any_of(queue.Waiting(), isDoubtful)) return account.QueryRecords();
  }
  const ResultQueue::GameOverEntry* next = queue.Next(isHis);
  if (!next) return;
  // The cid is copied, as the entry may have left the queue when the answer comes. Calling
  // SendWaiting again from the answer sends an account's results one after another, not at once.
  account.UploadRecords(Read(*next)).OnValue(this, [this, &account, cid = next->cid](bool isStored) {
    if (isStored) Confirm(cid);
    SendWaiting(account);
  });
}

void PartyResults::ConfirmArrived(const LocalPlayerInfomation& account) {
  // Collected first, because Confirm changes the queue that the loop runs over. A result has
  // arrived if the account has a record with equal Records; new entries are not looked for.
  QStringList arrived;
  for (const ResultQueue::GameOverEntry& result : queue.Waiting())
    if (Of(account)(result) && !result.isNew &&
        std::ranges::count(*account.GameRecords(), Read(result).Records, &GameRecord::Records))
      arrived << result.cid;
  for (const QString& cid : arrived) Confirm(cid);
}

void PartyResults::Confirm(const QString& cid) {
  queue.Confirm(cid);
  newest.remove(cid);
}
