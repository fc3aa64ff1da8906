#include <QJsonArray>
#include "engine/Random.h"
#include "engine/Scenes.h"
#include "game/framework/GameBase.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/robots/AIControllerUIHelper.h"
#include "game/party/drink/GameDrink.h"
#include "game/party/drink_series/GamePartyDrink.h"
#include "pilot/GameSetting.h"
#include "pilot/lines/OnlineLines.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"

int GameSetting::Values::NumberOf(int seat) const {
  bool isNumber = false;
  const int number = Of(seat).toInt(&isNumber);
  if (!isNumber) Pilot::Fail(QString("\"%1\" is no number").arg(Of(seat)));
  return number;
}

int GameSetting::Values::ChoiceOf(int seat, const QStringList& choices) const {
  const int choice = choices.indexOf(Of(seat));
  if (choice < 0) Pilot::Fail(QString("\"%1\" is none of %2").arg(Of(seat), choices.join(", ")));
  return choice;
}

namespace {

using Values = GameSetting::Values;

GameMGR& Manager() { return *GameMGR::Inst(); }

template <class Code>
void ForEachSeat(Code code) {
  for (int seat = 0; seat < Manager().GetGamePlayerCount(); ++seat) code(seat, *Manager().getPlayer(seat));
}

RoundCondition RuleOf(const Values& values, int seat) {
  return RoundCondition(1 + values.ChoiceOf(seat, {"open", "double", "master", "triple"}));
}

const GameSetting in("in", [](const Values& values) {
  ForEachSeat([&](int seat, GamePlayer& player) { player.setting().roundIN = RuleOf(values, seat); });
});

const GameSetting out("out", [](const Values& values) {
  ForEachSeat([&](int seat, GamePlayer& player) { player.setting().roundOUT = RuleOf(values, seat); });
});

const GameSetting bull("bull", [](const Values& values) {
  const QStringList choices = {"2550", "5050"};
  ForEachSeat([&](int seat, GamePlayer& player) { player.setting().bullscore_ingame = BULL(values.ChoiceOf(seat, choices)); });
  GlobalGameSetting::Get().singleBull = BULL(values.ChoiceOf(0, choices));
});

const GameSetting points("points", [](const Values& values) {
  ForEachSeat([&](int seat, GamePlayer& player) { player.setting().points = values.NumberOf(seat); });
});

const GameSetting robots("robots", [](const Values& values) {
  ForEachSeat([&](int seat, GamePlayer&) {
    if (const int level = values.NumberOf(seat)) AIControllerUIHelper::SeatRobot(seat, level);
  });
});

const GameSetting names("names", [](const Values& values) {
  ForEachSeat([&](int seat, GamePlayer& player) { player.userInfo->SetNickName(values.Of(seat)); });
});

const GameSetting rounds("rounds", [](const Values& values) { GlobalGameSetting::Get().roundLimit = values.NumberOf(0); });

// Seconds after which the remove-darts prompt ends by itself.
const GameSetting prompt("prompt", [](const Values& values) { GlobalGameSetting::Get().switchRoundSec = values.NumberOf(0); });

// swap=0,1 lets these two change places in the throwing order.
const GameSetting swap("swap", [](const Values& values) { Manager().SwitchGamePlayer(values.NumberOf(0), values.NumberOf(1)); });

void Seat(GAME_TYPE type, const QString& players, bool isByHand) {
  GlobalGameSetting& options = GlobalGameSetting::Get();
  options = {.cricketDisplay_III = options.cricketDisplay_III};
  GlobalData::Get().ScoreBoardMode =
      isByHand ? GlobalData::Score_Board_Mode::ScoreBoardModeOn : GlobalData::Score_Board_Mode::ScoreBoardModeOff;

  GameMGR& manager = Manager();
  AppMode::Inst()->appGameName = type >= GAME_TYPE::APP_Basketball_ScoreByTime_30S ? AppGameName::Basketball : AppGameName::VYD;
  if (!Service<ShellSignIn>::Get().HasServer()) AppMode::Inst()->SetStandalone(true);
  if (manager.isStandalone())
    manager.DoCreateGame(isByHand ? GAME_MODE::VYD_SCOREBOARD_OFFLINE : GAME_MODE::VYD_PLAY_OFFLINE);
  else
    manager.DoCreateGame(isByHand ? GAME_MODE::VYD_SCOREBOARD : GAME_MODE::VYD_PLAY);
  CreateGameParam& param = manager.getGameParam();
  const int lineUp = Values{{players}}.ChoiceOf(0, {"1", "2", "3", "4", "2v2"});
  param.SetPlayerCount(std::min(lineUp + 1, 4));
  if (players == "2v2") param.gameZizOravType = GAME_VYD_PLAY_TYPE::VYD_PLAY_2V2;
  param.AddGameType(type);
  manager.MakeGamePlayers();
  ForEachSeat([](int, GamePlayer& player) { player.userInfo->isAI = false; });
}

// draw.gate=3,20 gives the first results of the draw "gate".
void GiveDraw(const QString& name, const Values& values) {
  QList<int> results;
  for (int index = 0; index < values.size(); ++index) results << values.NumberOf(index);
  Random::Give(name, results);
}

void Apply(const QString& name, const QString& values) {
  if (name.startsWith("draw.")) return GiveDraw(name.section('.', 1), {values.split(',')});
  const auto& all = GameSetting::All();
  auto setting = std::ranges::find_if(all, [&](const GameSetting* known) { return name == known->name; });
  if (setting == all.end()) Pilot::Fail("a game has no setting " + name);
  (*setting)->apply({values.split(',')});
}

void StartOnPath(Pilot& pilot, GAME_TYPE type, GamePath::Settings settings) {
  const QString name = settings.take("path");
  const auto path = std::ranges::find_if(GamePath::All(), [&](const GamePath* known) { return name == known->name; });
  if (path == GamePath::All().end()) Pilot::Fail("there is no path " + name);
  if (Manager().isStartGame()) Manager().DoExitGame();
  (*path)->start(pilot, type, settings);
}

// Beside the settings: scene=Checks/Name plays it in another scene, and intro=on leaves the start show running.
const PilotLine game("game", [](Pilot& pilot, const PilotWords& words) {
  const std::optional<GAME_TYPE> type = GameTypeExtends::FromName(words.Word(0));
  if (!type) Pilot::Fail("there is no game " + words.Word(0));
  QMap<QString, QString> settings;
  for (const QString& word : words.mid(1)) settings[word.section('=', 0, 0)] = word.section('=', 1);

  // Start-up would take the screen away again.
  pilot.WaitFor([] { return SceneChanger::IsIdle() && !Pilot::Get().State()["scenes"].toArray().contains(SceneNames::Start2); });
  while (auto box = MessageBox::OnScreen()) MessageBox::Remove(box);
  if (settings.contains("path")) return StartOnPath(pilot, *type, settings);
  if (GamePartyDrink::Inst()) Manager().DoExitGame();
  Scenes::Get().Unload(SceneNames::GameHost);  // as the choice of game would have

  const QString players = settings.take("players"), scene = settings.take("scene");
  const bool keepsIntro = settings.take("intro") == "on";
  if (const QString peer = settings.take("online"); !peer.isEmpty()) return StartOnlineGame(*type, peer, settings, keepsIntro);
  Seat(*type, players.isEmpty() ? "2" : players, settings.take("entry") == "hand");
  Manager().getGameParam().variant = {*type, scene};
  Random::ForgetGiven();
  for (const auto& [name, values] : settings.asKeyValueRange()) Apply(name, values);

  if (!Manager().DoStartGame()) Pilot::Fail("the game refuses these players");
  if (Manager().getGameParam().variant.scene == GamePartyDrink::scene) {
    pilot.WaitUntil("drinkBetween");
    if (keepsIntro) return;
    pilot.WaitUntil("nextGame");
    pilot.Do("tap nextGame");
  }
  if (!pilot.WaitFor([] { return Manager().GetCurGame() && SceneChanger::IsIdle(); })) Pilot::Fail("the game didn't start");
  if (!keepsIntro) Manager().GetCurGame()->HideNotices();
  if (auto* drink = qobject_cast<GameDrink*>(Manager().GetCurGame()); drink && !keepsIntro)
    pilot.WaitFor([drink] { return drink->phase == GameDrink::Play; });
  pilot.Frame();
});

QJsonObject StateOf(const GamePlayer& player, const GameRecord& record) {
  auto rounded = [](double average) { return std::round(average * 100) / 100; };
  return {{"name", player.name()},
          {"score", record.CurScore},
          {"ppd", rounded(record.PPD())},
          {"mpr", rounded(record.MPR())},
          {"rating", rounded(player.userInfo->Rating)},
          {"state", player.IsOut() ? "OUT" : "ALIVE"}};
}

QJsonObject ResultsOf(const GameRecord& record) {
  QJsonObject results;
  auto add = [&](QString name, const QString& value) { results[name.replace(' ', '_')] = value; };
  for (const AwardKind& kind : awardKinds)
    if (const int count = record.AwardCount(kind.award)) add(kind.name, QString::number(count));
  for (const CustomScore& score : record.customScores) add(score.name, score.value);
  for (const CustomAward& award : record.customAwards) add(award.name, award.value);
  return results;
}

const PilotState state([](QJsonObject& json) {
  if (!GameMGR::Inst() || !Manager().curGameRecord() || Scenes::Get().Find(SceneNames::GameHost)) return;
  const GameMGR& manager = Manager();
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  QJsonArray players, darts, ranking;
  for (const auto& player : manager.SeatedPlayers()) {
    const GameRecord* record = records.GetGameRecord(player->uid());
    if (!record) return;  // the next game's players are being seated
    if (player.get() == manager.curOrderPlayer()) json["thrower"] = players.size();
    QJsonObject entry = StateOf(*player, *record);
    if (!records.rankingRecords.empty()) entry["results"] = ResultsOf(*record);
    players << entry;
  }
  for (const HitPtr& dart : manager.curGameRecord()->GetLastRound()->VaildHitDatas) darts << dart->ThrownRow().name;
  for (const RecordPtr& record : records.rankingRecords)
    if (const GamePlayer* player = manager.getOrderPlayerByUID(record->uid)) ranking << player->name();
  json["game"] = GameTypeExtends::Name(manager.curGameType());
  json["round"] = manager.curGameRoundIndex() + 1;
  json["limit"] = manager.roundLimit();
  json["darts"] = darts;
  json["players"] = players;
  if (!ranking.isEmpty()) json["ranking"] = ranking;
});

const PilotWayOut runningGame([] { return GameMGR::Inst() && Manager().isStartGame(); });

}  // namespace
