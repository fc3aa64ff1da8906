/*
 * Signs in through the Facebook client and starts its SDK first where needed. LoginFacebookVyd
 * reaches OnInitialized directly or as a callback, and the id in the login's answer goes to
 * SignIn. If that id has no account, OnNoAccount fetches the names and starts the registration.
 */
#include "account/identity/FacebookVyd.h"
#include "shell/Deployment.h"

namespace {
FacebookClient& Client() { return Service<FacebookClient>::Get(); }
}  // namespace

FacebookVyd::~FacebookVyd() {
  // userId is empty until SignIn has accepted an id, so an object that was never used logs nobody
  // out.
  if (!userId.isEmpty()) Client().LogOut();
}

// The picture path is required because OnNoAccount builds the photo's address from it.
void FacebookVyd::Prepare() { Offer(Client().IsThere(), "facebookMailDomain", {"FacebookPicturePath"}); }

void FacebookVyd::LoginFacebookVyd() {
  Client().IsInitialized() ? OnInitialized() : Client().Initialize(Bound([this] { OnInitialized(); }));
}

void FacebookVyd::OnInitialized() {
  // The callback brings no result and may follow a failed start, so the state is asked again.
  if (!Client().IsInitialized()) {
    qWarning("Failed to Initialize the Facebook SDK");
    return Fail();
  }
  Client().ActivateApp();
  Client().LogIn({"public_profile", "email", "user_friends", "user_birthday", "user_gender", "user_location"},
                 Bound([this](const IdentityAnswer& answer) {
                   if (IsGiven(answer)) SignIn(answer.id);
                 }));
}

void FacebookVyd::OnNoAccount() {
  Client().AskGraph("/me?fields=id,name,last_name,first_name", Bound([this](const IdentityAnswer& me) {
                      const QString picture = Deployment::Text("FacebookPicturePath") + userId + "/picture?type=large";
                      if (IsGiven(me)) StartSteps("Register", Register({me.firstName, me.lastName, me.name}, picture));
                    }));
}
