import QtQuick
import Darts.Profile

// The profiles of those who are signed in on the party path.
ProfileView {
  objectName: "partyProfile"
  shown: PlayerProfileManager {
    id: manager
  }
  onSourceSwitched: manager.OnButtonChangedRecordType()
}
