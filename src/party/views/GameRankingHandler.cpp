/*
 * Fills and runs the screen with the placings after a game. Wake ranks the players, builds a block
 * of values for each, and settles winners, draw and whether this was a leg of a match. Start then
 * registers the ways to leave and, if results are still unconfirmed, shows a box while it waits
 * for them. Leave goes on to the match ranking or back to the choice of games, depending on what
 * Wake found.
 */
#include "party/views/GameRankingHandler.h"
#include "board/input/GMToolController.h"
#include "engine/Clock.h"
#include "game/framework/records/CustomScore.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "gamebox/GameBoxDisplay.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/GameRecordExtension.h"
#include "party/views/PartyDarts.h"
#include "party/views/PartyMatchController.h"
#include "party/views/PartyResults.h"
#include "party/views/PartySeats.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/dialogs/SaveWarning.h"
#include "ui/Texts.h"

namespace {

using Data::GameRecord;

constexpr double longestUpload = 10;  // seconds

// The outer loop runs over awardKinds, so the awards appear in that order and not in the order
// they were thrown. One without a kind is left out.
QVariantList AwardsOf(const GamePlayerInfomation& player) {
  QVariantList awards;
  for (const AwardKind& kind : awardKinds)
    for (const auto& [award, count] : player.Awards())
      if (PartyDarts::KindOf(award) && PartyDarts::KindOf(award)->award == kind.award)
        awards << QVariantMap{{"award", kind.name}, {"value", QStringLiteral("× %1").arg(count)}};
  // In 01 a score of 0 means he has finished, so there is a best finish to show, provided that
  // darts were recorded.
  if (GameTypeHelper::IsZeroOne(player.Game->Type) && player.Score == 0 && !player.Game->Records->isEmpty())
    awards << QVariantMap{{"name", LocalizationHelper::Text(Texts::bestFinish)},
                          {"value", QString::number(Data::GameRecordExtension::BestFinish(*player.Game))}};
  return awards;
}

QVariantMap GameRankingUpdate(const GamePlayerInfomation& player, int color) {
  // A rank of 0 stands for no placing and leaves the place empty.
  const int rank = AwardHandler::GetRank(player.Index);
  QStringList statistics = {PartyDarts::AverageText(player)};
  if (PartySeats::IsSelf(player)) statistics.prepend(LocalizationHelper::Text(Texts::you));
  return {{"place", rank ? QString::number(rank) : QString()},
          {"name", player.Profile().NickName},
          {"photo", player.Picture()},
          {"color", color},
          {"statistics", statistics},
          {"figure", QString::number(player.Score)},
          {"figureName", QString()},
          {"awards", AwardsOf(player)}};
}

// Alone a score of 0 tells nothing: in 01 it is how many darts it took, in Cricket the average.
void ShowSoloFigure(QVariantMap& block, const GamePlayerInfomation& player) {
  const GAME_TYPE type = player.Game->Type;
  if (GameTypeHelper::IsZeroOne(type) && player.Score == 0)
    block["figureName"] = CustomScore::InDarts(int(player.Game->Records->size()));
  if (!GameTypeHelper::IsCricket(type)) return;
  block["figure"] = PartyDarts::AverageFigure(player);
  block["figureName"] = PartyDarts::AverageName(type);
  // The average is now the main figure, so its text is taken out of the statistics and doesn't
  // appear twice.
  QStringList statistics = block["statistics"].toStringList();
  statistics.removeOne(PartyDarts::AverageText(player));
  block["statistics"] = statistics;
}

// Asks anew at each call, so that the waiting below sees results being confirmed.
QStringList Unconfirmed() { return PartyResults::Inst()->Unconfirmed(); }

}  // namespace

// Whatever road leads away, the Dadu Dod's placings go with this screen.
GameRankingHandler::~GameRankingHandler() {
  // The screen may go while postGameRecord is still waiting, and its box must not stay behind.
  MessageBox::Remove(requestUpload);
  GameBoxDisplay::Clear();
}

void GameRankingHandler::Wake() {
  AwardHandler* records = AwardHandler::Inst();
  if (!records) return;
  PartyResults::Inst()->Keep();
  const QList<QUuid> order = records->ThrowOrder();
  QList<GamePlayerInfomation*> ranked;
  for (const QUuid& id : order) ranked << AwardHandler::FindGamePlayerInfomation(id);
  // As unsigned, rank 1 becomes 0 and rank 2 becomes 1, but rank 0 wraps round to the largest
  // value, which puts players without a placing last. The stable sort leaves equal ranks in
  // throwing order.
  std::ranges::stable_sort(ranked, {}, [](const auto* player) { return unsigned(AwardHandler::GetRank(player->Index) - 1); });

  QVariantList all;
  QStringList first;
  for (GamePlayerInfomation* player : ranked) {
    // The colour goes by his place in the throwing order, which the sort hasn't touched, and not
    // by his placing.
    const int color = PartySeats::ColorOf(*player, int(order.indexOf(player->PartyId)));
    QVariantMap block = GameRankingUpdate(*player, color);
    if (ranked.size() == 1) ShowSoloFigure(block, *player);
    all << block;
    // Several players can have rank 1. All their names are collected, while winnerColor ends up as
    // that of the last one.
    if (player->Game->Rank != 1) continue;
    first << PartySeats::NameOf(*player);
    winnerColor = color;
  }
  const QList<int> firstSeats = AwardHandler::FirstPlayers();
  isDraw = PartySeats::IsDraw(firstSeats);
  winners = isDraw ? QStringList() : first;
  // KeepLeg is called only when somebody came first, so a game without a first place never counts
  // as a leg.
  isLeg = !firstSeats.isEmpty() && PartyMatchController::KeepLeg(firstSeats);
  blocks = all;
  title = LocalizationHelper::LegName(AwardHandler::GetGameType());
}

void GameRankingHandler::Start() {
  GMToolController::RegRanking(
      this, [this] { Leave(); }, [this] { Leave(); });
  if (!Unconfirmed().isEmpty()) StartSteps("postGameRecord", postGameRecord());
}

Steps GameRankingHandler::postGameRecord() {
  requestUpload =
      MessageBox::ShowSystemInfo(LocalizationHelper::Text(Texts::gameOver), LocalizationHelper::Text(Texts::resultsBeingSaved));
  const double end = Clock::Now() + longestUpload;
  // The wait ends when nothing is unconfirmed or when ten seconds are over, so the list has to be
  // checked again afterwards to tell which it was.
  co_await Until([end] { return Unconfirmed().isEmpty() || Clock::Now() >= end; });
  MessageBox::Remove(requestUpload);
  if (Unconfirmed().isEmpty()) co_return;
  // Which text he gets depends on whether SaveWarning has already warned: either that results are
  // lost on closing, or that those listed will be sent later.
  MessageBox::ShowWarning(LocalizationHelper::Text(Texts::gameOver),
                          SaveWarning::HasWarned()
                              ? LocalizationHelper::Text(Texts::lostOnClosing)
                              : LocalizationHelper::Text(Texts::resultSentLater, {Unconfirmed().join(", ")}));
}

void GameRankingHandler::Leave() {
  // While the scene is already changing, a further press does nothing, so neither the sound nor
  // the change is started twice.
  if (!SceneChanger::IsIdle()) return;
  GlobalPlaySoundsSystem::PlaySubmitAudio();
  isLeg ? SceneChanger::ToPartyMatchRanking() : SceneChanger::ToPartyChoice();
}
