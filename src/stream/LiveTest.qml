pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game.Presentation
import Darts.Stream

// A tool: live pictures among all who type the same room.
Arena {
  id: tool
  readonly property var seats: [panel.Seat(0), panel.Seat(1), panel.Seat(2), panel.Seat(3)]
  objectName: "liveTest"
  title: Texts.livePictures
  onWentBack: panel.Close()

  LiveTestPanel {
    id: panel
  }
  ScreenKeys {
    onBack: panel.Close()
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    GridLayout {
      Layout.fillHeight: false
      columns: Theme.portrait ? 1 : 2
      rowSpacing: Theme.wire
      columnSpacing: Theme.wire
      enabled: !panel.isSignedIn

      // With a comma or a semicolon the relay's list could not be read.
      component Entry: InputField {
        validator: RegularExpressionValidator {
          regularExpression: /[^,;]{0,32}/
        }
      }

      Entry {
        id: room
        objectName: "GameRoom"
        label: "Game room number"
      }
      Entry {
        id: nickname
        objectName: "Nickname"
        label: "Nickname"
      }
    }
    Item {
      id: wall
      readonly property int columns: Theme.portrait ? 2 : 4
      Layout.fillWidth: true
      Layout.fillHeight: true

      Repeater {
        model: tool.seats.length
        LivePicture {
          required property int index
          x: index % wall.columns * (width + Theme.wire)
          y: Math.floor(index / wall.columns) * (height + Theme.wire)
          width: (wall.width + Theme.wire) / wall.columns - Theme.wire
          height: Math.min(width, wall.height * wall.columns / 4 - Theme.wire)
          seat: tool.seats[index].name ? tool.seats[index] : null
          player: Theme.players[index]
        }
      }
      FitWords {
        objectName: "Error"
        width: parent.width
        text: panel.error
      }
    }
    AppButton {
      objectName: "SignInButtonText"
      visible: !buttons.chosen
      Layout.fillWidth: true
      kind: panel.isSignedIn ? "secondary" : "primary"
      text: panel.isSignedIn ? "sign out" : "sign in"
      onTapped: panel.OnClick(room.text, nickname.text)
    }
    LiveButtons {
      id: buttons
      Layout.fillWidth: true
      seats: tool.seats
    }
  }
}
