#pragma once
#include <span>
#include "shell/GameTypes.h"

// The families of games are the tabs in the choice of games. Records and messages hold the positions of those of darts.
namespace GameFamilies {
enum Family {
  NoFamily = -1,
  ZeroOne,
  Cricket,
  CountUp,
  BullHunter,
  Match,
  Practice,
  Party,
  ByTime,
  Baskets,
  ThreePoint,
  Balls,
  Shootout,
  FamilyCount
};
constexpr AppGameName EditionOf(int family) { return family < ByTime ? AppGameName::VYD : AppGameName::Basketball; }
}  // namespace GameFamilies

// All that the app knows about a game before its scene is there.
struct GameRow {
  // As a game of the drinking series.
  struct SeriesPart {
    int number = 0;  // among those that are drawn from; 0: it isn't
    int rounds = 0;
    int rulesText = 0;
  };

  // One of the rules that all players choose from, before the game or in its menu. The first holds until they do.
  struct Choice {
    Difficulty difficulty = Difficulty::NONE;  // it is kept as this
    int text = 0;                              // "{0} mines"
    int number = 0;                            // in its text, and what the game plays by
  };

  struct Special {
    const char* aims = "";     // the fields that light up on the rim while it is chosen
    Choice choices[4] = {};    // those without a text are none
    bool hasBullRule = false;  // players choose what the single bull counts
    bool hasHardMode = false;
    bool needsBoard = false;       // it can't be scored by hand, as no practice or party game can
    bool hasOwnHitSounds = false;  // in place of the player's
    int lengthText = 0;            // "30 s": it follows the name
    const char* variant = "";      // " 25/50": likewise, where two have the same
    const char* otherName = "";    // in no language, of a game that shares its type with a row above
    SeriesPart series = {};
  };

  GAME_TYPE type = noGame;
  GameFamilies::Family family = GameFamilies::NoFamily;
  const char* scene = "";
  int nameText = 0;  // 0: none
  int rulesText = 0;
  GameAllows allows = {.storedAverage = GameAllows::Average::None};
  Special special = {};

  bool SharesType() const { return *special.otherName; }
  bool NeedsBoard() const { return special.needsBoard || family == GameFamilies::Practice || family == GameFamilies::Party; }
  std::span<const Choice> Choices() const;
  int NumberOf(Difficulty difficulty) const;  // of the first choice for one that isn't listed
  bool HasRulesToSet() const { return special.hasBullRule || !Choices().empty(); }  // in BullRules.qml
  QString OtherScene() const { return SharesType() ? scene : ""; }                  // none: that of its type
  QString ObjectName() const;                                                       // "ZEROONE_501": of its button in the choice
  QString Name() const;                                                             // "501", "Bull Hunter 25/50"
};

// Another game of the same type. A preference, which may name any scene, brings it.
struct StandIn {
  GAME_TYPE type;
  const char* preference;
  const char* scene;
  const char* name;  // for testers
  int rulesText;
  bool takesTeams = true;  // if the type does
};

namespace GameTable {
std::span<const GameRow> Rows();    // in the order of the choice
const GameRow& Of(GAME_TYPE type);  // the defaults for a type without a row
QString FamilyName(int family);
std::span<const StandIn> StandIns();
const StandIn* StandInAt(const QString& scene);  // none for the scene of a type
QString PartyRules(GAME_TYPE type);  // in words, as the party engine plays the game
}  // namespace GameTable
