/*
 * Fills the states of the seat screen from PartySlots and writes the choices back there. The
 * setters for rules change the selected seat's slot through Rules and then call Refresh, which
 * reads seats and rules anew; a changed profile does the same. The open rules and the number pad
 * are two flags, which CloseRules takes back one at a time before next or back may leave the
 * screen.
 */
#include "party/views/PlayerSettingManager.h"
#include "board/input/GMToolController.h"
#include "engine/Scenes.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartySeats.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

namespace {

constexpr int handicapStep = 10;
constexpr int markCounts = 4;

GAME_TYPE Type() { return GlobalData::Get().GameType; }
int SeatsInUse() { return GlobalData::Get().PlayerCount(); }
LocalPlayerInfomation& Slot(int index) { return *PartySlots::FindLocalPlayerInfomation(index); }

}  // namespace

void PlayerSettingManager::Wake() {
  // These depend on the chosen game and the settings, not on the seats, so they are set once here
  // and Refresh leaves them alone.
  gameName = PartySeats::GameName();
  isTeams = GlobalData::Get().PlayerType == PLAYER_TYPE::TWO_VS_TWO;
  hasInAndOut = PartySeats::HasInAndOut();
  hasOut = hasInAndOut && (GameTypeHelper::IsZeroOne(Type()) || PartySeats::IsMatch());  // a later leg may be 01
  hasMarks = GameTypeHelper::IsCricket(Type()) && GlobalData::Get().IsDeveloper();
  maxHandicap = LocalPlayerInfomation::MaxHandicap(Type());
  if (!GlobalData::Get().ProfileIP.isEmpty()) strip = Scenes::UrlOf(SceneNames::signInStrip);

  for (int seat = 0; seat < SeatsInUse(); ++seat) Slot(seat).SetHandicap(Type(), Slot(seat).Handicap(Type()));
  // Every slot, not only those of the seats in use, because isAnybodySignedIn looks at them all.
  for (int index = 0; index < PartySlots::slotCount; ++index)
    Slot(index).ProfileChangedEvent.Add(this, [this](int) { Refresh(); });
  Refresh();
}

void PlayerSettingManager::Start() {
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, [this] { OnNextClick(); });
}

// Rules belong to the seat, not to the player: they are in the slot with the seat's own number,
// even while the player of another slot sits there.
LocalPlayerInfomation& PlayerSettingManager::Rules() const { return Slot(selected); }

void PlayerSettingManager::Refresh() {
  QVariantList shown, occupants;
  for (int seat = 0; seat < SeatsInUse(); ++seat) {
    QVariantMap card = PartySeats::Shown(PartySlots::Inst()->PlayerOn(seat), seat, seat);
    card["points"] = QString::number(PartySeats::StartScore(seat));
    shown << card;
    const PlayerInfomation* player = PartySlots::GetLocalPartyPlayerInformation(seat);
    occupants << (player ? player->Index : -1);
  }
  seated = occupants;
  bool isAnybody = false;
  for (int index = 0; index < PartySlots::slotCount; ++index) isAnybody |= Slot(index).IsValid();
  isAnybodySignedIn = isAnybody;
  seats = shown;
  inRule = int(Rules().RoundInType);
  outRule = int(Rules().RoundOutType);
  handicap = Rules().Handicap(Type());
  marks = QVariantList(Rules().Marks.begin(), Rules().Marks.end());
}

void PlayerSettingManager::OnPartyPlayerSelected(int seat) {
  selected = seat;
  Refresh();
}

void PlayerSettingManager::OnLogonPlayerSelected(int slot) {
  LocalPlayerInfomation& player = Slot(slot);
  // Asked before Unseat, which would change the answer. With slot 2 on seat 0 and seat 1 selected,
  // he leaves seat 0 and gets seat 1; with seat 0 selected he just leaves it.
  const bool sitsThere = PartySlots::GetLocalPartyPlayerInformation(selected) == &player;
  PartySlots::Unseat(slot);
  if (!sitsThere) PartySlots::SetLocalPartyPlayerInformation(selected, &player);
  Refresh();
}

void PlayerSettingManager::SetInRule(int rule) {
  Rules().RoundInType = ROUND_IN_TYPE(rule);
  Refresh();
}

void PlayerSettingManager::SetOutRule(int rule) {
  Rules().RoundOutType = ROUND_OUT_TYPE(rule);
  Refresh();
}

void PlayerSettingManager::SetHandicap(int points) {
  Rules().SetHandicap(Type(), points);
  // A handicap that has been set also closes the number pad.
  isTyping = false;
  Refresh();
}

// Starts from the value that Refresh last read from the slot: at 30, a step of -1 asks for 20.
void PlayerSettingManager::StepHandicap(int by) { SetHandicap(handicap + by * handicapStep); }

void PlayerSettingManager::PressMark(int index) {
  int& given = Rules().Marks.at(index);
  // Goes round through 0, 1, 2, 3 and back to 0.
  given = (given + 1) % markCounts;
  Refresh();
}

void PlayerSettingManager::ResetGameSettingView() {
  for (int seat = 0; seat < SeatsInUse(); ++seat) {
    Slot(seat).RoundInType = ROUND_IN_TYPE::OPEN;
    if (hasOut) Slot(seat).RoundOutType = ROUND_OUT_TYPE::OPEN;  // else it would go unseen
  }
  Refresh();
}

// One step: the number pad first.
bool PlayerSettingManager::CloseRules() {
  if (!areRulesOpen) return false;
  // Reads isTyping before the next line clears it. With both open the first call closes the pad
  // and leaves the rules open, and the second closes the rules.
  areRulesOpen = isTyping.value();
  isTyping = false;
  return true;
}

void PlayerSettingManager::OnNextClick() {
  if (CloseRules()) return;
  Type() == GAME_TYPE::MATCH_FRIENDLY ? SceneChanger::ToMatch() : SceneChanger::ToPlayerPlay();
}

void PlayerSettingManager::DoBack() {
  if (!CloseRules()) SceneChanger::ToGameSelect();
}
