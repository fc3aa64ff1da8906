#pragma once
#include "game/framework/records/Award.h"
#include "party/protocol/Slots.h"

// A party's records in the words and figures of the local games.
namespace PartyDarts {

using Darts = QList<Data::Record>;

QList<Darts> TurnsOf(const GamePlayerInfomation& player);  // those with a dart, the first one first
int Points(const Darts& darts);
int Marks(const Data::Record& dart);  // that closed a Cricket number or scored on it
int Bulls(const Data::Record& dart);  // 2 for the double bull

QString ShortText(const Data::Record& dart);  // "T20"
QString LongText(const Data::Record& dart);   // "TRIPLE 20"
QString FieldOf(const Data::Record& dart);    // as Board names it
QString MarksText(const Data::Record& dart);  // "2M / T20 (sealed)"

double Average(const GamePlayerInfomation& player);         // points per dart, marks per three darts, or bulls per round
QString AverageName(GAME_TYPE type);                        // "PPD"
QString AverageFigure(const GamePlayerInfomation& player);  // "45.67"
QString AverageText(const GamePlayerInfomation& player);    // "PPD 45.67"

const AwardKind* KindOf(Data::AWARD award);  // none for NONE

}  // namespace PartyDarts
