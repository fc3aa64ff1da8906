import QtQuick
import Darts.Ui
import Darts.Shell

// The server is gone: try again, or go on without it. Without a network, the way to it comes first.
DialogBox {
  readonly property bool hasWifi: visible && wifi.isOffline && wifi.HasSettings()
  signal reconnect
  signal playOffline
  title: Texts.noServer
  text: Texts.noServerText
  answers: hasWifi ? [Texts.wifiSettings, Texts.reconnect, Texts.playOffline] : [Texts.reconnect, Texts.playOffline]
  names: hasWifi ? ["wifiSettings", "reconnect", "playOffline"] : ["reconnect", "playOffline"]
  onAnswered: index => names[index] === "wifiSettings" ? wifi.OpenWIFISystem() : names[index] === "reconnect" ? reconnect() : playOffline()

  AndroidWIFI {
    id: wifi
  }
}
