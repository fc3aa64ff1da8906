import Darts.Diagnostics

ToolScreen {
  title: "Bluetooth LE"
  tool: TestScriptScript {
  }
}
