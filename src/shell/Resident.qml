pragma ComponentBehavior: Bound
import QtQuick
import Darts.Shell

// What of this folder lives as long as the app.
Item {
  z: 1  // dialogs lie over what other residents show

  GlobalData {
  }
  LocalizationHelper {
  }
  SceneChanger {
  }
  SceneChangeCore {
    loadProcesser: "Shell/Loading"
  }
  LogMGR {
    id: log
  }
  Loader {
    anchors.fill: parent
    active: log.isShowLog
    sourceComponent: LogView {
      source: log
    }
  }
  Item {
    anchors.fill: parent

    MessageBox {
      standardTemplate: Component {
        StandardMessage {
        }
      }
    }
  }
}
