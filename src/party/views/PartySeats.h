#pragma once
#include <QVariantMap>
#include <optional>

class PlayerInfomation;

// What the party's screens share about their players.
namespace PartySeats {

// For a SeatCard: name, photo, place, and as `rules` his nation and, with a seat on this phone, its rules in the chosen game.
QVariantMap Shown(const PlayerInfomation& player, std::optional<int> seat, int place);

// Online: two guests have the same name and picture, so "You" stands beside one's own.
bool IsSelf(const PlayerInfomation& player);
QString NameOf(const PlayerInfomation& player);  // "Player (You)", where there is no line for it

// Of two against two the seats 0 and 1 are a team.
int SideOf(int seat);
bool IsDraw(const QList<int>& firstSeats);  // who came first is more than one side

// Indices into Theme.players: by the throw order, but in a match everybody keeps that of his side.
int ColorOf(const PlayerInfomation& player, int place);
int MatchColorOf(int side);
bool IsMatch();

bool HasInAndOut();        // the chosen game plays by in and out rules
int StartScore(int seat);  // in the chosen game
QString GameName();        // for a GameLamp

}  // namespace PartySeats
