import Darts.Diagnostics

ToolScreen {
  title: "HTTP"
  tool: TestHttpScript {
  }
}
