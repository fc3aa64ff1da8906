/*
 * Lets the player pick an online preset and its bull on the party path. A pick is written straight
 * into onlinePresets through Choose, so Next only has to change the scene. Wake fills the list and
 * picks the first game; Start then tells of a refusal, if one is waiting.
 */
#include "lobby/party/OnlineGameSelector.h"
#include "board/input/GMToolController.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "lobby/online/OnlineGameSelectController.h"
#include "party/protocol/OnlinePresets.h"
#include "party/protocol/PartySlots.h"
#include "party/views/online/OnlineModeSetter.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr int rounds = 20;  // as the party engine plays all of them

QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

void OnlineGameSelector::Wake() {
  MatchGameRankingBtnController::ClearMatchGameData();
  games = OnlineGameSelectController::OfferedGames();
  SelectGame(0);
}

void OnlineGameSelector::Start() {
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, [this] { Next(); });
  if (OnlineModeSetter::TakeRefusal()) TellRefusal();
}

void OnlineGameSelector::TellRefusal() {
  if (GlobalData::Get().ProfileIP.isEmpty()) return void(MessageBox::ShowWarning(Text(Texts::notSignedIn), Text(Texts::refused)));
  MessageBox::ShowSubmit(Text(Texts::notSignedIn), Text(Texts::refusedSignIn), Text(Texts::signIn), Text(Texts::notNow))
      ->OnResult(this, [this](MessageBoxResult answer) {
        if (answer != MessageBoxResult::SUBMIT) return;
        // Slot 0 is logged out before signInAsked goes out, so the new sign-in finds it free.
        if (LocalPlayerInfomation* refused = PartySlots::FindLocalPlayerInfomation(0); refused->IsValid()) refused->Logout();
        emit signInAsked();
      });
}

void OnlineGameSelector::SelectGame(int index) {
  // `chosen` is used as an index into onlinePresets without another check, so a bad index has to
  // stop here.
  if (index < 0 || index >= std::ssize(onlinePresets)) return;
  chosen = index;
  hasBull = !GameTypeHelper::IsCricket(onlinePresets[index].type);
  // Cricket comes through here as well, although it shows no bull, because Choose is what makes
  // the preset the chosen one.
  SelectBull(false);
}

void OnlineGameSelector::SelectBull(bool is2550) {
  isBull2550 = is2550;
  onlinePresets[chosen].Choose(is2550 ? BULL::TYPE2550 : BULL::TYPE5050);
}

void OnlineGameSelector::ShowRules() {
  OnlineGameSelectController::ShowDartsRules(chosen, rounds, hasBull ? std::optional(isBull2550.value()) : std::nullopt);
}

void OnlineGameSelector::Next() { SceneChanger::ToOnlineConnect(); }

void OnlineGameSelector::DoBack() { SceneChanger::ToGameSelect(); }
