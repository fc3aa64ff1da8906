#pragma once
#include "engine/Script.h"
#include "players/PlayerStoreItem.h"

class UserInfo;

// What the style store offers. The stored copy serves from the start; each check of the content fetches a newer one.
class StoreCatalogue : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(StoreCatalogue);

public:
  static std::vector<PlayerStoreItem> Parse(const QString& text);  // rows that can't be read are logged and skipped

  void InitPlayerStoreItems(UserInfo& user) const;  // fills the five lists; a guest's stay empty
  bool IsFetching() const { return IsRunning("GetStoreItemsList"); }

  bool isShowTestStoreItems() const { return showsTestItems; }
  void SetShowTestStoreItems(bool shows);

  bool isStoreItemsReady = false;

signals:
  void MainUsersItemsChanged();

protected:
  void Wake() override;

private:
  Steps GetStoreItemsList();
  bool IsOffered(const PlayerStoreItem& item) const;
  void FillMainUser();

  std::vector<PlayerStoreItem> lsStoreItems;
  bool showsTestItems = false;
};
