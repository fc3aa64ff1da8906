#pragma once
#include <QQmlComponent>
#include <QTime>
#include "engine/Script.h"

// Collects the app's log in pages, for testers to read on the phone and to save.
class LogMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LogMGR);
  FIELD(QQmlComponent*, viewTemplate) = nullptr;
  FIELD(bool, is_Show_KeepAlive) = true;
  FIELD(bool, is_Show_Update_Partner_Action) = true;
  FIELD(bool, is_Show_Timeout_Partner_Action) = true;
  FIELD(bool, is_Show_Check_Network) = true;
  FIELD(bool, is_Show_Will_Change_To_Next_Player) = true;
  FIELD(bool, isLockLog) = false;  // no page is closed, and the view stands still

  STATE(LogMGR, bool, isContentShown);
  STATE(LogMGR, bool, bCanDragLogText);
  STATE(LogMGR, bool, bAlwayShowLastMsg);
  STATE(LogMGR, QString, pageText);  // these three are kept up only while the view is open
  STATE(LogMGR, QString, pageInfo);
  STATE(LogMGR, QString, deviceText);

public:
  static constexpr int pageSize = 10240;
  static constexpr int pagesKept = 500;

  static void Log(const QString& message);  // from any thread; it goes only here, with the next frame
  void HandleLog(const QString& message, const QString& stackTrace, QtMsgType type);

  Q_INVOKABLE void DebugOpenClose();
  Q_INVOKABLE void DoSize() { isContentShown = !isContentShown; }
  Q_INVOKABLE void DoDragLogText() { bCanDragLogText = !bCanDragLogText; }
  Q_INVOKABLE void DoDebugLogPage_Pre();
  Q_INVOKABLE void DoDebugLogPage_Next();
  Q_INVOKABLE void DoDebugLogPage_First() { ShowPage(0, false); }
  Q_INVOKABLE void DoDebugLogPage_Last() { ShowPage(int(closedPages.size()), false); }
  Q_INVOKABLE void DoDebugLogPage_End();
  Q_INVOKABLE bool DoDebugLogSave();  // empties the log, if it could be written

signals:
  void LineLogged(const QString& message, QtMsgType type);  // on the main thread, filtered or not
  void scrollAsked(bool toEnd);

protected:
  void Wake() override;

private:
  static void Receive(QtMsgType type, const QMessageLogContext& context, const QString& message);
  static void Queue(const QString& message, const QString& stackTrace, QtMsgType type);
  static void Drain();

  bool IsFilteredOut(const QString& message) const;
  void Append(const QString& message, const QString& stackTrace, QtMsgType type, QTime time);
  void Refresh();
  void ShowPage(int page, bool scrollToEnd);
  void ShowText();

  Ref<QQuickItem> view;  // only while it is open
  QStringList closedPages;
  QString currentPage;
  int pageOnView = 0;  // the number of closed pages means the current one
};
