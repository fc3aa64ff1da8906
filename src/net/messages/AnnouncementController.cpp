/*
 * Keeps one text at a time in `notice`, fed by a timed run over the server's list. `Start` listens
 * before it asks, and a reply with a list ends the running steps and starts new ones under the
 * same name. A reply without a list leaves the run alone.
 */
#include "net/messages/AnnouncementController.h"
#include "net/QvNetworkController.h"
#include "net/messages/ServiceRows.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"

namespace {
constexpr int callsForARequest = 10;
constexpr int usualDuration = 10;
constexpr int shortestNotice = 11;

QString TextOf(const QJsonObject& notice) {
  static const QStringList members = {"msg_en", "msg_cn", "msg_tw"};
  // Languages count from 1; any other number finds no member, and so no text.
  const QString text = notice[members.value(UserFile::GetLanguageSetting() - 1)].toString();
  return text.size() < shortestNotice ? QString() : text.simplified();
}
}  // namespace

void AnnouncementController::Start() {
  NetEventBase::Of(Rows::announcement).Listen(this, [this](const QJsonObject& reply) {
    if (!reply["list"].isArray()) return;
    StopSteps("Show");
    // Steps stopped in mid-notice never reach the line that empties it.
    notice = QString();
    StartSteps("Show", Show(reply["list"].toArray()));
  });
  if (QvNetworkController::IsConnected()) DoXXX();
}

void AnnouncementController::DoXXX() {
  // Calls 1, 11, 21 and so on ask.
  if (++iDoCount % callsForARequest == 1) NetEventBase::Of(Rows::announcement).SendC2S();
}

Steps AnnouncementController::Show(QJsonArray notices) {
  for (int index = 0; index < notices.size(); ++index) {
    const QJsonObject item = notices.at(index).toObject();
    const int duration = JsonNumbers::Int(item["duration"]).value_or(usualDuration);
    if (duration > 0) {
      notice = TextOf(item);
      co_await Seconds{double(duration)};
      notice = QString();
    }
    co_await Seconds{1};
  }
}
