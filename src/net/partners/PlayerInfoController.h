#pragma once
#include <QJsonObject>
#include "engine/Script.h"

// Fetches a player's details and photo for UserMGR, and keeps the answers for times without a connection.
class PlayerInfoController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PlayerInfoController);

public:
  void DoPlayerInfo(qint64 uid);
  void DoGetUserPhoto();  // the main user's, whatever is kept
  void DoGetUserPhoto(qint64 uid, qint64 photoId, int version);
  void DoGetNewestPhoto(qint64 uid, qint64 photoId);  // whatever is kept: he may have changed it since
  void DoFromUserFile(const QJsonObject& answer);

  QString last_mainUser_photo_key;  // the preference that his photo was last looked for in

signals:
  void HasNoPhoto(qint64 uid);  // says the server

protected:
  void Wake() override;

private:
  void RequestPhoto(qint64 uid, qint64 photoId);
  void OnPhotoError(int code);

  QSet<qint64> detailsAsked;  // on this link
  QList<qint64> photosAsked;  // an error doesn't say whose photo it means
};
