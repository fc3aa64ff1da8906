/*
 * Guards the throw order, lists the members who left, and reports the winners once the rule is
 * done.
 */
#include "party/engine/Party.h"
#include <algorithm>

namespace Game {

void PartyPriority::ChangeOrder(const QList<QUuid>& ids) {
  // With members a and b, only "a, b" and "b, a" pass; a missing, doubled or foreign id leaves the
  // order as it was, without an event.
  if (!std::ranges::is_permutation(ids, defaultOrder)) return;
  rule->SetOrder(ids);
  ChangedEvent.Raise(ids);
}

QList<QUuid> Party::GetLeavedPlayers() const {
  QList<QUuid> ids = priority->DefaultOrder();
  ids.removeIf([this](const QUuid& id) { return !leavers.contains(id); });
  return ids;
}

void Party::CheckEnd() {
  if (rule->IsDone()) DoneEvent.Raise(rule->GetWinner());
}

}  // namespace Game
