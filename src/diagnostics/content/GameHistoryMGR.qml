import Darts.Diagnostics

ToolScreen {
  title: "Replay"
  tool: ReplayTool {
  }
}
