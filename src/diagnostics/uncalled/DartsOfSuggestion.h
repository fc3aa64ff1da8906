#pragma once
#include "game/suggest/EndedSuggester.h"

// A suggestion whose darts are taken off in any order. Nothing in the app calls this: it makes a new one after each dart.
struct DartsOfSuggestion : EndedSuggester {
  explicit DartsOfSuggestion(const EndedSuggester& suggester) : EndedSuggester(suggester) {}

  void Throw(LOCATION location);  // takes off the dart that was hit, wherever it stands
  void Back();                    // puts the dart last taken off by Throw back, at the end

  std::vector<Dart> removes;
};
