/*
 * Tests accounts through raw phone connections and plain web requests: registering and editing a
 * profile, replacing a forgotten password, and signing in through outside sites that the server
 * plays itself. The phone requests are judged by a numeric code, where 0 is success. Steps within
 * a test build on what earlier ones left behind, so their order matters.
 */
#include "server/Outbox.h"
#include "server/Outside.h"
#include "server/tests/ServerTest.h"

namespace {

using ServerAccounts = ServerTest;

// Accepted as it stands. A change replaces the field of the same name, so each refusal below has a
// single cause.
QJsonObject Form(const QJsonObject& changes = {}) {
  return Rig::Joined({{"email", "new@x.y"}, {"nickName", "New"}, {"pwd", "one"}, {"sms", "0"}, {"photo", "FFD801"}}, changes);
}

TEST_F(ServerAccounts, FormsAreCheckedAndKept) {
  RawPhone other, phone;
  SignIn(other, "ann");
  // Code 1 is a known mail, whatever its case, 2 a taken nickname, 3 an empty password and 4 a bad
  // sms value.
  EXPECT_EQ(phone.Code("registered", Form({{"email", "ANN@x.y"}})), 1);
  EXPECT_EQ(phone.Code("registered", Form({{"nickName", "ann"}})), 2);
  EXPECT_EQ(phone.Code("registered", Form({{"pwd", ""}})), 3);
  EXPECT_EQ(phone.Code("registered", Form({{"sms", "x"}})), 4);
  const QJsonObject who = Rig::Picked(phone.Ask("registered", Form()), {"uid", "photoId"});
  EXPECT_GT(who["photoId"].toInt(), 10);
  // The edit sends the same photo again, FFD801, so its version stays 0; FFD802 further down
  // raises it to 1. The edit also turns the password from "one" into "two", which the logins below
  // rely on.
  EXPECT_EQ(phone.Code("playerProfileEdit", Form({{"pwd", "two"}})), 0);
  EXPECT_EQ(other.Ask("playerInfo", who)["photoVersion"], 0) << "the same photo";
  EXPECT_EQ(phone.Code("changePlayerInfo", {{"nickName", "ann"}}), 2);
  phone.Ask("updatePhoto", {{"photo", "FFD802"}});
  EXPECT_EQ(Rig::Picked(other.Ask("getUserPhoto", who), {"photo", "photoVersion"}),
            Parsed(R"({"photo":"FFD802","photoVersion":1})"));
  EXPECT_EQ(phone.Ask("playerProfileBackground", Rig::Joined(who, {{"backgroundName", "Aurora"}}))["animationName"], "Aurora");
  EXPECT_EQ(other.Ask("playerInfo", who)["background"], "Aurora");
  // Code 2 is a wrong password. Once the account is deleted, the same mail gives 1, as an unknown
  // one does.
  EXPECT_EQ(phone.Code("login", Credentials("new@x.y", "one")), 2);
  EXPECT_EQ(phone.Code("login", Credentials("new@x.y", "two")), 0);

  const QJsonObject board = Rig::Joined(who, {{"serialNumber", "Tern 1 A"}});
  EXPECT_EQ(phone.Code("addVydProduct", board), 0);
  // The second try with the same serial number is refused and leaves one product in the list.
  EXPECT_EQ(phone.Code("addVydProduct", board), 2);
  EXPECT_EQ(phone.Ask("getVydProducts")["products"].toArray().size(), 1);
  EXPECT_EQ(phone.Code("deleteAccount", who), 0);
  EXPECT_EQ(phone.Code("login", Credentials("new@x.y", "two")), 1);
}

TEST_F(ServerAccounts, AMailedPasswordReplacesTheOldOneOnlyWhenItIsUsed) {
  RawPhone phone;
  SignIn(phone, "ann");
  const Rig::Outbox& outbox = server.Kept<Rig::Outbox>();
  EXPECT_EQ(phone.Code("VerifyEmail", {{"ToMail", "ann@x.y"}}), 1);
  phone.Ask("VerifySms", {{"ToPhone", "0123456789"}, {"Body", "Code:123456."}});
  EXPECT_EQ(outbox.lastCode, "123456");
  // The request is called "forgotPassword" but its answer "forgetPassword", so it is sent and
  // awaited under two names.
  phone.Send("forgotPassword", {{"email", "ann@x.y"}});
  EXPECT_EQ(phone.Await("forgetPassword")["rs"], 0);
  // The old password still works while the mailed one is unused. The next login uses the mailed
  // one, and after that the old one gives 2.
  EXPECT_EQ(phone.Code("login", Credentials("ann@x.y")), 0);
  EXPECT_EQ(phone.Code("login", Credentials("ann@x.y", outbox.lastCode)), 0);
  EXPECT_EQ(phone.Code("login", Credentials("ann@x.y")), 2);
}

TEST_F(ServerAccounts, TheRetailersPagesLeadToASignInAndAnAgreement) {
  const QByteArray authorize =
      "GET /retailer/oauth/authorize?client_id=darts&redirect_uri=http://server/Agent/Brantmoor/AuthoCode";
  EXPECT_TRUE(Web(authorize).contains("<form>"));
  // With no visitor set the site showed its form; with one it redirects at once to the address
  // asked for and adds a code.
  server.Kept<Rig::Outside>().visitor = "a@b.c";
  EXPECT_TRUE(Web(authorize).contains("Location: http://server/Agent/Brantmoor/AuthoCode?code=6140622E63"));
  const QByteArray page = Web("GET /Agent/Brantmoor/AuthoCode?code=6140622E63");
  EXPECT_TRUE(page.contains("darts:BrantmoorLogin?rs=0&email=a%40b.c") && page.contains("requestKey=token-700"));
  // After the visit to the page, the mail and login type 5 are enough, without a password.
  EXPECT_EQ(RawPhone().Code("login", {{"loginType", 5}, {"email", "a@b.c"}}), 0);

  const QByteArray key = Rig::Outside::Settings({})["API_KEY"].toString().toUtf8();
  const auto api = [&](const QByteArray& request, const QByteArray& body = {}) {
    // These requests bring their own headers. Content-Length is counted from the body, so that it
    // stays right for each request.
    return Web(request + " HTTP/1.1\r\nAuthorization: bearer token-700\r\nx-api-key: " + key +
               "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body);
  };
  EXPECT_TRUE(Web("GET /api/v2/user_agreements").startsWith("HTTP/1.1 401"));
  EXPECT_TRUE(api("GET /api/v2/user_agreements").endsWith(R"({"hydra:member":[]})"));
  EXPECT_TRUE(api("POST /api/v2/user_agreements", R"({"state":"accepted"})").startsWith("HTTP/1.1 201"));
  EXPECT_TRUE(api("PUT /api/v2/user_agreements/9700", R"({"state":"rejected"})").endsWith(R"({"id":9700,"state":"rejected"})"));
}

TEST_F(ServerAccounts, WeChatsTokenLeadsToRecordAndPicture) {
  const QUrl token = server.Kept<Rig::Outside>().WeChatTokenUrl(Rig::GameServer::OwnAddress(0), "77-a", "Ann");
  EXPECT_TRUE(
      Web("GET " + token.toEncoded(QUrl::RemoveScheme | QUrl::RemoveAuthority)).contains(R"("access_token":"token-77-a")"));
  EXPECT_TRUE(Web("GET /wechat/sns/userinfo?access_token=token-77-a").contains(R"("nickname":"Ann")"));
  EXPECT_TRUE(Web("GET /wechat/sns/userinfo?access_token=token-78").contains("errcode"));
  // Looks for the PNG signature. The escape ends after 89, since P is no hex digit.
  EXPECT_TRUE(Web("GET /pictures/1001/picture?type=large").contains("\x89PNG"));
}

}  // namespace
