/*
 * Writes a suggested finish to the screen state, as words and lit fields.
 */
#include "game/presentation/screen/ShowCheckout.h"
#include "game/presentation/screen/Aim.h"

using Dart = EndedSuggesterTable::Dart;

static QString TextOf(const Dart& dart) {
  if (dart.Group != 25) return dart.Name();
  return dart.Muit == 2 ? QStringLiteral("DOUBLE BULL") : QStringLiteral("SINGLE BULL");
}

void ShowCheckout(GameScreenState& screen, std::span<const Dart> darts) {
  QStringList aims;
  for (const Dart& dart : darts) aims << TextOf(dart);
  screen.aims = aims;
  // Without darts the rim goes dark. Otherwise the first dart must be one that FindMultiple knows.
  screen.litFields =
      darts.empty() ? QStringList() : Aim::FieldsOf(*KeyMapMGR::FindMultiple(darts.front().Group, darts.front().Muit));
}
