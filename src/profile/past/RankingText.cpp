/*
 * Parses the stored text of a past game or match into a Result. Read looks at the first line: the
 * key "uids" means a match, any other key a game. A game has a head and then a piece for each
 * player after a line "@"; a match has uids, scores, and then player and game lines. A player that
 * can't be read voids the whole result, so that no half ranking is shown.
 */
#include "profile/past/RankingText.h"
#include <QMap>

namespace RankingText {
namespace {

constexpr int mostPlayers = 4;

QString KeyOf(const QString& line) { return line.section('=', 0, 0); }
// Everything after the first '=', so a value may contain that sign itself.
QString ValueOf(const QString& line) { return line.section('=', 1); }

std::optional<qint64> Whole(const QString& text) {
  bool isNumber = false;
  const qint64 number = text.toLongLong(&isNumber);
  return isNumber ? std::optional(number) : std::nullopt;
}

// Lines without a value divide who he is from his scores, and those from his awards.
std::optional<Player> ReadRecord(const QStringList& lines) {
  // The first group is who he is, the second his scores, the third his awards. Any line without
  // '=', even a blank one, opens the next group, and later groups are ignored.
  QList<Entries> groups(1);
  for (const QString& line : lines)
    line.contains('=') ? groups.last().append({KeyOf(line), ValueOf(line)}) : groups.append(Entries());
  const std::map<QString, QString> known(groups.first().begin(), groups.first().end());
  const QMap<QString, QString> who(known);
  const auto uid = Whole(who["UID"]), photoId = Whole(who["PhotoID"]);
  // The name may be empty but its line must be there.
  if (!uid || !photoId || !who.contains("Name")) return {};
  return Player{.uid = *uid, .photoId = *photoId, .name = who["Name"], .scores = groups.value(1), .awards = groups.value(2)};
}

Result ReadGame(const QStringList& lines) {
  QList<QStringList> pieces(1);
  for (const QString& line : lines) line == "@" ? pieces.append(QStringList()) : pieces.last().append(line);
  const QStringList head = pieces.takeFirst();
  // The title is read from the first head line and the 2v2 mark from the third, so fewer than
  // three lines mean a text that is cut off.
  if (head.size() < 3 || pieces.isEmpty()) return {};

  Game game{.title = ValueOf(head[0]), .is2v2 = ValueOf(head[2]) == "1"};
  for (const QStringList& piece : pieces.mid(0, mostPlayers)) {
    const std::optional<Player> player = ReadRecord(piece);
    if (!player) return {};
    game.players << *player;
  }
  return game;
}

std::optional<Player> ReadMatchPlayer(const QString& value) {
  // The name comes last because it may contain commas: all after the fifth comma belongs to it.
  constexpr int numbers = 5;  // before the name
  const QStringList parts = value.split(',');
  const auto uid = Whole(parts[0]), photoId = Whole(parts.value(1));
  if (parts.size() <= numbers || !uid || !photoId) return {};
  return Player{.uid = *uid,
                .photoId = *photoId,
                .name = value.section(',', numbers),
                .rating = parts[2].toFloat(),
                .ppd = parts[3].toFloat(),
                .mpr = parts[4].toFloat()};
}

std::optional<Leg> ReadLeg(const QString& value, const QStringList& uids) {
  bool isNumber = false;
  const auto type = GAME_TYPE(value.section(',', 0, 0).toInt(&isNumber));
  if (!isNumber || !GameTypeExtends::Name(type).contains('_')) return {};
  const qsizetype winner = uids.indexOf(value.section(',', 1, 1));
  // Maps a place among the uids to a side: of four, places 0 and 1 give side 0, places 2 and 3
  // side 1; of two, each is its own side. An unknown winner gives -1.
  return Leg{type, winner < 0 ? -1 : int(2 * winner / uids.size())};
}

Result ReadMatch(const QStringList& lines) {
  QStringList uids = ValueOf(lines[0]).split(',');
  const QStringList scores = ValueOf(lines.value(1)).split(',');
  if (uids.size() < 2 || !Whole(scores[0]) || !Whole(scores.value(1))) return {};
  // Matches have two or four players; three uids are cut to two.
  uids = uids.first(uids.size() < mostPlayers ? 2 : mostPlayers);

  Match match{.scores = {scores[0].toInt(), scores[1].toInt()}};
  int seated = 0;
  for (const QString& line : lines.mid(2)) {
    // Players are seated in the order of their lines, the first half on side 0. Surplus player
    // lines and legs that can't be read are skipped.
    if (line.startsWith("player") && seated < uids.size()) {
      const std::optional<Player> player = ReadMatchPlayer(ValueOf(line));
      if (!player) return {};
      match.sides[2 * seated++ / uids.size()] << *player;
    } else if (const std::optional<Leg> leg = line.startsWith("game") ? ReadLeg(ValueOf(line), uids) : std::nullopt) {
      match.legs << *leg;
    }
  }
  // Fewer players than uids means that the text was cut off.
  return seated == uids.size() ? Result(match) : Result();
}

}  // namespace

Result Read(const QString& text) {
  const QStringList lines = QString(text).remove('\r').split('\n');
  // Splitting gives at least one line even for an empty text, which thus ends here with no result.
  if (!lines[0].contains('=')) return {};
  return KeyOf(lines[0]) == "uids" ? ReadMatch(lines) : ReadGame(lines);
}

}  // namespace RankingText
