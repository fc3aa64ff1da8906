#pragma once
#include <QString>
#include <functional>
#include <source_location>

namespace Remoting {

// The framework's own log. Any thread may write; subscribers get the lines in order, on a worker thread.
// The app's log is copied into this one, so nothing here, and no subscriber, may write to the app's.
class Log {
public:
  using RecordCallback = std::function<void(const QString& line)>;

  static void WriteInfo(const QString& message);
  static void WriteDebug(const QString& message, std::source_location from = std::source_location::current());

  // A line that is already written still reaches a subscriber that leaves: it must own what it uses.
  static void Subscribe(const void* key, RecordCallback callback);
  static void Unsubscribe(const void* key);
  static void WaitDone();
};

}  // namespace Remoting
