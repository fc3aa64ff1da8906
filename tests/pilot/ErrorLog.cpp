/*
 * Receives all of Qt's log messages once installed, prints the weightier ones to stderr and keeps
 * them for the pilot. Qt may call Handle from several threads, so both lists are written and
 * copied under one mutex, while the verbose flag, read outside it, is atomic.
 */
#include "pilot/ErrorLog.h"
#include <QRegularExpression>
#include <atomic>
#include <cstdio>
#include <mutex>

namespace {

constexpr int mostLines = 5000;

std::mutex lock;
QStringList errors;
QStringList lines;
std::atomic<bool> isVerbose;

bool IsFromQml(const QMessageLogContext& context, const QString& text) {
  static const QRegularExpression place(R"(^(qrc:|file:|<Unknown File>|QQml|QQuick))");
  const QLatin1String category(context.category);
  return category == "qml" || category == "js" || category.startsWith(QLatin1String("qt.qml")) || text.contains(place);
}

void Handle(QtMsgType type, const QMessageLogContext& context, const QString& text) {
  const bool isError = type == QtCriticalMsg || type == QtFatalMsg || (type == QtWarningMsg && IsFromQml(context, text));
  if (isError || type == QtWarningMsg || isVerbose)
    std::fprintf(stderr, "%s%s\n", isError ? "error: " : "", qUtf8Printable(text));
  std::lock_guard guard(lock);
  if (isError) errors << text;
  lines << text;
  if (lines.size() > mostLines) lines.removeFirst();
}

}  // namespace

void ErrorLog::Install() { qInstallMessageHandler(Handle); }

void ErrorLog::BeVerbose(bool verbose) { isVerbose = verbose; }

QStringList ErrorLog::Errors() {
  std::lock_guard guard(lock);
  return errors;
}

QStringList ErrorLog::TakeErrors() {
  std::lock_guard guard(lock);
  // Copying and emptying happen under one lock, so an error logged meanwhile isn't lost.
  return std::exchange(errors, {});
}

QStringList ErrorLog::Lines() {
  std::lock_guard guard(lock);
  return lines;
}

void ErrorLog::Clear() {
  std::lock_guard guard(lock);
  errors.clear();
  lines.clear();
}
