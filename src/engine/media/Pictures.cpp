#include "engine/media/Pictures.h"
#include <QBuffer>
#include <QImageReader>
#include <QQmlEngine>
#include <QQuickImageProvider>
#include <mutex>

namespace {

using enum PictureFault;

QByteArray Encode(const QImage& image, const char* format, int quality) {
  QBuffer buffer;
  buffer.open(QIODevice::WriteOnly);
  return image.save(&buffer, format, quality) ? buffer.data() : QByteArray();
}

// QML may ask for a picture from its loading thread.
struct Shelf {
  std::mutex lock;
  QHash<int, QImage> images;
  int lastId = 0;
};
Shelf& shelf = *new Shelf;  // outlives every holder

QImage Shelved(int id) {
  std::lock_guard guard(shelf.lock);
  return shelf.images.value(id);
}

class Provider : public QQuickImageProvider {
public:
  Provider() : QQuickImageProvider(Image) {}
  QImage requestImage(const QString& id, QSize* size, const QSize& wanted) override {
    QImage image = Shelved(id.toInt());
    if (image.isNull()) {  // a screen that is on its way out still asks
      image = QImage(1, 1, QImage::Format_ARGB32);
      image.fill(Qt::transparent);
    }
    *size = image.size();
    const QSize smaller = image.size().scaled(wanted.expandedTo({1, 1}), Qt::KeepAspectRatioByExpanding);
    if (std::max(wanted.width(), wanted.height()) <= 0 || smaller.width() >= image.width()) return image;
    return image.scaled(smaller, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
  }
};

// Qt reads most PNGs whole before it makes them smaller. One that takes too much memory it refuses without saying why.
bool IsTooLargeForQt(const QImageReader& reader) {
  const qint64 bits = std::max<qint64>(32, QImage::toPixelFormat(reader.imageFormat()).bitsPerPixel());
  const qint64 bytes = bits / 8 * reader.size().width() * reader.size().height();
  return reader.format() == "png" && QImageReader::allocationLimit() && bytes > qint64(QImageReader::allocationLimit()) << 20;
}

}  // namespace

QImage Pictures::Decode(const QByteArray& bytes, PictureLimits limits, PictureFault* fault) {
  QBuffer buffer;
  buffer.setData(bytes);
  buffer.open(QIODevice::ReadOnly);
  return Decode(buffer, limits, fault);
}

QImage Pictures::Decode(QIODevice& file, PictureLimits limits, PictureFault* fault) {
  const auto refuse = [fault](PictureFault kind, const QString& why) {
    qWarning().noquote() << "A picture can't be read:" << why;
    if (fault) *fault = kind;
    return QImage();
  };
  if (file.size() > limits.bytes) return refuse(TooLarge, QString("it has %1 bytes").arg(file.size()));
  const QByteArray head = file.peek(4);
  const char* format = head.startsWith("\x89PNG") ? "png" : head.startsWith("\xff\xd8") ? "jpeg" : nullptr;
  if (!format) return refuse(head.isEmpty() ? Damaged : OtherFormat, "it is neither PNG nor JPEG");
  QImageReader reader(&file, format);
  reader.setAutoDetectImageFormat(false);
  reader.setAutoTransform(true);
  const QSize size = reader.size();
  if (size.isEmpty()) return refuse(Damaged, "its header is damaged");
  if (qint64(size.width()) * size.height() > limits.pixels)
    return refuse(TooLarge, QString("it has %1 x %2 pixels").arg(size.width()).arg(size.height()));
  if (const int side = limits.longerSide; side > 0 && std::max(size.width(), size.height()) > side)
    reader.setScaledSize(size.scaled(side, side, Qt::KeepAspectRatio).expandedTo({1, 1}));
  const PictureFault faultIfAny = IsTooLargeForQt(reader) ? TooLarge : Damaged;
  const QImage image = reader.read();
  return image.isNull() ? refuse(faultIfAny, reader.errorString()) : image;
}

// A JPEG may hold a smaller one, which has an end of its own, before its own picture.
bool Pictures::IsWhole(const QByteArray& bytes) {
  const bool hasEnd = !bytes.startsWith("\xff\xd8") || bytes.lastIndexOf("\xff\xd9") > bytes.lastIndexOf("\xff\xda");
  return hasEnd && !Decode(bytes).isNull();
}

QByteArray Pictures::EncodePng(const QImage& image) { return Encode(image, "png", -1); }

QByteArray Pictures::EncodeJpeg(const QImage& image, int quality) { return Encode(image, "jpeg", quality); }

HeldPicture::HeldPicture(const QImage& image) {
  if (image.isNull()) return;
  std::lock_guard guard(shelf.lock);
  shelf.images[++shelf.lastId] = image;
  id.reset(new int(shelf.lastId), [](const int* last) {
    std::lock_guard guard(shelf.lock);
    shelf.images.remove(*last);
    delete last;
  });
}

HeldPicture::HeldPicture(const QByteArray& bytes) : HeldPicture(bytes.isEmpty() ? QImage() : Pictures::Decode(bytes)) {}

QUrl HeldPicture::Url() const { return id ? QUrl("image://held/" + QString::number(*id)) : QUrl(); }

QImage HeldPicture::Image() const { return id ? Shelved(*id) : QImage(); }

void HeldPicture::ServeTo(QQmlEngine& engine) { engine.addImageProvider("held", new Provider); }
