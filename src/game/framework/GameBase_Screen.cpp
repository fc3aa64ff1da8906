/*
 * Copies the state of the game into the screen object, which the display reads. ShowPlayers fills
 * in what holds for the whole game, ShowSides what holds for a turn, and RefreshScreen what a dart
 * can change. The order within them matters: the list of players is needed for the name of the
 * next thrower, and the round limit for the round heads. ShowButtons can also be called alone,
 * whenever only the permitted keys have changed.
 */
#include "game/framework/GameBase.h"
#include "shell/GameTypeList.h"

constexpr int fewestRoundHeads = 20;  // of a game without a round limit

static QString NameOf(RoundCondition rule) {
  switch (rule) {
    case RoundCondition::DOUBLE: return QStringLiteral("double");
    case RoundCondition::MASTER: return QStringLiteral("master");
    case RoundCondition::TRIPLE: return QStringLiteral("triple");
    default: return QStringLiteral("open");
  }
}

// A round that is over, as after a bust, counts 0 here whatever its darts scored. The record
// itself chooses between MPR and PPD for the average.
static void ShowRounds(SideState& shown, const GameRecord& record) {
  QList<int> scores;
  scores.reserve(record.GetRoundCount());
  for (const RoundData& round : record.roundDatas) scores << (round.isOver() ? 0 : round.GetRoundScore());
  shown.roundScores = scores;
  shown.average = record.isShowMPR ? record.MPR() : record.PPD();
}

// What stays for the whole game.
void GameBase::ShowPlayers() {
  const GameMGR& manager = Manager();
  // Set before the loop, because BackgroundOf reads it to see whether the game brings its own
  // scenery.
  screen.backgroundFilm = manager.IsScoreBoardMode() ? QString() : GameBackgrounds::FilmOf(backgroundVideo);
  QVariantList players;
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    const GamePlayer& player = *manager.getOrderPlayer(index);
    players << QVariantMap{{"name", player.name()}, {"photo", player.photo()}, {"color", manager.ColorOf(index)}};
    BackgroundOf(player);  // read now, so that no turn has to wait for it
  }
  screen.players = players;
  screen.title = GetGameTitleName();
  screen.gameName = GetGameName();
  screen.hasRules = !GetGameRules().isEmpty();
  screen.isScoreBoard = manager.IsScoreBoardMode();
  screen.isTeams = manager.is2v2();
  screen.isOnline = manager.isOnlineMode();
  screen.isParallel = manager.IsParallel();
  screen.isShowMPR = isShowMPR;
  screen.sideCount = manager.SideCount();
}

// What stays for a turn.
void GameBase::ShowSides() {
  const GameMGR& manager = Manager();
  for (int side = 0; side < manager.SideCount(); ++side) {
    const int index = manager.ThrowerOf(side, manager.curGameRoundIndex());
    SideState& shown = screen.Side(side);
    shown.name = manager.getOrderPlayer(index)->name();
    // Partners are neighbours in the order, and flipping the lowest bit finds the other one: 0 and
    // 1 belong together, as do 2 and 3.
    shown.partner = manager.is2v2() ? manager.getOrderPlayer(index ^ 1)->name() : QString();
    shown.photo = manager.getOrderPlayer(index)->photo();
    shown.color = manager.ColorOf(index);
    ShowRounds(shown, RecordOfSide(side));
  }
  screen.round = manager.curGameRoundIndex() + 1;
  screen.throwingSide = manager.curOrderTeamIndex();
  screen.background = QVariant::fromValue(BackgroundOf(CurrentPlayer()));
}

// Null means that the player's own background is not used: the game has its own scenery or is a
// scoreboard.
EffectAnimation* GameBase::BackgroundOf(const GamePlayer& player) {
  const bool hasOwnScenery = GameType == GAME_TYPE::PRACTICE_SHOOTOUT || !screen.backgroundFilm.value().isEmpty();
  if (hasOwnScenery || Manager().IsScoreBoardMode()) return {};
  return backgrounds.Of(player.userInfo->InGameBackground());
}

// Everything that a dart can change is read anew from the records, so the screen can't drift away from them.
void GameBase::RefreshScreen() {
  const GameMGR& manager = Manager();
  for (int side = 0; side < manager.SideCount(); ++side) {
    SideState& shown = screen.Side(side);
    shown.score = ShownScore(side);
    shown.isOut = manager.getOrderPlayer(manager.ThrowerOf(side, manager.curGameRoundIndex()))->IsOut();
  }
  // Only the throwing side's rounds are read again, since ShowSides has read those of all sides at
  // the start of the turn.
  ShowRounds(screen.Side(manager.curOrderTeamIndex()), CurrentRecord());
  // On the screen 0 stands for no limit. ShowWords tests for it, so this has to come before that
  // call.
  screen.roundLimit = manager.roundLimit() >= noRoundLimit ? 0 : manager.roundLimit();
  ShowTurn();
  ShowWords();
  ShowButtons();
}

void GameBase::ShowWords() {
  // Without a limit there are 20 heads at first, and from round 20 on one more than the current
  // round: in round 20, max(21, 20) gives 21.
  QStringList heads(screen.roundLimit > 0 ? screen.roundLimit.value() : std::max(screen.round + 1, fewestRoundHeads));
  for (int round = 0; round < heads.size(); ++round) heads[round] = RoundHead(round);
  screen.roundHeads = heads;
  for (int side = 0; side < Manager().SideCount(); ++side) {
    QStringList words;
    // The number of words collected so far is also the index of the round being read, from 0.
    for (const RoundData& round : RecordOfSide(side).roundDatas) words << RoundWords(round, side, int(words.size()));
    screen.Side(side).roundWords = words;
    const std::optional<QString> line = LineUnderName(side);
    // No line at all gives an invalid QVariant, which stays distinct from a line that is empty.
    screen.Side(side).line = line ? QVariant(*line) : QVariant();
  }
}

void GameBase::ShowTurn() {
  const GameMGR& manager = Manager();
  const RoundData& round = CurrentRound();
  QStringList darts, words;
  QList<bool> counts;
  for (const HitPtr& dart : round.VaildHitDatas) {
    darts << dart->ToString();
    words << DartWords(*dart);
    counts << Counts(*dart);
  }
  screen.darts = darts;
  screen.dartWords = words;
  screen.dartsCount = counts;
  // The darts' own text tells a miss from a hit, so a last dart that missed leaves no field to
  // light up.
  const bool isLastHit = !darts.isEmpty() && darts.last() != HitData::Missed();
  screen.lastField = isLastHit ? round.VaildHitDatas.back()->ThrownRow().Field() : QString();
  screen.isBust = round.isOver();
  screen.turnScore = round.isOver() ? 0 : round.GetRoundScore();
  screen.isTurnOver = IsTurnOver();

  const int next = NextThrower();
  screen.nextSide = next < 0 ? -1 : manager.SideOf(next);
  // The next thrower is an order index, and ShowPlayers filled the list in that same order.
  screen.nextName = next < 0 ? QString() : screen.players.value()[next].toMap()[QStringLiteral("name")].toString();
}

void GameBase::ShowButtons() {
  const GameMGR& manager = Manager();
  // A game that is no longer the current one offers no undo, bounce-out or pass, and refuses no
  // entry on behalf of its successor.
  const bool isCurrent = manager.GetCurGame() == this;
  const bool isListening = isCurrent && IsListening();
  const bool isOnline = manager.isOnlineMode();
  // Offline, everybody plays at this board, so every turn is its own. Online, only the main user's
  // turn may be undone or passed from here.
  const auto isOwnTurn = [&] { return !isOnline || manager.IsMainUsersTurn(); };
  screen.canUndo = isListening && Takes(Key::Back) && isOwnTurn();
  screen.canBounceOut = isListening && !isOnline && Takes(Key::BounceOut);
  screen.canPassTurn = isListening && Takes(Key::OK) && isOwnTurn();
  RefuseEntry(isCurrent && (IsPassing() || IsRobotsTurn()));
  if (!isOnline || !isCurrent) return;  // its players may be gone before its menu is
  screen.takesTouchedDarts = manager.TakesTouchedDarts() && isListening && manager.IsMainUsersTurn() && Takes(Key::Dart);
  if (!manager.IsParallel()) screen.waitsFor = manager.IsMainUsersTurn() ? QString() : CurrentPlayer().name();
}

// The order index of who throws after this turn; -1 if the game ends with it.
int GameBase::NextThrower() const {
  if (IsWon()) return -1;
  const GameMGR& manager = Manager();
  const Turn next = NextTurn();
  const int sides = manager.SideCount();
  // Two full rounds are searched, because the thrower of a side depends on the round and one round
  // could miss a partner who is still in.
  for (int step = 0; step < 2 * sides; ++step) {
    // With 2 sides, a next turn of side 1 in round 4 and step 1, place is 2: side 0 in round 5.
    const int place = manager.SideOf(next.player) + step;
    const int round = next.round + place / sides;
    // Rounds count from 0, so with a limit of 8 the search ends at round 8. A limit of 0 doesn't
    // end it.
    if (manager.roundLimit() > 0 && round >= manager.roundLimit()) break;
    if (const int index = manager.ThrowerOf(place % sides, round); !manager.getOrderPlayer(index)->IsOut()) return index;
  }
  return -1;
}

void GameBase::ShowRules(const PlayerGameSetting& rules) {
  screen.inRule = NameOf(rules.roundIN);
  screen.outRule = NameOf(rules.roundOUT);
  screen.bullRule = rules.BullName();
}
