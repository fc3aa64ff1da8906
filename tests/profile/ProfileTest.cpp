/*
 * Drives the profile screen, its edit form and the nickname editor through the pilot's script,
 * first against a test server and at the end with local games alone. A test prepares the server's
 * accounts, results and answers, opens the screen, then compares what is shown, what was asked and
 * what was stored. Answers can be late, missing or refused, and much of the code checks that such
 * an answer reaches neither the wrong player nor the wrong account. Reading the list of received
 * messages empties it, so the order of those readings matters.
 */
#include "net/OnlineTest.h"
#include "net/QvNetworkController.h"
#include "net/profile/ProfileQueries.h"
#include "players/AGSDHandler.h"
#include "players/Countries.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "profile/form/PlayerProfileEditController2.h"
#include "profile/panels/Panels.h"
#include "profile/screen/ProfileState.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

QJsonObject Json(const QByteArray& text) { return QJsonDocument::fromJson(text).object(); }

// The rate comes as a fraction, as text or number. Without games, or when it is unreadable, a dash
// is shown instead of 0%, and a rate above 1 is held at 100%.
TEST(ProfilePanelsTest, AWinRateIsAPercentageOfGamesPlayed) {
  const std::pair<QByteArray, QString> cases[] = {{R"({"WinRate":"0.333333","TotalGame":3})", "33.33%"},
                                                  {R"({"WinRate":0,"TotalGame":0})", "–"},
                                                  {R"({"WinRate":7,"TotalGame":1})", "100.00%"},
                                                  {R"({"WinRate":"many"})", "–"}};
  for (const auto& [answer, shown] : cases)
    EXPECT_EQ(PlayerProfileAwardHandler::FromAnswer(Json(answer)).Texts()["winRate"].toString(), shown);
}

TEST(ProfilePanelsTest, TheAxisHoldsTheHighestValue) {
  using namespace PlayerProfileDetailHandler;
  // Up to 1251, five steps reach the highest value: 5 x 5 holds 25, but 25.01 needs steps of 6,
  // and 1251 needs 300. Beyond that the step stops at ten million. The unreadable PPD of the first
  // entry is passed over.
  for (const auto& [highest, step] :
       {std::pair{0.0, 1}, {4.2, 1}, {25.0, 5}, {25.01, 6}, {60.0, 15}, {1251.0, 300}, {1e30, 10'000'000}})
    EXPECT_EQ(Plot({QJsonObject{{"PPD", "x"}}, QJsonObject{{"PPD", highest}}}, PPD).IntervalNum, step) << highest;
}

TEST(ProfileFormTest, ReadsCountriesAndBirthdaysAsTheyAreWritten) {
  // A country may come as its number or its name, with a hyphen or underscore for the space.
  // Unknown names and numbers out of range give 0, the same value as Vyd.
  for (const auto& [text, value] :
       {std::pair{"105", 105}, {"Japan", 50}, {"Costa-Rica", 21}, {"HONG_KONG", 40}, {"Vyd", 0}, {"122", 0}, {"-1", 0}, {"", 0}})
    EXPECT_EQ(Countries::ValueOf(text), value) << text;
  for (const char* text : {"1990-05-17", "1990/5/17", "1990//05//17", "1990 5 17", "1990-05-17 00:00:00", "1990-05-17T10:00"})
    EXPECT_EQ(PlayerProfileEditController2::ReadBirthday(text), QDate(1990, 5, 17)) << text;
  // The last one has a year, a month and a time. The hour 10 must not be taken for the day.
  for (const char* text : {"", "soon", "1990-5", "1990-2-30", "17.5.1990", "1990-5 10:00"})
    EXPECT_FALSE(PlayerProfileEditController2::ReadBirthday(text).isValid()) << text;
}

// Signs Ann in through OnlineTest and adds the steps that the tests share: opening the screen or
// the form, answering a box and counting requests.
class ProfileTest : public OnlineTest {
protected:
  // Reading the server's list here throws away what was asked before, so Asked counts from the
  // moment the profile opens.
  void Open() { Play("wait 0.5 ; server got ; tap players ; until profile ; wait 0.5"); }
  void OpenForm() {
    Open();
    Play("tap edit ; until editProfile ; wait 0.5");
  }
  // Confirms the box as well, and waits until it has gone, so a test can go on tapping behind it.
  void ExpectBox(const QString& message) {
    pilot.WaitUntil("messageBox", 15);
    EXPECT_EQ(MessageBox::OnScreen()->message, message);
    Play("wait 0.5 ; tap CONFIRM ; wait 0.5");
  }
  void ExpectBox(int text) { ExpectBox(LocalizationHelper::Text(text)); }
  void ExpectNotice(int text) { EXPECT_EQ(Play("text profile/notice"), LocalizationHelper::Text(text)); }
  QString Shown(const char* field) { return State().value("profile")[field].toString(); }
  // Counts the messages of that name received since the last reading, and empties the list.
  int Asked(const QString& message) { return int(Play("server got " + message).count("_C2S")); }
  bool CanSave() { return pilot.Find("save")->isEnabled(); }
  static Rig::Account& Account() { return *PilotServer::Get().records.Find(Ann()); }

  // A won 501, as a phone reports it.
  static void AddGame(qint64 uid, double ppd, const QString& rankResult = {}) {
    // All these games have the same date, so the one added last is the newest, day0 on the screen.
    const QJsonObject record{{"uid", uid}, {"GameTitle", 1}, {"isFinished", 1}, {"PPD", ppd}, {"totalShootCount", 30}};
    PilotServer::Get().records.results << QJsonObject{{"date", "2026/12/14 20:15:00"},
                                                      {"rank", QJsonArray{uid}},
                                                      {"recordList", QJsonArray{record}},
                                                      {"rankResult", rankResult}};
  }
  // Ann has 30 and Bob 20, so a figure on the screen tells whose answer it came from.
  void AddBob() {
    Play("peer Bob ; peer partner");
    AddGame(Ann(), 30);
    AddGame(Uid("Bob"), 20);
  }
  // Reads the answer kept from last time. Without one the member is missing and the result is 0.
  static double KeptPPD(qint64 uid) { return ProfileQuery{ProfileQuery::Profile, uid}.LastAnswer().value("PPD").toDouble(); }
};

TEST_F(ProfileTest, ALateAnswerStaysWithThePlayerItWasAskedFor) {
  AddBob();
  Play("server answer playerProfile late");
  Open();
  Play("tap player1 ; tap player0 ; tap player1");
  // Ann's answer is still out, so Bob's request waits however often the player is changed. It goes
  // out when hers has come, and hers must not appear under his name.
  EXPECT_EQ(Asked("playerProfile"), 1);
  Play("server answer playerProfile late ; server release");
  EXPECT_EQ(Shown("zeroPointPerDart"), "–");
  EXPECT_EQ(Asked("playerProfile"), 1);
  Play("server release");
  EXPECT_EQ(Shown("zeroPointPerDart"), "20.00");

  // Without the server the kept answers of both players are shown, marked as old. The awards were
  // never loaded, so there is nothing to show but dashes.
  Play("server off ; wait 1 ; tap player0");
  EXPECT_EQ(Shown("zeroPointPerDart"), "30.00");
  Play("tap player1");
  EXPECT_EQ(Shown("zeroPointPerDart"), "20.00");
  ExpectNotice(Texts::ofLastConnection);
  Play("tap awardTab");
  EXPECT_EQ(Shown("totalGameCount"), "–");
  ExpectNotice(Texts::figuresNeedConnection);
}

TEST_F(ProfileTest, AfterTenSecondsTheNextIsAskedAndAnOverdueAnswerIsNotTakenForIt) {
  AddBob();
  Play("server answer playerProfile never");
  Open();
  Play("server answer playerProfile never ; tap player1 ; wait 10");
  // Two requests in all: Ann's, which was given up after ten seconds, and Bob's after it.
  EXPECT_EQ(Asked("playerProfile"), 2);
  Play(QString(R"(server push playerProfile {"uid":%1,"PPD":30})").arg(Ann()));
  // The answer names Ann's uid, so it is kept for her although Bob's is the one awaited. Bob still
  // has none.
  EXPECT_EQ(std::pair(KeptPPD(Ann()), KeptPPD(Uid("Bob"))), std::pair(30.0, 0.0));
  Play("wait 10");
  ExpectNotice(Texts::serverFault);
}

TEST_F(ProfileTest, AnAnswerThatIsTooLongForALinkIsAskedForAgainOnlyByATap) {
  const auto answerTooLong = [] {
    // The text alone is as long as the reader's buffer, so the whole frame can't fit.
    PilotServer::Get().Answer("playerDetail", {{"datas", QString(FrameReader::BufferSize, 'x')}});
  };
  answerTooLong();
  Open();
  Play("tap detailTab ; wait 15");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
  // By now the app is signed in again. Repeating the request by itself would bring the same answer
  // and break the link once more.
  EXPECT_EQ(Asked("playerDetail"), 1);
  ExpectNotice(Texts::serverFault);

  AddGame(Ann(), 30);
  Play("tap profileTab ; tap detailTab ; wait 0.5");
  EXPECT_EQ(Asked("playerDetail"), 1);
  ExpectNotice(0);

  // A link that breaks by itself is another matter.
  Play("server answer playerDetail never ; tap profileTab ; tap detailTab ; wait 0.5 ; server got ; server drop ; wait 5");
  // The first request was read off the list before the drop, so the one counted here was sent
  // again without a tap.
  EXPECT_EQ(Asked("playerDetail"), 1);
}

TEST_F(ProfileTest, RefusalsAreToldAndMissingMembersAreDashes) {
  Play(R"(server answer playerProfile {"01Game":{"LegsPlayed":"2","Winning%":50}})");
  Open();
  // The win rate is there and shown, while the two missing members become dashes. The three texts
  // are joined without spaces.
  EXPECT_EQ(Shown("zeroWon") + Shown("zeroPointPerDart") + Shown("cricketLegsPlayed"), "50.00%––");
  ExpectNotice(Texts::figuresIncomplete);
  Play("server answer playerAward 500 ; tap awardTab ; until messageBox");
  EXPECT_EQ(MessageBox::OnScreen()->title, "Awards");
  ExpectBox(Texts::serverFault);
  Play("server answer playerRanking 3 ; tap rankingTab");
  // A code without a text of its own gets the general one, with the code in brackets.
  ExpectBox(" " + LocalizationHelper::Text(Texts::didNotWork) + " (3)");
  EXPECT_THAT(Play("server got ; tap thisMonth ; tap family2 ; server got playerRanking").toStdString(),
              testing::HasSubstr(R"("mainType":20)"));
}

TEST_F(ProfileTest, TheListFollowsPresenceAndBeginsWithTheUserInEveryMode) {
  AddBob();
  Open();
  EXPECT_TRUE(pilot.Find("player1")->isEnabled());
  Play("peer lost ; wait 1");
  // A partner who has lost his connection stays in the list but can't be chosen.
  EXPECT_FALSE(pilot.Find("player1")->isEnabled());
  QvNetworkController::Inst()->SetStandalone(true);
  Play("expect player0 Ann ; expect-shown edit yes ; tap player8");
  EXPECT_EQ(Shown("id"), "ID : 99999999");
}

TEST_F(ProfileTest, APartnerIsShownWithTheNameThatHeHasNow) {
  AddBob();
  Open();
  // Changed on the server after the partner list was made, so the new name can come only with the
  // profile's answer. It must then reach the list too.
  PilotServer::Get().records.Find(Uid("Bob"))->profile["nickName"] = "Robert";
  Play("tap player1 ; wait 0.5 ; expect-state profile.nickName Robert ; expect player1/name Robert");
}

TEST_F(ProfileTest, APointOpensItsOwnGameWithEachPlayersOwnPhoto) {
  // Cy is no partner of Ann's, so his photo isn't at hand and has to be fetched for the past game.
  Play("server account cy@darts.test secret name=Cy photo=:/assets/pictures/players/ninja.jpg");
  const Rig::Account& cy = *PilotServer::Get().records.FindByEmail("cy@darts.test");
  // Uid and photo id in one text. The first result needs both, the last takes the photo id alone
  // as the part after the comma.
  const QString ids = QString("%1,%2").arg(cy.uid).arg(cy.profile["photoId"].toInteger());
  // The three games carry their details in three ways: a match as lines of keys, none at all, and
  // a single game in blocks that begin with @.
  AddGame(Ann(), 10,
          QString("uids=%1,-2\nvs=2,1\nplayer1=%2,5,20,2,Cy\nplayer2=-2,0,0,0,0,gamer\ngame1=1,-2\n").arg(cy.uid).arg(ids));
  AddGame(Ann(), 20);
  AddGame(Ann(), 56,
          QString("GameName=501\nPlayerCount=2\n2vs2=0\n@\nUID=%1\nName=Zoë\nPhotoID=%2\n@\nUID=-2\nName=Al\nPhotoID=0\n")
              .arg(cy.uid)
              .arg(ids.section(',', 1)));
  Open();
  Play("tap detailTab ; wait 2 ; expect day0/bubble 56.00 ; expect day0/date 12/14 ; tap day0 ; expect pastGame/rank0/name Zoë");
  const auto photo = [this] { return pilot.Find("pastGame/rank0/image")->property("source").toUrl(); };
  // The guest picture stands in until the photo has been fetched.
  EXPECT_EQ(photo(), Portraits::Url(Portraits::guest));
  Play("wait 3");
  EXPECT_NE(photo(), Portraits::Url(Portraits::guest));
  // The middle game has no details, so a tap on its point opens nothing and the profile stays.
  Play("key escape ; tap day1 ; expect-shown pastGame no ; expect-shown profile yes");
  Play("tap day2 ; expect side0/legsWon 2 ; expect side1/name gamer ; expect leg0/legWinner gamer ; fits all");
}

TEST_F(ProfileTest, TheDecidingLegOfAMatchThatWasPlayedOpensTheMatch) {
  // Puts Ann on seat 0 in place of a guest, so that the game is recorded for her.
  UserMGR::Inst()->SetLocalUser(0, 0);
  StartGame("MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301");
  // 180 and then 60 + 60 + 1 = 121 make 301. The empty turn between the bars is the other side's,
  // who begins the second leg.
  Throw("T20 T20 T20 | | T20 T20 S1");
  Play("until ranking 30 ; dart OK ; until matchRanking ; wait 1 ; dart OK ; until throwOrder ; wait 1 ; tap start ; wait 8");
  Throw("| T20 T20 T20 | | T20 T20 S1");
  Play("until ranking 30 ; dart OK ; until toHome ; wait 15 ; tap toHome ; until home ; wait 60");
  Open();
  // Three figures without spaces: 2 legs of 01, 1 match played, 1 match won.
  EXPECT_EQ(Shown("zeroLegsPlayed") + Shown("matchLegsPlayed") + Shown("matchLegsWon"), "211");
  // The first leg opens as a game of its own. The second decided the match, so its point opens the
  // match with both legs.
  Play("tap detailTab ; wait 2 ; tap day1 ; expect pastGame/rank0/name Ann ; key escape");
  Play("tap day0 ; expect pastGame/side1/name Ann ; expect pastGame/side1/legsWon 2 ; expect pastGame/leg1/legWinner Ann");
}

// Who hit as often with fewer darts has won: the figures alone don't tell.
TEST_F(ProfileTest, APastGameHasItsWholeNameAndGuessesNoWinner) {
  // Both players get the same hits and score, and nothing says who won, so both places must stay
  // empty.
  const QString player = "@\nUID=-%1\nName=%2\nPhotoID=0\n--- Main ---\nHits=6\n--- Award ---\nScore=300\n";
  AddGame(Ann(), 10, "GameName=50/50 \nPlayerCount=2\n2vs2=0\n" + player.arg(1).arg("Zoe") + player.arg(2).arg("Al"));
  Open();
  Play("tap detailTab ; wait 2 ; tap day0 ; expect pastGame/winnerName \"Bull Hunter 50/50\" ; fits all");
  for (const char* row : {"rank0", "rank1"})
    Play(QString("expect pastGame/%1/place \"\" ; expect pastGame/%1/figure 6").arg(row));
}

TEST_F(ProfileTest, APastCricketThatWasPlayedAloneShowsItsAverageAndNoPoints) {
  UserMGR::Inst()->SetLocalUser(0, 0);
  StartGame("CRICKET_STCRICKET players=1 marks=333333");
  // Two marks for the double bull and one for the single make 3 marks in one turn, hence 3.00.
  Throw("DB MISS SB");
  Play("until ranking 30 ; wait 12 ; tap leave ; until chooseGame ; wait 1 ; tap back ; until home");
  Open();
  Play("tap detailTab ; tap family2 ; wait 2 ; tap day0 ; expect pastGame/rank0/figure 3.00");
  EXPECT_EQ(pilot.Text("pastGame/soloFigures"), "");
}

TEST_F(ProfileTest, AnUnchangedPhotoAndAnOddBirthdayGoBackAsTheyAre) {
  const QByteArray jpeg = Portraits::Jpeg("ninja");
  Account().SetPhoto(jpeg);
  UserInfo& user = *UserMGR::Inst()->mainUser();
  user.birthday = "in spring";
  // With no local copy the form has to fetch the photo, and that answer is held back. Saving must
  // wait for it, or the photo on the server would be replaced.
  user.bsPhoto.clear();
  Play("server answer getUserPhoto late");
  OpenForm();
  EXPECT_FALSE(CanSave());
  // The birthday can't be read as a date, so the year shows as blank. As nobody touches it, the
  // old text is sent back.
  Play("expect year ---- ; server release ; tap save ; until profile");
  EXPECT_EQ(Account().photo, jpeg);
  EXPECT_EQ(Account().profile["birthday"], "in spring");
}

TEST_F(ProfileTest, OnlyWithoutAPhotoOnTheServerTheGuestPictureIsSent) {
  UserMGR::Inst()->mainUser()->bsPhoto.clear();
  Play("server answer getUserPhoto 500");
  OpenForm();
  // A failed request doesn't mean that there is no photo, so saving stays off. Opening the form
  // again asks once more, and only the answer that there is none lets the guest picture go out.
  EXPECT_FALSE(CanSave());
  Play("key escape ; until profile ; wait 0.5 ; tap edit ; until editProfile ; wait 0.5 ; tap save ; until profile");
  EXPECT_EQ(Account().photo, Portraits::Jpeg(Portraits::guest));
}

TEST_F(ProfileTest, TheFormCountsWithTheServersYesOnly) {
  OpenForm();
  // The typed letters are added to Ann, which makes Annie.
  Play("tap nickName ; type ie ; tap password ; type 2 ; tap save");
  ExpectBox(Texts::passwordsDiffer);
  Play("tap repeated ; type 2 ; server answer playerProfileEdit 2 ; tap save");
  ExpectBox(Texts::nicknameInUse);
  Play("network off ; wait 1 ; tap save");
  ExpectBox(Texts::checkInternet);
  // What was typed must outlast the lost connection. While the answer is out saving is off, and it
  // comes back once the wait has ended in a box.
  Play("network on ; wait 15 ; expect nickName Annie ; server answer playerProfileEdit late ; tap save");
  EXPECT_FALSE(CanSave());
  ExpectBox(Texts::serverFault);
  EXPECT_TRUE(CanSave());
  // No yes has come so far, so the name in the store is still the old one.
  EXPECT_EQ(UserMGR::Inst()->mainUser()->nickName(), "Ann");

  // The yes arrives after the form was closed and counts all the same: the name, the stored
  // credential and the saved login message must all follow it, or the next sign-in would use old
  // data.
  Play("key escape ; until profile ; wait 0.5 ; server release");
  EXPECT_EQ(Shown("nickName"), "Annie");
  UserFile::AutoLoginInfo stored;
  UserFile::LoadAutoLoginInfo(stored);
  EXPECT_TRUE(stored.credential != "secret" && Account().HasPassword(stored.credential));
  EXPECT_EQ(UserFile::loadNetMsg(Ann(), "login").value("nickName"), "Annie");
}

TEST_F(ProfileTest, ANewPasswordReplacesTheOldOneAndGoesOnAfterABox) {
  OpenForm();
  Play("tap password ; wait 0.5 ; type brandnew ; tap repeated ; wait 0.5 ; type brand ; tap save");
  ExpectBox(Texts::passwordsDiffer);
  // The cursor is still in the repeated field after the box, so brand and new become brandnew.
  Play("type new ; tap save ; until profile");
  EXPECT_TRUE(Account().HasPassword("brandnew"));
}

// Without the answer to his sign-in, what he saves once more waits for the new link.
TEST_F(ProfileTest, WhatOneSavesOnceMoreIsNeverWrittenIntoTheAccountOfTheNext) {
  Play("server account bob@darts.test hidden name=Bob");
  OpenForm();
  Play("server answer playerProfileEdit never ; tap save");
  ExpectBox(Texts::serverFault);
  // The second save can't be sent while the sign-in is unanswered. It is still waiting when Ann
  // signs out.
  Play("tap nickName ; type ie ; server answer login never ; tap save ; wait 0.5 ; tap editProfile/signOut ; until SUBMIT");
  Play("wait 0.5 ; tap SUBMIT ; until signIn ; wait 0.5 ; server got ; tap account ; type bob@darts.test ; tap password");
  Play("type hidden ; tap signIn ; until home ; wait 12 ; expect userName Bob ; expect-shown messageBox no");
  // The list was read just before Bob signed in. Ann's waiting save must not have gone out over
  // his link.
  EXPECT_EQ(Asked("playerProfileEdit"), 0);
}

TEST_F(ProfileTest, WhileTheAppIsTooOldWhateverNeedsAnAccountAsksForTheNewVersion) {
  PilotServer::Get().versions["Android"] = "99";
  // The drop forces a new sign-in, and there the app learns that its version is too old.
  Play("server drop ; until messageBox 20 ; wait 0.5 ; tap SUBMIT ; wait 1 ; expect serverName \"New version\"");
  // The label is only a notice now. The pilot throws when asked to tap it.
  EXPECT_THROW(pilot.Tap("serverName"), std::runtime_error);
  OpenForm();
  Play("tap save");
  ExpectBox(Texts::getItFromStore);
  Play("key escape ; until profile ; wait 0.5 ; key escape ; until home ; wait 0.5 ; tap online ; until onlinePick ; wait 0.5");
  Play("tap next");
  ExpectBox(Texts::getItFromStore);
  // With the server gone the version is no longer the reason, so another text is due.
  Play("server off ; wait 0.5 ; tap next");
  ExpectBox(Texts::noServer);
}

TEST_F(ProfileTest, AnAccountWithoutANicknameIsAskedUntilTheServerTakesOne) {
  Play("server account bob@darts.test secret name=Bob");
  Account().profile["nickName"] = "";
  UserMGR::Inst()->DoGetPlayerInfo(Ann());
  Play("until nickNameEditor ; wait 0.5 ; key return");
  // Return on an empty field must send nothing.
  EXPECT_EQ(Asked("changePlayerInfo"), 0);
  Play("type Bob ; key return ; wait 0.5 ; fits all");
  // A name that is taken is told inside the editor, which stays open with the text in it. That is
  // why typing by afterwards gives Bobby.
  EXPECT_EQ(Play("text nickNameEditor/error"), LocalizationHelper::Text(Texts::nicknameTaken));
  EXPECT_EQ(UserMGR::Inst()->mainUser()->nickName(), "");
  Play("type by ; key return ; wait 0.5 ; expect-shown nickNameEditor no ; expect userName Bobby");
}

TEST_F(ProfileTest, TheNicknameCanWaitAndTheFormSignsOutAfterAQuestion) {
  Account().profile["nickName"] = "";
  UserMGR::Inst()->DoGetPlayerInfo(Ann());
  Play("until nickNameEditor ; wait 0.5 ; tap skipNickName ; wait 0.5 ; expect-shown nickNameEditor no");
  // Skipping sends nothing to the server.
  EXPECT_EQ(Asked("changePlayerInfo"), 0);
  // It is there from home's first moment on, and takes the back key all the same.
  Play("tap settings ; until settingsScreen ; wait 0.5 ; key escape ; until nickNameEditor ; wait 0.5 ; key escape ; wait 0.5");
  Play("expect-shown nickNameEditor no ; expect-shown messageBox no");
  OpenForm();
  // The first tap only asks. Ann is still signed in until she agrees.
  Play("tap editProfile/signOut ; until messageBox ; wait 0.5");
  EXPECT_TRUE(UserMGR::Inst()->IsSignedIn());
  Play("tap SUBMIT ; until signIn");
}

// Has no server: the games are saved by AGSDHandler and belong to the local guest, uid -1.
class LocalProfileTest : public AppTest {
protected:
  // Game n has a PPD of n / 2, so the newest of the hundred shows 50.00 and the one before it
  // 49.50. No wait follows the last tap, so the graph is still gliding when this returns.
  void OpenHistory() {
    StartApp();
    for (int game = 1; game <= 100; ++game)
      AGSDHandler::Save(
          std::array{ResultRow{.uid = -1, .gameType = GAME_TYPE::ZEROONE_501, .PPD = game / 2.f, .TotalVaildHits = 30}});
    Play("until home ; wait 0.5 ; tap players ; until profile ; wait 0.5 ; tap detailTab");
  }
  // How far the newest game stands beyond the graph's right end.
  double Behind() {
    // Right edges are compared in scene coordinates, because the point and the graph have
    // different parents. The difference falls to 0 when the glide has ended.
    const auto right = [this](const char* name) { return pilot.Find(name)->mapToScene({pilot.Find(name)->width(), 0}).x(); };
    return right("day0") - right("graph");
  }
};

TEST_F(LocalProfileTest, TheNewestOfManyGamesStandsAtTheRightWithinTwoSeconds) {
  OpenHistory();
  Play("wait 2 ; expect day0/bubble 50.00 ; expect day1/bubble 49.50 ; expect-shown day9 no ; expect-shown valueScore no");
  EXPECT_NEAR(Behind(), 0, 1);
  Play("tap valueMPR ; expect day0/bubble 0.00");
}

TEST_F(LocalProfileTest, ADayHasRoomBelowItsBarInEveryLanguage) {
  OpenHistory();
  // The year and the time go, and the day and month keep the order and the signs of their
  // language. Year first, as in 26. 12. 6., leaves 12. 6.
  constexpr std::pair<const char*, const char*> days[] = {{"26 Dec 2026 22:31:05", "26 Dec"},  {"12/26/26, 10:31 PM", "12/26"},
                                                          {"26/12/2026 22:31", "26/12"},       {"2026/12/26 B22:31", "12/26"},
                                                          {"26.12.26 22:31", "26.12"},         {"2026-12-26 22:31", "12-26"},
                                                          {"26. 12. 6. 오후 10:31", "12. 6."}, {"2026/12/14 20:15:00", "12/14"},
                                                          {"2026-12-26 22 h 31", "12-26"},     {"26/12/2026 22.31", "26/12"}};
  for (const auto& [date, label] : days) {
    QString shown;
    // The function belongs to the graph item and is called by name, so a renamed or retyped dayOf
    // fails here at run time, not when compiling.
    QMetaObject::invokeMethod(pilot.Find("graph"), "dayOf", Q_RETURN_ARG(QString, shown), Q_ARG(QString, date));
    EXPECT_EQ(shown, QString(label)) << date;
  }
}

TEST_F(LocalProfileTest, ATouchStopsTheGlideAtOnce) {
  OpenHistory();
  Play("wait 0.1");
  const double gliding = Behind();
  Play("hold day3");
  const double held = Behind();
  // Both distances must be well above 0, or the graph would have arrived already and the checks
  // below would prove nothing.
  EXPECT_GT(gliding, 10);
  EXPECT_GT(held, 10);
  Play("wait 2");
  EXPECT_NEAR(Behind(), held, 1);
  // Lifting the finger chooses day3, (100 - 3) / 2 = 48.50, and must not start the glide again.
  Play("lift day3 ; wait 2 ; expect lampText/figure 48.50");
  EXPECT_NEAR(Behind(), held, 1);
}

TEST_F(LocalProfileTest, AGuestsBestIsHisBestGame) {
  StartApp();
  // The better game is saved first, so showing the latest result would give 320 and not 540. The
  // second guest stays 9 points behind in both games, which puts him in place 2.
  for (const int score : {540, 320})
    AGSDHandler::Save(
        std::array{ResultRow{.uid = -1, .gameType = GAME_TYPE::COUNTUP_STANDARD, .TotalVaildHits = 24, .TotalScore = score},
                   ResultRow{.uid = -2, .gameType = GAME_TYPE::COUNTUP_STANDARD, .TotalVaildHits = 24, .TotalScore = score - 9}});
  Play("until home ; wait 0.5 ; tap players ; until profile ; expect-state profile.countupHighestScores 540");
  Play("tap rankingTab ; tap family3 ; tap player1 ; tap rankingTab ; expect lampText/figure 2");
}

}  // namespace
