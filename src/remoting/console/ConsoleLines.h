#pragma once
#include <QStringList>
#include <functional>
#include <mutex>

namespace Remoting {

// The console's newest lines, written from any thread. It wakes the app only while somebody watches.
class ConsoleLines : public std::enable_shared_from_this<ConsoleLines> {
public:
  static constexpr int MaxLineCount = 100;

  void Append(const QStringList& added);
  void Begin(const QString& text);
  void End(const QString& text);

  QStringList All() const;                     // oldest first, a begun line last
  void Watch(std::function<void()> onChange);  // called on the main thread, once for many changes; an empty one ends it

private:
  void Changed();
  void Tell();

  mutable std::mutex lock;
  QStringList lines;
  QString begun;
  std::function<void()> watcher;
  bool isPosted = false;
};

}  // namespace Remoting
