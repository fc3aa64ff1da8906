import QtQuick

// A figure grows into its place whenever it changes: so briefly, and from so near, that it can be read from its first frame.
NumberAnimation {
  required property Figures figure
  readonly property string text: figure.text
  target: figure
  property: "scale"
  from: 0.82
  to: 1
  duration: 2 * Theme.press
  easing.type: Easing.OutCubic
  onTextChanged: if (figure.visible)
    restart()
}
