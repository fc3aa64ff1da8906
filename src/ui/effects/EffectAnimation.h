#pragma once
#include "ui/effects/EffectLayer.h"

// The layers of one effect, the lowest first. It is data and nothing else, so that it can come from anywhere.
class EffectAnimation : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("read from a style")
  Q_PROPERTY(QVariantList layers MEMBER layers CONSTANT)
  Q_PROPERTY(double length MEMBER length CONSTANT)

public:
  EffectAnimation(const BundlePtr& bundle, const QString& list, QObject* parent);

  bool IsEmpty() const { return layers.isEmpty(); }
  void ReadPictures() const;  // now, so that its first frame needn't

private:
  QVariantList layers;
  double length = 0;  // the seconds after which all of them stand still
};
