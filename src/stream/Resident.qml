import QtQuick
import Darts.Stream

// What of this folder lives as long as the app.
Item {
  CameraConsent {
  }
  LiveStreamClient {
  }
}
