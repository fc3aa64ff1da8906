import QtQuick
import Darts.Shell
import Darts.Diagnostics

// The shell's one-purpose scripts, each in an item of its own. A hidden one starts when a test shows it.
Item {
  Item {
    objectName: "entry"
    visible: false

    CustomStart {
    }
  }
  Item {
    objectName: "redirect"
    visible: false

    LoadAllAssets {
    }
  }
  Item {
    objectName: "flame"
    visible: false
    opacity: 0.8

    LightFlicker {
    }
  }
  Rectangle {
    objectName: "panel"
    color: "teal"

    RotateUI {
    }
    OriginalPanelColor {
    }
    DestroyObjs {
    }
    CustomizationToggleContriller {
    }
    AndroidWIFI {
    }
  }
  Item {
    objectName: "blinker"

    AnimationPlayController {
      aniObj: blink
    }
    AnimationTool {
      id: tool
      loopCount: 2
    }
    SequentialAnimation {
      id: blink
      loops: 3

      PauseAnimation {
        duration: 1000
      }
      ScriptAction {
        script: tool.AddCount()
      }
      ScriptAction {
        script: tool.CheckCount()
      }
    }
  }
  Item {
    objectName: "keeper"
    visible: false

    DontRemoveObjects {
      targets: [companion]
    }
  }
  Item {
    id: companion
    objectName: "companion"
  }
  LoadingImage {
    objectName: "picture"
  }
  DisconnectedBox {
    property string answer
    objectName: "disconnected"
    onReconnect: answer = "reconnect"
    onPlayOffline: answer = "playOffline"
  }
  MouseLock {
    objectName: "lock"
  }
}
