/*
 * Plays darts on a minefield that all players share, where each dart adds or takes lives.
 * Hit_Calculate lets Open turn the dart into a score, adds that to the thrower's lives and then
 * checks whether the game is decided. Before that, NoteForUndo has stored field and lives in the
 * dart itself, from which RestoreFromUndo takes them back. The screen is drawn afresh from field
 * and records by RefreshScreen.
 */
#include "game/party/landmine/GamePartyLandmine.h"
#include <numeric>
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/party/PartyResults.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

// The values are both what a dart does to the lives and the mark by which FillResults and the
// effects tell its kind, so they must differ from one another.
enum Lives { safe = 1, mine = -2, wasted = -1 };

constexpr int initScore = 10;
constexpr int roundsToPlay = 15;
constexpr double explosionSeconds = 0.8;

struct LandMineRecord : HitData {
  Minefield fieldBefore;
  int livesBefore = 0;
};

// Mines that are given beforehand are all that there are.
Minefield DrawField(int mines) {
  const QString draw = QStringLiteral("mines");
  const bool areGiven = Random::IsGiven(draw);
  // Eighty cells, 0 to 79; the bull is cell 80 and so can't be drawn. A cell must not be laid
  // twice, as Lay would raise the counts around it again.
  QList<int> free(Minefield::bull);
  std::iota(free.begin(), free.end(), 0);
  Minefield field;
  while (areGiven ? Random::IsGiven(draw) : mines-- > 0) field.Lay(Random::TakeFrom(free, draw));
  return field;
}

}  // namespace

GamePartyLandmine::GamePartyLandmine() {
  savesStatistics = false;
  delaySecondsToShowWiner = 1;
  explosion = -1;
  customScores = {{"LIFE", Texts::lives}};
  customAwards = {{{"MISS", Texts::misses}}, {{"SAFE", Texts::safe}}, {{"BOMB", Texts::mines}}};
}

// NoteForUndo and RestoreFromUndo cast to this type without a check, so the game's darts must be
// made here.
HitPtr GamePartyLandmine::MakeHitData() const { return std::make_shared<LandMineRecord>(); }

RecordPtr GamePartyLandmine::MakeGameRecord(int) const {
  auto record = std::make_shared<GameRecord>(GameType);
  // In a drinking series there is a single life, so one wasted dart is enough to put a thrower
  // out.
  record->InitScore = record->CurScore = Manager().getGameParam().isDrinkGame ? 1 : initScore;
  return record;
}

void GamePartyLandmine::SetUp() {
  CustomMaxRounds = roundsToPlay;
  field = DrawField(ChosenNumber());
}

// ---- The rules.

void GamePartyLandmine::NoteForUndo(HitData& dart) const {
  GameBase::NoteForUndo(dart);
  auto& kept = static_cast<LandMineRecord&>(dart);
  // The whole field is copied, because one dart can open many cells and change their owners, which
  // can't be worked out backwards from the dart.
  kept.fieldBefore = field;
  kept.livesBefore = CurrentRecord().CurScore;
}

void GamePartyLandmine::RestoreFromUndo(const HitData& dart) {
  GameBase::RestoreFromUndo(dart);
  const auto& kept = static_cast<const LandMineRecord&>(dart);
  field = kept.fieldBefore;
  CurrentRecord().CurScore = kept.livesBefore;
}

void GamePartyLandmine::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  if (hit.isBack) return;
  Open(hit);
  int& lives = CurrentRecord().CurScore;
  // With 1 life left a mine gives 1 - 2 = -1, which is kept at 0.
  lives = std::max(0, lives + hit.score);
  if (lives == 0) CurrentPlayer().State = GamePlayer::STATE::OUT;
  // This comes last, because it asks whether the thrower is out, which has only just been set.
  hit.isGameFinish = IsFieldDecided();
}

// A dart in an open cell is shown, heard and stored as a miss.
void GamePartyLandmine::Open(HitData& dart) {
  // The miss is tested first, since only a dart on the board has a cell. The bull counts as a cell
  // too: the first dart in it gains a life, the next one is wasted.
  dart.isMark = !dart.isMiss && !field.IsOpen(Minefield::CellOf(dart.Row()));
  if (!dart.isMark) {
    dart.keyCode = KeyCode::missGB;
    dart.score = wasted;
    return;
  }
  const int cell = Minefield::CellOf(dart.Row());
  // Step expects a covered cell, which the return above ensures. The owner is stored as a colour
  // and not as a place in the order.
  field.Step(cell, Manager().ColorOf(Manager().curOrderPlayerIndex()));
  dart.score = field.IsMine(cell) ? mine : safe;
}

bool GamePartyLandmine::IsFieldDecided() const {
  if (field.IsCleared()) return true;
  // Lives change only for the thrower, so unless he is out this dart can't have decided anything
  // but a cleared field.
  if (!CurrentPlayer().IsOut()) return false;
  // In 2v2 there are just two sides, so one being out is enough. Otherwise the game goes on until
  // at most one player is left in: with three of four out it ends, and a lone player ends it by
  // going out.
  return Manager().is2v2() || std::ranges::count(Manager().OrderPlayers(), false, &GamePlayer::IsOut) <= 1;
}

bool GamePartyLandmine::IsTurnOver() const { return GameBase::IsTurnOver() || CurrentPlayer().IsOut(); }

void GamePartyLandmine::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("LIFE", QString::number(record.CurScore));
  for (const auto& [name, lives] : {std::pair("MISS", wasted), {"SAFE", safe}, {"BOMB", mine}})
    CountAward(record, name, [score = lives](const HitData& dart) { return dart.score == score; });
}

void GamePartyLandmine::OnRanking() {
  // Lives count first and the PPD only between equals: 5 lives beat 4 with any PPD.
  Rank([](const GameRecord& a, const GameRecord& b) { return std::pair(a.CurScore, a.PPD()) > std::pair(b.CurScore, b.PPD()); });
}

// ---- What is shown and heard.

void GamePartyLandmine::Hit_PlaySound(int hitIndex, HitData& hit) {
  if (hit.score != mine) return GameBase::Hit_PlaySound(hitIndex, hit);
  if (!isOnBackToPrePlayer) GlobalPlaySoundsSystem::PublicPlayAudio("BombSound");
}

void GamePartyLandmine::Hit_PlayEffect(int hitIndex, HitData& hit) {
  if (hit.score != mine) return GameBase::Hit_PlayEffect(hitIndex, hit);
  ShowTipsHandler::EndEffect();
  if (isOnBackToPrePlayer) return;  // it has gone off before
  // The segment is still the one that was hit, as Open changes the key code only for wasted darts.
  explosion = Minefield::CellOf(hit.Row());
  CallLater("CloseBombEffect", explosionSeconds, [this] { explosion = -1; });
}

Steps GamePartyLandmine::WaitForShows() {
  // Only a thrower who is put out by a mine makes the game wait, so that the explosion is seen
  // before it goes on.
  if (CurrentPlayer().IsOut() && explosion >= 0) co_await Seconds{explosionSeconds};
}

void GamePartyLandmine::StopShows() {
  GameBase::StopShows();
  // Without this a call still pending could end a later explosion too soon.
  CancelCall("CloseBombEffect");
  explosion = -1;
}

std::optional<QString> GamePartyLandmine::LineUnderName(int) const { return LocalizationHelper::Text(Texts::lives); }

void GamePartyLandmine::RefreshScreen() {
  GameBase::RefreshScreen();
  ShowField();
  QVariantList all;
  for (const RoundData& round : CurrentRecord().roundDatas) {
    QStringList darts;
    for (const HitPtr& dart : round.VaildHitDatas) darts << QString::asprintf("%+d", dart->score);
    all << QVariant(darts);
  }
  rounds = all;
}

void GamePartyLandmine::ShowField() {
  QString who(Minefield::cells, u'-'), what(Minefield::cells, u' ');
  for (int cell = 0; cell < Minefield::cells; ++cell) {
    if (!field.IsOpen(cell)) continue;
    // One character for each cell, so the colour has to be a single digit. The counts fit as well,
    // since a cell has at most 8 neighbours; a count of 0 leaves the blank.
    who[cell] = field.IsMine(cell) ? u'x' : QChar(u'0' + *field.OwnerOf(cell));
    if (field.IsMine(cell))
      what[cell] = u'B';
    else if (const int count = field.MinesAround(cell))
      what[cell] = QChar(u'0' + count);
  }
  owners = who;
  counts = what;
  BombCount = field.MinesLeft();
}
