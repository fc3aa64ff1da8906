import QtQuick
import Darts.Account

// What of this folder lives as long as the app.
Item {
  LoginController {
  }
}
