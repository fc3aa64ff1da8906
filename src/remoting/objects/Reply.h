#pragma once
#include <QUuid>
#include <functional>
#include <memory>

namespace Remoting {

class Serializer;
class SoulProvider;
struct InterfaceInfo;

// The way back to a caller, for as long as the method's Value takes. It leads nowhere once the client is gone.
class Reply {
public:
  Reply(std::weak_ptr<SoulProvider> to, int method, const QUuid& target)
      : provider(std::move(to)), methodId(method), returnId(target) {}

  bool Await() const;  // false if an earlier call with this id still waits for its answer
  void WithData(const std::function<QByteArray(const Serializer&)>& encode) const;
  void WithSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type) const;
  void WithError(const QString& message) const;

private:
  std::weak_ptr<SoulProvider> provider;
  int methodId;
  QUuid returnId;
};

}  // namespace Remoting
