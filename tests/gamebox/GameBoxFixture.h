#pragma once
#include "pilot/GameBoxDrawing.h"
#include "pilot/SimulatedBoard.h"
#include "shell/GlobalData.h"
#include "support/AppTest.h"

// The app with a packet board that has reported a Dadu Dod.
class GameBoxFixture : public AppTest {
protected:
  void SetUp() override {
    StartResidents();
    Play("board Kite");
    Play("board 01 00 00 00 03 01 01 02");
    Sent();
  }

  static void PlugIn(bool isThere) {
    using enum GlobalData::Bluetooth_Game_Box_Status;
    GlobalData::Get().BluetoothGameBoxStatus = isThere ? Connected : Disconnected;
  }

  // The accessory's frames since the last call, in hexadecimal, a line for each packet.
  static std::string Sent() {
    QByteArrayList lines;
    for (const QByteArray& packet : SimulatedBoard::Get().TakeWritten())
      lines.append(GameBoxDrawing::FramesOf(packet).toHex(' ').toUpper());
    lines.removeAll(QByteArray());
    return lines.join('\n').toStdString();
  }

  // Plays each step's lines, and compares the drawing after them.
  using Story = std::initializer_list<std::pair<const char*, std::string>>;
  void Expect(Story story) {
    for (const auto& [lines, shown] : story) {
      Play(lines);
      EXPECT_EQ(Shown(), shown) << "after " << lines;
    }
  }

  static std::string Shown() { return GameBoxDrawing::Now().Text().toStdString(); }
  static std::string Lamps() { return GameBoxDrawing::Now().Lamps().toStdString(); }
  static std::string Row() { return GameBoxDrawing::Now().Row().toStdString(); }
  static std::string Player(int number) { return GameBoxDrawing::Now().Player(number).toStdString(); }
};
