/*
 * Gives the default answers of those shell services that need stored preferences, the navigator or
 * the content manager.
 */
#include "shell/ShellServices.h"
#include "engine/Preferences.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"

int ShellPreferences::GetLanguageSetting() { return Preferences::GetInt("LanguageID", -1); }

ShellPreferences::SoundSwitches ShellPreferences::Sounds() {
  // Just the word "true", in any letter case, counts as set.
  auto isSet = [](const char* key) { return Preferences::GetString(key).toLower() == "true"; };
  return {isSet("MuteMusicMain"), isSet("SoundMute")};
}

void ShellSignIn::CheckContent() { AssetBundleMGR::Inst()->Init(); }

void ShellSignIn::StartWithoutServer() { SceneChanger::ToMain(); }
