/*
 * Runs a countdown from 501 for two players, in which the list of turns is the record that scores
 * are worked out from. Hit adds a dart to the last turn, DoBack takes one away and DoNextPlayer
 * opens an empty turn; each then calls Show, which derives scores, round and thrower afresh. Turns
 * alternate, so even places in the list are Ann's and odd ones Ben's.
 */
#include "scenes/Plain501.h"
#include <numeric>
#include "players/UserInfo.h"

static const QStringList names = {"Ann", "Ben"};

static int Sum(const QList<int>& points) { return std::accumulate(points.begin(), points.end(), 0); }

static QStringList Texts(const QList<int>& points) {
  QStringList texts;
  for (int dart : points) texts << QString::number(dart);
  return texts;
}

void Plain501::Start() {
  GameRunner::Start();
  QVariantList players;
  for (int side = 0; side < names.size(); ++side) {
    players << QVariantMap{{"name", names[side]}, {"photo", QUrl()}, {"color", side}};
    screen.Side(side).name = names[side];
    screen.Side(side).color = side;
  }
  screen.players = players;
  screen.sideCount = int(names.size());
  screen.gameName = "501";
  screen.hasRules = true;
  screen.canUndo = screen.canBounceOut = screen.canPassTurn = true;
  Show();
  turnPhase = TurnPhase::Open;
  ShowStart();
}

void Plain501::Hit(int points) {
  HideNotices();
  StopShows();
  turns.last() << points;
  Show();
  // Needs Show to have run, as that brings the score up to date. A turn ends with its third dart
  // or at zero.
  if (turns.last().size() == 3 || screen.Side(Thrower()).score == 0) StartSteps("EndTurn", EndTurn());
}

Steps Plain501::EndTurn() {
  if (screen.turnScore == 180) {
    AnnounceAward("Ton80");
    const auto thrower = std::make_shared<UserInfo>();
    co_await PlayAwardVideo(thrower);
  }
  if (screen.Side(Thrower()).score == 0) turnPhase = TurnPhase::Decided;
  if (HasWinner())
    co_await ShowWinnerPanel({Thrower()}, false);
  else
    co_await ShowPrompt(0);
  isOver = HasWinner();
}

void Plain501::DoBack() {
  StopShows();
  // The turn must hold a dart: removeLast may not be called on an empty list.
  turns.last().removeLast();
  Show();
}

void Plain501::DoBounce() {
  DoBack();
  // The dart still counts as thrown but scores nothing: 20, 5 becomes 20, 0.
  Hit(0);
}

void Plain501::DoNextPlayer() {
  StopShows();
  turns.emplace_back();
  Show();
  ShowNextPlayer();
}

QList<QStringList> Plain501::DartsByRound() const {
  QList<QStringList> rounds;
  for (int turn = Thrower(); turn < turns.size(); turn += 2) rounds << Texts(turns[turn]);
  return rounds;
}

void Plain501::Show() {
  for (int side = 0; side < names.size(); ++side) {
    QList<int> scores;
    for (int turn = side; turn < turns.size(); turn += 2) scores << Sum(turns[turn]);
    screen.Side(side).roundScores = scores;
    screen.Side(side).score = 501 - Sum(scores);
  }
  // One and two turns are round 1, three and four are round 2.
  screen.round = int(turns.size() + 1) / 2;
  screen.throwingSide = Thrower();
  screen.nextSide = 1 - Thrower();
  screen.nextName = names[1 - Thrower()];
  screen.darts = Texts(turns.last());
  screen.turnScore = Sum(turns.last());
}
