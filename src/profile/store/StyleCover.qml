import QtQuick
import Darts.Ui
import Darts.Shell

// A style's cover; without one, its name on a plain field.
Rectangle {
  id: cover
  property string name
  property url source
  readonly property bool isPlain: String(source) === "" || !picture.loading && picture.status !== Image.Ready
  color: Theme.fieldPressed

  LoadingImage {
    id: picture
    objectName: "cover"
    visible: !cover.isPlain
    anchors.fill: parent
    asynchronous: true
    path: cover.source
    onPathChanged: {
      source = "";
      doLoad();
    }
  }
  FitWords {
    objectName: "plainCover"
    visible: cover.isPlain
    x: 0.1 * cover.width
    y: 0.4 * cover.height - height / 2
    width: 0.8 * cover.width
    horizontalAlignment: Text.AlignHCenter
    text: cover.name
    font.pixelSize: Math.max(1, 0.16 * cover.width)
  }
}
