/*
 * Shows a past game or match by turning its text into the property map of the matching view. Open
 * parses the text and Show builds the view; the photos are fetched along the way by PhotoOf. When
 * a photo arrives later, the handler from Wake replaces it and calls Show again, so the view can
 * be rebuilt from the stored result at any time.
 */
#include "profile/past/UIRankingPlayerProfile.h"
#include <QRegularExpression>
#include "game/framework/records/Award.h"
#include "game/presentation/ranking/MatchLegRow.h"
#include "players/Portraits.h"
#include "players/UserPhotos.h"
#include "profile/panels/Figure.h"
#include "shell/GameTable.h"

namespace {

constexpr int teamColors[] = {0, 3};

QVariantMap AwardOf(QString name, const QString& count) {
  // Turns "3Mark" into "3 Marks" before the name is compared with the award kinds. A known award
  // goes under "award" with "× " before its count, any other name under "name" with the plain
  // count.
  static const QRegularExpression marks(R"(^(\d)Mark$)");
  name.replace(marks, R"(\1 Marks)");
  const bool isOfAllGames = std::ranges::any_of(awardKinds, [&](const AwardKind& kind) { return name == kind.name; });
  return isOfAllGames ? QVariantMap{{"award", name}, {"value", "× " + count}} : QVariantMap{{"name", name}, {"value", count}};
}

// The last of his scores is the big figure.
QVariantMap BlockOf(const RankingText::Player& player) {
  // A copy, as the last entry is taken out of it. Without scores, the figure and its name stay
  // empty.
  RankingText::Entries scores = player.scores;
  const auto [figureName, figure] = scores.isEmpty() ? RankingText::Entries::value_type() : scores.takeLast();
  QStringList statistics;
  for (const auto& [name, value] : scores) statistics << name + QChar::Nbsp + value;
  QVariantList awards;
  for (const auto& [name, count] : player.awards) awards << AwardOf(name, count);
  return {{"name", player.name}, {"statistics", statistics}, {"figure", figure}, {"figureName", figureName}, {"awards", awards}};
}

// Of a game in variants the text has only the variant: "25/50".
QString WholeName(const QString& title) {
  const QString variant = title.trimmed();
  const auto game = std::ranges::find_if(GameTable::Rows(),
                                         [&](const GameRow& row) { return QString(row.special.variant).trimmed() == variant; });
  // The blank title is tested as well, since it would match any row that has no variant. What
  // isn't found keeps its own title.
  return variant.isEmpty() || game == GameTable::Rows().end() ? title : game->Name();
}

}  // namespace

void UIRankingPlayerProfile::Wake() {
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, [this](qint64 uid) {
    // Photos of players who haven't been shown here don't concern this view.
    if (!photos.contains(uid)) return;
    // The old picture is held until Show has put the new one into the view.
    const HeldPicture shown = std::exchange(photos[uid], HeldPicture(UserPhotos::Inst()->HeldPhoto(uid)));
    Show();
  });
}

void UIRankingPlayerProfile::Open(const QString& text, int family) {
  result = RankingText::Read(text);
  if (family == int(Family::Cricket)) LeaveOutSoloPoints();
  Show();
}

// Alone nobody scores in Cricket: the average before them is what counts.
void UIRankingPlayerProfile::LeaveOutSoloPoints() {
  auto* game = std::get_if<RankingText::Game>(&result);
  // A game that was read has at least one player, so front() is there.
  if (!game || game->players.size() > 1) return;
  // BlockOf makes the last score the big figure, so removing the points moves the average there. A
  // single score stays.
  if (RankingText::Entries& scores = game->players.front().scores; scores.size() > 1) scores.removeLast();
}

void UIRankingPlayerProfile::Show() {
  const auto* game = std::get_if<RankingText::Game>(&result);
  const auto* match = std::get_if<RankingText::Match>(&result);
  // The view is set before the flags, so it is ready when one turns true. With no result it keeps
  // its old content and only the flags go false.
  if (game) view = ViewOf(*game);
  if (match) view = ViewOf(*match);
  showsGame = game != nullptr;
  showsMatch = match != nullptr;
}

QVariantMap UIRankingPlayerProfile::ViewOf(const RankingText::Game& game) {
  QVariantList blocks;
  for (const RankingText::Player& player : game.players) {
    const int index = int(blocks.size());
    QVariantMap block = BlockOf(player);
    block["place"] = QString();
    // In 2v2, players 0 and 1 get color 0, players 2 and 3 color 3; the index stays in range
    // because RankingText reads at most four players. Otherwise each has the color of his place in
    // the list.
    block["color"] = game.is2v2 ? teamColors[index / 2] : index;
    block["photo"] = PhotoOf(player);
    blocks << block;
  }
  const bool isAlone = blocks.size() == 1;
  return {{"title", WholeName(game.title)},
          {"blocks", blocks},
          {"alone", isAlone ? QStringList(game.players.front().name) : QStringList()}};
}

QVariantMap UIRankingPlayerProfile::ViewOf(const RankingText::Match& match) {
  QVariantList sides, legs;
  for (const QList<RankingText::Player>& side : match.sides) {
    QVariantList players;
    for (const RankingText::Player& player : side)
      players << QVariantMap{{"name", player.name},     {"photo", PhotoOf(player)}, {"uid", player.uid},
                             {"rating", player.rating}, {"ppd", player.ppd},        {"mpr", player.mpr}};
    // The count of sides so far is the index of this one: pairs get colors 0 and 3, single players
    // 0 and 1.
    sides << QVariantMap{{"color", side.size() > 1 ? teamColors[sides.size()] : int(sides.size())}, {"players", players}};
  }
  for (const RankingText::Leg& leg : match.legs) legs << MatchLegRow::Of(leg.gameType, leg.winningSide);
  return {{"sides", sides}, {"legs", legs}, {"won", QVariantList{match.scores[0], match.scores[1]}}};
}

QUrl UIRankingPlayerProfile::PhotoOf(const RankingText::Player& player) {
  // An entry, even an empty one, means that the photo was already requested, so rebuilding the
  // view doesn't ask again.
  if (!photos.contains(player.uid)) {
    const auto held = [&] { return player.uid > 0 ? UserPhotos::Inst()->HeldPhoto(player.uid) : QByteArray(); };
    QByteArray jpeg = held();
    if (jpeg.isEmpty()) jpeg = UserPhotos::Inst()->GetOrDownloadUserPhoto(player.uid, player.photoId);
    // If the photo's update was signalled during the request, the handler passed over it for want
    // of an entry; held() is asked once more to catch it.
    photos[player.uid] = HeldPicture(jpeg.isEmpty() ? held() : jpeg);  // one that was kept comes at once
  }
  const QUrl own = photos[player.uid].Url();
  return own.isEmpty() ? Portraits::Url(Portraits::guest) : own;
}
