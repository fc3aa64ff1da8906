#pragma once
#include "shell/dialogs/MessageBox.h"

// A mail to support, which the phone's mail app sends.
namespace SupportMail {
bool HasAddress();  // without one the app offers no report

// The log follows the head, cut at its beginning when it is too long. Without a mail app all of it goes to the clipboard, and
// the box that says so is returned; else none.
MessageBox::IRequest Open(const QString& topic, const QString& head, const QString& log);

inline const QString lineEnd = QStringLiteral("\r\n");
inline const QString dashes(79, '-');
}  // namespace SupportMail
