#pragma once
#include <QString>

// The form in which the server expects a password. It is scrambled by a key that both know, and not encrypted.
namespace PrivateDataTool {
QString Encode(const QString& text);
}
