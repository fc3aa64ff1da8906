/*
 * Checks the tables that describe the game types: titles, indices, names, permitted line-ups and
 * the texts shown for them. Most checks walk a list or a range of types and compare what the
 * lookups return.
 */
#include "diagnostics/uncalled/GameTypeNames.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

using enum GAME_TYPE;

TEST(GameTypesTest, FamiliesHaveTheirTitlesAndIndices) {
  // A type outside the families gets "unknow" and index 0, the same index as Zero One, so the
  // index alone can't tell them apart.
  const std::tuple<GAME_TYPE, const char*, int, const char*> cases[] = {
      {UNKNOW, "unknow", 0, ""},
      {ZEROONE_1501, "Zero One", 0, "1501"},
      {CRICKET_HIDDEN, "Cricket", 1, "Hidden"},
      {COUNTUP_BULL, "Count Up", 2, ""},
      {BULLHUNTER_2550, "Bull Hunter", 3, "Bull"},
      {BULLHUNTER_5050, "Bull Hunter", 3, ""},
      {MATCH_OPTION, "Match", 4, ""},
      {PRACTICE_BOBS27, "Practice", 5, ""},
      {PARTY_SUPER_BULL, "Party", 6, ""},
      {HALF_IT_20_AND_BULL, "unknow", 0, ""},
  };
  for (const auto& [type, title, index, shortName] : cases) {
    EXPECT_EQ(Uncalled::TitleName(type), title);
    EXPECT_EQ(GameTypeExtends::TitleIndex(type), index);
    EXPECT_EQ(Uncalled::shortName(type), shortName);
    EXPECT_EQ(GameTypeExtends::FromName(GameTypeExtends::Name(type)), type);
  }
  EXPECT_EQ(GameTypeExtends::FromName("ZEROONE_502"), std::nullopt);
  EXPECT_EQ(GameTypeExtends::ZeroOneScore(ZEROONE_1501), 1501);
  EXPECT_EQ(GameTypeExtends::ZeroOneScore(CRICKET_STCRICKET), 0);
}

TEST(GameTypesTest, LineUpsFollowTheGame) {
  // Writes the permitted player counts as digits, with a T if four may play in teams: "234T" means
  // two to four players, or teams.
  const auto lineUps = [](GAME_TYPE type) {
    QString allowed;
    for (int players = 0; players <= 5; ++players)
      if (GameTypeExtends::Allows(type).LineUp(players, false)) allowed += QString::number(players);
    return allowed + (GameTypeExtends::Allows(type).LineUp(4, true) ? "T" : "");
  };
  EXPECT_EQ(lineUps(ZEROONE_501), "1234T");
  EXPECT_EQ(lineUps(CRICKET_CUTTHROAT), "234T");
  EXPECT_EQ(lineUps(CRICKET_SCRAM), "2T");
  EXPECT_EQ(lineUps(PARTY_CASINO), "1234T");
  EXPECT_EQ(lineUps(APP_Basketball_3Point_60S), "2");
}

TEST(GameTypesTest, EveryGameThatCanBeChosenHasANameAndRules) {
  // Walks the enum by number, so a type added up to PRACTICE_BOBS27 needs a name and rules in the
  // texts.
  for (int type = 0; type <= int(PRACTICE_BOBS27); ++type) {
    EXPECT_NE(LocalizationHelper::GameName(GAME_TYPE(type)), "") << type;
    EXPECT_NE(LocalizationHelper::GameRules(GAME_TYPE(type)), "") << type;
  }
  EXPECT_TRUE(LocalizationHelper::GameRules(ZEROONE_901).startsWith("Bring 901"));
}
