#pragma once
#include "engine/Script.h"

// What the choice of games showed last. It lasts as long as the app.
class LastChoice : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LastChoice);

public:
  // Positions, of which GameChoices.h tells.
  int last_vyd_play_gameTitle_index = 0;
  std::array<int, 7> last_vyd_play_gameSelect_indexs = {0, 0, 0, 0, 0, 5, 6};  // the game of each tab
  int last_vyd_play_playerCount_index = 1;
};
