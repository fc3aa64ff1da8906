import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Diagnostics

// The shell's small components and effects.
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
    UIUnderline {
      id: note
      objectName: "note"
      text: "Read the terms"
      underlineStart: 9
    }
    CloseButton {
      id: closer
      objectName: "closer"
      closeobj: [note]
    }
  }
  UIBackNextController {
    btnBack: closer
  }
  LoadingImage {
    objectName: "picture"
    anchors.right: parent.right
    width: 200
    height: 200
  }
  Flash {
    objectName: "flash"
  }
  InputBarShining {
    objectName: "cursor"
  }
  DissolveAni {
    objectName: "dissolve"
  }
  UVOffset {
    objectName: "scroller"
    speed: Qt.point(0.5, -0.25)
  }
  Item {
    id: strobe
    objectName: "strobe"

    HighlightingColorA {
    }
    ScreenFlashControl {
      obj1: strobe
    }
  }
}
