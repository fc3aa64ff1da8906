#include "account/ThirdPartyLoginLoad.h"
#include <QRandomGenerator>
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "engine/Device.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"

namespace {

constexpr int codeLength = 6;
constexpr int shortestNumber = 10;
constexpr int inUse = 1;

enum TextId {
  textServerFault = 313,
  textNotReady = 316,
  textAddressInUse = 317,
  textNoServer = 593,
  textMailSubject = 647,
  textMailHint = 648,
  textWrongCode = 649,
  textMailBody = 650,
  textSmsHint = 717,
  textNumberInUse = 718
};

bool IsChineseEdition() {
  const QString product = Device::Facts().productName, word = Deployment::Text("chineseProductWord");
  return product == Deployment::Text("chineseProductName") || (!word.isEmpty() && product.contains(word));
}

}  // namespace

void ThirdPartyLoginLoad::Wake() {
  Listen(Rows::VerifyEmail, textAddressInUse);
  Listen(Rows::VerifySms, textNumberInUse);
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
        if (OnAnswered(row)) fault == inUse ? AccountTools::Warn(textNotReady, textInUse) : row.errors.Warn(fault);
      });
}

void ThirdPartyLoginLoad::OnNoAnswer() { AccountTools::Warn(textNotReady, textServerFault); }

bool ThirdPartyLoginLoad::DrawCode(const QString& receiver, bool bySms) {
  if (!LoginController::CheckGameServer()) {
    AccountTools::Warn(textNoServer, textNoServer);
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
                                      {"Subject", LocalizationHelper::Text(textMailSubject)},
                                      {"Body", LocalizationHelper::Text(textMailBody) + " : " + code}});
}

void ThirdPartyLoginLoad::DoVerifySms() {
  if (canVerifySms && DrawCode(Number(), true)) RequestUnsigned(Rows::VerifySms, {{"ToPhone", sentTo}, {"Body", code}});
}

void ThirdPartyLoginLoad::EnterCode(const QString& typed) {
  if (typed.size() != codeLength) {
    codeMessage = isBySms ? textSmsHint : textMailHint;
  } else if (typed != code) {
    codeMessage = textWrongCode;
  } else {
    (isBySms ? provedNumber : provedAddress) = sentTo;
    code.clear();
    DoQuit();
  }
}
