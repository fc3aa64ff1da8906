import QtQuick

// A picture of assets/pictures, sharp at its width.
Image {
  property string name
  property real aspect: 1  // height by width
  height: aspect * width
  source: name && width > 0 ? "qrc:/assets/pictures/" + name + ".svg" : ""
  sourceSize.width: Math.ceil(width)
  sourceSize.height: Math.ceil(height)
  antialiasing: true
}
