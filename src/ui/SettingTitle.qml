import QtQuick

// What a setting is called, at the left of its control. A long title takes a second line before it gets smaller.
FitWords {
  height: parent.height
  verticalAlignment: Text.AlignVCenter
  color: Theme.quiet
  font.pixelSize: Theme.caption
  fontSizeMode: Text.Fit
  wrapMode: Text.WordWrap
}
