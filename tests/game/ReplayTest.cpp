/*
 * Plays whole games, feeds their result messages to the replay, and checks that the replay ends
 * alike and leaves neither files nor sent results behind. The fixture takes the place of the room
 * link and counts results instead of sending them. The order matters: result, files and count are
 * taken after the real game's ranking and before the replay starts, since the replay runs through
 * the same manager. A second test gives the replay messages that it must refuse.
 */
#include <QClipboard>
#include <QDirIterator>
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "game/framework/RoomLink.h"
#include "game/framework/replay/GameHistoryMGR.h"
#include "net/results/GameOverMessage.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/GameTest.h"

class ReplayTest : public GameTest, public RoomLink {
protected:
  void DoGameOver() override { ++resultsSent; }
  // A result that is taken back lowers the count again, so resultsSent holds the results that
  // still stand.
  void TakeGameOverBack() override { --resultsSent; }

  static QString Message(const QJsonObject& body) {
    return QJsonDocument(QJsonObject{{"methodName", "gameOver_C2S"}, {"paramObject", body}}).toJson();
  }
  // Maps each file's path to its bytes. Preferences are saved first, as values still in memory
  // would otherwise show up later as a difference that the replay hasn't made. Videos are left
  // out.
  static QMap<QString, QByteArray> Stored() {
    Preferences::Save();
    QMap<QString, QByteArray> files;
    for (QDirIterator found(Files::DataFolder(), QDir::Files, QDirIterator::Subdirectories); found.hasNext();)
      if (const QString file = found.next(); !file.endsWith(".mp4")) files[file] = *Files::Read(file);
    return files;
  }

  int resultsSent = 0;
};

TEST_F(ReplayTest, EndsAsTheGameDidAndLeavesNoTrace) {
  QObject owner;
  Service<RoomLink>::Provide(&owner, this);
  Play("board Tern");
  const std::pair<const char*, const char*> games[] = {
      {"ZEROONE_301 swap=0,1", "T20 T20 T20 | S5 MISS S1 | T20 T20 T20 | T19 | T20 T20 S1"},
      {"ZEROONE_301 players=2v2", "T20 T20 T20 | S1 S2 S3 | T20 S20 S1 | S7 BOUNCE S4 | D20"},
      {"CRICKET_STCRICKET", "T20 T19 T18 | S20 D17 T17 | T17 T16 T15 | S1 | T20 DB SB"}};
  for (const auto& [settings, darts] : games) {
    StartGame(settings);
    Throw(darts);
    WaitForRanking();
    Play("wait 2");
    const QJsonObject result = GameOverMessage::MakeC2SData(GameOverKind::Game);
    const auto stored = Stored();
    const int sent = resultsSent;

    SceneChanger::ToScene("Diagnostics/GameHistoryMGR");
    Play("until jsonGameOver ; wait 0.5 ; tap jsonGameOver");
    // White space before a JSON text is allowed, so the 40,000 spaces only make it long.
    QGuiApplication::clipboard()->setText(Message(result).prepend(QString(40'000, ' ')));  // as long as a long game's
    // Goes to the item that has the focus, so the tap on the input field has to come first.
    QMetaObject::invokeMethod(Scenes::Get().Root()->window()->activeFocusItem(), "paste");
    Play("tap ReplayJsonGameOver");
    ASSERT_TRUE(GameHistoryMGR::isRePlay()) << settings;
    // isStartGame turns false when the replayed game is over; only then can its ranking be
    // awaited.
    ASSERT_TRUE(pilot.WaitFor([] { return !Manager().isStartGame(); }, 300)) << settings;
    WaitForRanking();
    Play("wait 2");
    const QJsonObject again = GameOverMessage::MakeC2SData(GameOverKind::Game);
    // Only these members are compared: the records with their darts, the order of the players and
    // the ranking.
    for (const char* member : {"recordList", "orderUids", "rank"}) EXPECT_EQ(again[member], result[member]) << settings;
    Play("key return ; dart OK ; wait 2");
    EXPECT_FALSE(Manager().isStartGame());
    const auto now = Stored();
    // stored is const, so [] gives an empty array for a path that it lacks, and a new file with
    // anything in it fails here. The comparison sits inside EXPECT_TRUE to keep whole files out of
    // the message.
    for (const QString& file : now.keys()) EXPECT_TRUE(now[file] == stored[file]) << qPrintable(file);
    EXPECT_EQ(resultsSent, sent);
  }
  // One result for each of the three games played, and none for their replays.
  EXPECT_EQ(resultsSent, 3);
}

TEST_F(ReplayTest, RefusesWhatIsNoResult) {
  const auto result = [](const char* order, const char* record) {
    return QString(R"({"methodName": "gameOver_C2S", "paramObject": {"orderUids": %1, "recordList": [%2]}})").arg(order, record);
  };
  // A text of the wrong kind or an unknown game type brings one box. A message that gets as far as
  // its players and darts and fails there brings two: no players, an order that names 8 where the
  // record has 7, a type that is no number, or a bad key code.
  const std::pair<QString, const char*> cases[] = {
      {"no JSON", "Fail"},
      {R"({"methodName": "shoot_C2S", "paramObject": {}})", "Fail"},
      {result("[7]", R"({"uid": 7, "GameType": 999, "roundList": []})"), "Fail"},
      {result("[]", ""), "Parser History Error|Fail"},
      {result("[8]", R"({"uid": 7, "GameType": 1, "roundList": []})"), "Parser History Error|Fail"},
      {result("[7]", R"({"uid": 7, "GameType": "x", "roundList": []})"), "Parser History Error|Fail"},
      {result("[7]", R"({"uid": 7, "GameType": 1, "roundList": [{"shootList": [{"keyCode": "e3ff"}]}]})"),
       "Parser History Error|Fail"}};
  for (const auto& [text, boxes] : cases) {
    GameHistoryMGR::Inst()->Replay(text);
    QStringList titles;
    // Removing a box makes way for the next, so the titles are gathered in the order shown, and no
    // box is left over for the next case.
    for (; MessageBox::OnScreen(); MessageBox::Remove(MessageBox::OnScreen())) titles << MessageBox::OnScreen()->title;
    EXPECT_EQ(titles.join('|'), boxes) << text.toStdString();
    EXPECT_FALSE(Manager().isStartGame());
  }
}
