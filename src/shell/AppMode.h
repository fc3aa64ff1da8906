#pragma once
#include "engine/Script.h"
#include "shell/GameTypes.h"

// Which edition runs, whether it plays without the game server, and how far the user has come through the screens.
class AppMode : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(AppMode);

public:
  static AppGameName Edition() { return Inst() ? Inst()->appGameName : AppGameName::VYD; }
  static bool IsBasketball() { return Edition() == AppGameName::Basketball; }
  void SetEdition(AppGameName edition);  // for good

  // A quick start seats guests as standalone play does, but keeps the server.
  bool isStandalone() const { return isOffline || isQuickStart; }
  bool isStandaloneAndNotQuick() const { return isOffline && !isQuickStart; }
  bool IsOffline() const { return isOffline; }
  void SetStandalone(bool is) { isOffline = is; }

  AppGameName appGameName = AppGameName::VYD;
  AppFollowStep appFollowStep = AppFollowStep::none;
  bool isQuickStart = false;

protected:
  void Wake() override;

private:
  bool isOffline = false;
};
