import QtQuick
import Darts.Engine
import Darts.Board

// What of this folder lives as long as the app.
Item {
    BLEController {}
    KitePacketController {}
    GMToolController {}
}
