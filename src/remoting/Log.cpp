/*
 * Hands log lines to subscribers on a single worker thread. A writer copies the subscriber list
 * under the lock, then queues the copy with the line, so callbacks run without the lock and may
 * themselves subscribe or unsubscribe.
 */
#include "remoting/Log.h"
#include <QList>
#include <mutex>
#include "remoting/AsyncExecuter.h"

namespace Remoting {
namespace {

struct Subscriber {
  const void* key;
  Log::RecordCallback callback;
};

struct Records {
  std::mutex lock;
  QList<Subscriber> subscribers;
  // Declared last so that it is destroyed first: its pool waits for pending deliveries while the
  // other members still exist.
  AsyncExecuter executer;
};

Records& TheRecords() {
  static Records records;
  return records;
}

void Deliver(const QList<Subscriber>& subscribers, const QString& line) {
  for (const Subscriber& subscriber : subscribers) {
    try {
      subscriber.callback(line);
    } catch (...) {  // reporting it would write the next line for it to fail on
    }
  }
}

void Write(const QString& line) {
  Records& records = TheRecords();
  std::unique_lock guard(records.lock);
  const QList<Subscriber> subscribers = records.subscribers;
  guard.unlock();
  // Without subscribers the line is dropped, not kept for later ones.
  if (!subscribers.isEmpty()) records.executer.Push([subscribers, line] { Deliver(subscribers, line); });
}

}  // namespace

void Log::WriteInfo(const QString& message) { Write("[Info]" + message); }

void Log::WriteDebug(const QString& message, std::source_location from) {
  // One call fills all three places, so a "%2" within the message stays as it is.
  Write(QString("[Debug]%1\r\n%2:%3").arg(message, from.file_name(), QString::number(from.line())));
}

void Log::Subscribe(const void* key, RecordCallback callback) {
  const std::lock_guard guard(TheRecords().lock);
  TheRecords().subscribers.append({key, std::move(callback)});
}

void Log::Unsubscribe(const void* key) {
  const std::lock_guard guard(TheRecords().lock);
  TheRecords().subscribers.removeIf([key](const Subscriber& subscriber) { return subscriber.key == key; });
}

void Log::WaitDone() { TheRecords().executer.WaitDone(); }

}  // namespace Remoting
