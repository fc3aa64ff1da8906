#include "game/setup/seats/Seats.h"
#include "game/framework/CreateGameParam.h"
#include "game/framework/robots/AIControllerUIHelper.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"

namespace {

constexpr int textStartsAt = 1087;

struct RuleSign {
  RoundCondition rule;
  int inText;
  int outText;
};
constexpr RuleSign ruleSigns[] = {
    {RoundCondition::DOUBLE, 1054, 1057}, {RoundCondition::TRIPLE, 1055, 1058}, {RoundCondition::MASTER, 1056, 1059}};

bool IsRobotOn(int seat) {
  const UserPtr user = UserMGR::Inst()->GetPlayUser(seat);
  return user && user->isAI;
}

}  // namespace

QString Seats::InWords(const PlayerGameSetting& rules) {
  QStringList words;
  if (rules.points > 0) words << LocalizationHelper::Text(textStartsAt, {QString::number(rules.points)});
  for (const RuleSign& sign : ruleSigns)
    if (sign.rule == rules.roundIN) words << LocalizationHelper::Text(sign.inText);
  for (const RuleSign& sign : ruleSigns)
    if (sign.rule == rules.roundOUT) words << LocalizationHelper::Text(sign.outText);
  return words.join(" · ");
}

QVariantMap Seats::Shown(const UserInfo& user, const PlayerGameSetting& rules, int place) {
  return {{"name", user.ShownName()},
          {"photo", user.ShownPhoto()},
          {"rules", InWords(rules)},
          {"place", place},
          {"isRobot", user.isAI},
          {"isGuest", user.uid < 0},
          {"isNameless", !user.isCustomName && user.nickName() == UserInfo::GuestName(user.uid)}};
}

void Seats::FitRobots(const CreateGameParam& param) {
  if (param.PlayerCount() == 1 || param.isMatchGame || !GameTypeExtends::Allows(param.GetGameType(0)).RobotsPlay())
    AIControllerUIHelper::ReLocalUserAI();
  else if (std::ranges::all_of(std::views::iota(0, param.PlayerCount()), IsRobotOn))
    UserMGR::Inst()->GetPlayUser(0)->isAI = false;

  // The language may have changed since they were given their names.
  for (int seat = 0; seat < param.PlayerCount(); ++seat)
    if (IsRobotOn(seat)) AIControllerUIHelper::SeatRobot(seat, UserMGR::Inst()->GetPlayUser(seat)->Level);
}
