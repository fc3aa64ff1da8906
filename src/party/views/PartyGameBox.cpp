/*
 * Turns the state of a running party game into commands for the display accessory. On each
 * refresh, Read builds a full Picture from the engine's data and SendChanges sends what differs
 * from the last Picture sent. If none was sent yet, or the number of blocks is another one, LayOut
 * first sets up the start display and returns the Picture this leaves, so the same comparison
 * fills in the rest. Final placings come by a separate signal and are sent directly.
 */
#include "party/views/PartyGameBox.h"
#include "game/standard/cricket/CricketTally.h"
#include "party/protocol/AwardHandler.h"
#include "shell/GlobalData.h"

using namespace GameBoxDisplay;
using GameBox::slotCount;

PartyGameBox::PartyGameBox(PartyGame* followed) : QObject(followed), game(*followed), type(game.GameType()) {
  connect(&game, &PartyGame::refreshed, this, &PartyGameBox::Refresh);
  // What the former accessory showed says nothing about the next one, so any change of the plug
  // state drops the base for comparison, and the next Refresh lays everything out again.
  plugWatch = GlobalData::Get().BluetoothGameBoxStatus.addNotifier([this] { sent.reset(); });
  connect(&game, &PartyGame::ranked, this, [](const QList<int>& places) {
    for (int side = 0; side < places.size(); ++side)
      if (places[side] > 0) ShowPlacing(side + 1, places[side]);
  });
}

void PartyGameBox::Refresh() {
  // Read comes before the check of the connection because it also keeps finishers and clearedTurns
  // up to date. If two players reached 0 with nothing plugged in, the scores alone could not tell
  // later who was first.
  const Picture next = Read();
  if (!IsConnected()) return;  // one that is plugged in later is laid out then
  // SendChanges reads both block lists at the same index, so a picture with another number of
  // blocks can't be the base.
  SendChanges(sent && sent->blocks.size() == next.blocks.size() ? *sent : LayOut(next), next);
  sent = next;
}

// ---- What is to be seen.

PartyGameBox::Picture PartyGameBox::Read() {
  const GameScreenState& screen = *game.Screen();
  const AwardHandler& records = *AwardHandler::Inst();
  Picture picture = {.thrower = screen.throwingSide, .dartStep = int(records.TurnDarts().size())};
  for (const QUuid& id : records.ThrowOrder()) picture.blocks << BlockOf(*AwardHandler::FindGamePlayerInfomation(id));
  if (GameTypeHelper::IsCricket(type)) return picture;  // its targets keep the row

  const GamePlayerInfomation& thrower = *AwardHandler::FindCurrentPlayer();
  // The double-in lamp goes out with the thrower's first points, as the rule has been met by then;
  // the lamps for the out rule stay.
  const bool hasScored = PartyDarts::Points(*thrower.Game->Records) > 0;
  const QString in = screen.inRule, out = screen.outRule;
  picture.rules = {in == "double" && !hasScored, out == "double", out == "master"};
  picture.row = RowOf(thrower);
  return picture;
}

// Each turn's hits have a slot, and after the seventh turn they begin again.
PartyGameBox::Block PartyGameBox::BlockOf(const GamePlayerInfomation& player) {
  Block block = {.score = player.Score, .placing = PlacingOf(player)};
  if (GameTypeHelper::IsCricket(type)) return block;
  const QList<PartyDarts::Darts> turns = PartyDarts::TurnsOf(player);
  // A reference into the hash, so the advance is kept for the next refresh; a new player starts at
  // 0. With seven slots, seven turns leave it at 0, and the eighth moves it to 7 and lands in slot
  // 0. If that turn is undone it stays 7, and the slots are empty.
  int& cleared = clearedTurns[player.PartyId];
  while (turns.size() > cleared + slotCount) cleared += slotCount;
  block.clearedTurns = cleared;
  for (int turn = cleared; turn < turns.size(); ++turn)
    block.hits[turn - cleared] =
        int(turns[turn].size() - std::ranges::count(turns[turn], LOCATION::MISS, &Data::Record::Location));
  return block;
}

// Gives 0 for no placing, as indexOf yields -1 for who is not in the list. If A and then B reach
// 0, B gets 2; if A's finish is undone, A is removed and B moves up to 1.
int PartyGameBox::PlacingOf(const GamePlayerInfomation& player) {
  if (!GameTypeHelper::IsZeroOne(type) || player.Score != 0)
    finishers.removeOne(player.PartyId);
  else if (!finishers.contains(player.PartyId))
    finishers << player.PartyId;
  return int(finishers.indexOf(player.PartyId)) + 1;
}

PartyGameBox::Row PartyGameBox::RowOf(const GamePlayerInfomation& thrower) const {
  Row row;
  // isTurnOver is current here, since the game sets it before it emits refreshed. Without a
  // suggestion the row falls back to darts and average.
  if (thrower.Score <= highestFinish && !game.Screen()->isTurnOver)
    for (const auto& dart : game.Suggestion()) row.finish << GameBoxDart{dart.Group, dart.Muit};
  if (!row.finish.isEmpty()) return row;
  return {.darts = int(thrower.Game->Records->size()), .average = PartyDarts::Average(thrower)};
}

// ---- Sending it.

PartyGameBox::Picture PartyGameBox::LayOut(const Picture& next) const {
  // Just rules and scores are entered as shown. The rest keeps its defaults, so in a game already
  // under way the marks or a thrower other than the first come out as differences and are sent
  // right after.
  Picture start = {.rules = next.rules};
  QList<int> scores;
  for (const Block& block : next.blocks) {
    start.blocks << Block{.score = block.score};
    scores << block.score;
  }
  const bool is5050 = game.IsBull5050();
  if (GameTypeHelper::IsZeroOne(type)) {
    InitialZeroOneGame(next.rules, is5050, scores);
  } else if (GameTypeHelper::IsCountUp(type)) {
    InitialCountUpGame(next.rules.doubleIn, is5050, scores);
  } else if (GameTypeHelper::IsBullHunter(type)) {
    InitialBullHunterGame(is5050, scores);
  } else {
    ShowStart({.bull5050 = false, .scores = scores});
    ShowTargets(CricketTally::usualTargets);
  }
  return start;
}

void PartyGameBox::SendChanges(const Picture& before, const Picture& next) const {
  if (next.thrower != before.thrower) ShowThrower(next.thrower + 1, int(next.blocks.size()));
  for (int side = 0; side < next.blocks.size(); ++side) SendBlock(side + 1, before.blocks[side], next.blocks[side]);
  if (next.dartStep != before.dartStep) ShowDartStep(next.dartStep);
  if (next.rules != before.rules) ShowRules(next.rules);
  if (next.row != before.row) SendRow(next.row);
}

void PartyGameBox::SendBlock(int number, Block before, const Block& next) {
  // A change of either value sends the one that is to be seen now: when an undo takes placing 1
  // back to 0, the score returns.
  if (next.score != before.score || next.placing != before.placing)
    next.placing > 0 ? ShowPlacing(number, next.placing) : ShowScore(number, next.score);
  // The copy of before is emptied along with the slots. Otherwise a slot with 3 hits both in the
  // old turn and in the new one would look unchanged and stay cleared.
  if (next.clearedTurns != before.clearedTurns) {
    ShowMarksInSlots(number, 0);
    before.hits = {};
  }
  for (int slot = 0; slot < slotCount; ++slot)
    if (next.hits[slot] != before.hits[slot]) ShowMarks(number, slot + 1, next.hits[slot]);
}

// In 01 all of it: a finish may have taken the row.
void PartyGameBox::SendRow(const Row& row) const {
  if (!row.finish.isEmpty())
    ShowSuggestOut(row.finish);
  else if (GameTypeHelper::IsZeroOne(type))
    ShowAverageRow(row.darts, pointsPerDart, row.average);
  else
    ShowAverageNumbers(row.darts, row.average);
}
