import QtQuick
import Darts.Profile

// The profiles of everybody who plays on this phone, and of the user's partners.
ProfileView {
  objectName: "profile"
  shown: PlayerProfileController {
    id: controller
  }
  onEditAsked: controller.DoEdit()
  onSignOutAsked: controller.DoLogout()
}
