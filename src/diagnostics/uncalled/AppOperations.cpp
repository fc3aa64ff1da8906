/*
 * Passes single requests on to the scene changer, the phone's services, the network and the user's
 * file. The functions keep no state of their own and don't depend on each other; what they change
 * lies in the objects that they are given or look up.
 */
#include "diagnostics/uncalled/AppOperations.h"
#include "engine/IdentityClients.h"
#include "net/QvNetworkController.h"
#include "net/messages/ServiceRows.h"
#include "players/UserFile.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "shell/photo/PlayerPhotoChooser.h"

bool Uncalled::Enable() { return SceneChanger::Inst(); }
void Uncalled::ToStart2() { SceneChanger::InitialSystem(); }

void Uncalled::OpenWifiSettings() { Service<ShellPhone>::Get().OpenWifiSettings(); }
void Uncalled::OpenSettingsSound() { Service<WeChatController>::Get().OpenSettingsSound(); }
void Uncalled::OpenSettingsBluetooth() { Service<WeChatController>::Get().OpenSettingsBluetooth(); }
void Uncalled::onKeyDownDebug(const QString& keyValue) { qWarning().noquote() << "Input KeyValue :" << keyValue; }

void Uncalled::_LoadImage(PlayerPhotoChooser& chooser, const QString& pathOrBase64) {
  if (pathOrBase64.isEmpty()) return;
  // Set before Read, so that whatever the reading sets off already finds it false. An empty path
  // leaves the flag as it was.
  chooser.isFromCamera = false;
  chooser.album->Read(pathOrBase64);
}

void Uncalled::ReStart(AsynchronousClient& client) { client.Start(client.ip, client.port); }
// The controller must exist by now, as its pointer is used without a test.
void Uncalled::ResetPacketListener() { QvNetworkController::Inst()->txt_packet = QString(); }

void Uncalled::SaveLastGameServerInfo(const ServerInfoMGR& info) {
  UserFile::setLastGameServerIP(info.gameServerIP);
  UserFile::setLastGameServerPort(info.gameServerPort);
}

void Uncalled::DoGetUpdateDataRootPath() { NetEventBase::Of(Rows::getUpdateDataRootPath).SendC2S(); }
