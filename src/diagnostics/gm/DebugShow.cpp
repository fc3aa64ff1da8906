/*
 * Collects log messages that have a stack trace and pass the filters, also while they are hidden,
 * so that they are there when the list is opened. Each message is laid out with the first two
 * lines of its trace.
 */
#include "diagnostics/gm/DebugShow.h"
#include "shell/log/LogMGR.h"

namespace {
constexpr qsizetype longestText = 8192;

QString KindOf(QtMsgType type) {
  return type == QtFatalMsg ? "Exception" : type == QtCriticalMsg ? "Error" : type == QtWarningMsg ? "Warning" : "Log";
}
}  // namespace

void DebugShow::Wake() { connect(LogMGR::Inst(), &LogMGR::LineLogged, this, &DebugShow::HandleLog); }

void DebugShow::OnKeyReleased(int key) {
  if (key == Qt::Key_9) filters = LogFilters::All(!filters.is_Show_KeepAlive);
  if (key != Qt::Key_0) return;
  isShowLog = !isShowLog;
  Show();
}

void DebugShow::Clear() {
  m_logs.clear();
  length = 0;
  Show();
}

void DebugShow::HandleLog(const QString& message, QtMsgType type, const QString& stackTrace) {
  if (stackTrace.isEmpty() || filters.Drops(message)) return;
  const QString kind = "【—" + KindOf(type) + "—】: ";
  const QString text =
      message + '\n' + stackTrace.section('\n', 0, 0) + "\t\n" + stackTrace.section('\n', 1, 1) + "\t\n\t\t<——————分割線——————>";
  const qsizetype added = kind.size() + text.size();
  // The whole list goes, not just its oldest entries: with 8000 characters held, a message of 300
  // leaves itself alone, and length at 300. A single message above the limit is still shown.
  if (length + added > longestText) Clear();
  length += added;
  m_logs.prepend(QVariantMap{{"kind", kind}, {"text", text}});
  Show();
}

void DebugShow::Show() {
  if (isShowLog) entries = m_logs;
}
