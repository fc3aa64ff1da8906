/*
 * Checks how the player's settings get from jsonData.json into GlobalData and back, and what is
 * used when the file is new, incomplete or damaged. StartResidents brings up the object that holds
 * them, so a test writes its file before that call; Restart then shows what was really saved.
 */
#include "diagnostics/uncalled/GameTypeNames.h"
#include "engine/Files.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/JsonController.h"
#include "support/AppTest.h"

class GlobalDataTest : public AppTest {};

TEST_F(GlobalDataTest, TheFirstRunWritesTheFileAndLaterRunsFindTheirChanges) {
  StartResidents();
  // Compared as exact text, so the order of the keys and the final line break count too.
  EXPECT_EQ(Files::Read("jsonData.json").value(),
            R"({"RoundSwitchMode":0,"RoundLimit":3,"CricketStyle":0,"InBullScore":0,"IMatchLevel":0,)"
            R"("IsInGameBackgroundMusicActive":true,"IsInGameEffectMusicActive":true,"IsSystemMusicActive":true,)"
            R"("SavedFavoriteGame":"0,0,99"})"
            "\n");

  JsonController::JsonCreature record = JsonController::GetJsonObject();
  record.RoundLimit = 1;
  record.SavedFavoriteGame = "\"1\"";
  ASSERT_TRUE(JsonController::SetToJsonObject(record));
  Restart();
  EXPECT_EQ(GlobalData::Get().RoundLimit(), GlobalData::Round_Limit::Ten);
  EXPECT_EQ(GlobalData::Get().SavedFavoriteGame, "\"1\"");
}

// A missing key doesn't get its first-run value: IsSystemMusicActive is false here, but true in a
// newly written file. Of the numbers, only InBullScore is in range and kept.
TEST_F(GlobalDataTest, ValuesOutOfRangeAndMissingKeysFallBack) {
  Files::Write("jsonData.json", R"({"RoundLimit":7,"RoundSwitchMode":-1,"CricketStyle":2,"InBullScore":1,"Other":1})");
  StartResidents();
  const GlobalValues& data = GlobalData::Get();
  EXPECT_EQ(data.RoundLimit(), GlobalData::Round_Limit::Twenty);
  EXPECT_EQ(data.SwitchRoundMode(), GlobalData::Swtich_Round_Mode::ButtonMode);
  EXPECT_EQ(data.CricketDisplay(), GlobalData::Cricket_Display::CircleStyle);
  EXPECT_EQ(data.InBullScore(), BULL::TYPE5050);
  EXPECT_FALSE(data.IsSystemMusicActive.value());
}

TEST_F(GlobalDataTest, ADamagedFileGivesTheFirstRunValuesAndIsKept) {
  Files::Write("jsonData.json", R"({"RoundLimit":1,"Cri)");
  StartResidents();
  EXPECT_EQ(GlobalData::Get().SavedFavoriteGame, "0,0,99");
  EXPECT_TRUE(Files::Exists("jsonData.json.unreadable"));
}

TEST_F(GlobalDataTest, WithoutTheResidentNothingIsKept) {
  // Without the resident the write is lost by the next Get, and the threshold reads 20 instead of
  // 30.
  GlobalData::Get().IsQuickStart = true;
  EXPECT_FALSE(GlobalData::Get().IsQuickStart);
  EXPECT_EQ(GlobalData::Get().BatteryPowerNotEnoughThreshold, 20);
  StartResidents();
  EXPECT_EQ(GlobalData::Get().BatteryPowerNotEnoughThreshold, 30);
}

TEST(GlobalValuesTest, DerivesBullPlayersAndLegs) {
  GlobalValues data;
  data.SetBull(BULL::TYPE5050);
  // The scram overrides the bull only while it is the game; the chosen 5050 is still there
  // afterwards.
  data.GameType = GAME_TYPE::CRICKET_SCRAM;
  EXPECT_EQ(data.Bull(), BULL::TYPE2550);
  data.GameType = GAME_TYPE::ZEROONE_501;
  EXPECT_EQ(data.Bull(), BULL::TYPE5050);
  data.PlayerType = PLAYER_TYPE::TWO_VS_TWO;
  EXPECT_EQ(data.PlayerCount(), 4);
  EXPECT_EQ(Uncalled::ConvertIMatchLegsToInt(GlobalValues::I_Match_Legs::Legs21), 21);
  EXPECT_EQ(Uncalled::ConvertIMatchLegsToInt(GlobalValues::I_Match_Legs(11)), 1);
}
