import QtQuick

// A tiled picture that scrolls without end. Nothing in the app uses it.
Item {
  id: scroller
  property alias source: tiles.source
  property point speed  // in pictures a second
  property real seconds
  readonly property point uvOffset: Qt.point(speed.x * seconds % 1, speed.y * seconds % 1)
  clip: true

  NumberAnimation on seconds  {
    running: scroller.visible
    loops: Animation.Infinite
    from: 0
    to: 86400
    duration: 1000 * to
  }

  Image {
    id: tiles
    x: -(1 + scroller.uvOffset.x) * sourceSize.width
    y: -(1 + scroller.uvOffset.y) * sourceSize.height
    width: scroller.width + 2 * sourceSize.width
    height: scroller.height + 2 * sourceSize.height
    fillMode: Image.Tile
    horizontalAlignment: Image.AlignLeft
    verticalAlignment: Image.AlignTop
  }
}
