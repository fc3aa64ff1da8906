#include "game/framework/GameBackgrounds.h"
#include <QDir>
#include "engine/Files.h"

// The name may come from another player's profile: it is only ever compared, never made into a path.
static QImage Find(const QString& name) {
  if (name == "default" || name == "brantmoor") return {};  // the retailer's belongs to its own edition
  for (const QString& folder : {Files::Path("Background"), QStringLiteral(":/assets/backgrounds")})
    for (const QFileInfo& found : QDir(folder).entryInfoList({"*.png", "*.jpg"}, QDir::Files)) {
      if (found.completeBaseName().toLower() != "background_" + name) continue;
      if (QImage picture = Pictures::Decode(Files::Read(found.filePath()).value_or("")); !picture.isNull()) return picture;
    }
  qWarning() << "There is no background" << name;
  return {};
}

QUrl GameBackgrounds::UrlOf(const QString& inGameBackground) {
  const QString name = inGameBackground.toLower();
  if (!pictures.contains(name)) pictures[name] = HeldPicture(Find(name));
  return pictures[name].Url();
}
