#include "shell/GlobalData.h"
#include "shell/Deployment.h"
#include "shell/JsonController.h"
#include "shell/ShellServices.h"

namespace {
constexpr float lowBatteryPercent = 30;

template <class Option>
Option OptionOf(int stored, Option last, Option otherwise) {
  return stored >= 0 && stored <= int(last) ? Option(stored) : otherwise;
}
}  // namespace

int GlobalValues::PlayerCount() const {
  if (PlayerType == PLAYER_TYPE::TWO_VS_TWO) return 4;
  return PlayerType >= PLAYER_TYPE::ONE && PlayerType <= PLAYER_TYPE::FOUR ? int(PlayerType) + 1 : 0;
}

void GlobalValues::ChoosePartyGame(GAME_TYPE type, PLAYER_TYPE players) {
  GameType = type;
  PlayerType = players;
  GlobalClientMode = CLIENT_MODE::STANDALONE;
  gameRecordType = IsScoreBoardMode() ? GAME_RECORD_TYPE::SCOREBOARD : GAME_RECORD_TYPE::LOCAL;
  IsQuickStart = false;
  const bool isFifty =
      GameTypeHelper::IsBullHunter(type) ? type == GAME_TYPE::BULLHUNTER_5050 : InBullScore == In_Bull_Score::Bull5050;
  SetBull(isFifty ? BULL::TYPE5050 : BULL::TYPE2550);
}

void GlobalValues::ClearIMatchGameListAndQueue() {
  IMatchGameTypeList.clear();
  IMatchGameScoresWinnerList.clear();
  IMatchGameTypeQueue.clear();
}

int GlobalValues::ConvertIMatchLegsToInt(I_Match_Legs legs) {
  return 2 * int(OptionOf(int(legs), I_Match_Legs::Legs21, I_Match_Legs::Legs1)) + 1;
}

GlobalValues& GlobalData::Get() {
  if (GlobalData* resident = Inst()) return *resident;
  static std::optional<GlobalValues> nobody;
  return nobody.emplace();
}

void GlobalData::Wake() {
  BatteryPowerNotEnoughThreshold = lowBatteryPercent;

  GameIPAddress = Deployment::Text("GameIPAddress");
  GamePort = Deployment::Number("GamePort", GamePort);
  ProfileIP = Deployment::Text("ProfileIP");
  ProfilePort = Deployment::Number("ProfilePort", ProfilePort);
  StreamIPAddress = Deployment::Text("StreamIPAddress");
  StreamPort = Deployment::Number("StreamPort", StreamPort);

  JsonController::CreateIfMissing();
  const JsonController::JsonCreature stored = JsonController::GetJsonObject();
  SwitchRoundMode = OptionOf(stored.RoundSwitchMode, Swtich_Round_Mode::Second10, Swtich_Round_Mode::ButtonMode);
  RoundLimit = OptionOf(stored.RoundLimit, Round_Limit::Twenty, Round_Limit::Twenty);
  CricketDisplay = OptionOf(stored.CricketStyle, Cricket_Display::OldStyle, Cricket_Display::CircleStyle);
  InBullScore = OptionOf(stored.InBullScore, In_Bull_Score::Bull5050, In_Bull_Score::Bull2550);
  IMatchLevel = OptionOf(stored.IMatchLevel, I_Match_Level::Level5, I_Match_Level::None);
  SavedFavoriteGame = stored.SavedFavoriteGame;
  IsInGameBackgroundMusicActive = stored.IsInGameBackgroundMusicActive;
  IsInGameEffectMusicActive = stored.IsInGameEffectMusicActive;
  IsSystemMusicActive = stored.IsSystemMusicActive;
}

bool GlobalValues::OffersPartyPath() const {
  return (IsDeveloper() || !ProfileIP.isEmpty() || !GameIPAddress.isEmpty()) &&
         Service<ShellGame>::Get().Edition() == AppGameName::VYD;
}
