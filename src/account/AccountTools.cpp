#include "account/AccountTools.h"
#include <QRegularExpression>
#include "account/LoginController.h"
#include "net/messages/AwaitedAnswers.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

bool AccountTools::IsEmail(const QString& text) {
  static const QRegularExpression pattern(
      R"(^([a-zA-Z0-9_\-\.]+)@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.)|(([a-zA-Z0-9\-]+\.)+))([a-zA-Z]{2,4}|[0-9]{1,3})(\]?))");
  return pattern.match(text).hasMatch();
}

bool AccountTools::IsIdentityAddress(const QString& address) {
  for (const char* setting : {"facebookMailDomain", "weChatMailDomain", "googleMailDomain", "appleMailDomain"})
    if (const QString domain = Deployment::Text(setting); !domain.isEmpty() && address.contains(domain, Qt::CaseInsensitive))
      return true;
  return false;
}

void AccountTools::Warn(int title, int text) {
  MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(text));
}

MessageBox::IRequest AccountTools::Confirm(int title, const QString& message) {
  return MessageBox::ShowConfirm(LocalizationHelper::Text(title), message, LocalizationHelper::Text(Texts::ok));
}

bool AccountTools::CheckGameServer() {
  const bool isLinked = LoginController::CheckGameServer();
  if (!isLinked) AwaitedAnswers::WarnNotSignedIn();
  return isLinked;
}

void AccountTools::AskToSignOut(QObject* screen) {
  const auto text = [](int id) { return LocalizationHelper::Text(id); };
  MessageBox::ShowSubmit("", text(Texts::signOut) + " ?", text(Texts::ok), text(Texts::notNow))
      ->OnResult(screen, [](MessageBoxResult answer) {
        if (answer == MessageBoxResult::SUBMIT) UserMGR::Inst()->DoLogout(false);
      });
}
