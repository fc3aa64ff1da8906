#pragma once
#include <QImage>
#include "net/messages/AwaitedAnswers.h"
#include "players/PlayerStoreItem.h"

// Sends the main user's choice of styles and photo. His record changes with the server's yes, and UserMGR then announces it.
// Each request gives false, after a warning, when there is no connection.
class StyleController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(StyleController);

public:
  bool DoStyle(AssetContentType kind, const QString& name);  // a theme is followed by all that it links to
  bool DoPicture(const QImage& picture);

  // Nothing in the app calls this.
  bool DoUpdatePhoto(qint64 photoId, const QString& hex);  // also names the user, tells of success, and never warns a guest

protected:
  void Wake() override;

private:
  struct Kind;
  static const Kind kinds[4];

  bool SendPhoto(const QJsonObject& body);
  Steps SendOthers(QString themeName);
  void OnStyle(const Kind& kind, const QJsonObject& reply);
  void OnPhoto(const QJsonObject& reply);
  void OnPhotoError(int code);

  QJsonObject sentPhoto;  // the last such request
  qint64 photoOwner = 0;
};
