#pragma once
#include <QVariantMap>
#include "shell/GameTypes.h"

// One of the `legs` of a MatchRankingView.
namespace MatchLegRow {

constexpr int noWinner = -1;

inline QVariantMap Of(GAME_TYPE game, int winningSide) {
  static const QStringList icons = {"zeroOne", "cricket", "countUp", "bull", "open", "zeroOne", "zeroOne"};
  return {{"name", GameTypeExtends::Name(game).section('_', 1)},
          {"icon", icons.value(GameTypeExtends::TitleIndex(game))},
          {"winner", winningSide}};
}

}  // namespace MatchLegRow
