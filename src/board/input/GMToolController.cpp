/*
 * Turns board notifications, Heron letters and typed values into key codes, and decides who gets
 * each key. A listening ReportListener takes the known keys of notifications and typed values; the
 * rest goes to OnRecvKey. With no game running, back and OK act on the open box or the newest
 * shown screen. In a game the key passes the time filter, and RouteInGame then gives it to the
 * DartTaker. A held miss lives both in the filter and in a timed call, so the two have to be ended
 * together.
 */
#include "board/input/GMToolController.h"
#include <QGuiApplication>
#include <QInputMethod>
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"
#include "board/input/TesterServices.h"
#include "engine/Clock.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/ShellServices.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

const QString heldMissCall = QStringLiteral("HeldMiss");
constexpr double secondsToShowStuck = 1;
constexpr double okRestOnRanking = 2;

struct RouterKeys : ShellKeys {
  void RegUIEvent(Script* screen, GMToolController::Action back, GMToolController::Action ok, double okRest) override {
    GMToolController::RegScreen(
        {.screen = screen, .back = std::move(back), .ok = std::move(ok), .okFrom = Clock::Now() + okRest});
  }
} routerKeys;

// The first start stores the initial value, so that it can be found and changed.
void LoadTimeout(int& timeout, const QString& stored, void (*store)(const QString&)) {
  if (stored.isEmpty()) return store(QString::number(timeout));
  bool isNumber = false;
  // Stored text that is no number leaves the built-in value in force.
  if (const int milliseconds = stored.toInt(&isNumber); isNumber) timeout = milliseconds;
}

void SetTimeout(int& timeout, const QString& typed, void (*store)(const QString&)) {
  bool isNumber = false;
  const int milliseconds = typed.toInt(&isNumber);
  // The new value takes effect at once and is stored; text that is no number changes neither.
  if (isNumber) store(QString::number(timeout = milliseconds));
}

ReportListener& Listener() { return Service<ReportListener>::Get(); }

QString KeyCodeOfValue(const QString& value, IArea ring) {
  if (const KeyMap* segment = KeyMapMGR::Find(value.toInt(), ring)) return segment->key;
  // What names no segment is looked up as a word: "pass" becomes "ok", an empty value or "0"
  // becomes "miss", and others are put in lower case.
  const QString word = value == "pass" ? "ok" : value.isEmpty() || value == "0" ? "miss" : value.toLower();
  return KeyMapMGR::GetKeyCode(word, word);
}

QString SpokenName(const KeyMap& key) {
  if (!key.isSegment()) return key.name;
  // The side is told only for the bull and for singles; a double or triple is named without it.
  const QString side = LocalizationHelper::Text(key.ring == IArea::IN ? Texts::thenInner : Texts::thenOuter);
  if (key.isBull()) return key.value + side;
  if (key.isSingle()) return key.value + LocalizationHelper::Text(Texts::thenSingle) + side;
  return key.value + LocalizationHelper::Text(key.isDouble() ? Texts::thenDouble : Texts::thenTriple);
}

}  // namespace

void GMToolController::Wake() {
  Service<ShellKeys>::Provide(this, &routerKeys);
  LoadTimeout(filter.timeout_ms_key_key, UserFile::LoadBLETimeoutKeyKey(), UserFile::SetBLETimeoutKeyKey);
  LoadTimeout(filter.timeout_ms_miss_ok, UserFile::LoadBLETimeoutMissOk(), UserFile::SetBLETimeoutMissOk);
  LoadTimeout(filter.timeout_ms_key_miss, UserFile::LoadBLETimeoutKeyMiss(), UserFile::SetBLETimeoutKeyMiss);
}

void GMToolController::RegUIEvent(Script* screen, Action back, Action ok) {
  RegScreen({.screen = screen, .back = std::move(back), .ok = std::move(ok)});
}

void GMToolController::RegScreen(ScreenActions actions) {
  GMToolController* router = Inst();
  if (!router) return;
  // A screen has one entry at most. Registering again removes the old one and puts the new one
  // last, which makes it the newest; entries of screens that are gone are cleared out on the way.
  std::erase_if(router->screens,
                [&](const ScreenActions& known) { return !known.screen || known.screen == actions.screen.Get(); });
  router->screens.push_back(std::move(actions));
}

void GMToolController::RegRanking(Script* screen, Action back, Action ok) {
  // OK does nothing for the first two seconds, so a press meant for the screen before doesn't
  // close the ranking.
  RegScreen({.screen = screen, .back = std::move(back), .ok = std::move(ok), .okFrom = Clock::Now() + okRestOnRanking});
}

bool GMToolController::IsOKResting() {
  const ScreenActions* newest = Inst() ? Inst()->NewestScreen() : nullptr;
  return newest && Clock::Now() < newest->okFrom;
}

void GMToolController::OnRecvBleData(const QByteArray& notification) {
  // Three bytes make six hex digits, and the first four are the key code: abcdef gives abcd.
  const QString digits = QString::fromLatin1(notification.left(3).toHex());
  const QString keyCode = digits.left(4);
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  // Keys that aren't stuck end here. For a stuck one, digits of abcdef name the segment "efff" if
  // the code found is the key's own, and "50ef" if it was found by another code.
  if (!key || !key->isStuck()) return key && Listener().IsListening() ? OnRecvReport(*key, notification) : OnRecvKey(keyCode);
  // The third byte names the segment, in the same form as the report itself.
  const QString segment = keyCode == key->key ? digits.mid(4) + "ff" : "50" + digits.mid(4);
  if (!Listener().IsListening()) return ShowStockWindow(segment);
  Listener().OnHitKey(KeyMapMGR::GetKeyMapObjByKeyCode(segment), QString::fromLatin1(notification.toHex()));
}

void GMToolController::OnRecvReport(const KeyMap& key, const QByteArray& notification) {
  if (!Listener().IsListening()) return OnRecvKey(key.key);
  const QString report = QString::fromLatin1(notification.toHex());
  // A stuck key goes to OnHitKey and a plain hit to OnHit, each with the whole notification as
  // hex.
  key.isStuck() ? Listener().OnHitKey(&key, report) : Listener().OnHit(key, report);
}

void GMToolController::OnRecvHeronkeyData(const QString& letters) {
  if (GlobalData::Get().ProductDevice.value() != GlobalValues::Product_Device::Heron)
    return ShowLog("-----> OnRecvHeronkeyData -- > No Heron Device on Recv Heron KeyData !!!");
  const QString keyCode = KeyMapMGR::getTernKeyCodeFromHeronKeyCode(letters);
  ShowLog(QString("-----> OnRecvHeronkeyData -- > Heron Key (%1) ---->  Tern Key (%2)").arg(letters, keyCode));
  OnRecvKey(keyCode);
}

void GMToolController::OnRecvKey(const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!key) return qDebug("\"%s\" is no key of the board", qPrintable(keyCode));
  // With the code alone the segment can't be told; OnRecvBleData handles the reports that carry
  // it.
  if (key->isStuck()) return qInfo("A segment of the board is stuck; the report doesn't say which");
  // The order matters: outside a game the first check takes the key, so menu presses don't reach
  // the filter and can't hold back or drop a dart.
  if (CheckUIBackAndOK(*key) && CheckTimeCanDoHit(key->isMiss())) RouteInGame(*key, keyCode);
}

// After the filter: a key that bounces must not close the menu and then undo a dart.
void GMToolController::RouteInGame(const KeyMap& key, const QString& keyCode) {
  // While a box or something of the screen's own covers the game, back and OK belong to that and
  // not to the DartTaker.
  const bool isCovered = MessageBox::OnScreen() || ScreenSays(&ScreenActions::isCovered);
  if (isCovered && key.isBack()) return RunBackAction();
  if (isCovered && key.isOK()) return RunOKAction();
  const bool isDart = key.isSegment() || key.isMiss();
  if (isDart && ScreenSays(&ScreenActions::isRobotsTurn)) return ShowLog("A robot throws: " + key.name + " doesn't count");
  // Back still gets through while entry is off; darts and OK are ignored.
  if (!key.isBack() && ScreenSays(&ScreenActions::isEntryOff)) return;
  // DartTaken follows only a dart or miss that was accepted, not a refused one and not back or OK.
  if (Service<DartTaker>::Get().DoHit(keyCode) && isDart) emit DartTaken();
}

void GMToolController::Do_Hit(const QString& value) {
  const QString keyCode = KeyCodeOfValue(value, _IArea);
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!key) return;
  if (!Listener().IsListening()) return isDock ? ShowStockWindow(keyCode) : OnRecvKey(keyCode);
  // A dock report is put together from the last two digits of the code: abcd gives "503ecd".
  isDock ? Listener().OnHitKey(key, "503e" + keyCode.mid(2, 2)) : Listener().OnHit(*key, keyCode);
}

void GMToolController::Do_TimeOut_Key_Key(const QString& timeout) {
  SetTimeout(filter.timeout_ms_key_key, timeout, UserFile::SetBLETimeoutKeyKey);
}

void GMToolController::Do_TimeOut_Miss_OK(const QString& timeout) {
  SetTimeout(filter.timeout_ms_miss_ok, timeout, UserFile::SetBLETimeoutMissOk);
}

void GMToolController::Do_TimeOut_Key_Miss(const QString& timeout) {
  SetTimeout(filter.timeout_ms_key_miss, timeout, UserFile::SetBLETimeoutKeyMiss);
}

void GMToolController::ShowLog(const QString& text) {
  qInfo().noquote() << text;
  Service<TesterPanel>::Get().ShowLog(text);
}

void GMToolController::OnEscape() {
  // An open box comes before the tester panel, which isn't even asked then.
  if (MessageBox::OnScreen() || !Service<TesterPanel>::Get().TakeEscape()) RunBackAction();
}

void GMToolController::RunBackAction() {
  const auto box = MessageBox::OnScreen();
  if (!box) return RunScreenAction(&ScreenActions::back);
  // A box without a closing answer stays open, and the key goes no further to the screen behind
  // it.
  if (const auto answer = box->ClosingAnswer()) box->DoAction(*answer);
}

void GMToolController::RunOKAction() {
  QGuiApplication::inputMethod()->commit();  // a word that is still being typed counts
  const auto box = MessageBox::OnScreen();
  if (!box) return RunScreenAction(&ScreenActions::ok);
  // OK closes a box that only informs; one that asks something stays until an answer is chosen.
  if (box->OnlyInforms()) RunBackAction();
}

void GMToolController::DropHeldMiss() {
  if (filter.ReleaseMiss()) CancelCall(heldMissCall);
}

const GMToolController::ScreenActions* GMToolController::NewestScreen() const {
  // Searched from the end, so the latest registration wins. Hidden screens are passed over but
  // keep their entry, and count again once they are shown.
  const auto newest = std::find_if(screens.rbegin(), screens.rend(),
                                   [](const ScreenActions& known) { return known.screen && known.screen->IsShown(); });
  return newest == screens.rend() ? nullptr : &*newest;
}

bool GMToolController::ScreenSays(std::function<bool()> ScreenActions::*what) const {
  const ScreenActions* newest = NewestScreen();
  // A question that the screen gave no function for is answered with no.
  return newest && newest->*what && (newest->*what)();
}

void GMToolController::RunScreenAction(Action ScreenActions::*which) {
  const ScreenActions* newest = NewestScreen();
  if (!newest) return;
  // A copy: the action may open a screen that registers its own.
  if (const Action action = newest->*which) action();
}

bool GMToolController::CheckUIBackAndOK(const KeyMap& key) {
  // True lets the key go on into the game. Otherwise back and OK are carried out here, and false
  // ends the way of every key, darts included.
  if (Service<DartTaker>::Get().IsGameRunning()) return true;
  if (key.isBack()) RunBackAction();
  if (key.isOK() && !IsOKResting()) RunOKAction();
  return false;
}

bool GMToolController::CheckTimeCanDoHit(bool isMissKey) {
  const auto verdict = filter.Judge(isMissKey, Clock::Micros());
  // Any new key ends the wait of an earlier miss; what becomes of that miss was settled by Judge
  // just before.
  CancelCall(heldMissCall);
  if (verdict == KeyTimeFilter::Verdict::HoldBack)
    CallLater(heldMissCall, filter.timeout_ms_miss_ok / 1000.0, [this] { PlayHeldMiss(); });
  if (verdict == KeyTimeFilter::Verdict::Drop) ShowLog("短時間收到多組 key");
  // A miss that is held back returns false as well, and is played later by PlayHeldMiss.
  return verdict == KeyTimeFilter::Verdict::Pass;
}

void GMToolController::PlayHeldMiss() {
  // The miss is released first, so it is gone from the filter even if the game has ended during
  // the wait. It then skips the filter, which has judged it already.
  if (filter.ReleaseMiss() && Service<DartTaker>::Get().IsGameRunning())
    RouteInGame(*KeyMapMGR::Find(LOCATION::MISS), KeyCode::miss);
}

void GMToolController::ShowStockWindow(const QString& stockCode) {
  const KeyMap* segment = KeyMapMGR::GetKeyMapObjByKeyCode(stockCode);
  qInfo("Stuck on the board: %s", qPrintable(segment ? segment->ToString() : stockCode));
  // An unknown code is only logged, as there is no name to show.
  if (!segment) return;
  MessageBox::Remove(stuckBox);
  stuckBox = MessageBox::ShowWarning(LocalizationHelper::Text(Texts::pressItFree), SpokenName(*segment));
  // The removal planned for an earlier box is called off, so the new one stays for its full
  // second.
  CancelCall("HideStuck");
  CallLater("HideStuck", secondsToShowStuck, [this] { MessageBox::Remove(stuckBox); });
}
