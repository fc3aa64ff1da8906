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
  readonly property string round: get(114)
  readonly property string removeDarts: get(115)
  readonly property string nextPlayer: get(219)
  readonly property string team: get(413)
  readonly property string undo: get(1038)
  readonly property string next: get(1039)
  readonly property string bounceOut: get(1040)
  readonly property string yourThrow: get(1041)
  readonly property string bust: get(1042)
  readonly property string withPartner: get(1043)
  readonly property string throwsFirst: get(1044)
  readonly property string wins: get(1045)
  readonly property string teamWins: get(1046)
  readonly property string drawn: get(1047)
  readonly property string playAgain: get(1048)
  readonly property string toResult: get(1049)
  readonly property string total: get(1050)
  readonly property string screenshot: get(1051)
  readonly property string screenshotSaved: get(1052)
  readonly property string screenshotLost: get(1053)
  readonly property string doubleIn: get(1054)
  readonly property string tripleIn: get(1055)
  readonly property string masterIn: get(1056)
  readonly property string doubleOut: get(1057)
  readonly property string tripleOut: get(1058)
  readonly property string masterOut: get(1059)
  readonly property string cancel: get(1060)
}
