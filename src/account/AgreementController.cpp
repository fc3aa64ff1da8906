#include "account/AgreementController.h"
#include "account/LoginController.h"
#include "account/identity/BrantmoorWebView.h"
#include "board/input/GMToolController.h"

void AgreementController::Start() {
  GMToolController::RegUIEvent(this, [this] { Leave(); });
}

void AgreementController::Check_Vyd() {
  if (BrantmoorWebView::Inst()->IsSigningIn()) return acceptsTerms && acceptsPrivacy ? BrantmoorWebView::Inst()->Agree() : void();
  LoginController::Inst()->DoCustomLogin(QString::number(2 * acceptsTerms.value() + acceptsPrivacy.value()));
}

void AgreementController::Leave() {
  acceptsTerms = false;
  acceptsPrivacy = false;
  LoginController::Inst()->GiveUp();
  LoginController::Inst()->isConsentAsked = false;
}
