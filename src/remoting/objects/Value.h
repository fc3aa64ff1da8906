#pragma once
#include <optional>
#include <stdexcept>
#include "engine/Script.h"
#include "remoting/Event.h"

namespace Remoting {

// The result of a call, set once, now or later. Copies share it.
// It is never set if the call fails or its connection ends: whoever waits also watches the ghost's withdrawal.
template <class T>
class Value {
public:
  using Type = T;

  Value() = default;
  Value(T known) { state->value.emplace(std::move(known)); }

  bool IsSet() const { return state->value.has_value(); }
  const T& Get() const { return state->value.value(); }

  void SetValue(T value) const {
    if (IsSet()) throw std::logic_error("重覆的set value");
    const auto kept = state;
    kept->value.emplace(std::move(value));
    std::exchange(kept->onValue, {}).RaiseAs(what, *kept->value);
  }

  // Runs the handler when the value is set, or at once if it is.
  template <class Code>
  void OnValue(const Owner& owner, Code code) const {
    if (!IsSet()) return state->onValue.Add(owner, std::move(code));
    Guarded(what, [&, kept = state] { code(*kept->value); });
  }
  template <class Code>
  void OnValue(Code code) const {
    OnValue(Owner(), std::move(code));
  }
  void Remove(const Owner& owner) const { state->onValue.Remove(owner); }

private:
  static constexpr auto what = "A handler of a value";

  struct State {
    std::optional<T> value;
    Event<T> onValue;
  };
  std::shared_ptr<State> state = std::make_shared<State>();
};

}  // namespace Remoting
