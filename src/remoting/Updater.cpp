/*
 * Runs its members in passes: queued changes are applied first, then each member is updated. One
 * that returns false is only queued, so its Shutdown comes in the next pass.
 */
#include "remoting/Updater.h"
#include <algorithm>

namespace Remoting {

void Updater::Working() {
  ApplyChanges();
  // Loops over a copy, as an Update may call Shutdown, which empties the list.
  for (const Member& member : std::vector(members))
    if (!member->Update()) Remove(member);
}

void Updater::Shutdown() {
  for (const Member& member : std::exchange(members, {})) member->Shutdown();
}

void Updater::ApplyChanges() {
  while (const auto member = removes.TryDequeue()) {
    if (const auto place = std::ranges::find(members, *member); place != members.end()) members.erase(place);
    (*member)->Shutdown();
    RemoveEvent.Raise(*member);
  }
  while (const auto member = adds.TryDequeue()) {
    members.push_back(*member);
    (*member)->Launch();
    AddEvent.Raise(*member);
  }
}

}  // namespace Remoting
