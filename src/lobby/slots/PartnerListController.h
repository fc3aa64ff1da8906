#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"

// The user's partners beside the seats: who is there, who once was, and how to find and drop one.
class PartnerListController : public Script {
  Q_OBJECT
  QML_ELEMENT
  // Eight places, the user's first; of the history as many as there are. Each {name, photo, isOnline, isInGame, seat, day},
  // an empty one {}.
  STATE(PartnerListController, QVariantList, rows);
  STATE(PartnerListController, bool, showsHistory);
  STATE(PartnerListController, bool, hasHistory);  // as the server has it
  STATE(PartnerListController, bool, isSearching);
  STATE(PartnerListController, bool, showsCodes);
  STATE(PartnerListController, QString, foundName);  // by the last search; empty: nobody
  STATE(PartnerListController, QUrl, foundPhoto);

public:
  Q_INVOKABLE void ShowHistory(bool shows);
  Q_INVOKABLE void DoRemovePartner(int slot);
  Q_INVOKABLE void AskAgain(int historyIndex);
  Q_INVOKABLE void DoSearch(const QString& email);
  Q_INVOKABLE void ForgetSearch();  // its answer, too, when that is still to come
  Q_INVOKABLE void AskFound();
  Q_INVOKABLE void OpenCodes();  // a guest has none, and is offered to sign in

protected:
  void Start() override;

private:
  void Refresh();

  QString searched;
  HeldPicture picture;
};
