/*
 * Fills the shared state at the start and sets it up for a party game. Wake takes the addresses of
 * the services from the deployment and then two settings from the settings file; the options of
 * the games come by LoadOptionsOfFile instead. Whoever calls GlobalData::Get while there is no
 * resident gets a throwaway set of defaults.
 */
#include "shell/GlobalData.h"
#include "shell/AppMode.h"
#include "shell/Deployment.h"
#include "shell/GameTypeList.h"
#include "shell/JsonController.h"
#include "shell/ShellServices.h"

namespace {
constexpr float lowBatteryPercent = 30;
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
  // Bull Hunter fixes the bull by its type. Another game copies the option as it stands now, so a
  // later change of the option alone doesn't reach it.
  SetBull(!GameTypeHelper::IsBullHunter(type)  ? InBullScore()
          : type == GAME_TYPE::BULLHUNTER_5050 ? BULL::TYPE5050
                                               : BULL::TYPE2550);
}

void GlobalValues::ClearIMatchGameListAndQueue() {
  IMatchGameTypeList.clear();
  IMatchGameScoresWinnerList.clear();
  IMatchGameTypeQueue.clear();
}

bool GlobalValues::IsInGameBackgroundMusicActive() { return !Service<ShellPreferences>::Get().Sounds().isMuteMusicMain; }
bool GlobalValues::IsInGameEffectMusicActive() { return !Service<ShellPreferences>::Get().Sounds().isMuteSounds; }

GlobalValues& GlobalData::Get() {
  if (GlobalData* resident = Inst()) return *resident;
  static std::optional<GlobalValues> nobody;
  // Built anew at each call, so what was written through an earlier reference is gone. Don't hold
  // on to one.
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
  SavedFavoriteGame = stored.SavedFavoriteGame;
  IsSystemMusicActive = stored.IsSystemMusicActive;
}

bool GlobalValues::OffersPartyPath() const {
  // An address for streaming alone doesn't open the path.
  return (IsDeveloper() || !ProfileIP.isEmpty() || !GameIPAddress.isEmpty()) && !AppMode::IsBasketball();
}
