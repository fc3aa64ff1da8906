/*
 * Rebuilds the tally from the darts instead of carrying it along. Recount starts from Opening()
 * and replays the rounds so far through Count; Hit_Calculate then credits the new dart, counts it
 * and asks Judge. The marks and points stored with each dart are what a recount goes by, and the
 * records' scores, the screen and the robot's view follow from the tally.
 */
#include "game/standard/cricket/GameCricketBase.h"
#include "board/input/KeyMapMGR.h"
#include "game/framework/robots/RobotView.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int slotCount = CricketTally::slotCount;

}  // namespace

GameCricketBase::GameCricketBase() {
  isShowMPR = true;
  delaySecondsToShowWiner = 0;
  customScores = {{"MPR"}, {"SCORE", Texts::pointsScored}};
}

void GameCricketBase::SetUp() {
  targetCricketNumbers = CricketTally::TargetsFor(GameType);
  Manager().SetWhiteHorseKeys({targetCricketNumbers.begin(), targetCricketNumbers.end()});
  // SCORE has to stay last in customScores, as back() is how it is reached here.
  customScores.back().isShown = Manager().GetGamePlayerCount() > 1;  // alone nobody scores
}

RecordPtr GameCricketBase::MakeGameRecord(int index) const {
  RecordPtr record = GameBase::MakeGameRecord(index);
  record->InitScore = record->CurScore = Opening().Score(Manager().SideOf(index));
  return record;
}

void GameCricketBase::OnNextPlayer(int newIndex) {
  // Done before the base class changes the turn, so that it finds scores that match the darts.
  Recount();
  StoreScores();
  GameWithMarks::OnNextPlayer(newIndex);
}

void GameCricketBase::Hit_Calculate(int hitIndex, HitData& hit) {
  GameWithMarks::Hit_Calculate(hitIndex, hit);
  Recount();  // the new dart is among them, still without marks
  if (!hit.isBack) {
    const int side = Manager().curOrderTeamIndex();
    // CreditFor has to see the tally without this dart and Judge has to see it with the dart,
    // hence Count between them.
    const CricketTally::Credit credit = tally.CreditFor(side, hit.Row());
    hit.isMark = credit.isMark;
    hit.CricketMarkCount = credit.marks;
    hit.score = credit.points;
    Count(side, hit);
    Judge(hit);
  }
  StoreScores();
}

void GameCricketBase::Recount() {
  const GameMGR& manager = Manager();
  tally = Opening();
  for (int round = 0; round <= manager.curGameRoundIndex(); ++round) {
    BeforeCounting(round);
    // The darts are counted in throwing order, because who is spared in cut-throat depends on what
    // the others had closed by then.
    for (int side = 0; side < manager.SideCount(); ++side)
      for (const HitPtr& dart : manager.RecordOf(manager.ThrowerOf(side, round))->GetRound(round)->VaildHitDatas)
        Count(side, *dart);
  }
}

void GameCricketBase::Count(int side, const HitData& dart) {
  if (dart.CricketMarkCount == 0) return;
  const int slot = tally.SlotOf(dart.Row().number);
  tally.AddMarks(side, slot, dart.CricketMarkCount);
  CricketTally::Sides spared;
  for (int index = 0; index < dart.PlayerStates.size(); ++index) {
    const int other = Manager().SideOf(index);
    // The states come from the dart, not from the players as they are now. If a side scores 20 in
    // cut-throat while a second has closed the number and a third hasn't, the points go to the
    // third alone.
    spared[other] = dart.PlayerStates[index] == GamePlayer::STATE::OUT || tally.HasClosed(other, slot);
  }
  tally.AddPoints(side, dart.score, spared);
}

void GameCricketBase::StoreScores() const {
  const GameMGR& manager = Manager();
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
    manager.RecordOf(index)->CurScore = tally.Score(manager.SideOf(index));
}

bool GameCricketBase::HasSealed(const HitData& dart) const {
  // A dart on a number that was sealed earlier gets no marks, so only the one that seals it
  // passes. The check also keeps out darts beside the targets, which have no slot.
  return dart.CricketMarkCount > 0 && tally.IsSealed(tally.SlotOf(dart.Row().number));
}

void GameCricketBase::Hit_PlaySound(int, HitData& hit) {
  if (HasSealed(hit))
    GlobalPlaySoundsSystem::PublicPlayAudio("CloseLineSound");
  else
    GlobalPlaySoundsSystem::PlayHitDartAudio(hit.isMark ? hit.keyCode : KeyCode::missGB);
}

void GameCricketBase::RefreshScreen() {
  GameWithMarks::RefreshScreen();
  tally.ShowOn(screen, Manager().curOrderTeamIndex());
}

RobotView GameCricketBase::LookAsRobot() const {
  const GameMGR& manager = Manager();
  RobotView view = GameWithMarks::LookAsRobot();
  const CricketTally::Targets shown = tally.ShownNumbers();
  for (int slot = 0; slot < slotCount; ++slot) {
    QList<int> marks;
    // One entry for each player, so partners both bring their side's marks.
    for (int index = 0; index < manager.GetGamePlayerCount(); ++index) marks << tally.Marks(manager.SideOf(index), slot);
    view.numbers << RobotView::Number{targetCricketNumbers[slot], marks, tally.IsSealed(slot),
                                      shown[slot] == CricketTally::hidden};
  }
  return view;
}

void GameCricketBase::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("MPR", QString::number(record.MPR(), 'f', 2));
  record.setCustomScoreValue("SCORE", QString::number(record.CurScore));
}
