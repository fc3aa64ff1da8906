/*
 * Builds the addresses of the shipped portraits and reads their bytes from the app's resources.
 */
#include "players/Portraits.h"
#include <QResource>
#include <algorithm>

namespace {

constexpr int robotLevels = 5;

QString PathOf(const QString& name) { return QString(":/assets/pictures/players/%1.jpg").arg(name); }

}  // namespace

QByteArray Portraits::Jpeg(const QString& name) { return QResource(PathOf(name)).uncompressedData(); }

QUrl Portraits::Url(const QString& name) { return "qrc" + PathOf(name); }

QUrl Portraits::Robot(int level) {
  // A level outside the range gets the nearest picture: 0 gives level1, 9 gives level5.
  return QString("qrc:/assets/pictures/robots/level%1.jpg").arg(std::clamp(level, 1, robotLevels));
}
