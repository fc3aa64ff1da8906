#include "engine/Random.h"
#include "engine/Scenes.h"
#include "game/presentation/menu/WindowsButtonController.h"
#include "game/setup/choice/GameChoices.h"
#include "pilot/GameBoxDrawing.h"
#include "shell/GameTable.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

static void PrintTo(const GameRow& row, std::ostream* out) { *out << row.ObjectName().toStdString(); }

// Plays every game of the choice that has a scene. One of them alone: ctest -R EveryGame.*PARTY_CASINO
namespace {

using GameChoices::LineUp;

constexpr int mostMoves = 3000;
constexpr int moveOfTheLook = 8;
constexpr float knownAverage = 12.5;

// What a game needs on its `game` line before the first dart.
const QMap<QString, QString> choices = {{"PRACTICE_TARGET", "areas=T20,S20,I7,SB hits=10"}};

std::vector<GameRow> RowsWithAScene() {
  std::vector<GameRow> rows;
  std::ranges::copy_if(GameTable::Rows(), std::back_inserter(rows), Scenes::Exists, &GameRow::scene);
  return rows;
}

// Half of them at what most games are about, so that those end too which ask for hits.
QString AnyDart() {
  const char* favourites[] = {"T20", "S20", "SB", "DB", "MISS"};
  if (Random::Below(2)) return favourites[Random::Below(std::size(favourites))];
  return QString("IODT"[Random::Below(4)]) + QString::number(Random::Between(1, 20));
}

class EveryGame : public GameTest, public testing::WithParamInterface<GameRow> {
protected:
  void SetUp() override { Play("board Kite ; board 01 00 00 00 03 01 01 02"); }  // it has a Dadu Dod

  void Start(LineUp lineUp) {
    const GameRow& row = GetParam();
    played = QString("%1 players=%2 rounds=2 scene=%3 %4")
                 .arg(GameTypeExtends::Name(row.type), lineUp.isTeams ? "2v2" : QString::number(lineUp.players), row.OtherScene(),
                      choices.value(row.ObjectName()));
    StartGame(played);
    played += ':';
  }

  QString Move() {
    // Between the games of a series the board's OK leads on.
    if (!Manager().GetCurGame() || Game().HasWinner()) return Manager().GetCurGame() ? "wait 1" : "dart OK";
    const int lot = Random::Below(20);
    if (lot < 2) return "BACK";
    if (lot < 3) return "BOUNCE";
    if (lot < 4) return "OK";
    if (lot < 5) return "wait 3";
    return lot < 6 || Game().IsTurnOver() ? "NEXT" : AnyDart();
  }

  void Make(const QString& move) {
    played += ' ' + move;
    if (move.contains(' '))
      Play(move);
    else if (move == "NEXT")
      Game().DoNextPlayer();
    else
      Throw(move);
    pilot.Wait(0.1);
    // Darts are refused while the turn passes; now and then a move comes even so.
    if (Random::Below(8)) pilot.WaitFor([] { return !Manager().GetCurGame() || Game().isReadyNextPlayer(); }, 5);
  }

  void ExpectFits() {
    for (const char* size : {"1080x1920", "1920x1080"}) Play(QString("size %1 ; wait 0.5 ; fits").arg(size));
  }

  // Basketball has no family name, and stays off the Dadu Dod.
  void ExpectToldOf() {
    if (!Manager().GetCurGame() || Manager().isBasketBall()) return;
    EXPECT_NE(Screen().title.value(), "");
    EXPECT_NE(GameBoxDrawing::Now().Player(1), "");
  }

  void PlayToTheRanking() {
    for (int move = 0; move < mostMoves && (Manager().isStartGame() || Manager().getGameParam().isDrinkGame); ++move) {
      if (move == moveOfTheLook) {
        pilot.Wait(4);
        ExpectFits();
        ExpectToldOf();
      } else {
        Make(Move());
      }
    }
    ASSERT_FALSE(Manager().isStartGame()) << "it doesn't end";
    ASSERT_TRUE(pilot.WaitFor(SceneChanger::IsIdle));
    EXPECT_FALSE(State()["ranking"].toArray().isEmpty());
    pilot.Wait(3);
    ExpectFits();
  }

  void TearDown() override {
    if (HasFailure()) std::cout << "game " << played.toStdString() << '\n';
  }

  QString played;
};

TEST_P(EveryGame, RandomPlayLeadsToARanking) {
  const GameAllows allows = GameTypeExtends::Allows(GetParam().type);
  for (const LineUp lineUp : GameChoices::lineUps) {
    if (!allows.LineUp(lineUp.players, lineUp.isTeams)) continue;
    Start(lineUp);
    UserInfo& user = *Manager().getPlayer(0)->userInfo;
    user.PPD = user.MPR = knownAverage;
    PlayToTheRanking();
    if (GetParam().ObjectName() == "drinkSeries") continue;  // its games store theirs
    if (allows.storedAverage != GameAllows::Average::PPD) EXPECT_EQ(user.PPD, knownAverage);
    if (allows.storedAverage != GameAllows::Average::MPR) EXPECT_EQ(user.MPR, knownAverage);
    if (HasFailure()) return;
  }
}

TEST_P(EveryGame, WhatItsMenuLetsPlayersSetIsSetOnTheirScreenToo) {
  const GameAllows allows = GameTypeExtends::Allows(GetParam().type);
  Start(*std::ranges::find_if(GameChoices::lineUps, [&](LineUp each) { return allows.LineUp(each.players, each.isTeams); }));
  const auto* menu = Scenes::FindScript<WindowsButtonController>();
  const bool isOffered = menu->hasSetting && Game().Check_OpenChangePlayerOrInOption_InGame().openSetting;
  if (!isOffered || Manager().curGameType() != GetParam().type) return;
  SceneChanger::ToSelectPlayers();
  Play("until playerSlots ; wait 0.5 ; tap openRules ; until ruleScreen ; expect-shown noRules no");
}

INSTANTIATE_TEST_SUITE_P(Choice, EveryGame, testing::ValuesIn(RowsWithAScene()),
                         [](const auto& test) { return test.param.ObjectName().toStdString(); });

}  // namespace
