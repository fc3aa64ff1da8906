/*
 * Runs the board test on its page: it takes each report from the board, lets SensorRun judge and
 * count it, and turns the result into colours, texts, sounds and log lines. Start registers the
 * object as listener and follows the link; a new connection, a change of mode or a finished run
 * begins a new run through ClearFraction. OnHit handles hits and keys, OnHitKey what is stuck.
 * Named delayed calls take away the last report, the stuck warning and the end banner.
 */
#include "diagnostics/boardtest/BluetoothDartTarget.h"
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BluetoothController.h"
#include "diagnostics/SignalText.h"
#include "diagnostics/gm/GMPanel.h"
#include "engine/bluetooth/BLEController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"
#include "ui/dartboard/BoardFace.h"

namespace {

using Verdict = SensorRun::Verdict;
using Sounds = GlobalPlaySoundsSystem;

// All in seconds.
constexpr double DisplayMessageTime = 1.5;
constexpr double bannerTime = 3 * DisplayMessageTime;
constexpr double soundDelay = 0.5;
constexpr double signalInterval = 5;

constexpr auto ClearFractionSoundEffect = "BackOneDartClip";
constexpr auto SuccessfullyEndedAudio = "WinnerTrackPlayer";
constexpr auto HitSingleClip = "HitSingleClip";

IBLEController& Driver() { return BLEController::Inst()->Controller(); }

QString RingName(const KeyMap& key) {
  static constexpr const char* names[] = {"SINGLE INSIDE", "SINGLE OUTSIDE", "DOUBLE", "TRIPLE"};
  return key.isSegment() ? names[int(key.ring)] : "";
}

QString RingOrBullName(const KeyMap& key) {
  return key.isDoubleBull() ? "DOUBLE BULL" : key.isSingleBull() ? "SINGLE BULL" : RingName(key);
}

QString SegmentName(const QString& ring, const KeyMap& key) { return ring.isEmpty() ? ring : ring + ' ' + key.value; }

// Each single has a sensor of its own.
QString FieldOf(const KeyMap& key) { return key.isSingle() && !key.isBull() ? SensorRun::CodeOf(key) : key.Field(); }

void PlaySound(const KeyMap& key, bool isRight) {
  if (key.isBack() || key.isOK()) return Sounds::PublicPlayAudio(ClearFractionSoundEffect, soundDelay);
  if (key.isSegment() && isRight) return Sounds::PublicPlayAudio(HitSingleClip, soundDelay);
  if (key.isSegment() || key.isMiss()) Sounds::PlayHitDartAudio(KeyCode::miss);
}

}  // namespace

void BluetoothDartTarget::Wake() {
  testMode = run.TestMode;
  ShowRun();
}

void BluetoothDartTarget::Start() {
  Service<ReportListener>::Provide(this, this);
  GMToolController::RegUIEvent(this, [this] { Leave(); });

  const BLEControllerEventHandler* link = BLEControllerEventHandler::Inst();
  connect(link, &BLEControllerEventHandler::OnBleDidReadRSSIEvent, this, &BluetoothDartTarget::_ReadRSSI);
  // The notifier must be kept, as its destruction ends the subscription. It reports changes only,
  // so FollowLink is also called once for a link that is already up.
  linkChanges = BluetoothController::Inst()->ConnectStatus.addNotifier([this] { FollowLink(); });
  FollowLink();
  // FollowLink may already have begun a run for a board that is online; a second one would repeat
  // the sound.
  if (!BLEstart) ClearFraction();
  setRSSI();
  CallEvery("setRSSI", signalInterval, [this] { setRSSI(); });
}

void BluetoothDartTarget::Leave() {
  MessageBox::Remove(msgBox_ble_Dock);
  GMPanel::Inst()->HasOpenedTool() ? GMPanel::Inst()->LeaveTool() : SceneChanger::ToSetting();
}

// ---- The run.

void BluetoothDartTarget::SelectMode(int mode) {
  testMode = mode;
  ClearFraction();
}

void BluetoothDartTarget::ClearFraction() {
  // The fresh run has its default mode, so the chosen one is put back from testMode, which
  // SelectMode therefore sets before it calls here.
  run = SensorRun();
  run.TestMode = SensorRun::Mode(testMode.value());
  // Without this, a run begun under the end banner would be wiped when the banner's time is up.
  CancelCall("SuccessfullyEnded_Cls");
  isEnded = false;
  reportedNumbers = QStringList();
  messageLog.Clear();
  ShowRun();
  Sounds::PublicPlayAudio(ClearFractionSoundEffect, soundDelay);
}

void BluetoothDartTarget::OnHit(const KeyMap& map, const QString& stockCode) {
  if (map.isStuck() || (run.TestMode == SensorRun::Order && run.IsComplete())) return;
  const Verdict verdict = run.Take(map);
  const QString ringName = RingOrBullName(map);

  // Must come before isRight and score are set, as it resets both.
  ShowReport(map.isBull() ? FieldOf(map) : map.name, ringName, map.isSegment() ? map.value : "");
  isRight = verdict != Verdict::Wrong;
  if (verdict == Verdict::Counted && map.isSegment()) score = QString::number(map.Points());
  if (!reportedNumbers.value().contains(map.value)) reportedNumbers = reportedNumbers.value() + QStringList(map.value);
  ShowRun();
  PlaySound(map, isRight);
  // Uses the counts after Take, so a report that was not counted repeats the last number and
  // total, though its own points are still written.
  AddToLog(map, SegmentName(ringName, map), QString("Score: %1").arg(map.Points()), stockCode);
  // Only a counted report can finish the run, so a repeat after the last target does not start the
  // banner again.
  if (verdict == Verdict::Counted && run.IsComplete()) Complete();
}

void BluetoothDartTarget::OnHitKey(const KeyMap* stuck, const QString& stockCode) {
  Sounds::PublicPlayAudio(ClearFractionSoundEffect, soundDelay);
  if (!stuck) return ShowReport("STUCK");
  const QString name = SegmentName(RingName(*stuck), *stuck);
  ShowReport("STUCK", RingName(*stuck), stuck->isSegment() ? stuck->value : "");
  ShowStockWindow(*stuck, name, stockCode);
  AddToLog(*stuck, name, "Statu: STUCK  ", stockCode);
}

void BluetoothDartTarget::Complete() {
  Sounds::PublicPlayAudio(SuccessfullyEndedAudio, soundDelay);
  isEnded = true;
  CallLater("SuccessfullyEnded_Cls", bannerTime, [this] { ClearFraction(); });
}

// ---- What it shows.

void BluetoothDartTarget::ShowReport(const QString& name, const QString& ringName, const QString& value) {
  report = name;
  ring = ringName;
  number = value;
  score = QString();
  isRight = false;
  // The earlier report's timer would take this one away too soon: with reports at 0 and 1 second,
  // the text goes at 2.5, not 1.5. The empty report sets no timer, or it would go on clearing
  // itself.
  CancelCall("NowFraction_cls");
  if (!name.isEmpty()) CallLater("NowFraction_cls", DisplayMessageTime, [this] { ShowReport({}); });
}

void BluetoothDartTarget::ShowRun() {
  toGo = run.CompletionScore() - run.DartNumber;
  darts = run.DartNumber;
  total = run.FractionN;
  QVariantMap all;
  for (const KeyMap& key : KeyMapMGR::Rows()) all[FieldOf(key)] = ColorOf(key);
  colors = all;
}

QColor BluetoothDartTarget::ColorOf(const KeyMap& key) const {
  static const QVariantList order = BoardFace::Order();
  const QString code = SensorRun::CodeOf(key);
  // A passed target takes hitColor in each mode. After that only the points in PCBA mode and the
  // segments in Random mode have colours of their own; the rest take blackTarget.
  if (run.passed.contains(code)) return hitColor;
  if (run.TestMode == SensorRun::PCBA && SensorRun::OnPCBAData().contains(code)) return pointColor;
  if (run.TestMode != SensorRun::Random || !key.isSegment()) return blackTarget;
  if (key.isBull()) return key.isSingle() ? oddOutsideColor : twinOutsideColor;
  // Places count from 0 at the top, so the top number is twin and the next one clockwise is odd.
  // Doubles and triples share the outside colour.
  if (order.indexOf(key.number) % 2 == 1) return key.isSingle() ? oddInsideColor : oddOutsideColor;
  return key.isSingle() ? twinInsideColor : twinOutsideColor;
}

void BluetoothDartTarget::AddToLog(const KeyMap& map, const QString& name, const QString& outcome, const QString& stockCode) {
  messageLog.Add(
      QString("%1. %2        [ %3 - %4 ]\n    %5        Total score: %6\n    BLE: %7")
          .arg(QString::number(run.DartNumber), name, map.area, map.value, outcome, QString::number(run.FractionN), stockCode));
}

void BluetoothDartTarget::ShowStockWindow(const KeyMap& stuck, const QString& name, const QString& stockCode) {
  const auto text = [](int id) { return LocalizationHelper::Text(id); };
  // Only the newest window is remembered, so the older one must go first or nothing here could
  // close it.
  MessageBox::Remove(msgBox_ble_Dock);
  msgBox_ble_Dock = MessageBox::ShowWarning(
      text(Texts::segmentStuck),
      QString("%1(%2) , %3(%4) , %5(%6)\n%7")
          .arg(text(Texts::ring), stuck.area, text(Texts::number), stuck.value, text(Texts::code), stockCode, name));
  CancelCall("ShowStockWindow");
  CallLater("ShowStockWindow", DisplayMessageTime, [this] { MessageBox::Remove(msgBox_ble_Dock); });
}

// ---- The link.

void BluetoothDartTarget::FollowLink() {
  // For other devices BLEstart stays false, so Start begins their run itself and setRSSI asks
  // nothing.
  if (GlobalData::Get().ProductDevice.value() != GlobalData::Product_Device::Tern) return;
  const bool isOnline = BluetoothController::Inst()->ConnectStatus.value() == BluetoothController::Status::ONLINE;
  // A run starts only on the step from offline to online. Losing the link keeps the run but resets
  // the flag, so the next connection starts afresh.
  if (!std::exchange(BLEstart, isOnline) && isOnline) ClearFraction();
}

void BluetoothDartTarget::setRSSI() {
  if (BLEstart) Driver().GetRSSI();
}

void BluetoothDartTarget::_ReadRSSI(const QString& strength) {
  if (const QString text = SignalText(strength); !text.isEmpty()) signalText = text;
}

void BluetoothDartTarget::BluetoothConnection() { messageLog.Add(Driver().IsDeviceConnected() ? "Connected" : "Disconnected"); }

void BluetoothDartTarget::BluetoothDisconnect() { Driver().ScanForPeripherals(); }
