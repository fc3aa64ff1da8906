import QtQuick
import Darts.Game.Framework

// The root of a scene whose `game` is a GameBase. A screen that the party engine fills too is a layout on GameStage instead.
GameStage {
}
