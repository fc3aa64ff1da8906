/*
 * Sets up the program's residents for a test and puts the fixture in as the taker of darts, so
 * that hits end up as key names in a list.
 */
#pragma once
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"
#include "pilot/SimulatedBoard.h"
#include "shell/GlobalData.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

// The residents, with a taker of darts that only writes them down.
class BoardTest : public AppTest, public DartTaker {
protected:
  void SetUp() override {
    StartResidents();
    Service<DartTaker>::Provide(&owner, this);
  }

  bool IsGameRunning() const override { return isGameRunning; }
  bool DoHit(const QString& keyCode) override {
    // The row is used at once, so the code must be one that the key map knows.
    hits << KeyMapMGR::GetKeyMapObjByKeyCode(keyCode)->name;
    return true;
  }

  // Hands the names over and empties the list, so a check sees just the darts since the last one.
  QString TakeHits() { return std::exchange(hits, {}).join(' '); }
  static SimulatedBoard& Board() { return SimulatedBoard::Get(); }
  static QString BoxTitle() { return MessageBox::OnScreen() ? MessageBox::OnScreen()->title : ""; }
  static QString BoxMessage() { return MessageBox::OnScreen() ? MessageBox::OnScreen()->message : ""; }
  // Opens no scene: the status alone makes a lost board raise its box.
  static void OpenGameScene() {
    GlobalData::Get().BluetoothMessageBoxStatus = GlobalValues::Bluetooth_MessageBox_Status::InGamingMessage;
  }

  QObject owner;
  bool isGameRunning = true;

private:
  QStringList hits;
};
