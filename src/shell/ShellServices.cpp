#include "shell/ShellServices.h"
#include "engine/Preferences.h"
#include "engine/bluetooth/BLEController.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"

int ShellPreferences::GetLanguageSetting() { return Preferences::GetInt("LanguageID", -1); }

ShellPreferences::SoundSwitches ShellPreferences::LoadSoundMusicSetting() {
  auto isSet = [](const char* key) { return Preferences::GetString(key).toLower() == "true"; };
  return {isSet("MuteMusicMain"), isSet("SoundMute")};
}

std::optional<bool> ShellBoardLink::IsLocationOn() {
  const QString answer = BLEController::Command("isOpenGPS");
  if (answer.isEmpty() || answer == "true") return true;  // no driver, no scanning: nothing to wait for
  if (answer == "false") return false;
  return std::nullopt;
}

void ShellBoardLink::OpenLocationSettings() { BLEController::Command("OpenGPSSetting"); }

QString ShellBoardLink::BuildNumber() { return BLEController::Command("VersionCode"); }

void ShellSignIn::CheckContent() { AssetBundleMGR::Inst()->Init(); }

void ShellSignIn::StartWithoutServer() { SceneChanger::ToMain(); }
