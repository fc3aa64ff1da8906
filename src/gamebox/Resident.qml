import QtQuick
import Darts.Gamebox

// What of this folder lives as long as the app.
Item {
    GameBoxController {}
    GameBoxListener {}
}
