#pragma once
#include <QTime>
#include "engine/Script.h"
#include "shell/log/LogFilters.h"

// A log in pages, for testers to read on the phone and to save. LogPage.qml shows one.
class LogPages : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(LogPages, bool, isLockLog);  // no page is closed, and the view stands still
  STATE(LogPages, bool, bAlwayShowLastMsg);
  STATE(LogPages, QString, pageText);  // these two are kept up only while the log is on view
  STATE(LogPages, QString, pageInfo);

public:
  static constexpr int pageSize = 10240;
  static constexpr int pagesKept = 500;

  Q_INVOKABLE void DoDebugLogPage_Pre();
  Q_INVOKABLE virtual void DoDebugLogPage_Next();
  Q_INVOKABLE void DoDebugLogPage_First() { ShowPage(0, false); }
  Q_INVOKABLE void DoDebugLogPage_Last() { ShowPage(LivePage(), false); }
  Q_INVOKABLE void DoDebugLogPage_End();
  Q_INVOKABLE bool DoDebugLogSave();  // empties the log, if it could be written

  LogFilters filters;

signals:
  void scrollAsked(bool toEnd);

protected:
  void Append(const QString& message, const QString& ending, QTime time);  // Refresh shows it
  void Refresh();
  void SetOnView(bool isShown);
  int LivePage() const { return int(closedPages.size()); }
  virtual int FirstPageNumber() const { return 1; }
  virtual QString FileNameEnding() const { return {}; }

  int pageOnView = 0;

private:
  void ShowPage(int page, bool scrollToEnd);
  void ShowText();

  QStringList closedPages;
  QString currentPage;
  bool isOnView = false;
};
