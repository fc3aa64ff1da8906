import QtQuick
import Darts.Party

// Stays beside the screens of one party game, from connecting to the placings. Any other screen unloads it.
Item {
  PartyHost {
  }
  AwardHandler {
  }
  OnlineModeSetter {
  }
  PartyMemberQuitHandler {
  }
  PartyStream {
  }
}
