import QtQuick
import Darts.Ui

// The server is gone: try again, or go on without it.
DialogBox {
  signal reconnect
  signal playOffline
  title: Texts.noServer
  text: Texts.noServerText
  answers: [Texts.reconnect, Texts.playOffline]
  names: ["reconnect", "playOffline"]
  onAnswered: index => index === 0 ? reconnect() : playOffline()
}
