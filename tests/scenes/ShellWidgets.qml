import QtQuick
import Darts.Ui
import Darts.Shell

// The shell's small components.
Rectangle {
  color: Theme.arena

  Column {
    x: Theme.space
    width: parent.width / 2
    spacing: Theme.wire

    ProfileCard {
      objectName: "member"
      width: parent.width
      uid: 9876
      nickName: "<b>Anna</b>"
      country: "Austria"
      rating: 7.5
      ppd: 22.2222
    }
    ProfileCard {
      objectName: "guest"
      width: parent.width
      uid: -1
      nickName: "Player 1"
    }
  }
  LoadingImage {
    objectName: "picture"
    anchors.right: parent.right
    width: 200
    height: 200
  }
  CustomizationToggleContriller {
  }
}
