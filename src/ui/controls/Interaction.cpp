#include "ui/controls/Interaction.h"
#include <QQuickWindow>
#include "engine/Service.h"
#include "ui/controls/ButtonSounds.h"

constexpr std::pair<QStringView, ButtonSound> sounds[] = {{u"select", ButtonSound::Select},
                                                          {u"option", ButtonSound::Option},
                                                          {u"submit", ButtonSound::Submit},
                                                          {u"back", ButtonSound::Back},
                                                          {u"shutter", ButtonSound::Shutter}};

void Interaction::Sound(const QString& kind) {
  for (const auto& [name, sound] : sounds)
    if (name == kind) Service<ButtonSounds>::Get().Play(sound);
}

void Interaction::Reveal(QQuickItem* flickable, QQuickItem* item) {
  if (!flickable || !item || !flickable->isAncestorOf(item)) return;
  const QRectF place = item->mapRectToItem(flickable, item->boundingRect());
  const qreal distance = std::min(place.top(), std::max(0.0, place.bottom() - flickable->height()));
  if (distance != 0) flickable->setProperty("contentY", flickable->property("contentY").toReal() + distance);
}

bool Interaction::IsTyping(const QQuickWindow& window) {
  const QQuickItem* focus = window.activeFocusItem();
  return focus && focus->isVisible() && focus->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
}
