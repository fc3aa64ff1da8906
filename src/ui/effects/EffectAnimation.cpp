/*
 * Makes a layer from each entry of a list in the bundle and keeps the longest layer's time as its
 * own.
 */
#include "ui/effects/EffectAnimation.h"
#include <QJsonArray>

EffectAnimation::EffectAnimation(const BundlePtr& bundle, const QString& list, QObject* parent) : QObject(parent) {
  for (const QJsonValue given : bundle->Value(list).toArray()) {
    auto* layer = new EffectLayer(given.toObject(), bundle, this);
    layers.append(QVariant::fromValue(layer));
    length = std::max(length, layer->Length());
  }
}

void EffectAnimation::ReadPictures() const {
  // Source keeps what it loads by name, so a name with {number} in it is read here for 0 alone.
  for (const QVariant& layer : layers) layer.value<EffectLayer*>()->Source(0);
}
