/*
 * Turns an outside identity's id into a login, or into a prefilled registration. Offer sets the
 * mail domain and SignIn the userId; Register builds the newcomer's address from both, so it must
 * come after them. Between the two stands the subclass's OnNoAccount, called when the login finds
 * no account.
 */
#include "account/identity/OutsideIdentity.h"
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "account/identity/WebCall.h"
#include "engine/media/Pictures.h"
#include "players/Portraits.h"
#include "shell/Deployment.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

void OutsideIdentity::Wake() {
  // Clients may appear after this object has woken, so the offer is worked out again at each
  // change.
  connect(&IdentityClients::Get(), &IdentityClients::changed, this, [this] { Prepare(); });
  Prepare();
}

void OutsideIdentity::Offer(bool isClientThere, const char* domainSetting, const QStringList& otherSettings) {
  if (!isClientThere) return;
  domain = Deployment::Text(domainSetting);
  isOffered = !domain.isEmpty() &&
              std::ranges::none_of(otherSettings, [](const QString& name) { return Deployment::Text(name).isEmpty(); });
}

void OutsideIdentity::Fail() { AccountTools::Warn(Texts::notSignedIn, Texts::serverFault); }

bool OutsideIdentity::IsGiven(const IdentityAnswer& answer) const {
  // An outcome that is neither Failed nor Given ends the login without a warning.
  if (answer.outcome == IdentityAnswer::Failed) Fail();
  return answer.outcome == IdentityAnswer::Given;
}

void OutsideIdentity::SignIn(const QString& id, bool hasConsented) {
  if (id.isEmpty()) return Fail();
  userId = id;
  const auto onNoAccount = Bound([this] { OnNoAccount(); });
  // Consent given elsewhere selects the other login call; address, password and the way to
  // OnNoAccount are the same.
  if (hasConsented) return LoginController::Inst()->DoCustomLogin_AppleSignIn(id + '@' + domain, id, onNoAccount);
  LoginController::Inst()->DoDealyCustomLogin(id + '@' + domain, id, LoginType::CUSTOM, onNoAccount);
}

Steps OutsideIdentity::Register(ThirdPartyLoginQueue::Newcomer newcomer, QString pictureAddress) {
  newcomer.email = userId + '@' + domain;
  newcomer.password = userId;
  WebCall picture;
  if (!pictureAddress.trimmed().isEmpty()) co_await picture.Get(pictureAddress);
  if (!picture.body.isEmpty()) newcomer.photo = Pictures::Decode(picture.body);
  // Covers a missing address, a failed download and data that can't be decoded.
  if (newcomer.photo.isNull()) newcomer.photo = Pictures::Decode(Portraits::Jpeg(Portraits::guest));
  // Has to be set before the screen changes, so that the form finds it.
  ThirdPartyLoginQueue::Inst()->pending = newcomer;
  SceneChanger::ToRegister();
}
