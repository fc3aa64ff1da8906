#pragma once
#include "game/setup/match/LegGameChoice.h"
#include "game/setup/match/MatchSeries.h"

// Puts a match together: a strip with a slot for each leg, of which the current one takes the next game chosen.
class MatchGameController : public LegGameChoice {
  Q_OBJECT
  QML_ELEMENT
  STATE(MatchGameController, QVariantList, legs);  // as MatchSeries::Shown gives them
  STATE(MatchGameController, int, current);        // one past the last while no slot takes a game
  STATE(MatchGameController, bool, isComplete);
  STATE(MatchGameController, bool, isSaved);

public:
  Q_INVOKABLE void SetLegs(int count);     // all empty
  Q_INVOKABLE void SelectSlot(int index);  // empties it
  Q_INVOKABLE void ToQuickSelect();
  Q_INVOKABLE void ToFavorite();
  Q_INVOKABLE void ToSaveGame();
  Q_INVOKABLE void ToNext();
  Q_INVOKABLE void ToMatchQuickStart();
  Q_INVOKABLE void ToGameSelect();
  Q_INVOKABLE void OnHelpClick();

protected:
  void Start() override;
  void Fill(GAME_TYPE game) override;

private:
  void SetStrip(MatchSeries::Legs games, int firstSlot = 0);  // the first empty one from there on is the current one

  MatchSeries::Legs strip;
};
