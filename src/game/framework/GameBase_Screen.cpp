#include "game/framework/GameBase.h"

static QString NameOf(RoundCondition rule) {
  switch (rule) {
    case RoundCondition::DOUBLE: return QStringLiteral("double");
    case RoundCondition::MASTER: return QStringLiteral("master");
    case RoundCondition::TRIPLE: return QStringLiteral("triple");
    default: return QStringLiteral("open");
  }
}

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
  QVariantList players;
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    const GamePlayer& player = *manager.getOrderPlayer(index);
    players << QVariantMap{{"name", player.name()}, {"photo", player.photo()}, {"color", manager.ColorOf(index)}};
    BackgroundOf(player);  // read now, so that no turn has to wait for it
  }
  screen.players = players;
  screen.title = GetGameTitleName();
  screen.gameName = GetGameName();
  screen.isScoreBoard = manager.IsScoreBoardMode();
  screen.isTeams = manager.is2v2();
  screen.isShowMPR = isShowMPR;
  screen.sideCount = manager.SideCount();
}

// What stays for a turn.
void GameBase::ShowSides() {
  const GameMGR& manager = Manager();
  for (int side = 0; side < manager.SideCount(); ++side) {
    const int index = manager.ThrowerOf(side, manager.curGameRoundIndex);
    SideState& shown = screen.Side(side);
    shown.name = manager.getOrderPlayer(index)->name();
    shown.partner = manager.is2v2() ? manager.getOrderPlayer(index ^ 1)->name() : QString();
    shown.photo = manager.getOrderPlayer(index)->photo();
    shown.color = manager.ColorOf(index);
    ShowRounds(shown, RecordOfSide(side));
  }
  screen.round = manager.curGameRoundIndex + 1;
  screen.throwingSide = manager.curOrderTeamIndex();
  screen.background = QVariant::fromValue(BackgroundOf(CurrentPlayer()));
}

EffectAnimation* GameBase::BackgroundOf(const GamePlayer& player) {
  if (Manager().IsScoreBoardMode() || GameType == GAME_TYPE::PRACTICE_SHOOTOUT) return {};
  return backgrounds.Of(player.userInfo->InGameBackground());
}

// Everything that a dart can change is read anew from the records, so the screen can't drift away from them.
void GameBase::RefreshScreen() {
  const GameMGR& manager = Manager();
  for (int side = 0; side < manager.SideCount(); ++side) {
    SideState& shown = screen.Side(side);
    shown.score = ShownScore(side);
    shown.isOut = manager.getOrderPlayer(manager.ThrowerOf(side, manager.curGameRoundIndex))->IsOut();
  }
  ShowRounds(screen.Side(manager.curOrderTeamIndex()), CurrentRecord());
  screen.roundLimit = manager.roundLimit() >= noRoundLimit ? 0 : manager.roundLimit();
  ShowTurn();
  ShowButtons();
}

void GameBase::ShowTurn() {
  const GameMGR& manager = Manager();
  const RoundData& round = CurrentRound();
  QStringList darts, words;
  QList<bool> counts;
  for (const HitPtr& dart : round.VaildHitDatas) {
    darts << dart->ToString();
    words << dart->LongText();
    counts << Counts(*dart);
  }
  screen.darts = darts;
  screen.dartWords = words;
  screen.dartsCount = counts;
  screen.isBust = round.isOver();
  screen.turnScore = round.isOver() ? 0 : round.GetRoundScore();
  screen.isTurnOver = IsTurnOver();

  const int next = NextThrower();
  screen.nextSide = next < 0 ? -1 : manager.SideOf(next);
  screen.nextName = next < 0 ? QString() : screen.players.value()[next].toMap()[QStringLiteral("name")].toString();
}

void GameBase::ShowButtons() {
  const GameMGR& manager = Manager();
  const bool isListening = manager.EnableDoHit && isReadyNextPlayer;
  const bool isOnline = manager.isOnlineMode();
  screen.canUndo = isListening && !isOnline && AcceptsKey(Key::Back);
  screen.canBounceOut = isListening && !isOnline && AcceptsKey(Key::BounceOut);
  screen.canPassTurn = isListening && AcceptsKey(Key::NextPlayer) && (!isOnline || manager.IsMainUsersTurn());
}

// The order index of who throws after this turn; -1 if the game ends with it.
int GameBase::NextThrower() const {
  const GameMGR& manager = Manager();
  const Turn next = NextTurn();
  const int sides = manager.SideCount();
  for (int step = 0; step < 2 * sides; ++step) {
    const int place = manager.SideOf(next.player) + step;
    const int round = next.round + place / sides;
    if (manager.roundLimit() > 0 && round >= manager.roundLimit()) break;
    if (const int index = manager.ThrowerOf(place % sides, round); !manager.getOrderPlayer(index)->IsOut()) return index;
  }
  return -1;
}

void GameBase::ShowRules(const PlayerGameSetting& rules) {
  screen.inRule = NameOf(rules.roundIN);
  screen.outRule = NameOf(rules.roundOUT);
}
