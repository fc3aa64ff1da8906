/*
 * Runs the store: a tab lists the styles on offer, a tap tries one, and using it hands it to the
 * party account, the main user or both. OpenTab fills items and presetsData in one order, so an
 * index from the screen fits either. Changing the tab, using an item and leaving each end the
 * trial through OnButtonClose.
 */
#include "profile/store/PlayerCustomController.h"
#include "account/AccountTools.h"
#include "board/input/GMToolController.h"
#include "net/styles/StyleController.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/Slots.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "profile/store/StylesInUse.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

using enum AssetContentType;

namespace {

constexpr int none = -1;
// The theme must stay last, as LinksOf takes the tabs before it.
constexpr std::array tabs{Player_Picture, Player_Animation, Player_Effect, Player_Background, Player_Theme};

QStringList LinksOf(const QString& theme) {
  QStringList names;
  for (const AssetContentType kind : std::span(tabs).first(tabs.size() - 1)) {
    const PlayerStoreItem* linked = UserMGR::Inst()->mainUser()->LinkedStoreItem(theme, kind);
    // A kind without a link still adds an empty name, so that each place matches its tab.
    names << (linked ? linked->name : QString());
  }
  return names;
}

// Of the party path, if the store is for one.
template <class T>
void ChangeAccount(void (Data::IResourceEditor::*change)(const T&), const T& value) {
  // An account with an editor gets the change. Without one there is a warning only if the store
  // isn't the main user's, since the callers serve him themselves.
  const LocalPlayerInfomation* account = StylesInUse::PartyAccount();
  if (account && account->ResourceEditor()) return (account->ResourceEditor()->*change)(value);
  if (!StylesInUse::AreMainUsers()) AccountTools::Warn(Texts::didNotWork, Texts::noSignInService);
}

}  // namespace

void PlayerCustomController::Wake() {
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, [this] { OnButtonUse(); });
  isAwaitingAnswer.setBinding([] { return StyleController::Inst() && StyleController::Inst()->isAwaitingAnswer; });
  OpenTab(0);
}

void PlayerCustomController::OpenTab(int index) {
  // The selection is an index into items, so it is dropped before they are replaced.
  OnButtonClose();
  tab = std::clamp(index, 0, int(tabs.size()) - 1);
  items = StylesInUse::Offered(tabs[tab]);
  // New items come first in the order offered, the others follow by Index: new A, 7, 3, new B
  // becomes A, B, 3, 7.
  std::ranges::stable_sort(items, {},
                           [](const PlayerStoreItem& item) { return std::pair(!item.isNew, item.isNew ? 0 : item.Index); });
  QVariantList shown;
  for (const PlayerStoreItem& item : items)
    shown << QVariantMap{{"label", item.name}, {"cover", item.ShownCover()}, {"price", item.price}, {"isNew", item.isNew}};
  presetsData = shown;
}

void PlayerCustomController::OnItemClicked(int index) {
  // A second tap on the same item would start its trial over.
  if (index == currentSelected) return;
  const PlayerStoreItem& item = items.at(index);
  brings = item.contentType == Player_Theme ? LinksOf(item.name) : QStringList();
  trial->Try(item);
  currentSelected = index;
}

void PlayerCustomController::OnButtonUse() {
  if (currentSelected == none || isAwaitingAnswer) return;
  // The item is taken before closing, which sets the index to -1 but leaves the list, so the
  // reference stays good.
  const PlayerStoreItem& item = items[currentSelected];
  OnButtonClose();
  // A picture goes the same way as a photo of the user's own.
  if (item.contentType == Player_Picture) return OnPhotoChooserResponse(item.Cover());
  if (item.contentType == Player_Background) ChangeAccount(&Data::IResourceEditor::SetBackground, item.name);
  if (StylesInUse::AreMainUsers()) StyleController::Inst()->DoStyle(item.contentType, item.name);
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
        // The chooser opens only after consent, and the trial runs on if the answer is no.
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
        // Deleting means putting the guest's portrait in the photo's place.
        if (answer == DELETE) OnPhotoChooserResponse(Pictures::Decode(Portraits::Jpeg(Portraits::guest)));
      });
}

void PlayerCustomController::OnPhotoChooserResponse(const QImage& photo) {
  // A missing photo never reaches the account, but is still passed on below for the notice.
  if (!photo.isNull()) ChangeAccount(&Data::IResourceEditor::SetPhoto, Pictures::EncodeJpeg(photo));
  if (StylesInUse::AreMainUsers() || photo.isNull()) StyleController::Inst()->DoPicture(photo);  // which tells of a missing one
}
