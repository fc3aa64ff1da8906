import QtQuick
import Darts.Account

// The plain sign-in and registration, whose handlers are the newest.
Item {
  LoginHandler {
  }
  RegisteredHandler {
  }
}
