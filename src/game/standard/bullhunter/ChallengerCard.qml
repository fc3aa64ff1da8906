import QtQuick
import Darts.Ui
import Darts.Game

// Presents the last player left, on a field of his colour.
Rectangle {
  id: card
  required property SideState side
  objectName: "challenger"
  color: Theme.players[side.color]
  FadeIn on opacity {
    running: card.visible
  }

  Photo {
    id: photo
    x: Theme.space
    anchors.verticalCenter: parent.verticalCenter
    width: Math.min(card.height - 2 * Theme.gap, 0.28 * card.width)
    name: card.side.name
    source: card.side.photo
    color: Theme.ink
    ink: card.color
  }
  Column {
    x: photo.x + photo.width + 1.5 * Theme.gap
    anchors.verticalCenter: parent.verticalCenter
    width: card.width - x - Theme.gap

    FitWords {
      width: parent.width
      text: Texts.challenger
      color: Theme.ink
      font.pixelSize: Theme.heading
    }
    FitWords {
      objectName: "challengerName"
      width: parent.width
      text: card.side.name
      color: Theme.ink
      font.pixelSize: Theme.title
    }
  }
}
