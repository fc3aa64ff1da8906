/*
 * Drives registration, sign-in, identities, logout and deletion through the app's screens against
 * a pilot server, then looks at the screen, the server's records, the files and the log. Play runs
 * a string of commands, parted by semicolons, that tap, type, wait and tell the server how to
 * answer. A server's answer is ordered before the tap that asks for it. Settings that the app
 * needs at its start come before Open, and FillIn calls Open itself.
 */
#include "account/AutoLoginHandler.h"
#include "account/DeleteAccountController.h"
#include "account/ThirdPartyLoginQueue.h"
#include "account/identity/BrantmoorWebView.h"
#include "account/register/RegisterController2.h"
#include "account/register/SelectCountryController.h"
#include "diagnostics/uncalled/AppOperations.h"
#include "diagnostics/uncalled/LoginHandler.h"
#include "diagnostics/uncalled/RegisteredHandler.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/IdentityClients.h"
#include "engine/Preferences.h"
#include "net/QvNetworkController.h"
#include "net/messages/Registered.h"
#include "party/protocol/Nationality.h"
#include "pilot/PilotServer.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "server/Outside.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/ShellServices.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"
#include "ui/Texts.h"

namespace {

// Each helper leaves the app at a known place: FillIn on the form, SignOut at the sign-in, and
// ExpectBox with the box confirmed.
class AccountsTest : public AppTest {
protected:
  // The server is on before the app starts, and lines run once the sign-in screen is there.
  void Open(const QString& lines = "wait 0") {
    Play("server on");
    StartApp();
    Play("until signIn ; wait 0.5 ; " + lines);
  }
  // Leaves the form complete but for the proof of the address. The picture is written first,
  // because the album command names its path.
  void FillIn() {
    Files::Write("me.jpg", Portraits::Jpeg(Portraits::guest));
    Open("tap newAccount ; until register ; wait 0.5 ; album " + Files::Path("me.jpg") + " ; tap photo");
    Play("until photoEditor ; tap usePhoto");
    ExpectBox(Texts::everybodySeesIt);
    Play("tap nickName ; type Ann ; tap password ; type hush-hush ; tap repeated ; type hush-hush ; tap email ; type a@b.online");
  }
  // Compares the message while the box is still there, then confirms it. It fits boxes with a
  // CONFIRM button alone.
  void ExpectBox(int text) {
    pilot.WaitUntil("messageBox");
    EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(text));
    Play("wait 0.5 ; tap CONFIRM ; wait 1.1");
  }
  void SignOut() {
    Play("wait 1");
    UserMGR::Inst()->DoLogout(false);
    Play("until signIn ; wait 1.1");
  }
  // Saves the preferences first, so that the files hold what the app would keep. The secret may
  // stand neither in the log nor in a file, and a failure names the file.
  void ExpectKeptSecret(const QString& secret) {
    Preferences::Save();
    EXPECT_EQ(TimesLogged(secret), 0) << qPrintable(secret);
    for (const QString& file : Files::List("")) EXPECT_FALSE(Files::Read(file)->contains(secret.toUtf8())) << qPrintable(file);
  }
  bool CanCreate() { return pilot.Find("create")->isEnabled(); }
  // The register form must be on the screen, since what is found is used at once.
  template <class T>
  T& OnForm() {
    return *pilot.Find("register")->findChild<T*>();
  }
};

// Fills the fields in the order in which FirstFault asks for them, so that each round meets the
// next fault.
TEST(RegisteredTest, NamesTheFirstFaultAndFillsInWhatIsOptional) {
  Registered form;
  const std::pair<QString*, int> order[] = {{&form.nickName, 451}, {&form.pwd, 448}, {&form.pwd2, 449}, {&form.email, 450}};
  // The check comes before the filling: 451 while the name is empty, then 448, 449 and 450. The
  // same letter everywhere also makes the two passwords equal.
  for (const auto& [field, text] : order) {
    EXPECT_EQ(form.FirstFault(), text);
    *field = "a";
  }
  // Only the photo is missing now.
  EXPECT_EQ(form.FirstFault(), 473);
  form.photo = "\xff\xd8";
  EXPECT_EQ(form.FirstFault(), 0);
  // No birthday was given, so this one is filled in.
  EXPECT_EQ(form.MakeC2SData()["birthday"], "1920-1-1");
  // The two bytes go out as upper-case hex digits.
  EXPECT_EQ(form.MakeC2SData()["photo"], "FFD8");
  // Differs from pwd in case alone, and that is enough for a fault.
  form.pwd2 = "A";
  EXPECT_EQ(form.FirstFault(), 454);
}

// Tries a wrong code, then the right one, then another address. The form can be sent only while
// the proven address is the one in the field.
TEST_F(AccountsTest, ACodeProvesOnlyTheAddressThatItWentTo) {
  FillIn();
  EXPECT_FALSE(CanCreate());
  Play("tap sendCode ; until codePage ; wait 0.1 ; type 000 x000");
  EXPECT_EQ(pilot.Text("codePage/text"), LocalizationHelper::Text(Texts::wrongCode));
  // The code page is left and a code asked for again, so a wrong try doesn't end the matter.
  Play("key escape ; wait 0.1 ; tap sendCode ; until codePage ; wait 0.1 ; type $code");
  EXPECT_TRUE(CanCreate());
  // One more letter makes it another address, and the proof no longer counts.
  Play("tap email ; type x");
  EXPECT_FALSE(CanCreate());
  ExpectKeptSecret(PilotServer::LastCode());
}

// One form meets a refusal, then silence, then a normal answer. The code is typed once, so its
// proof has to outlast the first two tries.
TEST_F(AccountsTest, ARegistrationThatIsRefusedOrUnansweredCanBeSentAgain) {
  FillIn();
  Play("tap sendCode ; until codePage ; wait 0.1 ; type $code ; server answer registered 2 ; tap create");
  ExpectBox(Texts::nicknameInUse);
  Play("server answer registered never ; tap create");
  // Checked while the answer is still awaited, when a second tap mustn't send the form again.
  EXPECT_FALSE(CanCreate());
  ExpectBox(Texts::serverFault);
  Play("tap create ; until home ; expect-state user.name Ann");
  // The photo went through the editor, so its side is Framing::photoSide.
  EXPECT_EQ(Pictures::Decode(UserMGR::Inst()->mainUser()->bsPhoto).size(), QSize(512, 512));
  ExpectKeptSecret("hush-hush");

  // The account that was just made serves for the deletion as well.
  DeleteAccountController::DoDeleteAccount();
  Play("until messageBox");
  EXPECT_TRUE(MessageBox::OnScreen()->message.endsWith("Its data is kept."));
  Play("wait 0.5 ; tap CONFIRM ; until signIn");
  // The message speaks of kept data, yet the address finds no account any more.
  EXPECT_FALSE(PilotServer::Get().records.FindByEmail("a@b.online"));
}

// The server has made the account although the app tells of a fault. Another password is then
// refused, and the first one leads home.
TEST_F(AccountsTest, AnAccountWhoseAnswerWasLostTakesOnlyItsOwnPassword) {
  FillIn();
  Play("tap sendCode ; until codePage ; wait 0.1 ; type $code ; server answer registered lost ; tap create");
  ExpectBox(Texts::serverFault);
  // Both fields get the same extra letter, so they still agree and the refusal comes for the
  // address.
  Play("tap password ; key end ; type x ; tap repeated ; key end ; type x ; tap create");
  ExpectBox(Texts::addressInUse);
  // The first backspace goes to the repeated password, where the typing ended.
  Play("key backspace ; tap password ; key end ; key backspace ; tap create ; until home ; expect-state user.name Ann");
}

// Two answers are held back, one for each password, and released together. The app must end up
// with the second password, both now and after a restart.
TEST_F(AccountsTest, ALateAnswerIsNotTakenForThatToAnotherPassword) {
  FillIn();
  Play("tap sendCode ; until codePage ; wait 0.1 ; type $code ; server answer registered late ; tap create");
  ExpectBox(Texts::serverFault);
  Play(
      "tap password ; key end ; type x ; tap repeated ; key end ; type x ; server answer registered late ; tap create ; wait 1 ; "
      "server release");
  Play("until home ; wait 1 ; restart ; until home ; wait 1 ; expect-state user.name Ann ; expect-state server ali");
  // The extra letter shows that the second try made the account, not the first.
  EXPECT_TRUE(PilotServer::Get().records.FindByEmail("a@b.online")->HasPassword("hush-hushx"));
}

// The first deletion works, but its answer is lost and a fault is shown. The second try learns
// that there is no account and leads back to the sign-in.
TEST_F(AccountsTest, ADeletionWithoutAnAnswerIsFoundOut) {
  // The account is put on the server directly, so no form has to be filled in.
  Open("server account t@x.y secret name=Ann ; tap account ; type t@x.y ; tap password ; type secret ; tap signIn ; until home");
  Play("wait 1 ; server answer deleteAccount lost");
  DeleteAccountController::DoDeleteAccount();
  ExpectBox(Texts::serverFault);
  DeleteAccountController::DoDeleteAccount();
  // This box has SUBMIT, so ExpectBox, which taps CONFIRM, can't be used.
  Play("until SUBMIT");
  EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(Texts::noAccountYet));
  Play("wait 0.5 ; tap SUBMIT ; until signIn");
}

// The address is proven, but a code has been asked for by SMS and not entered. Until it is, the
// form can't be sent.
TEST_F(AccountsTest, TheChineseEditionWaitsForAnOpenSmsCode) {
  // Comes before FillIn, which starts the app.
  Deployment::Override("chineseProductName", "darts");
  FillIn();
  Play("tap sendCode ; until codePage ; wait 0.1 ; type $code");
  Play("tap mobile ; type 13800138000 ; tap sendSms ; until codePage ; wait 0.1 ; key escape ; wait 0.1");
  EXPECT_FALSE(CanCreate());
  Play("tap sendSms ; until codePage ; wait 0.1 ; type $code");
  EXPECT_TRUE(CanCreate());
}

TEST_F(AccountsTest, TheDaysFollowTheMonthAndEveryCountryHasItsFlag) {
  // Set before the start; the list of countries below then begins with Ireland.
  Device::Get().simulated->language = QLocale("en_IE");
  Open("tap newAccount ; until register");
  auto& form = OnForm<RegisterController2>();
  EXPECT_EQ(form.years.value().size(), 92);
  // February has 29 days for 0 and for the leap year 1996, and 28 for 1997.
  for (const auto& [year, days] : {std::pair(0, 29), {1996, 29}, {1997, 28}}) {
    form.ChangeYear(year);
    // A new year clears month and day. From the second round on there is something to clear.
    EXPECT_EQ(form.month.value() + form.day.value(), 0);
    form.ChangeMonth(2);
    EXPECT_EQ(form.dayCount.value(), days);
    // Left for the next ChangeYear to clear.
    form.day = 3;
  }
  const QVariantList countries = OnForm<SelectCountryController>().countries;
  EXPECT_EQ(countries.size(), int(Data::NATIONALITY::YEMEN));
  EXPECT_EQ(countries[0].toMap()["name"].toString(), "Ireland");
  // Without its first three letters a qrc:/ URL becomes the :/ path that QFile reads.
  for (const QVariant& country : countries) EXPECT_TRUE(QFile::exists(country.toMap()["flag"].toString().mid(3)));
}

// Of three entries the list shows the complete one alone: the first is empty, and the third lacks
// its date and vendor.
TEST_F(AccountsTest, ListsTheBoardsUpToOneThatCannotBeRead) {
  Open("server account t@x.y secret name=Ann ; tap account ; type t@x.y ; tap password ; type secret ; tap signIn ; until home");
  // Ordered before the board list is opened, since opening it asks for the products.
  Play(
      R"(server answer getVydProducts {"products": [{}, {"device": "Tern", "serialNumber": "A1", "bindDate": "d", "vendor": "v"},)"
      R"({"device": "Tern", "serialNumber": "A2"}]})");
  Play("wait 1 ; tap settings ; until appTab ; wait 0.5 ; tap appTab ; tap toBoards ; until boardList ; wait 0.5");
  EXPECT_EQ(pilot.Text("boardList"), "A1 Tern · v · d");
}

// Runs the same story for three identities; the parameter is both the name in the commands and
// that of the button.
class IdentityTest : public AccountsTest, public testing::WithParamInterface<std::string> {};
INSTANTIATE_TEST_SUITE_P(Accounts, IdentityTest, testing::Values("facebook", "apple", "wechat"));

// Follows an identity from a fault through registration, restart and sign-out to a second sign-in,
// then lets another person use the same device.
TEST_P(IdentityTest, RegistersOnceThenSignsInAndKeepsItsIdSecret) {
  const QString kind = QString::fromStdString(GetParam());
  Open(QString("identity %1 error ; tap %1").arg(kind));
  ExpectBox(Texts::serverFault);
  Play(QString("identity %1 id4711 Ann Lee ; tap %1 ; until register ; wait 0.5").arg(kind));
  // The form takes the name from the identity.
  EXPECT_EQ(OnForm<RegisterController2>().nickName.value(), "Ann Lee");
  // The id may not turn up in what the screen holds.
  EXPECT_FALSE(Play("tree").contains("id4711"));
  // The answer is lost, so create is tapped twice for one account.
  Play("server answer registered lost ; tap create");
  ExpectBox(Texts::serverFault);
  Play("tap create ; until home ; wait 1");
  EXPECT_FALSE(ThirdPartyLoginQueue::Inst()->pending) << "the next form would be hers";
  Play("restart ; until home ; wait 1 ; expect-state user.name \"Ann Lee\"");
  ExpectKeptSecret("id4711");
  SignOut();
  // The account is known by now, so no form comes before home.
  Play(QString("tap %1 ; until home ; expect-state user.name \"Ann Lee\"").arg(kind));
  SignOut();

  // The next one gets his own name; once he has left, neither the form nor a mistyped account is his.
  Play(QString("identity %1 id4712 Bob ; tap %1 ; until register ; wait 0.5").arg(kind));
  EXPECT_EQ(OnForm<RegisterController2>().nickName.value(), "Bob");
  // Escape gives up the registration, and the identity with it. The account typed next is unknown
  // and must be reported as such.
  Play("key escape ; until signIn ; wait 1.1 ; tap account ; type no@x.y ; tap password ; type x ; tap signIn");
  ExpectBox(Texts::noAccountYet);
  // The wait ends once the form has a field for an address, which a plain registration fills in.
  Play("tap newAccount ; until email");
}

// Registers through an identity, whose account address is made from its id, and looks for that id
// on the pages for the code, the players and the profile.
TEST_F(AccountsTest, NoScreenShowsAnIdentitysAddressAndAnEditKeepsIt) {
  Open("identity facebook id4711 Ann Lee ; tap facebook ; until register ; wait 0.5 ; tap create ; until home ; wait 1");
  // What is kept for a start without the server lacks it.
  Play("network off ; restart ; until home ; wait 1 ; network on");
  // An ASSERT, because without the address the searches below would find nothing and prove
  // nothing.
  ASSERT_TRUE(pilot.WaitFor([] { return UserMGR::Inst()->mainUser()->email == "id4711@facebook.test"; }, 60));

  Play("wait 1 ; tap qr ; until ownCode");
  // Each find of the id must have a comma before it, as in the code. One that stands anywhere else
  // makes the counts differ.
  EXPECT_EQ(Play("tree").count("id4711"), Play("tree").count(",id4711"));  // only the code itself has it
  Play("key escape ; wait 0.5 ; tap players ; until edit ; wait 0.5 ; tap edit ; until editProfile ; wait 1");
  EXPECT_FALSE(Play("tree").contains("id4711"));
  Play("expect-shown password no ; tap nickName ; type x ; tap save ; until profile");
  SignOut();
  Play("tap facebook ; until home");
  // The changed name comes back with the same identity, so the edit has kept the address by which
  // the account is found.
  EXPECT_TRUE(UserMGR::Inst()->mainUser()->nickName().contains('x'));
}

TEST_F(AccountsTest, TheFormFollowsWhatIsTyped) {
  Open("tap newAccount ; until register ; wait 0.5 ; expect PlayerNickName Nickname ; expect-shown repeated/error no");
  // The card shows a placeholder until a name is typed, then follows the field.
  Play("tap nickName ; type Ann ; expect PlayerNickName Ann");
  // A beginning of the password is no error yet: sec may still become secret, but secx can't.
  Play("tap password ; type secret ; tap repeated ; type sec ; expect-shown repeated/error no");
  Play("type x ; expect repeated/error \"Not the same\" ; fits all");
}

// Takes a retailer's user through a failed page, the agreement, a restart, a logout and a page
// that he leaves himself.
TEST_F(AccountsTest, ARetailersUserAgreesSignsInAndLeavesThroughTheLogoutPage) {
  Open("identity retailer error ; tap retailer");
  ExpectBox(Texts::serverFault);
  // With agreed=0 the consent page comes before home, and both terms are ticked before agree is
  // tapped.
  Play("identity retailer ann@shop.test agreed=0 ; tap retailerRegister ; until consent ; wait 0.5");
  Play("tap acceptTerms ; tap acceptPrivacy ; tap agree ; until home ; expect-state user.name ann");
  auto& pages = PilotServer::Get().Kept<Rig::Outside>();
  // Waits for the retailer's side to have the agreement, which needn't be there as soon as home
  // is.
  EXPECT_TRUE(pilot.WaitFor([&] { return pages.customers["ann@shop.test"].agreement == "accepted"; }));
  Play("wait 1 ; restart ; until home ; wait 1 ; expect-state user.name ann");
  SignOut();
  // Signing out has gone through the retailer's logout page, once.
  EXPECT_EQ(TimesLogged("OnMessageReceived : BrantmoorLogout"), 1);
  Play("tap retailer ; until home");
  ExpectKeptSecret("token-");
  SignOut();
  Play("identity retailer cancel ; tap retailer ; until retailerPage ; wait 1 ; fits all ; tap retailerPage/back");
  // The page's own back button closes it after a cancelled sign-in.
  EXPECT_FALSE(pilot.IsShown("retailerPage"));
}

TEST_F(AccountsTest, ARetailersUserWhoIsRememberedAgreesOnTheRetailersPage) {
  // The answer 100 to the remembered sign-in makes the restart end at the consent page instead of
  // at home.
  Open(
      "identity retailer ann@shop.test ; tap retailer ; until home ; wait 1 ; server answer login 100 ; restart ; until consent");
  // The server's list is asked for before the tap as well, so that the next answer tells what
  // agree has sent.
  Play("wait 1.1 ; tap acceptTerms ; tap acceptPrivacy ; server got ; tap agree ; until home ; expect-state user.name ann");
  EXPECT_TRUE(Play("server got").contains(QRegularExpression("loginType\\W+5")));
}

// Calls the retailer's service without its page being shown: first through the view, then request
// by request.
TEST_F(AccountsTest, TheRetailersServiceTellsWhoTheUserIsAndTakesHisChangeOfMind) {
  Open("identity retailer ann@shop.test ; tap retailer ; until home");
  BrantmoorWebView& view = *BrantmoorWebView::Inst();
  view.DoSendUserAgreement();
  // The log tells when the agreement has been sent, as nothing on the screen does.
  EXPECT_TRUE(pilot.WaitFor([&] { return TimesLogged("OnMessageReceived : SendUserAgreement") == 1; }));
  Play("wait 0.5 ; expect-shown retailerPage no ; expect-shown messageBox no");

  // Refers to the server's own record, so that the change made below is seen through it.
  const Rig::Outside::Customer& customer = PilotServer::Get().Kept<Rig::Outside>().customers["ann@shop.test"];
  BrantmoorAPI api;
  api.requestKey = "bearer token-" + QString::number(customer.id);
  // Runs one request to its end: the view works through the steps, and the wait lasts until it has
  // none left under that name.
  const auto run = [&](Steps steps) {
    view.StartSteps("Test", std::move(steps));
    EXPECT_TRUE(pilot.WaitFor([&] { return !view.IsRunning("Test"); }));
  };
  run(api.SendUserMe());
  // Joined, so that one check covers both the id and the country.
  EXPECT_EQ(api.partnerUserId + api.country, QString::number(customer.id) + "FR");
  run(api.GetUserAgreementState());
  run(api.SetUserAgreement("rejected"));
  EXPECT_EQ(customer.agreement, "rejected");
  SignOut();
  // He has rejected the agreement, so his next sign-in asks for it again.
  Play("tap retailer ; until consent");
}

// The retailer's page can't load, first at the logout and then at a new sign-in. Both tell of a
// fault, and the user is signed out all the same.
TEST_F(AccountsTest, ARetailersPageThatDoesNotLoadClosesAndALogoutStillSignsOut) {
  Open("identity retailer ann@shop.test ; tap retailer ; until home");
  // Changed after the sign-in, which still needs the page.
  Deployment::Override("accountServiceBase", "http://127.0.0.1:1");
  UserMGR::Inst()->DoLogout(false);
  ExpectBox(Texts::serverFault);
  Play("until signIn ; wait 0.5 ; tap retailer");
  ExpectBox(Texts::serverFault);
  EXPECT_FALSE(pilot.IsShown("retailerPage"));
}

// The client fails to initialise once and works from the second try on. Three taps then show what
// is repeated and what isn't.
TEST_F(AccountsTest, FacebooksClientIsInitialisedOnceAndItsFailureIsTold) {
  struct Client : FacebookClient {
    bool IsThere() override { return true; }
    // True after the second Initialize, so the first tap ends in a fault.
    bool IsInitialized() override { return tries > 1; }
    void Initialize(std::function<void()> done) override { ++tries, done(); }
    void ActivateApp() override { calls += "activate "; }
    void LogIn(const QStringList&, IdentityAnswer::Handler handler) override {
      calls += "login ";
      handler({IdentityAnswer::Cancelled});
    }
    int tries = 0;
    QString calls;
  };
  // Static, so that the address handed to Provide stays good after this function has returned.
  static Client client;
  Open("identity facebook cancel");
  Service<FacebookClient>::Provide(qApp, &client);
  Play("tap facebook");
  ExpectBox(Texts::serverFault);
  // Both sign-ins are cancelled, and a cancelled one shows no box.
  Play("tap facebook ; wait 0.5 ; tap facebook ; wait 0.5 ; expect-shown messageBox no");
  // The third tap finds the client initialised and doesn't try again.
  EXPECT_EQ(client.tries, 2);
  // The failed tap has called neither; each of the other two activates and then logs in.
  EXPECT_EQ(client.calls, "activate login activate login ");
}

TEST_F(AccountsTest, AGuestIsStillAtTheLoginScreenWhenFacebookAnswersOrHeChoosesAfterABreak) {
  struct Client : FacebookClient {
    bool IsThere() override { return true; }
    // Keeps the handler, so that the test can choose the moment of the answer.
    void LogIn(const QStringList&, IdentityAnswer::Handler handler) override { answer = handler; }
    // Answers at once, with the same person that the login gives.
    void AskGraph(const QString&, IdentityAnswer::Handler handler) override {
      handler({IdentityAnswer::Given, "id4711", "Ann Lee"});
    }
    IdentityAnswer::Handler answer;
  };
  static Client client;
  // Leads a guest from home back to the sign-in screen.
  const auto toLogin = [this] {
    Play("until home ; wait 1 ; tap players ; until SUBMIT ; wait 0.5 ; tap SUBMIT ; until signIn");
  };
  const auto isGuestBack = [] { return QvNetworkController::IsSignedIn(); };
  Open("identity facebook cancel");
  Service<FacebookClient>::Provide(qApp, &client);

  // Facebook's answer is the next thing after his own sign-in as a guest.
  Play("tap asGuest");
  toLogin();
  // The connection drops while Facebook's answer is still owed.
  Play("tap facebook ; server drop ; wait 0.5");
  // The answer must come after the guest is signed in again, so the test can't go on without that.
  ASSERT_TRUE(pilot.WaitFor(isGuestBack));
  // Leads to the form although the guest's sign-in came in between.
  client.answer({IdentityAnswer::Given, "id4711", "Ann Lee"});
  Play("until register ; wait 0.5 ; key escape ; until signIn ; wait 0.5 ; key escape");

  // "As guest" leads home, also while the app does the same by itself.
  toLogin();
  // The app's own sign-in is held back, so the tap falls into it. Once the answer is released, the
  // two together must lead home.
  Play("server answer login late ; server drop ; until signingIn ; tap asGuest ; server release ; until home");
}

// Looks at a cancelled WeChat sign-in with the pilot's identity, then puts in a client that can't
// start.
TEST_F(AccountsTest, WeChatSaysThatItWasCancelledOrDidNotStartAndOpensThePhonesSettings) {
  struct Client : WeChatController {
    bool IsThere() override { return true; }
    // Refuses to start, which the box further down tells.
    bool InitWeChatFramework(const QString&) override { return false; }
    void OpenSettingsWIFI() override { opened += "wifi "; }
    void OpenSettingsSound() override { opened += "sound "; }
    void OpenSettingsBluetooth() override { opened += "bluetooth"; }
    QString opened;
  };
  static Client client;
  Open("identity wechat cancel ; tap wechat ; until messageBox");
  EXPECT_EQ(MessageBox::OnScreen()->message, "用户取消(-2)");
  Play("wait 0.5 ; tap CONFIRM ; wait 0.5");
  Service<WeChatController>::Provide(qApp, &client);
  // Sent by hand once the new client is in place; the box about the failed start follows.
  emit IdentityClients::Get().changed();
  ExpectBox(Texts::weChatDidNotStart);
  // A client that didn't start has no button on the screen.
  EXPECT_FALSE(pilot.IsShown("wechat"));

  ShellPhone& phone = Service<ShellPhone>::Get();
  // Each call adds its word to opened, so the check below also covers their order.
  phone.OpenWifiSettings(), Uncalled::OpenSettingsSound(), Uncalled::OpenSettingsBluetooth();
  EXPECT_EQ(client.opened, "wifi sound bluetooth");
}

// The identity comes from the deployment file alone, and the form takes it like any other.
TEST_F(AccountsTest, ATestersAppleIdentityNeedsNoClient) {
  // Written before Open, so that the app finds it when it starts.
  Files::Write("deployment.json", R"({"testAppleSignIn_enable": true, "appleMailDomain": "apple.test",
                                      "testAppleSignIn_userId": "407.958061724390.2615"})");
  Open("tap apple ; until register ; wait 0.5 ; tap create ; until home ; expect-state user.name \"apple signin\"");
  // Removed first, because ExpectKeptSecret looks through the files and this one has the id in it.
  Files::Remove("deployment.json");
  ExpectKeptSecret("958061724390");
}

// Tells the view of two events that look like the end of a sign-in, and expects that nothing is
// sent and the page stays.
TEST_F(AccountsTest, NoOtherPageSignsARetailersUserIn) {
  Open("identity retailer cancel ; tap retailer ; until retailerPage ; wait 1 ; server got");
  BrantmoorWebView& view = *BrantmoorWebView::Inst();
  // The login URL has the right form, but the page it comes from belongs to another host.
  view.OnNavigation(QUrl("darts:BrantmoorLogin?rs=0&email=a@b.c"), QUrl("http://elsewhere.test:9080/"));
  // The retailer's own login page has finished loading, which doesn't mean that anybody signed in.
  view.OnPageFinished(QUrl(Deployment::Text("accountServiceBase") + "/login"));
  EXPECT_FALSE(Play("wait 1 ; server got").contains("login"));
  EXPECT_TRUE(pilot.IsShown("retailerPage"));
}

// Counts how often the sheet is shown: once to register, not again while the credential is good,
// and once more after it is revoked.
TEST_F(AccountsTest, AGoodAppleCredentialNeedsNoSheetAndARevokedOneDoes) {
  struct Client : AppleClient {
    bool IsThere() override { return true; }
    void SignIn(IdentityAnswer::Handler handler) override {
      ++sheets;
      handler({IdentityAnswer::Given, "id4711", "Ann Lee"});
    }
    void GetCredentialState(const QString&, std::function<void(CredentialState)> handler) override { handler(state); }
    int sheets = 0;
    CredentialState state = Authorized;
  };
  static Client client;
  Service<AppleClient>::Provide(qApp, &client);
  // Both overrides come before Open, as does the client.
  Deployment::Override("appleAuthClient", true);
  Deployment::Override("appleMailDomain", "apple.test");
  Open("tap apple ; until register ; wait 0.5 ; tap create ; until home");
  SignOut();
  // Between the two words the pattern allows quotes, colons and the like, so it doesn't depend on
  // how the message is spaced.
  EXPECT_TRUE(Play("server got ; tap apple ; until home ; server got").contains(QRegularExpression("PrivacyAndTerms\\W+3")));
  // Still the sheet from the registration.
  EXPECT_EQ(client.sheets, 1);
  client.state = AppleClient::Revoked;
  SignOut();
  Play("tap apple ; until home");
  EXPECT_EQ(client.sheets, 2);
  ExpectKeptSecret("id4711");
}

// Calls the handler's methods directly, on a page loaded for this check.
TEST_F(AccountsTest, ThePlainSignInOnlyWarnsOfConsentAndStoresNothing) {
  Open("server account t@x.y secret name=Ann");
  auto* plain = Load("Checks/PlainSignIn")->findChild<LoginHandler*>();
  plain->Account = "t@x.y";
  plain->Password = "secret";
  // Holds for one sign-in: the first DoLogin gets the warning, and the second gets the server's
  // usual answer and leads home.
  Play("server answer login 100");
  plain->DoLogin();
  Play("until messageBox ; expect-shown consent no ; wait 0.5 ; tap CONFIRM ; wait 1.1");
  // Fetched before the second sign-in, which then fills in this same user.
  const UserPtr user = UserMGR::Inst()->mainUser();
  plain->DoLogin();
  Play("until home");
  EXPECT_EQ(user->nickName(), "Ann");
  EXPECT_EQ(Preferences::GetString("AutoLoginName"), "");
}

TEST_F(AccountsTest, ThePlainSignInTakesItsGuestAndItsFacebookUserFromTheSettings) {
  Open("deployment testGuestDeviceToken phone7 ; deployment testFacebookId fb7 ; deployment testFacebookName Ann");
  auto* plain = Load("Checks/PlainSignIn")->findChild<LoginHandler*>();
  // One order for each sign-in below. Neither is answered, so the test looks only at what was
  // sent.
  Play("server answer login never ; server answer login never");
  plain->DoLogin_Guest();
  EXPECT_TRUE(Play("wait 1.1 ; server got login").contains(R"("deviceToken":"phone7")"));
  plain->DoLogin_FB();
  // Compared as plain text, so the two fields must also stand in this order.
  EXPECT_TRUE(Play("wait 1.1 ; server got login").contains(R"("fbId":"fb7","fbName":"Ann")"));
}

// Sends the same form in two ways: one stops at a box, and the other makes the account and leads
// home without a sign-in.
TEST_F(AccountsTest, ThePlainRegistrationNamesNoCountryAndSignsNobodyIn) {
  Open();
  auto* plain = Load("Checks/PlainSignIn")->findChild<RegisteredHandler*>();
  // Has a country, so that the 0 in the record below can't come from the form.
  const Registered form{.nickName = "Ann", .pwd = "p", .pwd2 = "p", .email = "a@b.cd", .country = 5, .photo = "x"};
  plain->DoRegisteredFB(form);
  ExpectBox(Texts::enterNumber);
  plain->DoRegistered(form);
  Play("until home");
  EXPECT_EQ(PilotServer::Get().records.FindByEmail("a@b.cd")->profile["country"].toString(), "0");
  EXPECT_FALSE(UserMGR::Inst()->IsSignedIn());
}

// Switches the simulated platform within one test and reads the file itself to see what is kept.
TEST_F(AccountsTest, ThePartySignInIsKeptOnAndroidOnlyAndItsPasswordInNoFile) {
  Device::Get().simulated->platform = DevicePlatform::IOS;
  AutoLoginHandler().SetData("ann", "hush-hush");
  // On iOS SetData leaves no file behind.
  EXPECT_FALSE(Files::Exists("account.json"));
  Device::Get().simulated->platform = DevicePlatform::Android;
  // A file that can't be parsed counts as no sign-in at all.
  Files::Write("account.json", "{");
  EXPECT_FALSE(AutoLoginHandler().HasAutoLoginData());
  // The password stands in the file itself. The first read returns it and rewrites the file
  // without it, and the second must still return it, so by then it is kept elsewhere.
  Files::Write("account.json", R"({"account":"ann","password":"hush-hush"})");
  EXPECT_EQ(AutoLoginHandler().GetPassword(), "hush-hush");
  EXPECT_EQ(Files::Read("account.json"), "{\"account\":\"ann\",\"password\":\"\"}\n");
  EXPECT_EQ(AutoLoginHandler().GetPassword(), "hush-hush");
  AutoLoginHandler().SetData("", "");
  EXPECT_FALSE(AutoLoginHandler().HasAutoLoginData());
}

}  // namespace
