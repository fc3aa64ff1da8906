#include <QJsonArray>
#include "engine/Random.h"
#include "game/party/drink/GameDrink.h"
#include "game/party/drink_series/GamePartyDrink.h"
#include "pilot/GameSetting.h"
#include "shell/GameTypeList.h"

namespace {

// games=BULL_CHALLENGE,SLOT_DRINK names the first games of a drinking game; the others are drawn.
const GameSetting games("games", [](const GameSetting::Values& values) {
  QList<int> types;
  for (const QString& name : values) {
    const std::optional<GAME_TYPE> type = GameTypeExtends::FromName(name);
    if (!type || !(Drink::HalfItKindOf(*type) || (Drink::SubGameTypes() + GamePartyDrink::TotalGameType()).contains(*type)))
      Pilot::Fail("there is no sub-game " + name);
    types << int(*type);
  }
  Random::Give(Drink::givenGames, types);
});

const GameSetting series("series", [](const GameSetting::Values& values) {
  if (values.ChoiceOf(0, {"no", "yes"}))
    GameMGR::Inst()->getGameParam().variant = {GAME_TYPE::PARTY_DRINK, GamePartyDrink::scene, 1175};
});

QJsonObject StateOf(int number, GAME_TYPE type, const std::function<int(int side)>& cupsOf) {
  const GameMGR& manager = *GameMGR::Inst();
  QJsonArray beers, cups;
  for (const auto& player : manager.SeatedPlayers()) {
    const int all = cupsOf(manager.SideOf(manager.getPlayerIndexByUid(player->uid())));
    beers << all / Drink::cupsPerBeer;
    cups << all % Drink::cupsPerBeer;
  }
  return {{"number", number}, {"game", GameTypeExtends::Name(type)}, {"beers", beers}, {"cups", cups}};
}

const PilotState state([](QJsonObject& json) {
  if (!GameMGR::Inst()) return;
  if (const auto* game = qobject_cast<GameDrink*>(GameMGR::Inst()->GetCurGame()))
    json["drink"] = StateOf(game->number, game->GetCurGameType(), [game](int side) { return game->CupsOf(side); });
  else if (const GamePartyDrink* host = GamePartyDrink::Inst())
    json["drink"] =
        StateOf(host->RoundIndex, host->GameOf(host->RoundIndex), [host](int side) { return host->CupsBySide()[side]; });
});

}  // namespace
