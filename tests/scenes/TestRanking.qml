import QtQuick
import Darts.Game

LocalRanking {
  id: view

  Repeater {
    model: view.blocks.slice(0, 1)
    RankingRow {
      required property var modelData
      objectName: "innings" + modelData.details.innings
      width: parent.width
      players: [modelData]
    }
  }
}
