/*
 * Carries one message type both ways. `SendC2S` checks the repeat window and sends; the reply
 * comes in through `OnRPCEvent`, is kept in `s2cData`, and `PollReply` hands it to the newest
 * listener that lives, at once or when one arrives. A newer reply overwrites one still waiting.
 * Result code 0 leads to the success handler, any other to the error handler or, without one, to
 * `Warn`.
 */
#include "net/messages/NetEventBase.h"
#include <QJsonArray>
#include "engine/App.h"
#include "engine/Clock.h"
#include "net/QvNetworkController.h"
#include "players/JsonNumbers.h"
#include "players/PlayerNames.h"

constexpr float unansweredSeconds = 3600;

// Wherever the names of players go, they have one line. So they are cut where they arrive, at any depth of a reply.
static QJsonValue WithShortNames(const QString& member, const QJsonValue& value) {
  static const QStringList names = {"name", "nickName", "inviteeName"};
  if (value.isString()) return names.contains(member) ? PlayerNames::InOneLine(value.toString()) : value;
  if (value.isArray()) {
    QJsonArray array;
    // Entries inherit the array's member name, so a list of plain strings under `name` is cut too.
    for (const QJsonValue entry : value.toArray()) array << WithShortNames(member, entry);
    return array;
  }
  if (!value.isObject()) return value;
  QJsonObject object = value.toObject();
  for (auto entry = object.begin(); entry != object.end(); ++entry) {
    const QJsonValue before = entry.value();
    if (before.isString() ? names.contains(entry.key()) : before.isArray() || before.isObject())
      entry.value() = WithShortNames(entry.key(), before);
  }
  return object;
}

NetEventBase& NetEventBase::Of(const NetRow& row) { return QvNetworkController::Inst()->RegGameServerEvent(row); }

QString NetEventBase::Text(const QJsonValue& member) {
  return member.isDouble() ? member.toVariant().toString() : member.toString();
}

QString NetEventBase::Time(const QDateTime& time, const QString& format) {
  // Hour 0 gives (0 + 11) % 12 + 1 = 12, and hour 13 gives 01.
  return time.toString(format.arg((time.time().hour() + 11) % 12 + 1, 2, 10, QChar('0')));
}

QJsonValue NetEventBase::OrNull(const std::optional<QString>& text) { return text ? QJsonValue(*text) : QJsonValue(); }

void NetEventBase::Listen(QObject* owner, OnSuccess onSuccess, OnError onError) {
  std::erase_if(listeners, [&](const Handlers& known) { return !known.owner || known.owner == owner; });
  listeners.push_back({owner, std::move(onSuccess), std::move(onError)});
  if (!s2cData) return;
  // Posted, so that `Listen` returns before the handler runs; the message may be gone by then,
  // hence the `Ref`.
  App::Get().Post([self = Ref(this)] {
    if (self) self->PollReply();
  });
}

bool NetEventBase::IsRepeatSend() {
  // A refused call moves the time on as well: with a window of 1 second, calls at 0, 0.8 and 1.6
  // send only once.
  const std::optional<double> before = std::exchange(preSendTime, Clock::Now());
  return row.checkRepeatSendSeconds > 0 && before && Clock::Now() - *before <= row.checkRepeatSendSeconds;
}

bool NetEventBase::SendC2S(const QJsonObject& body) {
  if (IsRepeatSend()) return false;
  ExecuteC2SEvent(body);
  network.AddListenPacket(row.C2S());
  return true;
}

void NetEventBase::ExecuteC2SEvent(const QJsonObject& body) {
  packet_send_time = Clock::Now();
  packet_recv_time.reset();
  network.gameServer.SendRPC(row.C2S(), body);
}

void NetEventBase::OnRPCEvent(const QJsonObject& reply) {
  packet_recv_time = Clock::Now();
  qDebug("Packet - %ls , Send-Recv Seconds = %.2f", qUtf16Printable(row.S2C()), packet_send_recv_Seconds());
  s2cData = WithShortNames({}, reply).toObject();
  PollReply();
}

float NetEventBase::packet_send_recv_Seconds() const {
  return packet_send_time && packet_recv_time ? float(*packet_recv_time - *packet_send_time) : unansweredSeconds;
}

void NetEventBase::PollReply() {
  std::erase_if(listeners, [](const Handlers& known) { return !known.owner; });
  if (!s2cData || listeners.empty()) return;
  // Taken out before the handlers run, so that no reply is handed over twice.
  const QJsonObject reply = *std::exchange(s2cData, {});
  const Handlers handlers = listeners.back();  // they may listen anew
  network.AddListenPacket(row.S2C());

  const QJsonValue rs = reply["rs"];
  // A missing `rs` means success, an unreadable one counts as 500.
  const int code = rs.isUndefined() || rs.isNull() ? 0 : JsonNumbers::Int(rs).value_or(serverError);
  if (code != 0) {
    refusal = reply;
    return handlers.onS2CError ? handlers.onS2CError(code) : Warn(code);
  }
  if (std::exchange(isTroubleTold, false)) network.isServerTroubleTold = false;
  if (handlers.onS2CSuccess) handlers.onS2CSuccess(reply);
}

void NetEventBase::Warn(int code) {
  if (row.isBackground) {
    const bool isServersOwn = code == serverError;
    // The row's own flag is set even where the shared one keeps it silent, so its next success
    // clears both.
    if (std::exchange(isTroubleTold, true) || (isServersOwn && network.isServerTroubleTold)) return;
    network.isServerTroubleTold |= isServersOwn;
  }
  row.errors.Warn(code);
}
