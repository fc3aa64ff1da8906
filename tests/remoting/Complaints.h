#pragma once
#include <QStringList>

// Takes the warnings and errors that a test provokes, in place of the app's log.
class Complaints {
public:
  Complaints() { lines.clear(); }
  ~Complaints() { qInstallMessageHandler(before); }

  qsizetype With(const QString& text) const { return lines.filter(text).size(); }

private:
  static inline QStringList lines;
  QtMessageHandler before =
      qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString& line) { lines.append(line); });
};
