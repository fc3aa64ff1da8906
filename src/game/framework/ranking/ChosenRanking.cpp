/*
 * Picks the view that the first ranked record names, or the local ranking if there is no record or
 * name.
 */
#include "game/framework/ranking/ChosenRanking.h"
#include "engine/Scenes.h"
#include "game/framework/records/GameRecordMGR.h"

QUrl ChosenRanking::View() {
  const Records& ranked = GameRecordMGR::Inst()->rankingRecords;
  const QString own = ranked.empty() ? QString() : ranked.front()->rankingView;
  return Scenes::UrlOf(own.isEmpty() ? QStringLiteral("Game/LocalRanking") : own);
}
