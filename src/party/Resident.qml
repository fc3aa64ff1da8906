import QtQuick
import Darts.Party

// What of this folder lives as long as the app.
Item {
  PartySlots {
  }
  ProfileClient {
  }
  PartyResults {
  }
}
