import QtQuick
import Darts.Ui

Arena {
  objectName: "home"
  back: ""
  title: Texts.appName
}
