import QtQuick
import QtQuick.Shapes

// A small sign of even strokes, in any colour. Struck through, it says that the thing is missing or off.
Item {
  id: icon
  property string name
  property bool struck
  property color color: Theme.lamp
  readonly property var strokes: ({
      "zeroOne": "M12 3v17M5 13l7 7l7-7",
      "cricket": "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0zM9 9l6 6M15 9l-6 6",
      "countUp": "M5 20v-5M12 20V10M19 20V4",
      "bull": "M3 12a9 9 0 1 0 18 0a9 9 0 1 0-18 0zM10 12a2 2 0 1 0 4 0a2 2 0 1 0-4 0z",
      "open": "M7.5 8a4.5 4.5 0 1 1 6.5 4q-2 1-2 3M12 20v.5",
      "server": "M6.5 19a4.5 4.5 0 0 1-.5-8.97a6 6 0 0 1 11.8-1.03a5 5 0 0 1-.8 10z"
    })
  width: Theme.heading
  height: width

  Shape {
    scale: icon.width / 24
    transformOrigin: Item.TopLeft

    ShapePath {
      strokeColor: icon.color
      strokeWidth: 2.2
      fillColor: "transparent"
      joinStyle: ShapePath.MiterJoin

      PathSvg {
        path: (icon.strokes[icon.name] ?? "") + (icon.struck ? "M2 2l20 20" : "")
      }
    }
  }
}
