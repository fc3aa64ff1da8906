/*
 * Shrinks, turns and codes pictures, using nothing but its arguments and constants. A camera
 * picture passes through Reduce and then Encode; Decode reverses the turn by the marks of the
 * sender's nickname.
 */
#include "stream/LivePictures.h"
#include <QTransform>
#include "engine/media/Pictures.h"
#include "stream/wire/Datagrams.h"

namespace LivePictures {

constexpr int qualities[] = {51, 35, 20, 5};
constexpr PictureLimits limits = {.bytes = LiveStream::longestPicture, .pixels = 2048 * 2048};

// Only the first character counts: "$@42" gives 90, "@42" gives 180 and "42" gives 0.
static int TurnOf(const QString& nickname) { return nickname.startsWith('$') ? 90 : nickname.startsWith('@') ? 180 : 0; }

static QImage Turned(const QImage& picture, int degrees) {
  return degrees == 0 ? picture : picture.transformed(QTransform().rotate(degrees));
}

QString WithoutMarks(QString nickname) { return nickname.remove('$').remove('@'); }

QImage Reduce(const QImage& seen) {
  // 1024 x 768 becomes 512 x 384; a smaller picture isn't enlarged.
  const bool isSmall = std::max(seen.width(), seen.height()) <= PSPS;
  return (isSmall ? seen : seen.scaled(PSPS, PSPS, Qt::KeepAspectRatio, Qt::SmoothTransformation))
      .convertedTo(QImage::Format_RGB32);
}

QByteArray Encode(const QImage& reduced, const QString& nickname) {
  const QImage sent = Turned(reduced, -TurnOf(nickname));
  // The first quality whose result fits is taken. If even the lowest is too long, the result is
  // empty and the picture isn't sent.
  for (const int quality : qualities)
    if (QByteArray jpeg = Pictures::EncodeJpeg(sent, quality); jpeg.size() <= LiveStream::longestSentPicture) return jpeg;
  return {};
}

QImage Decode(const QByteArray& jpeg, const QString& nickname) {
  if (jpeg.lastIndexOf("\xFF\xD9") < 0) return {};  // it has no end: the decoder would fill the rest with grey
  return Turned(Pictures::Decode(jpeg, limits), TurnOf(nickname));
}

}  // namespace LivePictures
