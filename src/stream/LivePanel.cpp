/*
 * Runs the live pictures of a room from sign-in to sign-out. Each tick takes the newest bytes out
 * of the seats, has them decoded and the own camera picture encoded on a worker thread, then sends
 * and shows the results back on the panel's thread. Member lists arrive independently of the ticks
 * and change who sits where, so a result is matched to its seat by nickname before it is shown.
 */
#include "stream/LivePanel.h"
#include "shell/GlobalData.h"
#include "stream/CameraConsent.h"
#include "stream/LivePictures.h"

namespace {

// All in seconds.
constexpr double tickSeconds = 1.0 / 16;
constexpr double beforeFirstList = 1;
constexpr double betweenLists = 30;
constexpr double beforeAskingAgain = 3;
constexpr double beforeNoSignal = 3;
constexpr double beforeRedName = 1;  // each list brings a moment of relay mode
constexpr double buttonsStay = 4;

}  // namespace

LivePanel::LivePanel() {
  coder.setMaxThreadCount(1);
  for (int index = 0; index < seatCount; ++index) {
    LiveSeat* seat = Seat(index);
    seat->setObjectName(QString("live") + QChar('A' + index));
    // A seat is a member of the panel. Without this the QML engine could take one returned by
    // Seat() for its own and delete it.
    QQmlEngine::setObjectOwnership(seat, QQmlEngine::CppOwnership);
    connect(seat, &LiveSeat::tapped, this, [=, this] { Choose(seat->isChosen ? nullptr : seat); });
    connect(seat, &LiveSeat::upReverseAsked, this, [=, this] {
      seat->isUpsideDown = !seat->isUpsideDown;
      // Choosing the seat again starts the time anew for which its buttons stay.
      Choose(seat);
    });
    connect(seat, &LiveSeat::leftReverseAsked, this, [=, this] {
      seat->isMirrored = !seat->isMirrored;
      Choose(seat);
    });
  }
}

// The thread pool is the last member and so the first to be destroyed. Its destructor waits for a
// running job, which therefore can't outlive the panel it reports to.
LivePanel::~LivePanel() {
  if (IsWorking() && CameraConsent::Inst()) CameraConsent::Inst()->Withdraw();
}

bool LivePanel::SignIn(const QString& room, const QString& nickname) {
  // This comes before the settings are read, so an earlier sign-in ends even if the new one fails.
  SignOut();
  const auto settings = LiveStream::Settings::Read();
  if (!settings) return false;
  qInfo().noquote() << "Login Live Room :" << room + '-' + nickname;
  // Refuses a name made of marks alone, and the own name under other marks: for "@42", "$42" is
  // refused too. NameOf decides about the rest.
  lsc = std::make_unique<LiveStream::Client>(*settings, room, nickname, [=, this](const QString& other) {
    const QString bare = LivePictures::WithoutMarks(other);
    return !bare.isEmpty() && bare != LivePictures::WithoutMarks(nickname) && NameOf(other);
  });
  connect(lsc.get(), &LiveStream::Client::RoomTabletData, this, &LivePanel::Reseat);
  connect(lsc.get(), &LiveStream::Client::ImageBitData, this, [this](const QString& sender, const QByteArray& jpeg) {
    // Only the latest bytes are kept. A picture that arrives before the last one was taken by a
    // tick replaces it without being decoded.
    if (const auto seat = std::ranges::find(seats, sender, &Occupant::nickname); seat != seats.end()) seat->newest = jpeg;
  });
  realTime.emplace();
  Occupy(seats[0], nickname);
  OnSeated();

  CallEvery("RunWork", tickSeconds, [this] { RunWork(); });
  CallLater("GetUserList", beforeFirstList, [this] { OnClickGetUserList(); });
  // Only the camera waits for a yes; the others' pictures are received whatever the answer is.
  if (WebCameraProvider::Count() > 0)
    CameraConsent::Inst()->Ask(Bound([this] { camera.Start({.FrontFacing = true, .side = LivePictures::PSPS}); }));
  return true;
}

void LivePanel::SignOut() {
  if (!IsWorking()) return;
  for (const char* name : {"RunWork", "GetUserList", "HideButtons"}) CancelCall(name);
  if (CameraConsent::Inst()) CameraConsent::Inst()->Withdraw();
  camera.Stop();
  // The client goes before OnSeated is called, so that IsWorking() is already false there.
  lsc.reset();
  realTime.reset();
  for (Occupant& seat : seats) Occupy(seat, {});
  OnSeated();
}

// ---- Who sits where.

void LivePanel::OnClickGetUserList() {
  if (!IsWorking()) return;
  lsc->GetUserList();
  CancelCall("GetUserList");
  // This repeats every three seconds until a list arrives; Reseat then puts the thirty-second wait
  // in its place.
  CallLater("GetUserList", beforeAskingAgain, [this] { OnClickGetUserList(); });
}

void LivePanel::Reseat() {
  CancelCall("GetUserList");
  CallLater("GetUserList", betweenLists, [this] { OnClickGetUserList(); });

  const std::vector<LiveStream::Member>& members = lsc->RoomTablet();
  const std::span others = std::span(seats).subspan(1);
  // Those who left are removed first, so that the search for a free seat below can't fail: the
  // client keeps at most three others, each once, and there are three seats for them. Whoever
  // stays keeps his seat.
  for (Occupant& seat : others)
    if (std::ranges::count(members, seat.nickname, &LiveStream::Member::nickname) == 0) Occupy(seat, {});
  for (const LiveStream::Member& member : members)
    if (std::ranges::count(others, member.nickname, &Occupant::nickname) == 0)
      Occupy(*std::ranges::find(others, QString(), &Occupant::nickname), member.nickname);
  OnSeated();
}

// Nothing is left of who sat there before.
void LivePanel::Occupy(Occupant& seat, const QString& nickname) {
  seat.nickname = nickname;
  seat.newest.clear();
  // Counting from now gives a newcomer three seconds before his seat reports no signal.
  seat.lastPicture = Clock::Now();
  LiveSeat& shown = seat.shown;
  shown.name = nickname.isEmpty() ? QString() : NameOf(nickname).value_or(QString());
  shown.pictureSize = QString();
  for (const auto clear : {&LiveSeat::set_noSignal, &LiveSeat::set_isRelayed, &LiveSeat::set_isChosen,
                           &LiveSeat::set_isUpsideDown, &LiveSeat::set_isMirrored})
    (shown.*clear)(false);
  shown.Show({});
}

void LivePanel::Choose(const LiveSeat* chosen) {
  for (Occupant& seat : seats) seat.shown.isChosen = &seat.shown == chosen;
  CancelCall("HideButtons");
  if (chosen) CallLater("HideButtons", buttonsStay, [this] { Choose(nullptr); });
}

// ---- A tick.

void LivePanel::RunWork() {
  // The flag is cleared when the result is back on this thread. Skipping the ticks in between
  // lowers the picture rate on a slow device, where a queue would add delay.
  if (!IsWorking() || std::exchange(isBusy, true)) return;
  Shots shots;
  // The bytes are moved out, so a seat without a new picture yields an empty shot and keeps
  // showing the last one.
  for (int index = 0; index < seatCount; ++index) shots[index] = {seats[index].nickname, std::exchange(seats[index].newest, {})};
  const bool isWatched = !lsc->RoomTablet().empty();
  // The job works on copies and touches neither seats nor client. If the client is gone by the
  // time the job ends, the result is dropped, but isBusy is still cleared.
  coder.start([this, shots, isWatched, frame = camera.Newest(), client = QPointer(lsc.get())]() mutable {
    Develop(shots, frame, isWatched);
    QMetaObject::invokeMethod(this, [=, this] {
      isBusy = false;
      if (client) SendAndShow(shots);
    });
  });
}

void LivePanel::Develop(Shots& shots, const WebCameraProvider::Frame& frame, bool isWatched) {
  for (Shot& shot : shots)
    if (!shot.jpeg.isEmpty()) shot.picture = LivePictures::Decode(shot.jpeg, shot.nickname);
  Shot& own = shots[0];
  if (frame) own.picture = LivePictures::Reduce(frame());
  if (own.picture.isNull()) return;
  // This comes before the mirroring below, which is for the own screen alone.
  if (isWatched) own.jpeg = LivePictures::Encode(own.picture, own.nickname);
  if (own.nickname.contains('@')) own.picture.mirror(true, false);  // as that phone's own camera app shows it
}

void LivePanel::SendAndShow(const Shots& shots) {
  const double now = Clock::Now();
  lsc->SendImageBit(shots[0].jpeg);
  // The time moves on with each tick that has nothing to send or needs no relay. Relaying that
  // ends after 0.4 s therefore never marks the name; it has to last more than a second.
  if (shots[0].jpeg.isEmpty() || !lsc->ServerImage()) lastWithoutRelay = now;
  seats[0].shown.isRelayed = now - lastWithoutRelay > beforeRedName;

  for (int index = 0; index < seatCount; ++index) {
    Occupant& seat = seats[index];
    const Shot& shot = shots[index];
    // A list may have given the seat to somebody else while the job ran, and he must not appear
    // with the earlier picture.
    if (seat.nickname.isEmpty() || seat.nickname != shot.nickname) continue;
    if (!shot.picture.isNull()) {
      seat.lastPicture = now;
      seat.shown.Show(shot.picture);
      seat.shown.pictureSize = GlobalData::Get().IsDeveloper() ? QString("%1 K").arg(shot.jpeg.size() / 1024) : QString();
    }
    // The own camera is judged by this tick alone, while the others may be silent for up to three
    // seconds.
    seat.shown.noSignal = index == 0 ? shot.picture.isNull() : now - seat.lastPicture >= beforeNoSignal;
  }
}
