import QtQuick
import Darts.Shell

// What of this folder lives as long as the app.
Item {
  z: 1  // the log and the dialogs lie over what other residents show

  AppMode {
  }
  GlobalData {
  }
  LocalizationHelper {
  }
  SaveWarning {
  }
  MessageTemplate {
    kind: Messages.GameInfo
    view: StandardMessage {
      isPage: true
    }
  }
  AssetBundleMGR {
  }
  UpdateStrip {
    progress: UpdateProgress {
    }
  }
  SceneChanger {
  }
  SceneChangeCore {
    loadProcesser: "Shell/Loading"
  }
  Item {
    anchors.fill: parent

    LogMGR {
      viewTemplate: Component {
LogView {
}
      }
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
