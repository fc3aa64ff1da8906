/*
 * Runs the sign-in card for one player's slot, and the automatic sign-in of slot 0 from saved
 * credentials. The card hands what was typed to the slot's SignInRun and reacts to its events
 * until it closes. Both classes use the same run for slot 0, so LoginInit makes the automatic one
 * give way before it adds its own handlers.
 */
#include "account/party/PlayerLoginHandler.h"
#include "account/AccountTools.h"
#include "account/AutoLoginHandler.h"
#include "account/identity/BrantmoorWebView.h"
#include "board/input/GMToolController.h"
#include "engine/Keychain.h"
#include "party/protocol/PartySlots.h"
#include "party/protocol/login/ProfileClient.h"
#include "party/protocol/login/SignInRun.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double keychainCheckSeconds = 0.1;
constexpr double secondsBetweenTries = 10;

}  // namespace

PlayerLoginHandler::~PlayerLoginHandler() {
  if (SignInRun* run = Run()) run->Close();
}

void PlayerLoginHandler::Start() {
  GMToolController::RegUIEvent(
      this, [this] { Close(); }, [this] { Verify(); });
}

// Looked up by slot at each use, so a change of slot changes the run. LoginInit, Verify and Close
// allow for null.
SignInRun* PlayerLoginHandler::Run() const { return ProfileClient::FindRun(slot); }

void PlayerLoginHandler::LoginInit(int index) {
  // Must come before the new slot is set, since it closes the run of the old one.
  Close();
  slot = index;
  SignInRun* run = Run();
  if (!run) return;
  if (index == 0) SavedPlayerLogin::Inst()->GiveWay();
  // The three handlers belong to opened, so Close can end them together.
  run->ConnectFailEvent.Add(opened, [this] { TellConnectFailure(); });
  run->VerifyFailEvent.Add(opened, [this] { TellRefusal(); });
  run->VerifySuccessEvent.Add(opened, [this] { OnVerified(); });
  // Holds until Close assigns false, which removes the binding.
  isBusy.setBinding([this] { return Run() && Run()->IsRunning; });
  if (index == 0) AutoLoginHandler::TryKeychain();
  saveAutoLoginData.setBinding([index] { return index == 0 && Keychain::isThere; });
  const BrantmoorWebView* retailer = BrantmoorWebView::Inst();
  retailerName = index == 0 && retailer && retailer->isOffered ? retailer->retailerName.value() : QString();
  isOpen = true;
}

void PlayerLoginHandler::Verify() {
  if (isRetailerShown) return BrantmoorWebView::Inst()->DoLogin();
  const QString account = accountName.value().trimmed();
  // An account that already plays in one of the slots can't be signed in a second time; the
  // message bears its nickname.
  if (const LocalPlayerInfomation* known = PartySlots::FindLocalPlayerInfomation(account)) {
    MessageBox::ShowWarning(known->Profile().NickName, LocalizationHelper::Text(Texts::alreadySignedIn));
    return;
  }
  if (SignInRun* run = Run()) run->Verify(account, password);
}

void PlayerLoginHandler::Close() {
  // The order counts: with the handlers gone, closing the run can't call back into this card, and
  // Run needs the slot until the run is closed.
  opened.EndHandlers();
  if (SignInRun* run = Run()) run->Close();
  slot = -1;
  isOpen = false;
  isBusy = false;
  isRetailerShown = false;
  accountName = QString();
  password = QString();
}

void PlayerLoginHandler::JoinRetailer() { BrantmoorWebView::Inst()->DoRegister(); }

void PlayerLoginHandler::OnVerified() {
  // A copy, because Close below closes the run it comes from.
  const SignInRun::Credentials accepted = Run()->Accepted().value();
  if (saveAutoLoginData) AutoLoginHandler().SetData(accepted.account, accepted.password);
  // Before the signal, so that listeners find the card closed and its fields empty.
  Close();
  emit signedIn();
}

void PlayerLoginHandler::TellRefusal() const {
  if (slot == 0) return AccountTools::Warn(Texts::notSignedIn, Texts::accountMismatch);
  AccountTools::Confirm(Texts::notSignedIn, LocalizationHelper::Text(Texts::accountMismatch));
}

void PlayerLoginHandler::TellConnectFailure() const {
  if (slot == 0) return AccountTools::Warn(Texts::didNotWork, Texts::noSignInService);
  AccountTools::Confirm(Texts::error, LocalizationHelper::Text(Texts::connectionFailed));
}

void SavedPlayerLogin::Start() {
  LocalPlayerInfomation* first = PartySlots::FindLocalPlayerInfomation(0);
  first->ProfileChangedEvent.Add(this, [first](int) {
    if (!first->IsValid()) AutoLoginHandler().SetData("", "");  // a lost link leaves him his profile
  });
  // Without a profile server's address there is nothing to try.
  if (!GlobalData::Get().ProfileIP.isEmpty()) StartSteps("SignIn", SignIn());
}

Steps SavedPlayerLogin::SignIn() {
  while (AutoLoginHandler::IsFetching()) co_await Seconds{keychainCheckSeconds};
  const AutoLoginHandler saved;
  if (saved.GetPassword().isEmpty()) co_return;
  SignInRun* run = ProfileClient::FindRun(0);
  run->VerifySuccessEvent.Add(trying, [this] { GiveWay(); });
  // A refusal ends the attempts, as the same password would be refused again. A failed connection
  // has no handler here, so the loop goes on trying.
  run->VerifyFailEvent.Add(trying, [this, run] {
    GiveWay();
    run->Close();
  });
  // Tries at once and then every 10 s, until the account is found in a slot or GiveWay stops the
  // steps.
  while (!PartySlots::FindLocalPlayerInfomation(saved.GetAccount())) {  // he may have signed in on another card meanwhile
    run->Verify(saved.GetAccount(), saved.GetPassword());
    co_await Seconds{secondsBetweenTries};
  }
  // Reached only when the loop ends by itself; otherwise GiveWay removes the handlers.
  trying.EndHandlers();
}

// Also called from LoginInit, possibly with no attempt running.
void SavedPlayerLogin::GiveWay() {
  StopSteps("SignIn");
  trying.EndHandlers();
}
