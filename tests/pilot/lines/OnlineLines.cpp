#include "pilot/lines/OnlineLines.h"
#include "engine/media/Camera.h"
#include "game/framework/GameBase.h"
#include "game/framework/RoomLink.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/rooms/RoomController.h"
#include "pilot/GameSetting.h"
#include "pilot/PilotServer.h"
#include "pilot/lines/PeerLines.h"
#include "players/UserMGR.h"
#include "shell/SceneChanger.h"

namespace {

void Await(const std::function<bool()>& test, const char* failure) {
  if (!Pilot::Get().WaitFor(test, 30)) Pilot::Fail(failure);
}

const PilotLine camera("camera", [](Pilot& pilot, const PilotWords& words) {
  const QImage seen(PilotWords::Unquoted(words.Word(0)));
  if (seen.isNull() && words.Word(0) != "off") Pilot::Fail("there is no picture " + words.Word(0));
  Camera::Simulate(seen);
  pilot.Frame();
});

const PilotState cameras([](QJsonObject& state) { state["camerasOpen"] = WebCameraProvider::OpenCount(); });

const PilotSetUp noCamera([] { Camera::Simulate({}); });

}  // namespace

void SignInAsAnn() {
  constexpr auto email = "ann@darts.test", password = "secret";
  if (QvNetworkController::IsSignedIn() && !UserMGR::Inst()->isGuest) return;
  if (!PilotServer::IsInUse()) PilotServer::SwitchOn();
  if (Rig::Records& records = PilotServer::Get().records; !records.FindByEmail(email)) records.Add(email, password, "Ann");
  Await([] { return QvNetworkController::IsConnected() && !Whereabouts::IsStartingUp() && SceneChanger::IsIdle(); },
        "the server isn't reached");
  QvNetworkController::Inst()->SetStandalone(false);
  if (!QvNetworkController::IsSignedIn() || UserMGR::Inst()->isGuest) QvNetworkController::Inst()->Login(email, password);
  Await([] { return QvNetworkController::IsSignedIn() && SceneChanger::IsIdle(); }, "Ann can't sign in");
  Pilot::Get().Frame();
}

void StartOnlineGame(GAME_TYPE type, const QString& peers, QMap<QString, QString> settings, bool keepsIntro) {
  const auto choice = [&](const char* name, const QStringList& choices) {
    return settings.contains(name) ? GameSetting::Values{{settings.take(name)}}.ChoiceOf(0, choices) : 0;
  };
  const int out = choice("out", {"open", "double", "master", "triple"});
  const bool is2550 = choice("bull", {"5050", "2550"});
  if (!settings.isEmpty()) Pilot::Fail("an online game has no setting " + settings.firstKey());

  SignInAsAnn();
  QList<qint64> others;
  for (const QString& name : peers.split(',')) others << ChoosePeer(name).uid;
  ChoosePeer(peers.section(',', 0, 0));

  GameMGR& manager = *GameMGR::Inst();
  RoomController& room = *RoomController::Inst();
  if (manager.isStartGame()) manager.DoExitGame();
  AppMode::Inst()->appFollowStep = AppFollowStep::online_lobby;
  if (Whereabouts::IsOnPartyPath()) {
    SceneChanger::ToMain();
    Await([] { return !Whereabouts::IsOnPartyPath() && SceneChanger::IsIdle(); }, "the party can't be left");
  }
  manager.DoCreateGame(GAME_MODE::VYD_ONLINE);
  CreateGameParam& param = manager.getGameParam();
  param.SetPlayerCount(int(others.size()) + 1);
  param.AddGameType(type);
  param.SetBullCondition(is2550 ? BULL::TYPE2550 : BULL::TYPE5050);
  param.playerSettings.front()->roundOUT = RoundCondition(1 + out);
  room.DoCreateRoomInfo(true);
  Await([&] { return room.IsOpen(); }, "the server makes no room");
  for (const qint64 uid : others) room.DoInvitedPartner(uid, 0);

  Await([&] { return manager.isStartGame() && manager.GetCurGame() && SceneChanger::IsIdle(); }, "the game didn't start");
  while (auto box = MessageBox::OnScreen()) {
    if (box->kind == MessageKind::Submit) break;  // the question about the camera
    MessageBox::Remove(box);
  }
  if (keepsIntro) return;
  manager.GetCurGame()->HideNotices();
  Await([] { return RoomLink::Get().AreAllReady(); }, "not all have entered the game");
  Pilot::Get().Frame();
}
