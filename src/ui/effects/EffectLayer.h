#pragma once
#include <QtQml/qqmlregistration.h>
#include <QColor>
#include <QJsonObject>
#include <QUrl>
#include <array>
#include <vector>
#include "ui/effects/AssetBundle.h"

// One picture, text or clip of an effect, and how it moves. Lengths are shares of the item that shows the effect.
class EffectLayer : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("read from a style")
  Q_PROPERTY(Kind kind MEMBER kind CONSTANT)
  Q_PROPERTY(QColor color MEMBER color CONSTANT)
  Q_PROPERTY(double width MEMBER width CONSTANT)
  Q_PROPERTY(double height MEMBER height CONSTANT)

public:
  enum Kind { Picture, Text, Clip };
  Q_ENUM(Kind)
  enum Track { X, Y, Size, Turn, Opacity };
  Q_ENUM(Track)

  static constexpr double longest = 10;  // seconds; then even a background stands still

  EffectLayer(const QJsonObject& data, BundlePtr bundle, QObject* parent);

  Q_INVOKABLE double At(Track track, double seconds) const;
  Q_INVOKABLE QString File(int number);                     // of a clip; "{number}" in its name is the number that was hit
  Q_INVOKABLE QUrl Source(int number);                      // the same, for a picture
  Q_INVOKABLE QString Words(const QString& hitText) const;  // "{hit}" is the dart's text
  double Length() const;                                    // the seconds after which it stands still

private:
  struct Key {
    double seconds;
    double value;
  };

  QString NameFor(int number) const;

  Kind kind;
  BundlePtr bundle;
  QString content;
  QColor color;
  double width;
  double height;
  std::array<std::vector<Key>, Opacity + 1> tracks;
  QHash<QString, std::shared_ptr<const HeldPicture>> pictures;  // those that it has shown
  QHash<QString, std::shared_ptr<const QFile>> clips;
};
