/*
 * Finds an item's cover inside the data folder, checks that it is a real picture, and decodes it.
 */
#include "players/PlayerStoreItem.h"
#include <QDir>
#include <QImageReader>
#include "engine/Files.h"
#include "engine/media/Pictures.h"

constexpr int widestStub = 8;

QUrl PlayerStoreItem::conver_fullFileName() const {
  const QString folder = QDir::cleanPath(Files::DataFolder()) + '/';
  // cleanPath resolves any ".." before the comparison. It also drops the final slash, so an empty
  // file name fails the test and gives no url.
  const QString path = QDir::cleanPath(folder + QString(conver_fileName).replace('\\', '/'));
  return path.startsWith(folder) ? QUrl::fromLocalFile(path) : QUrl();
}

QUrl PlayerStoreItem::ShownCover() const {
  const QUrl file = conver_fullFileName();
  for (const char* format : {"png", "jpeg"}) {
    QImageReader reader(file.toLocalFile(), format);
    // Without this the reader would go by the content and accept other formats as well.
    reader.setAutoDetectImageFormat(false);
    if (reader.canRead()) return reader.size().width() > widestStub ? file : QUrl();
  }
  return {};
}

QImage PlayerStoreItem::Cover() const {
  const QUrl file = ShownCover();
  return file.isEmpty() ? QImage() : Pictures::Decode(Files::Read(file.toLocalFile()).value_or(""));
}
