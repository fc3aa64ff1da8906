/*
 * Tells where the user is by looking for loaded scenes and, for a game, at AppMode's step. Nothing
 * is stored here; each call asks anew.
 */
#include "net/Whereabouts.h"
#include "engine/Scenes.h"
#include "shell/AppMode.h"
#include "shell/SceneNames.h"

bool Whereabouts::IsStartingUp() { return Scenes::Get().Find(SceneNames::Start2); }

bool Whereabouts::IsAtLogin() { return Scenes::Get().Find(SceneNames::Login); }

bool Whereabouts::IsAtHome() { return Scenes::Get().Find(SceneNames::MainLobby); }

bool Whereabouts::IsInGame() {
  using enum AppFollowStep;
  const AppFollowStep step = AppMode::Inst()->appFollowStep;
  // The party path counts by its scene alone, whatever the step says.
  return step == in_game || step == online_in_game || step == ranking || IsOnPartyPath();
}

bool Whereabouts::IsAtRanking() { return Scenes::Get().Find(SceneNames::gameRanking); }

bool Whereabouts::IsOnPartyPath() { return Scenes::Get().Find(SceneNames::GameHost); }
