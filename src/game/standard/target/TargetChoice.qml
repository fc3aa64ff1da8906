pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Beside the board, before the first dart: the groups of areas, the hits that win, and OK, which says what is still missing.
ColumnLayout {
  id: page
  required property SelectController choice
  property string gameName
  readonly property string missing: !choice.wasRefused ? "" : choice.areas.length === 0 ? Texts.chooseArea : choice.count === 0 ? Texts.chooseHits : ""
  readonly property var groupNames: [Texts.doubles, Texts.triples, Texts.cricket, Texts.outerSingles, Texts.innerSingles, Texts.cricketMaster]
  objectName: "targetChoice"
  anchors.fill: parent
  spacing: Theme.gap

  TitleRow {
    Layout.fillWidth: true
    title: Texts.tapOrThrow
    note: page.gameName
  }
  // A group's button shows what it switches; it is never lit, the board is.
  GridLayout {
    columns: 3
    rowSpacing: Theme.wire
    columnSpacing: Theme.wire

    Repeater {
      model: ["doubles", "triples", "cricket", "outer", "inner", "master"]  // as in SelectController.Group
      AppButton {
        id: group
        required property int index
        required property string modelData
        readonly property bool isWide: width > 1.5 * height
        objectName: modelData
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
        sound: "option"
        onTapped: page.choice.PressGroup(index)

        Drawing {
          id: sign
          x: group.isWide ? 0.75 * Theme.gap : (parent.width - width) / 2
          y: group.isWide ? (parent.height - height) / 2 : (label.y - height) / 2 + Theme.wire
          width: group.isWide ? Math.min(parent.height - Theme.gap, 0.38 * parent.width) : Math.min(label.y - 1.2 * Theme.gap, 0.7 * parent.width)
          name: "target-group-" + group.modelData
        }
        FitWords {
          id: label
          x: Theme.gap / 2 + (group.isWide ? sign.x + sign.width : 0)
          y: group.isWide ? 0 : parent.height - height - Theme.gap / 2
          width: parent.width - x - Theme.gap / 2
          height: group.isWide ? parent.height : (parent.height > 1.2 * parent.width ? 2.5 : 1.25) * Theme.caption
          horizontalAlignment: group.isWide ? Text.AlignLeft : Text.AlignHCenter
          verticalAlignment: Text.AlignVCenter
          text: GroupWords.linesOf(page.groupNames[group.index], width / font.pixelSize)
          lineHeight: 0.85
          font.pixelSize: GroupWords.sizeInLines(page.groupNames, Qt.size(width, height), Theme.caption, lineHeight)
        }
      }
    }
  }
  FitWords {
    Layout.fillWidth: true
    Layout.bottomMargin: -Theme.gap / 2
    text: Texts.hitsToWin
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
  RowLayout {
    Layout.fillHeight: false
    spacing: Theme.wire

    Repeater {
      model: [5, 10, 20, 30, 50]
      ToggleChip {
        id: chip
        required property int modelData
        objectName: "hits" + modelData
        Layout.fillWidth: true
        chosen: modelData === page.choice.count
        onTapped: page.choice.Select_Target_Hit(modelData)

        Figures {
          anchors.centerIn: parent
          size: 0.48 * parent.height
          room: parent.width - Theme.gap
          text: chip.modelData
          color: chip.chosen ? Theme.ink : Theme.lamp
        }
      }
    }
  }
  // No RowLayout: in Qt 6.4 that keeps old widths when the phone is turned.
  Row {
    id: foot
    Layout.fillWidth: true
    spacing: Theme.wire

    AppButton {
      id: clear
      objectName: "clear"
      width: (foot.width + foot.spacing) / 3 - foot.spacing
      text: Texts.clearAreas
      onTapped: page.choice.Clear()
    }
    AppButton {
      objectName: "ok"
      width: foot.width - clear.width - foot.spacing
      kind: "primary"
      large: page.missing === ""
      text: page.missing || Texts.ok + "  →"
      onTapped: page.choice.OK()
    }
  }
}
