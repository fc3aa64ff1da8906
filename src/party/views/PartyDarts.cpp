#include "party/views/PartyDarts.h"
#include "board/input/KeyMapMGR.h"
#include "game/framework/records/HitData.h"
#include "party/protocol/BlockHelper.h"
#include "party/protocol/GameRecordExtension.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace PartyDarts {
namespace {

using Data::BlockHelper;

constexpr int dartsInTurn = Data::GameSetting::GetRound();

// In the order of AWARD, from LOWTON on.
constexpr std::array localAwards = {Award::LowTon,     Award::HighTon,     Award::Ton80,  Award::HatTrick,
                                    Award::WhiteHorse, Award::ThreeInABed, Award::Marks5, Award::Marks6,
                                    Award::Marks7,     Award::Marks8,      Award::Marks9, Award::ThreeInTheBlack};

bool IsSealed(const Data::Record& dart) { return dart.Status == Data::CRICKET_SLOT_STATUS::SEAL; }

int Sum(const Darts& darts, int (*worth)(const Data::Record&)) {
  int sum = 0;
  for (const Data::Record& dart : darts) sum += worth(dart);
  return sum;
}

HitData AsHit(const Data::Record& dart) {
  HitData hit;
  if (const KeyMap* key = KeyMapMGR::Find(dart.Location)) hit.keyCode = key->key;
  return hit;
}

}  // namespace

// Only a checkout ends a turn with fewer than three.
QList<Darts> TurnsOf(const GamePlayerInfomation& player) {
  QList<Darts> turns;
  for (auto dart = player.Game->Records->rbegin(); dart != player.Game->Records->rend(); ++dart) {
    if (turns.isEmpty() || turns.last().size() == dartsInTurn) turns.emplace_back();
    turns.last() << *dart;
  }
  return turns;
}

int Points(const Darts& darts) {
  return Sum(darts, [](const Data::Record& dart) { return dart.Score; });
}

int Marks(const Data::Record& dart) { return IsSealed(dart) ? dart.ValidMark : dart.HitMark; }
int Bulls(const Data::Record& dart) {
  return BlockHelper::ToGroup(dart.Location) == 25 ? BlockHelper::ToMultiple(dart.Location) : 0;
}

QString ShortText(const Data::Record& dart) { return AsHit(dart).ToString(); }
QString LongText(const Data::Record& dart) { return AsHit(dart).LongText(); }
QString FieldOf(const Data::Record& dart) { return AsHit(dart).Row().Field(); }

QString MarksText(const Data::Record& dart) {
  const QString text = QString("%1M / %2").arg(Marks(dart)).arg(ShortText(dart));
  return IsSealed(dart) ? LocalizationHelper::Text(Texts::sealed, {text}) : text;
}

double Average(const GamePlayerInfomation& player) {
  const Data::GameRecord& game = *player.Game;
  const Darts& darts = *game.Records;
  if (darts.isEmpty()) return 0;
  if (GameTypeHelper::IsCricket(game.Type)) return double(dartsInTurn * Sum(darts, Marks)) / darts.size();
  if (GameTypeHelper::IsBullHunter(game.Type)) return double(Sum(darts, Bulls)) / Data::GameRecordExtension::GetRound(game);
  return Data::GameRecordExtension::PPD(game);
}

QString AverageName(GAME_TYPE type) {
  return GameTypeHelper::IsCricket(type) ? "MPR" : GameTypeHelper::IsBullHunter(type) ? "BPR" : "PPD";
}

QString AverageFigure(const GamePlayerInfomation& player) { return QString::number(Average(player), 'f', 2); }

QString AverageText(const GamePlayerInfomation& player) { return AverageName(player.Game->Type) + ' ' + AverageFigure(player); }

const AwardKind* KindOf(Data::AWARD award) {
  const size_t index = size_t(award) - 1;
  return index < localAwards.size() ? &awardKinds[size_t(localAwards[index])] : nullptr;
}

}  // namespace PartyDarts
