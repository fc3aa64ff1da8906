/*
 * Copies a chart entry into a suggestion and shortens it as the darts land.
 */
#include "game/suggest/EndedSuggester.h"

EndedSuggester EndedSuggester::Create(int score, RoundCondition outRule, int threwDarts, BULL bull) {
  return EndedSuggester(EndedSuggesterTable::Find(score, outRule, threwDarts, bull));
}

EndedSuggester EndedSuggester::Create(int score, ROUND_OUT_TYPE outType, int threwDarts, BULL bull) {
  return EndedSuggester(EndedSuggesterTable::Find(score, outType, threwDarts, bull));
}

bool EndedSuggester::Follow(int score) {
  // Compares points only, so a D10 also follows a suggested 20; the last dart is never dropped.
  if (darts.size() < 2 || darts.front().Value() != score) return false;
  darts.remove(0);
  return true;
}
