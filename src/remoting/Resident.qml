import QtQuick
import Darts.Remoting

// What of this folder lives as long as the app.
Item {
  Console {
  }
  CommandHandler {
  }
}
