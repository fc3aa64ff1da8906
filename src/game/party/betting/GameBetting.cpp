/*
 * Connects the betting table with the turns, the records and the screen of a game. A dart is
 * scored on the table, its outcome is kept with the dart, and the gold is then copied from the
 * purses to the players' records. The screen is filled from the table through bets, while short
 * timed steps show results, lost stakes, sounds and falling gold. An undo puts back the copy of
 * the table that was stored with the dart, so state that a dart changes belongs in the table.
 */
#include "game/party/betting/GameBetting.h"
#include "game/presentation/screen/Aim.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int landingTexts[] = {Texts::post,        Texts::inTheGate, Texts::onPost,
                                Texts::outsideGate, Texts::miss,      Texts::bull};  // by BetOutcome::Landing
constexpr int ringTexts[] = {Texts::single, Texts::dbl, Texts::triple};

const CustomScore prize = {"PRIZE", Texts::gold}, bestFinish = {"BEST FINISH", Texts::gold};
const CustomScore won = {"WINNING COIN", Texts::winnings}, staked = {"BET COIN", Texts::staked};
const CustomScore gates = {"GATE", Texts::gates}, hits = {"HITS", Texts::hits}, posts = {"PILLAR", Texts::posts},
                  misses = {"MISS", Texts::missedGates};

// All in seconds.
constexpr double resultShow = 5;
constexpr double lostStakeShow = 3;
constexpr double outcomeSoundDelay = 0.5;
constexpr double betweenGoldSounds = 0.5;
constexpr double betweenNumbers = 0.1;
constexpr double lastResultShow = 2;

QString Signed(int chips) { return (chips > 0 ? u"+"_qs : chips < 0 ? u"−"_qs : QString()) + QString::number(std::abs(chips)); }

bool IsDoubleBull(int number) { return number == Gate::drawnDoubleBull || number == Gate::thrownDoubleBull; }

QStringList NamesOf(const QList<int>& numbers) {
  QStringList names;
  for (int number : numbers)
    names << (!Gate::IsBull(number) ? QString::number(number) : IsDoubleBull(number) ? "D-BULL" : "S-BULL");
  return names;
}

// Of the bull, a gate has one ring.
QStringList LightsOf(const QList<int>& numbers) {
  QStringList fields;
  for (int number : numbers)
    fields << (Gate::IsBull(number) ? Aim::FieldsOf(*KeyMapMGR::FindMultiple(Aim::bull, IsDoubleBull(number) ? 2 : 1))
                                    : Aim::FieldsOf(number));
  return fields;
}

}  // namespace

GameBetting::GameBetting() {
  CustomMaxRounds = BettingTable::rounds;
  savesStatistics = false;
  delaySecondsToShowWiner = lastResultShow;
}

void GameBetting::SetUp() {
  table = BettingTable(Manager().SideCount());
  // CountsPosts chooses between the two sets of figures here, and FillResults has to write to the
  // same names.
  customScores = {CountsPosts() ? prize : bestFinish};
  if (CountsPosts())
    customAwards = {{won}, {staked}, {gates}, {posts}, {misses}};
  else
    customAwards = {{won}, {staked}, {hits}, {misses}};
}

RecordPtr GameBetting::MakeGameRecord(int) const {
  auto record = std::make_shared<GameRecord>(GameType);
  record->InitScore = record->CurScore = BettingTable::startGold;
  return record;
}

// ---- Turns and darts.

void GameBetting::OnNextPlayer(int newIndex) {
  // Read before OpenTurn clears both. The sum covers a stake that was already lost during the turn
  // and one still on the table, which OpenTurn is about to book as lost.
  const int lostStake = table.lostStake + table.PlayersChips;
  // The name has to be taken while table.side still points at the side that lost the stake.
  const QString loser = screen.Side(table.side).name;
  table.OpenTurn(Manager().SideOf(newIndex), Manager().curGameRoundIndex());
  GameBase::OnNextPlayer(newIndex);
  if (lostStake > 0)
    StartSteps("ShowLostStake", ShowLostStake(LocalizationHelper::Text(Texts::lostStake, {loser, Signed(-lostStake)})));
}

void GameBetting::OnNextPlayerFinished() {
  GameBase::OnNextPlayerFinished();
  // A thrower without gold has a turn that is over before the first dart, so the prompt to remove
  // the darts comes at once.
  if (!IsTurnOver()) return;
  isDelayShowRemoveDart = false;
  DoShowRemoveDarts();
}

bool GameBetting::AcceptsKey(Key key) const {
  if (bets.isDrawing) return false;
  // Before the first dart a bounce-out is decided here without asking the base class; it needs
  // only a turn that is not over.
  if (key == Key::BounceOut && DartsThrown() == 0) return !IsTurnOver();
  return GameBase::AcceptsKey(key);
}

bool GameBetting::IsTurnOver() const {
  const HitData* last = CurrentRound().LastValidHit();
  // Beside the usual end, a turn stops when the thrower is broke or when the latest valid dart had
  // an outcome that ends it, such as a loss with thrown posts.
  return GameBase::IsTurnOver() || table.IsBroke(table.side) || (last && OutcomeOf(*last).endsTurn);
}

// Teams end with the round limit, after the last prompt.
bool GameBetting::EndsGame() const { return (IsLastDart() && !Manager().is2v2()) || table.AreTooManyBroke(); }

void GameBetting::NoteForUndo(HitData& dart) const {
  GameBase::NoteForUndo(dart);
  // The copy holds the bank, the purses, the stakes and the gate together, so an undo need not
  // reverse single bookings.
  static_cast<PartyDragonGateScore&>(dart).before = table;
}

void GameBetting::RestoreFromUndo(const HitData& dart) {
  GameBase::RestoreFromUndo(dart);
  table = static_cast<const PartyDragonGateScore&>(dart).before;
}

void GameBetting::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  // A dart that is taken back is not scored again, but the gold is still copied to the records
  // below.
  if (!hit.isBack) {
    const BetOutcome outcome = Score(hitIndex, hit);
    static_cast<PartyDragonGateScore&>(hit).outcome = outcome;
    // From here on isMiss means that the dart lost chips, wherever it landed. FillResults counts
    // its losing darts by this flag.
    hit.isMiss = hit.isPass = outcome.chips < 0;
  }
  RecordGold();
}

void GameBetting::RecordGold() {
  const GameMGR& manager = Manager();
  // Players of one side share a purse, so each of them gets the same gold as CurScore.
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
    manager.RecordOf(index)->CurScore = table.purses[manager.SideOf(index)].VydGold;
}

void GameBetting::FillResults(GameRecord& record) const {
  const BettingTable::Purse& purse = table.purses[Manager().SideOf(Manager().getPlayerIndexByUid(record.uid))];
  const QList<int> own = RoundsIn(record);
  // A purse holds the rounds of the whole side. When mates are counted apart, only the rounds
  // found in the player's own record are added up.
  const auto sum = [&](const std::array<int, BettingTable::rounds>& chips) {
    int total = 0;
    for (int round = 0; round < BettingTable::rounds; ++round)
      if (!AreMatesApart() || own.contains(round)) total += chips[round];
    return QString::number(total);
  };
  const auto winning = std::ranges::count_if(record.ValidDarts(), [](const HitPtr& dart) { return dart->score > 0; });
  const auto losing = std::ranges::count_if(record.ValidDarts(), &HitData::isMiss);
  const auto TempPILLAR = std::ranges::count_if(
      record.ValidDarts(), [](const HitPtr& dart) { return OutcomeOf(*dart).landing == BetOutcome::OnPost; });
  record.setCustomScoreValue(customScores.front().name, QString::number(record.CurScore));
  record.setCustomAwardValue(won.name, sum(purse.ScorePerGame));
  record.setCustomAwardValue(staked.name, sum(purse.PlayersChipsRound));
  record.setCustomAwardValue((CountsPosts() ? gates : hits).name, QString::number(winning));
  record.setCustomAwardValue(posts.name, QString::number(TempPILLAR));
  // With thrown posts, hits on a post have a figure of their own and are taken out here: 4 losing
  // darts, 1 of them on a post, give 3 misses. Otherwise the losing darts count in full.
  record.setCustomAwardValue(misses.name, QString::number(losing - (CountsPosts() ? TempPILLAR : 0)));
}

// ---- What the screen says.

void GameBetting::RefreshScreen() {
  GameBase::RefreshScreen();
  bets.bank = table.BookmakerChips;
  bets.stake = Stake();
  bets.turnResult = Signed(table.Thrower().ScorePerGame[table.round]);
  bets.isBroke = table.IsBroke(table.side);
  ShowGate(wholeGate);
}

QString GameBetting::DartWords(const HitData& dart) const {
  const BetOutcome& outcome = OutcomeOf(dart);
  if (outcome.landing != BetOutcome::SetsPost) return Signed(outcome.chips);
  return LocalizationHelper::Text(hasRunningPost ? Texts::gate : Texts::post);
}

std::optional<QString> GameBetting::LineUnderName(int side) const {
  return table.IsBroke(side) ? LocalizationHelper::Text(Texts::outOfGold) : u""_qs;
}

QString GameBetting::RoundWords(const RoundData&, int side, int round) const {
  // The results have a fixed number of places, so a round beyond them is shown as a dash instead
  // of being read.
  const int result = round < BettingTable::rounds ? table.purses[side].ScorePerGame[round] : 0;
  return result == 0 ? u"–"_qs : Signed(result);
}

void GameBetting::ShowGate(int numbersLit) {
  const Gate& gate = table.gate;
  const QList<int> bulls = {Gate::thrownDoubleBull, Gate::thrownSingleBull};
  // The first post is a bull and the second is still open or a bull too, so another bull would go
  // on winning. Both bulls are lit then, and no post is shown.
  const bool hasGhosts = Gate::IsBull(gate.posts[0]) && (gate.posts[1] == 0 || Gate::IsBull(gate.posts[1]));
  const bool isWhole = numbersLit == wholeGate;

  QList<int> lit = hasGhosts ? bulls : isWhole ? gate.numbers : gate.numbers.first(numbersLit);
  QList<int> standing;
  if (!hasGhosts) standing << gate.posts[0];
  // While the gate lights up, a running post stands on the next number that is not lit: with 4, 5
  // and 6 in the gate and two of them lit, it stands at 6. Once all are lit, value() finds no
  // entry and falls back to the real second post.
  if (!hasGhosts && (isWhole || (hasRunningPost && numbersLit > 0))) standing << gate.numbers.value(lit.size(), gate.posts[1]);
  // A post that has not been set is 0 and must not get a name or a light.
  standing.removeAll(0);

  bets.gate = NamesOf(lit);
  bets.posts = NamesOf(standing);
  bets.postFields = LightsOf(standing);
  bets.hasGhosts = hasGhosts;
  bets.isOpenRing = gate.kind == Gate::OpenRing;

  // Before the first post the board lights the numbers that can be thrown. They are added after
  // bets.gate was written, so they do not appear there as a gate.
  if (gate.posts[0] == 0 && !IsTurnOver()) {
    for (int number = 1; !Gate::IsBull(number); ++number) lit << number;
    if (bullsOpenTurn) lit << bulls;
  }
  screen.litFields = LightsOf(lit);
}

// ---- The shows.

void GameBetting::Hit_UpdateUI(int hitIndex, HitData& hit) {
  GameBase::Hit_UpdateUI(hitIndex, hit);
  if (hit.isBack) {
    // The dart taken back is no longer among the valid ones, so its outcome is read from the last
    // invalid dart. The sign is turned: a win of 15 is shown as −15.
    const int chips = OutcomeOf(*CurrentRound().GetLastInVaildHitData()).chips;
    if (chips != 0) StartSteps("ShowResult", ShowResult(LocalizationHelper::Text(Texts::takenBack), 0, -chips));
    return;
  }
  const BetOutcome& outcome = OutcomeOf(hit);
  const int ring = table.gate.kind == Gate::OpenRing && outcome.chips > 0 ? 0 : outcome.ring;  // there each hit wins just once
  if (outcome.chips != 0 || outcome.ring != 0)
    StartSteps("ShowResult", ShowResult(LocalizationHelper::Text(landingTexts[outcome.landing]), ring, outcome.chips));
  if (const QString clip = OutcomeClip(hitIndex, outcome); !clip.isEmpty()) StartSteps("OutcomeSound", Temp_Hit_PlaySound(clip));
  if (outcome.chips > 0) StartSteps("GoldParticle", GoldParticle(outcome.ring));
}

Steps GameBetting::ShowResult(QString words, int ring, int chips) {
  // The texts begin with the single, so ring 1 is entry 0; ring 0 has no text and must not reach
  // the array.
  bets.resultRing = ring == 0 ? QString() : LocalizationHelper::Text(ringTexts[ring - 1]) + u" ×"_qs + QString::number(ring);
  bets.resultAmount = chips == 0 ? QString() : Signed(chips);
  // Set after the ring and the amount, because filled words are what make a result count as shown;
  // emptying them hides it again.
  bets.resultWords = words;
  co_await Seconds{resultShow};
  bets.resultWords = QString();
}

Steps GameBetting::ShowLostStake(QString note) {
  bets.lostStakeNote = note;
  co_await Seconds{lostStakeShow};
  bets.lostStakeNote = QString();
}

Steps GameBetting::Temp_Hit_PlaySound(QString clip) {
  co_await Seconds{outcomeSoundDelay};
  GlobalPlaySoundsSystem::PlayOneShot(clip);
}

Steps GameBetting::GoldParticle(int ring) {
  co_await Seconds{goldDelay};
  bets.isGoldRaining = true;
  // A higher ring makes the gold fall longer: a triple adds 2 seconds to the time of a single,
  // which is 4 more sounds at half a second each.
  for (double left = goldLasts + ring; left > 0; left -= betweenGoldSounds) {
    GlobalPlaySoundsSystem::PlayOneShot("GoldChipsSound");
    co_await Seconds{betweenGoldSounds};
  }
  bets.isGoldRaining = false;
}

Steps GameBetting::LightGate() {
  // One more number is lit at each step, so a gate of 6 takes about 0.6 seconds; the call after
  // the loop then shows it whole, with its final posts.
  for (int lit = 1; lit <= table.gate.numbers.size(); ++lit) {
    ShowGate(lit);
    GlobalPlaySoundsSystem::PlayOneShot("DragonGateAudio");
    co_await Seconds{betweenNumbers};
  }
  ShowGate(wholeGate);
  GlobalPlaySoundsSystem::PlayOneShot("DragonGatePassAudio");
}

void GameBetting::ShowInfo(double seconds) {
  bets.isInfoShown = true;
  StartSteps("Info", HideInfoAfter(seconds));
}

Steps GameBetting::HideInfoAfter(double seconds) {
  co_await PlaySeconds(seconds);
  bets.isInfoShown = false;
}

void GameBetting::Cls_Info() {
  StopSteps("Info");
  // The stopped step no longer gets to its own last line, so the flag has to be cleared here.
  bets.isInfoShown = false;
}

void GameBetting::StopShows() {
  GameBase::StopShows();
  Cls_Info();
  if (HasWinner()) return;  // the last dart's show goes on until the winner's
  // Stopping a show halfway skips its clean-up as well. The three lines below do it instead, or a
  // result, a note or the gold would stay on screen.
  for (const char* show : {"ShowGate", "ShowResult", "ShowLostStake", "OutcomeSound", "GoldParticle"}) StopSteps(show);
  bets.resultWords = QString();
  bets.lostStakeNote = QString();
  bets.isGoldRaining = false;
}
