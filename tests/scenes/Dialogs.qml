import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Checks

// A button for each kind of dialog and for each language.
Arena {
  back: ""
  title: heading.title

  DialogOpener {
    id: opener
  }
  TitleTextControler {
    id: heading
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.wire

    ButtonRow {
      texts: ["Warning", "SystemInfo", "GameInfo", "Confirm", "ConfirmEx", "Submit"]
      names: texts
      onTapped: index => opener.Open(index)
    }
    ButtonRow {
      texts: ["BleDisconnect", "BleScanMode", "Edit", "Options", "Volume"]
      names: texts
      onTapped: index => opener.Open(Messages.BleDisconnect + index)
    }
    ButtonRow {
      texts: ["en", "zh_CN", "zh_TW", "fr", "de", "ja", "ko", "es"]
      names: texts
      onTapped: index => opener.Speak(index + 1)
    }
    AppButton {
      objectName: "openLog"
      text: Texts.logTitle
      onTapped: opener.OpenLog()
    }
    Words {
      objectName: "answer"
      text: opener.answer
    }
    Words {
      objectName: "sample"
      text: Texts.playOffline
    }
    VersionLabel {
    }
  }
}
