/*
 * Runs a turn in two stages: chips are placed while the darts are held, then the darts are thrown
 * at a gate that chance draws. OnNextPlayerFinished opens the bet, and either the countdown or the
 * player closes it through OnVydGoldOk. EndTimer then lays the chips still owed and releases the
 * darts. The first dart draws the gate or loses the stake, and later darts are scored against
 * table.gate.
 */
#include "game/party/betting/GamePartyDragonGateA.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

namespace {

// All in seconds.
constexpr int betSeconds = 5;
constexpr double betweenChips = 0.1;
constexpr double postFade = 1;
constexpr double infoShow = 3;

}  // namespace

GamePartyDragonGateA::GamePartyDragonGateA() {
  delaySecond_ShowRemoveDarts = 3;
  hasRunningPost = true;
  goldDelay = 1.5;
}

void GamePartyDragonGateA::SetUp() {
  GameBetting::SetUp();
  ForwardReverse = true;
}

void GamePartyDragonGateA::StopShows() {
  GameBetting::StopShows();
  // Steps that are cut short don't reach their own last lines, which close the bet, end the
  // drawing and release the darts. That is made up for here.
  for (const char* step : {"CountdownTimer", "PlaceChips", "EndTimer"}) StopSteps(step);
  bets.isBetOpen = false;
  bets.isDrawing = false;
  if (screen.areDartsHeld) HoldDarts(false);
}

// ---- The bet.

void GamePartyDragonGateA::OnNextPlayer(int newIndex) {
  GameBetting::OnNextPlayer(newIndex);
  HoldDarts(!IsTurnOver());
}

void GamePartyDragonGateA::OnNextPlayerFinished() {
  GameBetting::OnNextPlayerFinished();
  if (IsTurnOver()) return;
  chipsWanted = 0;
  // The flag is still set from the last bet; left so, PlaceChipsUpTo and OnVydGoldOk would return
  // at once.
  bets.isBetClosing = false;
  StartSteps("CountdownTimer", CountdownTimer());
  bets.isBetOpen = true;
}

Steps GamePartyDragonGateA::CountdownTimer() {
  for (bets.secondsLeft = betSeconds; bets.secondsLeft > 0; bets.secondsLeft = bets.secondsLeft - 1) co_await PlaySeconds(1);
  OnVydGoldOk();
}

void GamePartyDragonGateA::PlaceChipsUpTo(int count) {
  if (!bets.isBetOpen || bets.isBetClosing) return;
  // Chips are not taken back: with 4 placed, a count of 2 still means 4. Steps already running
  // read the new goal on their next pass, so they needn't be restarted.
  chipsWanted = std::max(count, Stake());
  if (!IsRunning("PlaceChips")) StartSteps("PlaceChips", PlaceChips());
}

Steps GamePartyDragonGateA::PlaceChips() {
  while (Stake() < chipsWanted && OnSetUpChips()) co_await Seconds{betweenChips};
}

bool GamePartyDragonGateA::OnSetUpChips() {
  if (!table.PlaceChip()) return false;
  GlobalPlaySoundsSystem::PlayOneShot("CoinSoundEffects");
  RecordGold();
  RefreshScreen();
  return true;
}

void GamePartyDragonGateA::OnVydGoldOk() {
  if (!bets.isBetOpen || bets.isBetClosing) return;
  bets.isBetClosing = true;
  StopSteps("CountdownTimer");
  StopSteps("PlaceChips");
  StartSteps("EndTimer", EndTimer());
}

Steps GamePartyDragonGateA::EndTimer() {
  // Without a bet the usual stake is placed. Otherwise chipsWanted stands, so if 5 were wanted and
  // 3 lay there at closing, the last 2 still follow before the darts are released.
  if (Stake() == 0) chipsWanted = table.UsualStake();
  co_await PlaceChips();
  bets.isBetOpen = false;
  HoldDarts(false);
  if (table.round == 0 && table.side == 0) ShowInfo(infoShow);
  if (!isPlainCasino) GlobalPlaySoundsSystem::PlayOneShot("CoinSoundStart");
}

// ---- The darts.

BetOutcome GamePartyDragonGateA::Score(int hitIndex, HitData& dart) {
  const BetOutcome outcome = hitIndex == 0 ? ScoreFirstDart(dart.Row()) : table.ThrowAtDrawnGate(dart.Row());
  if (hitIndex == MaxHit - 1) table.ReturnStake();
  if (outcome.chips < 0) dart.keyCode = KeyCode::miss;
  // Only a first dart keeps a loss as its score: an outcome of -3 chips gives -3 there, but 0 for
  // a later dart.
  dart.score = hitIndex == 0 ? outcome.chips : std::max(0, outcome.chips);
  dart.isGameFinish = hitIndex > 0 && EndsGame();
  // A first dart ends no game. But who plays alone and has staked his last gold on it gets no other turn.
  if (hitIndex == 0 && Manager().SideCount() == 1 && table.IsBroke(0)) CurrentPlayer().State = GamePlayer::STATE::OUT;
  return outcome;
}

BetOutcome GamePartyDragonGateA::ScoreFirstDart(const KeyMap& dart) {
  if (dart.isMiss() || dart.isBull()) return table.LoseStake();
  table.gate = Gate::Drawn(dart.number, Random::Between(1, Gate::lots, "gate"), ForwardReverse);
  // Ordinary gates and open rings take turns in direction. A gate on a bull has none, so it leaves
  // the turn as it was.
  if (!table.gate.IsOnBull()) ForwardReverse = !ForwardReverse;
  return {BetOutcome::SetsPost};
}

void GamePartyDragonGateA::Hit_PlaySound(int hitIndex, HitData& hit) {
  if (OutcomeOf(hit).landing == BetOutcome::SetsPost)
    GlobalPlaySoundsSystem::PublicPlayAudio("DragonColumnAppears");
  else
    GameBetting::Hit_PlaySound(hitIndex, hit);
}

QString GamePartyDragonGateA::OutcomeClip(int hitIndex, BetOutcome outcome) const {
  if (hitIndex == 0) return {};
  if (outcome.chips < 0) return "LoseChips";
  return table.gate.IsOnBull() ? "BigGhost" : table.gate.kind == Gate::OpenRing ? "GantryFullyOpen" : "WinChip";
}

void GamePartyDragonGateA::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameBetting::Hit_PlayEffect(hitIndex, hit);
  if (OutcomeOf(hit).landing == BetOutcome::SetsPost) StartSteps("ShowGate", EliminateTheTargetBlock());
}

Steps GamePartyDragonGateA::EliminateTheTargetBlock() {
  bets.isDrawing = true;
  HoldDarts(true);
  // The posts of an ordinary gate or open ring stand alone for a second before the numbers light
  // up; a bull gate lights up at once.
  if (!table.gate.IsOnBull()) {
    ShowGate(0);
    co_await Seconds{postFade};
  }
  co_await LightGate();
  bets.isDrawing = false;
  HoldDarts(false);
}
