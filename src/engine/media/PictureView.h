#pragma once
#include <QImage>
#include <QQuickItem>
#include "engine/Ref.h"

// A picture that changes often. QML is given this, never the pictures: it would keep each until it next collects its garbage.
class PictureFeed : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("its pictures come from C++")

public:
  const QImage& Picture() const { return picture; }
  void Show(const QImage& newest);

signals:
  void PictureChanged();

private:
  QImage picture;
};

// Shows a feed's picture, cut to fill the item, with a GPU and without.
class PictureView : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(PictureFeed* feed READ Feed WRITE SetFeed NOTIFY feedChanged)

public:
  PictureView();

  PictureFeed* Feed() const { return feed; }
  void SetFeed(PictureFeed* shown);

  // Draws an opaque picture at `place`, as far as that lies in the item.
  static QSGNode* Draw(QSGNode* old, const QQuickItem& item, const QImage& picture, const QRectF& place);

signals:
  void feedChanged();

protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  Ref<PictureFeed> feed;
};
