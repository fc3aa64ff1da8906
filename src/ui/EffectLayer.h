#pragma once
#include <QtQml/qqmlregistration.h>
#include <QColor>
#include <QDir>
#include <QJsonObject>
#include <QUrl>
#include <array>
#include <vector>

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

  EffectLayer(const QJsonObject& data, const QDir& folder, QObject* parent);

  Q_INVOKABLE double At(Track track, double seconds) const;
  Q_INVOKABLE QString File(int number) const;               // "{number}" in its name is the number that was hit
  Q_INVOKABLE QUrl Source(int number) const;                // the same, for a picture
  Q_INVOKABLE QString Words(const QString& hitText) const;  // "{hit}" is the dart's text
  double Length() const;                                    // the seconds after which it stands still

private:
  struct Key {
    double seconds;
    double value;
  };

  Kind kind;
  QDir folder;
  QString content;
  QColor color;
  double width;
  double height;
  std::array<std::vector<Key>, Opacity + 1> tracks;
};
