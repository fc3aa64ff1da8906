#pragma once
#include "engine/Script.h"

// The choice of an online game. Next asks the server for a room, and leads to the lobby once that is there.
class OnlineGameSelectController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(OnlineGameSelectController, QVariantList, games);
  STATE(OnlineGameSelectController, int, chosen);
  STATE(OnlineGameSelectController, bool, hasBull);
  STATE(OnlineGameSelectController, bool, isBullOff);
  STATE(OnlineGameSelectController, bool, hasRules);
  STATE(OnlineGameSelectController, bool, isBull2550);
  STATE(OnlineGameSelectController, bool, isWaiting);

public:
  // The party path's pick shows the same.
  static QVariantList OfferedGames();
  static void ShowDartsRules(int game, int rounds, std::optional<bool> is2550);

  Q_INVOKABLE void SelectGame(int index);
  Q_INVOKABLE void SelectBull(bool is2550);
  Q_INVOKABLE void _ShowOnlineInfo();
  Q_INVOKABLE void DoNext();
  Q_INVOKABLE void DoBack();

protected:
  void Start() override;

private:
  void StopWaiting();
  void GiveUp(int messageText);
};
