#include "game/suggest/EndedSuggester.h"
#include <algorithm>

EndedSuggester EndedSuggester::Create(int score, RoundCondition outRule, int threwDarts, BULL bull) {
  return EndedSuggester(EndedSuggesterTable::Find(score, outRule, threwDarts, bull));
}

EndedSuggester EndedSuggester::Create(int score, ROUND_OUT_TYPE outType, int threwDarts, BULL bull) {
  return EndedSuggester(EndedSuggesterTable::Find(score, outType, threwDarts, bull));
}

bool EndedSuggester::Follow(int score) {
  if (darts.size() < 2 || darts.front().Value() != score) return false;
  darts.remove(0);
  return true;
}

void EndedSuggester::Throw(LOCATION location) {
  const auto hit = std::ranges::find_if(darts, [&](const Dart& dart) { return dart.IsLocation(location); });
  if (hit == darts.end()) return;
  removes.append(*hit);
  darts.erase(hit);
}

void EndedSuggester::Back() {
  if (removes.isEmpty()) return;
  darts.append(removes.back());
  removes.removeLast();
}
