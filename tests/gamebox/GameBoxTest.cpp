/*
 * Compares the text that the GameBox setters return, and the frames they send, with expected bytes
 * in hex. A call with Now sends at once; one with Pooled only adds to the pool that EndPool sends,
 * so Pooled calls stand between BeginPool and EndPool. KitePacketController decides the form:
 * enabled, the pool leaves as one packet; disabled, in frames of up to three bodies; once it is
 * destroyed, sending answers an error. Sent gives what went out since it was last read, so each
 * read judges just the steps before it.
 */
#include "board/link/KitePacketController.h"
#include "diagnostics/uncalled/GameBoxOff.h"
#include "gamebox/GameBox.h"
#include "gamebox/GameBoxFixture.h"

using namespace GameBox;
using enum GameBox::Send;

namespace {

class GameBoxEncoder : public GameBoxFixture {};

TEST_F(GameBoxEncoder, SendsAndAnswersEachElementsFrame) {
  // The third byte counts what follows, 05 for one body and 0A for two; OffAll sent at once is the
  // exception with 01. A score's place is 12 plus ten times the player: player 2 gives 32, hex 20.
  // Sign and number sit one place below, a shoot mark above by its type: player 3 with type 7
  // gives 42 + 7 = 49, hex 31. The thousand is a plain 01 before the three digits, so 1999 ends in
  // 01 6F 6F 6F.
  const std::pair<QString (*)(), std::string> cases[] = {
      {[] { return OffAll(Now); }, "51 39 01 00 00 99 99 99"},
      {[] { return SetDouble(Now, true, false, true); }, "51 39 05 01 05 99 99 99"},
      {[] { return SetDouble(Now, false, true, false); }, "51 39 05 01 02 99 99 99"},
      {[] { return SetBull5050(Now, true); }, "51 39 05 02 01 99 99 99"},
      {[] { return SetShootIndex(Now, 0); }, "51 39 05 03 03 99 99 99"},
      {[] { return SetShootIndex(Now, 1); }, "51 39 05 03 00 99 99 99"},
      {[] { return SetShootIndex(Now, 2); }, "51 39 05 03 02 99 99 99"},
      {[] { return SetShootIndex(Now, 3); }, "51 39 05 03 01 99 99 99"},
      {[] { return SetShootIndex(Now, 4); }, "51 39 05 03 03 99 99 99"},
      {[] { return SetPlayerScore(Now, 1, 0); }, "51 39 05 16 00 00 00 3F"},
      {[] { return SetPlayerScore(Now, 2, 70); }, "51 39 05 20 00 00 27 3F"},
      {[] { return SetPlayerScore(Now, 3, 1001); }, "51 39 05 2A 01 3F 3F 06"},
      {[] { return SetPlayerScore(Now, 4, 1999); }, "51 39 05 34 01 6F 6F 6F"},
      {[] { return SetPlayerContext(Now, 2, "1st"); }, "51 39 05 20 00 06 49 78"},
      {[] { return SetPlayerContext(Now, 2, "I"); }, "51 39 05 20 00 00 00 0F"},
      {[] { return SetPlayerScoreOff(Now, 1); }, "51 39 05 16 00 00 00 00"},
      {[] { return SetPlayer(Now, 3, true, true); }, "51 39 05 29 01 4F 99 99"},
      {[] { return SetPlayerSignOff(Now, 4); }, "51 39 05 33 00 66 99 99"},
      {[] { return SetPlayerSignAndNumberOff(Now, 2); }, "51 39 05 1F 00 00 99 99"},
      {[] { return SetPlayerOffEx(2); }, "51 39 0A 1F 00 00 99 99 20 00 00 00 00"},
      {[] { return SetPlayerShoot(Now, 3, 7, 3); }, "51 39 05 31 07 99 99 99"},
      {[] { return SetPlayerShoot(Now, 1, 1, 4); }, "51 39 05 17 04 99 99 99"},
      {[] { return SetPlayerShootOff(Now, 4, 7); }, "51 39 05 3B 00 99 99 99"},
      {[] { return SetScoreType(Now, 1, u'-', u'z'); }, "51 39 05 0D 40 5A 99 99"},
      {[] { return SetSuggestOutType(Now, 2, u'0', u'2'); }, "51 39 05 0E 40 09 99 99"},
      {[] { return SetScoreTypeOff(Now, 7); }, "51 39 05 13 00 00 99 99"},
  };
  for (const auto& [call, frame] : cases) {
    EXPECT_EQ(call().toStdString(), frame);
    EXPECT_EQ(Sent(), frame);
  }
}

TEST_F(GameBoxEncoder, RefusesWhatTheAccessoryCannotShow) {
  // Cases with two wrong values pin the order of the checks: player 5 with score -1 is answered as
  // an index error, not as a score error.
  const std::pair<QString (*)(Send), std::string> cases[] = {
      {[](Send send) { return SetPlayerScore(send, 5, -1); }, "error: index fail!"},
      {[](Send send) { return SetPlayerScore(send, 1, -1); }, "error: score fail"},
      {[](Send send) { return SetPlayerScore(send, 1, 2000); }, "error: score fail"},
      {[](Send send) { return SetPlayerContext(send, 1, "ABCD"); }, "error: context too long"},
      {[](Send send) { return SetPlayerContext(send, 1, "A!"); }, "error: character fail!"},
      {[](Send send) { return SetScoreType(send, 1, u'A', u'あ'); }, "error: character fail!"},
      {[](Send send) { return SetSuggestOutType(send, 1, u' ', u'4'); }, "error: character fail!"},
      {[](Send send) { return SetScoreType(send, 8, u'A', u'B'); }, "error: index fail!"},
      {[](Send send) { return SetPlayer(send, 0, true, true); }, "error: index fail!"},
      {[](Send) { return SetPlayerOffEx(5); }, "error: index fail!"},
      {[](Send send) { return SetPlayerShoot(send, 0, 0, 5); }, "error: playerIndex fail!"},
      {[](Send send) { return SetPlayerShoot(send, 1, 8, 5); }, "error: scoreTypeIndex fail!"},
      {[](Send send) { return SetPlayerShoot(send, 1, 1, 5); }, "error: shootIndex fail!"},
  };
  BeginPool();
  for (const auto& [call, error] : cases) {
    EXPECT_EQ(call(Now).toStdString(), error);
    EXPECT_EQ(call(Pooled).toStdString(), error);
  }
  // The refused calls were made with Pooled too, so an empty Sent after EndPool shows that a
  // refusal leaves nothing in the pool.
  EndPool();
  EXPECT_EQ(Sent(), "");
}

TEST_F(GameBoxEncoder, PacketModeSendsThePoolInOnePacketAndKeepsIt) {
  BeginPool();
  EXPECT_EQ(OffAll(Pooled), "");
  SetPlayerScore(Pooled, 1, 301);
  EXPECT_EQ(Sent(), "");
  // EndPool doesn't empty the pool: the second round sends the same packet again. In this mode
  // each body keeps a head of its own.
  for (int time = 0; time < 2; ++time) {
    EXPECT_EQ(EndPool(), "");
    EXPECT_EQ(Sent(), "51 39 05 00 00 99 99 99 51 39 05 16 00 4F 3F 06");
  }
}

TEST_F(GameBoxEncoder, OtherBoardsGetThePoolThreeBodiesAtATime) {
  KitePacketController::Inst()->isEnable = false;
  BeginPool();
  EXPECT_EQ(EndPool(), "");
  // Four bodies split into three and one: 3 x 5 = 15 bytes give the count 0F, the last body 05.
  for (int slot = 1; slot <= 4; ++slot) SetScoreTypeOff(Pooled, slot);
  const std::string three = "51 39 0F 0D 00 00 99 99 0E 00 00 99 99 0F 00 00 99 99", rest = "51 39 05 10 00 00 99 99";
  EXPECT_EQ(EndPool().toStdString(), three + "\r\n" + rest + "\r\n");
  EXPECT_EQ(Sent(), three + "\n" + rest);
}

TEST_F(GameBoxEncoder, AnswersAnErrorWithoutAPacketController) {
  Destroy(KitePacketController::Inst());
  EXPECT_TRUE(OffAll(Now).startsWith("error:"));
  BeginPool();
  OffAll(Pooled);
  EXPECT_TRUE(EndPool().startsWith("error:"));
  EXPECT_EQ(Sent(), "");
}

TEST(GameBoxCharacters, EveryOneHasItsSegments) {
  QByteArray segments;
  for (const QChar character : QString("0123456789abcdefghijklmnopqrstuvwxyz -"))
    segments += char(MapAlphaNumberValue(character).value());
  EXPECT_EQ(segments.toHex().toStdString(), "3f065b4f666d7d277f6f777c395e79713d760f0e753837545c73673149783e1c7e646e5a0040");
}

}  // namespace
