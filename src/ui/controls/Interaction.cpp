/*
 * Plays the sound of a press, scrolls lists to an item and tells whether a text field has the
 * focus. Reveal works through the Flickable's properties by name, one axis after the other, and
 * both it and the remote's search ask ScrollsSideways which way a list goes.
 */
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

static void Scroll(QQuickItem* flickable, const char* content, qreal start, qreal end, qreal room) {
  // With room for 100, an item from 90 to 130 scrolls by 30 and one from -20 to 20 by -20. One too
  // long to fit, from 10 to 150, scrolls by 10 only, so that its start shows.
  const qreal distance = std::min(start, std::max(0.0, end - room));
  if (distance != 0) flickable->setProperty(content, flickable->property(content).toReal() + distance);
}

bool Interaction::ScrollsSideways(const QQuickItem* flickable) {
  // An excess of up to one pixel doesn't count, and neither does a missing list.
  return flickable && flickable->property("contentWidth").toReal() > flickable->width() + 1;
}

void Interaction::Reveal(QQuickItem* flickable, QQuickItem* item) {
  if (!flickable || !item || !flickable->isAncestorOf(item)) return;
  // Seen from the Flickable itself, so what is already scrolled is taken into account.
  const QRectF place = item->mapRectToItem(flickable, item->boundingRect());
  Scroll(flickable, "contentY", place.top(), place.bottom(), flickable->height());
  if (ScrollsSideways(flickable)) Scroll(flickable, "contentX", place.left(), place.right(), flickable->width());
}

bool Interaction::IsTyping(const QQuickWindow& window) {
  const QQuickItem* focus = window.activeFocusItem();
  return focus && focus->isVisible() && focus->flags().testFlag(QQuickItem::ItemAcceptsInputMethod);
}
