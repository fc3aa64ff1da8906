/*
 * Runs the screen on which a game and the number of players are chosen. A choice runs downwards:
 * the tab decides the games, the game decides which line-ups are refused, and each step writes
 * into GameMGR's parameters before the states for the screen are set. LastChoice keeps the
 * positions, and Start plays them back through the same setters that the screen calls. The Do
 * methods then leave for the next scene, by way of GlobalData and MatchSeries when the game runs
 * on the party path.
 */
#include "game/setup/choice/CreateGameParamController.h"
#include "board/input/GMToolController.h"
#include "engine/Scenes.h"
#include "game/framework/GameMGR.h"
#include "game/framework/RoomLink.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/setup/choice/GameChoices.h"
#include "game/setup/choice/LastChoice.h"
#include "game/setup/match/MatchSeries.h"
#include "game/setup/seats/Seats.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/dialogs/SignInOffer.h"
#include "ui/Texts.h"

namespace {

constexpr double quietSeconds = 0.5;

GameMGR& Manager() { return *GameMGR::Inst(); }
CreateGameParam& Param() { return Manager().getGameParam(); }
LastChoice& Last() { return *LastChoice::Inst(); }

// Without a server nobody can have an account.
bool NeedsAccount(int tab) {
  return (tab == GameFamilies::Practice || tab == GameFamilies::Party) && Service<ShellSignIn>::Get().HasServer() &&
         UserMGR::Inst()->isGuest;
}

QList<GameRow> GamesOf(int tab) {
  QList<GameRow> list;
  std::ranges::copy_if(GameTable::Rows(), std::back_inserter(list), [=](const GameRow& game) { return game.family == tab; });
  return list;
}

// The basketball edition always opens with its first game, and leaves the last choice of darts alone.
bool IsRemembered(int tab) { return GameFamilies::EditionOf(tab) == AppGameName::VYD; }

// Rows of the Match family are refused, since that tab shows saved matches instead. On the party
// path a party rule is all that counts; elsewhere the game needs a scene, and one that needs the
// board drops out while scores are entered by hand.
bool IsOffered(const GameRow& game) {
  if (game.family == GameFamilies::Match || GameFamilies::EditionOf(game.family) != GameMGR::appGameName()) return false;
  if (GlobalData::Get().IsPartyPath()) return GameTypeHelper::HasPartyRule(game.type);
  return SceneChanger::HasScene(game.type, game.OtherScene()) && !(game.NeedsBoard() && Manager().IsScoreBoardMode());
}

bool IsTabOffered(int tab) {
  // IsOffered refuses every row of Match, so the tab goes by whether 01 has something to offer.
  if (tab == GameFamilies::Match) return IsTabOffered(GameFamilies::ZeroOne);
  return std::ranges::any_of(GamesOf(tab), IsOffered);
}

}  // namespace

// Here already, so that the light doesn't glide there from the first choice.
CreateGameParamController::CreateGameParamController() {
  const auto& ofTabs = Last().last_vyd_play_gameSelect_indexs;
  // As size_t a negative position turns into a huge one, so the one comparison below catches both
  // ends.
  const size_t lastTab = Last().last_vyd_play_gameTitle_index;
  if (!AppMode::IsBasketball() && lastTab < ofTabs.size()) game = ofTabs[lastTab];
  lineUp = Last().last_vyd_play_playerCount_index;
}

void CreateGameParamController::Start() {
  const auto back = [this] {
    DoBack();
    GlobalPlaySoundsSystem::PlaySubmitAudio();
  };
  GMToolController::RegUIEvent(this, back, [this] { DoNext(); });
  AppMode::Inst()->appFollowStep = AppFollowStep::game_select;
  AppMode::Inst()->isQuickStart = false;
  RoomLink::Get().CloseRoom();
  // Has to come before SetPartyPath below, which writes the remembered choices into these
  // parameters.
  Manager().ResetGameParam();
  Manager().ReserGamePlayer();

  FollowServer();
  if (Service<ShellSignIn>::Get().HasServer()) standaloneSwitch = Scenes::UrlOf("Net/StandaloneSwitch");
  offersPartyPath = GlobalData::Get().OffersPartyPath();
  offersPartyOnline = !AppMode::IsBasketball() && !GlobalData::Get().GameIPAddress.isEmpty();
  SetPartyPath(GlobalData::Get().IsPartySwitchOn);
  // Comes last, because the choices restored above should make no sound.
  GlobalPlaySoundsSystem::ResumeSoundForStart(quietSeconds);
}

void CreateGameParamController::FollowServer() {
  const bool wantsServer = Service<ShellSignIn>::Get().HasServer() && !Manager().isStandalone();
  // wantsServer is fixed when the binding is made, so switching offline play counts only after
  // another call. The connection is asked for inside the binding.
  isCutOff.setBinding([wantsServer] { return wantsServer && !Service<ShellSignIn>::Get().IsConnected(); });
}

void CreateGameParamController::SetPartyPath(bool is) {
  GlobalData::Get().IsPartySwitchOn = is;
  // Read back instead of taken from the argument, as GlobalData decides whether the switch takes
  // effect. The tabs come after it, because IsOffered asks the same question.
  isPartyPath = GlobalData::Get().IsPartyPath();
  ShowTabs();
  const int remembered = Last().last_vyd_play_gameTitle_index;
  // A guest whose remembered tab needs an account starts on 01, so that opening the screen doesn't
  // bring up the sign-in offer.
  setGameSelected_Title_index(NeedsAccount(remembered) ? GameFamilies::ZeroOne : remembered);
}

void CreateGameParamController::ShowTabs() {
  QStringList names;
  QVariantList indices, locked;
  for (int index = 0; index < GameFamilies::FamilyCount; ++index) {
    if (!IsTabOffered(index)) continue;
    // Notes the place in the bar, not the family, and so must run before the index is appended.
    // With families 0, 1 and 3 on offer and 3 locked, accountTabs holds 2.
    if (NeedsAccount(index)) locked << int(indices.size());
    names << GameTable::FamilyName(index);
    indices << index;
  }
  tabNames = names;
  tabs = indices;
  accountTabs = locked;
}

void CreateGameParamController::setGameSelected_Title_index(int index) {
  // Returns before anything is changed, so the old tab stays chosen behind the offer.
  if (NeedsAccount(index)) return OfferSignIn(this);
  // A tab that isn't on offer gives way to the first one that is, or to 0 if there is none.
  tab = tabs.value().contains(index) ? index : tabs.value().value(0).toInt();
  isMatch = Param().isMatchGame = tab == GameFamilies::Match;
  // Takes back the legs that a saved match may have set; on the Match tab ChooseMatch sets them
  // anew.
  SetMatchGameLeg(0);
  ShowGames();
  if (!IsRemembered(tab)) return setGameSelected_index(0);
  Last().last_vyd_play_gameTitle_index = tab;
  // The players go first: choosing the game ends in ShowLineUp, which then judges the line-ups by
  // the new game. The other way round, the refusals would be worked out for the old one first.
  setPlayerCount_index(Last().last_vyd_play_playerCount_index);
  setGameSelected_index(Last().last_vyd_play_gameSelect_indexs[tab]);
}

void CreateGameParamController::ShowGames() {
  const QList<GameRow> list = GamesOf(tab);
  QVariantList shown;
  // The index handed out is the place in the whole family, not among those shown. If the second of
  // three games isn't offered, the screen gets 0 and 2, and a remembered position keeps its
  // meaning when the offer changes.
  for (int index = 0; index < list.size(); ++index)
    if (IsOffered(list[index])) shown << GameChoices::Shown(list[index], index);
  games = shown;
}

void CreateGameParamController::setGameSelected_index(int index) {
  if (isMatch) return ChooseMatch(index);
  const QList<GameRow> list = GamesOf(tab);
  // A position that is out of range or no longer offered falls back to the first game shown. The
  // fallback is remembered too, in place of the old choice.
  if (index < 0 || index >= list.size() || !IsOffered(list[index])) index = games.value().value(0).toMap()["index"].toInt();
  game = index;
  if (IsRemembered(tab)) Last().last_vyd_play_gameSelect_indexs[tab] = index;

  const GameRow& chosen = list[index];
  Param().SetGameType(0, chosen.type);
  // The empty variant matters as well: it removes the one that an earlier choice left behind.
  Param().variant =
      chosen.SharesType() ? CreateGameParam::Variant{chosen.type, chosen.scene, chosen.nameText} : CreateGameParam::Variant{};
  gameName = chosen.Name();
  aims = QString(chosen.special.aims).split(' ', Qt::SkipEmptyParts);
  hasHardMode = chosen.special.hasHardMode && !isPartyPath;
  hasRules = chosen.rulesText != 0;
  // The difficulty would otherwise carry over from the last game, perhaps to one without a hard
  // mode.
  SetHard(false);
  ShowLineUp();
}

void CreateGameParamController::ChooseMatch(int index) {
  // The last entry of matchLegs, here 3, is the match to put together.
  constexpr int own = std::size(GameChoices::matchLegs) - 1;
  hasSavedMatches = !Manager().IsScoreBoardMode();
  // Positions outside the list become 3, as with a 5 or a -1. So does every position while scores
  // are entered by hand, which leaves no saved match to choose.
  if (index < 0 || index > own || !hasSavedMatches) index = own;
  game = Last().last_vyd_play_gameSelect_indexs[tab] = index;

  // Position 1 gives 5 legs and the title for a best of 5. Position 3 gives 0, and with it the
  // plain name of the friendly match.
  const int legs = GameChoices::matchLegs[index];
  Param().SetGameType(0, GAME_TYPE::MATCH_FRIENDLY);
  Param().variant = {};
  SetMatchGameLeg(legs);
  gameName = legs ? LocalizationHelper::Text(Texts::bestOfLegs, {QString::number(legs)})
                  : LocalizationHelper::GameName(GAME_TYPE::MATCH_FRIENDLY);
  aims = QStringList();
  hasHardMode = false;
  hasRules = true;
  SetHard(false);
  ShowLineUp();
}

// The count goes in first, then the legs are fetched from the same parameters. What is shown is
// read back from gameTypes, so it matches what Playable let through.
void CreateGameParamController::SetMatchGameLeg(int legs) {
  Param().iSelectedQuickStartLegs = legs;
  MatchSeries::SetLegs(MatchSeries::Playable(Param().getQuickStartMatchGameLegs()));
  matchLegs = MatchSeries::Shown(Param().gameTypes);
}

void CreateGameParamController::setPlayerCount_index(int index) {
  if (index < 0 || index >= std::ssize(GameChoices::lineUps)) return;
  Last().last_vyd_play_playerCount_index = index;
  const GameChoices::LineUp chosen = GameChoices::lineUps[index];
  Param().SetPlayerCount(chosen.players);
  // Outside a match the party path has no teams. Entry 4, four players in teams, then becomes four
  // single players, and ShowLineUp marks entry 3. LastChoice still holds 4, so the teams return
  // when that position is applied off the party path.
  Param().gameZizOravType =
      chosen.isTeams && (!isPartyPath || isMatch) ? GAME_VYD_PLAY_TYPE::VYD_PLAY_2V2 : GAME_VYD_PLAY_TYPE::VYD_PLAY_SINGLE;
  ShowLineUp();
}

// Reads everything back from the parameters, so it must run after each change of game, variant or
// players.
void CreateGameParamController::ShowLineUp() {
  players = Param().PlayerCount();
  isTeams = Param().is_2vs2();
  rules = isPartyPath || isMatch ? QString() : Seats::RulesInForce(Param());
  const GAME_TYPE type = isMatch ? GAME_TYPE::MATCH_FRIENDLY : Param().GetGameType(0);
  QVariantList refused;
  for (int index = 0; index < std::ssize(GameChoices::lineUps); ++index) {
    const GameChoices::LineUp entry = GameChoices::lineUps[index];
    if (entry.players == players && entry.isTeams == isTeams) lineUp = index;
    const bool isAllowed = GameTypeExtends::Allows(type).LineUp(entry.players, entry.isTeams) &&
                           (!entry.isTeams || SceneChanger::TakesTeams(type, Param().OtherSceneOf(type)));
    // Only marks the entry as refused; a line-up already chosen stays in the parameters even if
    // the new game doesn't allow it.
    if (!isAllowed || (entry.isTeams && isPartyPath && !isMatch)) refused << index;
  }
  refusedLineUps = refused;
}

void CreateGameParamController::SetHard(bool is) {
  isHard = is;
  Param().gameDifficulty = is ? Difficulty::HARD : Difficulty::NONE;
}

void CreateGameParamController::ShowHowToPlay() {
  // For a match, game is a position in matchLegs and not in the family, so the row comes from its
  // type. The row is copied because GamesOf returns a temporary list.
  const GameRow chosen = isMatch ? GameTable::Of(GAME_TYPE::MATCH_FRIENDLY) : GamesOf(tab).at(game);
  const QString howToPlay = chosen.SharesType() ? LocalizationHelper::Text(chosen.rulesText)
                            : isPartyPath       ? GameTable::PartyRules(chosen.type)
                                                : LocalizationHelper::GameRules(chosen.type);
  MessageBox::ShowGameInfo(gameName, howToPlay);
}

void CreateGameParamController::StartOnPartyPath(bool isQuickStart) const {
  if (!SceneChanger::IsIdle()) return;  // a second tap would take a second leg from the queue
  GlobalValues& chosen = GlobalData::Get();
  // PLAYER_TYPE counts from 0 here: three players without teams give 2.
  chosen.ChoosePartyGame(Param().GetGameType(0), isTeams ? PLAYER_TYPE::TWO_VS_TWO : PLAYER_TYPE(players - 1));
  AppMode::Inst()->isQuickStart = chosen.IsQuickStart = isQuickStart;
  // Leaves before a leg is taken, so the match screen finds the queue untouched.
  if (isMatch && (Param().gameTypes.isEmpty() || Param().b2EditMatchGameSetting)) return SceneChanger::ToMatch();
  MatchSeries::TakeNextGame();
  MatchSeries::StartOnPartyPath();
}

void CreateGameParamController::DoNext(bool b2EditMatchGameSetting) {
  AppMode::Inst()->isQuickStart = false;
  Param().b2EditMatchGameSetting = b2EditMatchGameSetting;
  // The party path turns off before OpenLocalRoom, so no local room is opened for it.
  if (isPartyPath) return StartOnPartyPath(false);
  RoomLink::Get().OpenLocalRoom();
  if (isMatch && (Param().gameTypes.isEmpty() || b2EditMatchGameSetting)) return SceneChanger::ToMatch();
  SceneChanger::ToSelectPlayers();
}

void CreateGameParamController::DoQuickStart() {
  if (isPartyPath) return StartOnPartyPath(true);
  AppMode::Inst()->isQuickStart = true;
  UserMGR::Inst()->ResetStandaloneLocalUser();
  Seats::FitRobots(Param());
  Manager().MakeGamePlayers();
  // The players are made before this on purpose: in a quick start MatchGameController goes
  // straight from its legs to DoStartGame, with no step that would make them.
  if (isMatch && Param().gameTypes.isEmpty()) return SceneChanger::ToMatch();
  Manager().DoStartGame();
}

void CreateGameParamController::DoPartyOnline() { SceneChanger::ToPartyOnlineSelect(); }

void CreateGameParamController::DoBack() { SceneChanger::ToMain(); }
