#pragma once
#include "engine/Script.h"
#include "players/PlayerServices.h"

// Keeps the link alive and notices its loss; signs out, and is told when the account has signed in elsewhere.
class SessionController : public Script, private PlayersServer {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  bool IsConnected() const override;
  void RequestSignOut() override;

  // What else the player store asks is passed on to the controllers of players and partners.
  void RequestPlayerInfo(qint64 uid) override;
  bool RequestPhoto(qint64 uid, qint64 photoId, int version) override;
  void TakeCachedPhoto(const QJsonObject& reply) override;
  void RequestPartnerList() override;
  void RequestPartnerHistory() override;
  void RequestPartnerRemoval(int slot) override;
  void AnswerPartnerRequest(qint64 inviterUid, bool agrees) override;

  void DoKeepAlive();
  void CheckLink();
  void EndSession();
  void OnLogout();
  Steps FinishLogoutAfterGame();
};
