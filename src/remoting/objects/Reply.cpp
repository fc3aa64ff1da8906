/*
 * Sends a call's outcome back through the provider, which is held weakly, so that a late answer to
 * a vanished provider does nothing.
 */
#include "remoting/objects/Reply.h"
#include "remoting/Log.h"
#include "remoting/objects/SoulProvider.h"

namespace Remoting {

bool Reply::Await() const {
  const auto server = provider.lock();
  if (!server || server->awaited.contains(returnId)) return false;
  server->awaited.insert(returnId);
  return true;
}

// An exception from encode becomes an error reply, so the caller still gets an answer.
void Reply::WithData(const std::function<QByteArray(const Serializer&)>& encode) const {
  const auto server = provider.lock();
  if (!server) return;
  // Freed before sending, as the client's handlers may run within the send.
  server->awaited.remove(returnId);
  try {
    server->Send(ServerToClientOpCode::ReturnValue, PackageReturnValue{returnId, encode(server->protocol->serializer)});
  } catch (const std::exception& failure) {
    Log::WriteDebug(failure.what());
    WithError(failure.what());
  }
}

// A null object goes back as plain data, None; any other becomes a soul loaded under the return
// id.
void Reply::WithSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type) const {
  if (!object) return WithData([](const Serializer&) { return Serializer::None(); });
  const auto server = provider.lock();
  if (!server) return;
  server->awaited.remove(returnId);
  server->Load(object, type, returnId);
}

void Reply::WithError(const QString& message) const {
  if (const auto server = provider.lock())
    server->Send(ServerToClientOpCode::ErrorMethod, PackageErrorMethod{message, QString::number(methodId), returnId});
}

}  // namespace Remoting
