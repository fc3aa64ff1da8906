import QtQuick

// One line that gets smaller until it fits its width, and is cut only where it could no longer be read.
Words {
  fontSizeMode: Text.HorizontalFit
  elide: wrapMode === Text.NoWrap && /\d$/.test(text) ? Text.ElideMiddle : Text.ElideRight  // "Player 2" keeps its number
  minimumPixelSize: 0.5 * Theme.caption
}
