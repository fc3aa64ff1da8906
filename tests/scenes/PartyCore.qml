import QtQuick
import Darts.Party

Item {
  GameCore {
  }
}
