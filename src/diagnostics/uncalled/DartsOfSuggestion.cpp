/*
 * Takes darts off a suggestion or puts them back by making a new EndedSuggester from the changed
 * list. Only the base part is assigned, so `removes` outlives the change and Back can undo several
 * throws.
 */
#include "diagnostics/uncalled/DartsOfSuggestion.h"
#include "diagnostics/uncalled/PartyData.h"

void DartsOfSuggestion::Throw(LOCATION location) {
  std::vector<Dart> darts(Darts().begin(), Darts().end());
  const auto hit = std::ranges::find_if(darts, [&](const Dart& dart) { return Uncalled::IsLocation(dart, location); });
  if (hit == darts.end()) return;
  removes.push_back(*hit);
  darts.erase(hit);
  EndedSuggester::operator=(EndedSuggester(darts));
}

void DartsOfSuggestion::Back() {
  if (removes.empty()) return;
  std::vector<Dart> darts(Darts().begin(), Darts().end());
  darts.push_back(removes.back());
  removes.pop_back();
  EndedSuggester::operator=(EndedSuggester(darts));
}
