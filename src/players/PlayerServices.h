#pragma once
#include <QJsonObject>

// What the player store asks of the game server: Service<PlayersServer>. Replies come back through the functions of UserMGR and
// UserPhotos.
struct PlayersServer {
  virtual ~PlayersServer() = default;
  virtual bool IsConnected() const { return false; }

  virtual void RequestPlayerInfo(qint64 /*uid*/) {}
  virtual bool RequestPhoto(qint64 /*uid*/, qint64 /*photoId*/, int /*version*/) { return false; }  // false: nobody to ask
  virtual void TakeCachedPhoto(const QJsonObject& /*reply*/) {}                                     // as if it had just arrived

  virtual void RequestPartnerList() {}
  virtual void RequestPartnerHistory() {}
  virtual void RequestPartnerRemoval(int /*slot*/) {}
  virtual void AnswerPartnerRequest(qint64 /*inviterUid*/, bool /*agrees*/) {}

  virtual void RequestSignOut() {}
};
