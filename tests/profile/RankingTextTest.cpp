/*
 * Feeds hand-made texts to RankingText::Read and compares the answer, a Game, a Match or neither,
 * with a short line of words. GameOf writes the text of a game for given names, and Opens turns
 * what was read into such a line, so that one table can hold readable pairs of text and
 * expectation. A second test checks the fields of a record that this line leaves out.
 */
#include <gtest/gtest.h>
#include "profile/past/RankingText.h"
#include "support/Printers.h"

namespace {

using namespace RankingText;

QString Names(const QList<Player>& players) {
  QStringList names;
  for (const Player& player : players) names << player.name;
  return names.join('|');
}

// Legs read as type>winning side, with sides counted from 0: "1>1" is a leg of type 1 won by the
// second side, and -1 means that the winner is on neither.
QString Opens(const QString& text) {
  const Result result = Read(text);
  if (const Game* game = std::get_if<Game>(&result)) return game->title + (game->is2v2 ? " teams " : " ") + Names(game->players);
  const Match* match = std::get_if<Match>(&result);
  if (!match) return "nothing";
  QString words =
      QString("%1 %2:%3 %4").arg(Names(match->sides[0])).arg(match->scores[0]).arg(match->scores[1]).arg(Names(match->sides[1]));
  for (const Leg& leg : match->legs) words += QString(" %1>%2").arg(int(leg.gameType)).arg(leg.winningSide);
  return words;
}

// is2v2 is a number because 2 must not count as teams. Of five names the first four are kept.
QString GameOf(const QStringList& names, int is2v2 = 0) {
  QString text = QString("GameName=501\nPlayerCount=%1\n2vs2=%2\n").arg(names.size()).arg(is2v2);
  for (const QString& name : names)
    text += "@\nUID=5000000001\nName=" + name + "\nPhotoID=7\n--- Main ---\nPPD=20.00\nCheckout=40\n--- Award ---\nTon80=2\n";
  return text;
}

TEST(RankingTextTest, EachTextOpensWhatItTells) {
  const QString single = "uids=5000000001,9294967297\nvs=2,1\n";  // alike in their lower 32 bits
  const QString two = "player1=5000000001,7,1,2,3,gamer\nplayer2=9294967297,8,1,2,3,a,b=c@\n";
  const QString four = "player1=1,0,0,0,0,A\nplayer2=2,0,0,0,0,B\nplayer3=3,0,0,0,0,C\nplayer4=4,0,0,0,0,D\n";
  // A leg line begins with its type and a winner: with uids 1 to 4, game1=1,3,4,1,2 is won by uid
  // 3, hence side 1. Bad leg lines and surplus players cost a match nothing, but a cut or missing
  // player line leaves nothing to open.
  const std::pair<QString, QString> cases[] = {
      {GameOf({"Ann"}), "501 Ann"},
      {GameOf({"a@b", "@"}), "501 a@b|@"},
      {GameOf({"x=y", "uids", "game, set"}), "501 x=y|uids|game, set"},
      {GameOf({"A", "B", "C", "D"}, 1), "501 teams A|B|C|D"},
      {GameOf({"A", "B", "C", "D", "E"}, 2), "501 A|B|C|D"},
      {GameOf({}), "nothing"},
      {GameOf({"Ann"}) + "@\nUID=12\nNa", "nothing"},
      {GameOf({"Ann"}).replace("UID=5", "UID=x"), "nothing"},
      {single + two + "game1=1,9294967297,5000000001\ngame2=7,5000000001\ngame3=13,5\n", "gamer 2:1 a,b=c@ 1>1 7>0 13>-1"},
      {single + two + "player3=1,1,1,1,1,third\ngame1=999,5000000001\ngame2=-1,1\ngame3=\ngam", "gamer 2:1 a,b=c@"},
      {"uids=1,2,3,4,5\nvs=0,2,9\n" + four + "game1=1,3,4,1,2\ngame2=1,2\n", "A|B 0:2 C|D 1>1 1>0"},
      {single + "player1=5000000001,7,1,2,3,Ann\nplayer2=92", "nothing"},
      {single, "nothing"},
      {"uids=1,2\nvs=1", "nothing"},
      {"uids=1", "nothing"},
      {"no text of ours\n\n\n@\n", "nothing"},
      {"", "nothing"},
  };
  for (const auto& [text, opens] : cases) EXPECT_EQ(Opens(text), opens) << qPrintable(text);
}

TEST(RankingTextTest, ARecordHasItsScoresAndAwardsInOrder) {
  const Player player = std::get<Game>(Read(GameOf({"Ann"}))).players[0];
  EXPECT_EQ(player.uid, 5'000'000'001);
  EXPECT_EQ(player.photoId, 7);
  EXPECT_EQ(player.scores, Entries({{"PPD", "20.00"}, {"Checkout", "40"}}));
  EXPECT_EQ(player.awards, Entries({{"Ton80", "2"}}));
}

}  // namespace
