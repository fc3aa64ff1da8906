#include "game/setup/settings/Setting.h"
#include "board/input/GMToolController.h"
#include "board/link/BLEControllerEventHandler.h"
#include "engine/Device.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/GameSettings.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/Deployment.h"
#include "shell/JsonController.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "shell/dialogs/MessageBox.h"

namespace {
using SwitchMode = GlobalValues::Swtich_Round_Mode;
using Limit = GlobalValues::Round_Limit;
using MarkStyle = GlobalValues::Cricket_Display;
using Bull = GlobalValues::In_Bull_Score;
using Level = GlobalValues::I_Match_Level;
using Developer = GlobalValues::Developer_Mode;

constexpr int signOutText = 103;
constexpr int notNowText = 105;
constexpr int soundText = 50;
constexpr int languageNameText = 1116;

// The choices of an option in the order they are stepped through, each with what it means to a local game.
template <class Choice, size_t count>
struct Scale {
  using Step = std::pair<Choice, int>;
  std::array<Step, count> steps;

  auto Find(Choice choice) const { return std::ranges::find(steps, choice, &Step::first); }
  int ValueOf(Choice choice) const { return Find(choice)->second; }

  Choice ChoiceOf(int value, Choice otherwise) const {
    const auto found = std::ranges::find(steps, value, &Step::second);
    return found == steps.end() ? otherwise : found->first;
  }

  Choice Beside(Choice choice, int direction) const {
    return steps[std::clamp(int(Find(choice) - steps.begin()) + direction, 0, int(count) - 1)].first;
  }
};

// The modes are named after what the party path waits, not after these seconds. Only the last waits as long on both.
constexpr Scale<SwitchMode, 6> switchScale{{{{SwitchMode::ButtonMode, 0},
                                             {SwitchMode::Second2, 6},
                                             {SwitchMode::Second8, 8},
                                             {SwitchMode::Second4, 10},
                                             {SwitchMode::Second6, 15},
                                             {SwitchMode::Second10, 10}}}};
constexpr Scale<Limit, 4> limitScale{{{{Limit::Ten, 10}, {Limit::Fifteen, 15}, {Limit::Twenty, 20}, {Limit::None, 0}}}};
}  // namespace

QStringList Setting::Languages() {
  QStringList names;
  for (int id = LocalizationHelper::English; id <= LocalizationHelper::Spanish; ++id)
    names << LocalizationHelper::GetLocalizationInfoById(languageNameText, id);
  return names;
}

void Setting::Start() {
  hasServer = Service<ShellSignIn>::Get().HasServer();
  hasAccount = UserMGR::Inst()->IsSignedIn() && !UserMGR::Inst()->isGuest;
  hasSupport = !Deployment::Text("supportAddress").trimmed().isEmpty();
  hasHomeScreen = Device::HasHomeScreen();
  boardName.setBinding(
      [] { return GlobalData::Get().HasBoard() ? BLEControllerEventHandler::Inst()->BluetoothDevicesName : QString(); });
  GMToolController::RegUIEvent(this, [this] {
    GlobalPlaySoundsSystem::PlayBackAudio();
    DoBack();
  });
  ReadChoices();
  Apply();
  language = LocalizationHelper::LanguageID();
  isDeveloperMode = GlobalData::Get().DeveloperMode.value() == Developer::DeveloperModeOn;
}

void Setting::ReadChoices() {
  const GlobalGameSetting& now = GlobalGameSetting::Get();
  const bool isAlwaysTen = GlobalData::Get().SwitchRoundMode == SwitchMode::Second10 &&
                           now.switchRoundSec == switchScale.ValueOf(SwitchMode::Second10);
  choices = {
      .switchMode = isAlwaysTen ? SwitchMode::Second10 : switchScale.ChoiceOf(now.switchRoundSec, SwitchMode::ButtonMode),
      .roundLimit = limitScale.ChoiceOf(now.roundLimit, GlobalData::Get().RoundLimit),
      .cricketDisplay = now.cricketDisplay_III ? MarkStyle::OldStyle : MarkStyle::CircleStyle,
      .bull = now.singleBullScore_50 ? Bull::Bull5050 : Bull::Bull2550,
      .matchLevel = now.iMatch >= 0 && now.iMatch <= int(Level::Level5) ? Level(now.iMatch) : Level::None,
  };
}

void Setting::Apply() {
  GlobalGameSetting& now = GlobalGameSetting::Get();
  switchSeconds = now.switchRoundSec = switchScale.ValueOf(choices.switchMode);
  isLastSwitch = choices.switchMode == switchScale.steps.back().first;
  roundLimit = now.roundLimit = limitScale.ValueOf(choices.roundLimit);
  hasStrokes = now.cricketDisplay_III = choices.cricketDisplay == MarkStyle::OldStyle;
  isBull50 = now.singleBullScore_50 = choices.bull == Bull::Bull5050;
  now.iMatch = int(choices.matchLevel);
  robotLevel = std::max(1, now.iMatch);
}

void Setting::StepSwitchRoundMode(int direction) {
  choices.switchMode = switchScale.Beside(choices.switchMode, direction);
  Apply();
}

void Setting::StepRoundLimit(int direction) {
  choices.roundLimit = limitScale.Beside(choices.roundLimit, direction);
  Apply();
}

void Setting::StepIMatchLevel(int direction) {
  choices.matchLevel = std::clamp(Level(robotLevel + direction), Level::Level1, Level::Level5);
  Apply();
}

void Setting::SetBull(bool counts50) {
  choices.bull = counts50 ? Bull::Bull5050 : Bull::Bull2550;
  Apply();
}

void Setting::SetCricketDisplay(bool strokes) {
  choices.cricketDisplay = strokes ? MarkStyle::OldStyle : MarkStyle::CircleStyle;
  Apply();
}

void Setting::SetLanguageByID(int id) {
  LocalizationHelper::SetLanguage(id);
  language = LocalizationHelper::LanguageID();
}

void Setting::DoDevMode() {
  isDeveloperMode = !isDeveloperMode;
  GlobalData::Get().DeveloperMode = isDeveloperMode ? Developer::DeveloperModeOn : Developer::DeveloperModeOff;
}

void Setting::DoSave() {
  WriteRecord();
  UserFile::SaveLanguageSetting();
  UserFile::SaveGlobalSettings();
  DoBack();
}

void Setting::DoDefault() {
  choices = {};
  Apply();
  WriteRecord();
}

void Setting::DoShowVolume() { MessageBox::ShowVolume(LocalizationHelper::Text(soundText)); }

void Setting::DoShowTerms() { SceneChanger::ToTerms(); }

void Setting::DoShowBoards() { SceneChanger::ToScene("Account/Boards"); }

void Setting::OnOpenPanelIssus() { SceneChanger::ToScene("Diagnostics/ProblemSelectionPage"); }

void Setting::ToBluetoothDartTarget() { SceneChanger::ToBluetoothDartTarget(); }

void Setting::DoLogout() {
  const auto box = MessageBox::ShowSubmit("", LocalizationHelper::Text(signOutText) + " ?", LocalizationHelper::Text(signOutText),
                                          LocalizationHelper::Text(notNowText));
  box->OnResult(this, [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) UserMGR::Inst()->DoLogout(false);
  });
}

void Setting::DoHome() { Device::ShowHomeScreen(); }

// The home screen brings back the saved options by itself.
void Setting::DoBack() {
  if (UserFile::GetLanguageSetting() != language) LocalizationHelper::Inst()->LoadDynamicData(true);
  SceneChanger::ToMain();
}

// The party path plays by GlobalData, which starts from the settings file.
void Setting::WriteRecord() const {
  GlobalValues& data = GlobalData::Get();
  JsonController::JsonCreature record = JsonController::GetJsonObject();
  record.RoundSwitchMode = int(data.SwitchRoundMode = choices.switchMode);
  record.RoundLimit = int(data.RoundLimit = choices.roundLimit);
  record.CricketStyle = int(data.CricketDisplay = choices.cricketDisplay);
  record.InBullScore = int(data.InBullScore = choices.bull);
  record.IMatchLevel = int(data.IMatchLevel = choices.matchLevel);
  JsonController::SetToJsonObject(record);
  UserFile::SaveSettingInfoData(JsonController::ToJson(record));
}
