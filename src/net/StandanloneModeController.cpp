/*
 * Shows whether play is without the server, and switches it after a question to the user. The
 * display follows the signals of QvNetworkController, so it also changes when the mode is switched
 * elsewhere or the link comes and goes.
 */
#include "net/StandanloneModeController.h"
#include "engine/Scenes.h"
#include "net/QvNetworkController.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneNames.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

void StandanloneModeController::Start() {
  for (auto change : {&QvNetworkController::onNotifyUI_GameServerConnected,
                      &QvNetworkController::onNotifyUI_GameServerDisconnected, &QvNetworkController::StandaloneChanged})
    connect(QvNetworkController::Inst(), change, this, &StandanloneModeController::Refresh);
  Refresh();
}

void StandanloneModeController::Refresh() {
  showsStandalone = QvNetworkController::IsStandalone() || !QvNetworkController::IsConnected();
}

void StandanloneModeController::ClickStandaloneMode() {
  // The switch works only while the home screen or the choice of games is loaded.
  if (!Scenes::Get().Find(SceneNames::MainLobby) && !Scenes::Get().Find(SceneNames::SelectGameAndPlayerCount)) return;

  // Kept for the answer: the user gets the change he was asked about, even if the mode has changed
  // while the box was open.
  const bool was = QvNetworkController::IsStandalone();
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::offlinePlay),
                                          LocalizationHelper::Text(was ? Texts::goOnline : Texts::goOffline),
                                          LocalizationHelper::Text(Texts::ok), LocalizationHelper::Text(Texts::notNow));
  box->OnResult(this, [this, was](MessageBoxResult answer) {
    if (answer != MessageBoxResult::SUBMIT) return;
    QvNetworkController::Inst()->SetStandalone(!was);
    emit switched();
    // A negative uid is the local guest, unknown to the server, so going online logs him out.
    if (was && UserMGR::Inst()->mainUser()->uid < 0) UserMGR::Inst()->DoLogout(false);
  });
}
