#pragma once
#include <QThreadPool>
#include "engine/Clock.h"
#include "engine/Script.h"
#include "engine/media/WebCameraProvider.h"
#include "game/presentation/live/LiveSeat.h"
#include "stream/wire/Client.h"

// The live pictures of one room of the relay, in four seats; the first is one's own. Sixteen times a second the newest
// pictures are coded and decoded on another thread, and then all seats change at once.
class LivePanel : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")

public:
  static constexpr int seatCount = 4;

  LivePanel();
  ~LivePanel() override;

  bool IsWorking() const { return lsc != nullptr; }
  Q_INVOKABLE LiveSeat* Seat(int index) { return index >= 0 && index < seatCount ? &seats[index].shown : nullptr; }

  void RunWork();  // comes by itself; it does nothing while the last one is not through
  bool IsBusy() const { return isBusy; }

protected:
  bool SignIn(const QString& room, const QString& nickname);  // false without a relay
  void SignOut();
  void OnClickGetUserList();  // is repeated until it is answered

  const QString& NicknameAt(int seat) const { return seats[seat].nickname; }
  virtual std::optional<QString> NameOf(const QString& nickname) const = 0;  // none: he gets no seat, and no pictures
  virtual void OnSeated() {}

private:
  struct Occupant {
    QString nickname;  // empty: the seat is free
    QByteArray newest;
    double lastPicture = 0;
    LiveSeat shown;
  };
  struct Shot {
    QString nickname;
    QByteArray jpeg;
    QImage picture;
  };
  using Shots = std::array<Shot, seatCount>;

  void Occupy(Occupant& seat, const QString& nickname);
  void Reseat();
  void Choose(const LiveSeat* chosen);
  static void Develop(Shots& shots, const WebCameraProvider::Frame& frame, bool isWatched);
  void SendAndShow(const Shots& shots);

  std::unique_ptr<LiveStream::Client> lsc;
  std::optional<RealTimeHold> realTime;
  WebCameraProvider camera;
  std::array<Occupant, seatCount> seats;
  double lastWithoutRelay = 0;
  bool isBusy = false;
  QThreadPool coder;
};
