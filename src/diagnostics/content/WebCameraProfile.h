#pragma once
#include "diagnostics/tools/Tool.h"
#include "engine/media/Camera.h"
#include "remoting/console/Command.h"

// Lists the phone's cameras in the console, and shows the one that the command "CreateCamera" names.
class WebCameraProfile : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(WebCameraProfileScript)
  FIELD(Camera*, view) = nullptr;
  STATE(WebCameraProfile, int, cameraIndex);  // -1: none runs

private:
  void ListControls() override;
  void Start() override;
  void Run(const QStringList& words);
  void CreateCamera(int index);

  QStringList cameraNames = WebCameraProvider::Names();
  Remoting::Command command;
  qsizetype LastFrameSize = 0;
};
