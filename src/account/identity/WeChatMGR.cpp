/*
 * Signs in with WeChat in two requests. The plug-in's answer brings an address for the token, and
 * the token gives the user's id and, with the address built from it, the profile. That address is
 * kept until the login finds no account, when WeChatRegistered fetches nickname and picture for
 * the form.
 */
#include "account/identity/WeChatMGR.h"
#include "account/AccountTools.h"
#include "account/identity/WebCall.h"
#include "shell/Deployment.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
enum ErrCode { agreed = 0, cancelled = -2, denied = -4 };

WeChatController& Client() { return Service<WeChatController>::Get(); }
void Tell(const QString& text) { MessageBox::ShowWarning("溫馨提示", text); }
// Escaped, a "&" or "+" within a token can't split or change the query.
QString Escaped(const QJsonValue& text) { return QUrl::toPercentEncoding(text.toString()); }
}  // namespace

void WeChatSettings::Wake() { Service<ShellPhone>::Provide(this, this); }

void WeChatMGR::Prepare() {
  Offer(Client().IsThere(), "weChatMailDomain", {"weChatAppId", "weChatApiBase"});
  // The framework is started only when client and settings are there; if it refuses, the offer is
  // withdrawn.
  if (!isOffered || Client().InitWeChatFramework(Deployment::Text("weChatAppId"))) return;
  qWarning("App. = WeChatControllerInitialize Exception");
  isOffered = false;
  AccountTools::Warn(Texts::stillNoConnection, Texts::weChatDidNotStart);
}

void WeChatMGR::WeChatLogin() {
  if (!Client().IsWeChatInstalled()) return Tell("您还未安装微信客户端！");
  Client().WeChatLogin(Bound([this](int errCode, const QString& tokenAddress) { OnResult(errCode, tokenAddress); }));
}

void WeChatMGR::OnResult(int errCode, const QString& tokenAddress) {
  if (errCode != agreed)
    return Tell(QString(errCode == denied ? "用户拒绝授权(%1)" : errCode == cancelled ? "用户取消(%1)" : "狀態:%1").arg(errCode));
  // Token request and registration share this name, so a new login ends whichever of them still
  // runs.
  StopSteps("Asking");
  StartSteps("Asking", WeChatGetToken(tokenAddress));
}

Steps WeChatMGR::WeChatGetToken(QString address) {
  WebCall call;
  co_await call.Get(address);
  const QJsonObject token = call.Json();
  // A missing "errcode" reads as 0, so a failed request passes here too. It then has no "unionid",
  // and SignIn warns of the empty id.
  if (token["errcode"].toInt() != 0) co_return Fail();
  WeChat_UserInfo_URL = Deployment::Text("weChatApiBase") + "/sns/userinfo?access_token=" + Escaped(token["access_token"]) +
                        "&openid=" + Escaped(token["openid"]) + "&lang=zh_CN";
  // Only the part before the first "-" counts: "abc-1" gives "abc".
  SignIn(token["unionid"].toString().section('-', 0, 0));
}

Steps WeChatMGR::WeChatRegistered() {
  WebCall call;
  co_await call.Get(WeChat_UserInfo_URL);
  const QJsonObject user = call.Json();
  co_await Register({.nickName = user["nickname"].toString()}, user["headimgurl"].toString());
}
