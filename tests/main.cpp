#include <gtest/gtest.h>
#include <QTemporaryDir>
#include "engine/Files.h"
#include "pilot/ErrorLog.h"
#include "pilot/Pilot.h"

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  const QTemporaryDir data;  // not even a test without the fixture may touch the user's own
  Files::SetDataFolder(data.path());
  const Pilot pilot(argc, argv);
  ErrorLog::BeVerbose(qEnvironmentVariableIsSet("VERBOSE"));
  return RUN_ALL_TESTS();
}
