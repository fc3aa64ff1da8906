#pragma once
#include "shell/GlobalData.h"

// Families and names of games, in no language. Nothing in the app calls these.
namespace Uncalled {
bool isAppBasketball_ScoreByTime(GAME_TYPE t);
bool isAppBasketball_CountUp(GAME_TYPE t);
bool isAppBasketball_3Point(GAME_TYPE t);
bool isAppBasketball_Target(GAME_TYPE t);
bool isAppBasketball_Shootout(GAME_TYPE t);

QString shortName(GAME_TYPE t);  // "501"; only the games that were there first have one
QString TitleName(GAME_TYPE t);  // "Zero One": the families of darts, as the server knows them

// The party path's. Titles of the family ("01 Game") and of the rule ("501 Game") are empty for a match, and for what is no
// game of this path.
bool IsPractice(GAME_TYPE type);
bool IsParty(GAME_TYPE type);
QString GetGameNameByGameType(GAME_TYPE type);  // short: "501", "STCricket"
QString GetRoundStartGameNameByGameType(GAME_TYPE type);
QString GetGameRuleByGameType(GAME_TYPE type);

int ConvertIMatchLegsToInt(GlobalValues::I_Match_Legs legs);
}  // namespace Uncalled
