/*
 * Puts the seats of a coming game into words and pictures, and settles which of them robots may
 * hold. Shown gathers one seat's card and takes its rules from InWords, which names only what
 * departs from a plain game. RulesInForce instead names what all seats share, open rules included.
 * FitRobots works on the users themselves and changes them.
 */
#include "game/setup/seats/Seats.h"
#include "game/framework/CreateGameParam.h"
#include "game/framework/robots/AIControllerUIHelper.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

struct RuleSign {
  RoundCondition rule;
  int inText;
  int outText;
};
// Open is left out on purpose: SignOf gives its texts for whatever it does not find here.
constexpr RuleSign ruleSigns[] = {{RoundCondition::DOUBLE, Texts::doubleIn, Texts::doubleOut},
                                  {RoundCondition::TRIPLE, Texts::tripleIn, Texts::tripleOut},
                                  {RoundCondition::MASTER, Texts::masterIn, Texts::masterOut}};

RuleSign SignOf(RoundCondition rule) {
  const auto found = std::ranges::find(ruleSigns, rule, &RuleSign::rule);
  return found == std::end(ruleSigns) ? RuleSign{rule, Texts::openIn, Texts::openOut} : *found;
}

QString InOf(const PlayerGameSetting& rules) { return LocalizationHelper::Text(SignOf(rules.roundIN).inText); }
QString OutOf(const PlayerGameSetting& rules) { return LocalizationHelper::Text(SignOf(rules.roundOUT).outText); }
QString BullOf(const PlayerGameSetting& rules) { return LocalizationHelper::Text(Texts::bullOf, {rules.BullName()}); }

QStringList FiguresOf(const UserInfo& user) {
  // Guests have negative numbers and robots no account, so neither gets figures.
  if (user.uid <= 0 || user.isAI) return {};
  const auto figure = [](float value) { return QString::number(value, 'f', 2); };
  return {"PPD " + figure(user.PPD) + " · MPR " + figure(user.MPR),
          LocalizationHelper::Text(Texts::ratingOf, {figure(user.Rating)})};
}

// A seat without a user counts as one without a robot.
bool IsRobotOn(int seat) {
  const UserPtr user = UserMGR::Inst()->GetPlayUser(seat);
  return user && user->isAI;
}

}  // namespace

// In and out rule are kept for the whole match, also through legs that have none.
QString Seats::InWords(const PlayerGameSetting& rules, GAME_TYPE game) {
  // An in rule is named in 01 and Count-Up, an out rule only in 01. In other games just a start
  // score can appear.
  const bool hasOut = GameTypeExtends::isZeroOne(game), hasIn = hasOut || GameTypeExtends::isCountUp(game);
  QStringList words;
  // 0 stands for the usual start score, which needs no mention.
  if (rules.points > 0) words << LocalizationHelper::Text(Texts::from, {QString::number(rules.points)});
  if (hasIn && rules.roundIN != RoundCondition::OPEN) words << InOf(rules);
  if (hasOut && rules.roundOUT != RoundCondition::OPEN) words << OutOf(rules);
  return words.join(" · ");
}

QVariantMap Seats::Shown(const UserInfo& user, const PlayerGameSetting& rules, GAME_TYPE game, int place) {
  // A seat is nameless if no name was chosen and the nickname is still the one made from the
  // guest's number.
  return {{"name", user.ShownName()},
          {"photo", user.ShownPhoto()},
          {"rules", InWords(rules, game)},
          {"figures", FiguresOf(user)},
          {"place", place},
          {"isRobot", user.isAI},
          {"isGuest", user.uid < 0},
          {"hasOwnPhoto", user.isUseCustomGuestPhoto},
          {"isNameless", !user.isCustomName && user.nickName() == UserInfo::GuestName(user.uid)}};
}

// Goes by the first game of the match only. Count-Up shows the bull of default settings, not that
// of the seats.
QString Seats::RulesInForce(const CreateGameParam& param) {
  const GAME_TYPE type = param.GetGameType(0);
  if (GameTypeExtends::isCountUp(type)) return BullOf({});
  if (!GameTypeExtends::isZeroOne(type)) return {};
  QStringList words;
  for (const auto wordOf : {InOf, OutOf, BullOf}) {
    // Needs at least one seat. Each kind of rule is compared on its own: if two seats differ in
    // the in rule but both go out on a double, the in rule is dropped and the out rule and bull
    // remain.
    const QString first = wordOf(*param.playerSettings.front());
    if (std::ranges::all_of(param.playerSettings, [&](const auto& rules) { return wordOf(*rules) == first; })) words << first;
  }
  return words.join(" · ");
}

void Seats::FitRobots(const CreateGameParam& param) {
  // Robots have to go from a game with one seat, from a match and from games that don't allow
  // them. Otherwise, if robots hold all seats, the first becomes a person: of three, seats 1 and 2
  // stay robots. The loop below comes last, so it seats only those that are left, each at its own
  // level.
  if (param.PlayerCount() == 1 || param.isMatchGame || !GameTypeExtends::Allows(param.GetGameType(0)).RobotsPlay())
    AIControllerUIHelper::ReLocalUserAI();
  else if (std::ranges::all_of(std::views::iota(0, param.PlayerCount()), IsRobotOn))
    UserMGR::Inst()->GetPlayUser(0)->isAI = false;

  // The language may have changed since they were given their names.
  for (int seat = 0; seat < param.PlayerCount(); ++seat)
    if (IsRobotOn(seat)) AIControllerUIHelper::SeatRobot(seat, UserMGR::Inst()->GetPlayUser(seat)->Level);
}
