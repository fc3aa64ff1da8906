import QtQuick
import Darts.Account
import Darts.Diagnostics

ToolScreen {
  title: "Sign in with Apple"
  tool: TestAppleSignInScript {
    identity: apple
  }

  AppleSignInMGR {
    id: apple
  }
}
