#include "players/PlayerStoreItem.h"
#include <QDir>
#include "engine/Files.h"

QUrl PlayerStoreItem::conver_fullFileName() const {
  const QString folder = QDir::cleanPath(Files::DataFolder()) + '/';
  const QString path = QDir::cleanPath(folder + QString(conver_fileName).replace('\\', '/'));
  return path.startsWith(folder) ? QUrl::fromLocalFile(path) : QUrl();
}
