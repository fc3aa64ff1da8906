#pragma once
#include <QQmlComponent>
#include "shell/log/LogPages.h"

// Collects the app's log, and opens its view.
class LogMGR : public LogPages {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LogMGR);
  FIELD(QQmlComponent*, viewTemplate) = nullptr;

  STATE(LogMGR, bool, isContentShown);
  STATE(LogMGR, bool, bCanDragLogText);
  STATE(LogMGR, QString, deviceText);

public:
  Q_INVOKABLE void DebugOpenClose();
  Q_INVOKABLE void DoSize() { isContentShown = !isContentShown; }
  Q_INVOKABLE void DoDragLogText() { bCanDragLogText = !bCanDragLogText; }

  // Nothing in the app calls these.
  static void Log(const QString& message);  // from any thread; it goes only here, with the next frame
  void HandleLog(const QString& message, const QString& stackTrace, QtMsgType type);

signals:
  // On the main thread, filtered or not. For a stack trace Qt has only the message's function, and its file and line.
  void LineLogged(const QString& message, QtMsgType type, const QString& stackTrace);

protected:
  void Wake() override;
  QString FileNameEnding() const override;

private:
  static void Receive(QtMsgType type, const QMessageLogContext& context, const QString& message);
  static void Queue(const QString& message, const QString& stackTrace, QtMsgType type);
  static void Drain();

  void Take(const QString& message, const QString& stackTrace, QtMsgType type, QTime time);

  Ref<QQuickItem> view;  // only while it is open
};
