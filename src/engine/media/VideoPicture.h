#pragma once
#include <QImage>
#include <QQuickItem>
#include "engine/media/VideoPlayer.h"

// Shows what a VideoPlayer plays, with a GPU and without. It draws nothing around the film, and nothing while
// none plays.
class VideoPicture : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(VideoPlayer* player READ Player WRITE SetPlayer NOTIFY playerChanged)

public:
  VideoPicture() { setFlag(ItemHasContents); }

  VideoPlayer* Player() const { return player; }
  void SetPlayer(VideoPlayer* shown);

signals:
  void playerChanged();

protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  void TellSize();

  Ref<VideoPlayer> player;
};
