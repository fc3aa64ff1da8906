#include <QGuiApplication>
#include <QTemporaryDir>
#include "Measure.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/Window.h"

// The same scene in the app's window, with all of the app linked and its fonts loaded.
int main(int argc, char** argv) {
  QGuiApplication app(argc, argv);
  const QTemporaryDir data;
  Files::SetDataFolder(data.path());
  Window window;
  Measure measure(window, Scenes::Get().LoadNow("Checks/ScoreBlocks"));
  window.Open();
  return measure.Run();
}
