/*
 * Runs the testers' panel: it comes and goes over the screens, passes manual hits to the key
 * router, switches the app's edition and opens the diagnostic scenes. Wake offers the panel as two
 * services and ties its flags to their sources, so it must run before the rest is of use. OpenTool
 * notes in wayBack which screen to return to, and LeaveTool uses that up and shows the panel
 * again. The log's pages come from the base class, with a different step past the live page.
 */
#include "diagnostics/gm/GMPanel.h"
#include "board/input/GMToolController.h"
#include "board/link/LinkReports.h"
#include "engine/Scenes.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "net/servers/ServerStatus.h"
#include "shell/AppMode.h"
#include "shell/GlobalData.h"
#include "shell/SceneChangeCore.h"
#include "shell/SceneChanger.h"

namespace {

struct ToolScene {
  const char* scene;
  const char* purpose;
};

// OpenTool also goes through this table to learn whether a tool is open. A diagnostic scene that
// isn't listed would count as an ordinary screen there.
constexpr ToolScene toolScenes[] = {
    {SceneNames::BluetoothDartTarget, "Board test: every sensor"},
    {"Diagnostics/Test_BLEModule_Simulator", "Commands for the board's module"},
    {"Diagnostics/TestRSSI_UUID", "The board's signal and id"},
    {"Diagnostics/TestScript", "General Bluetooth LE"},
    {"Diagnostics/TestGameBox", "The Dadu Dod's lamps and digits"},
    {"Diagnostics/WebCameraProfile", "Cameras and their frames"},
    {"Stream/LiveTest", "Live pictures"},
    {"Diagnostics/SuggestData", "Checkout charts from files"},
    {"Diagnostics/TestAppleSignIn", "Sign in with Apple"},
    {"Diagnostics/TestHttp", "One HTTP request"},
    {"Diagnostics/TestQRCodeJoinRoom", "Join a room by typed QR data"},
    {"Diagnostics/EmailController", "The SMTP mail"},
    {"Diagnostics/GameHistoryMGR", "Replay of a game's result"},
    {"Diagnostics/SwitchObj", "The edition switch"},
    {"Diagnostics/TestScripts", "Bundles, screens, effects, sounds"},
};

constexpr int hidesUntilUnseen = 5;
constexpr double secondsBetweenTestKeys = 0.1;

GMToolController& Router() { return *GMToolController::Inst(); }

}  // namespace

void GMPanel::Wake() {
  Service<GMToolListener>::Provide(this, this);
  Service<TesterPanel>::Provide(this, this);
  filters = LogFilters::All(false);
  isButtonSeen = true;
  connect(&GameEvents::Get(), &GameEvents::Started, this, &GMPanel::ShowP2AI);
  // These two are bindings, so the flags follow the unlocking and the message box by themselves
  // and need no call when those change.
  isEnable.setBinding([] { return EnableGMTool::isEnable.value(); });
  isInGame.setBinding([] {
    return GlobalData::Get().BluetoothMessageBoxStatus.value() == GlobalData::Bluetooth_MessageBox_Status::InGamingMessage;
  });
}

void GMPanel::OnUnlocked() {
  Show();
  Service<LinkReports>::Get().DoDartStatus(GlobalData::Get().HasBoard());
}

void GMPanel::Show() {
  // While the tool is off the panel stays away, also when LeaveTool asks for it.
  if (!isEnable) return;
  isBasketball = AppMode::IsBasketball();
  isButtonSeen = true;
  isShown = true;
  // The game may have changed while the panel was hidden, so its computer player is looked up
  // again.
  ShowP2AI();
}

// An unseen button still takes taps: that is for showing the app to others.
void GMPanel::Hide() {
  isShown = false;
  // The first four calls leave remainders 1 to 4 and the button stays in sight; the fifth leaves 0
  // and it vanishes. Show brings it back but doesn't reset the count, so the next time is the
  // tenth call.
  isButtonSeen = ++btnHideCount % hidesUntilUnseen != 0;
}

bool GMPanel::TakeEscape() {
  ServerStatus& servers = *ServerStatus::Inst();
  // With neither the panel nor the server list on view nothing is done, and false says so.
  if (!isShown && !servers.isListShown) return false;
  isShown ? Hide() : servers.DoShowList(false);  // the panel opens the list over any screen
  return true;
}

// ---- Manual hits.

void GMPanel::SelectArea(int ring) {
  area = ring;
  // The router keeps its own area and dock beside the panel's. Changes must go through SelectArea
  // and SetDock, or the panel would show another choice than the router holds.
  Router()._IArea = IArea(ring);
}

void GMPanel::SetDock(bool isOn) { isDock = Router().isDock = isOn; }

void GMPanel::Do_Hit(const QString& value) { Router().Do_Hit(value); }

void GMPanel::DoOpenP2AI() {
  if (GameBase* game = GameMGR::Inst()->GetCurGame()) game->DoOpenP2AI();
  ShowP2AI();
}

void GMPanel::ShowP2AI() {
  const GameBase* game = GameMGR::Inst()->GetCurGame();
  // Without a running game both flags turn false.
  hasP2AI = game && game->CanOpenP2AI();
  isUseP2AI = game && game->IsUseP2AI;
}

void GMPanel::TestMissOKKeys(const QString& first, const QString& second) {
  Do_Hit(first);
  // The second key follows a tenth of a second later, so the router gets two separate hits and not
  // both in one go.
  CallLater("TestMissOKKeys", secondsBetweenTestKeys, [this, second] { Do_Hit(second); });
}

void GMPanel::SelectDevice(bool basketball) {
  const AppGameName edition = basketball ? AppGameName::Basketball : AppGameName::VYD;
  isBasketball = basketball;
  if (basketball) {
    SelectArea(int(IArea::IN));
    SetDock(false);
  }
  // Area and dock are set above even if the edition is already the chosen one. The change of scene
  // below is for a real switch only.
  if (AppMode::Inst()->appGameName == edition) return;
  AppMode::Inst()->SetEdition(edition);
  wayBack = nullptr;
  SceneChangeCore::ForgetCurrent();  // the home screen may be the one on display
  SceneChanger::ToMain();
}

// ---- Tools.

QVariantList GMPanel::Tools() {
  QVariantList tools;
  // A scene that doesn't exist is left out. The name is the part after the first slash, so
  // Diagnostics/TestHttp is listed as TestHttp.
  for (const auto& [scene, purpose] : toolScenes)
    if (Scenes::Exists(scene))
      tools << QVariantMap{{"scene", scene}, {"name", QString(scene).section('/', 1)}, {"purpose", purpose}};
  return tools;
}

void GMPanel::OpenTool(const QString& scene) {
  const bool isBeforeSignIn = Scenes::Get().Find(SceneNames::Start2) || Scenes::Get().Find(SceneNames::Login);
  const bool isInTool = std::ranges::any_of(toolScenes, [](const ToolScene& tool) { return Scenes::Get().Find(tool.scene); });
  // From one tool to the next the first way back is kept. The start and login scenes may be gone
  // by then, and a new look would lead to the main screen instead of the login.
  if (!isInTool || !wayBack) wayBack = isBeforeSignIn ? SceneChanger::ToLogin : SceneChanger::ToMain;
  isShown = false;
  SceneChanger::ToScene(scene);
}

void GMPanel::LeaveTool() {
  (wayBack ? std::exchange(wayBack, nullptr) : SceneChanger::ToMain)();
  Show();
}

// ---- The log.

void GMPanel::ShowLog(const QString& text) {
  Append(text, "\n", QTime::currentTime());
  Refresh();
}

void GMPanel::DoLockLog() {
  isLockLog = !isLockLog;
  Refresh();
}

// Past the live page comes the last full one, which is drawn with the next entry.
void GMPanel::DoDebugLogPage_Next() {
  // With the live page at 3, page 1 moves on as usual, while page 3 goes to page 2. If the live
  // page is 0 there is no full one, and the view stays at 0.
  if (pageOnView < LivePage()) return LogPages::DoDebugLogPage_Next();
  pageOnView = std::max(0, LivePage() - 1);
}
