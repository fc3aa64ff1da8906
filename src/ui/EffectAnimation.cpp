/*
 * Makes a layer of each entry, as a child of this object, and keeps the greatest length.
 */
#include "ui/EffectAnimation.h"
#include <QJsonArray>

EffectAnimation::EffectAnimation(const QJsonArray& data, const QDir& folder, QObject* parent) : QObject(parent) {
  for (const QJsonValue given : data) {
    auto* layer = new EffectLayer(given.toObject(), folder, this);
    layers.append(QVariant::fromValue(layer));
    length = std::max(length, layer->Length());
  }
}
