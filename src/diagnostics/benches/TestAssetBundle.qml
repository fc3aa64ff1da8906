import Darts.Diagnostics

ToolScreen {
  title: "TestAssetBundle"
  tool: TestAssetBundleScript {
  }
}
