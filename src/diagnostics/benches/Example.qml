import QtQuick
import Darts.Ui
import Darts.Game
import Darts.Diagnostics

ToolScreen {
  id: example
  title: "Example"
  tool: ExampleScript {
    id: script
  }
  stage: Item {
    anchors.centerIn: parent
    width: Math.min(parent.width, parent.height)
    height: width

    Disc {
      color: Theme.players[0]
    }
    BigMarks {
      screen: script.screen
    }
    HitEffectHost {
    }
  }

  AwardFilm {
    parent: example
    screen: script.screen
    onSkipped: script.EndShows()
  }
}
