/*
 * Answers, as pages of the game server, the web requests behind sign-in through WeChat and the
 * retailer. Settings points the app at these pages, and LearnOutsidePages registers them around
 * one shared Outside object. A retailer sign-in goes from the authorize page, which redirects with
 * a code, to AuthoCode, which turns the code into a customer and hands the app a token, and on to
 * RetailerApi, which finds the customer by that token. WeChat works alike, with a name that
 * WeChatTokenUrl has to store first.
 */
#include "server/Outside.h"
#include <QBuffer>
#include <QImage>
#include <QJsonDocument>
#include <QUuid>
#include "server/Subjects.h"

namespace Rig {

static const QString apiKey = "00000000-0000-4000-8000-000000000000", tokenStart = "token-";

static QString Base(const QString& host) { return QString("http://%1:%2").arg(host).arg(statusPort); }

static QString Encoded(const QString& text) { return QUrl::toPercentEncoding(text); }

// apiGlobalBase or apiEuBase followed by partnerApiPath gives /api/v2, where LearnOutsidePages
// registers RetailerApi, so these have to change together.
QJsonObject Outside::Settings(const QHostAddress& server) {
  const QString base = Base(server.toString());
  return {{"FacebookPicturePath", base + "/pictures/"},
          {"weChatApiBase", base + "/wechat"},
          {"accountServiceBase", base + "/retailer"},
          {"oauthClientId", "darts"},
          {"apiGlobalBase", base + "/api"},
          {"apiEuBase", base + "/api"},
          {"partnerApiPath", "/v2"},
          {"API_KEY", apiKey},
          {"agreementServiceKey", "darts"},
          {"agreementDocumentName", "terms-1"}};
}

QString Outside::WeChatTokenUrl(const QHostAddress& server, const QString& unionId, const QString& name) {
  weChatNames[unionId] = name;
  return Base(server.toString()) + "/wechat/sns/oauth2/access_token?code=" + Encoded(unionId);
}

Outside::Customer& Outside::AddCustomer(const QString& email) {
  // The size is read before the insertion, so ids run 700, 701 and so on; they stay unique as long
  // as no customer is removed.
  if (!customers.contains(email)) customers.insert(email, {.id = int(700 + customers.size())});
  return customers[email];
}

// Each user has a colour of his own.
static WebAnswer Picture(const WebRequest& request) {
  QImage picture(200, 200, QImage::Format_RGB32);
  // The hue is a checksum of the path, so a user's colour is the same at each request with nothing
  // stored, though two users may share one.
  picture.fill(QColor::fromHsv(qChecksum(request.url.path().toUtf8()) % 360, 160, 220));
  QBuffer png;
  picture.save(&png, "PNG");
  return {200, "image/png", png.data()};
}

static void LearnWeChat(GameServer& server, Outside& outside) {
  const WebAnswer refusal = WebAnswer::Json({{"errcode", 40029}, {"errmsg", "invalid code"}});
  server.LearnPage("/wechat/sns/oauth2/access_token", [&outside, refusal](const WebRequest& request) {
    const QString id = request.Query("code");
    if (outside.weChatNames.value(id).isEmpty()) return refusal;
    return WebAnswer::Json({{"access_token", tokenStart + id}, {"expires_in", 7200}, {"openid", "open-" + id}, {"unionid", id}});
  });
  server.LearnPage("/wechat/sns/userinfo", [&outside, refusal](const WebRequest& request) {
    // Cuts the six characters of tokenStart, so token-u1 gives u1; a shorter token leaves an empty
    // id.
    const QString id = request.Query("access_token").mid(tokenStart.size());
    if (outside.weChatNames.value(id).isEmpty()) return refusal;
    return WebAnswer::Json({{"openid", "open-" + id},
                            {"unionid", id},
                            {"nickname", outside.weChatNames[id]},
                            {"sex", 1},
                            {"headimgurl", Base(request.url.host()) + "/pictures/" + Encoded(id)}});
  });
}

// The message goes unescaped into a script string, so callers percent-encode what comes from a
// request. With the scheme darts, BrantmoorLogin?rs=1 leads to darts:BrantmoorLogin?rs=1.
static WebAnswer MessagePage(const Outside& outside, const QString& message) {
  const QString address = outside.scheme + ':' + message;
  return WebAnswer::Html("<!doctype html><p>Back to the app…</p><script>location.href = \"" + address + "\";</script>");
}

// The form has no action, so the browser submits it to the same page with a new query; without the
// hidden field redirect_uri would be lost on the way.
static WebAnswer AskVisitor(const WebRequest& request, const QString& title) {
  return WebAnswer::Html("<!doctype html><h1>" + title + "</h1><form><input type=hidden name=redirect_uri value=\"" +
                         request.Query("redirect_uri").toHtmlEscaped() +
                         "\"><input name=email type=email placeholder=E-mail autofocus required> <button>" + title +
                         "</button></form>");
}

// The authorisation code is the customer's address in hex; the access token names his id.
static void LearnRetailerPages(GameServer& server, Outside& outside) {
  const auto visitorOf = [&outside](const WebRequest& request) {
    return request.Query("email").isEmpty() ? outside.visitor : request.Query("email");
  };
  server.LearnPage("/retailer/oauth/authorize", [visitorOf](const WebRequest& request) {
    const QString email = visitorOf(request);
    if (email.isEmpty()) return AskVisitor(request, "Sign in");
    // For a@b the code is 614062. The visitor "error" gets a code as well and fails later, in
    // AuthoCode, where the decoded text has no @.
    return WebAnswer::Redirect(request.Query("redirect_uri") + "?code=" + Hex(email.toUtf8()));
  });
  server.LearnPage("/retailer/darts/newuser", [visitorOf](const WebRequest& request) {
    const QString email = visitorOf(request);
    if (email.isEmpty()) return AskVisitor(request, "Register");
    return WebAnswer::Redirect(Base(request.url.host()) + "/Agent/Brantmoor/Register?rs=" + (email.contains('@') ? "0" : "1"));
  });
  server.LearnPage("/retailer/logout", [](const WebRequest& request) { return WebAnswer::Redirect(request.Query("callback")); });
  server.LearnPage("/retailer/login", [](const WebRequest&) { return WebAnswer::Html("<!doctype html><p>Signed out.</p>"); });

  // [&] takes just server and outside here, which refer to objects beyond this call. A local of
  // this function has to be captured by value, as visitorOf is above.
  server.LearnPage("/Agent/Brantmoor/AuthoCode", [&](const WebRequest& request) {
    const QString email = Bytes(request.Query("code")), name = email.section('@', 0, 0);
    if (!email.contains('@')) return MessagePage(outside, "BrantmoorLogin?rs=1");
    // A first sign-in also creates the game account, with a random password; a later one finds
    // both account and customer, so the ids stay.
    if (!server.records.FindByEmail(email)) server.records.Add(email, QUuid::createUuid().toString(), name);
    const QString id = QString::number(outside.AddCustomer(email).id);
    return MessagePage(outside, "BrantmoorLogin?rs=0&email=" + Encoded(email) + "&firstName=" + Encoded(name) +
                                    "&lastName=&gender=1&birthdate=1990-01-01&requestKey=" + tokenStart + id +
                                    "&partnerUserId=" + id + "&requestUserAgree=1");
  });
  server.LearnPage("/Agent/Brantmoor/Register", [&](const WebRequest& request) {
    return MessagePage(outside, "BrantmoorRegister?rs=" + Encoded(request.Query("rs")));
  });
  server.LearnPage("/Agent/Brantmoor/Logout", [&](const WebRequest& request) {
    return MessagePage(outside, request.Query("email").isEmpty() ? "BrantmoorLogout?rs=1" : "BrantmoorLogout?rs=0");
  });
}

static WebAnswer RetailerApi(Outside& outside, const WebRequest& request) {
  const auto customer = std::ranges::find_if(outside.customers, [&](const Outside::Customer& known) {
    return request.headers["authorization"].toLower() == "bearer " + tokenStart + QString::number(known.id);
  });
  if (customer == outside.customers.end() || request.headers["x-api-key"] != apiKey) return WebAnswer::Status(401);
  // Section 3 onwards drops /api/v2/, so /api/v2/user_agreements/9700 leaves user_agreements/9700.
  // A slash at the end stays, which keeps "me" and "me/" apart. A body that isn't JSON gives an
  // empty state.
  const QString path = request.url.path().section('/', 3), state = QJsonDocument::fromJson(request.body)["state"].toString();
  // A customer has one agreement at most, so its id is derived: customer 700 has 9700. The check
  // for end() above has to come first.
  const int agreementId = 9000 + customer->id;
  const auto agreement = [&] { return QJsonObject{{"id", agreementId}, {"state", customer->agreement}}; };

  if (path == "me") return WebAnswer::Json({{"id", QString::number(customer->id)}, {"country", "FR"}});
  if (path == "me/") return MessagePage(outside, "SendUserAgreement?rs=0");
  if (path == "user_agreements" && request.method == "GET")
    return WebAnswer::Json({{"hydra:member", customer->agreement.isEmpty() ? QJsonArray() : QJsonArray{agreement()}}});
  const bool isNew = path == "user_agreements" && request.method == "POST";
  if (!isNew && (path != "user_agreements/" + QString::number(agreementId) || request.method != "PUT"))
    return WebAnswer::Status(404);
  if (state.isEmpty()) return WebAnswer::Status(400);
  customer->agreement = state;
  return WebAnswer::Json(agreement(), isNew ? 201 : 200);
}

void LearnOutsidePages(GameServer& server) {
  Outside& outside = server.Kept<Outside>();
  server.LearnPage("/pictures/", Picture);
  LearnWeChat(server, outside);
  LearnRetailerPages(server, outside);
  // std::ref keeps bind_front from copying the Outside, which would cut the API off from what the
  // other pages and tests change.
  server.LearnPage("/api/v2/", std::bind_front(RetailerApi, std::ref(outside)));
}

}  // namespace Rig
