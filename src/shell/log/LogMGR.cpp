#include "shell/log/LogMGR.h"
#include <atomic>
#include <mutex>
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "shell/ShellServices.h"

namespace {
struct Line {
  QString message;
  QString stackTrace;
  QtMsgType type;
  qint64 millisSinceEpoch;
};

// Never destroyed: Qt may still log while the program ends.
struct Inbox {
  std::mutex lock;
  std::vector<Line> lines;
};
Inbox& inbox = *new Inbox;
std::atomic<QtMessageHandler> earlierHandler = nullptr;

// On the twelve-hour clock, without AM or PM: Qt has no format for that.
QString TimeText(QTime time, const QString& afterHour) {
  return QString::asprintf("%02d", (time.hour() + 11) % 12 + 1) + time.toString(afterHour);
}

QString EntryOf(const QString& message, const QString& stackTrace, QtMsgType type, QTime time) {
  QString entry = " [ " + TimeText(time, ":mm:ss zzz") + " ]\n" + message;
  if (type != QtCriticalMsg && type != QtFatalMsg) return entry + '\n';
  if (stackTrace.isEmpty()) return entry + "\t\n";
  return entry + '\n' + stackTrace.split('\n').mid(0, 2).join("\t\n") + "\t\n";
}
}  // namespace

void LogMGR::Wake() {
  isContentShown = true;
  bCanDragLogText = true;
  bAlwayShowLastMsg = true;
  if (const QtMessageHandler earlier = qInstallMessageHandler(Receive); earlier != Receive) earlierHandler = earlier;
  App::Get().Post(Drain);
}

// Qt calls this on any thread, and again for whatever the view causes: it only queues.
void LogMGR::Receive(QtMsgType type, const QMessageLogContext& context, const QString& message) {
  Queue(message, type == QtCriticalMsg && context.file ? QString("%1:%2").arg(context.file).arg(context.line) : QString(), type);
  if (const QtMessageHandler earlier = earlierHandler) earlier(type, context, message);
}

void LogMGR::Log(const QString& message) { Queue(message, {}, QtInfoMsg); }

void LogMGR::Queue(const QString& message, const QString& stackTrace, QtMsgType type) {
  std::unique_lock guard(inbox.lock);
  inbox.lines.push_back({message, stackTrace, type, QDateTime::currentMSecsSinceEpoch()});
  const bool isFirst = inbox.lines.size() == 1;
  guard.unlock();
  if (isFirst) App::Get().Post(Drain);
}

void LogMGR::Drain() {
  std::unique_lock guard(inbox.lock);
  const std::vector<Line> lines = std::exchange(inbox.lines, {});
  guard.unlock();

  LogMGR* log = Inst();
  if (!log || lines.empty()) return;
  for (const Line& line : lines)
    log->Append(line.message, line.stackTrace, line.type, QDateTime::fromMSecsSinceEpoch(line.millisSinceEpoch).time());
  log->Refresh();
}

void LogMGR::HandleLog(const QString& message, const QString& stackTrace, QtMsgType type) {
  Append(message, stackTrace, type, QTime::currentTime());
  Refresh();
}

bool LogMGR::IsFilteredOut(const QString& message) const {
  const std::pair<bool, QStringView> filters[] = {
      {is_Show_Check_Network, u"Check Network"},
      {is_Show_KeepAlive, u"keepAlive"},
      {is_Show_Timeout_Partner_Action, u"TimeOutOf"},
      {is_Show_Update_Partner_Action, u"Update Partner"},
      {is_Show_Will_Change_To_Next_Player, u"next player after"},
  };
  return std::ranges::any_of(filters, [&](const auto& filter) { return !filter.first && message.contains(filter.second); });
}

void LogMGR::Append(const QString& message, const QString& stackTrace, QtMsgType type, QTime time) {
  emit LineLogged(message, type);
  if (IsFilteredOut(message)) return;

  const QString entry = EntryOf(message, stackTrace, type, time);
  currentPage += entry;
  if (isLockLog || currentPage.size() <= pageSize) return;

  // The entry that crosses the limit ends one page and opens the next.
  currentPage.squeeze();
  closedPages << std::exchange(currentPage, entry);
  if (closedPages.size() <= pagesKept) return;
  closedPages.removeFirst();
  pageOnView = std::max(0, pageOnView - 1);
}

void LogMGR::Refresh() {
  if (isLockLog) return;
  if (bAlwayShowLastMsg)
    ShowPage(int(closedPages.size()), true);
  else
    ShowText();
}

void LogMGR::ShowPage(int page, bool scrollToEnd) {
  pageOnView = page;
  ShowText();
  emit scrollAsked(scrollToEnd);
}

void LogMGR::ShowText() {
  if (!view) return;
  pageText = closedPages.value(pageOnView, currentPage);
  pageInfo = QString("%1 / %2").arg(pageOnView + 1).arg(closedPages.size() + 1);
}

void LogMGR::DebugOpenClose() {
  if (view) return Destroy(view);
  view = Scenes::Get().Make(viewTemplate, Item(), {{"source", QVariant::fromValue(this)}});
  const DeviceFacts device = Device::Facts();
  deviceText = device.model + " · RAM: " + QString::number(device.memoryMegabytes);
  ShowPage(pageOnView, bAlwayShowLastMsg);
}

void LogMGR::DoDebugLogPage_Pre() {
  if (pageOnView > 0) ShowPage(pageOnView - 1, true);
}

void LogMGR::DoDebugLogPage_Next() {
  if (pageOnView < closedPages.size()) ShowPage(pageOnView + 1, false);
}

void LogMGR::DoDebugLogPage_End() {
  bAlwayShowLastMsg = !bAlwayShowLastMsg;
  Refresh();
}

bool LogMGR::DoDebugLogSave() {
  const QDateTime now = QDateTime::currentDateTime();
  const QString server = Service<ShellSignIn>::Get().ServerAlias().replace('/', '_');
  const QString name = now.toString("yyyy_MM_dd_") + TimeText(now.time(), "_mm_ss") + "__" + server + "__" +
                       QString::number(Service<ShellPreferences>::Get().MainUserUid());
  const QString text = QChar(QChar::ByteOrderMark) + (closedPages + QStringList(currentPage)).join('\n');
  if (!Files::Write("Log/" + name + ".txt", text.toUtf8())) return false;

  closedPages.clear();
  currentPage.clear();
  ShowPage(0, false);
  return true;
}
