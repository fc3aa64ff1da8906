#include "account/ThirdPartyLoginLoad.h"
#include <QRandomGenerator>
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "engine/Device.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int codeLength = 6;
constexpr int shortestNumber = 10;
constexpr int inUse = 1;

bool IsChineseEdition() {
  const QString product = Device::Facts().productName, word = Deployment::Text("chineseProductWord");
  return product == Deployment::Text("chineseProductName") || (!word.isEmpty() && product.contains(word));
}

}  // namespace

void ThirdPartyLoginLoad::Wake() {
  Listen(Rows::VerifyEmail, Texts::addressInUse);
  Listen(Rows::VerifySms, Texts::numberInUse);
  usesSms = IsChineseEdition();
  isEmailProved.setBinding([this] { return form->isIdentity || (!Address().isEmpty() && Address() == provedAddress.value()); });
  canVerifyEmail.setBinding([this] { return !isAwaitingAnswer && !isEmailProved && AccountTools::IsEmail(Address()); });
  canVerifySms.setBinding([this] { return !isAwaitingAnswer && Number().size() >= shortestNumber && Number() != provedNumber.value(); });
  canConfirm.setBinding([this] {
    const bool isSmsOpen = !askedNumber.value().isEmpty() && !Number().isEmpty() && Number() != provedNumber.value();
    return isEmailProved && !isSmsOpen;
  });
}

void ThirdPartyLoginLoad::Listen(const NetRow& row, int textInUse) {
  NetEventBase::Of(row).Listen(
      this,
      [this, &row](const QJsonObject&) {
        if (code.isEmpty()) return;  // an earlier form has asked
        OnAnswered(row);
        if (isBySms) askedNumber = sentTo;
        EnterCode({});
        isCodeAsked = true;
      },
      [this, &row, textInUse](int fault) {
        if (OnAnswered(row)) fault == inUse ? AccountTools::Warn(Texts::accountNotReady, textInUse) : row.errors.Warn(fault);
      });
}

void ThirdPartyLoginLoad::OnNoAnswer() { AccountTools::Warn(Texts::accountNotReady, Texts::serverFault); }

bool ThirdPartyLoginLoad::DrawCode(const QString& receiver, bool bySms) {
  if (!LoginController::CheckGameServer()) {
    AccountTools::Warn(Texts::noServer, Texts::noServer);
    return false;
  }
  code = QString::number(QRandomGenerator::system()->bounded(100'000, 999'999));
  sentTo = receiver;
  isBySms = bySms;
  return true;
}

void ThirdPartyLoginLoad::DoVerifyEmail() {
  if (!canVerifyEmail || !DrawCode(Address(), false)) return;
  RequestUnsigned(Rows::VerifyEmail, {{"ToMail", sentTo},
                                      {"Subject", LocalizationHelper::Text(Texts::codeByMail)},
                                      {"Body", LocalizationHelper::Text(Texts::codeMailBody) + " : " + code}});
}

void ThirdPartyLoginLoad::DoVerifySms() {
  if (canVerifySms && DrawCode(Number(), true)) RequestUnsigned(Rows::VerifySms, {{"ToPhone", sentTo}, {"Body", code}});
}

void ThirdPartyLoginLoad::EnterCode(const QString& typed) {
  if (typed.size() != codeLength) {
    codeMessage = isBySms ? Texts::smsCodeHint : Texts::mailCodeHint;
  } else if (typed != code) {
    codeMessage = Texts::wrongCode;
  } else {
    (isBySms ? provedNumber : provedAddress) = sentTo;
    code.clear();
    DoQuit();
  }
}
