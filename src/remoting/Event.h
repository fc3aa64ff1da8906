#pragma once
#include <functional>
#include <tuple>
#include <vector>
#include "remoting/Owner.h"

namespace Remoting {

// The part of an Event that is the same for all argument types.
class EventBase {
public:
  void Remove(const Owner& owner);  // all of its handlers
  void Clear() { entries.reset(); }
  bool HasSubscribers() const;

protected:
  using Handler = std::function<void(const void* arguments)>;
  void Append(const Owner& owner, Handler handler);
  void CallAll(const char* what, const void* arguments) const;

private:
  struct Entry {
    Owner owner;
    std::shared_ptr<const Handler> handler;
  };
  std::vector<Entry> LivingEntries() const;

  std::shared_ptr<const std::vector<Entry>> entries;  // replaced, never changed: a raise keeps the list that it began with
};

// Handlers, called in the order they were added. One that fails is logged, and the others go on.
template <class... Args>
class Event : public EventBase {
public:
  template <class Code>
  void Add(const Owner& owner, Code code) {
    Append(owner, [code](const void* arguments) { std::apply(code, *static_cast<const Arguments*>(arguments)); });
  }
  template <class Code>
  void Add(Code code) {
    Add(Owner(), std::move(code));
  }

  void Raise(const Args&... values) const { RaiseAs("An event handler", values...); }
  void RaiseAs(const char* what, const Args&... values) const {
    const Arguments arguments(values...);
    CallAll(what, &arguments);
  }

private:
  using Arguments = std::tuple<const Args&...>;
};

}  // namespace Remoting
