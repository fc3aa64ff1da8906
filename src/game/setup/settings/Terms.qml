import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The terms, the privacy rules, and who made the sounds and the fonts.
Arena {
  id: page
  readonly property string credits: Texts.creditInstruments + "\n\n" + Texts.fill(Texts.creditCaller, callerLicence) + "\n\n" + Texts.creditFonts
  readonly property string callerLicence: "https://creativecommons.org/licenses/by-sa/3.0/"
  property alias isOverlay: rules.isOverlay
  signal closed
  objectName: "termsScreen"
  title: Texts.termsAndPrivacy
  onWentBack: rules.DoBack()

  function open(tab: int) {
    tabs.current = tab;
    reading.contentY = 0;
    visible = true;
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap / 2

    TabBar {
      id: tabs
      tabs: [Texts.terms, Texts.privacy, Texts.credits]
      names: ["terms", "privacy", "credits"]
      onPicked: index => page.open(index)
    }
    Panel {
      Layout.fillWidth: true
      Layout.fillHeight: true
      lit: true

      Rows {
        id: reading
        anchors.fill: parent

        Words {
          objectName: "reading"
          Layout.fillWidth: true
          Layout.alignment: Qt.AlignTop
          text: [rules.terms, rules.privacy, page.credits][tabs.current]
          color: Theme.ink
          font.weight: Font.Medium
          wrapMode: Text.Wrap
        }
      }
    }
  }
  PrivateRuleController {
    id: rules
    onClosed: page.closed()
  }
  Shortcut {
    sequence: "Z"
    onActivated: rules.LogFilesFound()
  }
}
