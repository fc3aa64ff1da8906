/*
 * Turns the ranked records into what the result screen shows, and leads on from there. Wake fills
 * the title, the blocks, the winners and the flags once; later only the coins change, when
 * CoinsAwarded comes. Start and the key handlers go by hasNextLeg, so Wake must have run before
 * them. OK leads to the match ranking or a new game, and back leaves through DoBack, after a
 * question if a local match is still undecided.
 */
#include "game/framework/ranking/GameRankingController.h"
#include "board/input/GMToolController.h"
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/media/Pictures.h"
#include "game/framework/GameEvents.h"
#include "game/framework/GameMGR.h"
#include "game/framework/OnlineChoice.h"
#include "game/framework/RoomLink.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/replay/GameHistoryMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"
#include "ui/photo/ScreenShot.h"

namespace {

// Under a name of its own, and says where.
bool SaveScreenshot(const QImage& picture) {
  const QString dated = "Screenshots/" + QDateTime::currentDateTime().toString("yyyy-MM-dd_HH-mm-ss");
  QString file = dated + ".png";
  // Two pictures can fall into the same second: the second then gets "_2" after its time, the
  // third "_3", so that none is overwritten.
  for (int copy = 2; Files::Exists(file); ++copy) file = dated + '_' + QString::number(copy) + ".png";
  if (!Files::Write(file, Pictures::EncodePng(picture))) return false;
  MessageBox::ShowSystemInfo(LocalizationHelper::Text(Texts::screenshotSaved),
                             LocalizationHelper::Text(Texts::savedAs, {Files::Path(file)}));
  return true;
}

GameMGR& Manager() { return *GameMGR::Inst(); }

// A name and its value stay on one line.
QString Entry(const QString& name, const QString& value) { return (name + ' ' + value).trimmed().replace(' ', QChar::Nbsp); }

QStringList UsualStatistics(const GameRecord& record) {
  const char* name = record.isShowMPR ? "MPR" : "PPD";
  // The average must stay the first line, as DecidingAverage takes just that one.
  QStringList lines = {Entry(name, QString::number(record.isShowMPR ? record.MPR() : record.PPD(), 'f', 2))};
  if (const int finish = record.BestFinishScore())
    lines << Entry(LocalizationHelper::Text(Texts::bestFinish), QString::number(finish));
  return lines;
}

// The figure that has decided is the big one, and a team has it in common.
void AddStatistics(QVariantMap& block, const GameRecord& own) {
  // The line of this name is left out of the list below, since it is already the big figure.
  const CustomScore decided = own.DecidingScore();
  QStringList lines = own.customScores.empty() ? UsualStatistics(own) : QStringList();
  for (const CustomScore& score : own.customScores)
    if (score.isShown && score.name != decided.name) lines << Entry(score.displaygName(), score.value);
  block["statistics"] = lines;
  block["figure"] = decided.value;
  block["figureName"] = decided.displaygName();
}

// In these games an average that isn't shown decides between sides with the same figure. In Bull Hunter, Minefield and
// basketball the number of darts says the same.
QStringList DecidingAverage(const GameRecord& record) {
  using enum GAME_TYPE;
  // Relies on the order of GAME_TYPE: each type from APP_Basketball_ScoreByTime_30S on counts as
  // decided in darts, also one that is added behind it.
  const bool isInDarts = GameTypeExtends::isBullHunter(record.gameType) || record.gameType == PARTY_LANDMINE ||
                         record.gameType >= APP_Basketball_ScoreByTime_30S;
  // Without lines of its own a game lists the usual statistics, and there the average is shown
  // anyway.
  const bool isHidden =
      (isInDarts || QList({PRACTICE_RANDOM_CHECKOUT, PRACTICE_HALFIT, PRACTICE_OVER, PARTY_CASINO}).contains(record.gameType)) &&
      !record.customScores.empty();
  const auto averageOf = [&](const GameRecord& of) {
    return isInDarts ? QStringList(Entry(CustomScore::InDarts(of.TotalVaildHits()), {})) : UsualStatistics(of).first(1);
  };
  const QStringList average = averageOf(record);
  const auto isBeside = [&](const RecordPtr& other) {
    // Level in score and figure, but on another place: then the average has decided. With 300
    // points each and PPD 20.00 against 18.50, both blocks show their PPD. The shown texts are
    // compared, so a difference beyond the second decimal adds no line.
    const bool isLevel = other->CurScore == record.CurScore && other->DecidingScore().value == record.DecidingScore().value;
    return isLevel && other->place != record.place && averageOf(*other) != average;
  };
  if (!isHidden || std::ranges::none_of(GameRecordMGR::Inst()->rankingRecords, isBeside)) return {};
  return average;
}

QVariantList AwardsOf(const GameRecord& record) {
  // The ways in which an award's value can say zero; such awards are not listed.
  static const QStringList nothing = {"", "0", "0.0", "0.00"};
  QVariantList awards;
  auto add = [&](const char* key, const QString& name, const QString& value) {
    awards << QVariantMap{{key, name}, {"value", value}};
  };
  for (const AwardKind& kind : awardKinds)
    if (const int count = record.AwardCount(kind.award)) add("award", kind.name, QStringLiteral("× %1").arg(count));
  for (const CustomAward& award : record.customAwards)
    if (award.enable && !nothing.contains(award.value)) add("name", award.displaygName(), award.value);
  return awards;
}

QVariantMap BlockOf(const GameRecord& record, int index) {
  const GamePlayer& player = *Manager().getOrderPlayer(index);
  // Awards and statistics come from the player's own record; place, coins, mark and details from
  // the one that was ranked.
  const GameRecord& own = record.Own();
  QVariantMap block = {
      {"place", QString::number(record.place + 1)},
      {"name", player.name()},
      {"photo", player.photo()},
      {"color", Manager().ColorOf(index)},
      {"awards", AwardsOf(own)},
      {"coins", record.Award_Coin},
      {"mark", record.mark},
      {"details", record.details},
  };
  AddStatistics(block, own);
  // AddStatistics must have set the list before, as the deciding average goes in front of it.
  block["statistics"] = DecidingAverage(record) + block["statistics"].toStringList();  // the side's
  return block;
}

// Bull Hunter's own name is only "25/50".
QString TitleOf(const GameRecord& record) {
  return GameTypeExtends::isBullHunter(record.gameType) ? LocalizationHelper::LegName(record.gameType) : record.gameName;
}

void KeepBestScore(const GameRecord& record, const QString& name) {
  const QString key = GameTypeExtends::Name(Manager().curGameType());
  // A score that only equals the best one leaves the earlier holder's name in place.
  if (record.CurScore <= Preferences::GetInt(key)) return;
  Preferences::SetInt(key, record.CurScore);
  Preferences::SetString(key + "_NAME", name);
}

}  // namespace

void GameRankingController::Wake() {
  GameMGR& manager = Manager();
  hasNextLeg = manager.getGameParam().isMatchGame;
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  const bool isSeries = manager.getGameParam().isDrinkGame;  // which counts the cups so far
  // A leg that was decided or level isn't left. For the leg with index 1, one kept leg means that
  // it was broken off, two that it was decided. Other games go by game_finished, except in a
  // series, which is shown between its games, too.
  isLeft =
      hasNextLeg ? records.KeptLegs() <= manager.curGameIndex() && !manager.IsLevelLeg() : !records.game_finished && !isSeries;
  QVariantList all;
  QStringList first;
  for (const RecordPtr& record : records.rankingRecords) {
    const int index = manager.getPlayerIndexByUid(record->uid);
    // Skips a record whose player has no seat. The blocks are then fewer than the records, and
    // ShowCoins leaves them alone.
    if (index < 0) continue;
    const QString name = manager.getOrderPlayer(index)->name();
    // The first record that is shown gives the title, the winner's colour and, in basketball, the
    // best score to keep. A replay must not set that again.
    if (all.isEmpty()) {
      title = TitleOf(*record);
      winnerColor = manager.ColorOf(index);
      if (manager.isBasketBall() && !GameHistoryMGR::isRePlay()) KeepBestScore(*record, name);
    }
    if (record->place == 0 && !record->IsDraw && !isLeft) first << name;
    QVariantMap block = BlockOf(*record, index);
    if (isLeft) block["place"] = "-";
    all << block;
  }
  blocks = all;
  winners = first;
  // A leg goes on to its match instead, and online the phone can't start a new game from here.
  canPlayAgain = !hasNextLeg && !manager.isOnlineMode() && !all.isEmpty() && !GameHistoryMGR::isRePlay();
}

void GameRankingController::ShowCoins() {
  const Records& ranked = GameRecordMGR::Inst()->rankingRecords;
  QVariantList shown = blocks;
  // Blocks and records are matched by position only. With different counts the coins could land on
  // the wrong player.
  if (shown.size() != std::ssize(ranked)) return;
  for (int place = 0; place < shown.size(); ++place) {
    QVariantMap block = shown[place].toMap();
    block["coins"] = ranked[place]->Award_Coin;
    shown[place] = block;
  }
  // The changed copy is set in one go, so the screen never sees a list with only some of the
  // coins.
  blocks = shown;
}

void GameRankingController::Start() {
  connect(&GameEvents::Get(), &GameEvents::CoinsAwarded, this, &GameRankingController::ShowCoins);
  const auto back = [this] { DoUIBack(); };
  const auto ok = [this] { DoUIOK(); };
  // In a match the next screen has the leg's result, too.
  hasNextLeg ? GMToolController::RegUIEvent(this, back, ok) : GMToolController::RegRanking(this, back, ok);
}

void GameRankingController::DoUIOK() {
  // A second press during a scene change is dropped, or it would lead on twice.
  if (!SceneChanger::IsIdle()) return;
  if (hasNextLeg) {
    SceneChanger::ToMatchGameRanking();
    // After the deciding leg the match mode is ended as well, so that the next screen finds the
    // match over.
    if (GameRecordMGR::Inst()->isGameOverOfMatchGame()) MatchGameRankingBtnController::ToFinalMatchRanking();
  } else if (canPlayAgain) {
    Manager().DoPlayAgain();
  }
  GlobalPlaySoundsSystem::PlaySubmitAudio();
}

void GameRankingController::DoUIBack() {
  if (!SceneChanger::IsIdle()) return;
  // Only a local match that isn't decided asks first. DoBack then waits for AnswerLeave; in the
  // other cases it runs at once.
  isAskingToLeave = hasNextLeg && !Manager().isOnlineMode() && !GameRecordMGR::Inst()->isGameOverOfMatchGame();
  if (!isAskingToLeave) DoBack();
  GlobalPlaySoundsSystem::PlayBackAudio();
}

void GameRankingController::AnswerLeave(bool leaves) {
  // Cleared for either answer, so that the question closes and a later back can ask again.
  isAskingToLeave = false;
  if (leaves && SceneChanger::IsIdle()) DoBack();
}

void GameRankingController::DoBack() {
  GameMGR& manager = Manager();
  MatchGameRankingBtnController::ClearMatchGameData();
  AppMode::Inst()->isQuickStart = false;
  // Online it ends here: the abort, the game selection and the robots below concern local games
  // only.
  if (manager.isOnlineMode()) return ToOnlineChoice();
  // Only a match without a winner is given up; after the last leg there is nothing to abort.
  if (hasNextLeg && !GameRecordMGR::Inst()->isGameOverOfMatchGame()) RoomLink::Get().DoMatchGameAbort();
  SceneChanger::ToGameSelect();
  manager.DismissRobots();
}

void GameRankingController::DoShare() {
  // The result comes in the callback. An empty picture is never written, and counts as Lost like a
  // failed write.
  ScreenShot::Grab(this, [this](const QImage& picture) { shot = !picture.isNull() && SaveScreenshot(picture) ? Saved : Lost; });
}
