#pragma once
#include <QDateTime>
#include <QJsonObject>
#include <functional>
#include <optional>
#include <vector>
#include "engine/Ref.h"
#include "net/messages/NetRow.h"

class QvNetworkController;

// One message, made from its row: sends the request, and hands each reply or push to whoever listens.
//   NetEventBase::Of(Rows::logout).Listen(this, [this](const QJsonObject& reply) { ... });
//   NetEventBase::Of(Rows::logout).SendC2S({{"uid", uid}});
class NetEventBase : public QObject {
public:
  using OnSuccess = std::function<void(const QJsonObject& reply)>;
  using OnError = std::function<void(int code)>;

  static constexpr int serverError = 500;  // also stands for a code that can't be read

  static NetEventBase& Of(const NetRow& row);     // the first call registers it; it lives as long as the resident scene
  static QString Text(const QJsonValue& member);  // of a reply: a number as its digits, else empty
  static QString Time(const QDateTime& time, const QString& format);  // "%1" is the hour: the server counts 01 to 12
  static QJsonValue OrNull(const std::optional<QString>& text);       // of a request: an unset text is null

  NetEventBase(const NetRow& of, QvNetworkController& owner) : row(of), network(owner) {}

  // The newest handlers whose owner lives get a reply; while there are none, the newest reply waits for the next.
  // Without `onError` the row's warning shows.
  void Listen(QObject* owner, OnSuccess onSuccess = {}, OnError onError = {});

  bool SendC2S(const QJsonObject& body = {});  // false inside the repeat window; true also when there is no link
  void ExecuteC2SEvent(const QJsonObject& body);
  void OnRPCEvent(const QJsonObject& reply);

  void Warn(int code);  // as the row has it; in the background, once until the server has answered well again

  const QJsonObject& Refusal() const { return refusal; }  // the body that came with the last error
  float packet_send_recv_Seconds() const;                 // 3600 while the last request has no reply

  const NetRow row;
  std::optional<double> packet_send_time;

private:
  struct Handlers {
    Ref<QObject> owner;
    OnSuccess onS2CSuccess;
    OnError onS2CError;
  };

  bool IsRepeatSend();
  void PollReply();

  QvNetworkController& network;
  std::vector<Handlers> listeners;
  std::optional<QJsonObject> s2cData;
  QJsonObject refusal;
  bool isTroubleTold = false;
  std::optional<double> preSendTime;
  std::optional<double> packet_recv_time;
};
