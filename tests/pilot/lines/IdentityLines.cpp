#include "account/identity/BrantmoorWebView.h"
#include "account/identity/WebCall.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/IdentityClients.h"
#include "engine/media/Album.h"
#include "pilot/PilotServer.h"
#include "server/Outside.h"
#include "shell/Deployment.h"

namespace {

QHostAddress ServerAddress() { return Rig::GameServer::OwnAddress(0); }
Rig::Outside& Pages() { return PilotServer::Get().Kept<Rig::Outside>(); }

struct Facebook : FacebookClient {
  bool IsThere() override { return true; }
  void LogIn(const QStringList&, IdentityAnswer::Handler handler) override { handler(next); }
  void AskGraph(const QString&, IdentityAnswer::Handler handler) override { handler(next); }
  IdentityAnswer next;
} facebook;

struct Apple : AppleClient {
  bool IsThere() override { return true; }
  void SignIn(IdentityAnswer::Handler handler) override { handler(next); }
  void GetCredentialState(const QString& id, std::function<void(CredentialState)> handler) override {
    handler(id == next.id ? Authorized : NotFound);
  }
  IdentityAnswer next;
} apple;

struct WeChat : WeChatController {
  bool IsThere() override { return true; }
  bool IsWeChatInstalled() override { return true; }
  void WeChatLogin(Handler handler) override {
    handler(next.outcome == IdentityAnswer::Cancelled ? -2 : 0, Pages().WeChatTokenUrl(ServerAddress(), next.id, next.name));
  }
  void OpenSettingsWIFI() override { Device::Get().openedUrls << QUrl("settings:wifi"); }
  IdentityAnswer next;
} weChat;

// The pilot's browser follows redirects, and goes where the last page's script leads.
Steps Browse(BrantmoorWebView* view) {
  WebCall page;
  if (view->html.value().isEmpty())
    co_await page.Get(view->url.value().toString(QUrl::FullyEncoded));
  else
    page = {200, view->html.value().toUtf8(), view->url.value()};
  if (page.status != 200) co_return view->OnPageError();
  view->OnPageFinished(page.source);
  const auto script = QRegularExpression(R"re(location\.href = "([^"]*)")re").match(QString::fromUtf8(page.body));
  if (script.hasMatch()) view->OnNavigation(QUrl(script.captured(1)), page.source);
}

const PilotAwait browser([] {
  static Ref<BrantmoorWebView> served;
  BrantmoorWebView* view = BrantmoorWebView::Inst();
  if (!view || served == view) return;
  served = view;
  QObject::connect(view, &BrantmoorWebView::opened, view, [view] { view->StartSteps("Browse", Browse(view)); });
});

IdentityAnswer AnswerOf(const PilotWords& words) {
  const QString id = words.Word(1);
  if (id == "cancel" || id == "error") return {id == "cancel" ? IdentityAnswer::Cancelled : IdentityAnswer::Failed};
  return {IdentityAnswer::Given, id, words.mid(2).join(' '), words.value(2), words.value(3), {}, "token-" + id};
}

const PilotLine identity("identity", [](Pilot& pilot, const PilotWords& words) {
  if (!PilotServer::IsInUse()) PilotServer::SwitchOn();
  const QString kind = words.Word(0);
  const QJsonObject settings = Rig::Outside::Settings(ServerAddress());
  for (const QString& name : settings.keys()) Deployment::Override(name, settings[name]);

  if (kind == "facebook") {
    facebook.next = AnswerOf(words);
    Deployment::Override("facebookMailDomain", "facebook.test");
    Service<FacebookClient>::Provide(qApp, &facebook);
  } else if (kind == "apple") {
    apple.next = AnswerOf(words);
    Deployment::Override("appleMailDomain", "apple.test");
    Service<AppleClient>::Provide(qApp, &apple);
  } else if (kind == "wechat") {
    weChat.next = AnswerOf(words);
    Deployment::Override("weChatMailDomain", "wechat.test");
    Deployment::Override("weChatAppId", "darts");
    Service<WeChatController>::Provide(qApp, &weChat);
  } else if (kind == "retailer") {
    const QString who = words.Word(1);
    Pages().visitor = who == "cancel" ? QString() : who;
    if (who.contains('@')) Pages().AddCustomer(who).agreement = words.contains("agreed=0") ? "" : "accepted";
    Deployment::Override("webMessageScheme", Pages().scheme);
    Deployment::Override("agentPort", Rig::statusPort);
  } else {
    Pilot::Fail("there is no identity " + kind);
  }
  emit IdentityClients::Get().changed();
  pilot.Frame();
});

const PilotLine album("album",
                      [](Pilot&, const PilotWords& words) { Album::simulatedChoice = PilotWords::Unquoted(words.Word(0)); });
const PilotAwait albumRead([] {
  if (Clock::IsSimulated()) Album::WaitForReaders();
});

}  // namespace
