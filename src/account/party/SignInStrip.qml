pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Account

// The people who are signed in on this phone. A tap picks one, or on a blank card signs somebody in; a held card offers more.
Item {
  id: strip
  property Item page: parent  // the screen that the sign-in covers
  property var seated: []  // the slots in the order of their seats: their cards have those colours
  readonly property real pitch: (width + Theme.wire) / (people.cards.length * Theme.touch <= width ? people.cards.length : Math.floor(width / Theme.touch) - 0.5)
  signal picked(int slot)
  objectName: "strip"
  implicitHeight: Math.max(Theme.touch, 4.2 * Theme.caption)

  PlayerLoginManager {
    id: people
    onUserSelected: slot => strip.picked(slot)
    onUserLogin: slot => signIn.open(slot)
  }
  Flickable {
    id: view
    anchors.fill: parent
    contentWidth: people.cards.length * strip.pitch - Theme.wire
    interactive: contentWidth > width + 1
    clip: interactive

    ScrollMark {
      view: view
      sideways: true
    }
    Repeater {
      model: people.cards.length

      Rectangle {
        id: card
        required property int index
        readonly property var person: people.cards[index] ?? ({})
        readonly property var light: Theme.players[Array.from(strip.seated).indexOf(person.slot)]
        objectName: "card" + index
        x: index * strip.pitch
        width: strip.pitch - Theme.wire
        height: view.height
        color: light ?? (touch.down ? Theme.fieldPressed : Theme.field)

        Photo {
          visible: !card.person.isFree
          anchors.horizontalCenter: parent.horizontalCenter
          y: Theme.gap / 2
          width: name.y - y
          color: "transparent"
          source: card.person.photo ?? ""
        }
        Figures {
          visible: card.person.isFree ?? false
          anchors.horizontalCenter: parent.horizontalCenter
          y: (name.y - height) / 2 + Theme.gap / 2
          text: "+"
          size: Theme.figure
        }
        FitWords {
          id: name
          objectName: "name"
          anchors.bottom: parent.bottom
          x: 1.5 * Theme.wire
          width: parent.width - 2 * x
          height: 1.4 * Theme.caption
          horizontalAlignment: Text.AlignHCenter
          verticalAlignment: Text.AlignVCenter
          text: card.person.name ?? ""
          color: card.light ? Theme.ink : card.person.isFree ? Theme.quiet : Theme.lamp
          font.pixelSize: Theme.caption
        }
        Pressable {
          id: touch
          onDownChanged: down ? people.OnUserButtonDown(card.index) : people.OnUserButtonUp()
          onTapped: people.OnUserButtonClicked(card.index)
        }
      }
    }
  }
  DialogBox {
    objectName: "logoutBar"
    parent: strip.page
    z: 1
    visible: people.logoutIndex >= 0
    title: Array.from(people.cards).find(person => person.slot === people.logoutIndex)?.name ?? ""
    answers: [Texts.figuresOfPlayer, Texts.signOut, Texts.cancel]
    names: ["figures", "signOut", "closeBar"]
    onAnswered: index => index === 0 ? people.OnUserFiguresClicked() : index === 1 ? people.OnUserLogoutClicked() : people.HideLogoutBar()

    ScreenKeys {
      onBack: people.HideLogoutBar()
    }
  }
  PartySignIn {
    id: signIn
    parent: strip.page
    z: 1
    anchors.fill: parent
  }
}
