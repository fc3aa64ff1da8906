#pragma once
#include <QImage>
#include "engine/Script.h"
#include "game/framework/robots/AIControllerUIHelper.h"

class UserInfo;

// The seats of a local game: who sits where, under which name, and the way to the rules. One seat is always selected; a
// partner or a robot goes to that one.
class GamePlayerSettingController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(AIControllerUIHelper*, aiHelper) = nullptr;
  STATE(GamePlayerSettingController, QString, gameName);
  STATE(GamePlayerSettingController, QString, rules);
  STATE(GamePlayerSettingController, bool, isTeams);
  STATE(GamePlayerSettingController, bool, isMatch);
  STATE(GamePlayerSettingController, bool, isBasketball);
  STATE(GamePlayerSettingController, bool, isStandalone);  // characters stand in for the partners
  STATE(GamePlayerSettingController, bool, hasGameSetting);
  STATE(GamePlayerSettingController, QVariantList, seats);     // as Seats::Shown gives them
  STATE(GamePlayerSettingController, QVariantList, partners);  // likewise; the main user first
  STATE(GamePlayerSettingController, bool, hasOwnCard);        // who is signed in has no seat yet
  STATE(GamePlayerSettingController, int, selectedPlayerIndex);
  STATE(GamePlayerSettingController, bool, isPartnerListOpen);
  STATE(GamePlayerSettingController, QString, roomName);       // empty while the server has no room for this game
  STATE(GamePlayerSettingController, QStringList, seatCodes);  // empty for one that no partner can take
  STATE(GamePlayerSettingController, bool, showsSeatCode);     // the selected seat's, in the lamp
  STATE(GamePlayerSettingController, bool, isWaiting);         // for the server, after Next

public:
  Q_INVOKABLE void OnPartyPlayerSelected(int seat);  // by a finger, which also takes a robot off it
  Q_INVOKABLE void ChangeGuestName(int seat, const QString& name);
  Q_INVOKABLE void OnNameTyped(int seat);  // a character or a robot then goes to the next seat
  Q_INVOKABLE void DoJoinGame(int partyIndex);
  Q_INVOKABLE void DoShowBigQRCode(int seat);
  Q_INVOKABLE void AssignToUserInfo(int seat, const QImage& photo);  // only to a guest
  Q_INVOKABLE void OpenGameSetting();
  Q_INVOKABLE void OnNextClick();
  Q_INVOKABLE void DoBackClick();

protected:
  void Start() override;

private:
  void DoOK();
  void UpdateLocalUserUI();
  void ShowPartnerList();
  void ShowRoom();
  void FollowServer();
  bool Invite(const UserInfo& user, int seat);
  void SetHighlight(int seat);
  void GoNextSelect();
  void GoOn();

  bool isSeatChosen = false;  // by a finger: until then a robot takes the last free seat
};
