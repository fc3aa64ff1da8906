import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell

// Files come in. The strip lies in the margin at the foot of any screen, so it covers nothing; it takes no taps.
Rectangle {
  id: strip
  required property UpdateProgress progress
  objectName: "panel_update_files"
  visible: progress.isShown
  y: Theme.safe.bottom - height
  width: Theme.screen.width
  height: Theme.space
  color: Theme.field

  component Note: Words {
    color: Theme.quiet
    font.pixelSize: 0.8 * Theme.caption
  }

  Rectangle {
    width: strip.progress.share * strip.width
    height: strip.height
    color: Theme.dim(Theme.glow, 0.34)
    Behavior on width  {
      enabled: strip.visible
      NumberAnimation {
        duration: Theme.change
      }
    }
  }
  RowLayout {
    x: Theme.safe.x + Theme.space
    width: Theme.safe.width - 2 * Theme.space
    height: strip.height
    spacing: Theme.gap

    Note {
      objectName: "text_update_file_value"
      text: strip.progress.percent
      color: Theme.lamp
    }
    Note {
      objectName: "UpdateFileName"
      Layout.fillWidth: true
      text: strip.progress.fileName
      elide: Text.ElideLeft
    }
    Note {
      objectName: "UpdateFileSize"
      text: strip.progress.bytes
    }
    Note {
      visible: strip.progress.bytes !== "" && strip.progress.speed !== ""
      text: "·"
    }
    Note {
      objectName: "UpdateFileSpeed"
      visible: text !== ""
      text: strip.progress.speed
    }
  }
}
