/*
 * Translates game events into display calls for the accessory. Between calls it keeps the game
 * type, the step of the turn and the dart records; scores, players and rules are read afresh
 * through readGame and readAverages. The mode, which follows from the game type, decides whether
 * an update is shown, so Re_GameBox_OnStartGame has to run before the others. Checkout suggestion
 * and averages compete for the same row, and the last handlers choose between them.
 */
#include "gamebox/GameBoxController.h"
#include "gamebox/GameBoxDisplay.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"

using namespace GameBoxDisplay;

namespace {

void ShowLayout(GAME_TYPE type, const ShownGame& game) {
  // The first player's rules stand for the whole game; value(0) gives a default player when the
  // list is empty.
  const PlayerGameSetting first = game.players.value(0).setting;
  const bool doubleIn = first.roundIN == RoundCondition::DOUBLE;
  QList<int> scores;
  for (const ShownGame::Player& player : game.players) scores.append(player.startScore);

  if (GameTypeExtends::isZeroOne(type)) {
    const RuleLamps rules{doubleIn, first.roundOUT == RoundCondition::DOUBLE, first.roundOUT == RoundCondition::MASTER};
    return InitialZeroOneGame(rules, first.bullscore_ingame == BULL::TYPE5050, scores);
  }
  if (GameTypeExtends::isCountUp(type))  // it takes the bull's worth from the app's options
    return InitialCountUpGame(doubleIn, GlobalGameSetting::Get().singleBullScore_50(), scores);
  if (GameTypeExtends::isBullHunter(type)) return InitialBullHunterGame(type == GAME_TYPE::BULLHUNTER_5050, scores);
  if (GameTypeExtends::isCricket(type)) return ShowStart({{}, false, scores, {}});  // its targets take the row
  // The remaining games start each player at 0, whatever startScore says.
  ShowStart({{}, {}, QList<int>(scores.size(), 0), roundsPlayed});
}

}  // namespace

bool GameBoxController::IsCustomizedMode() const {
  return GameTypeExtends::isZeroOne(gameType) || GameTypeExtends::isCricket(gameType) || GameTypeExtends::isCountUp(gameType) ||
         GameTypeExtends::isBullHunter(gameType);
}

bool GameBoxController::IsGeneralMode() const {
  // Unlike IsCustomizedMode, this asks for a connection too.
  return (GameTypeExtends::isPractice(gameType) || GameTypeExtends::isParty(gameType)) && IsConnected();
}

void GameBoxController::Re_GameBox_OnStartGame(GAME_TYPE type) {
  // Set first, because the mode checks and the layout below depend on it.
  gameType = type;
  steps = {};
  dartRecords.clear();
  ShowStartLayout();
  Re_Gamebox_OnNextPlayerGameBoxDarts();
}

void GameBoxController::ShowStartLayout() {
  if (IsEitherMode()) ShowLayout(gameType, readGame());
}

void GameBoxController::Re_GameBox_ChangePlayerGameBoxSignLight() {
  if (!IsEitherMode()) return;
  const ShownGame game = readGame();
  ShowThrower(game.ThrowerNumber(), game.players.size());
}

void GameBoxController::Re_GameBox_OnAllPlayerFinishedGame(const QList<qint64>& rankedUids, const QList<int>& places) {
  if (!IsCustomizedMode()) return;
  const QList<ShownGame::Player> players = readGame().players;
  QList<int> sides;
  // Sides are numbered in the order in which they first appear, so team mates share a place.
  // Without `places`, sides 7, 7, 4 give places 1, 1, 2. An entry in `places` counts from 0 and
  // wins over this.
  for (qsizetype index = 0; index < rankedUids.size(); ++index) {
    const auto player = std::ranges::find(players, rankedUids[index], &ShownGame::Player::uid);
    if (player == players.end()) continue;
    if (!sides.contains(player->side)) sides << player->side;
    ShowPlacing(int(player - players.begin()) + 1, places.value(index, int(sides.indexOf(player->side))) + 1);
  }
}

void GameBoxController::ClearGameBox() { Clear(); }

void GameBoxController::Re_GameBox_UpdatePlayerGameBoxScores(int score) {
  if (IsCustomizedMode()) ShowScore(readGame().ThrowerNumber(), score);
}

void GameBoxController::Re_GameBox_UpdatePlayerGameBoxScoresForIndex(int playerIndex, int score) {
  // Takes an index from 0, while the display counts players from 1.
  if (IsEitherMode()) ShowScore(playerIndex + 1, score);
}

void GameBoxController::Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(int score) {
  if (IsGeneralMode()) ShowScore(readGame().ThrowerNumber(), score);
}

void GameBoxController::Re_GameBox_UpdatePlayerGameBoxInOutType(RoundCondition inType, RoundCondition outType) {
  using enum RoundCondition;
  // Every in rule but OPEN sets the first flag; an out rule of OPEN or TRIPLE sets neither of the
  // other two.
  if (IsCustomizedMode()) ShowRules({inType != OPEN, outType == DOUBLE, outType == MASTER});
}

void GameBoxController::Re_GameBox_ShowGameAverage() {
  // In Cricket the row belongs to the targets, so averages come only through the call for the next
  // player.
  if (!GameTypeExtends::isCricket(gameType)) Re_GameBox_ShowNextPlayerAverage();
}

void GameBoxController::Re_GameBox_ShowNextPlayerAverage() {
  if (!IsCustomizedMode() || !IsConnected()) return;
  const ShownGame::Averages thrower = readAverages();
  // In 01 a finish and in Cricket the targets may have taken the row: these two write all of it.
  if (GameTypeExtends::isZeroOne(gameType))
    ShowAverageRow(thrower.darts, pointsPerDart, thrower.ppd);
  else if (GameTypeExtends::isCricket(gameType))
    ShowAverageRow(thrower.darts, marksPerRound, thrower.mpr);
  else
    ShowAverageNumbers(thrower.darts, GameTypeExtends::isBullHunter(gameType) ? thrower.bpr : thrower.ppd);
}

void GameBoxController::Re_GameBox_ShowGameBoxAverageForGeneralMode(int totalDarts, int rounds) {
  if (IsGeneralMode()) ShowDartsAndRounds(totalDarts, rounds);
}

void GameBoxController::Re_GameBox_ShowSuggestOutOrAverage(const QList<GameBoxDart>& darts, int lastScore) {
  if (!IsCustomizedMode()) return;
  const bool hasDartInHand = steps.GetCurrentStep() < GameBoxDartsStepCalculator::maxStep;
  // A suggestion needs a score within reach, a dart still to throw and a list that is not empty;
  // if one is lacking, the averages are shown.
  if (lastScore <= highestFinish && hasDartInHand && !darts.empty())
    ShowSuggestOut(darts);
  else
    Re_GameBox_ShowGameAverage();
}

void GameBoxController::Re_GameBox_ShowNextPlayerSuggestOutOrAverage(const QList<GameBoxDart>& darts) {
  if (!IsCustomizedMode()) return;
  // Unlike the method above, this does not look at the step of the turn, and it falls back to the
  // averages in Cricket too.
  if (readGame().Thrower().score <= highestFinish && !darts.empty())
    ShowSuggestOut(darts);
  else
    Re_GameBox_ShowNextPlayerAverage();
}
