import QtQuick
import QtQuick.Shapes

// A small sign of even strokes, in any colour. Struck through, it says that the thing is missing or off.
Item {
  id: icon
  property string name
  property bool struck
  property bool filled
  property color color: Theme.lamp
  readonly property var strokes: ({
      "zeroOne": "M12 3v17M5 13l7 7l7-7",
      "cricket": "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0zM9 9l6 6M15 9l-6 6",
      "countUp": "M5 20v-5M12 20V10M19 20V4",
      "bull": "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0zM10 12a2 2 0 1 0 4 0a2 2 0 1 0-4 0z",
      "open": "M7.5 8a4.5 4.5 0 1 1 6.5 4q-2 1-2 3M12 20v.5",
      "server": "M6.5 19a4.5 4.5 0 0 1-.5-8.97a6 6 0 0 1 11.8-1.03a5 5 0 0 1-.8 10z",
      "wifi": "M2 9.5a14 14 0 0 1 20 0M5.5 13.5a9 9 0 0 1 13 0M9 17a4.5 4.5 0 0 1 6 0M12 20.5v.5",
      "leave": "M10 4H4v16h6M9 12h12M16 7l5 5l-5 5",
      "code": "M3 3h7v7H3zM14 3h7v7h-7zM3 14h7v7H3zM14 14h1v1h-1zM20 14h1v1h-1zM17 17h1v1h-1zM14 20h1v1h-1zM20 20h1v1h-1z",
      "globe": "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0zM3 12h18M12 3a12 12 0 0 0 0 18a12 12 0 0 0 0-18",
      "heart": "M12 20L4.5 12.5a4.6 4.6 0 0 1 7.5-5.3a4.6 4.6 0 0 1 7.5 5.3z",
      "film": "M2 6h14v12H2zM16 11l6-3.5v9L16 13",
      "upsideDown": "M12 3v18M7 8l5-5l5 5M7 16l5 5l5-5",
      "mirror": "M3 12h18M8 7l-5 5l5 5M16 7l5 5l-5 5",
      "camera": "M2 7h5l2-3h6l2 3h5v13H2zM8.5 13a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0z",
      "sound": "M3 9h4l6-5v16l-6-5H3zM17 8q3 4 0 8",
      "album": "M3 4h18v16H3zM3 17l6-6l5 5l3-3l4 4M15.5 8h1v1h-1z",
      "switch": "M4 8h16M16 4l4 4l-4 4M20 16H4M8 12l-4 4l4 4",
      "previous": "M15 4l-8 8l8 8",
      "next": "M9 4l8 8l-8 8",
      "close": "M5 5l14 14M19 5L5 19",
      "turn": "M20 14a8 8 0 1 1-2-7.5L20 9M20.5 3v6.5H14"
    })
  width: Theme.heading
  height: width

  Shape {
    scale: icon.width / 24
    transformOrigin: Item.TopLeft

    ShapePath {
      strokeColor: icon.color
      strokeWidth: 2.2
      fillColor: icon.filled ? icon.color : "transparent"
      joinStyle: ShapePath.MiterJoin

      PathSvg {
        path: (icon.strokes[icon.name] ?? "") + (icon.struck ? "M2 2l20 20" : "")
      }
    }
  }
}
