import QtQuick
import Darts.Ui
import Darts.Shell

// The page of a log that is on view.
Flickable {
  id: page
  required property LogPages source
  property alias pixelSize: lines.font.pixelSize
  contentHeight: lines.height
  clip: true

  Connections {
    function onScrollAsked(toEnd) {
      page.contentY = toEnd ? Math.max(0, page.contentHeight - page.height) : 0;
    }

    target: page.source
  }
  Words {
    id: lines
    objectName: "Text_Debug_XX"
    width: page.width
    text: page.source.pageText
    color: Theme.quiet
    wrapMode: Text.Wrap
    font.pixelSize: Theme.caption
    font.weight: Font.Medium
  }
}
