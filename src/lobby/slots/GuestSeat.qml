import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Shell
import Darts.Game

// A seat that a tap selects. A tap on a guest's name also puts the cursor there; what is typed counts at once.
SeatCard {
  id: card
  property real reach: width  // of a tap: the seat's number beside the card belongs to it
  property string code        // by which a partner can take it
  signal selected
  signal codeAsked
  signal photoAsked
  signal named(string name)
  signal typingEnded  // with a name
  signal wentOn       // by Return, after it

  function takeName() {
    selected();
    input.text = seat.isNameless ? "" : seat.name;
    input.forceActiveFocus();
    InputMethod.show();  // the cursor may have been there already
    input.selectAll();
  }

  inset: (codeField.visible ? codeField.width : 0) + (cameraField.visible ? cameraField.width : 0)
  showsName: !input.activeFocus
  detail: seat.isRobot ? [seat.rules, Texts.tapToRemoveRobot].find(Boolean) : seat.rules || (!seat.isNameless ? figures : code ? Texts.typeOrScan : Texts.typeYourName)

  Pressable {
    anchors.rightMargin: card.width - card.reach
    onTapped: {
      forceActiveFocus();
      focus = false;
      card.selected();
    }
  }
  Pressable {
    objectName: "rename"
    visible: card.seat.isGuest && !card.seat.isRobot
    anchors.leftMargin: card.nameBox.x
    onTapped: card.takeName()
  }
  // A free seat, as long as no face has been put on it.
  Rectangle {
    objectName: "joinEffect"
    visible: card.code !== "" && !card.seat.hasOwnPhoto
    width: Theme.heading
    height: width
    color: Theme.arena

    LineIcon {
      anchors.centerIn: parent
      width: Theme.caption
      name: "close"
      rotation: 45
    }
  }
  // Not on the photo: a tap there chooses the seat.
  Item {
    id: cameraField
    objectName: "takeGuestPhoto"
    visible: card.seat.isGuest && !card.seat.isRobot
    anchors.right: codeField.visible ? codeField.left : parent.right
    width: Math.min(Theme.touch, 0.16 * card.width)
    height: card.height

    Rectangle {
      anchors.centerIn: parent
      width: Theme.heading
      height: width
      color: Theme.arena

      LineIcon {
        anchors.centerIn: parent
        width: Theme.body
        name: "camera"
      }
    }
    Pressable {
      onTapped: card.photoAsked()
    }
  }
  Rectangle {
    id: codeField
    objectName: "code"
    visible: card.code !== ""
    anchors.right: parent.right
    width: Math.min(card.height, 0.22 * card.width)
    height: card.height
    color: Theme.lamp

    QRCodePicture {
      anchors.fill: parent
      text: card.code
      color: Theme.ink
    }
    Pressable {
      onTapped: card.codeAsked()
    }
  }
  TextInput {
    id: input
    property bool isEdited
    property bool isOnScreen  // the keyboard: a phone has hidden it when Return comes
    objectName: "typedName"
    enabled: card.seat.isGuest  // a partner may take the seat meanwhile
    onEnabledChanged: focus = false
    x: card.nameBox.x
    y: card.nameBox.y
    width: card.nameBox.width
    height: card.nameBox.height
    opacity: activeFocus ? 1 : 0
    activeFocusOnTab: activeFocus  // as a control, it loses the cursor to whatever covers it
    z: activeFocus ? 0 : -1
    clip: true
    maximumLength: 16
    inputMethodHints: Qt.ImhNoPredictiveText
    verticalAlignment: Text.AlignVCenter
    color: card.ink
    selectionColor: Theme.ink
    selectedTextColor: Theme.lamp
    font {
      family: Theme.words
      pixelSize: Math.max(Theme.caption, Theme.heading * Math.min(1, 0.97 * width / Math.max(1, typed.advanceWidth)))
      weight: Font.DemiBold
    }
    onTextEdited: {
      isEdited = true;
      isOnScreen = InputMethod.visible;
      filter.inputChangedCallBack();
      card.named(text);
    }
    onActiveFocusChanged: {
      const hasName = isEdited && text.trim() !== "";
      isEdited = false;
      if (hasName)
        card.typingEnded();
    }
    onAccepted: {
      const goesOn = isEdited && text.trim() !== "" && !isOnScreen;
      focus = false;
      if (goesOn)
        card.wentOn();
    }
    // Back ends the typing. It must not leave the screen, which would take all names away.
    Keys.onShortcutOverride: event => event.accepted = event.key === Qt.Key_Escape || event.key === Qt.Key_Back
    Keys.onEscapePressed: focus = false
    Keys.onBackPressed: focus = false

    GoBehaviourScript {
      id: filter
      inputField: input
      onWarningClosed: {
        input.forceActiveFocus();
        InputMethod.show();
      }
    }
    TextMetrics {
      id: typed
      font.family: Theme.words
      font.pixelSize: Theme.heading
      font.weight: Font.DemiBold
      text: input.displayText
    }
    FitWords {
      visible: input.displayText === ""
      anchors.fill: parent
      verticalAlignment: Text.AlignVCenter
      text: card.seat.name
      color: card.ink
      opacity: 0.35
      font.pixelSize: Theme.heading
    }
  }
}
