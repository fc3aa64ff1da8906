/*
 * Runs the start as a chain of steps that wait without blocking. Normally the film, the location
 * check and the sign-in follow each other; with a light ring in use, its effect and a fixed pause
 * replace the first two. The waits for the film to load, for location and for the server each have
 * a limit, so none can hold up the start for good.
 */
#include "shell/startup/Start2Controller.h"
#include "engine/Device.h"
#include "shell/BoardDriver.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "ui/Texts.h"

namespace {
constexpr double lightRingSeconds = 6;
constexpr double introPrepareLimit = 3;
constexpr double pauseAfterIntro = 1;
constexpr int locationChecks = 20;
constexpr double locationCheckInterval = 0.5;
constexpr double connectionLimit = 10;
constexpr double pauseAfterConnecting = 2;

}  // namespace

void Start2Controller::Wake() { isIntro = true; }

void Start2Controller::Start() {
  Device::KeepAwake(true);
  SceneChanger::ApplyStoredSoundSwitches();
  StartSteps("StartUp", Service<ShellLightRing>::Get().IsInUse() ? StartWithLightRing() : StartUp());
}

Steps Start2Controller::StartWithLightRing() {
  isIntro = false;
  Service<ShellLightRing>::Get().PlayStartAPPEffect();
  co_await Seconds{lightRingSeconds};
  co_await SignIn(0);
}

Steps Start2Controller::StartUp() {
  co_await PlayIntro();
  co_await WaitForLocation();
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(0);
  co_await SignIn(pauseAfterConnecting);
}

Steps Start2Controller::PlayIntro() {
  // A failure and the time limit set the same flag. If the limit runs out while the film plays,
  // nothing changes, as the flag is no longer read by then.
  const auto giveUp = [this] { isIntroGivenUp = true; };
  connect(player, &VideoPlayer::Failed, this, giveUp);
  CallLater("GiveUpIntro", introPrepareLimit, giveUp);
  player->Prepare();
  co_await Until([this] { return isIntroGivenUp || player->IsPrepared(); });

  if (!isIntroGivenUp) {
    player->SetVolume(Service<ShellSounds>::Get().EffectVolume());
    player->Play();
    co_await Seconds{player->Length()};
  }
  player->Stop();
  isIntro = false;
}

Steps Start2Controller::WaitForLocation() {
  // Read before the pause, and only an answer equal to false brings the box. The loop below waits
  // for one equal to true.
  const bool bWillToSetting = BoardDriver::IsLocationOn() == false;
  co_await Seconds{pauseAfterIntro};
  if (bWillToSetting) gotoGPSSetting();

  // At most 20 checks, 0.5 seconds apart, so 10 seconds in all; then the start goes on even
  // without location.
  for (int count = 0; count < locationChecks && BoardDriver::IsLocationOn() != true; ++count)
    co_await Seconds{locationCheckInterval};
  // The question goes when the wait ends, answered or not.
  MessageBox::Remove(msgBox);
}

void Start2Controller::gotoGPSSetting() {
  msgBox =
      MessageBox::ShowConfirmEx(LocalizationHelper::Text(Texts::locationOff), LocalizationHelper::Text(Texts::locationNeeded),
                                LocalizationHelper::Text(Texts::ok), {}, true);
  msgBox->OnResult(this, [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::CONFIRM) BoardDriver::OpenLocationSettings();
  });
}

Steps Start2Controller::SignIn(double pause) {
  using Server = Service<ShellSignIn>;
  if (!Server::Get().HasServer()) co_return Server::Get().StartWithoutServer();

  // In developer mode no connection is begun here, but the wait below still applies.
  if (!Server::Get().IsDeveloperMode()) Server::Get().DoAutoConnectServer();
  // The call does nothing: it serves as a clock, and IsRunning turns false when its 10 seconds are
  // over.
  CallLater("ConnectionLimit", connectionLimit, [] {});
  co_await Until(
      [this] { return Server::Get().IsConnected() || Server::Get().HasFallenBack() || !IsRunning("ConnectionLimit"); });
  // A fallback or a timeout ends here, unless the connection stands after all.
  if (!Server::Get().IsConnected()) co_return Server::Get().StartWithoutServer();

  // 2 seconds after the film, none after the light ring.
  co_await Seconds{pause};
  Server::Get().CheckContent();
  // The login screen is only for when no automatic login could be started.
  if (!Server::Get().DoAutoLogin()) SceneChanger::ToLogin();
}
