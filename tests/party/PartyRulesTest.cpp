/*
 * Plays whole games on the rules of the party engine without screens or network, and compares
 * scores, records, awards, suggestions and events with written tables. Table builds one rule for
 * up to four players and turns a line of words into calls on it, while its dart list and
 * suggestion follow the events the rule raises. Thus the tables check the rule's own answer
 * through Standing and what clients are told through Darts and Suggestion. Two random tests then
 * play thousands of games, to see that each ends and that records and scores agree.
 */
#include <gtest/gtest.h>
#include "board/input/GlobalConverter.h"
#include "engine/Random.h"
#include "game/ZeroOneCases.h"
#include "party/PartyStand.h"
#include "party/engine/UserLobbyStage.h"
#include "party/engine/rules/TurnRule.h"
#include "party/protocol/BlockHelper.h"
#include "party/views/PartyDarts.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"

namespace {

using namespace Data;
using enum GAME_TYPE;
using In = ROUND_IN_TYPE;
using Out = ROUND_OUT_TYPE;
constexpr BULL bull25 = BULL::TYPE2550, bull50 = BULL::TYPE5050;

// A rule, for players A to D who all have the same setting.
struct Table {
  // Creates as many members as the setting has players, each with a new id, and lets CreateRule
  // choose the rule. Then it tries each game interface, and Follow skips those the rule doesn't
  // have.
  explicit Table(const GameSetting& setting) {
    Game::Contestants members;
    for (int seat = 0; seat < setting.PlayerCount; ++seat) {
      const auto member = std::make_shared<Game::UserLobbyStage>(nullptr, ids.emplace_back(Remoting::NewId()), lobby);
      member->SetSetting(setting);
      members.push_back(member);
    }
    rule = std::static_pointer_cast<Game::TurnRule>(Game::CreateRule(members));
    Follow<IZeroOne>(), Follow<ICricket>(), Follow<ICountUp>(), Follow<IBullHunter>();
  }

  template <class Served>
  void Follow() {
    // Null when the rule is of another game, so the constructor may try them all.
    auto* game = dynamic_cast<Served*>(rule.get());
    if (!game) return;
    darts.Follow(*game);
    // Decided at compile time: an interface without this event would not compile otherwise.
    if constexpr (requires { game->SuggesteDartEvent; })
      game->SuggesteDartEvent.Add([this](const QList<Dart>& list) { suggestion = list; });
  }

  // Darts by their names, "back", "bounce", "giveup"; "|" gives up what is left and changes.
  void Play(const QString& words) {
    // The tests aren't exclusive, so "|" runs GiveUp and then Change, in that order. Skipping
    // empty parts allows the trailing blanks that Times leaves.
    for (const QString& word : words.split(' ', Qt::SkipEmptyParts)) {
      if (word == "back") rule->Back();
      if (word == "bounce") rule->BounceOut();
      if (word == "giveup" || word == "|") rule->GiveUp();
      if (word == "change" || word == "|") rule->Change();
      if (word[0].isUpper()) rule->Hit(GlobalConverter::ConvertTernKeycodeToLocation(KeyMapMGR::KeyCodeOfName(word)));
    }
  }

  // Letters follow the order of joining, not of throwing or placing.
  QChar Letter(const QUuid& id) const { return QChar('A' + int(ids.indexOf(id))); }
  // The scores, then the thrower with "." when his turn is over, or the placings.
  QString Standing() const {
    // For example "140 100 A." means that A has 140 and B 100, and that A has finished his turn
    // but not changed yet. A game that is over ends in "won:BA", the best first.
    QString text;
    for (int seat = 0; seat < ids.size(); ++seat) text += QString::number(rule->ScoreOf(seat)) + " ";
    if (!rule->IsDone()) return text + Letter(rule->Activists()) + (rule->ActiverStatus() == ACTIVER_STATUS::CHANGING ? "." : "");
    text += "won:";
    for (const Rank& rank : rule->GetWinner()) text += Letter(rank.Id);
    return text;
  }
  // The "!" marks a dart of a turn that went bust.
  static QString Text(const Record& dart) { return PartyDarts::ShortText(dart) + (dart.Crash ? "!" : ""); }
  QString Darts() const {
    QStringList names;
    for (const Record& dart : darts) names.append(Text(dart));
    return names.join(' ');
  }
  QString Suggestion() const {
    QStringList names;
    for (const Dart& dart : suggestion) names.append(QString::number(dart.Muit) + "x" + QString::number(dart.Group));
    return names.join(' ');
  }

  // Declared first and so destroyed last, after the rule whose members were made with it.
  Game::Lobby lobby;
  QList<QUuid> ids;
  std::shared_ptr<Game::TurnRule> rule;
  Rig::DartList darts;
  QList<Dart> suggestion;
};

// The start is reached through the handicap: From(40) is a 301 with 261 given. From(-50) gives
// 351, more than the game has, and the rule then starts at 2.
GameSetting From(int score, int players = 2, Out out = Out::OPEN, In in = In::OPEN, BULL bull = bull25) {
  return {players, ZEROONE_301, bull, in, out, 301 - score};
}

QString Times(int count, const char* words) { return (QString(words) + " ").repeated(count); }

TEST(PartyRulesTest, Standings) {
  // A closes six numbers with two turns of triples and the bull with 2 + 1 marks. At 0 to 0 that
  // doesn't win yet; the S15 added below brings 15 points and ends the game.
  const QString closeAll = "T20 T19 T18 | | T17 T16 T15 | | DB SB ";
  // In "D20 bounce S1" the bounce revokes a finish, so A goes on from 40 to 39. Count-up has 8
  // rounds: with three players 23 changes lead to the 24th and last turn, which ends with its
  // third dart or by giving up. For bull hunter the rule goes by the bull of the setting and not
  // by the game type: BULLHUNTER_5050 with bull25 counts 25 + 50 + 25 = 100.
  const struct {
    GameSetting setting;
    QString darts;
    const char* standing;
  } rows[]{
      {{2, ZEROONE_1501}, "T20 SB DB T20", "1366 1501 A."},
      {From(301), "S1 change | change", "300 301 B"},
      {From(-50), "", "2 2 A"},
      {From(301, 2, Out::OPEN, In::DOUBLE), "S20 T20 D20 | | S1", "260 301 A"},
      {From(301, 2, Out::OPEN, In::DOUBLE), "D20 back S20", "301 301 A"},
      {From(301, 2, Out::OPEN, In::MASTER), "S1 T1 S1", "297 301 A."},
      {From(50, 2, Out::DOUBLE, In::DOUBLE, bull50), "SB", "0 50 won:AB"},
      {From(25, 2, Out::DOUBLE), "SB", "25 25 A."},
      {From(20), "T20", "20 20 A."},
      {From(40, 2, Out::DOUBLE), "S20 S19", "40 40 A."},
      {From(60, 2, Out::MASTER), "| T20", "60 0 won:BA"},
      {From(40, 3), "S20 | D20 back back", "20 40 40 B"},
      {From(40, 3), "D20 bounce S1 | D20 | D20", "39 0 0 won:BCA"},
      {From(40, 4), "| D20 | D20 | | |", "40 0 0 40 D"},
      {From(40, 4), "| | D20 | D20 | | D20", "40 0 0 0 won:CDBA"},
      {From(301, 3), "| S5 | S5 " + Times(57, "|") + " | giveup", "301 296 296 won:BCA"},
      {From(40, 3), "D20 " + Times(40, "|") + "S1 S1", "0 40 38 C"},
      {From(40, 3), "D20 " + Times(40, "|") + "S1 S1 S1", "0 40 37 won:ACB"},

      {{2, COUNTUP_STANDARD, bull25, In::DOUBLE, Out::OPEN, 100}, "S20 D20 T20", "140 100 A."},
      {{2, COUNTUP_CRICKET, bull50}, "T14 T20 SB | S15 back", "110 0 B"},
      {{3, COUNTUP_STANDARD}, "| | S1 " + Times(21, "|") + "MISS MISS", "0 0 1 C"},
      {{3, COUNTUP_STANDARD}, "| | S1 " + Times(21, "|") + "giveup", "0 0 1 won:CAB"},

      {{2, BULLHUNTER_5050, bull25}, "SB DB SB |", "100 0 B"},
      {{2, BULLHUNTER_2550, bull50}, "S20 SB SB | SB SB", "100 100 B"},
      {{2, BULLHUNTER_2550}, "S20 DB DB | SB SB SB", "100 75 won:AB"},
      {{2, BULLHUNTER_2550}, "S20 back SB SB SB | SB SB SB", "75 75 B."},
      {{1, BULLHUNTER_2550}, "SB " + Times(19, "|"), "25 A"},
      {{1, BULLHUNTER_2550}, "SB " + Times(19, "|") + "giveup", "25 won:A"},

      {{2, CRICKET_STCRICKET, bull50}, "D20 T20 T14 | DB DB SB", "40 50 B."},
      {{2, CRICKET_STCRICKET}, "T20 | T20 S20 | S20", "0 0 A"},
      {{2, CRICKET_STCRICKET}, "T20 T20 back back T20", "0 0 A"},
      {{2, CRICKET_STCRICKET}, closeAll, "0 0 A"},
      {{2, CRICKET_STCRICKET}, closeAll + "S15", "15 0 won:AB"},
      {{3, CRICKET_STCRICKET}, "T20 T19 T18 | | | T17 T16 T15 | | | DB DB", "25 0 0 A"},
  };
  for (const auto& row : rows) {
    Table table(row.setting);
    table.Play(row.darts);
    EXPECT_EQ(table.Standing(), row.standing) << row.darts;
  }
}

TEST(PartyRulesTest, DartsOf01CountAsInALocalGame) {
  // The position in this list is cast to the enum, so the order must be that of ROUND_IN_TYPE and
  // ROUND_OUT_TYPE.
  const QStringList rules = {"open", "double", "master"};
  for (const ZeroOneCase& each : zeroOneCases) {
    Table table(From(each.score, 2, Out(rules.indexOf(each.out)), In(rules.indexOf(each.in)),
                     each.bull == QString("5050") ? bull50 : bull25));
    table.Play(each.darts);
    const int left = table.rule->ScoreOf(0);
    EXPECT_EQ(left, each.left) << each.darts;
    // A win is told by the 0 that is left; otherwise the last dart tells whether the turn went
    // bust.
    EXPECT_STREQ(left == 0 ? "won" : table.darts.back().Crash ? "bust" : "", each.outcome) << each.darts;
  }
}

TEST(PartyRulesTest, AllRulesShareOneTurn) {
  // A bounce turns the last dart into a miss. If that is a miss already, or no dart is there, it
  // adds one, and after three darts it does nothing more. Nothing reaches back into the turn
  // before: after "S1 |" the "back" is ignored, and S1 with its two misses stays.
  const char* const rows[][2]{
      {"back bounce", "Miss"},
      {"S1 S2 bounce", "1 Miss"},
      {"S1 bounce bounce", "Miss Miss"},
      {"S1 S2 back bounce", "1 Miss"},
      {"S1 S2 S3 bounce bounce", "1 2 Miss"},
      {"S1 S2 S3 bounce back S4 bounce back back", "1"},
      {"S1 | back S2 OK", "1 Miss Miss 2"},  // the last is no dart
  };
  for (const GAME_TYPE type : {ZEROONE_301, CRICKET_STCRICKET, COUNTUP_STANDARD, BULLHUNTER_2550}) {
    for (const auto& [words, darts] : rows) {
      Table table({2, type});
      table.Play(words);
      EXPECT_EQ(table.Darts(), darts) << words << " in game " << int(type);
    }
  }
}

TEST(PartyRulesTest, Awards) {
  using enum AWARD;
  // The award is on the dart that completes the turn and is worked out again when a dart changes.
  // T20 T20 T20 is a TON80, but with the last bounced out 120 points remain, a LOWTON, and in
  // cricket 6 marks.
  const struct {
    const char* darts;
    AWARD zeroOne, cricket, bullHunter;
  } rows[]{
      {"T20 T20 T20", TON80, TON80, NONE},         {"DB DB DB", THREEINABLACK, THREEINABLACK, HATTRICK},
      {"SB SB SB", HATTRICK, HATTRICK, HATTRICK},  {"D16 D16 D16", THREEINABED, THREEINABED, NONE},
      {"T5 T5 T5", THREEINABED, NONE, NONE},       {"T20 T19 T18", HIGHTON, WHITEHORSE, NONE},
      {"T20 T19 T20", HIGHTON, MARK9, NONE},       {"T20 D20 S1", LOWTON, MARK5, NONE},
      {"S20 S20 T20", NONE, MARK5, NONE},          {"T20 T20 S1 back T20", TON80, TON80, NONE},
      {"T20 T20 T20 bounce", LOWTON, MARK6, NONE},
  };
  for (const auto& row : rows) {
    for (const auto& [type, award] : {std::pair(ZEROONE_501, row.zeroOne),
                                      {COUNTUP_STANDARD, row.zeroOne},
                                      {CRICKET_STCRICKET, row.cricket},
                                      {BULLHUNTER_2550, row.bullHunter}}) {
      Table table({2, type});
      table.Play(row.darts);
      EXPECT_EQ(table.darts.back().Award, award) << row.darts << " in game " << int(type);
    }
  }
  Table alone({1, ZEROONE_501});
  // Three T20 in a row, but over two turns: the first belongs to the turn before, and the new turn
  // has only two darts, so there is no award.
  alone.Play("S1 S1 T20 | T20 T20");
  EXPECT_EQ(alone.darts.back().Award, NONE);
}

TEST(PartyRulesTest, Suggestions) {
  // A suggestion uses no more darts than are left: 40 is reached with three singles, then with
  // two, then with 2x20 alone. 170 needs all three darts, so after one miss the list is empty.
  // Table keeps the last list it was sent, which is why "back" without a dart leaves it empty.
  const struct {
    GameSetting setting;
    const char *darts, *suggestion;
  } rows[]{
      {From(40), "|", "1x20 1x10 1x10"},
      {From(40), "MISS", "1x20 1x20"},
      {From(40), "MISS MISS", "2x20"},
      {From(40), "giveup", ""},
      {From(40), "MISS S5 back", "1x20 1x20"},
      {From(40), "MISS S5 bounce", "2x20"},
      {From(2), "|", ""},
      {From(25), "MISS MISS", "1x25"},
      {From(25, 2, Out::OPEN, In::OPEN, bull50), "MISS MISS", ""},
      {From(170, 2, Out::DOUBLE), "back", ""},
      {From(170, 2, Out::DOUBLE), "MISS back", "3x20 3x20 2x25"},
      {From(170, 2, Out::DOUBLE), "MISS", ""},
      {From(100, 2, Out::DOUBLE), "MISS", "2x25 2x25"},
      {From(100, 2, Out::DOUBLE), "MISS MISS", ""},
      {From(180, 2, Out::MASTER), "MISS", ""},
      {From(40, 2, Out::MASTER), "MISS MISS", "2x20"},
      {{1, COUNTUP_STANDARD}, "D20 | S5 S5 back", "1x20 1x10 1x10"},
  };
  for (const auto& row : rows) {
    Table table(row.setting);
    table.Play(row.darts);
    EXPECT_EQ(table.Suggestion(), row.suggestion) << row.darts;
  }
}

TEST(PartyRulesTest, WithoutTheDartThatBustThoseBeforeItCountAgain) {
  // A bust replaces the darts of the turn by three misses, yet the rule remembers what they were.
  // From 40, "S20 S5 T20 back" brings back 20 and 5 and leaves 15. After the change it is too
  // late: the three misses stay, and "back" does nothing for B.
  const struct {
    const char *words, *darts, *standing;
  } rows[]{
      {"T20 back", "", "40 40 A"},
      {"S20 T20 back", "20", "20 40 A"},
      {"S20 S5 T20 back", "20 5", "15 40 A"},
      {"S20 S5 T20 back back", "20", "20 40 A"},
      {"S20 S5 T20 back D5 back back back back", "", "40 40 A"},
      {"S20 S5 T20 back T20 back", "20 5", "15 40 A"},
      {"S20 T20 bounce", "20 Miss", "20 40 A"},
      {"S20 T20 bounce bounce D10", "20 Miss Miss", "20 40 A."},
      {"S20 S5 T20 bounce", "20 5 Miss", "15 40 A."},
      {"S20 T20 | back", "Miss! Miss! Miss!", "40 40 B"},
  };
  for (const auto& row : rows) {
    Table table(From(40, 2, Out::DOUBLE));
    table.Play(row.words);
    EXPECT_EQ(table.Darts(), row.darts) << row.words;
    EXPECT_EQ(table.Standing(), row.standing) << row.words;
  }
}

TEST(PartyRulesTest, TheEventsOfABustAndAChange) {
  Table table(From(40));
  // Thrown before the handlers are added, so that the list below holds only what the bust and the
  // change raise.
  table.Play("S20");
  QStringList events;
  auto& game = dynamic_cast<IZeroOne&>(*table.rule);
  game.AddZeroOneRecordEvent.Add([&](const Record& dart) { events << Table::Text(dart); });
  game.RemoveZeroOneRecordEvent.Add([&] { events << "remove"; });
  game.CrashDartsEvent.Add([&] { events << "bust"; });
  game.SuggesteDartEvent.Add([&](const QList<Dart>&) { events << "suggest"; });
  table.rule->ChangeEvent.Add([&](const QUuid& next, const Profile&) { events << table.Letter(next); });
  table.Play("T20 change");
  // The busting dart is announced first. Then both darts of the turn are removed and three misses
  // put in their place, and only after that comes the bust. The suggestion is for the next player
  // and precedes the change to B.
  EXPECT_EQ(events.join(' '), "T20! remove remove Miss! Miss! Miss! bust suggest B");
  table.Play("giveup");
  // Darts 0 to 2 are the misses of the bust and 3 to 5 those of B. B throws last in the round, so
  // his third dart already carries round 1.
  EXPECT_EQ(table.darts[4].Round, 0);
  EXPECT_EQ(table.darts[5].Round, 1);
}

TEST(PartyRulesTest, CricketRecordsTellTheMarks) {
  Table table({2, CRICKET_STCRICKET});
  table.Play("D20 T20");
  // With two darts thrown the turn isn't over, and Change refuses instead of giving up the third
  // dart.
  EXPECT_THROW(table.rule->Change(), std::runtime_error);
  table.Play("T14 | T20");
  // Hit, valid and total marks, then status and score. After D20 the T20 needs one mark to close,
  // so 1 of its 3 is valid and the other two score 2 x 20 = 40.
  QStringList records;
  for (const Record& dart : table.darts)
    records << QString::asprintf("%d/%d/%d %d %d", dart.HitMark, dart.ValidMark, dart.TotalMark, int(dart.Status), dart.Score);
  EXPECT_EQ(records.join(", "), "2/2/2 0 0, 3/1/5 1 40, 0/0/0 0 0, 3/3/3 2 0");
}

// Mostly at the high numbers and the bull, so that games are decided and don't only run out of rounds.
void RandomMove(IPartyArcher* archer, IPartyController& controller) {
  // Of 20 cases one takes back, one bounces out and one gives up. Five throw anywhere on the
  // board, eight from the double 15 upwards, and four at the upper end of the numbers.
  const int choice = Random::Below(20);
  if (choice == 0) return controller.Back();
  if (choice == 1) return controller.BounceOut();
  // Without an archer the player may not throw. The controller's two moves come before this line
  // because they are allowed then too.
  if (!archer) return;
  if (choice == 2) return archer->GiveUp();
  archer->Hit(LOCATION(Random::Between(choice < 8    ? 0
                                       : choice < 16 ? int(LOCATION::NUMBER_15_DOUBLE)
                                                     : 79,
                                       int(LOCATION::MISS))));
}

GameSetting RandomSetting(GAME_TYPE type) {
  // The handicap stays below 290, so a 301 starts at 12 or more and never meets the lower limit of
  // 2. ScoreAfter relies on that.
  return {Random::Between(1, 4), type, BULL(Random::Below(2)), In(Random::Below(3)), Out(Random::Below(3)), Random::Below(290)};
}

int ScoreAfter(const GameSetting& setting, int points) {
  // The score expected from the recorded points: a 301 with a handicap of 100 and 60 points leaves
  // 141. Count-up adds the handicap on top; cricket and bull hunter ignore it.
  if (setting.GameType == ZEROONE_301) return 301 - setting.PlayerYieldScore - points;
  return points + (setting.GameType == COUNTUP_STANDARD ? setting.PlayerYieldScore : 0);
}

class PartyRulesRandomTest : public AppTest, public testing::WithParamInterface<GAME_TYPE> {};

TEST_P(PartyRulesRandomTest, AThousandGamesEndAndAddUp) {
  for (int game = 0; game < 1000; ++game) {
    const GameSetting setting = RandomSetting(GetParam());
    Table table(setting);
    Game::IRule& rule = *table.rule;
    for (int move = 0; !rule.IsDone(); ++move) {
      // A game that doesn't end fails here instead of running forever.
      ASSERT_LT(move, 2000) << game;
      // Read before the move, because the move may change it.
      const bool isShotting = rule.ActiverStatus() == ACTIVER_STATUS::SHOTTING;
      RandomMove(isShotting ? &rule : nullptr, rule);
      // Changes only if the turn was over before the move and still is. So a finished turn gets
      // one more random move first, and a dart that was just taken back keeps the turn open.
      if (!isShotting && rule.ActiverStatus() == ACTIVER_STATUS::CHANGING) rule.Change();
    }
    // Everyone is placed, also those who didn't finish.
    ASSERT_EQ(rule.GetWinner().size(), setting.PlayerCount);
    for (int seat = 0; seat < setting.PlayerCount; ++seat) {
      // Adds up the records a client would have seen, after all removals and bounces, and compares
      // them with the score the rule keeps.
      ASSERT_EQ(table.rule->ScoreOf(seat), ScoreAfter(setting, table.darts.PointsOf(table.ids[seat]))) << game;
      ASSERT_GE(table.rule->ScoreOf(seat), 0) << game;
    }
  }
}

// Each client calls what it holds at any update, also what is about to be withdrawn.
TEST_P(PartyRulesRandomTest, AllClientsHoldTheSameGame) {
  for (int game = 0; game < 8; ++game) {
    Rig::PartyStand stand(Rig::Way::InProcess);
    const GameSetting setting = RandomSetting(GetParam());
    const auto party = stand.Gather(setting);
    party[0]->Get<IPriority>()->PlayGame();
    // The interfaces are fetched anew for each client at each update, as the move of one may
    // withdraw what another held. A client may have the controller without the archer, and
    // RandomMove takes null for that. The game is over when the rank interface appears.
    stand.Until([&] {
      for (const Rig::PartyClient* client : party) {
        if (auto* controller = client->Get<IPartyController>()) RandomMove(client->Get<IPartyArcher>(), *controller);
        if (auto* changer = client->Get<IPartyChanger>()) changer->Change();
      }
      return party[0]->Get<IRankInfomation>();
    });
    const QList<Rank> ranks = stand.Answer(party[0]->Get<IRankInfomation>()->GetRank());
    for (const Rig::PartyClient* client : party) EXPECT_TRUE(client->darts == party[0]->darts);
    // All players share one setting, so more points mean a better place in 301 too, where they
    // leave less. Equal points may stand in either order.
    EXPECT_TRUE(
        std::ranges::is_sorted(ranks, std::greater(), [&](const Rank& rank) { return party[0]->darts.PointsOf(rank.Id); }));
  }
}

// One game for each of the four interfaces that Table follows.
INSTANTIATE_TEST_SUITE_P(Each, PartyRulesRandomTest,
                         testing::Values(ZEROONE_301, CRICKET_STCRICKET, COUNTUP_STANDARD, BULLHUNTER_2550));

}  // namespace
