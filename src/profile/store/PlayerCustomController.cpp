#include "profile/store/PlayerCustomController.h"
#include "board/input/GMToolController.h"
#include "net/styles/StyleController.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/PartySlots.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "profile/store/StylesInUse.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

using enum AssetContentType;

namespace {

constexpr int none = -1;
constexpr std::array tabs{Player_Picture, Player_Animation, Player_Effect, Player_Background, Player_Theme};

QStringList LinksOf(const QString& theme) {
  QStringList names;
  for (const AssetContentType kind : std::span(tabs).first(tabs.size() - 1)) {
    const PlayerStoreItem* linked = UserMGR::Inst()->mainUser()->LinkedStoreItem(theme, kind);
    names << (linked ? linked->name : QString());
  }
  return names;
}

}  // namespace

void PlayerCustomController::Wake() {
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, [this] { OnButtonUse(); });
  isAwaitingAnswer.setBinding([] { return StyleController::Inst() && StyleController::Inst()->isAwaitingAnswer; });
  OpenTab(0);
}

void PlayerCustomController::OpenTab(int index) {
  OnButtonClose();
  tab = std::clamp(index, 0, int(tabs.size()) - 1);
  items = StylesInUse::Offered(tabs[tab]);
  std::ranges::stable_sort(items, {},
                           [](const PlayerStoreItem& item) { return std::pair(!item.isNew, item.isNew ? 0 : item.Index); });
  QVariantList shown;
  for (const PlayerStoreItem& item : items)
    shown << QVariantMap{{"label", item.name}, {"cover", item.ShownCover()}, {"price", item.price}, {"isNew", item.isNew}};
  presetsData = shown;
}

void PlayerCustomController::OnItemClicked(int index) {
  if (index == currentSelected) return;
  const PlayerStoreItem& item = items.at(index);
  brings = item.contentType == Player_Theme ? LinksOf(item.name) : QStringList();
  trial->Try(item);
  currentSelected = index;
}

void PlayerCustomController::OnButtonUse() {
  if (currentSelected == none || isAwaitingAnswer) return;
  const PlayerStoreItem& item = items[currentSelected];
  OnButtonClose();
  if (item.contentType == Player_Picture) return OnPhotoChooserResponse(item.Cover());
  const LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(0);
  if (item.contentType == Player_Background && slot.IsValid() && slot.ResourceEditor())
    slot.ResourceEditor()->SetBackground(item.name);
  if (UserMGR::Inst()->mainUser()->uid > 0) StyleController::Inst()->DoStyle(item.contentType, item.name);
}

void PlayerCustomController::OnButtonClose() {
  currentSelected = none;
  brings = QStringList();
  trial->Stop();
}

void PlayerCustomController::DoBack() {
  OnButtonClose();
  StylesInUse::LeaveStore();
}

void PlayerCustomController::AskFirst(void (PlayerPhotoChooser::*open)()) {
  const auto text = [](int id) { return LocalizationHelper::Text(id); };
  MessageBox::ShowSubmit(text(Texts::yourPhoto), text(Texts::everybodySeesIt), text(Texts::ok), text(Texts::notNow))
      ->OnResult(this, [this, open](MessageBoxResult answer) {
        if (answer != MessageBoxResult::SUBMIT) return;
        OnButtonClose();
        (chooser->*open)();
      });
}

void PlayerCustomController::OnPhotoClicked() {
  using enum MessageBoxResult;
  MessageBox::ShowEdit(LocalizationHelper::Text(Texts::editProfile), {USE, CAMERA})
      ->OnResult(this, [this](MessageBoxResult answer) {
        if (answer == ALBUM) OpenAlbum();
        if (answer == DELETE) OnPhotoChooserResponse(Pictures::Decode(Portraits::Jpeg(Portraits::guest)));
      });
}

void PlayerCustomController::OnPhotoChooserResponse(const QImage& photo) { StyleController::Inst()->DoPicture(photo); }
