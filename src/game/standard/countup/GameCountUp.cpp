/*
 * Scores the kinds of Count-Up, told apart by GameType. A new dart goes from Hit_Calculate through
 * Score to PointsOf, which decides by the kind's rule what it is worth; the record's total is then
 * summed afresh from its darts. Scoring, robot and screen all ask Targets() and InRule() for the
 * rules, so a change there reaches all three.
 */
#include "game/standard/countup/GameCountUp.h"
#include "board/input/KeyMapMGR.h"
#include "game/framework/robots/CountupAIController.h"
#include "game/framework/robots/RobotView.h"
#include "game/presentation/screen/Aim.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/standard/BullAwards.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

using Aim::bull;

constexpr int rounds = 8;
constexpr double secondsForBigMarks = 4.5;

// One for each round; in the round after them all count.
const QList<int> cricketNumbers = {20, 19, 18, 17, 16, 15, bull};

const QString scoreLine = QStringLiteral("Score");

QString AimAt(const QList<int>& targets) {
  return targets.size() > 1 ? QStringLiteral("15-20 BULL") : Aim::NameOf(targets.first());
}

}  // namespace

GameCountUp::GameCountUp() {
  bigMarksSeconds = secondsForBigMarks;
  customAwards = {{{BullAwards::inner, Texts::innerBull}}, {{BullAwards::outer, Texts::outerBull}}};
  UseRobot(new CountupAIController);
}

bool GameCountUp::IsCricketKind() const { return GameType == GAME_TYPE::COUNTUP_CRICKET; }
bool GameCountUp::IsStandardKind() const { return GameType == GAME_TYPE::COUNTUP_STANDARD; }

QString GameCountUp::GetGameTitleName() const { return LocalizationHelper::Text(Texts::countUpTitle); }

QString GameCountUp::GetGameRules() const {
  const QString rules = GameWithMarks::GetGameRules();
  const bool hasInRule = IsStandardKind() && InRule() != RoundCondition::OPEN;  // left by another leg of a match
  return hasInRule ? rules + '\n' + LocalizationHelper::Text(Texts::countUpInRule) : rules;
}

void GameCountUp::SetUp() {
  GameWithMarks::SetUp();
  CustomMaxRounds = rounds;
  isShowMPR = IsCricketKind();
  // isShowMPR has to be set before this line. FillResults stores its average under the name of the
  // first entry, so the order of the two entries matters as well.
  customScores = {isShowMPR ? CustomScore{"MPR", Texts::marksPerRound} : CustomScore{"PPD"}, {scoreLine, Texts::pointsScored}};
  activeAwards.Set(Award::LowTon, !IsCricketKind());
  activeAwards.Set(Award::HighTon, !IsCricketKind());
  if (IsCricketKind()) Manager().SetWhiteHorseKeys(cricketNumbers);
}

RecordPtr GameCountUp::MakeGameRecord(int) const {
  auto record = std::make_shared<GameRecord>(GameType);
  record->InitScore = record->CurScore = initScore;
  record->isSave2DB = IsStandardKind();
  return record;
}

// ---- The rules.

QList<int> GameCountUp::Targets() const {
  if (!IsCricketKind()) return {bull};
  const int round = Manager().curGameRoundIndex();
  // Rounds count from 0: round 0 gives the 20, round 6 the bull, and round 7, the eighth, the
  // whole list. Past that mid() returns an empty list, which ShowTargets allows for.
  return round == cricketNumbers.size() ? cricketNumbers : cricketNumbers.mid(round, 1);
}

RoundCondition GameCountUp::InRule() const {
  const RoundCondition rule = CurrentPlayer().setting().roundIN;
  // A player whose in-rule is triple plays with an open start here.
  return rule == RoundCondition::TRIPLE ? RoundCondition::OPEN : rule;
}

int GameCountUp::GetScore(const KeyMap& key) const {
  // With the setting on, a single bull is worth 50 offline, but it keeps its usual points in an
  // online game.
  const bool isWorth50 = key.isSingleBull() && !Manager().isOnlineMode() && GlobalGameSetting::Get().singleBullScore_50();
  return isWorth50 ? 50 : key.Points();
}

// A dart beside the targets is shown, heard and stored as a miss.
int GameCountUp::PointsOf(HitData& dart) const {
  const KeyMap& key = dart.Row();
  if (IsStandardKind()) return CurrentRecord().HasInHit(InRule(), CurrentPlayer().setting().bullscore_ingame) ? GetScore(key) : 0;
  if (!Targets().contains(key.number)) {
    dart.keyCode = KeyCode::missGB;
    return 0;
  }
  // Marks are the multiplier alone: a triple 19 in the second round brings 3 marks and 57 points.
  if (IsCricketKind()) dart.CricketMarkCount = key.multiplier;
  return GetScore(key);
}

void GameCountUp::Score(HitData& dart) const {
  const int points = PointsOf(dart);
  // The dart's own score isn't set yet, so its points are added separately. With finishedScore at
  // 500 and 480 reached, a triple 20 would make 540 and is void, while a single 20 makes 500 and
  // ends the game.
  const int total = CurrentRecord().InitScore + CurrentRecord().TotalScore() + points;
  if (total > finishedScore)
    dart.isMiss = dart.isPass = true;
  else
    dart.score = points;
  dart.isMark = points != 0;
  dart.isGameFinish = total == finishedScore || IsLastDart();
}

void GameCountUp::Hit_Calculate(int hitIndex, HitData& hit) {
  GameWithMarks::Hit_Calculate(hitIndex, hit);
  if (!hit.isBack) Score(hit);
  GameRecord& record = CurrentRecord();
  // Done for a dart with isBack as well: it isn't judged again, but the total still has to match
  // the darts.
  record.CurScore = record.InitScore + record.TotalScore();
}

RobotView GameCountUp::LookAsRobot() const {
  RobotView view = GameWithMarks::LookAsRobot();
  view.roundIN = InRule();
  view.targets = Targets();
  return view;
}

void GameCountUp::FillResults(GameRecord& record) const {
  record.setCustomScoreValue(customScores.front().name, QString::number(isShowMPR ? record.MPR() : record.PPD(), 'f', 2));
  record.setCustomScoreValue(scoreLine, QString::number(record.CurScore));
  if (GameType == GAME_TYPE::COUNTUP_BULL) BullAwards::Count(record);
}

// ---- What is shown and heard.

void GameCountUp::Hit_PlaySound(int, HitData& hit) {
  // In the standard kind a dart thrown before the in-rule is met keeps its keyCode, so the sound
  // of a miss has to be chosen here.
  GlobalPlaySoundsSystem::PlayHitDartAudio(hit.isMark ? hit.keyCode : KeyCode::missGB);
  if (DartsThrown() == MaxHit && !hit.isGameFinish) PlayFenwickVoiceInGame();
}

void GameCountUp::RefreshScreen() {
  GameWithMarks::RefreshScreen();
  if (!IsStandardKind()) return ShowTargets();
  // A copy: the changes below are for the display and leave the player's own settings as they are.
  PlayerGameSetting rules = CurrentPlayer().setting();
  rules.roundIN = InRule();
  rules.bullscore_ingame = GlobalGameSetting::Get().singleBull;
  ShowRules(rules);
  screen.outRule = QString();  // nobody checks out
  screen.showsRuleSigns = !Manager().IsScoreBoardMode() && CurrentRecord().CurScore == CurrentRecord().InitScore;
}

void GameCountUp::ShowTargets() {
  const QList<int> targets = Targets();
  QStringList fields;
  for (int number : targets) fields << Aim::FieldsOf(number);
  screen.litFields = fields;
  screen.aims = targets.isEmpty() ? QStringList() : QStringList(AimAt(targets));
}
