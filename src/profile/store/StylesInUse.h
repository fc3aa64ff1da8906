#pragma once
#include "engine/Script.h"
#include "players/PlayerStoreItem.h"

// What the main user looks like now, for each tab of the store: a `name` and a `cover`, which may be empty.
class StylesInUse : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(StylesInUse, QVariantList, previews);

public:
  static std::vector<PlayerStoreItem> Offered(AssetContentType kind);

  Q_INVOKABLE static void ClickGoStore(int tab);
  static void LeaveStore();  // for the profile that it was opened from

protected:
  void Wake() override;

private:
  void Refresh();
};
