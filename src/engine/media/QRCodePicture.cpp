#include "engine/media/QRCodePicture.h"
#include <QPainter>
#include "engine/media/QRCodeHelper.h"

QRCodePicture::QRCodePicture() {
  connect(this, &QRCodePicture::changed, this, [this] { update(); });
}

void QRCodePicture::paint(QPainter* painter) {
  QImage code = text.isEmpty() ? QImage() : QRCodeHelper::Encode(text);
  if (code.isNull()) return;
  code.setColorTable({qRgba(0, 0, 0, 0), color.rgba()});
  // All modules are equally wide, in whole pixels.
  const int side = code.width() * std::max(1, int(std::min(width(), height())) / code.width());
  painter->drawImage((int(width()) - side) / 2, (int(height()) - side) / 2, code.scaled(side, side));
}
