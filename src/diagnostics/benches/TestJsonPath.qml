import Darts.Diagnostics

ToolScreen {
  title: "TestJsonPath"
  tool: TestJsonPathScript {
  }
}
