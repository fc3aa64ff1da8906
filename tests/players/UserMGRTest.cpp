/*
 * Tests seats, partners, history, sign-out, partner requests and the photo queue, with the fixture
 * itself acting as the server. Requests are written into one list as text, and AskedAfter lets
 * time pass, returns the list and empties it, so an expectation covers just what was asked since
 * the last reading. Answers come only when a test calls the store or the photo queue itself.
 * Local, online and standalone seats are kept apart, which is why the same seat number can give
 * different users.
 */
#include "diagnostics/uncalled/UserQueries.h"
#include "engine/Service.h"
#include "players/PlayerServices.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {

// Stands for a server that notes what it is asked.
class UserMGRTest : public AppTest, public PlayersServer {
protected:
  // The residents must run before the store and the photos are fetched. Giving the main user uid 1
  // makes him somebody other than the guests, whose uids are negative. The signal is bound to the
  // owner, so Qt ends the connection when the fixture is destroyed.
  void SetUp() override {
    StartResidents();
    store = UserMGR::Inst();
    photos = UserPhotos::Inst();
    Service<PlayersServer>::Provide(&owner, this);
    store->mainUser()->uid = 1;
    QObject::connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, &owner, [this](qint64 uid) { photoEvents << uid; });
  }

  bool IsConnected() const override { return isConnected; }
  void RequestPlayerInfo(qint64 uid) override { asked << QString("info %1").arg(uid); }
  void TakeCachedPhoto(const QJsonObject& reply) override { asked << "cached " + reply["photo"].toString(); }
  void RequestPartnerRemoval(int slot) override { asked << QString("remove %1").arg(slot); }
  void AnswerPartnerRequest(qint64 uid, bool agrees) override { asked << QString(agrees ? "agree %1" : "refuse %1").arg(uid); }
  void RequestSignOut() override { asked << "sign out"; }
  // Only notes the request. The photo arrives, if at all, when a test calls UpdateUserPhoto.
  bool RequestPhoto(qint64 uid, qint64 photoId, int version) override {
    asked << QString("photo %1 %2 %3").arg(uid).arg(photoId).arg(version);
    return true;
  }

  // With 0 seconds no time is played, so only what was asked at once is returned.
  QString AskedAfter(double seconds) {
    if (seconds > 0) Play(QString("wait %1").arg(seconds));
    return std::exchange(asked, {}).join(", ");
  }
  // The main user holds slot 0, so the first partner added to a fresh store gets slot 1. A failed
  // ASSERT_TRUE leaves this helper, not the test that called it.
  void AddPartners(std::initializer_list<qint64> uids) {
    for (qint64 uid : uids) ASSERT_TRUE(store->AddPartner(uid, uid + 100, "Partner", "1"));
  }
  // Writes the uids of the seats in order, with a dot for an empty one, as in "-1 42 -3 .".
  // Another getter shows the online seats or the history in the same way.
  QString Seats(UserPtr (UserMGR::*get)(int) const = &UserMGR::GetPlayUser, int count = 4) const {
    QStringList uids;
    for (int seat = 0; seat < count; ++seat) uids << ((store->*get)(seat) ? QString::number((store->*get)(seat)->uid) : ".");
    return uids.join(' ');
  }

  QObject owner;
  UserMGR* store = nullptr;
  UserPhotos* photos = nullptr;
  bool isConnected = true;
  QStringList asked;
  QList<qint64> photoEvents;
};

}  // namespace

TEST_F(UserMGRTest, GuestsAreSeatedAtTheStartAndAllHavePictures) {
  AppMode::Inst()->SetStandalone(true);
  EXPECT_EQ(Seats(), "-1 -2 -3 -4");
  EXPECT_EQ(store->GetPlayUser(3)->nickName(), "Player 4");
  EXPECT_EQ(store->GetPartner(5)->nickName(), "Pig");
  // A character among the partners and a guest on a seat may share a uid, yet they are two
  // objects.
  EXPECT_NE(store->GetPartnerByUid(-2), store->GetPlayUserByUid(-2));
  for (int slot = 0; slot < 8; ++slot) EXPECT_FALSE(Pictures::Decode(store->GetPartner(slot)->bsPhoto).isNull()) << slot;
  for (int seat = 0; seat < 4; ++seat) EXPECT_FALSE(Pictures::Decode(store->GetPlayUser(seat)->bsPhoto).isNull()) << seat;

  AppMode::Inst()->SetStandalone(false);
  // The characters are partners in standalone mode only. Otherwise slot 0 is the main user.
  EXPECT_EQ(store->GetPartnerByUid(-2), nullptr);
  EXPECT_EQ(store->GetPartner(0), store->mainUser());
}

TEST_F(UserMGRTest, NumbersOutOfRangeAndUnknownUidsGiveNothing) {
  for (int index : {-1, 10, INT_MAX}) {
    EXPECT_FALSE(store->GetPlayUser(index) || store->GetOnlineUser(index) || store->GetPartner(index) ||
                 store->GetInfoGetHistoryPartner(index));
    EXPECT_FALSE(store->SetPlayUser(index, 1, true) || store->SetPlayUser(index, -1, false) ||
                 store->SetPartyUser(index, nullptr));
    // Both the seat and the partner slot are checked, so a bad number on either side refuses the
    // call.
    EXPECT_FALSE(store->SetLocalUser(index, 0) || store->SetLocalUser(0, index) || store->SetStandaloneLocalUser(0, index));
  }
  EXPECT_FALSE(store->GetPlayUserByUid(9) || Uncalled::GetOnlinePlayUserByUid(9));
  EXPECT_EQ(store->FindPlayUserByUid(9), -1);
}

TEST_F(UserMGRTest, SeatingByUid) {
  AddPartners({42});
  // 43 is no partner and can't be seated locally. Seating 42 a second time in the same seat is
  // refused too, as nothing changes.
  EXPECT_FALSE(store->SetPlayUser(1, 43, false));
  EXPECT_TRUE(store->SetPlayUser(1, 42, false));
  EXPECT_FALSE(store->SetPlayUser(1, 42, false));
  // Uid 0 empties the seat, which shows as the dot in the local seats below.
  EXPECT_TRUE(store->SetPlayUser(3, 0, false));
  AppMode::Inst()->SetStandalone(true);
  // Standalone seats allow the same character twice: -3 now sits in seats 0 and 2.
  EXPECT_TRUE(store->SetPlayUser(0, -3, false));
  EXPECT_FALSE(store->SetPlayUser(2, -5, false));
  EXPECT_EQ(Seats(), "-3 -2 -3 -4");
  EXPECT_EQ(Seats(&UserMGR::GetLocalUser), "-1 42 -3 .");

  // Online, a stranger is seated as well, and repeating it succeeds. His details are asked for
  // once, while 42 and 1 are already known and need no request.
  for (auto [seat, uid] : {std::pair(0, 99), {0, 99}, {1, 42}, {2, 1}}) EXPECT_TRUE(store->SetPlayUser(seat, uid, true));
  EXPECT_EQ(AskedAfter(0), "info 99");
  EXPECT_EQ(store->GetOnlineUser(1), store->GetPartnerByUid(42));
  EXPECT_EQ(store->GetOnlineUser(2), store->mainUser());
}

TEST_F(UserMGRTest, PartnersSwapSeatsReplaceRobotsAndLeaveTheirSeatToAGuest) {
  AddPartners({42, 43});
  store->GetLocalUser(3)->isAI = true;
  store->SetLocalUser(3, 1);
  // The partner took the robot's seat, and the guest who belongs there is an ordinary one again.
  EXPECT_FALSE(store->GetDefaultLocalUser(3)->isAI);
  // 42 moves from seat 3 to seat 0, and guest -1, who sat there, goes to seat 3 in exchange.
  store->SetLocalUser(0, 1);
  store->SetLocalUser(1, 2);
  EXPECT_EQ(Seats(), "42 43 -3 -1");

  // Seat 0 can't get -1 back, since he now sits in seat 3, so the free guest -2 takes it. Removing
  // 77, who is no partner, changes nothing.
  store->RemovePartner(42);
  store->RemovePartner(77);
  EXPECT_EQ(Seats(), "-2 43 -3 -1");
  // The gap in slot 1 comes before 43 in slot 2, so the whole list must be searched for a
  // duplicate before the gap is filled.
  EXPECT_FALSE(store->AddPartner(43, 0, "Twice, into the gap", "1"));
  // The first of the six fills the gap in slot 1 and the others take slots 3 to 7. With the main
  // user all eight slots are then full.
  AddPartners({2, 3, 4, 5, 6, 7});
  EXPECT_EQ(store->GetPartner(1)->uid, 2);
  EXPECT_FALSE(store->AddPartner(8, 0, "One too many", "1"));
}

TEST_F(UserMGRTest, TheHistoryIsSortedNewestFirstAndFollowsPresence) {
  store->AddHistoryPartner(2, 0, "", "3", "2019/01/02 10:00:00");
  store->AddHistoryPartner(3, 0, "", "0", "");
  store->AddHistoryPartner(4, 0, "", "0", "2019/03/01 09:00:00");
  store->AddHistoryPartner(5, 0, "", "0", "2019/01/02 10:00:00");
  store->sortPartnerHistory();
  // 2 and 5 have the same time and keep the order in which they were added. An entry without a
  // time goes last.
  EXPECT_EQ(Seats(&UserMGR::GetInfoGetHistoryPartner, 5), "4 2 5 3 .");

  const UserPtr user = store->GetInfoGetHistoryPartner(1);
  EXPECT_FALSE(user->isOnline);
  store->UpdateParterStatus(2, 2);
  store->UpdateParterStatus(2, 5);
  // The pointer was fetched before the updates, so the store must change the same object and not
  // replace it.
  EXPECT_TRUE(user->isOnline && user->isInGame);
}

TEST_F(UserMGRTest, DetailsAreAppliedWholeOrNotAtAll) {
  AddPartners({42});
  store->SetPlayUser(0, 42, true);
  const UserPtr user = store->GetPartnerByUid(42);
  const QJsonObject reply{{"uid", "42"}, {"name", ""},   {"PPD", "20.5"},    {"MPR", 2},
                          {"Rating", 7}, {"photoId", 9}, {"photoVersion", 3}};
  // Inserting an undefined value removes the member from a QJsonObject, so the first case is a
  // reply without Rating. In the others a number is unreadable.
  for (const auto& [member, value] :
       {std::pair("Rating", QJsonValue(QJsonValue::Undefined)), {"MPR", "high"}, {"coin", "many"}}) {
    QJsonObject damaged = reply;
    damaged.insert(member, value);
    EXPECT_FALSE(store->UpdatePlayerInfo(damaged)) << member;
  }
  // PPD was readable in each damaged reply, so a value of 0 shows that nothing was applied
  // halfway.
  EXPECT_EQ(user->PPD, 0);

  EXPECT_TRUE(store->UpdatePlayerInfo(reply));
  // An empty name becomes Guest, and the country and animation that the reply lacks get their
  // defaults.
  EXPECT_EQ(std::tuple(user->nickName(), user->PPD, user->country, user->InGameAnimation()),
            std::tuple("Guest", 20.5f, "Vyd", "AnimFancy"));
  EXPECT_EQ(AskedAfter(0), "photo 42 9 3");
  // Once he has a photo, the same reply asks for none.
  user->SetPhoto("x");
  store->UpdatePlayerInfo(reply);
  EXPECT_EQ(AskedAfter(0), "");
}

TEST_F(UserMGRTest, SignOutWaitsForThePartnersToGoAndMakesNewGuests) {
  UserFile::SaveAutoLoginInfo({"2", "emma", "secret", 1});
  AddPartners({42, 43});
  store->AddHistoryPartner(42, 1, "Emma", "0", "2026/01/02 03:04:05");
  store->SetLocalUser(0, 0);
  store->SetPlayUser(0, 1, true);
  // Held to show at the end that sign-out puts a new guest on the seat.
  const UserPtr formerGuest = store->GetLocalUser(1);

  store->DoLogout(false);
  // Partnerships are ended one at a time: slot 2 is not asked for until 42 is gone, and the
  // sign-out follows the last removal.
  EXPECT_EQ(AskedAfter(0.1), "remove 1");
  store->RemovePartner(42);
  EXPECT_EQ(AskedAfter(2), "remove 2");
  store->RemovePartner(43);
  EXPECT_EQ(AskedAfter(0.3), "sign out");

  UserFile::AutoLoginInfo info;
  EXPECT_TRUE(store->isLogout);
  EXPECT_FALSE(UserFile::LoadAutoLoginInfo(info));
  EXPECT_EQ(store->GetInfoGetHistoryPartner(0), nullptr);
  EXPECT_EQ(Seats(), "-1 -2 -3 -4");
  // The online seats are left alone by the sign-out, unlike the local ones.
  EXPECT_EQ(Seats(&UserMGR::GetOnlineUser), "1 . . .");
  EXPECT_NE(store->GetLocalUser(1), formerGuest);
}

TEST_F(UserMGRTest, AQuitEndsNoPartnership) {
  AddPartners({42});
  store->DoLogout(true);
  EXPECT_EQ(AskedAfter(1), "sign out");
}

TEST_F(UserMGRTest, SignOutGoesOnWhenTheServerIsSilentOrGone) {
  AddPartners({42});
  store->DoLogout(false);
  // An unanswered removal holds the sign-out back for about five seconds, then it goes on without
  // the answer.
  EXPECT_EQ(AskedAfter(4.9), "remove 1");
  EXPECT_EQ(AskedAfter(0.5), "sign out");
  AppMode::Inst()->SetStandalone(false);  // the app has begun anew as the local guest, who has characters for partners
  EXPECT_EQ(store->GetPartner(1), nullptr);

  AddPartners({42});
  isConnected = store->isLogout = false;
  store->DoLogout(false);
  Play("wait 0.2");
  // Without a connection there is nobody to wait for, so the sign-out is done within 0.2 seconds.
  EXPECT_TRUE(store->isLogout);
}

TEST_F(UserMGRTest, HalfAnHourWithoutActionEndsThePartnerships) {
  AddPartners({42});
  // No action has been noted yet, so even 1900 seconds end nothing. The half hour counts from the
  // latest noted action: the second one, after 1000 seconds, starts the 1800 seconds anew.
  EXPECT_EQ(AskedAfter(1900), "");
  store->UpdatePartnerActionTime();
  EXPECT_EQ(AskedAfter(1000), "");
  store->UpdatePartnerActionTime();
  EXPECT_EQ(AskedAfter(1799), "");
  EXPECT_EQ(AskedAfter(10), "remove 1");
  EXPECT_EQ(AskedAfter(1780), "");
}

TEST_F(UserMGRTest, APartnerRequestIsAnsweredAsTheUserChooses) {
  store->DoShowPartnerRequest(42, "Emma");
  store->DoShowPartnerRequest(43, "Alex");
  Play("wait 1");
  // The second request waits until the first box is answered, so the box still names Emma.
  EXPECT_EQ(MessageBox::OnScreen()->message, "Emma would like to be your partner.");
  Play("tap SUBMIT ; wait 1 ; tap CANCEL");
  EXPECT_EQ(AskedAfter(1), "agree 42, refuse 43");

  // Three requests from the same person make one box and one answer.
  for (int press = 0; press < 3; ++press) store->DoShowPartnerRequest(44, "Sam");
  Play("wait 1 ; tap SUBMIT ; wait 1 ; expect-shown messageBox no");
  EXPECT_EQ(AskedAfter(1), "agree 44");
}

TEST_F(UserMGRTest, PhotosAreFetchedOneAtATime) {
  bool isHeld = false;
  photos->DoDownloadUserPhoto(7, 70, [&] { isHeld = true; });
  // Returns empty because the photo isn't held yet, but puts it in the queue behind 7.
  EXPECT_TRUE(photos->GetOrDownloadUserPhoto(8, 80).isEmpty());
  EXPECT_EQ(AskedAfter(3.5), "photo 7 70 0");
  photos->UpdateUserPhoto(7, 70, "0102");
  EXPECT_EQ(photoEvents, QList<qint64>{7});
  EXPECT_EQ(photos->HeldPhoto(7), "\x01\x02");
  // The next request keeps a distance from the last photo: nothing goes out in the first second, 8
  // is asked for in the next. The callback has run by then.
  EXPECT_EQ(AskedAfter(1), "");
  EXPECT_TRUE(isHeld);
  EXPECT_EQ(AskedAfter(1), "photo 8 80 0");
}

TEST_F(UserMGRTest, APhotoThatIsWantedByManyIsFetchedOnce) {
  for (int screen = 0; screen < 5; ++screen) photos->GetOrDownloadUserPhoto(8, 80);
  photos->GetOrDownloadUserPhoto(9, 90);
  EXPECT_EQ(AskedAfter(1.5), "photo 8 80 0");
  photos->UpdateUserPhoto(8, 80, "01");
  EXPECT_EQ(AskedAfter(3), "photo 9 90 0");
}

TEST_F(UserMGRTest, APhotoThatNeverComesHoldsUpNoOther) {
  for (qint64 uid : {7, 8, 9}) photos->DoDownloadUserPhoto(uid, uid * 10);
  // 7 gets no answer and blocks the queue for more than ten seconds, after which 8 has its turn.
  EXPECT_EQ(AskedAfter(10.5), "photo 7 70 0");
  EXPECT_EQ(AskedAfter(3), "photo 8 80 0");
  // A failure reported for 7 comes too late to count. It must not end the wait for 8, the one now
  // being fetched.
  photos->OnPhotoFailed(7);
  EXPECT_EQ(AskedAfter(1), "");
  photos->OnPhotoFailed(8);
  EXPECT_EQ(AskedAfter(20), "photo 9 90 0");

  // A photo that arrives after its time is still kept, and the queue is free for 6.
  photos->UpdateUserPhoto(7, 70, "01");
  EXPECT_EQ(photos->HeldPhoto(7), "\x01");
  photos->DoDownloadUserPhoto(6, 60);
  EXPECT_EQ(AskedAfter(1.5), "photo 6 60 0");
}

TEST_F(UserMGRTest, DefaultAndCachedPhotosNeedNoRequest) {
  AddPartners({42});
  // Photo id 0 stands for the guest picture, which is at hand.
  photos->DoDownloadUserPhoto(42, 0);
  EXPECT_TRUE(photos->HeldPhoto(42) == Portraits::Jpeg(Portraits::guest));
  // The saved message matches the wanted photo id, so it is handed over as if the server had just
  // sent it.
  UserFile::SaveNetMsg(42, "userPhoto", "PhotoID(5)_Type(0)_Slot(0)_Version(0)", {{"photo", "AB"}});
  photos->DoDownloadUserPhoto(42, 5);
  EXPECT_EQ(AskedAfter(3), "cached AB");

  store->SetPlayUser(0, 1, true);
  photos->UpdateUserPhoto(1, 10, "01");
  // User 1 is both the main user and in an online seat, yet the photo is announced once.
  EXPECT_EQ(photoEvents, QList<qint64>{1});
}
