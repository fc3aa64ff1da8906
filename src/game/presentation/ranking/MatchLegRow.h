/*
 * Packs the name, icon and winning side of a leg into a map for QML.
 */
#pragma once
#include <QVariantMap>
#include "shell/LocalizationHelper.h"

// One of the `legs` of a MatchRankingView.
namespace MatchLegRow {

constexpr int noWinner = -1;

inline QVariantMap Of(GAME_TYPE game, int winningSide) {
  static const QStringList icons = {"zeroOne", "cricket", "countUp", "bull", "open", "zeroOne", "zeroOne"};
  // A title index outside the list gives an empty icon name, not a failure.
  return {{"name", LocalizationHelper::LegName(game)},
          {"icon", icons.value(GameTypeExtends::TitleIndex(game))},
          {"winner", winningSide}};
}

}  // namespace MatchLegRow
