#pragma once
#include "engine/Script.h"

// The strip of people who are signed in. Card 0 is slot 0's; the others follow packed together, and then come blank ones.
class PlayerLoginManager : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlayerLoginManager, QVariantList, cards);  // the `slot` that each stands for, `isFree`, `name` and `photo`
  STATE(PlayerLoginManager, int, logoutIndex);     // the slot of the card that was held, or -1

public:
  Q_INVOKABLE void OnUserButtonClicked(int card);
  Q_INVOKABLE void OnUserButtonDown(int card);
  Q_INVOKABLE void OnUserButtonUp() { CancelCall("Hold"); }
  Q_INVOKABLE void OnUserLogoutClicked();
  Q_INVOKABLE void OnUserFiguresClicked();
  Q_INVOKABLE void HideLogoutBar() { logoutIndex = -1; }

signals:
  void userSelected(int slot);
  void userLogin(int slot);

protected:
  void Wake() override;

private:
  void RefreshCards();
  int SlotOf(int card) const;
};
