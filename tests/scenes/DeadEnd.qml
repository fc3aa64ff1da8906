import QtQuick

Item {
  MouseArea {
    anchors.fill: parent
  }
}
