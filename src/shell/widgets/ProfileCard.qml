import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A player's card. An account shows its figures; a guest has a name to type and a button to add an account.
// In a result nothing can be changed, and everybody has the figures that are known of him.
RowLayout {
  id: card
  property real uid
  property string nickName
  property string country
  property real rating
  property real ppd
  property real mpr
  property alias photo: picture.source
  property real photoSize: 2 * Theme.touch
  property color color: Theme.lamp
  property bool isResult
  property bool hasFigures: true
  readonly property bool guest: uid < 1
  readonly property bool editable: guest && !isResult
  signal nameEdited(string name)
  signal added
  spacing: Theme.gap

  function knownAverages(): string {
    const points = ppd > 0 ? "PPD " + ppd.toFixed(2) : "", marks = mpr > 0 ? "MPR " + mpr.toFixed(2) : "";
    return points + (points && marks ? " · " : "") + marks;
  }

  component Line: FitWords {
    Layout.fillWidth: true
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }

  // A layout follows only an implicit size that changes.
  Item {
    Layout.minimumWidth: implicitWidth
    implicitWidth: card.photoSize
    implicitHeight: card.photoSize

    Photo {
      id: picture
      width: card.photoSize
      name: card.nickName
      guest: card.editable
      color: card.color
    }
  }
  NameField {
    objectName: "typedName"
    visible: card.editable
    Layout.alignment: Qt.AlignVCenter
    label: card.nickName
    onEdited: name => card.nameEdited(name)
  }
  AppButton {
    objectName: "add"
    visible: card.editable
    large: true
    text: "+"
    onTapped: card.added()
  }
  ColumnLayout {
    visible: !card.editable
    spacing: 0

    FitWords {
      objectName: "name"
      Layout.fillWidth: true
      text: card.nickName
      color: card.color
      font.pixelSize: card.isResult ? Math.max(Theme.body, Math.min(0.38 * card.photoSize, 0.8 * Theme.title)) : Theme.heading
    }
    Line {
      objectName: "ID"
      visible: card.hasFigures && !card.guest
      text: "ID : " + card.uid.toFixed(0).padStart(8, "0")
    }
    Line {
      objectName: "Rating"
      visible: card.hasFigures && (!card.isResult || card.rating > 0)
      text: card.isResult ? Texts.rating + " " + card.rating.toFixed(2) : "Rating : " + card.rating.toFixed(2)
    }
    Line {
      objectName: "averages"
      visible: card.hasFigures && text !== ""
      text: card.isResult ? card.knownAverages() : "PPD : " + card.ppd.toFixed(2) + "   MPR : " + card.mpr.toFixed(2)
    }
    Line {
      objectName: "nation"
      visible: card.hasFigures && !card.guest
      text: card.country
    }
  }
}
