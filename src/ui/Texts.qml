pragma Singleton
import QtQuick
import Darts.Ui

// The texts of assets/texts by name. They follow the language by themselves.
TextSource {
  id: texts

  function get(id: int): string {
    return texts.revision ? texts.Text(id) : "";
  }
  function fill(text, ...values) {
    return texts.Fill(text, values.map(String));
  }

  readonly property string ok: get(24)
  readonly property string goIn: get(1005)
  readonly property string goOut: get(1006)
  readonly property string appName: get(1007)
  readonly property string resume: get(1008)
  readonly property string undoDart: get(1009)
  readonly property string rounds: get(1010)
  readonly property string rules: get(1011)
  readonly property string changePlayers: get(1012)
  readonly property string usePicture: get(1013)
  readonly property string deletePicture: get(1014)
  readonly property string camera: get(1015)
  readonly property string album: get(1016)
  readonly property string loading: get(1017)
  readonly property string logTitle: get(1018)
  readonly property string logFollow: get(1019)
  readonly property string logScroll: get(1020)
  readonly property string logFold: get(1021)
  readonly property string save: get(1022)
  readonly property string matchName: get(1023)
  readonly property string noServer: get(593)
  readonly property string noServerText: get(594)
  readonly property string playOffline: get(595)
  readonly property string reconnect: get(638)
  readonly property string newGame: get(671)
  readonly property string scoreBoard: get(636)
  readonly property string bluetoothIsOff: get(1024)
  readonly property string noBluetooth: get(1025)
  readonly property string boardSign: get(1026)
  readonly property string linkOnline: get(1027)
  readonly property string linkSearching: get(1028)
  readonly property string linkOffline: get(1029)
  readonly property string robotLevelOf: get(1030)
  readonly property string robotName: get(1031)
  readonly property string addRobot: get(1032)
  readonly property string robotsOff: get(1033)
  readonly property string robotSeat: get(1034)
  readonly property string robotStrength: get(1035)
  readonly property string lineUpTitle: get(1036)
  readonly property string lineUpText: get(1037)
}
