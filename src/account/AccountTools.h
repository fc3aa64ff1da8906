#pragma once
#include <QObject>
#include "net/messages/NetRow.h"

class MessageRequest;

// What the forms of this folder share.
namespace AccountTools {
bool IsEmail(const QString& text);               // only its beginning is looked at
bool IsIdentityAddress(const QString& address);  // made up for a user of Facebook, WeChat, Google or Apple
void Warn(int title, int text);
std::shared_ptr<MessageRequest> Confirm(int title, const QString& message);  // a box with "OK"
bool CheckGameServer();                                                      // warns when there is no link
void AskToSignOut(QObject* screen);
}  // namespace AccountTools
