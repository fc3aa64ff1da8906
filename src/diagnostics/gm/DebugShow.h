#pragma once
#include "engine/Script.h"
#include "shell/log/LogFilters.h"

// The newest messages of the app's log, laid over the screen. Key 0 shows and hides them, key 9 those that come all the time.
class DebugShow : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(DebugShow, bool, isShowLog);
  STATE(DebugShow, QVariantList, entries);  // of {kind, text}, the newest first; kept up only while they are shown

public:
  Q_INVOKABLE void OnKeyReleased(int key);
  Q_INVOKABLE void Clear();

private:
  void Wake() override;
  void HandleLog(const QString& message, QtMsgType type, const QString& stackTrace);
  void Show();

  QVariantList m_logs;
  qsizetype length = 0;
  LogFilters filters;
};
