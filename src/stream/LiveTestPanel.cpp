/*
 * Lets one action sign in and out with a typed room and nickname. Before signing in it checks
 * room, nickname and relay in this order and reports the first that is missing.
 */
#include "stream/LiveTestPanel.h"
#include "board/input/TesterServices.h"
#include "stream/LivePictures.h"

void LiveTestPanel::OnClick(const QString& room, const QString& nickname) {
  error = QString();
  if (IsWorking())
    SignOut();
  else if (room.isEmpty())
    error = QString("Please enter the game room number");
  else if (LivePictures::WithoutMarks(nickname).isEmpty())
    error = QString("Please enter a nickname");
  else if (!SignIn(room, nickname))
    error = QString("No relay: see HostPoint in deployment.json");
  isSignedIn = IsWorking();
}

void LiveTestPanel::Close() {
  SignOut();
  Service<TesterPanel>::Get().LeaveTool();
}

// This is never none, so no name is refused here.
std::optional<QString> LiveTestPanel::NameOf(const QString& nickname) const { return LivePictures::WithoutMarks(nickname); }
