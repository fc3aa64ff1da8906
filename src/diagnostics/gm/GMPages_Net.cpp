/*
 * Fills the network page of the testers' tools with controls that pick a server and sign in, send
 * real requests, and play server replies that never crossed the network. A made-up reply is handed
 * by Reply straight to OnRPCEvent of the row it belongs to, with the main user's uid filled in
 * where the row needs it. ListControls adds the three blocks in the order in which they stand on
 * the page. The lambdas run at the press, so they read the text fields as they are then.
 */
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "diagnostics/gm/GMPages.h"
#include "diagnostics/gm/GMPanel.h"
#include "engine/Random.h"
#include "game/framework/GameMGR.h"
#include "net/QvNetworkController.h"
#include "net/messages/AccountRows.h"
#include "net/messages/BoardsController.h"
#include "net/messages/NetEventBase.h"
#include "net/rooms/OnlineGames.h"
#include "net/rooms/RoomRows.h"
#include "net/servers/ServerStatus.h"
#include "net/styles/StyleController.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/GameTypeList.h"

namespace {

// The label of the photo button repeats photoUid, so the two must change together.
constexpr qint64 otherUid = 100, inviterUid = 21, photoUid = 214, photoId = 166;
constexpr auto testRoom = "test_room";

qint64 MainUid() { return UserMGR::Inst()->mainUser()->uid; }

// The body comes by value, so rs is added to a copy. It is written last and replaces an rs that a
// caller might have put in.
void Reply(const NetRow& row, QJsonObject body) {
  body["rs"] = 0;
  NetEventBase::Of(row).OnRPCEvent(body);
}

void Test_online_S2C() {
  // The number in select is the enum's value plus one, here and in the invitation, so both must
  // change if the count from one does.
  Reply(Rows::updateRoomInfo, {{"roomId", testRoom},
                               {"gameType", 1},
                               {"select", int(GAME_TYPE::ZEROONE_501) + 1},
                               {"playerAmount", 2},
                               {"owner", MainUid()},
                               {"uids", QJsonArray{MainUid(), otherUid}}});
}

void TestToss(bool bFlip) { Reply(Rows::tossOfCoin, {{"uids", QJsonArray{MainUid(), otherUid}}, {"coin", bFlip ? 0 : 1}}); }

void TestRequestInvite() {
  const auto games = OnlineGame::Offered();
  GMPanel::Inst()->Hide();  // it would cover the invitation
  Reply(Rows::joinRoomRequest, {{"inviter", inviterUid},
                                {"nickName", "Tester"},
                                {"roomId", testRoom},
                                {"gameType", 1},
                                {"select", int(games[Random::Below(int(games.size()))].type) + 1}});
}

}  // namespace

void GMNetPage::ListControls() {
  ListServers();
  ListRequests();
  ListReplies();
}

void GMNetPage::ListServers() {
  Group("Game server", 1);
  ServerStatus* servers = ServerStatus::Inst();
  // The setter is told no new value. It passes on the opposite of the flag it finds, so
  // isDevelpoerMode alone decides what the switch shows.
  Switch(
      "DoShowServerSelector", "Chosen by hand only", [servers] { return servers->isDevelpoerMode; },
      [servers] {
        GMPanel::Inst()->Hide();  // it would cover the list
        servers->DoShowServerSelector(!servers->isDevelpoerMode);
      });

  Group("Login server", 2);
  QvNetworkController* network = QvNetworkController::Inst();
  Field("txt_LoginServer_IP", "Address");
  Field("txt_loginServer_Port", "Port");
  Field("txt_Login_Account", "Account");
  Secret("txt_Login_Password", "Password");
  // Despite its name this only fills the two fields and opens no connection. The pointer network
  // is copied into the lambda, as the local variable is gone by the time of the press.
  Button("ConnectLoginServer", "Stored address", [=, this] {
    SetText("txt_LoginServer_IP", network->serverInfo.loginServerIP);
    SetText("txt_loginServer_Port", QString::number(network->serverInfo.loginServerPort));
  });
  Button("Login", "Sign in", [=, this] { network->Login(Text("txt_Login_Account"), Text("txt_Login_Password")); });
}

void GMNetPage::ListRequests() {
  Group("Requests", 3);
  Field("styleName", "Style", "Default");
  Button("TestEffect", "As effect",
         [this] { StyleController::Inst()->DoStyle(AssetContentType::Player_Effect, Text("styleName")); });
  Button("TestTheme", "As theme",
         [this] { StyleController::Inst()->DoStyle(AssetContentType::Player_Theme, Text("styleName")); });

  Group("", 2);
  Field("serialNumberPart", "End of the serial");
  Button("TestAddVydProduct", "Add board", [this] {
    // The serial is put together from three parts: for uid 21 and the typed end 07 it is
    // A00002107.
    BoardsController::DoAddVydProduct("Tern", "A0000" + QString::number(MainUid()) + Text("serialNumberPart"), "Default");
  });
  Button("TestGetVydProducts", "List boards", [] { NetEventBase::Of(Rows::getVydProducts).SendC2S({{"uid", MainUid()}}); });
  // Listening begins with the page and not with the press, so the listener is in place before the
  // button's first request goes out.
  NetEventBase::Of(Rows::getVydProducts).Listen(this, [](const QJsonObject& reply) {
    GMToolController::ShowLog(QJsonDocument(reply).toJson(QJsonDocument::Compact));
  });
  Button("TestDownloadPhoto", "Photo of 214",
         [this] { ShowTestPhoto(UserPhotos::Inst()->GetOrDownloadUserPhoto(photoUid, photoId)); });
  // A photo that must be downloaded first arrives through this signal. The check of the uid keeps
  // other players' photos off the page.
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, [this](qint64 uid) {
    if (uid == photoUid) ShowTestPhoto(UserPhotos::Inst()->HeldPhoto(uid));
  });
}

void GMNetPage::ShowTestPhoto(const QByteArray& jpeg) {
  // Empty data means that there is no photo yet, and the picture on view stays.
  if (jpeg.isEmpty()) return;
  // The old picture lives on in shown until the method returns, so it is still there when testImg
  // changes to the new address.
  const HeldPicture shown = std::exchange(photo, HeldPicture(jpeg));
  testImg = photo.Url();
}

// From left to right they play the start of an online game.
void GMNetPage::ListReplies() {
  Group("Made-up replies", 3);
  Button("TestRequestInvite", "Invitation", TestRequestInvite);
  Button("TestOnline_DoUpdateRoomInfoFor2PPlayer", "Online room", Test_online_S2C);
  Button("TestToss", "Toss: flip", [] { TestToss(true); });
  Button("TestToss_NoFlip", "Toss: no flip", [] { TestToss(false); });
  Button("TestStartGame", "Start", [] {
    // The other player comes first here, while the room and the toss name the main user first.
    Reply(Rows::gameStart_ZizOrav, {{"uids", QJsonArray{otherUid, MainUid()}}, {"round", 20}});
  });

  Group("", 4);
  Field("uid", "Uid", QString::number(otherUid));
  Field("hitIndex", "Index", "0");
  Field("keyCode", "Key", KeyMapMGR::KeyCodeOfName("T20"));
  Button("TestShoot", "Dart", [this] {
    // Uid and index that are no numbers become 0. The room is taken from the running game's
    // parameters at the press, so the dart names that room even if it isn't test_room.
    Reply(Rows::shoot, {{"uid", Text("uid").toLongLong()},
                        {"roomId", GameMGR::Inst()->getGameParam().gameRoomID},
                        {"hitIndex", Text("hitIndex").toInt()},
                        {"keyCode", Text("keyCode")}});
  });
}
