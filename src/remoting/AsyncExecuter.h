#pragma once
#include <QThreadPool>
#include <functional>

namespace Remoting {

// Runs actions off the caller's thread, one after the other, in the order pushed.
class AsyncExecuter {
public:
  AsyncExecuter() { pool.setMaxThreadCount(1); }

  void Push(std::function<void()> action) { pool.start(std::move(action)); }
  bool IsDone() const { return pool.activeThreadCount() == 0; }
  void WaitDone() { pool.waitForDone(); }

private:
  QThreadPool pool;
};

}  // namespace Remoting
