#pragma once

// Where the user is, for what the server may interrupt and what it must leave alone.
namespace Whereabouts {
bool IsStartingUp();
bool IsAtLogin();
bool IsAtHome();
bool IsInGame();  // its ranking too, from which it is played again; on the party path from its connecting on
bool IsAtRanking();
bool IsOnPartyPath();
}  // namespace Whereabouts
