pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

Item {
  id: scene
  property bool isAsked

  Later {
    isNeeded: scene.isAsked
    Item {
      objectName: "asked"
    }
  }
  Later {
    Item {
      objectName: "soon"
    }
  }
}
