#pragma once
#include <QColor>
#include <QQuickItem>
#include <vector>
#include "ui/dartboard/Sector.h"

// Draws the fields and numbers of Board.qml, which explains the properties.
class BoardFace : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(qreal opening MEMBER opening NOTIFY shapeChanged)
  Q_PROPERTY(bool roomy MEMBER roomy NOTIFY shapeChanged)
  Q_PROPERTY(qreal hub READ Hub NOTIFY shapeChanged)
  Q_PROPERTY(QVariantList order READ Order CONSTANT)
  Q_PROPERTY(qreal wire MEMBER wire NOTIFY changed)
  Q_PROPERTY(QStringList lit READ Lit WRITE Light NOTIFY changed)
  Q_PROPERTY(QVariantMap colors MEMBER colors NOTIFY changed)
  Q_PROPERTY(QString hit READ Hit WRITE Strike NOTIFY changed)
  Q_PROPERTY(int chase MEMBER chase NOTIFY changed)
  Q_PROPERTY(QColor litColor MEMBER litColor NOTIFY changed)
  Q_PROPERTY(QColor bright MEMBER bright NOTIFY changed)
  Q_PROPERTY(QColor dark MEMBER dark NOTIFY changed)
  Q_PROPERTY(QColor flash MEMBER flash NOTIFY changed)
  Q_PROPERTY(QColor unlit MEMBER unlit NOTIFY changed)              // where no light reaches, and numbers on light
  Q_PROPERTY(QColor numberColor MEMBER numberColor NOTIFY changed)  // numbers on a dark field

public:
  struct Measure;
  struct Ring;

  BoardFace();

  QStringList Lit() const { return lit; }
  void Light(const QStringList& fields);
  QString Hit() const { return hit; }
  void Strike(const QString& field);
  qreal Hub() const;
  static QVariantList Order();

  // A single is "I7" or "O7". "MISS" among the numbers, and empty beside the board.
  Q_INVOKABLE QString FieldAt(QPointF point) const;
  // The middle of each field as {name, at}: a dart's name ("T20", "S5", "I5", "O5", "SB"), and shares of the radius from the
  // centre.
  Q_INVOKABLE QVariantList Points() const;

signals:
  void changed();
  void shapeChanged();

protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  qreal Radius() const { return std::min(width(), height()) / 2; }
  qreal Millimetres(const Measure& measure) const;
  qreal Pixels(const Measure& measure) const;
  bool IsLit(const QString& field) const { return field == hit || lit.contains(field); }
  void WarnOf(const QString& field) const;
  QColor Dim(QColor color, qreal amount) const;
  QColor ColorOf(const QString& field, QColor resting) const;
  QColor ColorOf(const Ring& ring, int slice) const;
  qreal Glow(int slice) const;
  std::vector<Sector> Sectors() const;
  void ShowNumbers(QSGNode* first) const;

  qreal opening = 0;
  bool roomy = false;
  qreal wire = 0;
  QStringList lit;
  QVariantMap colors;
  QString hit;
  int chase = -1;
  QColor litColor, bright, dark, flash, unlit, numberColor;
};
