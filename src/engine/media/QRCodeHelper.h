#pragma once
#include <QImage>
#include <QString>

// QR codes from and to texts. Both may be called from any thread.
namespace QRCodeHelper {
QImage Encode(const QString& text);     // a pixel for each module, with the margin; index 1 is dark. Null if it doesn't fit
QString Decode(const QImage& picture);  // empty if it shows none
}  // namespace QRCodeHelper
