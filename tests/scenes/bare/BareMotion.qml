import QtQuick

// As much as moves on the lamp of a sport game, in nothing but Qt Quick: the benchmark's yardstick.
Rectangle {
  id: bare
  property bool flies  // a frisbee and a gun; else an arrow
  property int frame
  color: "#ff6852"

  Rectangle {
    x: 500
    y: 330
    width: 70
    height: bare.flies ? 300 : 370
    color: "#0a050f"
    antialiasing: true
    transformOrigin: Item.Bottom
    rotation: 2 * (bare.frame % 90) - 90
  }
  Image {
    visible: bare.flies
    x: 100 + 3.5 * (bare.frame % 170)
    y: 330
    source: "qrc:/assets/pictures/frisbee.svg"
    sourceSize.width: 320
    rotation: bare.frame % 170 / 6
  }
}
