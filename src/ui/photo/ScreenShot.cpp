/*
 * Asks the scene's root for a picture, which comes later by a signal, and publishes its URL.
 */
#include "ui/photo/ScreenShot.h"
#include <QQuickItemGrabResult>
#include "engine/Scenes.h"

void ScreenShot::Grab(QObject* owner, std::function<void(const QImage&)> onTaken) {
  const QSharedPointer<QQuickItemGrabResult> grab = Scenes::Get().Root()->grabToImage();
  if (!grab) return onTaken({});
  // The lambda keeps the grab alive until its signal comes. If owner is gone by then, onTaken
  // isn't called.
  connect(
      grab.get(), &QQuickItemGrabResult::ready, owner, [grab, onTaken] { onTaken(grab->image()); }, Qt::SingleShotConnection);
}

void ScreenShot::Start() {
  Grab(this, [this](const QImage& picture) {
    held = HeldPicture(picture);
    allscreen = held.Url();
  });
}
