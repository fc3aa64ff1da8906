/*
 * Runs the settings screen on top of global state: the options, the language and the developer
 * mode live elsewhere, and this class changes them at once and tells the view. Saving is a
 * separate step that writes them and then leaves. Start reads what the device, the account and the
 * server offer, so that the screen can fit itself to them. One static flag outlives the scene and
 * carries the way back from the terms.
 */
#include "game/setup/settings/Setting.h"
#include "board/input/GMToolController.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/SupportMail.h"
#include "engine/Device.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
using SwitchMode = GlobalValues::Swtich_Round_Mode;
using Developer = GlobalValues::Developer_Mode;

// By their seconds. The last waits as long on the party path, too.
constexpr std::array switchModes = {SwitchMode::ButtonMode, SwitchMode::Second2, SwitchMode::Second8,
                                    SwitchMode::Second4,    SwitchMode::Second6, SwitchMode::Second10};
// Ordered for stepping, not by value: 0 means no limit and so stands after 20.
constexpr std::array roundLimits = {10, 15, 20, 0};

template <class Choices>
auto Beside(const Choices& choices, typename Choices::value_type choice, int direction) {
  // Stops at both ends: in the round limits, a step up from 20 gives 0, and another stays there. A
  // value that is not in the list counts as one past the end, so a step either way lands on the
  // last choice.
  const int place = int(std::ranges::find(choices, choice) - choices.begin());
  return choices[std::clamp(place + direction, 0, int(choices.size()) - 1)];
}
}  // namespace

QStringList Setting::Languages() {
  QStringList names;
  // Relies on the language numbers having no gaps between English and Spanish.
  for (int id = LocalizationHelper::English; id <= LocalizationHelper::Spanish; ++id)
    names << LocalizationHelper::GetLocalizationInfoById(Texts::thisLanguage, id);
  return names;
}

void Setting::Start() {
  // Reading the flag also clears it, so only the first opening after a visit to the terms sees it.
  comesFromTerms = std::exchange(areTermsOpen, false);
  hasServer = Service<ShellSignIn>::Get().HasServer();
  // A guest can be signed in, too, but has no account.
  hasAccount = UserMGR::Inst()->IsSignedIn() && !UserMGR::Inst()->isGuest;
  hasSupport = SupportMail::HasAddress();
  hasHomeScreen = Device::HasHomeScreen();
  boardName.setBinding(
      [] { return GlobalData::Get().HasBoard() ? BLEControllerEventHandler::Inst()->BluetoothDevicesName : QString(); });
  GMToolController::RegUIEvent(this, [this] {
    GlobalPlaySoundsSystem::PlayBackAudio();
    DoBack();
  });
  language = LocalizationHelper::LanguageID();
  isDeveloperMode = GlobalData::Get().DeveloperMode.value() == Developer::DeveloperModeOn;
}

// Replaces the whole set, so the caller must start from the current options and change what it
// wants. The signal is needed because the property reads the global object and would not notice
// the change.
void Setting::SetOptions(const GlobalGameSetting& changed) {
  GlobalGameSetting::Get() = changed;
  emit OptionsChanged();
}

void Setting::StepSwitchRoundMode(int direction) {
  GlobalData::SetSwitchRoundMode(Beside(switchModes, GlobalData::SwitchRoundMode(), direction));
  emit OptionsChanged();
}

void Setting::StepRoundLimit(int direction) {
  GlobalGameSetting::Get().roundLimit = Beside(roundLimits, GlobalGameSetting::Get().roundLimit, direction);
  emit OptionsChanged();
}

void Setting::SetLanguageByID(int id) {
  LocalizationHelper::SetLanguage(id);
  // Read back, so that the screen shows the language in force and not merely the one asked for.
  language = LocalizationHelper::LanguageID();
}

void Setting::DoDevMode() {
  isDeveloperMode = !isDeveloperMode;
  GlobalData::Get().DeveloperMode = isDeveloperMode ? Developer::DeveloperModeOn : Developer::DeveloperModeOff;
}

void Setting::DoSave() {
  // The language has to be saved before DoBack, which compares the saved one with the one shown
  // and would take the change for an unsaved one.
  UserFile::SaveLanguageSetting();
  UserFile::SaveGlobalSettings();
  DoBack();
}

void Setting::DoDefault() {
  // Empty braces make a set of default options. Unlike a single change, this one is written right
  // away and needs no Save.
  SetOptions({});
  GlobalData::SaveOptionsToFile();
}

void Setting::DoShowVolume() { MessageBox::ShowVolume(LocalizationHelper::Text(Texts::sound)); }

void Setting::DoShowTerms() {
  // Set before the scene changes, for the next Start to find.
  areTermsOpen = true;
  SceneChanger::ToTerms();
}

void Setting::DoShowBoards() { SceneChanger::ToScene("Account/Boards"); }

void Setting::OnOpenPanelIssus() { SceneChanger::ToScene("Diagnostics/ProblemSelectionPage"); }

void Setting::ToBluetoothDartTarget() { SceneChanger::ToBluetoothDartTarget(); }

void Setting::DoLogout() {
  const auto box = MessageBox::ShowSubmit("", LocalizationHelper::Text(Texts::signOut) + " ?",
                                          LocalizationHelper::Text(Texts::signOut), LocalizationHelper::Text(Texts::notNow));
  box->OnResult(this, [](MessageBoxResult answer) {
    // Any answer but the confirming one leaves the user signed in.
    if (answer == MessageBoxResult::SUBMIT) UserMGR::Inst()->DoLogout(false);
  });
}

void Setting::DoHome() { Device::ShowHomeScreen(); }

// The home screen brings back the saved options by itself.
void Setting::DoBack() {
  // If the language was changed but not saved, the localized data is loaded again on the way out.
  if (UserFile::GetLanguageSetting() != language) LocalizationHelper::Inst()->LoadDynamicData(true);
  SceneChanger::ToMain();
}
