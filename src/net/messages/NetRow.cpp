/*
 * Turns a result code into a warning box, or into silence when the row has no title or lists the
 * code with text 0.
 */
#include "net/messages/NetRow.h"
#include "net/messages/NetEventBase.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

ReplyErrors ReplyErrors::Standard(int title) { return {title, {{1, title}}}; }

void ReplyErrors::Warn(int code) const {
  const bool isServers = code == NetEventBase::serverError;
  const bool isKnown = isServers || texts.contains(code);
  // With no texts, `otherwise` or `beforeCode`, code 7 gives 0 here and ends as "try again" with
  // (7).
  const int text = texts.value(code, isServers ? Texts::serverFault : otherwise);
  if (!title || (!text && isKnown)) return;
  const int above = otherTitle && !isKnown ? otherTitle : title;
  const QString withCode = " " + LocalizationHelper::Text(beforeCode ? beforeCode : Texts::tryAgain) + QString(" (%1)").arg(code);
  MessageBox::ShowWarning(LocalizationHelper::Text(above), text ? LocalizationHelper::Text(text) : withCode);
}
