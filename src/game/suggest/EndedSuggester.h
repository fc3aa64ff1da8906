#pragma once
#include <QVarLengthArray>
#include "game/suggest/EndedSuggesterTable.h"

// The checkout that is suggested for the rest of one turn.
class EndedSuggester {
public:
  using Dart = EndedSuggesterTable::Dart;

  EndedSuggester() = default;
  explicit EndedSuggester(std::span<const Dart> suggested) : darts(suggested.begin(), suggested.end()) {}
  static EndedSuggester Create(int score, RoundCondition outRule, int threwDarts, BULL bull = BULL::TYPE2550);
  static EndedSuggester Create(int score, ROUND_OUT_TYPE outType, int threwDarts, BULL bull);  // for the party engine

  // In throwing order, the finishing dart last. Valid until the suggester changes.
  std::span<const Dart> Darts() const { return {darts.data(), size_t(darts.size())}; }

  // Drops the first dart if `score` is its value and more darts follow. If not, the suggestion is stale: make a new one.
  bool Follow(int score);

private:
  QVarLengthArray<Dart, 3> darts;
};
