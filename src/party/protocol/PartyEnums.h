#pragma once
#include "board/input/Location.h"
#include "shell/PartyTypes.h"

// These numbers travel between the party engine and its clients: they stay as they are.
namespace Data {

using ::BULL;
using ::GAME_RECORD_TYPE;
using ::GAME_TYPE;
using ::LOCATION;
using ::PLAYER_TYPE;
using ::ROUND_IN_TYPE;
using ::ROUND_OUT_TYPE;

enum class ACCOUNT_CREATE_INFO { Success, Failed, AccountExist, EmailNotValid };
enum class ACTIVER_STATUS { SHOTTING, CHANGING };  // the thrower has darts left, or his turn is over
enum class AWARD {
  NONE,
  LOWTON,
  HIGHTON,
  TON80,
  HATTRICK,
  WHITEHORSE,
  THREEINABED,
  MARK5,
  MARK6,
  MARK7,
  MARK8,
  MARK9,
  THREEINABLACK
};
enum class CRICKET_SLOT_STATUS { CLOSE, OPEN, SEAL };  // fewer than three marks; his to score on; closed by all
enum class GENDER { MALE, FEMALE, OTHER };
enum class HIT_RESULT { OK, CRASH };
enum class COUNTUP_STATUS { IN, OUT };
enum class ZEROONE_STATUS { IN, OUT };  // he still has to get in, or plays towards the out
enum class PARTY_STATUS { NONE, PRIORITY, PLAY, RANK };

enum class CricketMark15 { Zero, One, Two, Three };
enum class CricketMark16 { Zero, One, Two, Three };
enum class CricketMark17 { Zero, One, Two, Three };
enum class CricketMark18 { Zero, One, Two, Three };
enum class CricketMark19 { Zero, One, Two, Three };
enum class CricketMark20 { Zero, One, Two, Three };
enum class CricketMarkBull { Zero, One, Two, Three };

}  // namespace Data
