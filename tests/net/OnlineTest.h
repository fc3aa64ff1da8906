/*
 * Signs Ann in for the online tests and lets them play the server's part. Hand gives a body
 * straight to the event of a row, without a connection; HandDart and HandText build the bodies
 * that relay another player's key or text.
 */
#pragma once
#include "board/input/KeyMapMGR.h"
#include "net/messages/NetEventBase.h"
#include "net/rooms/RoomRows.h"
#include "pilot/PilotServer.h"
#include "pilot/lines/OnlineLines.h"
#include "pilot/lines/PeerLines.h"
#include "players/UserMGR.h"
#include "support/GameTest.h"

// Ann at home, signed in on the pilot's server, with a board.
class OnlineTest : public GameTest {
protected:
  OnlineTest() {
    SignInAsAnn();
    Play("until home ; board Tern ; server got");
  }

  static qint64 Ann() { return UserMGR::Inst()->mainUser()->uid; }
  static qint64 Uid(const QString& peer) { return ChoosePeer(peer).uid; }

  // As if the server had sent it.
  static void Hand(const NetRow& row, const QJsonObject& body) { NetEventBase::Of(row).OnRPCEvent(body); }
  static void HandDart(qint64 uid, const QString& name) {
    Hand(Rows::shoot, {{"uid", uid}, {"hitIndex", 0}, {"keyCode", KeyMapMGR::KeyCodeOfName(name)}});
  }
  static void HandText(qint64 uid, const QString& text) { Hand(Rows::pushMsgToRoomPlayers, {{"uid", uid}, {"msg", text}}); }

  // A copy of what the server holds at this moment, so ask again after each wait.
  static QJsonArray Results() { return PilotServer::Get().records.results; }
  void ToLobby() { Play("tap online ; until onlinePick ; wait 0.1 ; tap next ; until lobby ; wait 0.5"); }
  void ToSlots() { Play("tap play ; until chooseGame ; wait 0.1 ; tap next ; until playerSlots ; wait 0.5"); }
};
