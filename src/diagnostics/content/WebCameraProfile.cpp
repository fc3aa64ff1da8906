/*
 * Offers one command, "CreateCamera", by two ways that meet in Run: the page's own field and
 * button, and words typed in the console. The command sets cameraIndex, and each new picture of
 * the view is then measured for the read-out.
 */
#include "diagnostics/content/WebCameraProfile.h"
#include "engine/media/Pictures.h"
#include "remoting/console/Console.h"

using Remoting::Console;

constexpr int jpegQuality = 51;

void WebCameraProfile::ListControls() {
  cameraIndex = -1;
  const auto create = [this] { Run({"CreateCamera", Text("i")}); };
  Group("", 2);
  Field("i", "Camera", "0", create);
  Button("CreateCamera", "CreateCamera", create);
  ReadOut("LastFrameSize", "Last frame, in bytes", [this] { return QString::number(LastFrameSize); });
  Button("Console", "Console", [] { Console::Inst()->show = true; });
  Group("", 1);
  ReadOut("cameras", "Cameras");
}

void WebCameraProfile::Start() {
  Console& console = *Console::Inst();
  console.OutputEvent.Add(this, [this](const QStringList& words) { Run(words); });
  console.Echo(command);

  QStringList lines;
  // The number in each line is the count of lines before it, which is the index that CreateCamera
  // takes.
  for (const QString& name : cameraNames) lines << QString("get camera %1 name [%2]").arg(QString::number(lines.size()), name);
  for (const QString& line : lines) console.WriteLine(line);
  SetText("cameras", lines.isEmpty() ? "None" : lines.join('\n'));
  command.Register("CreateCamera [i]", [this](int index) { CreateCamera(index); });

  connect(view, &Camera::pictureChanged, this, [this] {
    if (view->Picture().isNull()) return;
    // The picture is encoded just to learn its size as a JPEG; the bytes are dropped at once.
    LastFrameSize = Pictures::EncodeJpeg(view->Picture(), jpegQuality).size();
    Refresh();
  });
}

// Errors in the arguments end here, whichever way the command came, and are told both in the log
// and in the console. Without words nothing runs.
void WebCameraProfile::Run(const QStringList& words) {
  try {
    if (!words.isEmpty()) command.Run(words.first(), words.mid(1));
  } catch (const Remoting::ArgumentError& failure) {
    qWarning("%s", failure.what());
    Console::Inst()->Refuse(failure.what());
  }
}

// The view has one camera at a time: the first stops before the second starts.
void WebCameraProfile::CreateCamera(int index) {
  // Run catches this, and the camera that was chosen before stays.
  if (index < 0 || index >= cameraNames.size()) throw Remoting::ArgumentError("There is no such camera.");
  cameraIndex = index;
}
