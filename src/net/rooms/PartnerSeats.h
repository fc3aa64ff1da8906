#pragma once
#include <QMap>
#include <QString>

// Who sits where in a local game that partners join from their own phones, however late they answer. It knows no messages, room
// or timers: those are RoomController's.
class PartnerSeats {
public:
  static bool IsPartner(qint64 uid);
  static int FreeSeatFrom(int seat);  // the first one without a name, in a circle; -1 if there is none
  static void FreeSeat(int seat);     // it is a guest's again

  void Invite(qint64 uid, int seat, bool isSent);
  QList<std::pair<qint64, int>> TakeUnsent();  // whose invitations wait for a room, and to which seats; they wait no longer
  void Accept(qint64 uid);
  void Forget() { invitations.clear(); }

  // Who has left frees his seat, who has come takes one, and who has lost his takes another. False if there is none for him.
  bool Follow(const QList<qint64>& before, const QList<qint64>& members);

private:
  struct Invitation {
    int seat = 0;        // that he was asked for
    QString nameBefore;  // who sat there
    bool isSent = true;
    bool isAccepted = false;  // who comes without that has read a seat's code
  };

  int SeatFor(qint64 uid, int seat) const;

  QMap<qint64, Invitation> invitations;  // by partners
};
