pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// An ox looks over the foot of the lamp in which he stands. When he roars he shakes his head, and the wilder ones snort.
Item {
  id: ox
  property int level  // 1 to 3; 0: none
  property bool isRoaring
  property string score
  property real rise
  property real roar
  objectName: "wildOx" + level
  visible: level > 0
  anchors.fill: parent

  NumberAnimation on rise {
    running: ox.visible
    from: 0
    to: 1
    duration: 400
    easing.type: Easing.OutBack
  }
  NumberAnimation on roar {
    running: ox.isRoaring
    from: 0
    to: 1
    duration: 800
  }

  // The drawings are 1.2 faces wide and end at the foot; the great horns reach over the rim.
  Item {
    x: -0.1 * ox.width
    y: -0.24 * ox.width
    width: 1.2 * ox.width
    height: foot.y - y
    clip: true

    Drawing {
      id: head
      y: (1 - ox.rise + 0.008 * Math.abs(rotation)) * ox.width
      width: parent.width
      aspect: 1 / 1.2
      name: ox.visible ? "ox-" + Math.max(1, ox.level) : ""
      transformOrigin: Item.Bottom
      rotation: ox.isRoaring ? 1.2 * ox.level * Math.sin(6 * Math.PI * ox.roar) : 0

      Repeater {
        model: [-1, 1]
        Drawing {
          required property int modelData
          visible: ox.isRoaring && ox.level > 1
          x: (head.width - width) / 2 + modelData * (0.11 * ox.width + width / 2)
          y: (ox.level === 3 ? 0.68 : 0.74) * ox.width
          width: (ox.level === 3 ? 0.35 : 0.29) * ox.width
          aspect: 1 / 1.5
          name: "ox-steam"
          mirror: modelData < 0
          transformOrigin: mirror ? Item.TopRight : Item.TopLeft
          scale: Math.min(1, 3 * ox.roar)
          opacity: Math.min(1, 4 * (1 - ox.roar))
        }
      }
    }
  }
  LampFoot {
    id: foot
    from: 1 - 0.24 * Math.min(1, ox.rise)
    word: ox.score
  }
}
