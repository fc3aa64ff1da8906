#include <cstdio>
#include <set>
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "game/framework/GameMGR.h"
#include "game/setup/choice/GameChoices.h"
#include "pilot/ErrorLog.h"
#include "pilot/PilotLine.h"
#include "pilot/lines/LanguageLine.h"
#include "shell/LocalizationHelper.h"

// "each-game" plays more than a turn of all that can be chosen from home, turns and enlarges the screen, and leaves by the menu.
// Each game is for two; each scene also has one player and four. "each-game 3/8" does the third of eight shares.
namespace {

constexpr double patience = 180;  // a busy machine may show a window few frames a second

// What a game's start asks for before the first dart.
const QMap<QString, QStringList> questions = {{"PRACTICE_TARGET", {"I7", "hits5", "ok"}}, {"drinkSeries", {"nextGame"}}};

struct Start {
  const char* edition;
  QStringList taps;  // from home
};

std::vector<Start> AllStarts() {
  std::vector<Start> starts;
  std::set<std::tuple<QString, QString, int>> seen;
  for (const QString road : {"play", "scoreBoard"})
    for (const int players : {2, 1, 4})
      for (const GameRow& game : GameTable::Rows()) {
        if (game.family == GameFamilies::Match) continue;
        const bool isDarts = GameFamilies::EditionOf(game.family) == AppGameName::VYD;
        if (road == "scoreBoard" && (game.NeedsBoard() || !isDarts)) continue;
        if (!GameTypeExtends::Allows(game.type).LineUp(players, false)) continue;
        if (!seen.emplace(road, game.scene, players).second && players != 2) continue;
        const QString name = game.ObjectName();
        const QStringList choice = {road, QString("tab%1").arg(game.family), name, QString("players%1").arg(players),
                                    "quickStart"};
        starts.push_back({isDarts ? "darts" : "basketball", choice + questions.value(name)});
      }
  return starts;
}

void PlayATurn(Pilot& pilot) {
  const GameMGR& manager = *GameMGR::Inst();
  const auto turn = [&] { return std::pair(manager.curGameRoundIndex(), manager.curOrderPlayerIndex()); };
  const char* keys[] = {"T20", "S5", "MISS", "OK"};
  const auto first = turn();
  const double end = Clock::Now() + patience;
  for (int key = 0; turn() == first; ++key) {
    if (Clock::Now() > end) Pilot::Fail("the turn doesn't end");
    pilot.Do(QString("dart ") + keys[key % std::size(keys)]);
  }
}

void Leave(Pilot& pilot) {
  for (const char* name : {"menu", "EXITGAME", "SUBMIT"}) pilot.Tap(name, patience);
  pilot.WaitFor([&] { return pilot.IsShown("chooseGame") || pilot.IsShown("ranking"); }, patience);
  if (pilot.IsShown("ranking")) pilot.Tap("leave", patience);
  pilot.WaitUntil("chooseGame", patience);
  pilot.Tap("back", patience);
}

void Visit(Pilot& pilot, const Start& start) {
  const QSize size = Scenes::Get().Root()->size().toSize();
  pilot.WaitUntil("home", patience);
  pilot.Do(QString("edition ") + start.edition);
  for (const QString& name : start.taps) pilot.Tap(name, patience);
  pilot.WaitUntil("menu", patience);
  PlayATurn(pilot);
  // Another language replaces what most lists show, and no frame comes between that and the new size. The second is more than
  // a display of the first size can show.
  const int own = LocalizationHelper::LanguageID();
  for (const auto& [language, other] : {std::pair(LanguageNamed("de"), size.transposed()), std::pair(own, size * 1.5)}) {
    LocalizationHelper::SetLanguage(language);
    pilot.Resize(other);
    pilot.Do("dart S20");
  }
  pilot.Resize(size);
  Leave(pilot);
  if (!ErrorLog::Errors().isEmpty()) Pilot::Fail("the app has logged an error");
}

const PilotLine line("each-game", [](Pilot& pilot, const PilotWords& words) {
  const QStringList share = words.isEmpty() ? QStringList{"1", "1"} : words[0].split('/');
  const int first = share[0].toInt(), shares = share.value(1).toInt();
  if (first < 1 || shares < first) Pilot::Fail(words[0] + " is no share like 3/8");
  const std::vector<Start> starts = AllStarts();
  pilot.WaitUntil("home", patience);
  pilot.Do("board Tern");
  for (size_t index = first - 1; index < starts.size(); index += shares) {
    std::puts(qUtf8Printable(starts[index].taps.join(' ')));  // at once: a crash would lose what the line prints
    std::fflush(stdout);
    Visit(pilot, starts[index]);
  }
});

}  // namespace
