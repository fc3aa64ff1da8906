#pragma once
#include <QImage>

// From a camera's picture to the bytes that are sent, and back. All of it may run on any thread.
//
// A nickname begins with the marks of its phone: "$" for an upright one, then "@" for an iPhone or iPad. Receivers turn its
// pictures by the first mark, so they are sent turned the other way.
namespace LivePictures {

constexpr int PSPS = 512;  // the longer side, at most

QString WithoutMarks(QString nickname);

QImage Reduce(const QImage& seen);
QByteArray Encode(const QImage& reduced, const QString& nickname);  // fits into a datagram
QImage Decode(const QByteArray& jpeg, const QString& nickname);     // upright; null if it is damaged

}  // namespace LivePictures
