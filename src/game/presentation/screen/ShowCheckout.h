#pragma once
#include "game/presentation/GameScreenState.h"
#include "game/suggest/EndedSuggesterTable.h"

// The way to finish, in the dart slots; its first dart lights the rim.
void ShowCheckout(GameScreenState& screen, std::span<const EndedSuggesterTable::Dart> darts);
