#include "board/link/BluetoothInit.h"
#include "board/link/BluetoothController.h"
#include "shell/GlobalData.h"

void BluetoothInit::Start() {
  // A frame later, when the other scripts of the screen have started too.
  CallLater("Init", 0, [] {
    BluetoothController* link = BluetoothController::Inst();
    if (link && !link->HasStarted() && GlobalData::Get().ProductDevice.value() == GlobalValues::Product_Device::Tern)
      link->Init();
  });
}
