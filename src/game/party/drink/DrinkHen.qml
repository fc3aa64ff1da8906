import QtQuick
import Darts.Ui

// The hen of the drinking games. She stands, is "cheering", or shows a place: "first" is sober, "fourth" asleep.
Drawing {
  property string mood
  name: "drink-hen" + (mood ? "-" + mood : "")
}
