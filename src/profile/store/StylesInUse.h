#pragma once
#include "engine/Script.h"
#include "players/PlayerStoreItem.h"

class LocalPlayerInfomation;

// What the store's user looks like now, for each of its tabs: a `name` and a `cover`, which may be empty.
class StylesInUse : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(StylesInUse, QVariantList, previews);

public:
  static std::vector<PlayerStoreItem> Offered(AssetContentType kind);

  // The store is for whose profile has opened it: the main user, or the first card's player, who has only photo and
  // background. It is for both accounts if they are one person's.
  Q_INVOKABLE static bool AreMainUsers();
  static const LocalPlayerInfomation* PartyAccount();

  Q_INVOKABLE static void ClickGoStore(int tab);
  static void LeaveStore();  // for the profile that it was opened from

protected:
  void Wake() override;

private:
  void Refresh();
};
