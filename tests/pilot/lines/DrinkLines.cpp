#include <QJsonArray>
#include "engine/Random.h"
#include "game/party/drink/GameDrink.h"
#include "pilot/GameSetting.h"

namespace {

// games=BULL_CHALLENGE,SLOT_DRINK names the first games of a drinking game; the others are drawn.
const GameSetting games("games", [](const GameSetting::Values& values) {
  QList<int> types;
  for (const QString& name : values) {
    const std::optional<GAME_TYPE> type = GameTypeExtends::FromName(name);
    if (!type || !(Drink::HalfItKindOf(*type) || Drink::SubGameTypes().contains(*type)))
      Pilot::Fail("there is no sub-game " + name);
    types << int(*type);
  }
  Random::Give(Drink::givenGames, types);
});

const PilotState state([](QJsonObject& json) {
  const GameMGR* manager = GameMGR::Inst();
  const auto* game = manager ? qobject_cast<GameDrink*>(manager->GetCurGame()) : nullptr;
  if (!game) return;
  QJsonArray beers, cups;
  for (const auto& player : manager->SeatedPlayers()) {
    const int index = manager->getPlayerIndexByUid(player->uid());
    beers << game->CupsOf(manager->SideOf(index)) / Drink::cupsPerBeer;
    cups << game->CupsOf(manager->SideOf(index)) % Drink::cupsPerBeer;
  }
  json["drink"] = QJsonObject{{"number", game->number.value()},
                              {"game", GameTypeExtends::Name(game->GetCurGameType())},
                              {"beers", beers},
                              {"cups", cups}};
});

}  // namespace
