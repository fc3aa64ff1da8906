#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"
#include "party/protocol/PartyAdsorber.h"
#include "party/protocol/Users.h"

// The party's end of the stream service, where one is set: it names the party as its channel, and keeps the picture that
// comes back until the turn changes. It sends none.
class PartyStream : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyStream);

public:
  const Remoting::IAgent* FindAgent() const { return user ? user->Agent.get() : nullptr; }
  const std::optional<HeldPicture>& Drawn() const { return drawn; }  // stands in for the thrower's photo

signals:
  void drew();

protected:
  void Wake() override;

private:
  void FollowParty();
  void SetChannel();
  void Draw(const QByteArray& bytes);

  std::optional<UserFrame> frame;
  std::shared_ptr<StreamUser> user;
  std::optional<Remoting::Distributor> distributor;
  PartyAdsorber<Data::IStreamable> streamable;
  std::shared_ptr<Data::IPartyStatus> status;
  std::optional<HeldPicture> drawn;
  Remoting::Lifetime lifetime;
};
