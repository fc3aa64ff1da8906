/*
 * Fills the panel with the main user's name, photo and own code, and acts on codes that the camera
 * sees. Start launches Scan when a picture arrives and no scan is running. Scan decodes on a
 * thread, passes a found text to OnScanned and then rests. A seat or partner code goes to its
 * controller, whose CodeAccepted is passed on as finished. A board code, or a code read while not
 * signed in, emits finished at once.
 */
#include "lobby/codes/QRCodeCamera.h"
#include <future>
#include "account/AccountTools.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/media/QRCodeHelper.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "lobby/codes/QRCodes.h"
#include "net/QvNetworkController.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/BoardsController.h"
#include "net/partners/PartnerController.h"
#include "net/rooms/JoinRoomController.h"
#include "players/UserMGR.h"
#include "shell/dialogs/MessageBox.h"

namespace {

// All in seconds.
constexpr double betweenPictures = 0.2;
constexpr double betweenLooksAtReader = 0.03;
constexpr double restAfterCode = 5;

}  // namespace

void QRCodeCamera::Wake() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  name = user.nickName();
  if (!AccountTools::IsIdentityAddress(user.email)) email = user.email;  // it would tell the password
  photo = user.ShownPhoto();
  ownCode = QRCodes::Partner{user.uid, user.email}.Text();
}

void QRCodeCamera::Start() {
  connect(PartnerController::Inst(), &PartnerController::CodeAccepted, this, &QRCodeCamera::finished);
  connect(JoinRoomController::Inst(), &JoinRoomController::CodeAccepted, this, &QRCodeCamera::finished);
  const auto scanWhileSeeing = [this] {
    // Pictures keep changing while a scan runs, and one loop is enough. Scan ends by itself when
    // the picture is null, and the next picture starts it again.
    if (!camera->Picture().isNull() && !IsRunning("Scan")) StartSteps("Scan", Scan());
  };
  connect(camera, &Camera::pictureChanged, this, scanWhileSeeing);
  scanWhileSeeing();
}

Steps QRCodeCamera::Scan() {
  while (!camera->Picture().isNull()) {
    // The thread gets its own copy of the picture, so the camera may change its own meanwhile.
    std::future<QString> reading = std::async(std::launch::async, QRCodeHelper::Decode, camera->Picture());
    if (Clock::IsSimulated()) reading.wait();  // that clock wouldn't wait for a thread
    do co_await Seconds{betweenLooksAtReader};
    while (reading.wait_for(std::chrono::seconds(0)) != std::future_status::ready);

    const QString text = reading.get();
    isResting = !text.isEmpty();
    if (isResting) OnScanned(text);
    // With no code this is a single step of 0.2 s. After a code it counts 5 s down in such steps,
    // and an open message box sets the count back to 5.
    for (double left = isResting ? restAfterCode : betweenPictures; left > 0; left -= betweenPictures) {
      co_await Seconds{betweenPictures};
      if (isResting && MessageBox::OnScreen()) left = restAfterCode;  // a refusal is read first, or the next would wait behind it
    }
    isResting = false;
  }
}

void QRCodeCamera::OnScanned(const QString& text) {
  const auto code = QRCodes::Read(text);
  // A text of no known kind gives no sound and no message, yet Scan rests after it too.
  if (std::holds_alternative<std::monostate>(code)) return;
  if (!QvNetworkController::IsSignedIn()) {
    AwaitedAnswers::WarnNotSignedIn();
    return emit finished();
  }
  GlobalPlaySoundsSystem::PlaySubmitAudio();
  Device::Vibrate();
  if (const auto* seat = std::get_if<QRCodes::Seat>(&code))
    JoinRoomController::Inst()->DoJoinRoomByQRcode(seat->inviterUid, seat->roomId, seat->index);
  if (const auto* partner = std::get_if<QRCodes::Partner>(&code))
    PartnerController::DoAddPartnerByQRCode(partner->uid, partner->email);
  if (const auto* board = std::get_if<QRCodes::Board>(&code)) {
    BoardsController::DoAddVydProduct(board->device, board->serial, board->vendor);
    emit finished();
  }
}
