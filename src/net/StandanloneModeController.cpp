#include "net/StandanloneModeController.h"
#include "engine/Scenes.h"
#include "net/QvNetworkController.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneNames.h"
#include "shell/dialogs/MessageBox.h"

namespace {
enum TextId { textOk = 24, textNotNow = 105, textOfflinePlay = 572, textGoOffline = 573, textGoOnline = 574 };
}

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
  if (!Scenes::Get().Find(SceneNames::MainLobby) && !Scenes::Get().Find(SceneNames::SelectGameAndPlayerCount)) return;

  const bool was = QvNetworkController::IsStandalone();
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(textOfflinePlay),
                                          LocalizationHelper::Text(was ? textGoOnline : textGoOffline),
                                          LocalizationHelper::Text(textOk), LocalizationHelper::Text(textNotNow));
  box->OnResult(this, [this, was](MessageBoxResult answer) {
    if (answer != MessageBoxResult::SUBMIT) return;
    QvNetworkController::Inst()->SetStandalone(!was);
    emit switched();
    if (was && UserMGR::Inst()->mainUser()->uid < 0) UserMGR::Inst()->DoLogout(false);
  });
}
