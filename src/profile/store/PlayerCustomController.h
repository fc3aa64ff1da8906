#pragma once
#include "profile/store/StyleTrial.h"
#include "shell/photo/PlayerPhotoChooser.h"

// The store: a tab for each kind of style, in the order of AssetContentType. A tapped one is tried until it is used or closed.
class PlayerCustomController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(StyleTrial*, trial) = nullptr;
  FIELD(PlayerPhotoChooser*, chooser) = nullptr;
  STATE(PlayerCustomController, int, tab);
  STATE(PlayerCustomController, QVariantList, presetsData);  // of that tab: label, cover, price, isNew
  STATE(PlayerCustomController, int, currentSelected);       // -1 while none is tried
  STATE(PlayerCustomController, QStringList, brings);        // of a theme: the style that it links to on each other tab, or ""
  STATE(PlayerCustomController, bool, isAwaitingAnswer);

public:
  Q_INVOKABLE void OpenTab(int index);
  Q_INVOKABLE void OnItemClicked(int index);
  Q_INVOKABLE void OnButtonUse();
  Q_INVOKABLE void OnButtonClose();
  Q_INVOKABLE void DoBack();

  Q_INVOKABLE void OpenAlbum() { AskFirst(&PlayerPhotoChooser::ChoicePhoto); }
  Q_INVOKABLE void OpenCamera() { AskFirst(&PlayerPhotoChooser::OpenCamera); }
  Q_INVOKABLE void OnPhotoClicked();  // the user's own: it can be replaced, or deleted
  Q_INVOKABLE static void OnPhotoChooserResponse(const QImage& photo);

protected:
  void Wake() override;

private:
  void AskFirst(void (PlayerPhotoChooser::*open)());

  std::vector<PlayerStoreItem> items;  // as presetsData shows them
};
