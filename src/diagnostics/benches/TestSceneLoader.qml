import Darts.Diagnostics

ToolScreen {
  title: "TestSceneLoader"
  tool: TestSceneLoaderScript {
  }
}
