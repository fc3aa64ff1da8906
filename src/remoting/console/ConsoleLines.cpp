#include "remoting/console/ConsoleLines.h"
#include "engine/App.h"

namespace Remoting {

void ConsoleLines::Append(const QStringList& added) {
  const std::lock_guard guard(lock);
  lines.append(added);
  Changed();
}

void ConsoleLines::Begin(const QString& text) {
  const std::lock_guard guard(lock);
  begun += text;
  Changed();
}

void ConsoleLines::End(const QString& text) {
  const std::lock_guard guard(lock);
  lines.append(std::exchange(begun, {}) + text);
  Changed();
}

QStringList ConsoleLines::All() const {
  const std::lock_guard guard(lock);
  return begun.isEmpty() ? lines : lines + QStringList{begun};
}

void ConsoleLines::Watch(std::function<void()> onChange) {
  const std::lock_guard guard(lock);
  watcher = std::move(onChange);
}

// Under the lock.
void ConsoleLines::Changed() {
  if (lines.size() > MaxLineCount) lines.remove(0, lines.size() - MaxLineCount);
  if (watcher && !std::exchange(isPosted, true)) App::Get().Post([self = shared_from_this()] { self->Tell(); });
}

void ConsoleLines::Tell() {
  std::unique_lock guard(lock);
  isPosted = false;
  const auto tell = watcher;
  guard.unlock();
  if (tell) tell();
}

}  // namespace Remoting
