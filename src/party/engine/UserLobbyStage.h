/*
 * Keeps what one client reports about his user and shows it to the rest of the lobby. The setters
 * store setting, profile and ping, and the IContestant getters read those same fields, so a change
 * is seen at the next call. The invitation state sits beside them, while matching and leaving are
 * reported outward through the two events.
 */
#pragma once
#include "party/engine/Lobby.h"
#include "remoting/StageMachine.h"
#include "remoting/objects/Ghost.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// A user in the lobby: the ILobby of his own client, and the player whom the others see, there and later in his party.
class UserLobbyStage : public IStage,
                       public Data::ILobby,
                       public IContestant,
                       public std::enable_shared_from_this<UserLobbyStage> {
public:
  // The lobby is held by reference and not owned, so it must outlive this stage.
  UserLobbyStage(std::shared_ptr<Remoting::ISoulBinder> client, const QUuid& account, Lobby& place)
      : binder(std::move(client)), id(account), lobby(place) {}

  void Enter() override;
  void Leave() override;
  void Update() override {}

  QUuid Owner() const override { return id; }
  void QueryPlayer() override;
  void Invite(const QUuid& other) override;
  void Agree() override;
  void Deny() override;
  // Nothing is cleared here; whoever listens to LeaveEvent has to take the user out.
  void Left() override { LeaveEvent.Raise(); }
  void SetSetting(const Data::GameSetting& wanted) override;
  void SetPing(float value) override { ping = value; }
  void SetProfile(const Data::Profile& value) override { profile = value; }

  const Data::GameSetting& Setting() const override { return setting; }
  const Data::Profile& Profile() const override { return profile; }
  QUuid Invitation() const override { return invitation; }
  void Reset() override;
  bool Receive(const QUuid& requester) override;
  void OnDenied() override;

  QUuid Id() const override { return id; }
  QString Name() const override { return profile.NickName; }
  float Ping() const override { return ping; }
  Data::NATIONALITY Location() const override { return profile.Nationality; }
  // Rating, Break and Play are fixed at 0 here, so nobody can be told apart by them.
  float Rating() const override { return 0; }
  GAME_TYPE Type() const override { return setting.GameType; }
  ROUND_IN_TYPE InType() const override { return setting.InType; }
  ROUND_OUT_TYPE OutType() const override { return setting.OutType; }
  float Break() const override { return 0; }
  float Play() const override { return 0; }
  BULL Bull() const override { return setting.Bull; }
  Remoting::Value<QByteArray> GetPicture() override { return profile.Photo; }

  Remoting::Event<std::shared_ptr<Party>> MatchEvent;
  Remoting::Event<> LeaveEvent;

private:
  // One record serves both directions: isReceived tells whether the other user asked or was asked.
  struct Pending {
    QUuid other;
    bool isReceived;
  };
  void OnRemoved(const std::shared_ptr<IContestant>& contestant);

  const std::shared_ptr<Remoting::ISoulBinder> binder;
  const QUuid id;
  Lobby& lobby;
  Data::GameSetting setting;
  Data::Profile profile;
  float ping = 0;
  // Filled at construction, so there is an id to hand out before any call to Reset.
  QUuid invitation = Remoting::NewId();
  std::optional<Pending> pending;  // while there is one he is busy
  Remoting::Lifetime entered;
};

}  // namespace Game
