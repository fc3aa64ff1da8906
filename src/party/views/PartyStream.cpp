/*
 * Connects to the stream service at the address in the settings, and does nothing where that is
 * empty. Bytes that arrive on the supplied streamable go through Draw, which decodes them within
 * the limits, stores the picture and emits drew. The streamable and the party's status may come in
 * either order, so the arrival of each calls SetChannel.
 */
#include "party/views/PartyStream.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "shell/GlobalData.h"

constexpr auto userName = "StreamUser0";
constexpr PictureLimits limits = {.bytes = 4 << 20, .pixels = 2048 * 2048};

void PartyStream::Wake() {
  const GlobalValues& settings = GlobalData::Get();
  if (settings.StreamIPAddress.isEmpty()) return;
  frame.emplace("remoting", UserFactories::RemoteUserFactory<StreamUser>());
  user = frame->Users().Spawn<StreamUser>(userName);
  frame->Users().Select(userName);
  PartyHost::Inst()->TickEvent.Add(lifetime, [this] { frame->Update(); });

  // Subscribed before Connect, so that the first supply already finds its handlers.
  streamable.SupplyEvent.Add([this](const auto& supplied) {
    supplied->StreamEvent.Add(streamable.WhileHeld(), [this](const QByteArray& bytes) { Draw(bytes); });
    SetChannel();
  });
  streamable.Attach(distributor.emplace(user->Agent));
  FollowParty();
  user->Agent->Connect(settings.StreamIPAddress, settings.StreamPort);
}

void PartyStream::FollowParty() {
  const GameUser& player = *Client::Instance()->User;
  player.PartyStatusProvider.OnSupply(lifetime, [this](const auto& supplied) {
    status = supplied;
    SetChannel();
  });
  player.PartyViewProvider.OnSupply(lifetime, [this](const auto& view) {
    drawn.reset();
    view->ChangeEvent.Add(lifetime, [this](const QUuid&, const Data::Profile&) { drawn.reset(); });
  });
}

void PartyStream::SetChannel() {
  // Without a status there is no party to name yet; its supply calls this again.
  if (status) streamable.Call(&Data::IStreamable::SetChannel, status->PartyId(), status->MainPlayerId());
}

// No bytes mean no picture; damaged ones leave the last.
void PartyStream::Draw(const QByteArray& bytes) {
  if (Client::Instance() && Client::Instance()->Mode == CLIENT_MODE::STANDALONE) return;
  const QImage picture = bytes.isEmpty() ? QImage() : Pictures::Decode(bytes, limits);
  if (picture.isNull() && !bytes.isEmpty()) return;
  // Empty bytes come here too: drawn is then built from a null image, whereas a reset leaves it
  // without a value.
  drawn.emplace(picture);
  emit drew();
}
