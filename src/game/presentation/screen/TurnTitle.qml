import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The top line of a game: the thrower's picture, the round, and what is played. Until the first dart it asks for one,
// or says that none counts yet.
// No RowLayout: in Qt 6.4 that keeps the round's old width when the phone is turned.
Item {
  id: row
  required property GameScreenState screen
  property string note: rival?.name ?? SeatWords.breakable(GameWords.name(screen))
  property string roundName: Texts.round
  property string heading: GameWords.round(screen, roundName)
  property bool hasRival  // the other of two sides stands at its end, where the column has no room for him
  property bool isNameOneLine  // a long name of the game gets smaller in place of a second line
  property real inset  // what his live picture takes of the column, in place of his photo
  readonly property SideState rival: hasRival ? screen.sides[screen.throwingSide ? 0 : 1] : null
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property bool hasNotice: screen.waitsFor !== "" || isHeld || screen.isTurnNoticeShown
  readonly property bool isHeld: screen.areDartsHeld && !screen.isTurnOver
  readonly property bool isStacked: Theme.columnWidth - inset < (inset ? 600 : 700) * Theme.unit  // a narrow column has the note below the round
  // Beside a long name a notice could hardly be read: that gives way for the moment.
  readonly property bool isNoticeAlone: hasNotice && !isStacked && width - round.x - round.implicitWidth - Theme.gap < 0.6 * round.font.pixelSize * GroupWords.widthOf(notice.text)
  // All games' names have one size; long ones take two lines, where one holds the round.
  readonly property bool isNameShown: !hasNotice && !hasRival
  readonly property real nameRoom: width - round.x - (isStacked ? 0 : round.width + Theme.gap)
  readonly property real mostOfName: isStacked ? Theme.caption : Theme.body
  readonly property real nameSize: isNameOneLine ? GroupWords.sizeOf([note], nameRoom, mostOfName) : GroupWords.sizeInLines([note], Qt.size(nameRoom, notice.height), mostOfName, notice.lineHeight)
  readonly property real roundSize: isStacked ? Theme.body : Theme.heading
  readonly property real lineHeight: Math.ceil(1.21 * roundSize)
  implicitHeight: (isStacked ? 2 : 1) * lineHeight
  Layout.fillWidth: true

  Photo {
    id: photo
    objectName: "throwerPhoto"
    visible: row.screen.sideCount > 1 && !row.hasRival && row.inset === 0
    width: row.height
    height: row.height
    name: row.side.name
    source: row.side.photo
    color: Theme.players[row.side.color]
  }
  Words {
    id: round
    objectName: "round"
    visible: !row.isNoticeAlone
    x: photo.visible ? photo.width + Theme.gap : 0
    height: row.lineHeight
    verticalAlignment: Text.AlignVCenter
    text: row.heading
    elide: Text.ElideNone
    // It leaves a long name in one line a size that can be read.
    font.pixelSize: row.isNameOneLine && !row.isStacked ? Math.max(Theme.body, GroupWords.sizeOf([text], row.width - x - Theme.gap - 0.7 * Theme.caption * GroupWords.widthOf(row.note), row.roundSize)) : row.roundSize
  }
  FitWords {
    id: notice
    objectName: row.screen.waitsFor ? "waitNotice" : row.isHeld ? "holdNotice" : row.screen.isTurnNoticeShown ? "turnNotice" : "gameName"
    x: round.x + (row.isStacked || row.isNoticeAlone ? 0 : round.width + Theme.gap)
    y: row.isStacked ? row.lineHeight : (row.lineHeight - height) / 2
    width: (rivalScore.visible ? rivalScore.x - Theme.gap : row.width) - x
    height: (row.isStacked ? 1 : 1.4) * row.lineHeight
    horizontalAlignment: row.isStacked ? Text.AlignLeft : Text.AlignRight
    verticalAlignment: Text.AlignVCenter
    text: row.screen.waitsFor ? Texts.fill(Texts.waitingFor, row.screen.waitsFor) : row.isHeld ? Texts.dartsHeld : row.screen.isTurnNoticeShown ? Texts.yourThrow : row.hasRival || row.isNameOneLine ? row.note : GroupWords.linesOf(row.note, row.nameRoom / row.nameSize)
    color: row.isHeld ? Theme.lamp : row.screen.isTurnNoticeShown ? Theme.players[row.side.color] : row.hasRival ? rivalScore.color : Theme.quiet
    lineHeight: 0.85
    font.pixelSize: row.isNameShown ? row.nameSize : round.font.pixelSize
  }
  Figures {
    id: rivalScore
    objectName: "rivalScore"
    visible: row.hasRival && !row.hasNotice  // it would seem to belong to the notice
    anchors.right: parent.right
    anchors.verticalCenter: parent.verticalCenter
    text: row.rival?.score ?? ""
    color: Theme.players[row.rival?.color ?? 0]
  }
}
