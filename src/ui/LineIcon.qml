import QtQuick
import QtQuick.Shapes

// A small sign of even strokes, in any colour. Struck through, it says that the thing is missing or off.
Item {
  id: icon
  property string name
  property bool struck
  property color color: Theme.lamp
  readonly property var strokes: ({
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
