import QtQuick
import Darts.Net
import Darts.Diagnostics

// What follows the network.
Item {
  StandanloneModeController {
  }
  Item {
    objectName: "withServer"
    visible: server.isThere
  }
  Item {
    objectName: "withInternet"
    visible: internet.isThere
  }
  NetworkVisibleObj {
    id: server
  }
  NetworkVisibleObj {
    id: internet
    checkGameServer: false
  }
}
