#pragma once
#include <span>
#include "shell/GameTypes.h"

// What the app knows about a game type. GameTypeExtends::Allows, SceneChanger::SceneOf and LocalizationHelper read it.
struct GameRow {
  GAME_TYPE type = GAME_TYPE::UNKNOW;
  const char* scene = "";
  int nameText = 0;  // 0: none
  int rulesText = 0;
  GameAllows allows = {.storedAverage = GameAllows::Average::None};
  const char* shortName = "No Setting Type";  // in no language
  const char* scenePreference = nullptr;      // the preference that may name another scene
  int lengthText = 0;                         // "30 s": it follows the name
  const char* variant = "";                   // " 25/50": likewise, where two have the same
};

// Another game of the same type. The type's scene preference may name it.
struct StandIn {
  GAME_TYPE type;
  const char* scene;
  const char* name;  // for testers
  int rulesText;
};

namespace GameTable {
const GameRow& Of(GAME_TYPE type);  // the defaults for a type without a row
std::span<const StandIn> StandIns();
QString PartyRules(GAME_TYPE type);  // in words, as the party engine plays the game
}  // namespace GameTable
