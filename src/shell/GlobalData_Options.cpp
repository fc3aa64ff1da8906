/*
 * Translates between GlobalGameSetting, which holds real seconds and rounds, and the enums whose
 * numbers the settings file stores. An entry's position in a table is the number of its
 * enumerator, so tables and enums must keep the same order. NumberOf finds the position of a
 * meaning and MeaningOf does the reverse; each takes a fallback for what the table lacks.
 */
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/JsonController.h"

namespace {
using Mode = GlobalValues::Swtich_Round_Mode;

// What the numbers of the settings file mean to a local game. The modes are named after what the party path waits.
constexpr std::array switchSeconds = {0, 6, 10, 15, 8, 10};
constexpr std::array roundLimits = {0, 10, 15, 20};

template <class Numbers>
int NumberOf(const Numbers& meanings, int meaning, int otherwise) {
  const auto found = std::ranges::find(meanings, meaning);
  return found == meanings.end() ? otherwise : int(found - meanings.begin());
}

template <class Numbers>
int MeaningOf(const Numbers& meanings, int number, int otherwise) {
  return number >= 0 && number < std::ssize(meanings) ? meanings[number] : otherwise;
}

GlobalGameSetting& Options() { return GlobalGameSetting::Get(); }
}  // namespace

Mode GlobalValues::SwitchRoundMode() {
  const int seconds = Options().switchRoundSec;
  // 10 seconds stand in the table twice, and a search finds Second4 at position 2 first. The flag
  // tells Second10 at position 5 apart.
  if (Options().isSwitchRoundAlike && seconds == switchSeconds.back()) return Mode::Second10;
  return Mode(NumberOf(switchSeconds, seconds, int(Mode::ButtonMode)));
}

void GlobalValues::SetSwitchRoundMode(Mode mode) {
  Options().switchRoundSec = MeaningOf(switchSeconds, int(mode), 0);
  Options().isSwitchRoundAlike = mode == Mode::Second10;
}

GlobalValues::Round_Limit GlobalValues::RoundLimit() {
  // A limit that no entry holds, such as 12 rounds, reads as Twenty and is saved as that.
  return Round_Limit(NumberOf(roundLimits, Options().roundLimit, int(Round_Limit::Twenty)));
}

GlobalValues::Cricket_Display GlobalValues::CricketDisplay() {
  return Options().cricketDisplay_III ? Cricket_Display::OldStyle : Cricket_Display::CircleStyle;
}

BULL GlobalValues::InBullScore() { return Options().singleBull; }

GlobalValues::I_Match_Level GlobalValues::IMatchLevel() {
  return I_Match_Level(std::clamp(Options().iMatch, 0, int(I_Match_Level::Level5)));
}

// Its bull is left out: a first run writes 25 there, which nobody has chosen.
void GlobalValues::LoadOptionsOfFile() {
  const JsonController::JsonCreature stored = JsonController::GetJsonObject();
  // The reset comes first, so that an unlisted number in the file falls back to the default, such
  // as 20 rounds, and not to what was set before.
  Options() = {};
  SetSwitchRoundMode(Mode(stored.RoundSwitchMode));
  Options().roundLimit = MeaningOf(roundLimits, stored.RoundLimit, Options().roundLimit);
  Options().cricketDisplay_III = stored.CricketStyle == int(Cricket_Display::OldStyle);
  // A level above 5 leaves the default 0, and a negative one becomes 0.
  if (stored.IMatchLevel <= int(I_Match_Level::Level5)) Options().iMatch = std::max(0, stored.IMatchLevel);
}

void GlobalValues::SaveOptionsToFile() {
  // Starts from the stored record, so that the sound switches and the favourite game survive the
  // write.
  JsonController::JsonCreature record = JsonController::GetJsonObject();
  record.RoundSwitchMode = int(SwitchRoundMode());
  record.RoundLimit = int(RoundLimit());
  record.CricketStyle = int(CricketDisplay());
  record.InBullScore = int(InBullScore());
  record.IMatchLevel = int(IMatchLevel());
  JsonController::SetToJsonObject(record);
}
