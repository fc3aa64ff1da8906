#include "engine/media/QRCodeHelper.h"
#define ZX_USE_UTF8
#include <ZXing/BitMatrix.h>
#include <ZXing/MultiFormatWriter.h>
#include <ZXing/ReadBarcode.h>

constexpr int marginModules = 4;

QImage QRCodeHelper::Encode(const QString& text) try {
  ZXing::MultiFormatWriter writer(ZXing::BarcodeFormat::QRCode);
  const ZXing::BitMatrix modules =
      writer.setEncoding(ZXing::CharacterSet::UTF8).setMargin(marginModules).encode(text.toStdString(), 0, 0);
  QImage code(modules.width(), modules.height(), QImage::Format_Indexed8);
  code.setColorTable({qRgb(255, 255, 255), qRgb(0, 0, 0)});
  for (int y = 0; y < code.height(); ++y)
    for (int x = 0; x < code.width(); ++x) code.setPixel(x, y, modules.get(x, y));
  return code;
} catch (const std::exception& failure) {
  qWarning("No QR code can be made: %s", failure.what());
  return {};
}

QString QRCodeHelper::Decode(const QImage& picture) try {
  const QImage grey = picture.convertToFormat(QImage::Format_Grayscale8);
  if (grey.isNull()) return {};
  const ZXing::ImageView view(grey.constBits(), grey.width(), grey.height(), ZXing::ImageFormat::Lum, int(grey.bytesPerLine()));
  const ZXing::Result result = ZXing::ReadBarcode(view, ZXing::DecodeHints().setFormats(ZXing::BarcodeFormat::QRCode));
  return result.isValid() ? QString::fromStdString(result.text()) : QString();
} catch (const std::exception&) {
  return {};
}
