#include <QJsonArray>
#include "game/party/betting/GameBetting.h"
#include "pilot/PilotLine.h"

static const PilotState state([](QJsonObject& json) {
  auto* game = GameMGR::Inst() ? qobject_cast<GameBetting*>(GameMGR::Inst()->GetCurGame()) : nullptr;
  if (!game) return;
  QJsonArray gate;
  for (int number : game->Table().gate.numbers) gate << number;
  json["bank"] = game->Table().BookmakerChips;
  json["stake"] = game->Bets()->stake.value();
  json["gate"] = gate;
});
