#include "net/messages/NetRow.h"
#include "net/messages/NetEventBase.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

QString Wording::Text() const { return literal ? literal : LocalizationHelper::Text(id); }

ReplyErrors ReplyErrors::Standard(int title) { return {title, {{1, title}}}; }

ReplyErrors ReplyErrors::Simple(const char* title, const char* codeOne) {
  return {title, {{1, codeOne}, {500, " server error"}}, " unknow error"};
}

void ReplyErrors::Warn(int code) const {
  const bool isServers = code == NetEventBase::serverError;
  const bool isKnown = isServers || texts.contains(code);
  const Wording text = texts.value(code, isServers ? Wording(Texts::serverFault) : otherwise);
  if (!title || (!text && isKnown)) return;
  const Wording above = otherTitle && !isKnown ? otherTitle : title;
  const QString number = QString::number(code);
  MessageBox::ShowWarning(above.Text(), text ? text.Text().replace("{0}", number)
                                             : QString(" %1 (%2)").arg((beforeCode ? beforeCode : Texts::tryAgain).Text(), number));
}
