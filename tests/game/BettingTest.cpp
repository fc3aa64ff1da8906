/*
 * Plays the betting game in its variants with written darts and compares gold, stake and bank with
 * worked-out sums. In one kind a first dart is thrown and a lot opens the gate beside it, with the
 * later darts aimed at it; in the other (dragon) the first two darts are the posts and the third
 * is aimed between them. Start() fixes the lots by its settings, Throw() plays darts, keys and
 * pauses, and Standing() puts the result into one line. No chip may appear or vanish: a game holds
 * 200 for each side, however they are spread.
 */
#include <gmock/gmock.h>
#include "engine/Random.h"
#include "game/party/betting/GameBetting.h"
#include "support/GameTest.h"

namespace {

using testing::Contains;
using testing::Not;

const QString casino = "", plain = "scene=Game/PlainCasino ", dragon = "scene=Game/DragonGate ";

QString Words(const Gate& gate) {
  QStringList numbers;
  for (int number : gate.numbers) numbers << QString::number(number);
  return QString("%1 [%2] %3").arg(gate.posts[0]).arg(numbers.join(' ')).arg(gate.posts[1]);
}

TEST(BettingGate, IsDrawnByItsLot) {
  EXPECT_EQ(Words(Gate::Drawn(1, 2, true)), "1 [18 4] 13");
  EXPECT_EQ(Words(Gate::Drawn(20, 19, false)), "20 [5 12 9] 14");
  EXPECT_EQ(Words(Gate::Drawn(20, 9, true)), "20 [1] 18");
  EXPECT_EQ(Words(Gate::Drawn(18, 16, false)), "18 [1 20 5 12 9 14 11 8] 16");
  // Lot 20 opens the whole round, 21 fields without the post itself. The bulls, 21 and 22, lie
  // between 20 and 1, whichever way the gate runs.
  EXPECT_EQ(Words(Gate::Drawn(5, 20, true)), "5 [20 21 22 1 18 4 13 6 10 15 2 17 3 19 7 16 8 11 14 9 12] 5");
  EXPECT_EQ(Words(Gate::Drawn(1, 20, false)), "1 [22 21 20 5 12 9 14 11 8 16 7 19 3 17 2 15 10 6 13 4 18] 1");
  // Lots 21 and 22 open one bull and make the other one the second post.
  EXPECT_EQ(Words(Gate::Drawn(7, 21, true)), "7 [21] 22");
  EXPECT_EQ(Words(Gate::Drawn(7, 22, true)), "7 [22] 21");
}

TEST(BettingGate, LiesBetweenThrownPosts) {
  EXPECT_EQ(Words(Gate::Thrown(1, 13)), "1 [18 4] 13");
  // The shorter way round counts: 8 numbers clockwise from 1 to 3, against 10 the other way.
  EXPECT_EQ(Words(Gate::Thrown(1, 3)), "1 [18 4 13 6 10 15 2 17] 3");
  // 1 and 19 lie opposite each other with 9 numbers on both sides; the anticlockwise side is
  // taken.
  EXPECT_EQ(Words(Gate::Thrown(1, 19)), "1 [20 5 12 9 14 11 8 16 7] 19");
  EXPECT_EQ(Words(Gate::Thrown(1, 5)), "1 [20] 5");
  // Neighbours have nothing between them, so the gate takes the long way round, 18 numbers.
  EXPECT_EQ(Words(Gate::Thrown(1, 20)), "1 [18 4 13 6 10 15 2 17 3 19 7 16 8 11 14 9 12 5] 20");
  EXPECT_EQ(Words(Gate::Thrown(20, 1)), "20 [5 12 9 14 11 8 16 7 19 3 17 2 15 10 6 13 4 18] 1");
  // Equal posts, or a bull and a number, give an empty gate.
  EXPECT_EQ(Words(Gate::Thrown(7, 7)), "7 [] 7");
  EXPECT_EQ(Words(Gate::Thrown(50, 7)), "50 [] 7");
}

class Betting : public GameTest {
protected:
  void Start(const QString& settings) { StartGame("PARTY_CASINO " + settings); }
  static GameBetting& Casino() { return static_cast<GameBetting&>(Game()); }
  static const BettingTable& Table() { return Casino().Table(); }
  static BettingScreenState& Bets() { return *Casino().Bets(); }
  void WaitForDarts() {
    // A failed ASSERT ends only this helper, not the test that called it.
    ASSERT_TRUE(pilot.WaitFor([] { return !Screen().areDartsHeld; }));
  }

  // "45 50 +5 $300": the gold, the stake, the bank; then whether the turn or the game is over.
  QString Standing() const {
    // The winner is asked for first, because a finished game may also have a finished turn and
    // should read "end".
    return QString("%1 +%2 $%3%4")
        .arg(Scores())
        .arg(Bets().stake.value())
        .arg(Bets().bank.value())
        .arg(Game().HasWinner()    ? " end"
             : Game().IsTurnOver() ? " over"
                                   : "");
  }

  QString Results(int seat) const {
    const QJsonObject results = State()["players"].toArray().at(seat)["results"].toObject();
    QStringList lines;
    // A QJsonObject gives its keys in sorted order, so the expected texts name the results
    // alphabetically.
    for (const QString& name : results.keys()) lines << name + '=' + results[name].toString();
    return lines.join(' ');
  }
};

// The stake of 5 is already off the gold, which leaves 45. With lot 2 the gate pays the stake
// times the ring (T18: 15), a post costs twice that (T13: 30), and other fields cost the stake
// times the ring (D7: 10). With lot 20 the gate pays 5 whatever the ring, but the post costs three
// stakes times the ring (T1: 45) and a miss costs four.
TEST_F(Betting, DrawnGatesPayByKindLandingAndRing) {
  // The first dart is a 1. Lot 2 opens 18 and 4, up to the 13.
  const struct {
    int lot;
    const char* dartsAndChips;
  } gates[] = {
      {2, "S18=5 D4=10 T18=15 S1=-10 D13=-20 T13=-30 S7=-5 D7=-10 T7=-15 SB=-5 DB=-10 MISS=-5"},
      {20, "S7=5 T7=5 SB=5 DB=5 S1=-15 D1=-30 T1=-45 MISS=-20"},
      {21, "DB=10 SB=-10 T1=-30 S7=-5 T7=-15 MISS=-10"},
      {22, "SB=15 DB=-20 S1=-10 D7=-10 MISS=-15"},
  };
  for (const auto& [lot, dartsAndChips] : gates) {
    Start(QString("draw.gate=%1").arg(lot));
    Throw("S1");
    for (const QString& row : QString(dartsAndChips).split(' ')) {
      const int chips = row.section('=', 1).toInt();
      Throw(row.section('=', 0, 0));
      EXPECT_EQ(Standing(), QString("%1 50 +5 $%2").arg(45 + chips).arg(300 - chips)) << lot << ' ' << row.toStdString();
      EXPECT_EQ(Screen().darts.value().last() == "Miss", chips < 0);
      // Takes the dart back, so that the next one starts from 45 and 300 again.
      Throw("BACK");
    }
  }
}

// Here the stake is shown but still counted in the gold, so gold and bank alone make 400: 80 + 50
// + 270 after S1 S13 T4. The order of the posts matters: S1 DB ends the turn one stake down, while
// SB S1 S18 leaves the gold at 50.
TEST_F(Betting, ThrownPostsPayByWidthAndRing) {
  const std::pair<const char*, const char*> cases[] = {
      {"MISS S1", "40 50 +5 $310 over"},
      {"S1 MISS", "45 50 +5 $305 over"},
      {"S1 T1 S5", "45 50 +5 $305 over"},
      {"S1 DB", "45 50 +5 $305 over"},
      {"S1 S13", "50 50 +5 $300"},
      {"S1 S13 T4", "80 50 +5 $270 over"},
      {"S1 S13 S20", "45 50 +5 $305 over"},
      {"S1 S13 T1", "35 50 +5 $315 over"},
      {"S1 S13 MISS", "45 50 +5 $305 over"},
      {"S1 S10 S4", "65 50 +5 $285 over"},
      {"S1 S10 DB", "30 50 +5 $320 over"},
      {"S1 S19 D20", "65 50 +5 $285 over"},
      {"S1 S19 D13", "20 50 +5 $330 over"},
      {"S1 S20 S7", "55 50 +5 $295 over"},
      {"S1 S20 SB", "30 50 +5 $320 over"},
      {"DB SB DB", "75 50 +5 $275 over"},
      {"SB SB", "60 50 +5 $290"},
      {"SB S1 S18", "50 50 +5 $300 over"},
      {"DB S1 DB", "50 50 +5 $300 over"},
      {"S1 S20 S7 | SB SB S7", "55 55 +5 $290 over"},
      {"DB S1 BACK SB", "65 50 +5 $285"},
      {"S1 S13 T4 BOUNCE", "45 50 +5 $305 over"},
  };
  for (const auto& [darts, standing] : cases) {
    Start(dragon);
    Throw(darts);
    EXPECT_EQ(Standing(), standing) << darts;
  }
}

// An example with lot 2 and one player: S1 T13 T7 leaves 45 − 30 − 15 = 0, and the returned stake
// makes 5. The next turn stakes those 5 and loses them with MISS, which gives "0 +0 $200 over";
// the game ends only when the turn is passed on, and BACK can still save it. With thrown gates
// gold may fall below zero: in the last row T13 takes 45 from the 10 a team has left.
TEST_F(Betting, TurnsAndGamesEndByTheRules) {
  const struct {
    QString settings;
    const char *darts, *standing;
  } cases[] = {
      {"players=3 draw.gate=2", "S1 T18 S7", "60 50 50 +0 $440 over"},
      {"players=4", "DB S1", "45 50 50 50 +0 $605 over"},
      {"", "MISS | 10", "45 45 +5 $305"},
      {"players=2v2 draw.gate=2", "S1 T18", "60 60 50 50 +5 $285"},
      {"players=2v2 draw.gate=2", "S1 T18 BACK", "45 45 50 50 +5 $300"},
      {"draw.gate=2", "S1 T13 BOUNCE", "40 50 +5 $305"},
      {"draw.gate=2", "S1 2 BOUNCE", "45 50 +0 $305 over"},
      {"draw.gate=2", "S1 T18 T18 PROMPT BOUNCE 10", "60 45 +5 $290"},
      // The stake pays a debt once, and nobody loses more than he has.
      {"players=1 draw.gate=2,2", "S1 T13 D7 | S13 T7", "0 +0 $200 end"},
      {"players=1 draw.gate=20", "S1 T1 MISS", "0 +0 $200 end"},
      // A first dart ends no game.
      {"players=1 draw.gate=2", "S1 T13 T7 | MISS", "0 +0 $200 over"},
      {"players=1 draw.gate=2", "S1 T13 T7 | MISS |", "0 +0 $200 end"},
      {"players=1 draw.gate=2", "S1 T13 T7 | MISS BACK", "0 +5 $195"},
      {"draw.gate=2,2", "S1 T13 T7 | MISS | MISS | S13", "0 40 +5 $355"},
      {"draw.gate=2,2", "S1 T13 T7 | MISS | MISS | S13 S4", "0 45 +5 $350 end"},
      // Who has no gold doesn't throw.
      {"players=3 draw.gate=2", "S1 T13 T13 | MISS | MISS | PROMPT S1 BOUNCE", "0 45 45 +0 $510 over"},
      {dragon + "players=3", "S1 S20 DB | MISS | MISS | MISS | MISS | MISS | SB", "0 30 30 +0 $540 over"},
      {dragon + "players=3", "S1 S20 DB | MISS | MISS | MISS BACK SB", "15 40 40 +5 $505"},
      {dragon + "players=2v2", "S1 S13 T4 | MISS | SB", "85 85 40 40 +5 $275"},
      {dragon + "players=2v2", "S1 S20 DB | SB | S1 S19 T13 SB", "-35 -35 50 50 +5 $385 end"},
  };
  for (const auto& [settings, darts, standing] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Standing(), standing) << settings.toStdString() << ": " << darts;
  }
}

TEST_F(Betting, ADebtShrinksTheStakeOfTheThirdDart) {
  BettingTable table;
  table.purses[0].VydGold = 8;
  // Places chips until no more are accepted.
  while (table.PlaceChip()) {
  }
  table.gate = Gate::Drawn(1, 2, true);
  table.ThrowAtDrawnGate({.number = 7, .multiplier = 1});
  table.ThrowAtDrawnGate({.number = 18, .multiplier = 1});
  table.ReturnStake();
  // Five chips leave 3 gold. The S7 costs 5, and the stake pays the missing 2, so only 3 ride on
  // the S18. It wins 3 and the stake of 3 comes back: 6. An unreduced stake would have given 8.
  EXPECT_EQ(table.Thrower().VydGold, 6);
}

TEST_F(Betting, ADartBeforeTheBetIsAnsweredOnce) {
  Start("intro=on");
  TakeSounds();
  Play("wait 1 ; expect-shown \"throws first\" yes");
  // Both hits are refused, but the warning sounds only once.
  for (int dart = 0; dart < 2; ++dart) EXPECT_FALSE(Manager().DoHit("54ff"));
  Play("wait 0.5 ; expect-shown \"throws first\" no ; until bet ; expect holdNotice \"Don’t throw yet\"");
  EXPECT_EQ(TakeSounds().count("TooEarly"), 1);
}

TEST_F(Betting, TheBetTakesTapsOrRepeatsItself) {
  Start("draw.gate=2");
  Play("expect betPrompt \"Your stake?\" ; expect countdown 5");
  EXPECT_FALSE(Manager().DoHit("54ff"));
  TakeSounds();
  Play("tap stake3 ; wait 0.5 ; tap stake1 ; tap confirm");
  // The later tap on stake1 doesn't lower the stake of 3.
  EXPECT_EQ(Standing(), "47 50 +3 $300");
  EXPECT_EQ(TakeSounds().join(' '), "CoinSoundEffects CoinSoundEffects CoinSoundEffects CoinSoundStart");
  Play("expect-shown info yes ; wait 3.5 ; expect-shown info no ; expect-shown confirm no");

  Throw("MISS |");
  Play("wait 1 ; tap menu ; wait 20");
  EXPECT_EQ(Standing(), "47 50 +0 $303") << "the countdown stands still behind the menu";
  Play("key escape ; wait 6");
  // The second player never touched the screen, so the end of the countdown stakes 5 for him.
  EXPECT_EQ(Standing(), "47 45 +5 $303");
  Throw("MISS | 6");
  // The first player's countdown repeats his own last stake of 3, not the 5.
  EXPECT_EQ(Standing(), "44 45 +3 $308");
}

TEST_F(Betting, NobodyStakesMoreThanHisGold) {
  Start("players=1 draw.gate=20");
  Play("tap stake4 ; wait 0.5 ; tap confirm");
  // A stake of 4 leaves 46. T1 costs 4 × 3 × 3 = 36 and S1 costs 12, which is 2 more than he has;
  // the stake pays them, and the remaining 2 come back as his gold.
  Throw("S1 T1 S1 |");
  Play("tap stake5 ; wait 1 ; expect betPrompt \"All your gold is on the table\"");
  EXPECT_EQ(Standing(), "0 +2 $198");
}

TEST_F(Betting, AnExchangeInTheFirstBetBeginsAnew) {
  Start(casino);
  Play("tap stake2 ; wait 4");
  Game().ExchangePlayers();
  // Ten seconds have passed since the tap, twice the countdown, yet nothing is staked: the
  // exchange began it anew. The chips tapped before are forgotten too, as 5 are staked in the end
  // and not 2.
  pilot.Wait(6);
  EXPECT_EQ(Standing(), "50 50 +0 $300");
  WaitForDarts();
  EXPECT_EQ(Standing(), "45 50 +5 $300");
}

TEST_F(Betting, NoKeyCountsWhileAGateIsDrawnAndGatesTakeTurnsInDirection) {
  Start("draw.gate=20,21,2");
  Throw("S1 2.5 BACK OK BOUNCE");
  EXPECT_EQ(Game().DartsThrown(), 1);
  EXPECT_TRUE(Bets().isOpenRing && Screen().areDartsHeld);
  // The gate is still opening, so fewer than its 21 fields are shown.
  EXPECT_LT(Bets().gate.value().size(), 21);
  WaitForDarts();
  Throw("BACK S1 1");
  EXPECT_EQ(Screen().litFields.value().join(' '), "BULL");
  EXPECT_EQ(Bets().posts.value().join(' '), "1 S-BULL");
  Throw("BACK S1");
  // A first dart thrown again gets the next lot, not the same gate: first 20, then 21, and now 2,
  // which here runs anticlockwise from 1.
  EXPECT_EQ(Words(Table().gate), "1 [20 5] 12");
}

TEST_F(Betting, AtAllOthersAWinHasNoRing) {
  Start("draw.gate=20,21");
  Throw("S1");
  WaitForDarts();
  Throw("T18 1");
  Play("expect resultWords \"In the gate\" ; expect resultAmount +5 ; expect-shown resultRing no");
  Throw("T1 1");
  // Only the win is without a ring; the post still costs its triple and says so.
  Play("expect resultRing \"Triple ×3\"");
}

TEST_F(Betting, ResultsAreShownAndHeard) {
  Start(plain + "draw.gate=1");
  WaitForDarts();
  EXPECT_THAT(TakeSounds(), Not(Contains("CoinSoundStart")));
  Throw("S1 2");
  EXPECT_EQ(TakeSounds().join(' '), "DragonColumnAppears DragonGateAudio DragonGatePassAudio");
  Throw("T18 4.8");
  EXPECT_EQ(TakeSounds().join(' '), "HitTripleClip WinChip" + QString(" GoldChipsSound").repeated(6));
  Play("expect resultRing \"Triple ×3\" ; expect resultAmount +15");
  Throw("BACK 4");
  // Undoing shows the amount with its sign turned round. The minus is the typographic one, so a
  // hyphen would not match.
  Play("expect resultAmount −15");
  Throw("S1 4");
  EXPECT_EQ(Bets().resultAmount.value(), "−10");
  EXPECT_EQ(TakeSounds().mid(1).join(' '), "HitMissClip LoseChips");
  Play("expect-shown result yes ; wait 1.2 ; expect-shown result no");
}

// In the first game MISS costs 5 in each of five rounds: 50 − 25 = 25. The other player wins 10
// with DB and loses 10 with SB each time and stays at 50, so he is ranked first.
TEST_F(Betting, WholeGamesAreRankedByGold) {
  const struct {
    QString settings;
    const char *first, *second, *scores, *results;
  } games[] = {
      {"draw.gate=21,21,21,21,21", "MISS", "S1 DB SB", "25 50", "BET_COIN=25 GATE=5 MISS=0 PILLAR=5 PRIZE=50 WINNING_COIN=0"},
      {plain + "draw.gate=21,21,21,21,21", "MISS", "S1 DB SB", "25 50",
       "BEST_FINISH=50 BET_COIN=25 HITS=5 MISS=5 WINNING_COIN=0"},
      {dragon + "players=2v2", "S1 MISS", "DB S1 S1", "25 25 75 75",
       "BET_COIN=25 GATE=5 MISS=0 PILLAR=5 PRIZE=75 WINNING_COIN=25"},
  };
  for (const auto& [settings, first, second, scores, results] : games) {
    Start(settings);
    for (int round = 0; round < 5; ++round) Throw(QString("%1 | %2 |").arg(first, second));
    WaitForRanking();
    EXPECT_EQ(Scores(), scores);
    EXPECT_EQ(Ranking(), Manager().is2v2() ? "2 3 0 1" : "1 0");
    EXPECT_EQ(Results(Manager().GetGamePlayerCount() - 1), results);
  }
}

TEST_F(Betting, RandomPlayKeepsEveryChipAndUndoPutsAllBack) {
  const QStringList keys = QString("S1 S18 D4 T13 S20 S5 S7 SB DB MISS BACK BACK BOUNCE OK | 2").split(' ');
  for (const QString& settings : {casino + "players=3", plain + "players=2v2", dragon + "players=4", dragon + "players=2v2"}) {
    Start(settings);
    const int chips = Manager().SideCount() * 200;
    std::array<BettingTable, 3> before;
    QString played = settings;
    for (int step = 0; step < 150 && !Game().HasWinner(); ++step) {
      WaitForThrower();
      WaitForDarts();
      const QString key = keys[Random::Below(int(keys.size()))];
      const int thrown = Game().DartsThrown();
      // The table is kept as it was before each dart. After a third dart there is no slot left to
      // fill.
      if (thrown < 3) before[thrown] = Table();
      played += ' ' + key;
      Throw(key == "OK" ? "OK 1.5" : key);
      // BACK isn't bound to remove a dart, so the tables are compared only when fewer have been
      // thrown. Then at least one was there, and the index can't be negative.
      if (key == "BACK" && Game().DartsThrown() < thrown) ASSERT_TRUE(Table() == before[thrown - 1]) << played.toStdString();
      int sum = Table().BookmakerChips + Table().PlayersChips;
      for (int side = 0; side < Manager().SideCount(); ++side) sum += Screen().Side(side).score;
      ASSERT_EQ(sum, chips) << played.toStdString();
    }
  }
}

}  // namespace
