import QtQuick

// What a dart changes on the game screen, in nothing but Qt Quick: the benchmark's yardstick.
Rectangle {
  id: bare
  property int darts
  color: "#ff6852"

  Text {
    x: 200
    y: 260
    text: 501 - 20 * (bare.darts % 3)
    font.family: "Bebas Neue"
    font.bold: true
    font.pixelSize: 540
  }
  Text {
    x: 400
    y: 830
    text: "PPD " + (bare.darts % 3 * 10).toFixed(2)
    font.family: "Inter"
    font.pixelSize: 40
  }
  Text {
    x: 1150
    y: 180
    text: bare.darts % 2 ? "20" : "T20"
    font.family: "Bebas Neue"
    font.bold: true
    font.pixelSize: 126
  }
  Text {
    x: 1150
    y: 320
    text: bare.darts % 2 ? "SINGLE 20" : "TRIPLE 20"
    font.family: "Inter"
    font.pixelSize: 32
  }
}
