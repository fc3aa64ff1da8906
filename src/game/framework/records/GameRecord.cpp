/*
 * Works out a player's totals, averages, awards and place in the order from the rounds, and writes
 * the result as text. The figures are summed anew on each call, so a dart that bounced or was
 * taken back shows at once. The game's own lines are found by name: they must be set up by
 * InitCustomScores and InitCustomAwards before a value can be stored.
 */
#include "game/framework/records/GameRecord.h"
#include <numeric>
#include "game/suggest/ZeroOneJudge.h"

namespace {

// The server reads the awards under these names, in this order.
constexpr std::pair<Award, const char*> resultAwards[] = {
    {Award::Ton80, "Ton80"},           {Award::ThreeInABed, "ThreeInABed"},
    {Award::HighTon, "HighTon"},       {Award::LowTon, "LowTon"},
    {Award::HatTrick, "HatTrick"},     {Award::ThreeInTheBlack, "ThreeInTheBlack"},
    {Award::WhiteHorse, "WhiteHorse"}, {Award::Marks5, "5Mark"},
    {Award::Marks6, "6Mark"},          {Award::Marks7, "7Mark"},
    {Award::Marks8, "8Mark"},          {Award::Marks9, "9Mark"},
};

int Sum(const std::deque<RoundData>& rounds, int (RoundData::*value)() const) {
  return std::accumulate(rounds.begin(), rounds.end(), 0,
                         [&](int sum, const RoundData& round) { return sum + (round.*value)(); });
}

// A record without darts or rounds has the average 0 instead of a division by zero.
float Ratio(int sum, int count) { return count == 0 ? 0 : float(sum) / count; }

template <class Lines>
auto* Named(Lines& lines, const QString& name) {
  // The result points into lines, so it holds only until the list changes; null if no line has the
  // name.
  auto found = std::ranges::find(lines, name, &CustomScore::name);
  return found == lines.end() ? nullptr : &*found;
}

template <class Line>
std::vector<Line> Distinct(const std::vector<Line>& lines) {
  std::vector<Line> distinct;
  // The first of several lines with one name stays, as a search by name would never reach the
  // others.
  for (const Line& line : lines)
    if (!Named(distinct, line.name)) distinct.push_back(line);
  return distinct;
}

}  // namespace

HitData* GameRecord::DoBounce() {
  HitData* dart = roundDatas.empty() ? nullptr : roundDatas.back().LastValidHit();
  // Changes the dart in the record itself, so later totals count it as a miss. Null is returned if
  // the last round has no valid dart.
  if (dart) dart->BecomeMiss();
  return dart;
}

int GameRecord::TotalScore() const {
  // In these games a bust round scores nothing, yet its darts still count for PPD: 60 points with
  // three darts and then a bust with three give 60 / 6 = 10.
  const bool losesBusts = GameTypeExtends::isZeroOne(gameType);
  int total = 0;
  for (const RoundData& round : roundDatas)
    if (!losesBusts || !round.isOver()) total += round.GetRoundScore();
  return total;
}

int GameRecord::TotalMarks() const { return Sum(roundDatas, &RoundData::MarkCount); }
int GameRecord::TotalVaildHits() const { return Sum(roundDatas, &RoundData::VaildHitCount); }

int GameRecord::TotalVaildRounds() const {
  // Drops only the empty rounds at the end, such as one just opened; an empty round between others
  // still counts.
  int rounds = GetRoundCount();
  while (rounds > 0 && roundDatas[rounds - 1].VaildHitCount() == 0) --rounds;
  return rounds;
}

float GameRecord::PPD() const { return Ratio(TotalScore(), TotalVaildHits()); }
// Marks for three darts: 9 marks with 6 darts give 27 / 6 = 4.5.
float GameRecord::MPR() const { return Ratio(3 * Sum(roundDatas, &RoundData::CricketMarkCount), TotalVaildHits()); }
float GameRecord::BPR() const { return Ratio(Sum(roundDatas, &RoundData::BullMarkCount), TotalVaildRounds()); }

int GameRecord::BestFinishScore() const {
  // Goes back over the last three rounds at most, newest first, and gives the score of the whole
  // round, not that of its finishing dart.
  for (const RoundData& round : roundDatas | std::views::reverse | std::views::take(3))
    if (std::ranges::count_if(round.VaildHitDatas, &HitData::isGameFinish) == 1) return round.GetRoundScore();
  return 0;
}

int GameRecord::AwardCount(Award award) const {
  if (!activeAwards.Has(award)) return 0;
  // Counts rounds, so one turn adds at most 1 to an award, though it may earn several kinds.
  return int(std::ranges::count_if(roundDatas, [&](const RoundData& round) { return round.Earns(award); }));
}

// With TYPE5050 each bull counts as a double, the outer one too; other segments keep their own
// multiplier.
int GameRecord::MultipleOf(const KeyMap& key, BULL bull) { return key.isBull() && bull == BULL::TYPE5050 ? 2 : key.multiplier; }

bool GameRecord::HasInHit(RoundCondition rule, BULL bull) const {
  return std::ranges::any_of(ValidDarts(),
                             [&](const HitPtr& dart) { return ZeroOneJudge::Meets(rule, MultipleOf(dart->Row(), bull)); });
}

void GameRecord::InitCustomScores(const std::vector<CustomScore>& scores) { customScores = Distinct(scores); }
void GameRecord::InitCustomAwards(const std::vector<CustomAward>& awards) { customAwards = Distinct(awards); }

CustomScore GameRecord::DecidingScore() const {
  // A scoreText puts CurScore before the game's own lines. Otherwise the last line decides, or the
  // first if the last is hidden.
  if (customScores.empty() || scoreText) return {.infoID = scoreText, .value = QString::number(CurScore)};
  return customScores.back().isShown ? customScores.back() : customScores.front();
}

QString GameRecord::getCustomScoreValue(const QString& name) const {
  const CustomScore* line = Named(customScores, name);
  return line ? line->value : QString();
}

QString GameRecord::getCustomAwardValue(const QString& name) const {
  const CustomScore* line = Named(customAwards, name);
  return line ? line->value : QString();
}

void GameRecord::setCustomScoreValue(const QString& name, const QString& value) {
  // An unknown name is ignored; no line is added for it.
  if (CustomScore* line = Named(customScores, name)) line->value = value;
}

void GameRecord::setCustomAwardValue(const QString& name, const QString& value) {
  if (CustomScore* line = Named(customAwards, name)) line->value = value;
}

std::partial_ordering GameRecord::CompareTo(const GameRecord& other) const {
  auto keys = [this](const GameRecord& of) {
    // Score first, then the average, then the number of darts, and more is greater each time: at
    // 300 points each, PPD 20 beats 18.5. Both sides use this record's kind of average.
    return std::tuple(of.CurScore, isShowMPR ? of.MPR() : of.PPD(), of.TotalVaildHits());
  };
  return keys(*this) <=> keys(other);
}

QString GameRecord::result(const UserInfo& player) const {
  QString text;
  auto add = [&](const QString& name, const QString& value) { text += name + '=' + value + '\n'; };
  add("UID", QString::number(uid));
  add("Name", player.nickName());
  add("PhotoID", QString::number(player.photoId));
  text += "--- Main ---\n";
  // Hidden lines are written, too. Awards follow only if they were earned.
  for (const CustomScore& score : customScores) add(score.displaygName(), score.value);
  text += "--- Award ---\n";
  for (const auto& [award, name] : resultAwards)
    if (const int count = AwardCount(award)) add(name, QString::number(count));
  for (const CustomAward& award : customAwards)
    if (award.enable && award.value != "0" && !award.value.isEmpty()) add(award.displaygName(), award.value);
  return text;
}
