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
  readonly property string rounds: get(1010)
  readonly property string rules: get(1011)
  readonly property string camera: get(1015)
  readonly property string loading: get(1017)
  readonly property string logTitle: get(1018)
  readonly property string logFollow: get(1019)
  readonly property string logScroll: get(1020)
  readonly property string logFold: get(1021)
  readonly property string save: get(1022)
  readonly property string noServer: get(593)
  readonly property string noServerText: get(594)
  readonly property string playOffline: get(595)
  readonly property string reconnect: get(638)
  readonly property string newGame: get(671)
  readonly property string scoreBoard: get(636)
  readonly property string boardSign: get(1026)
  readonly property string linkOnline: get(1027)
  readonly property string linkSearching: get(1028)
  readonly property string linkOffline: get(1029)
  readonly property string robotLevelOf: get(1030)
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
  readonly property string consoleTitle: get(1061)
  readonly property string consoleCommand: get(1062)
  readonly property string consoleSend: get(1063)
  readonly property string commandsTitle: get(1064)
  readonly property string scoreBoardDetail: get(1065)
  readonly property string settings: get(1066)
  readonly property string settingsDetail: get(1067)
  readonly property string howManyPlayers: get(1069)
  readonly property string twoAgainstTwo: get(1070)
  readonly property string onePlayer: get(1071)
  readonly property string somePlayers: get(1072)
  readonly property string twoTeams: get(1073)
  readonly property string quickStart: get(1074)
  readonly property string howToPlay: get(1075)
  readonly property string difficulty: get(1076)
  readonly property string normalDifficulty: get(1077)
  readonly property string hardDifficulty: get(1078)
  readonly property string whoPlays: get(1079)
  readonly property string typeYourName: get(1080)
  readonly property string tapToRemoveRobot: get(1081)
  readonly property string characters: get(1082)
  readonly property string startGame: get(1083)
  readonly property string tossCoin: get(1084)
  readonly property string throwOrder: get(1085)
  readonly property string dragToSwap: get(1086)
  readonly property string open: get(29)
  readonly property string on: get(53)
  readonly property string off: get(54)
  readonly property string music: get(124)
  readonly property string effects: get(125)
  readonly property string close: get(379)
  readonly property string dbl: get(1088)
  readonly property string triple: get(1089)
  readonly property string master: get(1090)
  readonly property string all: get(1091)
  readonly property string handicap: get(1092)
  readonly property string byHand: get(1093)
  readonly property string byLevel: get(1094)
  readonly property string pointsGiven: get(1095)
  readonly property string singleBull: get(1096)
  readonly property string defaults: get(1097)
  readonly property string noRulesToSet: get(1098)
  readonly property string classic: get(1099)
  readonly property string easy: get(1100)
  readonly property string medium: get(1101)
  readonly property string game: get(1102)
  readonly property string sound: get(50)
  readonly property string app: get(1103)
  readonly property string nextAfter: get(1104)
  readonly property string secondsToNext: get(1105)
  readonly property string secondsOf: get(1106)
  readonly property string byButton: get(1107)
  readonly property string noLimit: get(1108)
  readonly property string robotLevel: get(1109)
  readonly property string cricketMarks: get(1110)
  readonly property string discs: get(1111)
  readonly property string strokes: get(1112)
  readonly property string volume: get(1113)
  readonly property string caller: get(1114)
  readonly property string developer: get(1115)
  readonly property string thisLanguage: get(1116)
  readonly property string termsAndPrivacy: get(1117)
  readonly property string terms: get(1118)
  readonly property string privacy: get(1119)
  readonly property string credits: get(1120)
  readonly property string creditInstruments: get(1121)
  readonly property string creditCaller: get(1122)
  readonly property string creditFonts: get(1123)
  readonly property string startsWith: get(1124)
  readonly property string scramScore: get(1125)
  readonly property string scramScoreHint: get(1126)
  readonly property string scramClose: get(1127)
  readonly property string scramCloseHint: get(1128)
  readonly property string backwards: get(1129)
  readonly property string playWithBoard: get(1130)
  readonly property string isOut: get(1131)
  readonly property string hits: get(1132)
  readonly property string huntPoints: get(1133)
  readonly property string allBackIn: get(1134)
  readonly property string challenger: get(1135)
  readonly property string miss: get(282)
  readonly property string single: get(1136)
  readonly property string bull: get(1137)
  readonly property string restart: get(1138)
  readonly property string aimFor: get(1139)
  readonly property string cricket: get(277)
  readonly property string countUp: get(137)
  readonly property string openInAndOut: get(1140)
  readonly property string pointsScored: get(1147)

  // ---- What all games share: 1151 to 1199.
  readonly property string dartsHeld: get(1151)

  // ---- Game server and sign-in: 1201 to 1299.
  readonly property string signIn: get(1201)
  readonly property string email: get(1202)
  readonly property string password: get(1203)
  readonly property string asGuest: get(1204)
  readonly property string connecting: get(1205)
  readonly property string signingIn: get(1206)
  readonly property string server: get(1207)
  readonly property string consentText: get(1208)
  readonly property string acceptTerms: get(1209)
  readonly property string acceptPrivacy: get(1210)
  readonly property string readIt: get(1211)
  readonly property string agree: get(1212)
  readonly property string playersOnline: get(1214)
  readonly property string underMaintenance: get(1215)
  readonly property string partners: get(1216)
  readonly property string signOut: get(103)
  readonly property string noConnection: get(320)
  readonly property string reconnecting: get(374)
  readonly property string newVersion: get(568)
  readonly property string chooseServer: get(844)
  readonly property string switchingServers: get(848)
  readonly property string oneMoment: get(849)

  // ---- Downloadable content: 1301 to 1324.

  // ---- Everyday play: 1326 to 1399.

  // ---- Practice games: 1401 to 1549.

  // ---- Match play: 1551 to 1599.
  readonly property string bestOf: get(1551)
  readonly property string ofLegs: get(1552)
  readonly property string ofOneLeg: get(1553)
  readonly property string bestOfLegs: get(1554)
  readonly property string legs: get(1555)
  readonly property string leg: get(1556)
  readonly property string startMatch: get(1557)
  readonly property string quickSelect: get(1558)
  readonly property string favourite: get(1559)
  readonly property string matchSaved: get(1560)
  readonly property string ownMatch: get(1561)
  readonly property string editMatch: get(1562)
  readonly property string ownMatchHint: get(1563)
  readonly property string fillEveryLeg: get(1564)
  readonly property string finalLeg: get(1565)
  readonly property string chooseItsGame: get(1566)
  readonly property string allSquare: get(1567)
  readonly property string leads: get(1568)
  readonly property string teamLeads: get(1569)
  readonly property string winsMatch: get(1570)
  readonly property string teamWinsMatch: get(1571)
  readonly property string legLeft: get(1572)
  readonly property string toHome: get(1573)

  // ---- Betting games: 1601 to 1674.
  readonly property string placeChips: get(251)
  readonly property string allGoldStaked: get(420)
  readonly property string stakeAtLimit: get(421)
  readonly property string bank: get(1601)
  readonly property string yourStake: get(1602)
  readonly property string placeBet: get(1603)
  readonly property string gate: get(1604)
  readonly property string post: get(1605)
  readonly property string outOfGold: get(1610)
  readonly property string allOthers: get(1618)
  readonly property string waitForGate: get(1619)
  readonly property string casinoInfo1: get(1620)
  readonly property string casinoInfo2: get(1621)
  readonly property string casinoInfo3: get(1622)
  readonly property string dragonGateInfo1: get(1623)
  readonly property string dragonGateInfo2: get(1624)
  readonly property string dragonGateInfo3: get(1625)

  // ---- Party games: 1676 to 1774.

  // ---- Sport games: 1776 to 1874.

  // ---- Drinking games: 1876 to 1999.

  // ---- Party road: 2001 to 2074.
  readonly property string partyEngine: get(2001)
  readonly property string gatheringPlayers: get(2002)
  readonly property string stillConnecting: get(2003)
  readonly property string notCounted: get(2004)

  // ---- Party game screens: 2076 to 2124.

  // ---- Online play: 2126 to 2249.

  // ---- Accounts: 2251 to 2374.

  // ---- Profiles: 2376 to 2474.

  // ---- Photos and styles: 2476 to 2524.

  // ---- Live pictures: 2526 to 2549.

  // ---- Party path on a server: 2551 to 2599.

  // ---- Board test, tour and problem report: 2601 to 2699.
}
