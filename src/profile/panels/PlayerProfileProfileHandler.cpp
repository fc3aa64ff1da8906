/*
 * Builds the figures of the profile tab, a group for each game family and one for matches, from an
 * answer or from records. The table of lines drives both ways: FromAnswer looks up each line's
 * table and members, FromRecords filters the records by family and calls each field's function. A
 * new figure therefore needs only a new row there, with a function if records can tell it.
 */
#include "party/protocol/GameRecordExtension.h"
#include "profile/panels/Panels.h"

namespace {

using enum Figure::Format;
using Extension = Data::GameRecordExtension;
using GameRecords::List;

// These small functions share the one signature that Field::ofRecords can point to.
double PPD(const List& games) { return Extension::PPD(games); }
double MPR(const List& games) { return Extension::MPR(games); }
double BPR(const List& games) { return Extension::BPR(games); }
double Played(const List& games) { return double(games.size()); }

double Darts(const List& games) {
  qsizetype darts = 0;
  // Records is dereferenced without a check, so the games must have come through
  // GameRecords::From, which fills in an empty one.
  for (const Data::GameRecord& game : games) darts += game.Records->size();
  return double(darts);
}

double Highest(const List& games) {
  // Starting at 0 makes an empty list give 0.
  int highest = 0;
  for (const Data::GameRecord& game : games) highest = std::max(highest, Extension::TotalScore(game));
  return highest;
}

struct Field {
  const char* name;
  const char* member;
  Figure::Format format;
  double (*ofRecords)(const List&) = nullptr;  // records don't tell all: 0
};

struct Line {
  const char* table;
  // Empty for matches, which no family covers.
  std::optional<Family> family;
  std::vector<Field> fields;
};

const Line lines[] = {
    {"01Game",
     Family::ZeroOne,
     {{"zeroPointPerDart", "PointPerDart", Average, PPD},
      {"zeroLessDarts", "LessDarts", Count, Darts},
      {"zeroLegsPlayed", "LegsPlayed", Count, Played},
      {"zeroWon", "Winning%", Percent, GameRecords::WinRate}}},
    {"Cricket",
     Family::Cricket,
     {{"cricketMarkPerRound", "MarkPerRound", Average, MPR},
      {"cricketHighestScores", "HighestScore", Count, Highest},
      {"cricketLegsPlayed", "LegsPlayed", Count, Played},
      {"cricketWon", "Winning%", Average, GameRecords::WinRate}}},
    {"CountUp",
     Family::CountUp,
     {{"countupPointPerDart", "PointPerDart", Average, PPD},
      {"countupHighestScores", "HighestScore", Count, Highest},
      {"countupLegsPlayed", "LegsPlayed", Count, Played},
      {"countupWon", "Winning%", Average, GameRecords::WinRate}}},
    {"BullHunter",
     Family::BullHunter,
     {{"bullBullPerRound", "BullPerRound", Average, BPR},
      {"bullHighestScores", "HighestScore", Count, Highest},
      {"bullLegsPlayed", "LegsPlayed", Count, Played},
      {"bullWon", "Winning%", Average, GameRecords::WinRate}}},
    {"Match",
     {},
     {{"matchLegsPlayed", "LegsPlayed", Count}, {"matchLegsWon", "LegsWon", Count}, {"matchWon", "Winning%", Average}}},
};

}  // namespace

PanelFigures PlayerProfileProfileHandler::FromAnswer(const QJsonObject& answer) {
  PanelFigures panel;
  for (const Line& line : lines) {
    const QJsonValue table = answer[line.table];
    // Only a LegsPlayed of 0 means unplayed. If the table or the member is missing, the line
    // counts as played for hasGames, but isWhole turns false.
    const bool isUnplayed = Figure::Read(table["LegsPlayed"], Count).value == 0;
    panel.hasGames |= !isUnplayed;
    for (const Field& field : line.fields) {
      Figure& figure = panel.fields[field.name] = Figure::Read(table[field.member], field.format);
      // Must come before the reset below, or an unplayed game would look like an incomplete
      // answer.
      panel.isWhole &= figure.value.has_value();
      // An average over no games says nothing: with 0 legs, an average of 0 shows as a dash
      // instead of "0.00", while counts stay "0".
      if (isUnplayed && field.format != Count) figure.value.reset();
    }
  }
  return panel;
}

PanelFigures PlayerProfileProfileHandler::FromRecords(const List& records) {
  // Looks at all records, even those of games outside the four families. isWhole keeps its default
  // of true.
  PanelFigures panel{.hasGames = !records.isEmpty()};
  for (const Line& line : lines) {
    // Without a family the list is empty; the match fields have no function either and become 0.
    const List games = line.family ? GameRecords::Of(records, *line.family) : List();
    for (const Field& field : line.fields)
      panel.fields[field.name] = {field.ofRecords ? field.ofRecords(games) : 0, field.format};
  }
  return panel;
}
