#pragma once
#include "party/protocol/Slots.h"
#include "profile/screen/ProfileState.h"

// The profiles of those who are signed in to the party's slots, worked out from their records.
class PlayerProfileManager : public ProfileState {
  Q_OBJECT
  QML_ELEMENT

public:
  static GAME_RECORD_TYPE GetRecordSortingType();  // slot 0's while somebody is signed in there
  static void SetRecordsSortingType(GAME_RECORD_TYPE type);

  void OnLogonPlayerSelected(LocalPlayerInfomation& slot);
  void Select(int slot) override;
  void ShowInfo() override;
  void DoBack() override;
  Q_INVOKABLE void OnButtonChangedRecordType();

protected:
  void Start() override;
  void RefreshUI() override;

private:
  void ShowSlots();
  void AskAgain();
  int NoticeWithoutGames() const;
  void QueryRanking();
  Steps CountUp(PanelFigures panel);

  static inline GAME_RECORD_TYPE recordType = GAME_RECORD_TYPE::LOCAL;
  bool areRecordsLate = false;
};
