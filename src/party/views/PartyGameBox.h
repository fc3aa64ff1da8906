#pragma once
#include <QProperty>
#include "gamebox/GameBox.h"
#include "gamebox/GameBoxDisplay.h"
#include "party/views/PartyGame.h"

// Has the Dadu Dod show a party game; its blocks are in throw order. After each update of the engine it works out all that is
// to be seen, and sends what has changed. So a bust or an undo needs no code here.
class PartyGameBox : public QObject {
public:
  explicit PartyGameBox(PartyGame* followed);  // it lives as long as that

private:
  struct Block {
    int score = 0;
    int placing = 0;  // takes the score's place
    std::array<int, GameBox::slotCount> hits = {};
    int clearedTurns = 0;
  };
  struct Row {
    QList<GameBoxDart> finish;  // takes the place of the other two
    int darts = 0;
    double average = 0;
    bool operator==(const Row&) const = default;
  };
  struct Picture {
    QList<Block> blocks;
    int thrower = 0;
    int dartStep = 0;
    GameBoxDisplay::RuleLamps rules;
    Row row;
  };

  void Refresh();
  Picture Read();
  Block BlockOf(const GamePlayerInfomation& player);
  int PlacingOf(const GamePlayerInfomation& player);
  Row RowOf(const GamePlayerInfomation& thrower) const;

  Picture LayOut(const Picture& next) const;  // gives what it shows then
  void SendChanges(const Picture& before, const Picture& next) const;
  static void SendBlock(int number, Block before, const Block& next);
  void SendRow(const Row& row) const;

  PartyGame& game;
  const GAME_TYPE type;
  QList<QUuid> finishers;          // of a 01 game, the first one first
  QHash<QUuid, int> clearedTurns;  // whose marks have made room for later ones; an undo doesn't bring them back
  std::optional<Picture> sent;     // to the accessory that is there now
  QPropertyNotifier plugWatch;
};
