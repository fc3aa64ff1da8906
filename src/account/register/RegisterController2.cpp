/*
 * Runs the form of a new account, blank or filled from a pending third-party login. DoRegistered
 * passes the values to RegisteredController, and DoBack drops the pending login before it leaves,
 * so that it doesn't fill the next form.
 */
#include "account/register/RegisterController2.h"
#include "account/ThirdPartyLoginQueue.h"
#include "account/register/RegisteredController.h"
#include "board/input/GMToolController.h"
#include "shell/SceneChanger.h"

constexpr int youngest = 10;

void RegisterController2::Wake() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  OfferYears(youngest);
  gender = -1;
  // Comes after OfferYears and puts the whole date to "not chosen", with 31 days on offer.
  ChangeYear(0);

  const auto& newcomer = ThirdPartyLoginQueue::Inst()->pending;
  if (!newcomer) return;
  firstName = newcomer->firstName;
  lastName = newcomer->lastName;
  nickName = newcomer->nickName;
  email = newcomer->email;
  password = newcomer->password;
  confirmPassword = newcomer->password;
  isIdentity = true;
  ShowPhoto(newcomer->photo);
}

void RegisterController2::ChangeYear(int chosen) {
  // Cleared before the base class runs, since that works out dayCount from the month.
  month = 0;
  day = 0;
  AccountForm::ChangeYear(chosen);
}

void RegisterController2::DoRegistered() { RegisteredController::Inst()->DoRegistered(Values()); }

void RegisterController2::DoBack() {
  if (RegisteredController::Inst()->isAwaitingAnswer) return;  // the server may be signing him in
  ThirdPartyLoginQueue::Inst()->ThirdPartyLoginClear();
  SceneChanger::ToLogin();
}
