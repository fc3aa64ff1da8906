#include "account/AgreementController.h"
#include "account/LoginController.h"
#include "account/identity/BrantmoorWebView.h"
#include "board/input/GMToolController.h"

void AgreementController::Start() {
  GMToolController::RegUIEvent(this, [this] { Leave(); });
}

void AgreementController::Check_Vyd() {
  if (LoginController::Inst()->Kind != LoginType::Brantmoor)
    LoginController::Inst()->DoCustomLogin(QString::number(2 * acceptsTerms.value() + acceptsPrivacy.value()));
  else if (acceptsTerms && acceptsPrivacy)
    BrantmoorWebView::Inst()->Agree();
}

void AgreementController::Leave() {
  acceptsTerms = false;
  acceptsPrivacy = false;
  LoginController::Inst()->GiveUp();
  LoginController::Inst()->isConsentAsked = false;
}
