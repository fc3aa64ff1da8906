#pragma once
#include <QImage>
#include <QQuickItem>
#include "engine/VideoPlayer.h"

// Shows what a VideoPlayer plays, with a GPU and without. The film fills the item, but its middle square, where all that
// matters is, never gets wider than the item. It draws nothing around the film, and nothing while none plays.
class VideoPicture : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(VideoPlayer* player READ Player WRITE SetPlayer NOTIFY playerChanged)

public:
  VideoPicture() { setFlag(ItemHasContents); }

  static QRectF PlaceOf(QSizeF film, QSizeF item);
  VideoPlayer* Player() const { return player; }
  void SetPlayer(VideoPlayer* shown);

signals:
  void playerChanged();

protected:
  void updatePolish() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  Ref<VideoPlayer> player;
  QImage picture;
};
