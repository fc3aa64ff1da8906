/*
 * Works out its answers from the game and record managers at each call and stores nothing.
 * RemoveLastRound changes the record that it is given, and the question about a joiner is answered
 * later, through a callback.
 */
#include "diagnostics/uncalled/GameRecordQueries.h"
#include "diagnostics/uncalled/GameTypeNames.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

GameRecord* Uncalled::GetCurGameRecord() { return GameMGR::Inst()->curGameRecord(); }

bool Uncalled::CheckPlayersFinishedGame() {
  const auto goesOn = [](const RecordPtr& record) { return !isFinished(*record); };
  // Exactly one record must be without a finishing dart: the result is false when two still play,
  // and also when none does. It is false for basketball too.
  return std::ranges::count_if(GameRecordMGR::Inst()->GetGameRecordsByIndex(), goesOn) == 1 && !GameMGR::Inst()->isBasketBall();
}

QList<int> Uncalled::rankingForPlayer1234() {
  const Records& ranking = GameRecordMGR::Inst()->rankingRecords;
  QList<int> places;
  // Places count from 0: if B leads A and A throws first, the result is 1, 0. A player who isn't
  // in the ranking is left out, which moves the later ones forward.
  for (const auto& player : GameMGR::Inst()->OrderPlayers())
    if (auto found = std::ranges::find(ranking, player->uid(), &GameRecord::uid); found != ranking.end())
      places << int(found - ranking.begin());
  return places;
}

bool Uncalled::isFinished(const GameRecord& record) { return std::ranges::any_of(record.ValidDarts(), &HitData::isGameFinish); }

bool Uncalled::RemoveLastRound(GameRecord& record) {
  if (record.roundDatas.empty()) return false;
  record.roundDatas.pop_back();
  return true;
}

// The server knows no family for Count-Up, nor for the games that came after Soccer PK.
QString Uncalled::GetGameTitle(const GameRecord& record) {
  const bool isKnown = record.gameType > GAME_TYPE::UNKNOW && record.gameType <= GAME_TYPE::PARTY_SOCCER_PK &&
                       !GameTypeExtends::isCountUp(record.gameType);
  return isKnown ? TitleName(record.gameType) : "UnKnow";
}

void Uncalled::OnRecvRequestAddPartyUser(const QString& name, GAME_TYPE gameType, std::function<void(bool agrees)> answered) {
  const QString question =
      QString("%1 %2(%3)").arg(name, LocalizationHelper::Text(Texts::wouldJoin), LocalizationHelper::GameName(gameType));
  MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::roomForOneMore), question, LocalizationHelper::Text(Texts::welcome),
                         LocalizationHelper::Text(Texts::refuseJoiner))
      ->OnResult(GameMGR::Inst(), [answered](MessageBoxResult answer) { answered(answer == MessageBoxResult::SUBMIT); });
}
