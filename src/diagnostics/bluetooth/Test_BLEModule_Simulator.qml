import Darts.Diagnostics

ToolScreen {
  title: "Module simulator"
  tool: Test_BLEModule_SimulatorScript {
  }
}
