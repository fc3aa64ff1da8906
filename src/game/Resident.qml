import QtQuick
import Darts.Shell
import Darts.Game

// What of this folder lives as long as the app.
Item {
  Presentation {
  }
  GameMGR {
  }
  GameRecordMGR {
  }
  GameHistoryMGR {
  }
  LastChoice {
  }
  MessageTemplate {
    kind: Messages.Volume
    view: VolumeBox {
    }
  }
}
