/*
 * Checks a party slot against a faked account: whose records it holds, what its events tell, and
 * what a sign-out leaves behind. The fixture starts the residents before each test, and Slot()
 * looks slot 2 up afresh at each call. Signing a second account in to the same slot shows whether
 * anything of the first one lingers.
 */
#include "party/FakeAccount.h"
#include "party/protocol/login/ProfileClient.h"
#include "party/protocol/login/SignInRun.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {

class PartySlotsTest : public AppTest {
protected:
  PartySlotsTest() { StartResidents(); }
  static LocalPlayerInfomation& Slot() { return *PartySlots::FindLocalPlayerInfomation(2); }

  const Data::Profile ann{.NickName = "Ann", .Mail = "ann@x.y"};
};

TEST_F(PartySlotsTest, RecordsBelongToOneAccount) {
  const auto account = FakeAccount::SignIn(2, ann, QList<Data::GameRecord>(3));
  QList<int> told;
  Slot().RecordChangedEvent.Add([&](int index) { told << index; });
  EXPECT_FALSE(Slot().GameRecords());
  Slot().QueryRecords();
  EXPECT_EQ(told, QList{2});

  Slot().SetRecordsSorting(GAME_RECORD_TYPE::SCOREBOARD);
  EXPECT_EQ(Slot().Profile().RecordsSorting, GAME_RECORD_TYPE::SCOREBOARD);
  EXPECT_EQ(Slot().GameRecords().value().size(), 3);

  // Whoever hears of the new profile must already find the former account's records gone.
  Slot().ProfileChangedEvent.Add([&](int) { EXPECT_FALSE(Slot().GameRecords()); });
  FakeAccount::SignIn(2, {.NickName = "Bob", .Mail = "bob@x.y"});
  // The first account still speaks after the second has taken the slot; neither call may change
  // the profile or raise the record event again.
  account->QueryAllGameRecords();
  account->SetBackground("late");
  EXPECT_EQ(Slot().Profile().NickName, "Bob");
  EXPECT_EQ(told, QList{2});
}

TEST_F(PartySlotsTest, ASignOutIsToldAndEndsTheServices) {
  Slot().Logout();
  EXPECT_FALSE(MessageBox::OnScreen());
  const auto account = FakeAccount::SignIn(2, ann);
  EXPECT_TRUE(Slot().UploadRecords({}).Get());
  Slot().Logout();
  EXPECT_EQ(MessageBox::OnScreen()->message, "Player [Ann] is signed out.");
  // Slots count from 0 and these names from 1, so slot 2 falls back to "Player 3".
  EXPECT_EQ(Slot().Profile().NickName, "Player 3");
  EXPECT_FALSE(Slot().UploadRecords({}).Get());
  EXPECT_EQ(account->records.size(), 1);
}

TEST_F(PartySlotsTest, TheUsersAreReadyButRestWhileNobodySignsIn) {
  EXPECT_FALSE(ProfileClient::FindUser(8));
  EXPECT_FALSE(ProfileClient::FindUser(-1));
  EXPECT_NE(ProfileClient::FindAgent(0), ProfileClient::FindAgent(7));
  EXPECT_TRUE(ProfileClient::FindRun(7)->IsAtRest());
  EXPECT_FALSE(ProfileClient::Inst()->IsTicking());
}

}  // namespace
