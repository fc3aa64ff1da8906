import QtQuick
import Darts.Engine
import Darts.Diagnostics

ToolScreen {
  title: "Cameras"
  tool: WebCameraProfileScript {
    id: script
    view: camera
  }
  stage: CameraView {
    id: camera
    objectName: "View"
    visible: script.cameraIndex >= 0
    width: Math.min(parent.width, parent.height)
    height: width
    device: script.cameraIndex
    side: 1
  }
}
