pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lamp shows the setting that was touched last, and saves them all.
Arena {
  id: page
  readonly property var says: tabs.current === 0 ? games.says : {
    "word": Texts.thisLanguage
  }
  objectName: "settingsScreen"
  inHand: true
  onWentBack: setting.DoBack()

  lamp: StandbyLamp {
    id: light
    objectName: "save"
    anchors.fill: parent
    share: page.says.share ?? 0
    action: Texts.save
    onTapped: setting.DoSave()

    LampText {
      figure: page.says.figure ?? ""
      word: page.says.word ?? ""
      below: page.says.below ?? ""
    }
  }

  TabBar {
    id: tabs
    width: sound.x - Theme.space
    current: setting.comesFromTerms ? 1 : 0
    tabs: [Texts.game, Texts.app]
    names: ["gameTab", "appTab"]
    onPicked: index => current = index
  }
  // No tab: what is switched there needs no Save.
  AppButton {
    id: sound
    objectName: "toSound"
    anchors.right: parent.right
    text: Texts.sound
    onTapped: setting.DoShowVolume()
  }
  Item {
    anchors.fill: parent
    anchors.topMargin: tabs.height + Theme.gap / 2

    GameOptions {
      id: games
      visible: tabs.current === 0
      anchors.fill: parent
      setting: setting
    }
    Rows {
      visible: tabs.current === 1
      anchors.fill: parent
      spacing: 2 * Theme.wire  // a wide screen has just room for them

      GridLayout {
        Layout.fillHeight: false
        columns: 3
        rowSpacing: Theme.wire
        columnSpacing: Theme.wire

        Repeater {
          model: setting.languages
          ToggleChip {
            required property int index
            required property string modelData
            objectName: "language" + (index + 1)
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            text: modelData
            chosen: setting.language === index + 1
            onTapped: setting.SetLanguageByID(index + 1)
          }
        }
      }
      // The third tap opens the board test.
      Item {
        objectName: "boardName"
        Layout.fillWidth: true
        implicitHeight: Theme.touch

        SettingTitle {
          width: parent.width / 2
          text: Texts.boardSign
        }
        FitWords {
          anchors.fill: parent
          anchors.leftMargin: parent.width / 2
          horizontalAlignment: Text.AlignRight
          verticalAlignment: Text.AlignVCenter
          text: setting.boardName || Texts.linkOffline
        }
        Pressable {
          onTapped: setting.ToBluetoothDartTarget()
        }
      }
      // For a phone that lies in the middle of a board's light ring.
      OnOffChoice {
        objectName: "showCenter"
        visible: light.isRing
        title: Texts.showCenter
        on: light.ring.isCenterShown
        onSwitched: light.ring.ShowHideCenter()
      }
      OnOffChoice {
        objectName: "developer"
        title: Texts.developer
        on: setting.isDeveloperMode
        onSwitched: setting.DoDevMode()
      }
      ButtonRow {
        visible: setting.hasAccount
        Layout.fillWidth: true
        texts: [Texts.yourBoards]
        names: ["toBoards"]
        onTapped: setting.DoShowBoards()
      }
      ButtonRow {
        visible: setting.hasSupport
        Layout.fillWidth: true
        texts: [Texts.reportProblem]
        names: ["reportProblem"]
        onTapped: setting.OnOpenPanelIssus()
      }
      ButtonRow {
        visible: setting.hasHomeScreen
        Layout.fillWidth: true
        texts: [Texts.phoneHome]
        names: ["phoneHome"]
        onTapped: setting.DoHome()
      }
      ButtonRow {
        Layout.fillWidth: true
        texts: setting.hasServer ? [Texts.termsAndPrivacy, Texts.signOut] : [Texts.termsAndPrivacy]
        names: ["toTerms", "signOut"]
        onTapped: index => index ? setting.DoLogout() : setting.DoShowTerms()
      }
    }
  }
  DefaultsButton {
    parent: page
    visible: tabs.current === 0
    onTapped: setting.DoDefault()
  }
  Setting {
    id: setting
  }
}
