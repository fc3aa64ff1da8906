import QtQuick
import Darts.Ui

// A player on a lamp, above its foot: picture, name, and a line.
Item {
  id: face
  property var seat  // as Seats::Shown gives it
  property string below
  anchors.fill: parent

  component Line: FitWords {
    anchors.horizontalCenter: parent.horizontalCenter
    width: 0.82 * parent.width
    horizontalAlignment: Text.AlignHCenter
    color: Theme.ink
  }

  Photo {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.09 * face.height
    width: 0.32 * face.height
    color: "transparent"
    source: face.seat?.photo ?? ""
  }
  Line {
    objectName: "name"
    y: 0.52 * face.height - height / 2
    text: face.seat?.name ?? ""
    font.pixelSize: Math.max(1, 0.15 * face.height)
  }
  Line {
    y: 0.62 * face.height
    text: face.below
    font.pixelSize: Math.max(1, 0.06 * face.height)
  }
}
