import Darts.Diagnostics

ToolScreen {
  title: "Join by QR data"
  tool: TestQRCodeJoinRoomScript {
  }
}
