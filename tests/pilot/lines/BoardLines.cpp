#include <QRegularExpression>
#include "board/input/DartTaker.h"
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "board/link/BluetoothController.h"
#include "engine/Random.h"
#include "pilot/HeldDarts.h"
#include "pilot/PilotLine.h"
#include "pilot/SimulatedBoard.h"

namespace {

constexpr double longestRest = 5;

void SwitchOn(Pilot& pilot, const QString& name) {
  SimulatedBoard& board = SimulatedBoard::Get();
  board.SwitchOn(name);
  // A test may never have seen the home screen, which starts the link.
  BluetoothController* link = BluetoothController::Inst();
  if (!link->HasStarted()) link->Init();
  if (!pilot.WaitFor([&] { return board.IsDeviceConnected(); })) Pilot::Fail("the app has not found the board " + name);
  pilot.Frame();
}

SimulatedBoard& ConnectedBoard(Pilot& pilot) {
  SimulatedBoard& board = SimulatedBoard::Get();
  if (!board.WasEverOn()) SwitchOn(pilot, "Tern");
  if (!board.IsDeviceConnected()) Pilot::Fail("no board is connected");
  return board;
}

void Board(Pilot& pilot, const PilotWords& words) {
  static const QRegularExpression hexBytes("^[[:xdigit:]]{2}( [[:xdigit:]]{2})*$");
  const QString first = words.Word(0);
  const QString all = words.join(' ');
  if (first == "sent") {
    for (const QByteArray& bytes : SimulatedBoard::Get().TakeWritten()) pilot.Print(IBLEController::HexText(bytes));
    return;
  }
  if (first == "off")
    SimulatedBoard::Get().SwitchOff();
  else if (hexBytes.match(all).hasMatch())
    ConnectedBoard(pilot).Notify(QByteArray::fromHex(all.toLatin1()));
  else
    SwitchOn(pilot, PilotWords::Unquoted(all));
  pilot.Frame();
}

void Neighbour(Pilot& pilot, const PilotWords& words) {
  SimulatedBoard::Get().SwitchOn(PilotWords::Unquoted(words.join(' ')), SimulatedBoard::neighboursId);
  pilot.Frame();
}

void Dart(Pilot& pilot, const PilotWords& words) {
  for (const QString& name : words) {
    const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name));
    if (!key || key->kind == KeyMap::Kind::Coin) Pilot::Fail(name + " is no dart");
    if (!key->isBack() && !key->isOK()) WaitWhileDartsAreHeld(pilot);
    if (key->isOK()) pilot.WaitFor([] { return !GMToolController::IsOKResting(); }, longestRest);  // he has seen the ranking
    ConnectedBoard(pilot).Press(*key);
    pilot.Wait(1);
  }
}

QString AnyBoard() {
  const char* names[] = {"Tern", "Kite", "Rook-2", "Rook-2-Pro", "VYD-BT"};
  return QString("board ") + names[Random::Below(std::size(names))];
}

QString AnyDart() {
  if (!BLEController::Inst()) return {};
  if (!SimulatedBoard::Get().IsDeviceConnected()) return AnyBoard();
  const char* keys[] = {"OK", "BACK", "MISS", "SB", "DB", "T20"};
  if (Random::Below(3) == 0) return QString("dart ") + keys[Random::Below(std::size(keys))];
  if (!Service<DartTaker>::Get().IsGameRunning()) return {};
  return "dart " + KeyMapMGR::Find(LOCATION(Random::Below(int(LOCATION::MISS))))->name;
}

void Bluetooth(Pilot& pilot, const PilotWords& words) {
  SimulatedBoard::Get().SwitchBluetooth(words.Word(0) == "on");
  pilot.Frame();
}

const PilotLine lines[] = {{"board", Board}, {"neighbour", Neighbour}, {"dart", Dart}, {"bluetooth", Bluetooth}};
const PilotMove moves[] = {{40, AnyDart},
                           {3, [] { return QString(BLEController::Inst() && Random::Below(4) == 0 ? "board off" : ""); }}};

}  // namespace
