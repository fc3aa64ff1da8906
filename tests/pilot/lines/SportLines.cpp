#include <QJsonArray>
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "game/party/basketball/GameBasketball.h"
#include "game/party/frisbee/Game_ShootingFrisbee.h"
#include "game/party/soccer_pk/GamePartySoccerPk.h"
#include "pilot/GameSetting.h"

namespace {

QJsonArray ArrayOf(const QList<int>& numbers) {
  QJsonArray array;
  for (const int number : numbers) array << number;
  return array;
}

// Where the penalty wheel comes to rest, one for each time that it is stopped.
const GameSetting angles("angles", [](const GameSetting::Values& values) {
  QList<int> given;
  for (int index = 0; index < values.size(); ++index) given << values.NumberOf(index);
  Random::Give("angle", given);
});

// "edition basketball", "edition darts": as on a phone that was set up so. It shows from the next screen on.
const PilotLine edition("edition", [](Pilot&, const PilotWords& words) {
  const int chosen = GameSetting::Values{{words.Word(0)}}.ChoiceOf(0, {"darts", "basketball"});
  Preferences::SetInt("appGameName", chosen);
  if (AppMode::Inst()) AppMode::Inst()->appGameName = AppGameName(chosen);
});

const PilotState state([](QJsonObject& json) {
  GameBase* game = GameMGR::Inst() ? GameMGR::Inst()->GetCurGame() : nullptr;
  if (qobject_cast<GameBasketball*>(game)) json["seconds"] = std::round(100 * game->passSecondsForNextPlayer()) / 100;
  if (auto* frisbee = qobject_cast<Game_ShootingFrisbee*>(game)) json["targets"] = ArrayOf(frisbee->targets);
  if (auto* soccer = qobject_cast<GamePartySoccerPk*>(game)) json["range"] = ArrayOf(soccer->range);
});

}  // namespace
