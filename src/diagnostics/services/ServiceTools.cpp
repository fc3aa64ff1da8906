/*
 * Three test pages for outside services: Apple's sign-in, one HTTP request, and joining a room
 * with QR data typed by hand. On the Apple page the methods share AppleSignData, which is filled
 * by a sign-in or from the store and then used to ask for the credential's state or to sign in to
 * the app. The other two keep nothing between presses and work from their text fields. Results go
 * to the log, and on the Apple page to two read-outs as well.
 */
#include "diagnostics/services/ServiceTools.h"
#include "account/identity/WebCall.h"
#include "net/rooms/JoinRoomController.h"
#include "net/servers/ServerStatus.h"
#include "shell/Deployment.h"

// ---- Apple.

namespace {

AppleClient& Apple() { return Service<AppleClient>::Get(); }

void Trace(const char* operation) { qInfo("=================== TestAppleSignIn.%s()", operation); }

// The record comes by value, so the token is taken out of the copy that is shown and the caller's
// record keeps it.
QString WithoutToken(QJsonObject signData) {
  signData.remove("token");
  return QString::fromUtf8(QJsonDocument(signData).toJson(QJsonDocument::Compact));
}

}  // namespace

void TestAppleSignIn::ListControls() {
  Group("", 2);
  Button("DoLogin", "Ask Apple", [this] { DoLogin(); });
  Button("DoGetAppleSignData", "Stored record", [this] { DoGetAppleSignData(); });
  Button("DoGetAppleSignState", "Credential's state", [this] { DoGetAppleSignState(); });
  Button("VydLogin", "Sign in with it", [this] { VydLogin(); });
  Group("", 1);
  ReadOut("txtData", "Data");
  ReadOut("txtState", "State");
}

void TestAppleSignIn::Start() {
  // The lack of the service is only logged, and the stored record is still fetched.
  if (!Apple().IsThere()) qWarning("This phone has no Sign in with Apple");
  StartSteps("Fetch", FetchAndAsk());
}

Steps TestAppleSignIn::FetchAndAsk() {
  // The state is asked for after the fetch has ended, since that question may read the stored
  // record.
  co_await AppleSignInMGR::FetchSignData();
  DoGetAppleSignState();
}

void TestAppleSignIn::Tell(const QString& text) {
  SetText("txtData", text);
  qInfo().noquote() << text;
}

void TestAppleSignIn::DoLogin() {
  SetText("txtData", "TestAppleSignIn.DoLogin()");
  Apple().SignIn(Bound([this](const IdentityAnswer& answer) {
    // An answer that is given but has no id counts as failed, because the id is what the record is
    // later looked up by.
    if (answer.outcome == IdentityAnswer::Given && !answer.id.isEmpty()) return OnAppleSignIn_Success(answer);
    Trace("OnAppleSignIn_Fail");
    Tell(answer.outcome == IdentityAnswer::Cancelled ? "err = Canceled" : "err = Failed");
  }));
}

void TestAppleSignIn::OnAppleSignIn_Success(const IdentityAnswer& answer) {
  Trace("OnAppleSignIn_Success");
  qInfo().noquote() << "msg=" + answer.id << answer.name << answer.email;
  // This must be read before KeepSignData, which may change the store, or there would be nothing
  // to compare with.
  const QJsonObject before = AppleSignInMGR::StoredSignData();
  AppleSignData = AppleSignInMGR::KeepSignData(answer);
  // If nothing has changed, the read-out keeps the line that DoLogin wrote.
  if (AppleSignData == before) return;
  SetText("txtData", WithoutToken(AppleSignData));
  qInfo().noquote() << "save apple sign data ... key =" << AppleSignInMGR::signDataName << ", data =" << Text("txtData");
}

void TestAppleSignIn::DoGetAppleSignData() {
  Trace("DoGetAppleSignData");
  AppleSignData = AppleSignInMGR::StoredSignData();
  Tell(AppleSignData.isEmpty() ? "load apple sign in ... no data" : WithoutToken(AppleSignData));
}

void TestAppleSignIn::DoGetAppleSignState() {
  Trace("DoGetAppleSignState");
  SetText("txtData", "DoGetAppleSignState() .. start");
  // The record in memory goes first and the store is read only when that is empty. If both are
  // empty there is nobody to ask about.
  if (AppleSignData.isEmpty()) DoGetAppleSignData();
  if (AppleSignData.isEmpty()) return SetText("txtData", "No Apple Sign Data");
  if (!AppleSignData.contains("id")) return;
  Apple().GetCredentialState(
      AppleSignData.value("id").toString(), Bound([this](AppleClient::CredentialState state) {
        Trace("OnAppleSignIn_State");
        // The words stand in the order of CredentialState, and a number beyond the list gives
        // Unknown.
        SetText("txtState", QStringList{"Revoked", "Authorized", "NotFound", "Transferred"}.value(state, "Unknown"));
        qInfo().noquote() << "apple sign in - state =" << Text("txtState");
      }));
}

void TestAppleSignIn::VydLogin() {
  // Nothing happens until a record is held, be it from a sign-in or from the store.
  if (!AppleSignData.isEmpty()) identity->SignInWith(AppleSignData);
}

// ---- HTTP.

void TestHttp::ListControls() {
  const auto& servers = ServerStatus::Inst()->lsServers;
  // The field and the button share this action, which reads the address when it runs.
  const auto doTest = [this] { StartSteps("go", go(Text("url"))); };
  Group("", 1);
  Field("url", "Address", Deployment::Text("testHttpUrl", std::ranges::find(servers, "dev1", &EntryStatus::alias)->url), doTest);
  Button("DoTest", "GET", doTest);
}

// The address comes by value because the steps go on after the caller has returned, when a
// reference to its text would be dead.
Steps TestHttp::go(QString url) {
  constexpr int longestBody = 16 << 10;  // that is logged
  qInfo("Start");
  // Both http and https pass this test; an address without a scheme is turned down before any
  // call.
  if (!QUrl(url).scheme().startsWith("http")) co_return qWarning("The address must begin with http:// or https://");
  WebCall call;
  co_await call.Get(url);
  // The division keeps the first digit, so 200 and 204 are good and 404 is an error. Status 0
  // stands for no answer at all. Of a long body only the first 16384 bytes are logged.
  if (call.status / 100 == 2)
    qInfo().noquote() << QString::fromUtf8(call.body.left(longestBody));
  else
    qWarning().noquote() << (call.status ? QString("HTTP error %1").arg(call.status) : QString("No answer"));
}

// ---- QR data.

void TestQRCodeJoinRoom::ListControls() {
  Group("", 1);
  Field("text_room_id", "Room id");
  Field("text_room_pos", "Seat");
  Field("text_invetorUID", "Inviter's uid");
  Button("DoTest", "Join", [this] { DoTest(); });
}

void TestQRCodeJoinRoom::DoTest() {
  bool hasInviter = false, hasSeat = false;
  const qint64 inviter = Text("text_invetorUID").toLongLong(&hasInviter);
  const int seat = Text("text_room_pos").toInt(&hasSeat);
  // The flags tell whether a number was typed, so seat 0 passes while an empty or misspelt field
  // stops the join. The room id is handed on as typed.
  if (hasInviter && hasSeat) JoinRoomController::Inst()->DoJoinRoomByQRcode(inviter, Text("text_room_id"), seat);
}
