/*
 * Fills the screen state of a party game from the engine's players, darts and ranks. ShowGame sets
 * what holds for the whole game and then calls RefreshScreen, which rebuilds players, sides, turn
 * and marks and at last emits refreshed. That order matters: ShowPlayers refills sides,
 * throwingSide and round, which the later steps use as indices and sizes. The smaller methods work
 * out who throws next, who has finished or been knocked out, and which buttons count.
 */
#include "game/presentation/screen/ShowCheckout.h"
#include "game/standard/cricket/CricketTally.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/BlockHelper.h"
#include "party/protocol/Client.h"
#include "party/views/PartyGame.h"
#include "party/views/PartySeats.h"
#include "party/views/PartyStream.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

using Data::BlockHelper;
using PartyDarts::Darts;

constexpr int dartsInTurn = Data::GameSetting::GetRound();

int FamilyOf(GAME_TYPE type) {
  if (GameTypeHelper::IsZeroOne(type)) return Texts::familyZeroOne;
  if (GameTypeHelper::IsCricket(type)) return Texts::cricket;
  return GameTypeHelper::IsCountUp(type) ? Texts::countUpTitle : Texts::bullHunter;
}

}  // namespace

void PartyGame::ShowGame() {
  const GlobalValues& chosen = GlobalData::Get();
  const QString bullRule = IsBull5050() ? "50/50" : "25/50";
  screen.title = LocalizationHelper::Text(FamilyOf(gameType));
  // The title already names bull hunter, so its bull rule stands in the place of the game's name,
  // and bullRule is not set for it below.
  screen.gameName = GameTypeHelper::IsBullHunter(gameType) ? bullRule : LocalizationHelper::GameName(gameType);
  if (GameTypeHelper::IsZeroOne(gameType) || gameType == GAME_TYPE::COUNTUP_STANDARD) screen.bullRule = bullRule;
  screen.hasRules = !GetGameRules().isEmpty();
  screen.isScoreBoard = chosen.IsScoreBoardMode();
  screen.isShowMPR = GameTypeHelper::IsCricket(gameType);
  screen.hasStrokeMarks = GlobalGameSetting::Get().cricketDisplay_III;
  screen.roundLimit = AwardHandler::Inst()->MaxRounds();
  if (gameType == GAME_TYPE::COUNTUP_CRICKET) screen.litFields = QStringList{"20", "19", "18", "17", "16", "15", "25", "BULL"};
  if (GameTypeHelper::IsBullHunter(gameType)) {
    screen.aims = QStringList{"BULL"};
    screen.litFields = QStringList{"25", "BULL"};
  }
  RefreshScreen();
}

void PartyGame::RefreshScreen() {
  ShowPlayers();
  for (int side = 0; side < sides.size(); ++side) ShowSide(side);
  ShowTurn();
  ShowMarks();
  // Comes last because listeners such as PartyGameBox read throwingSide, isTurnOver and the rules
  // from the screen at once.
  emit refreshed();
}

// Profiles may come late, and a toss is told only with the first dart if the game began in the same update.
void PartyGame::ShowPlayers() {
  sides.clear();
  QVariantList players;
  for (const QUuid& id : AwardHandler::Inst()->ThrowOrder()) {
    const GamePlayerInfomation* player = AwardHandler::FindGamePlayerInfomation(id);
    // sides grows along with this loop, so its size is the place of the player being added, 0 for
    // the first. He must be appended after his map is built.
    players << QVariantMap{{"name", PartySeats::NameOf(*player)},
                           {"photo", player->Picture()},
                           {"color", PartySeats::ColorOf(*player, int(sides.size()))}};
    sides << player;
  }
  screen.players = players;
  screen.sideCount = int(sides.size());
  // Looks for the same object, not an equal one; -1 would mean that the current player is not in
  // the throw order.
  screen.throwingSide = int(sides.indexOf(AwardHandler::FindCurrentPlayer()));
  screen.round = AwardHandler::Inst()->Round();
  if (!screen.isScoreBoard) screen.background = QVariant::fromValue(backgrounds.Of(Thrower().GetBackgroundMovieName()));
}

void PartyGame::ShowSide(int side) {
  const GamePlayerInfomation& player = *sides[side];
  SideState& shown = screen.Side(side);
  shown.name = player.Profile().NickName;
  const std::optional<HeldPicture>& streamed = PartyStream::Inst()->Drawn();
  // While there is a streamed picture, it takes the photo's place for the throwing side alone.
  shown.photo = streamed && side == screen.throwingSide ? streamed->Url() : player.Picture();
  shown.color = PartySeats::ColorOf(player, side);
  shown.score = player.Score;
  shown.average = PartyDarts::Average(player);
  shown.isOut = IsKnockedOut(side);
  const bool isSelf = PartySeats::IsSelf(player);
  if (sides.size() > 1 && HasCheckedOut(side))
    shown.line = LocalizationHelper::Text(Texts::finished);
  else
    shown.line = isSelf || GameTypeHelper::IsBullHunter(gameType) ? QVariant(PartyDarts::AverageText(player)) : QVariant();
  // For the player himself the line has been set in either branch above, to the finish or to his
  // average, so there is text to put after the "you".
  if (isSelf) shown.line = LocalizationHelper::Text(Texts::you) + "  ·  " + shown.line.value().toString();

  const QList<Darts> turns = PartyDarts::TurnsOf(player);
  // One entry for each round so far, 0 where he has not thrown yet: in round 4, turns of 60, 45
  // and 100 give 60, 45, 100, 0. The smaller of both sizes bounds the loop, so neither list is
  // read past its end.
  QList<int> scores(screen.round.value());
  for (qsizetype turn = 0; turn < std::min(std::ssize(turns), scores.size()); ++turn)
    scores[turn] = PartyDarts::Points(turns[turn]);
  shown.roundScores = scores;
}

void PartyGame::ShowTurn() {
  const Darts recorded = AwardHandler::Inst()->TurnDarts();
  // The darts of a bust are shown from bustDarts, while the turn's score and its end go by what
  // the engine has recorded.
  const Darts shown = bustDarts.isEmpty() ? recorded : bustDarts;
  const bool isCricket = GameTypeHelper::IsCricket(gameType);
  QStringList darts, words;
  QList<bool> counts;
  for (const Data::Record& dart : shown) {
    darts << PartyDarts::ShortText(dart);
    words << PartyDarts::LongText(dart);
    // In cricket a dart counts if it made marks, whatever its points; in the other games it needs
    // points.
    counts << ((isCricket ? PartyDarts::Marks(dart) : dart.Score) > 0);
  }
  screen.darts = darts;
  screen.dartWords = words;
  screen.dartsCount = counts;
  screen.lastField = shown.isEmpty() ? QString() : PartyDarts::FieldOf(shown.last());
  screen.isBust = !bustDarts.isEmpty();
  screen.turnScore = PartyDarts::Points(recorded);
  // A turn can end before its last dart: with a checkout, or once there are ranks, as the game is
  // decided then. The failed hunt and the checkout advice below depend on this value.
  screen.isTurnOver =
      recorded.size() >= dartsInTurn || HasCheckedOut(screen.throwingSide) || !AwardHandler::Inst()->Ranks().isEmpty();
  screen.nextSide = NextSide();
  screen.nextName = screen.nextSide < 0 ? QString() : PartySeats::NameOf(*sides[screen.nextSide]);
  screen.waitsFor = IsOwnTurn() || !AwardHandler::Inst()->Ranks().isEmpty() ? QString() : Thrower().Profile().NickName;
  // The hunt fails when the turn is over, not already at the dart that knocked him out.
  hunt.isFailed = screen.isTurnOver && IsKnockedOut(screen.throwingSide);

  const Rules own = rules.value(Thrower().PartyId);
  screen.inRule = own.in;
  screen.outRule = own.out;
  const bool holdsForEveryDart = gameType == GAME_TYPE::COUNTUP_STANDARD;
  // The signs vanish with the thrower's first points, except in standard count-up, where they stay
  // for the whole game.
  screen.showsRuleSigns = !screen.isScoreBoard && (holdsForEveryDart || PartyDarts::Points(*Thrower().Game->Records) == 0);
  if (!GameTypeHelper::IsZeroOne(gameType)) return;
  const bool hasAdvice = !screen.isScoreBoard && !screen.isTurnOver;
  // ShowCheckout is called even when there is nothing to advise, with an empty span, rather than
  // being skipped.
  ShowCheckout(screen, std::span(suggestion).first(hasAdvice ? suggestion.size() : 0));
}

void PartyGame::ShowMarks() {
  const bool isCricket = GameTypeHelper::IsCricket(gameType);
  if (!isCricket && !GameTypeHelper::IsBullHunter(gameType)) return;
  QList<int> marks;
  for (const Data::Record& dart : *Thrower().Game->Records)
    marks.prepend(isCricket ? PartyDarts::Marks(dart) : PartyDarts::Bulls(dart));
  // Prepending has turned the order of Records round, so the darts still to come belong at the
  // end. -1 tells them from a thrown dart without marks, which is 0. With three darts a turn, four
  // darts in round 2 give six entries, the last two -1.
  marks.resize(dartsInTurn * screen.round, -1);
  screen.roundMarks = marks;
  if (!isCricket) return;

  // The tally is counted anew from the records of each side, so a dart that was taken back needs
  // no subtraction. Fields that are not targets give a negative slot and are passed over.
  CricketTally tally(gameType, CricketTally::usualTargets, int(sides.size()));
  for (int side = 0; side < sides.size(); ++side)
    for (const Data::Record& dart : *sides[side]->Game->Records)
      if (const int slot = tally.SlotOf(BlockHelper::ToGroup(dart.Location)); slot >= 0) tally.AddMarks(side, slot, dart.HitMark);
  tally.ShowOn(screen, screen.throwingSide);
}

// Needs ShowTurn to have run, since isTurnOver decides whether touched darts are still taken.
// Passing the turn is possible after it is over, but not while the game is covered.
void PartyGame::ShowButtons() {
  screen.canUndo = CanUndo();
  screen.canBounceOut = TakesKeys();
  screen.canPassTurn = TakesKeys() && !IsCovered();
  screen.takesTouchedDarts = TakesTouchedDarts() && TakesKeys() && !screen.isTurnOver;
  RefuseEntry(!TakesKeys());
}

// -1 if the game ends with this turn.
int PartyGame::NextSide() const {
  if (!AwardHandler::Inst()->Ranks().isEmpty()) return -1;
  const int count = int(sides.size());
  // In the last round just the sides after the thrower are left; before that the search wraps
  // round. Of three sides with side 1 throwing, it tries 2, 0, 1, 2, or only 2 in the last round.
  // As it reaches the thrower himself, who plays alone follows himself. A knocked-out side makes
  // the current round the last, so those behind it still get their turn.
  bool isLastRound = screen.round >= screen.roundLimit;
  for (int side = 0; side < count; ++side) isLastRound |= IsKnockedOut(side);
  for (int place = screen.throwingSide + 1; place < (isLastRound ? count : 2 * count); ++place)
    if (!HasCheckedOut(place % count)) return place % count;
  return -1;
}

bool PartyGame::HasCheckedOut(int side) const {
  // A Score of 0 counts as a finish only with recorded darts, so nobody has checked out before his
  // first throw.
  return GameTypeHelper::IsZeroOne(gameType) && sides[side]->Score == 0 && !sides[side]->Game->Records->isEmpty();
}

// Who hunts alone goes on.
bool PartyGame::IsKnockedOut(int side) const {
  return GameTypeHelper::IsBullHunter(gameType) && sides.size() > 1 &&
         std::ranges::count(*sides[side]->Game->Records, 0, &Data::Record::Score) > 0;
}

// The players of this phone have the lowest indices, so comparing with the number of clients is
// enough.
bool PartyGame::IsOwnTurn() const { return Thrower().Index < Client::PlayerCount(); }

QList<QStringList> PartyGame::DartsByRound() const {
  if (sides.isEmpty()) return {};
  const auto text = GameTypeHelper::IsCricket(gameType) ? PartyDarts::MarksText : PartyDarts::ShortText;
  QList<QStringList> rounds;
  for (const Darts& turn : PartyDarts::TurnsOf(Thrower()))
    std::ranges::transform(turn, std::back_inserter(rounds.emplace_back()), text);
  // Makes one list per round, also for the one he has not begun: in round 5 with four turns
  // thrown, the fifth is empty.
  rounds.resize(screen.round);
  return rounds;
}
