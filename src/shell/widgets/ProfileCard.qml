import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A player's card. An account shows its figures; a guest has a name to type and a button to add an account.
RowLayout {
  id: card
  property real uid
  property string nickName
  property string country
  property real rating
  property real ppd
  property real mpr
  property alias photo: picture.source
  readonly property bool guest: uid < 1
  signal nameEdited(string name)
  signal added
  spacing: Theme.gap

  component Line: Words {
    Layout.fillWidth: true
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }

  Photo {
    id: picture
    Layout.preferredWidth: 2 * Theme.touch
    Layout.preferredHeight: 2 * Theme.touch
    name: card.nickName
    guest: card.guest
  }
  InputField {
    objectName: "typedName"
    visible: card.guest
    Layout.alignment: Qt.AlignVCenter
    label: card.nickName
    onEdited: name => card.nameEdited(name)
  }
  AppButton {
    objectName: "add"
    visible: card.guest
    large: true
    text: "+"
    onTapped: card.added()
  }
  ColumnLayout {
    visible: !card.guest
    spacing: 0

    Words {
      objectName: "name"
      Layout.fillWidth: true
      text: card.nickName
      font.pixelSize: Theme.heading
    }
    Line {
      objectName: "ID"
      text: "ID : " + card.uid.toFixed(0).padStart(8, "0")
    }
    Line {
      objectName: "Rating"
      text: "Rating : " + card.rating.toFixed(2)
    }
    Line {
      objectName: "averages"
      text: "PPD : " + card.ppd.toFixed(2) + "   MPR : " + card.mpr.toFixed(2)
    }
    Line {
      objectName: "nation"
      text: card.country
    }
  }
}
