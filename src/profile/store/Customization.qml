pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Engine
import Darts.Ui
import Darts.Shell
import Darts.Game
import Darts.Profile

// The store. Above each list stands the style in use; a tapped one is tried on the lamp.
Item {
  id: screen
  readonly property var kinds: [Texts.accountPhoto, Texts.filmStyles, Texts.hitStyles, Texts.roomStyles, Texts.themeStyles]
  readonly property var inUse: worn.previews[store.tab]
  readonly property bool isTrying: store.currentSelected >= 0
  readonly property bool isPictures: store.tab === 0
  readonly property bool isBackgrounds: store.tab === 3
  objectName: "store"

  // "Films: Fancy · Hits: Aurora", and that its picture replaces the user's.
  function brought(names: var): string {
    const styles = GameWords.line(Array.from(names, (name, tab) => tab && name && Texts.fill(Texts.named, kinds[tab], name)));
    return names[0] ? (styles + "\n" + Texts.fill(Texts.replacesPhoto, names[0])).trim() : styles;
  }

  VideoPlayer {
    id: video
    loops: true
  }
  StyleTrial {
    id: tried
    film: video
  }
  StylesInUse {
    id: worn
  }
  PlayerCustomController {
    id: store
    trial: tried
    chooser: road.chooser
  }
  CustomizationToggleContriller {
    onChosenChanged: store.OpenTab(chosen)
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: store.DoBack()
    lamp: [
      Lamp {
        objectName: "storeLamp"
        visible: !screen.isTrying
        anchors.fill: parent
        chasing: store.isAwaitingAnswer

        LampText {
          action: false
          word: screen.kinds[store.tab]
          below: store.isAwaitingAnswer ? Texts.oneMoment : grid.count > 0 ? Texts.tapToTry : Texts.noStyles
        }
      },
      TrialLamp {
        objectName: "editPanel"
        visible: screen.isTrying
        trial: tried
        film: video
        style: store.presetsData[store.currentSelected]
        showsFilm: !screen.isBackgrounds
        canUse: !store.isAwaitingAnswer
        onUsed: store.OnButtonUse()
      }
    ]

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      TabBar {
        tabs: screen.kinds
        names: ["pictureTab", "animationTab", "effectTab", "backgroundTab", "themeTab"]
        between: 1.25 * Theme.gap
        disabled: worn.AreMainUsers() ? [] : [1, 2, 4]  // an account of the party path has photo and background
        current: store.tab
        onPicked: index => store.OpenTab(index)
      }
      RowLayout {
        Layout.fillHeight: false
        spacing: Theme.wire

        Item {
          objectName: "preview"
          Layout.preferredWidth: Theme.touch
          Layout.preferredHeight: Theme.touch

          StyleCover {
            visible: !screen.isPictures
            anchors.fill: parent
            source: screen.isPictures ? "" : screen.inUse?.cover ?? ""
          }
          Photo {
            objectName: "ownPhoto"
            visible: screen.isPictures
            enabled: !store.isAwaitingAnswer
            anchors.fill: parent
            source: worn.previews[0]?.cover ?? ""

            Pressable {
              onTapped: store.OnPhotoClicked()
            }
          }
        }
        ListRow {
          objectName: "inUse"
          visible: !screen.isPictures
          Layout.leftMargin: Theme.gap
          tappable: false
          title: screen.inUse?.name ?? ""
          detail: Texts.inUse
        }
        Repeater {
          model: screen.isPictures ? ["album", "camera"] : []

          IconButton {
            required property string modelData
            objectName: modelData
            enabled: !store.isAwaitingAnswer
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            icon: modelData
            size: GroupWords.sizeInLines([Texts.album, Texts.camera], Qt.size(wordRoom, 0.9 * height), Theme.body, 1)
            word: GroupWords.linesOf(modelData === "album" ? Texts.album : Texts.camera, wordRoom / size)
            onTapped: modelData === "album" ? store.OpenAlbum() : store.OpenCamera()
          }
        }
      }
      GridView {
        id: grid
        objectName: "styles"
        readonly property Item focused: Window.activeFocusItem
        Layout.fillWidth: true
        Layout.fillHeight: true
        clip: true
        currentIndex: -1
        boundsBehavior: contentHeight > height ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds
        cellWidth: Math.max(1, Math.floor(width / 3))
        cellHeight: Math.min(cellWidth, 280 * Theme.unit)
        model: store.presetsData
        onFocusedChanged: Interaction.Reveal(grid, focused)
        delegate: ListItemBase {
          id: tile
          required property int index
          required property var modelData
          objectName: name
          width: grid.cellWidth - Theme.wire
          height: grid.cellHeight - Theme.wire
          name: modelData.label
          price: modelData.price
          isNew: modelData.isNew
          chosen: index === store.currentSelected
          onTapped: store.OnItemClicked(index)

          StyleCover {
            anchors.fill: parent
            name: tile.name
            source: tile.modelData.cover
          }
          Repeater {
            model: tile.chosen && screen.isBackgrounds && video.isPlaying ? 1 : 0

            VideoPicture {
              objectName: "demoFilm"
              anchors.fill: parent
              player: video
            }
          }
        }

        ScrollMark {
          view: grid
        }
      }
      RowLayout {
        visible: screen.isTrying
        Layout.fillHeight: false
        spacing: Theme.wire

        IconButton {
          objectName: "previousPage"
          visible: tried.pageCount > 0
          icon: "previous"
          onTapped: tried.PressPrevious()
        }
        FitWords {
          objectName: "page"
          visible: tried.pageCount > 0
          Layout.fillWidth: true
          horizontalAlignment: Text.AlignHCenter
          text: tried.isEffect ? tried.pageName : GameWords.award(tried.pageName)
        }
        IconButton {
          objectName: "nextPage"
          visible: tried.pageCount > 0
          icon: "next"
          onTapped: tried.PressNext()
        }
        Words {
          objectName: "brings"
          visible: tried.pageCount === 0
          Layout.fillWidth: true
          text: screen.brought(store.brings)
          font.pixelSize: Theme.caption
          wrapMode: Text.Wrap
        }
        IconButton {
          objectName: "closePanel"
          Layout.leftMargin: Theme.gap
          Layout.alignment: Qt.AlignBottom
          icon: "close"
          sound: "back"
          onTapped: store.OnButtonClose()
        }
      }
    }
  }
  PhotoRoad {
    id: road
    onChosen: photo => store.OnPhotoChooserResponse(photo)
  }
}
