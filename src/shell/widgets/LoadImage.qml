import QtQuick

// A picture from a file or the web. The last request counts; one that fails, or gives only a stub, leaves the old picture.
Image {
  id: picture
  property url path
  readonly property int smallestSide: 9
  readonly property bool loading: download.status === Image.Loading

  function doLoad() {
    download.source = "";
    download.source = path;
  }

  fillMode: Image.PreserveAspectCrop

  Image {
    id: download
    readonly property bool usable: Math.min(sourceSize.width, sourceSize.height) >= picture.smallestSide && status === Image.Ready
    visible: false
    asynchronous: picture.asynchronous
    fillMode: picture.fillMode  // so that both share one download
    onUsableChanged: picture.source = usable ? source : picture.source
  }
}
