import QtQuick
import Darts.Net

// What of this folder lives as long as the app.
Item {
  NetworkState {
  }
  PingMGR {
  }
}
