/*
 * Ties a live room to the online game, signing in when it begins and out when it ends or its
 * screen goes. The uid inside a nickname leads back to the player, which decides both who is
 * admitted and at whose score a seat appears. Each seating lays out all sides anew.
 */
#include "stream/LiveStreamClient.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "game/framework/GameBase.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "net/rooms/GameRelay.h"
#include "players/UserMGR.h"
#include "stream/LivePictures.h"

static QString OwnNickname() {
  const QString model = Device::Facts().model;
  QString nickname = QString::number(UserMGR::Inst()->mainUser()->uid);
  if (model.contains("iPhone") || model.contains("iPad")) nickname.prepend('@');
  // This mark is added last because it must stand first: with both, uid 42 becomes "$@42".
  if (DemoDeviceMGR::isVydX()) nickname.prepend('$');
  return nickname;
}

// In throwing order; -1 for who isn't in the game.
static int PlayerIndexOf(const QString& nickname) {
  const QString digits = LivePictures::WithoutMarks(nickname);
  const qint64 uid = digits.toLongLong();
  // The number must read back unchanged, so "042" and "42x" both give -1.
  return digits == QString::number(uid) ? GameMGR::Inst()->getPlayerIndexByUid(uid) : -1;
}

void LiveStreamClient::Wake() {
  const GameRelay* room = GameRelay::Inst();
  connect(room, &GameRelay::Began, this, &LiveStreamClient::DoWork);
  connect(room, &GameRelay::AllEntered, this, &LiveStreamClient::OnClickGetUserList);  // the first may have lacked a slow phone
  connect(room, &GameRelay::Over, this, &LiveStreamClient::StopWork);
  connect(&App::Get(), &App::Quitting, this, &LiveStreamClient::StopWork);
}

void LiveStreamClient::DoWork() {
  StopWork();
  if (!LiveStream::Settings::Read()) return;
  GameMGR& manager = *GameMGR::Inst();
  screen = manager.GetCurGame()->Screen();
  connect(screen, &QObject::destroyed, this, &LiveStreamClient::StopWork);
  SignIn(manager.getGameParam().gameRoomID, OwnNickname());
}

void LiveStreamClient::StopWork() {
  // Signing out needs the screen still set, because it leads to SetImageInitPos, which then takes
  // the pictures off every side.
  SignOut();
  if (screen) screen->disconnect(this);
  screen.clear();
}

// Online nobody plays in teams, so each player is a side.
void LiveStreamClient::SetImageInitPos() {
  if (!screen) return;
  std::array<LiveSeat*, GameScreenState::maxSides> ofSide = {};
  // Counting down lets the lowest seat win if two belong to the same player, so the own seat goes
  // before the others.
  for (int seat = seatCount - 1; seat >= 0 && IsWorking(); --seat)
    if (const int side = PlayerIndexOf(NicknameAt(seat)); side >= 0 && side < std::ssize(ofSide)) ofSide[side] = Seat(seat);
  for (int side = 0; side < std::ssize(ofSide); ++side) screen->Side(side).SetLive(ofSide[side]);
}

std::optional<QString> LiveStreamClient::NameOf(const QString& nickname) const {
  const GamePlayer* player = GameMGR::Inst()->getOrderPlayer(PlayerIndexOf(nickname));
  return player ? std::optional(player->name()) : std::nullopt;
}
