#include "party/protocol/PartyHost.h"
#include "party/protocol/Client.h"
#include "shell/GlobalData.h"

namespace {
constexpr double busySeconds = 1;  // for all that a call sets off, the properties that follow it included
constexpr double restingTickSeconds = 0.2;
}  // namespace

PartyHost::PartyHost() {
  const GlobalValues& chosen = GlobalData::Get();
  const int count = chosen.IsOnlineParty() ? 1 : chosen.PlayerCount();
  for (int seat = 0; seat < count; ++seat) clients.push_back(std::make_unique<Client>(seat, chosen.GlobalClientMode, Game()));
  TickEvent.Add([this] {
    for (const auto& client : clients) client->Update();
  });
}

PartyHost::~PartyHost() = default;

// The first tick takes the call to the engine, the second its events to the clients before the caller.
void PartyHost::Deliver() {
  if (Inst()) Inst()->Hurry();
  for (int tick = 0; tick < 2 && Inst(); ++tick) Inst()->Tick();
}

// A server may speak at any time.
void PartyHost::Hurry() {
  if (!IsRunning("Rest")) TickEvery(tickSeconds);
  CancelCall("Rest");
  CallLater("Rest", busySeconds, [this] {
    if (GlobalData::Get().GlobalClientMode == CLIENT_MODE::STANDALONE) TickEvery(restingTickSeconds);
  });
}
