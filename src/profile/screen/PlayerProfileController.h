#pragma once
#include "net/profile/ProfileQueries.h"
#include "players/UserInfo.h"
#include "profile/screen/ProfileState.h"

// The profiles of the main user and of his partners. Local players' answers come from the statistics file; the others' from
// the server, or without a connection from what it last answered.
class PlayerProfileController : public ProfileState {
  Q_OBJECT
  QML_ELEMENT

public:
  void Select(int slot) override;
  void ShowInfo() override;
  void DoBack() override;
  Q_INVOKABLE void DoEdit();
  Q_INVOKABLE void DoLogout();

protected:
  void Wake() override;
  void RefreshUI() override;

private:
  void UpdatePartnerDataToUI();
  void UpdateDataToUI();
  void OnLinkChanged();

  ProfileQuery QueryOf(ProfileQuery::Kind kind) const;
  void Show(ProfileQuery::Kind kind, const QJsonObject& answer, int why = 0);
  int OwnRowIn(const QJsonArray& entries) const;
  void OnRefused(const ProfileQuery& query, int code);

  std::vector<UserPtr> shown;  // by slot; holding them keeps their photos' addresses good
  qint64 currentUser = 0;
  QJsonObject cardAnswer;
};
