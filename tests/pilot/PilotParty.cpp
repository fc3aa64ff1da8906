#include "pilot/PilotParty.h"
#include <QAbstractEventDispatcher>
#include "board/input/KeyMapMGR.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Scenes.h"
#include "net/NetworkState.h"
#include "pilot/GameSetting.h"
#include "pilot/PilotServer.h"
#include "server/Rooms.h"
#include "server/party/PartyPeer.h"
#include "server/party/PartyServices.h"
#include "shell/Deployment.h"

namespace {

using Rig::PartyPeer;

QHostAddress Address() { return Rig::GameServer::OwnAddress(0); }

struct OwnParty {
  static OwnParty& Get() { return PilotServer::Get().Kept<OwnParty>(); }
  static inline OwnParty* inUse = nullptr;

  ~OwnParty() {
    if (!std::exchange(inUse, nullptr)) return;
    for (const QString& name : Rig::PartyServices::Settings(Address()).keys()) Deployment::Override(name, QJsonValue::Undefined);
  }

  Rig::Records& records = PilotServer::Get().records;
  Rig::PartyServices services{records};
  std::map<QString, std::unique_ptr<PartyPeer>> peers;
  PartyPeer* chosen = nullptr;
  bool isOn = false;
};

// Without its network the phone reaches neither service.
void OpenOrClose(OwnParty& own) {
  const auto& phone = Device::Get().simulated;
  if (!own.isOn || !phone || phone->reachability == Reachability::NotReachable) return own.services.Close();
  if (const QString error = own.services.Open(Address()); !error.isEmpty()) Pilot::Fail("the services can't run: " + error);
}

// Most calls have no answer that the clock could wait for. The loopback delivers at once, so all has arrived when no socket has
// had anything to say for as many rounds as a step of the engine takes.
const PilotAwait traffic([] {
  constexpr int quietRounds = 3, mostRounds = 1000;
  OwnParty* own = OwnParty::inUse;
  if (!own) return;
  OpenOrClose(*own);
  for (int round = 0, quiet = 0; quiet < quietRounds && round < mostRounds; ++round) {
    for (const auto& [name, peer] : own->peers) peer->Update();
    own->services.Update();
    if (!Clock::IsSimulated()) return;
    quiet = QAbstractEventDispatcher::instance()->processEvents(QEventLoop::AllEvents) ? 0 : quiet + 1;
  }
});

const PilotState uploads([](QJsonObject& json) {
  if (!OwnParty::inUse) return;
  QJsonObject counts;
  for (const auto& [uid, account] : OwnParty::inUse->records.accounts)
    counts[account.Name()] = OwnParty::inUse->services.Accounts().GamesOf(account).size();
  json["uploads"] = counts;
});

// ---- The peer's lines.

template <class Test>
void Await(const Test& test, const QString& failure) {
  constexpr double longest = 60;
  if (!Pilot::Get().WaitFor([&] { return bool(test()); }, longest)) Pilot::Fail(failure);
}

// game=CRICKET_STCRICKET in=double out=master bull=2550 handicap=100 country=35 photo=FILE.png
void SetUp(PartyPeer& peer, const PilotWords& words) {
  const QStringList rules = {"open", "double", "master"};
  for (const QString& word : words.mid(1)) {
    const QString name = word.section('=', 0, 0);
    const GameSetting::Values value{{PilotWords::Unquoted(word.section('=', 1))}};
    if (name == "game" && GameTypeExtends::FromName(value.first()))
      peer.setting.GameType = *GameTypeExtends::FromName(value.first());
    else if (name == "in")
      peer.setting.InType = ROUND_IN_TYPE(value.ChoiceOf(0, rules));
    else if (name == "out")
      peer.setting.OutType = ROUND_OUT_TYPE(value.ChoiceOf(0, rules));
    else if (name == "bull")
      peer.setting.Bull = value.ChoiceOf(0, {"2550", "5050"}) ? BULL::TYPE5050 : BULL::TYPE2550;
    else if (name == "handicap")
      peer.setting.PlayerYieldScore = value.NumberOf(0);
    else if (name == "country")
      peer.profile.Nationality = Data::NATIONALITY(value.NumberOf(0));
    else if (name == "photo")
      peer.profile.Photo = PilotServer::Jpeg(value.first());
    else if (word != "path=party")
      Pilot::Fail("a peer of the party path knows no " + word);
  }
  peer.Announce();
}

void AwaitLobby(PartyPeer& peer) {
  peer.RegainLink();
  Await([&] { return bool(peer.lobby); }, "the peer doesn't reach the lobby");
}

void WaitInLobby(PartyPeer& peer, const PilotWords& words) {
  AwaitLobby(peer);
  SetUp(peer, words);
}

// An invitation to a player who has no name yet would be lost.
QUuid ThisPhone(const PartyPeer& peer) {
  const auto isPeer = [](const QUuid& id) {
    return std::ranges::any_of(OwnParty::Get().peers, [&](const auto& named) { return named.second->Id() == id; });
  };
  for (const auto& player : peer.players)
    if (!isPeer(player->Id()) && !player->Name().isEmpty()) return player->Id();
  return {};
}

void Invite(PartyPeer& peer, const PilotWords& words) {
  constexpr double propertyLag = 0.6;
  WaitInLobby(peer, words);
  Pilot::Get().Wait(propertyLag);
  Await([&] { return peer.lobby && !ThisPhone(peer).isNull(); }, "this phone isn't in the lobby");
  peer.lobby->Invite(ThisPhone(peer));
}

void Cancel(PartyPeer& peer, const PilotWords&) {
  if (!peer.lobby) Pilot::Fail("the peer isn't in the lobby");
  peer.lobby->Deny();
}

void AwaitTurn(PartyPeer& peer) {
  Await([&] { return peer.archer || peer.changer; }, "it isn't the peer's turn");
}

void Throw(PartyPeer& peer, const PilotWords& words) {
  for (const QString& name : words.mid(1)) {
    const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name));
    if (!key || key->isOK()) Pilot::Fail(name + " is no dart");
    AwaitTurn(peer);
    if (!key->isBack() && !peer.archer) Pilot::Fail("the peer has no dart left");
    key->isBack() ? peer.controller->Back() : peer.archer->Hit(key->location);
    Pilot::Get().Wait(1);
  }
}

void HandOver(PartyPeer& peer, const PilotWords&) {
  AwaitTurn(peer);
  if (peer.archer) peer.archer->GiveUp();
  Await([&] { return peer.changer || !peer.controller; }, "the peer's turn doesn't end");
  if (peer.changer) peer.changer->Change();
}

void PrintReceived(PartyPeer& peer, const PilotWords& words) {
  PilotServer::Settle();
  for (const QString& line : peer.TakeReceived())
    if (words.size() == 1 || words.contains(line.section(' ', 0, 0))) Pilot::Get().Print(line);
}

const std::map<QString, void (*)(PartyPeer&, const PilotWords&)> commands = {
    {"dart", Throw},
    {"next", HandOver},
    {"invites", Invite},
    {"cancels", Cancel},
    {"waits", WaitInLobby},
    {"exit", [](PartyPeer& peer, const PilotWords&) { peer.Exit(); }},
    {"lost", [](PartyPeer& peer, const PilotWords&) { peer.LoseLink(); }},
    {"back", [](PartyPeer& peer, const PilotWords&) { AwaitLobby(peer); }},
    {"accepts", [](PartyPeer& peer, const PilotWords&) { peer.answer = PartyPeer::Answer::Agree; }},
    {"refuses", [](PartyPeer& peer, const PilotWords&) { peer.answer = PartyPeer::Answer::Deny; }},
    {"ignores", [](PartyPeer& peer, const PilotWords&) { peer.answer = PartyPeer::Answer::None; }},
    {"got", PrintReceived},
};

}  // namespace

Rig::PartyServices& PilotParty::Services() { return OwnParty::Get().services; }

bool PilotParty::IsInUse() { return OwnParty::inUse; }

void PilotParty::SwitchOn() {
  OwnParty& own = OwnParty::Get();
  if (!std::exchange(own.isOn, true))
    for (const auto& [name, peer] : own.peers) peer->RegainLink();
  Device::Get().simulated->reachability = Reachability::ViaLocalNetwork;
  if (NetworkState::Inst()) NetworkState::onNetState(NetworkState::onLine);
  OpenOrClose(own);
  if (OwnParty::inUse) return;

  const bool isAppRunning = Scenes::Get().Find(Pilot::residentScene);
  if (isAppRunning) Pilot::Get().Close();
  const QJsonObject settings = Rig::PartyServices::Settings(Address());
  for (const QString& name : settings.keys()) Deployment::Override(name, settings[name]);
  OwnParty::inUse = &own;
  if (isAppRunning) Pilot::Get().Start(App::firstScene);
}

void PilotParty::SwitchOff() {
  OwnParty& own = OwnParty::Get();
  own.isOn = false;
  own.services.Close();
  for (const auto& [name, peer] : own.peers) peer->LoseLink();
}

PartyPeer& PilotParty::ChoosePeer(const QString& name) {
  if (!OwnParty::Get().isOn) SwitchOn();
  OwnParty& own = OwnParty::Get();
  std::unique_ptr<PartyPeer>& peer = own.peers[name];
  if (!peer) {
    peer = std::make_unique<PartyPeer>(own.services.Engine(), name);
    peer->winsToss = [] { return PilotServer::Get().Kept<Rig::Rooms>().tossCoin() == 1; };
    AwaitLobby(*peer);
  }
  return *(own.chosen = peer.get());
}

void PilotParty::ChooseNoPeer() {
  if (OwnParty::inUse) OwnParty::inUse->chosen = nullptr;
}

bool PilotParty::TakePeerLine(const PilotWords& words) {
  const QString first = words.Word(0);
  if (first.front().isUpper()) {
    if (!words.contains("path=party") && !(IsInUse() && OwnParty::Get().peers.contains(first))) return false;
    SetUp(ChoosePeer(first), words);
  } else {
    if (!IsInUse() || !OwnParty::Get().chosen) return false;
    if (!commands.contains(first)) Pilot::Fail("a peer of the party path knows no \"" + first + '"');
    commands.at(first)(*OwnParty::Get().chosen, words);
  }
  PilotServer::Settle();
  return true;
}
