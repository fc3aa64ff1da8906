import QtQuick
import Darts.Checks

Item {
  TestGame {
  }
}
