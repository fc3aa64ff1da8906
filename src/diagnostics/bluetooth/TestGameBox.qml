import Darts.Diagnostics

ToolScreen {
  title: "Dadu Dod"
  tool: TestGameBoxScript {
  }
}
