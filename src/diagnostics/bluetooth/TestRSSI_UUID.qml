import Darts.Diagnostics

ToolScreen {
  title: "Signal and id"
  tool: TestRSSI_UUIDScript {
  }
}
