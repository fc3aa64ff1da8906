import QtQuick
import Darts.Ui

// Texts that fit, and one part for each way not to: a test shows them one by one.
Arena {
  component Long: Words {
    text: "A rather long line of words"
  }

  Long {
    id: first
    width: 200  // as a long name may be
  }
  ScrollList {
    y: 100
    width: 300
    height: 130
    model: 9
    delegate: Words {
      text: "Row"
    }
  }
  Long {
    objectName: "outside"
    visible: false
    x: parent.width - 100
  }
  Item {
    objectName: "cut"
    visible: false
    y: 300
    width: 100
    height: 100
    clip: true
    Long {
    }
  }
  Words {
    objectName: "short"
    visible: false
    y: 450
    width: 60
    text: Texts.removeDarts
  }
  Words {
    objectName: "broken"
    visible: false
    y: 520
    width: 300
    height: 1.5 * font.pixelSize
    text: GroupWords.linesOf(Texts.get(74), 6)
  }
  Figures {
    objectName: "over"
    visible: false
    text: "501"
  }
  Rectangle {
    objectName: "row"
    visible: false
    y: first.height / 2
    width: 300
    height: 60
    Words {
      y: -first.height / 5
      text: "Next"
    }
  }
  Item {
    objectName: "dialog"
    visible: false
    parent: first.parent.parent
    anchors.fill: parent
    DialogBox {
      title: "Covers all"
    }
  }
}
