#pragma once
#include "engine/Script.h"

class LocalPlayerInfomation;

// The seats of a party game and their rules. It keeps nothing itself: each choice goes straight into PartySlots.
class PlayerSettingManager : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlayerSettingManager, QString, gameName);
  STATE(PlayerSettingManager, QVariantList, seats);  // as PartySeats::Shown gives them, with `points`: his start score
  STATE(PlayerSettingManager, bool, isTeams);        // of two seats each
  STATE(PlayerSettingManager, int, selected);
  STATE(PlayerSettingManager, bool, hasInAndOut);
  STATE(PlayerSettingManager, bool, hasOut);
  STATE(PlayerSettingManager, bool, hasMarks);  // the engine ignores them: for developers only
  STATE(PlayerSettingManager, int, maxHandicap);
  STATE(PlayerSettingManager, bool, areRulesOpen);
  STATE(PlayerSettingManager, bool, isTyping);
  STATE(PlayerSettingManager, QUrl, strip);           // of those who are signed in; empty without a login service
  STATE(PlayerSettingManager, QVariantList, seated);  // the slot of each seat's player, -1 for a guest
  STATE(PlayerSettingManager, bool, isAnybodySignedIn);

  // Of the selected seat.
  STATE(PlayerSettingManager, int, inRule);
  STATE(PlayerSettingManager, int, outRule);
  STATE(PlayerSettingManager, int, handicap);
  STATE(PlayerSettingManager, QVariantList, marks);

public:
  Q_INVOKABLE void OnPartyPlayerSelected(int seat);
  Q_INVOKABLE void OnLogonPlayerSelected(int slot);  // onto the selected seat; off it, if he sits there

  Q_INVOKABLE void SetInRule(int rule);
  Q_INVOKABLE void SetOutRule(int rule);
  Q_INVOKABLE void SetHandicap(int points);
  Q_INVOKABLE void StepHandicap(int by);
  Q_INVOKABLE void PressMark(int index);
  Q_INVOKABLE void ResetGameSettingView();  // open in and out for all

  Q_INVOKABLE void OnNextClick();  // with the rules open, these two lead back to the seats
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override;
  void Start() override;

private:
  LocalPlayerInfomation& Rules() const;
  bool CloseRules();
  void Refresh();
};
