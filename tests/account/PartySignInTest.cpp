/*
 * These tests play the sign-in of up to eight people to the party service through the app's own
 * screens, against a simulated server that script lines switch off, drop or tell what to answer.
 * The first fixture lends the helpers for message boxes and forms. The second adds three accounts,
 * starts the app and walks to the players' screen, where its tests begin. A test signs people in
 * by card and then compares the slots that the app reports with the expected list. The order of
 * the script steps and the lengths of their waits are part of what is checked.
 */
#include <QDate>
#include "account/AutoLoginHandler.h"
#include "account/party/RegisterHandler.h"
#include "diagnostics/uncalled/PartyData.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Keychain.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "party/protocol/PartySlots.h"
#include "party/protocol/login/ProfileClient.h"
#include "party/protocol/login/SignInRun.h"
#include "pilot/PilotServer.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"
#include "ui/Texts.h"

namespace {

class FormTest : public AppTest {
protected:
  // Answers the box that comes, and gives its message.
  QString TakeBox() {
    pilot.WaitUntil("messageBox");
    // The message is copied first, because the tap below dismisses the box that holds it.
    const QString message = MessageBox::OnScreen()->message;
    Play("wait 0.5 ; tap CONFIRM ; wait 0.5");
    return message;
  }
  static QString Text(int id) { return LocalizationHelper::Text(id); }
  static RegisterHandler& Form() { return *Scenes::FindScript<RegisterHandler>(); }
};

class PartySignInTest : public FormTest {
protected:
  PartySignInTest() {
    Play("server on party");
    for (const char* name : {"Ann", "Bob", "Cy"}) AddAccount(name);
    StartApp();
    Play("until home ; board Tern");
    OpenPlayers();
  }

  void AddAccount(const QString& name) { Play(QString("server account %1@x.y hush-hush name=%1").arg(name)); }
  void OpenPlayers() { Play("tap play ; until chooseGame ; tap partyEngine ; tap players2 ; tap next ; until partyPlayers"); }
  void Enter(int card, const QString& name, const QString& password = "hush-hush") {
    Play(QString("tap card%1 ; tap account ; type %2@x.y ; tap password ; type %3").arg(card).arg(name, password));
  }
  // Only for sign-ins that succeed, since it waits for the name on the strip and for the panel to
  // close. Tests of a failure call Enter and tap signIn themselves.
  void SignIn(int card, const QString& name) {
    Enter(card, name);
    Play(QString("tap signIn ; until strip/\"%1\" ; wait 0.2 ; expect-shown partySignIn no").arg(name));
  }
  // The offer to sign out comes after a press of between 0.9 and 1.1 seconds, as the first test
  // shows, so the hold here must not get shorter.
  void SignOut(int card) {
    Play(QString("hold card%1 ; wait 1.1 ; lift card%1 ; tap signOut").arg(card));
    EXPECT_TRUE(TakeBox().endsWith(Text(Texts::isSignedOut)));
  }
  void FillForm(const QString& address) {
    Play("tap card1 ; tap register ; tap nickName ; type Di ; tap password ; type hush-hush ; tap repeated ; type hush-hush");
    Play("tap firstName ; type D ; tap lastName ; type I ; tap email ; type " + address);
  }
  // One place per slot, empty places included: Ann in slot 1 and Bob in slot 2 give
  // ",Ann,Bob,,,,,", and seven bare commas mean that nobody is signed in.
  QString Slots() const { return State()["slots"].toVariant().toStringList().join(','); }
  // Reading also starts the count anew: the registration test expects 1 on each pass of its loop.
  // A bare "server got" in a script therefore serves to forget the earlier calls.
  qsizetype Calls(const QString& method) { return Play("server got " + method).count(method); }
  bool RestsSoon() {
    return pilot.WaitFor([] { return !ProfileClient::Inst()->IsTicking(); }, 1);
  }
};

// Cards from 1 on are filled without gaps. Ann signs in on card 3 but lands in slot 1, and Bob
// follows in slot 2. When Ann leaves, card 1 shows Bob though he stays in slot 2, and Cy then
// takes the free slot 1.
TEST_F(PartySignInTest, ACardStandsForTheSlotThatItShows) {
  EXPECT_FALSE(pilot.Find("players")->isEnabled());
  SignIn(3, "Ann");
  SignIn(2, "Bob");
  EXPECT_EQ(Slots(), ",Ann,Bob,,,,,");
  Play("tap card1 ; hold card1 ; wait 0.9 ; expect-shown signOut no ; wait 0.2 ; lift card1 ; expect seat0/name Ann ; dart BACK");
  SignOut(1);
  Play("expect seat0/name Player 1 ; expect card1/name Bob ; tap card1 ; expect seat0/name Bob");
  SignIn(2, "Cy");
  EXPECT_EQ(Slots(), ",Cy,Bob,,,,,");
  SignOut(2);
  EXPECT_EQ(Slots(), ",Cy,,,,,,");
  EXPECT_FALSE(pilot.Find("players")->isEnabled());
  EXPECT_FALSE(AutoLoginHandler().HasAutoLoginData());
  SignOut(1);
  EXPECT_TRUE(RestsSoon());
}

TEST_F(PartySignInTest, EightPeopleHaveACardEach) {
  for (int card = 0; card < PartySlots::slotCount; ++card) {
    // The constructor made only three accounts, so each card gets a new one, with a name long
    // enough to strain the layout that "fits all" checks.
    const QString name = QString("Maximiliane%1").arg(card);
    AddAccount(name);
    SignIn(card, name);
  }
  Play("tap card7 ; expect seat0/name Maximiliane7 ; fits all");
  EXPECT_FALSE(pilot.Find("card8"));
}

TEST_F(PartySignInTest, SlotZeroIsSavedUntilItsSignOut) {
  SignIn(0, "Ann");
  EXPECT_TRUE(pilot.Find("players")->isEnabled());
  Preferences::Save();
  EXPECT_EQ(TimesLogged("hush-hush"), 0);
  // Saved preferences are on disk by now, so the password would turn up here if it were kept in a
  // plain file.
  for (const QString& file : Files::List("")) EXPECT_FALSE(Files::Read(file)->contains("hush-hush")) << qPrintable(file);

  // A refusal at the start leaves the slot empty without a box, yet the saved sign-in outlives it:
  // after the next restart SignOut(0) still finds one to end. Only that sign-out makes the last
  // start come up empty.
  Play("server answer IVerify.Login false");
  Restart();
  Play("until home ; wait 1 ; expect-shown messageBox no");
  EXPECT_EQ(Slots(), ",,,,,,,");
  EXPECT_TRUE(RestsSoon());
  Restart();
  Play("until home ; board Tern");
  OpenPlayers();
  SignOut(0);
  Restart();
  Play("until home ; wait 1");
  EXPECT_EQ(Slots(), ",,,,,,,");
}

TEST_F(PartySignInTest, WithoutAServiceTheSavedSignInIsTriedAgainUntilThePanelOpens) {
  SignIn(0, "Ann");
  // Both passes start without the service and bring it back later. Untouched, the app signs Ann in
  // within 11 seconds of its return. Once the panel of card 0 has been opened, the saved sign-in
  // is given up for this run of the app.
  for (const bool isPanelOpened : {false, true}) {
    Play("server off party");
    Restart();
    Play("until home ; board Tern");
    OpenPlayers();
    if (isPanelOpened) Play("tap card0 ; wait 1 ; dart BACK");
    Play("wait 25 ; expect-shown messageBox no");
    EXPECT_EQ(Slots(), ",,,,,,,");
    Play("server on party ; wait 11 ; expect-shown messageBox no");
    EXPECT_EQ(Slots(), isPanelOpened ? ",,,,,,," : "Ann,,,,,,,");
  }
  EXPECT_TRUE(RestsSoon());
}

TEST_F(PartySignInTest, TheSavedSignInTakesNobodyFromAnotherCardAndEndsWithASignOut) {
  SignIn(0, "Ann");
  Play("server off party");
  Restart();
  Play("until home ; board Tern ; server on party");
  OpenPlayers();
  // Ann takes slot 1 by hand before the saved sign-in, which is also hers, has got through. The 25
  // seconds leave room for further attempts, none of which may move her to slot 0.
  SignIn(1, "Ann");
  Play("wait 25 ; expect-shown messageBox no");
  EXPECT_EQ(Slots(), ",Ann,,,,,,");

  Restart();
  Play("until home ; board Tern");
  OpenPlayers();
  SignOut(0);
  Play("wait 25");
  EXPECT_EQ(Slots(), ",,,,,,,");
}

TEST_F(PartySignInTest, FailuresAreToldAndLeaveThePanelReady) {
  // Slot 0 and the other slots word a missing service differently, so the whole series runs once
  // for each kind.
  for (const auto& [card, noService] : {std::pair{0, Text(Texts::noSignInService)}, {1, "Connection Failed."}}) {
    Enter(card, card ? "Bob" : "Ann", "hush-");
    Play("tap signIn");
    EXPECT_EQ(TakeBox(), Text(Texts::accountMismatch));

    // Typing adds to what the field holds, so "hush-" becomes the right "hush-hush". The tap and
    // the dart are two presses during one run, and they may send only one login. After 8 seconds
    // the run is still waiting; the box comes later.
    Play("tap password ; type hush ; server got ; server answer IVerify.Login late ; tap signIn ; dart OK ; wait 8");
    EXPECT_FALSE(MessageBox::OnScreen());
    EXPECT_EQ(TakeBox(), noService);
    EXPECT_EQ(Calls("IVerify.Login"), 1);
    // The held answer is let go after its run has failed and must change nothing. The next run
    // gets past the login and fails at the profile instead, which also counts as no service.
    Play("server release ; wait 1 ; server answer IResourceEditor.QueryProfile never ; tap signIn");
    EXPECT_EQ(TakeBox(), noService);
    Play("server off party ; tap signIn");
    EXPECT_EQ(TakeBox(), noService);
    EXPECT_FALSE(PartySlots::FindLocalPlayerInfomation(card)->IsValid());
    Play("server on party ; tap signIn ; wait 1 ; expect-shown partySignIn no");
  }
  Enter(2, "Ann");
  Play("tap signIn");
  EXPECT_EQ(TakeBox(), Text(Texts::alreadySignedIn));
  EXPECT_EQ(Slots(), "Ann,Bob,,,,,,");
}

TEST_F(PartySignInTest, LeavingThePanelEndsItsRun) {
  Enter(1, "Ann");
  // The answer is released only after the panel has closed. It must neither sign Ann in nor raise
  // a box over the players' screen.
  Play("server answer IVerify.Login late ; tap signIn ; wait 1 ; dart BACK ; server release ; wait 12");
  Play("expect-shown partyPlayers yes ; expect-shown messageBox no");
  EXPECT_EQ(Slots(), ",,,,,,,");
  EXPECT_TRUE(RestsSoon());
}

TEST_F(PartySignInTest, ABreakSignsNobodyOut) {
  SignIn(0, "Ann");
  SignIn(1, "Bob");
  SignIn(2, "Cy");
  // Clearing the calls here lets the count below cover only the return. Cy signs out during the
  // break, so two logins are expected, Ann's and Bob's, and not a third.
  Play("tap card1 ; server got ; server off party ; wait 25 ; expect-shown messageBox no");
  SignOut(2);
  Play("server on party ; wait 11 ; expect-shown messageBox no ; expect seat0/name Bob");
  EXPECT_EQ(Slots(), "Ann,Bob,,,,,,");
  EXPECT_EQ(AutoLoginHandler().GetAccount(), "Ann@x.y");
  EXPECT_EQ(Calls("IVerify.Login"), 2);
  // An upload, even of an empty list, shows that Bob's connection works again and that he is more
  // than a name in a slot.
  PartySlots::FindLocalPlayerInfomation(1)->UploadRecords({.Records = QList<Data::Record>()});
  Play("wait 1 ; expect-state uploads.Bob 1");
}

TEST_F(PartySignInTest, AResultReachesItsAccountOnceThoughTheServiceIsAway) {
  SignIn(0, "Ann");
  // Each result that hasn't reached its account yet is a file here, so the count shows what would
  // survive a restart.
  const auto waiting = [] { return Files::List("PartyResults").filter(QRegularExpression("dat$")).size(); };
  int games = 0;
  for (const char* trouble : {"server off party", "server answer IProfileHandler.UploadRecord never"}) {
    SCOPED_TRACE(trouble);
    // The darts for seat 0 add up to 301: three T20 make 180, two more make 300, and the S1 wins.
    // The trouble is placed just before that last dart, so the service fails exactly when the
    // result is due.
    Play("tap card0 ; tap next ; until partyOrder ; tap start ; until partyGame ; dart T20 T20 T20 ; until prompt ; dart OK");
    Play("until turnNotice ; dart S1 OK ; until prompt ; dart OK ; until turnNotice ; dart T20 T20");
    Play(trouble + QString(" ; dart S1"));
    EXPECT_EQ(waiting(), 1);
    Play("until winner 20 ; dart OK ; until ranking 20 ; wait 11 ; fits all");
    EXPECT_TRUE(TakeBox().startsWith("The result for Ann is safe"));
    // The count is checked before and after the restart. In the first pass it is 0 and then 1, in
    // the second 1 and then 2, so a result sent twice would show up as well as a lost one.
    Play(QString("server on party ; expect-state uploads.Ann %1 ; restart ; until home ; board Tern").arg(games));
    OpenPlayers();
    Play(QString("wait 12 ; expect-state uploads.Ann %1").arg(++games));
    EXPECT_EQ(waiting(), 0);
  }
}

TEST_F(PartySignInTest, WhoSignsInElsewhereDuringAGameGetsItsResultWithHisNextSignInHere) {
  SignIn(0, "Ann");
  SignIn(1, "Bob");
  Play("tap card0 ; tap seat1 ; tap card1 ; tap next ; until partyOrder ; tap start ; until partyGame");
  // Bob is thrown out in mid-game and the game goes on without his connection. Ann's result goes
  // up at the end; his waits through the restart until he signs in again, and hers must not be
  // sent a second time.
  Play("dart T20 T20 T20 ; server kick Bob@x.y");
  TakeBox();
  Play("until prompt ; dart OK ; until turnNotice ; dart S1 OK ; until prompt ; dart OK ; until turnNotice ; dart T20 T20 S1");
  Play("until winner 20 ; dart OK ; until ranking 20 ; wait 11");
  Play("expect-state uploads.Ann 1 ; expect-state uploads.Bob 0");
  Play("restart ; until home ; board Tern");
  OpenPlayers();
  SignIn(1, "Bob");
  Play("wait 12 ; expect-state uploads.Bob 1 ; expect-state uploads.Ann 1");
}

TEST_F(PartySignInTest, ARefusalOrASignInElsewhereSignsOutForGoodAndFreesTheSeat) {
  // The refusal has to be set before the drop, because the drop makes the app log in again at
  // once. Unlike a refusal at the start, one that meets a person already signed in also erases the
  // saved sign-in.
  for (const char* cause : {"server answer IVerify.Login false ; server drop party", "server kick Bob@x.y"}) {
    SignIn(0, "Bob");
    Play("tap card0 ; tap back ; until chooseGame");
    Play(cause);
    EXPECT_EQ(TakeBox(), "Player [Bob] is signed out.");
    EXPECT_TRUE(RestsSoon());
    EXPECT_FALSE(AutoLoginHandler().HasAutoLoginData());
    Play("tap next ; until partyPlayers");
    SignIn(0, "Ann");
    // Ann now has the slot, but the seat that Bob lost isn't handed to her; she would have to tap
    // her card.
    Play("expect seat0/name Player 1");
    SignOut(0);
  }
}

TEST_F(PartySignInTest, ARunWithoutItsLastStepLeavesTheServiceReadyForAToken) {
  SignIn(1, "Ann");
  SignInRun& run = *ProfileClient::FindRun(2);
  int connected = 0;
  Remoting::Lifetime lifetime;
  run.ConnectSuccessEvent.Add(lifetime, [&] { ++connected; });
  Play("server got");
  // The second press finds the run connected already, so the event is counted once, and connecting
  // alone sends no login.
  for (int press = 0; press < 2; ++press) {
    run.FBVerify();
    pilot.Wait(1);
  }
  EXPECT_EQ(connected, 1);
  EXPECT_EQ(Calls("IVerify.Login"), 0);

  std::optional<Uncalled::VerifyFBStage> stage;
  std::optional<bool> answer;
  ProfileClient::FindUser(2)->VerifyProvider.OnSupply(lifetime, [&](const auto& verify) { stage.emplace(verify, "token"); });
  // Taking value() here requires that the provider was supplied during OnSupply itself; otherwise
  // it throws. The optional answer keeps "not done yet" apart from a plain false.
  stage.value().DoneEvent.Add([&](bool result) { answer = result; });
  Play("server answer IVerify.FBLogin true");
  stage->Enter();
  pilot.Wait(1);
  EXPECT_EQ(answer, true);

  ProfileClient::FindRun(1)->Verify("Bob@x.y", "hush-hush");  // connected, but no sign-in is on offer any more
  Play("wait 1 ; expect-shown messageBox no");
  EXPECT_EQ(Slots(), ",Bob,,,,,,");
}

TEST_F(PartySignInTest, EachPressRegistersOnceAndTellsItsOutcome) {
  FillForm("di@x.y");
  const std::pair<QString, QString> outcomes[] = {
      {"AccountExist", "Registration failed. \nThis account already exists."},
      {"EmailNotValid", "Registration failed. \nPlease enter a valid email address."},
      {"Failed", "Registration failed."},
      {"never", Text(Texts::noSignInService)},
  };
  for (const auto& [answer, message] : outcomes) {
    Play("server answer IRegister.Register " + answer + " ; tap create");
    // A second press while the first is still unanswered. It must not send another request, which
    // the count of 1 confirms.
    Form().Regsiter();
    EXPECT_EQ(TakeBox(), message);
    EXPECT_EQ(Calls("IRegister.Register"), 1);
  }
  // A connection lost during the wait ends it: the box has to be there within a second, without
  // waiting for the time limit and without a second request.
  Play("server answer IRegister.Register never ; tap create ; wait 1 ; server drop party ; wait 1");
  ASSERT_TRUE(MessageBox::OnScreen());
  EXPECT_EQ(TakeBox(), Text(Texts::noSignInService));
  EXPECT_EQ(Calls("IRegister.Register"), 1);

  Form().gender = int(Gender::FEMALE);
  // Closing and reopening the form on the same card keeps its entries, so create succeeds without
  // typing anything again.
  Play("dart BACK ; expect-shown profileForm no ; tap register ; tap create");
  EXPECT_EQ(TakeBox(), "Registration successful.");
  // After the registration only the password is left to type, since the address has been carried
  // over to the sign-in.
  Play("type hush-hush ; dart OK");
  const Data::Profile& profile = PartySlots::FindLocalPlayerInfomation(1)->Profile();
  EXPECT_EQ(profile.Mail, "di@x.y");
  EXPECT_EQ(profile.Gender, Data::GENDER::FEMALE);
  Play("tap card2 ; tap register ; expect email \"\"");
}

TEST_F(PartySignInTest, TheFormListsAllThatIsMissingAndKeepsItsDateWhole) {
  // A repetition without a password still counts as missing, so all six lines are expected, in the
  // order of the list.
  Play("tap card0 ; tap register ; tap repeated ; type x ; tap create");
  EXPECT_EQ(TakeBox(), Text(Texts::almostThere) + '\n' +
                           QStringList({Text(Texts::choosePassword), Text(Texts::repeatPassword), Text(Texts::enterEmail),
                                        Text(Texts::enterNickname), Text(Texts::enterFirstName), Text(Texts::enterLastName)})
                               .join('\n'));
  EXPECT_EQ(Form().Profile().Gender, Data::GENDER::MALE);
  EXPECT_EQ(Form().year, QDate::currentDate().year());
  // The day gives way when the month gets shorter: 31 becomes 29 in February 2000, a leap year,
  // and 28 when the year changes to 2001.
  Form().day = 31;
  Form().ChangeYear(2000);
  Form().ChangeMonth(2);
  EXPECT_EQ(Form().day, 29);
  Form().ChangeYear(2001);
  EXPECT_EQ(Form().day, 28);
}

TEST_F(PartySignInTest, ThePanelPromisesToKeepTheSignInOnlyWhereAKeychainIsThere) {
  Play(QString("tap card0 ; expect note \"%1\"").arg(Text(Texts::staysSignedIn)));
  Keychain::isThere = false;
  Play(QString("expect note \"%1\"").arg(Text(Texts::signedInForNow)));
}

TEST_F(PartySignInTest, OnlySlotZeroHasTheRetailersPanel) {
  Play("tap card0 ; expect-shown switchPanel no ; identity retailer a@b.c agreed=0");
  Play("until asGuest ; wait 1 ; tap asGuest ; until home ; board Tern");
  OpenPlayers();
  Play("tap card1 ; expect-shown switchPanel no");
  // The first tap on the switch hides the account fields and the second brings them back, so the
  // third has to come before signIn for the retailer's page to open.
  Play(
      "tap back ; tap card0 ; tap switchPanel ; expect-shown account no ; fits all ; tap switchPanel ; expect-shown account yes");
  Play("fits all ; tap switchPanel ; tap signIn");
  Play("until retailerPage ; until consent ; wait 0.5 ; tap acceptTerms ; tap acceptPrivacy ; tap agree ; until home");
  EXPECT_EQ(UserMGR::Inst()->mainUser()->email, "a@b.c");
}

TEST_F(FormTest, TheProfileFormEditsTheMainUser) {
  Play("server on ; server account ann@x.y secret name=Ann");
  StartApp();
  Play("until signIn ; wait 0.5 ; tap account ; type ann@x.y ; tap password ; type secret ; tap signIn ; until home ; wait 1");
  const UserPtr user = UserMGR::Inst()->mainUser();
  // A date that doesn't exist is pulled into range before it is sent: month 13 becomes 12 and day
  // 40 becomes 31.
  user->birthday = "1990-13-40";
  user->gender = Gender::FEMALE;
  user->SetPhoto(Portraits::Jpeg(Portraits::guest));
  SceneChanger::ToScene("Account/ProfileForm");
  Play("until profileForm ; wait 0.5 ; fits all ; tap firstName ; type A ; tap lastName ; type Lee ; server got ; tap save");
  EXPECT_EQ(TakeBox(), Text(Texts::profileSaved));
  const QString request = Play("server got playerProfileEdit");
  EXPECT_TRUE(request.contains("1990-12-31") && request.contains("\"gender\":0") && !request.contains("sms"))
      << qPrintable(request);
  EXPECT_TRUE(user->lastName.endsWith("Lee"));

  // The refusal with code 7 must leave the stored password alone, or the next start couldn't sign
  // in. The last restart checks the reverse: an accepted password has to replace the stored one.
  Play("server answer playerProfileEdit 7 ; tap password ; type newer ; tap repeated ; type newer ; tap save");
  EXPECT_EQ(TakeBox(), " " + Text(Texts::didNotWork) + " (7)");
  Restart();  // neither an empty password nor a refused one has replaced the stored one
  Play("until home ; wait 1");
  UserMGR::Inst()->mainUser()->SetPhoto(Portraits::Jpeg(Portraits::guest));
  SceneChanger::ToScene("Account/ProfileForm");
  Play("until profileForm ; wait 0.5 ; tap password ; type newer ; tap repeated ; type newer ; tap save");
  EXPECT_EQ(TakeBox(), Text(Texts::profileSaved));
  Restart();
  Play("until home ; wait 1 ; expect-state user.name Ann");
}

}  // namespace
