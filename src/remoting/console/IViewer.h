#pragma once
#include <QStringList>
#include "remoting/Event.h"

namespace Remoting {

// Where lines for a person go.
class IViewer {
public:
  virtual ~IViewer() = default;
  virtual void WriteLine(const QString& message) = 0;
  virtual void Write(const QString& message) = 0;  // begins a line, which the next WriteLine ends
};

// Where typed lines come from, as their words.
struct IInput {
  Event<QStringList> OutputEvent;
};

}  // namespace Remoting
