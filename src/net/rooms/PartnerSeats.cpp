/*
 * Seats the partners of a local game as the server's member list changes. The seats themselves are
 * in UserMGR; kept here is what was asked of whom. An invitation is noted by Invite, handed out by
 * TakeUnsent if it had to wait for a room, marked by Accept, and used up by Follow when he comes.
 */
#include "net/rooms/PartnerSeats.h"
#include "game/framework/GameMGR.h"
#include "players/UserMGR.h"

namespace {

UserMGR& Users() { return *UserMGR::Inst(); }
int SeatCount() { return GameMGR::Inst()->getGameParam().PlayerCount(); }

// His phone has lost its link, or is off.
bool IsAway(qint64 uid) {
  const UserPtr partner = Users().GetPartnerByUid(uid);
  return partner && !partner->isOnline;
}

}  // namespace

bool PartnerSeats::IsPartner(qint64 uid) { return uid > 0 && uid != Users().mainUser()->uid; }

int PartnerSeats::FreeSeatFrom(int seat) {
  for (int step = 0; step < SeatCount(); ++step) {
    // The circle closes at the player count: from seat 2 of 4 it tries 2, 3, 0, 1.
    const int next = (seat + step) % SeatCount();
    const UserPtr user = Users().GetPlayUser(next);
    if (user && user->uid < 0 && !user->isAI && user->nickName() == UserInfo::GuestName(user->uid)) return next;
  }
  return -1;
}

void PartnerSeats::FreeSeat(int seat) {
  // Guests have the uids from -1 downwards. Seat 2 tries -3 first and goes on in a circle until it
  // finds one that no local user has, so that no guest sits here twice.
  constexpr int guests = UserInfo::MAX_LOCAL_USER;
  for (int guest = 0; guest < guests; ++guest)
    if (const qint64 uid = -1 - (seat + guest) % guests; !Users().GetLocalUserByUID(uid))
      return void(Users().SetPlayUser(seat, uid, false));
}

void PartnerSeats::Invite(qint64 uid, int seat, bool isSent) {
  Invitation& invitation = invitations[uid];
  invitation.seat = seat;
  invitation.nameBefore = Users().GetPlayUser(seat)->nickName();
  invitation.isSent = isSent;
}

QList<std::pair<qint64, int>> PartnerSeats::TakeUnsent() {
  QList<std::pair<qint64, int>> unsent;
  for (auto [uid, invitation] : invitations.asKeyValueRange())
    if (!std::exchange(invitation.isSent, true)) unsent.emplaceBack(uid, invitation.seat);
  return unsent;
}

void PartnerSeats::Accept(qint64 uid) { invitations[uid].isAccepted = true; }

// In three rounds, as who comes later may take the seat of one who came before him.
bool PartnerSeats::Follow(const QList<qint64>& before, const QList<qint64>& members) {
  // Who is merely offline keeps his seat, though the server no longer lists him.
  for (const qint64 uid : before)
    if (const int seat = Users().FindPlayUserByUid(uid); seat >= 0 && IsPartner(uid) && !members.contains(uid) && !IsAway(uid))
      FreeSeat(seat);
  for (int seat = 0; seat < std::min<int>(members.size(), SeatCount()); ++seat) {
    const qint64 uid = members[seat];
    if (!IsPartner(uid) || before.contains(uid)) continue;
    if (Users().FindPlayUserByUid(uid) < 0) Users().SetPlayUser(SeatFor(uid, seat), uid, false);
    invitations.remove(uid);
  }
  // Here come those whose seat a newcomer has just taken, and newcomers who found none.
  for (const qint64 uid : members)
    if (IsPartner(uid) && Users().FindPlayUserByUid(uid) < 0 && !Users().SetPlayUser(FreeSeatFrom(0), uid, false)) return false;
  return true;
}

// The seat that he was asked for, or whose code he has read. Who has come there since stays; a robot only while another is free.
int PartnerSeats::SeatFor(qint64 uid, int seat) const {
  // Without an invitation this is an empty one, not accepted, so his place in the server's list
  // counts. With one, the name shows whether somebody else has sat down there since.
  const Invitation invitation = invitations.value(uid);
  const int meant = invitation.isAccepted ? invitation.seat : seat;
  const UserPtr sits = Users().GetPlayUser(meant);
  const bool isHis = invitation.isAccepted ? sits->nickName() == invitation.nameBefore : sits->uid < 0;
  if (isHis && !sits->isAI) return meant;
  const int free = FreeSeatFrom(seat);
  return free < 0 && isHis ? meant : free;
}
