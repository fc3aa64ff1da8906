#include "game/presentation/effects/HitEffectStyle.h"
#include <QJsonArray>
#include <QJsonDocument>
#include "board/input/KeyMap.h"

constexpr std::array kindNames{"segment", "miss", "singleBull", "doubleBull", "triple20", "single", "double", "triple"};

HitEffectStyle::HitEffectStyle(const QDir& folder, QObject* parent) : QObject(parent) {
  QFile file(folder.filePath("style.json"));
  const QJsonObject data = file.open(QIODevice::ReadOnly) ? QJsonDocument::fromJson(file.readAll()).object() : QJsonObject();
  for (size_t kind = 0; kind < kindNames.size(); ++kind)
    if (const QJsonValue layers = data[kindNames[kind]]; layers.isArray())
      animations[kind] = new EffectAnimation(layers.toArray(), folder, this);
  sounds = HitEffectSounds(data["sounds"].toVariant().toStringList());
}

EffectAnimation* HitEffectStyle::AnimationOf(const KeyMap& dart) const {
  if (dart.isMiss()) return animations[Miss];
  if (!dart.isSegment()) return nullptr;
  if (dart.isBull()) return animations[dart.isSingleBull() ? SingleBull : DoubleBull];
  if (dart.location == LOCATION::NUMBER_20_TRIPLE && animations[Triple20]) return animations[Triple20];
  EffectAnimation* ofRing = animations[dart.isTriple() ? Triple : dart.isDouble() ? Double : Single];
  return ofRing ? ofRing : animations[Segment];
}
