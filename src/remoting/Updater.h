#pragma once
#include <vector>
#include "remoting/Event.h"
#include "remoting/LockedQueue.h"

namespace Remoting {

class IBootable {
public:
  virtual ~IBootable() = default;
  virtual void Launch() = 0;
  virtual void Shutdown() = 0;
};

class IUpdatable : public IBootable {
public:
  virtual bool Update() = 0;  // false asks to be taken out and shut down
};

// Launches, updates and shuts down its members. The set changes only at the start of a pass, removals first.
class Updater {
public:
  using Member = std::shared_ptr<IUpdatable>;

  void Add(Member member) { adds.Enqueue(std::move(member)); }        // from any thread
  void Remove(Member member) { removes.Enqueue(std::move(member)); }  // from any thread
  void Working();
  void Shutdown();  // of all members, at once; what is queued stays queued

  Event<Member> AddEvent;
  Event<Member> RemoveEvent;

private:
  void ApplyChanges();

  std::vector<Member> members;
  LockedQueue<Member> adds;
  LockedQueue<Member> removes;
};

}  // namespace Remoting
