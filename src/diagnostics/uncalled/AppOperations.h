#pragma once
#include <QString>

class AsynchronousClient;
class PlayerPhotoChooser;
class ServerInfoMGR;

// Single operations of the shell and the network. Nothing in the app calls these.
namespace Uncalled {
bool Enable();    // there is a SceneChanger
void ToStart2();  // SceneChanger::InitialSystem

void OpenWifiSettings();
void OpenSettingsSound();
void OpenSettingsBluetooth();
void onKeyDownDebug(const QString& keyValue);
void _LoadImage(PlayerPhotoChooser& chooser, const QString& pathOrBase64);  // into the editor

void ReStart(AsynchronousClient& client);  // with the address that it had
void ResetPacketListener();                // empties the developers' list of packets, until the next comes
void SaveLastGameServerInfo(const ServerInfoMGR& info);
void DoGetUpdateDataRootPath();  // asks where content lies; the server also tells it by itself
}  // namespace Uncalled
