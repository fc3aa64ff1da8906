#pragma once
#include <QtGlobal>

namespace Remoting {

// Counts the bytes of one direction. Its windows of a second are worked out from the clock when somebody looks: nothing ticks.
class PackageRecorder {
public:
  void Set(qint64 size);
  qint64 TotalBytes() const { return totalBytes; }
  qint64 SecondBytes() const;  // of the last whole second

private:
  qint64 WindowsPassed() const;

  qint64 totalBytes = 0;
  qint64 windowBegin = 0;
  qint64 windowBytes = 0;
  qint64 previousBytes = 0;
};

// The traffic of all the framework's sockets.
struct NetworkMonitor {
  static inline PackageRecorder Read;
  static inline PackageRecorder Write;
};

}  // namespace Remoting
