/*
 * Keeps the list of those who wait and turns full groups into parties. HandleMatch sorts everybody
 * into groups anew at each call, takes the members of a full group off the list and then raises
 * MatchEvent with their party.
 */
#include "party/engine/Lobby.h"
#include <algorithm>
#include <map>

namespace Game {

void Lobby::Register(const std::shared_ptr<IContestant>& contestant) {
  contestants.push_back(contestant);
  AddEvent.Raise(contestant);
}

void Lobby::Unregister(const QUuid& id) {
  const auto contestant = Find(id);
  // Without an event for an unknown id, UserLobbyStage::Leave can call this even after a match has
  // taken the player out.
  if (!contestant) return;
  std::erase(contestants, contestant);
  RemoveEvent.Raise(contestant);
}

std::shared_ptr<IContestant> Lobby::Find(const QUuid& id) const {
  const auto found = std::ranges::find(contestants, id, &IContestant::Id);
  return found == contestants.end() ? nullptr : *found;
}

void Lobby::HandleMatch() {
  // The groups are copies, so Unregister can change the list during the loop.
  for (const Contestants& group : Groups()) {
    const size_t wanted = group.front()->Setting().PlayerCount;
    // Three who share an invitation to a game for two are all sent back into groups of their own.
    // A PlayerCount of 0 ends here too and never makes a party.
    if (group.size() > wanted) std::ranges::for_each(group, &IContestant::Reset);
    const auto rule = group.size() == wanted ? CreateRule(group) : nullptr;
    if (!rule) continue;
    for (const auto& member : group) Unregister(member->Id());
    MatchEvent.Raise(std::make_shared<Party>(group, rule));
  }
}

// Those who share an invitation, a game and its number of players.
std::vector<Contestants> Lobby::Groups() const {
  std::vector<Contestants> groups;
  std::map<std::tuple<QUuid, GAME_TYPE, int>, size_t> places;
  for (const auto& contestant : contestants) {
    const Data::GameSetting& setting = contestant->Setting();
    const auto [place, isNew] =
        places.try_emplace({contestant->Invitation(), setting.GameType, setting.PlayerCount}, groups.size());
    if (isNew) groups.emplace_back();
    groups[place->second].push_back(contestant);
  }
  return groups;
}

}  // namespace Game
