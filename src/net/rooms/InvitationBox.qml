import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell

// An invitation to an online game, with the other player's picture. Make it when it comes, so that the board's keys are its own:
// back is the last answer, and OK the first of two.
DialogBox {
  id: box
  property string name
  property url photo
  property string line  // beside the picture
  objectName: "invitation"
  names: ["accept", "refuse"]

  function withBull(game: string, bull: string): string {
    return game + (game && bull ? " · " : "") + (bull ? Texts.bull + " " + bull : "");
  }

  RowLayout {
    spacing: Theme.gap

    Photo {
      objectName: "inviterPhoto"
      Layout.preferredWidth: Theme.touch
      Layout.preferredHeight: Theme.touch
      name: box.name
      source: box.photo
      color: Theme.ink
      ink: Theme.lamp
    }
    Words {
      objectName: "line"
      Layout.fillWidth: true
      text: box.line
      color: Theme.ink
      wrapMode: Text.Wrap
    }
    ScreenKeys {
      okRest: 0.4  // as with taps, who was about to press "Next" hasn't seen it yet
      onBack: box.answers.length > 0 && box.answered(box.answers.length - 1)
      onOk: box.answers.length > 1 && box.answered(0)
    }
  }
}
