/*
 * Gathers messages from any thread in a locked inbox and moves them into the pages on the main
 * thread. Receive and Log both go through Queue, which posts Drain; Drain hands each line to Take
 * and refreshes the view once for the whole batch. Take emits LineLogged before the page filters
 * see the line.
 */
#include "shell/log/LogMGR.h"
#include <atomic>
#include <mutex>
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Scenes.h"
#include "shell/ShellServices.h"

namespace {
struct Line {
  QString message;
  QString stackTrace;
  QtMsgType type;
  // Taken when the line is queued, so a late Drain doesn't shift the time shown.
  qint64 millisSinceEpoch;
};

// Never destroyed: Qt may still log while the program ends.
struct Inbox {
  std::mutex lock;
  std::vector<Line> lines;
};
Inbox& inbox = *new Inbox;
std::atomic<QtMessageHandler> earlierHandler = nullptr;

QString EndingOf(const QString& stackTrace, QtMsgType type) {
  // Only critical and fatal lines show their place. The trace "f()\nsrc/a.cpp:12" becomes
  // "\nf()\t\nsrc/a.cpp:12\t\n".
  if (type != QtCriticalMsg && type != QtFatalMsg) return "\n";
  if (stackTrace.isEmpty()) return "\t\n";
  return '\n' + stackTrace.split('\n').mid(0, 2).join("\t\n") + "\t\n";
}

QString PlaceOf(const QMessageLogContext& context) {
  if (!context.file) return {};
  const QString file = QString::fromUtf8(context.file);
  // "/build/src/shell/A.cpp" becomes "src/shell/A.cpp". Without "/src/" the search gives -1, so
  // the cut is at 0 and the whole path stays.
  const qsizetype inProject = file.lastIndexOf("/src/") + 1;  // where it was built tells nothing
  return QString::fromUtf8(context.function) + '\n' + file.mid(inProject) + ':' + QString::number(context.line);
}
}  // namespace

void LogMGR::Wake() {
  isContentShown = true;
  bCanDragLogText = true;
  bAlwayShowLastMsg = true;
  // If Receive is already installed it must not be stored as the earlier handler, or it would call
  // itself without end.
  if (const QtMessageHandler earlier = qInstallMessageHandler(Receive); earlier != Receive) earlierHandler = earlier;
  App::Get().Post(Drain);
}

// Qt calls this on any thread, and again for whatever the view causes: it only queues.
void LogMGR::Receive(QtMsgType type, const QMessageLogContext& context, const QString& message) {
  Queue(message, PlaceOf(context), type);
  if (const QtMessageHandler earlier = earlierHandler) earlier(type, context, message);
}

void LogMGR::Log(const QString& message) { Queue(message, {}, QtInfoMsg); }

void LogMGR::Queue(const QString& message, const QString& stackTrace, QtMsgType type) {
  std::unique_lock guard(inbox.lock);
  inbox.lines.push_back({message, stackTrace, type, QDateTime::currentMSecsSinceEpoch()});
  // Only the line that fills an empty inbox posts a Drain; those that follow are taken along by
  // it.
  const bool isFirst = inbox.lines.size() == 1;
  // Unlocked before Post, as a message logged in there would come back to this lock.
  guard.unlock();
  if (isFirst) App::Get().Post(Drain);
}

void LogMGR::Drain() {
  std::unique_lock guard(inbox.lock);
  // Emptied in one go, so that lines logged while these are handled land in a fresh list and post
  // their own Drain.
  const std::vector<Line> lines = std::exchange(inbox.lines, {});
  guard.unlock();

  LogMGR* log = Inst();
  if (!log || lines.empty()) return;
  for (const Line& line : lines)
    log->Take(line.message, line.stackTrace, line.type, QDateTime::fromMSecsSinceEpoch(line.millisSinceEpoch).time());
  log->Refresh();
}

// Goes past the inbox straight to the pages, so it belongs on the main thread.
void LogMGR::HandleLog(const QString& message, const QString& stackTrace, QtMsgType type) {
  Take(message, stackTrace, type, QTime::currentTime());
  Refresh();
}

void LogMGR::Take(const QString& message, const QString& stackTrace, QtMsgType type, QTime time) {
  emit LineLogged(message, type, stackTrace);
  Append(message, EndingOf(stackTrace, type), time);
}

void LogMGR::DebugOpenClose() {
  if (view) {
    Destroy(view);
    return SetOnView(false);
  }
  view = Scenes::Get().Make(viewTemplate, Item(), {{"source", QVariant::fromValue(this)}});
  const DeviceFacts device = Device::Facts();
  deviceText = device.model + " · RAM: " + QString::number(device.memoryMegabytes);
  // After the view is made, so that it can hear the scroll request this emits.
  SetOnView(true);
}

QString LogMGR::FileNameEnding() const {
  // The alias becomes part of a file name, where a slash would start a folder.
  const QString server = Service<ShellSignIn>::Get().ServerAlias().replace('/', '_');
  return "__" + server + "__" + QString::number(Service<ShellPreferences>::Get().MainUserUid());
}
