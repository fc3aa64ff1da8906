#include "net/messages/NetRow.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {
enum TextId { textServerError = 313 };
}

QString Wording::Text() const { return literal ? literal : LocalizationHelper::Text(id); }

ReplyErrors ReplyErrors::Standard(int title) { return {title, {{1, title}, {500, textServerError}}}; }

ReplyErrors ReplyErrors::Simple(const char* title, const char* codeOne) {
  return {title, {{1, codeOne}, {500, " server error"}}, " unknow error"};
}

void ReplyErrors::Warn(int code) const {
  const Wording text = texts.value(code, otherwise);
  if (!title || (!text && texts.contains(code))) return;
  const Wording above = otherTitle && !texts.contains(code) ? otherTitle : title;
  const QString number = QString::number(code);
  MessageBox::ShowWarning(above.Text(), text ? text.Text().replace("{0}", number)
                                             : QString(" %1 (%2)").arg(beforeCode.Text(), number));
}
