import QtQuick
import Darts.Diagnostics

// The plain sign-in and registration, whose handlers are the newest.
Item {
  LoginHandler {
  }
  RegisteredHandler {
  }
}
