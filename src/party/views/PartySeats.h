#pragma once
#include <QVariantMap>
#include <optional>

class PlayerInfomation;

// What the party's screens share about their players.
namespace PartySeats {

// For a SeatCard: name, photo, place, and as `rules` his nation and, with a seat on this phone, its rules in the chosen game.
QVariantMap Shown(const PlayerInfomation& player, std::optional<int> seat, int place);

bool HasInAndOut();        // the chosen game plays by in and out rules
int StartScore(int seat);  // in the chosen game
QString GameName();        // for a GameLamp

}  // namespace PartySeats
