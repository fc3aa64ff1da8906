#pragma once
#include <QJsonObject>
#include <QMap>
#include <span>
#include "engine/Script.h"
#include "players/UserInfo.h"

class MessageRequest;

enum class LoginState { none, logined_userfile, logined, logouted };

// Everybody the app knows, and who sits where. A look-up that finds nobody, also by an index out of range, gives null.
// The default users are seated from the moment it wakes.
class UserMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(UserMGR);

public:
  const UserPtr& mainUser();  // made if there is none, and put into partner slot 0
  void SetMainUser(UserPtr user) { main = std::move(user); }
  LoginType loginType() { return mainUser()->loginType; }
  bool IsSignedIn() {
    return mainUser()->uid > 0 && !isLogout && loginState != LoginState::logouted;
  }  // as somebody of the server
  bool isRoomOwner() { return roomOwnerUid != 0 && roomOwnerUid == mainUser()->uid; }

  // Seats, 0 to 3. "Play" means the standalone seats in standalone mode, else the local ones.
  UserPtr GetOnlineUser(int seat) const;
  UserPtr GetPlayUser(int seat) const;
  UserPtr GetLocalUserByUID(qint64 uid) const;
  UserPtr GetPlayUserByUid(qint64 uid) const;
  int FindPlayUserByUid(qint64 uid) const;  // the seat, or -1
  bool SetPlayUser(int seat, qint64 uid, bool isOnline);
  bool SetLocalUser(int seat, int partnerSlot);
  bool SetStandaloneLocalUser(int seat, int defaultPartyUser);
  void ResetStandaloneLocalUser() { standaloneLocalUsers = defaultLocalUsers; }
  void ResetOnlineUsers() { onlineUsers = {}; }
  void CreateDefaultLocalUser();

  // All places of a kind; empty ones are null.
  using Users = std::span<const UserPtr>;
  Users LocalUsers() const { return localUsers; }
  Users OnlineUsers() const { return onlineUsers; }
  Users Partners() const { return partyUsers; }
  Users DefaultPartners() const { return defaultPartyUsers; }
  Users FormerPartners() const { return partyUsersOfHistory; }
  static bool IsStandalone();

  void DoGetPlayerInfo(qint64 uid);
  bool UpdatePlayerInfo(const QJsonObject& reply);  // false, and nothing changes, unless all of it can be read

  void DoLogout(bool isExiting);
  void OnLogout(bool isOwnLogout);

  // Partner slots 0 to 7; in standalone mode the default party users stand in for them.
  UserPtr GetPartner(int slot);
  UserPtr GetPartnerByUid(qint64 uid) const;
  bool SetPartyUser(int slot, UserPtr user);
  bool AddPartner(qint64 uid, qint64 photoId, const QString& nickName, const QString& status);
  void RemovePartner(qint64 uid);
  void ResetPartner();
  void UpdateParterStatus(qint64 uid, int status);
  void DoLoadParnerList();
  void DoShowPartnerRequest(qint64 inviterUid, const QString& inviterName);
  void UpdatePartnerActionTime();

  UserPtr GetInfoGetHistoryPartner(int index) const;
  bool AddHistoryPartner(qint64 uid, qint64 photoId, const QString& nickName, const QString& status, const QString& addDate);
  void ResetPartnerHistory() { partyUsersOfHistory = {}; }
  void sortPartnerHistory();
  void DoLoadPartnerHistory();

  // Nothing in the app calls these.
  UserPtr GetLocalUser(int seat) const;
  UserPtr GetStandaloneLocalUser(int seat) const;
  UserPtr GetDefaultLocalUser(int seat) const;

  bool isGuest = true;
  bool isLogout = false;
  LoginState loginState = LoginState::none;
  qint64 roomOwnerUid = 0;

signals:
  void PlayerInfoUpdated(qint64 uid);

protected:
  void Wake() override;

private:
  using Seats = std::array<UserPtr, UserInfo::MAX_LOCAL_USER>;
  using PartnerSlots = std::array<UserPtr, UserInfo::MAX_PARTY_USER>;

  const Seats& PlaySeats() const { return IsStandalone() ? standaloneLocalUsers : localUsers; }
  void CreateDefaultPartyUsers();
  void SeatOnline(int seat, qint64 uid);
  Steps Logout(bool isExiting);

  bool HasPartners() const;
  void StartPartnerRemoval();
  Steps RemovePartners();

  QStringList screensAtSignOut;
  UserPtr main;
  Seats defaultLocalUsers, standaloneLocalUsers, localUsers, onlineUsers;
  PartnerSlots defaultPartyUsers, partyUsers;
  std::array<UserPtr, UserInfo::MAX_PARTY_HISTORY> partyUsersOfHistory;
  QMap<qint64, std::shared_ptr<MessageRequest>> partnerRequests;  // not yet answered, by who has asked
};
