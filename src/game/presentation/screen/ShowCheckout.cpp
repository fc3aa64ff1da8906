#include "game/presentation/screen/ShowCheckout.h"

using Dart = EndedSuggesterTable::Dart;

static QString TextOf(const Dart& dart) {
  if (dart.Group != 25) return dart.Name();
  return dart.Muit == 2 ? QStringLiteral("DOUBLE BULL") : QStringLiteral("SINGLE BULL");
}

static QStringList FieldsOf(const Dart& dart) {
  if (dart.Group == 25) return {dart.Muit == 2 ? QStringLiteral("BULL") : QStringLiteral("25")};
  if (dart.Muit == 1) return {dart.Name()};
  return {QString::number(dart.Group), dart.Name()};
}

void ShowCheckout(GameScreenState& screen, std::span<const Dart> darts) {
  QStringList aims;
  for (const Dart& dart : darts) aims << TextOf(dart);
  screen.aims = aims;
  screen.litFields = darts.empty() ? QStringList() : FieldsOf(darts.front());
}
