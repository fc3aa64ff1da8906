import QtQuick
import Darts.Game

// What of this folder lives as long as the app.
Item {
  Presentation {
  }
  GameMGR {
  }
  GameRecordMGR {
  }
}
