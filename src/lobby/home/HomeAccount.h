#pragma once
#include <QUrl>
#include "engine/Script.h"

// What home says of the user and of the server.
class HomeAccount : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(HomeAccount, bool, hasServer);
  STATE(HomeAccount, bool, isOnline);  // linked, and not standalone
  STATE(HomeAccount, QString, name);
  STATE(HomeAccount, QUrl, photo);
  STATE(HomeAccount, QString, server);  // its name, or why there is none
  STATE(HomeAccount, bool, isUserNeeded);  // to sign in again, which a tap on that line leads to
  STATE(HomeAccount, bool, asksForNickName);
  STATE(HomeAccount, bool, isNoticeShown);  // of the servers' maintenance, at the foot of the screen
  STATE(HomeAccount, bool, isSendingNickName);
  STATE(HomeAccount, bool, isNickNameTaken);

public:
  Q_INVOKABLE void OfferToReconnect();
  Q_INVOKABLE void DoClickPlayers();
  Q_INVOKABLE void OnNickNameEditEnd(const QString& text);
  Q_INVOKABLE void SkipNickName();  // until home is opened again

protected:
  void Wake() override;

private:
  void Refresh();

  bool hasSkippedNickName = false;
  QPropertyNotifier versionWatch;
};
