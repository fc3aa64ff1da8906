#include "engine/Service.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/servers/ServerStatus.h"
#include "shell/Deployment.h"
#include "ui/controls/ButtonSounds.h"

constexpr int rowsForEverybody = 2;

void ServerStatus::DoShowServerSelector(bool isDeveloperMode) {
  DoShowList(true);
  isDevelpoerMode = isDeveloperMode;
}

void ServerStatus::DoShowList(bool bShowList) {
  if (bShowList || !Whereabouts::IsStartingUp() || QvNetworkController::IsConnected()) isListShown = bShowList;
  Service<ButtonSounds>::Get().Play(ButtonSound::Submit);
  UpdateRows();
  if (!bShowList) {
    maintenance = QString();
  } else if (isNetworking()) {
    CancelCall("WaitAll");
    DoQueryServerStatus();
  }
}

void ServerStatus::TryClicksShowAllServers(const QString& tap) {
  const QString code = Deployment::Text("unlockCode");
  sTryClick_show_all_server_value = (sTryClick_show_all_server_value + tap).right(code.size());
  if (isShowAllServer || code.isEmpty() || sTryClick_show_all_server_value != code) return;
  isShowAllServer = true;
  DoShowList(true);
}

void ServerStatus::UpdateRows() {
  QVariantList shown;
  for (const EntryStatus& entry : std::span(lsServers).first(isShowAllServer ? lsServers.size() : rowsForEverybody))
    shown << QVariantMap{{"alias", entry.alias},
                         {"name", entry.Name()},
                         {"hasAddress", !entry.ip.isEmpty()},
                         {"isInUse", QvNetworkController::IsConnected() && entry.ip == QvNetworkController::Inst()->game_ip},
                         {"isMaintain", entry.isMaintain()},
                         {"isForDevelopers", shown.size() >= rowsForEverybody},
                         {"speed", entry.getSpeed()},
                         {"bars", entry.Bars()},
                         {"quality", entry.Quality()},
                         {"online", entry.OnlinePlayerCount}};
  rows = shown;
}
