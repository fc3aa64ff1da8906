import Darts.Diagnostics

ToolScreen {
  title: "sTest"
  tool: STestScript {
  }
}
