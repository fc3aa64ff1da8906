#pragma once
#include <QList>
#include <QString>
#include <QUuid>
#include "remoting/wire/RemoteFields.h"

// The messages of the protocol: an envelope with an opcode, and in it the serialized package of that name.
// A soul is an object that a server serves, a ghost its likeness in a client; an entity id names both.
namespace Remoting {

enum class ClientToServerOpCode : quint8 { CallMethod = 1, Ping, Release };

enum class ServerToClientOpCode : quint8 {
  InvokeEvent = 1,
  LoadSoul,
  UnloadSoul,
  ReturnValue,
  UpdateProperty,
  LoadSoulCompile,
  Ping,
  ErrorMethod,
  ProtocolSubmit,
};

template <class OpCode>
struct Envelope {
  OpCode Code = {};
  QByteArray Data;
  REMOTE_FIELDS(Code, Data)
};
using RequestPackage = Envelope<ClientToServerOpCode>;
using ResponsePackage = Envelope<ServerToClientOpCode>;

struct PackageCallMethod {
  QUuid EntityId;
  int MethodId = 0;
  QList<QByteArray> MethodParams;
  QUuid ReturnId;  // zero for a method without a result
  REMOTE_FIELDS(EntityId, MethodId, MethodParams, ReturnId)
};

struct PackageRelease {
  QUuid EntityId;
  REMOTE_FIELDS(EntityId)
};

struct PackageLoadSoul {
  QUuid EntityId;
  bool ReturnType = false;  // it is the result of a call
  int TypeId = 0;
  REMOTE_FIELDS(EntityId, ReturnType, TypeId)
};

// The soul's first property values have all been sent.
struct PackageLoadSoulCompile {
  QUuid EntityId;
  QUuid ReturnId;
  int TypeId = 0;
  REMOTE_FIELDS(EntityId, ReturnId, TypeId)
};

struct PackageUnloadSoul {
  QUuid EntityId;
  int TypeId = 0;
  REMOTE_FIELDS(EntityId, TypeId)
};

struct PackageReturnValue {
  QUuid ReturnTarget;
  QByteArray ReturnValue = "";
  REMOTE_FIELDS(ReturnTarget, ReturnValue)
};

struct PackageErrorMethod {
  QString Message = "";
  QString Method = "";  // its id, in decimal
  QUuid ReturnTarget;
  REMOTE_FIELDS(Message, Method, ReturnTarget)
};

struct PackageUpdateProperty {
  QByteArray Args = "";
  QUuid EntityId;
  int Property = 0;
  REMOTE_FIELDS(Args, EntityId, Property)
};

struct PackageInvokeEvent {
  QUuid EntityId;
  int Event = 0;
  QList<QByteArray> EventParams;
  REMOTE_FIELDS(EntityId, Event, EventParams)
};

struct PackageProtocolSubmit {
  QByteArray VerificationCode;
  REMOTE_FIELDS(VerificationCode)
};

}  // namespace Remoting
