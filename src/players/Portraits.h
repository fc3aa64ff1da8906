#pragma once
#include <QByteArray>
#include <QUrl>

// The pictures of players that the app ships.
namespace Portraits {

constexpr auto guest = "guest";            // of everybody without a photo
constexpr auto localGuestMain = "party1";  // of a main user who signed in without the server

QByteArray Jpeg(const QString& name);
QUrl Url(const QString& name);
QUrl Robot(int level);  // 1 to 5

}  // namespace Portraits
