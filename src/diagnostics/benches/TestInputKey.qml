import QtQuick
import Darts.Diagnostics

ToolScreen {
  title: "TestInputKey"
  tool: TestInputKeyScript {
    id: script
  }

  TesterKeys {
    onPressed: key => script.OnKey(key)
  }
}
