pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// A side's result: its place, everybody on it, and one figure. Each player is a block: {place, name, photo, color, statistics,
// figure, figureName, awards, coins, mark}. Each of the awards has a value, and a name or, if all games know it, an `award`.
// Faces, names and figures of a ranking have one size each: the view takes what all rows can have.
Item {
  id: row
  required property var players
  property real figureSize: Theme.figure
  property real faceSize: Theme.figure
  property real nameSize: Theme.heading
  property real lineSize: Theme.caption
  property real awardSize: Theme.caption
  readonly property var first: players[0]
  readonly property color player: Theme.players[first.color]
  readonly property real awardsHeight: sum("below")  // these three don't depend on the sizes of face, name and line
  readonly property real largestName: least("largestName")
  readonly property real largestLine: least("largestLine")
  implicitHeight: heads.height

  function all(name: string): var {
    return Array.from({
      "length": people.count
    }, (_, index) => people.itemAt(index)?.[name] ?? 0);
  }
  function sum(name: string): real {
    return all(name).reduce((total, part) => total + part, 0);
  }
  function least(name: string): real {
    return Math.min(...all(name));
  }

  // The largest size at which a text takes one line of this width.
  component Measure: TextMetrics {
    property real room
    readonly property real largest: 98 * room / Math.max(1, advanceWidth)
    font.family: Theme.words
    font.weight: Font.DemiBold
    font.pixelSize: 100
  }

  Figures {
    objectName: "place"
    x: 0.25 * row.figureSize - width / 2
    anchors.verticalCenter: score.verticalCenter
    size: row.figureSize
    text: row.first.place
    color: row.player
  }
  Column {
    id: heads
    x: row.first.place ? 0.5 * row.figureSize + Theme.gap : 0
    anchors.verticalCenter: parent.verticalCenter
    width: score.x - x - Theme.gap
    spacing: Theme.gap / 2

    Repeater {
      id: people
      model: row.players.length

      Item {
        id: person
        required property int index
        readonly property var block: row.players[index]
        readonly property real room: width - row.faceSize - Theme.gap
        readonly property real below: awards.visible ? awards.height + Theme.gap / 4 : 0
        readonly property real largestName: nameMeasure.largest
        readonly property real largestLine: lineMeasure.largest
        objectName: "player" + index
        width: heads.width
        height: row.faceSize + below

        Measure {
          id: nameMeasure
          text: name.text
          room: person.room
        }
        Measure {
          id: lineMeasure
          text: statistics.text
          room: person.room
        }
        Photo {
          width: row.faceSize
          name: person.block.name
          source: person.block.photo
          color: row.player
        }
        Column {
          x: row.faceSize + Theme.gap
          y: (row.faceSize - height) / 2
          width: person.room

          FitWords {
            id: name
            objectName: "name"
            width: parent.width
            text: person.block.name
            color: row.player
            minimumPixelSize: font.pixelSize
            font.pixelSize: row.nameSize
          }
          FitWords {
            id: statistics
            objectName: "statistics"
            visible: text !== ""
            width: parent.width
            text: GameWords.line([...person.block.statistics, [Texts.pointsScored, Texts.hits].includes(person.block.figureName) ? "" : person.block.figureName])
            color: Theme.quiet
            font.pixelSize: row.lineSize
          }
        }
        Flow {
          id: awards
          objectName: "awards"
          visible: person.block.awards.length > 0 || mark.text !== ""
          y: row.faceSize + Theme.gap / 4
          width: row.players.length > 1 || row.first.coins ? parent.width : row.width - heads.x  // beside the figure or below it

          ResultMark {
            id: mark
            apart: 1.25 * Theme.gap
            text: person.block.mark ?? ""
            font.pixelSize: row.awardSize
            shade: row.player
          }
          Repeater {
            model: person.block.awards

            Row {
              id: award
              required property var modelData
              spacing: Theme.gap / 2
              rightPadding: 1.25 * Theme.gap

              Words {
                id: label
                text: award.modelData.name ?? GameWords.award(award.modelData.award)
                font.pixelSize: row.awardSize
                color: Theme.quiet
              }
              Words {
                anchors.baseline: label.baseline
                text: award.modelData.value
                font.pixelSize: row.awardSize
                color: row.player
              }
            }
          }
        }
      }
    }
  }
  Figures {
    id: score
    objectName: "figure"
    anchors.right: parent.right
    y: heads.y + ((row.players.length > 1 ? heads.height : row.faceSize) - height) / 2
    size: row.figureSize
    text: row.first.figure
    color: row.player
  }
  Row {
    anchors.right: parent.right
    y: score.y + score.height + Theme.gap / 2
    spacing: Theme.wire

    Repeater {
      model: row.players

      GoldFX {
        required property var modelData
        size: 0.6 * Theme.figure
        coins: modelData.coins ?? 0
      }
    }
  }
}
