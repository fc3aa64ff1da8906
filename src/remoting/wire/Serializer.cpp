/*
 * A type is sent as its place in one list, found by comparing TypeKey addresses, as each type has
 * a single key. Begin writes that number before a value, and Expect checks it before the value is
 * read. Both peers therefore need the same types in the same order.
 */
#include "remoting/wire/Serializer.h"
#include "remoting/wire/Packages.h"

namespace Remoting {

constexpr qsizetype usualSize = 96;  // most packages fit without growing

// The order is part of the protocol: RequestPackage is number 12, and the first of ownTypes
// becomes 27.
Serializer::Serializer(const TypeList& ownTypes)
    : types(TypesOf<ClientToServerOpCode, PackageCallMethod, PackageErrorMethod, PackageInvokeEvent, PackageLoadSoul,
                    PackageLoadSoulCompile, PackageProtocolSubmit, PackageRelease, PackageReturnValue, PackageUnloadSoul,
                    PackageUpdateProperty, RequestPackage, ResponsePackage, ServerToClientOpCode, bool, quint8, QByteArray,
                    QList<QByteArray>, char16_t, std::u16string, QUuid, QList<QUuid>, int, QList<int>, float, QString>()) {
  types.insert(types.end(), ownTypes.begin(), ownTypes.end());
}

QByteArray Serializer::None() { return QByteArray(1, 0); }

quint64 Serializer::IdOf(const TypeKey* type) const {
  const auto found = std::ranges::find(types, type);
  // This is no DeserializeException, so PackageReader doesn't take it for a bad frame.
  if (found == types.end()) throw std::logic_error(std::string("The protocol lacks the type ") + type->info.name() + ".");
  return found - types.begin() + 1;
}

QByteArray Serializer::Begin(const TypeKey* type) const {
  QByteArray bytes;
  bytes.reserve(usualSize);
  Varint::Append(bytes, IdOf(type));
  return bytes;
}

void Serializer::Expect(BodyReader& in, const TypeKey* type) const {
  const quint64 found = in.Number();
  const quint64 expected = IdOf(type);
  if (found != expected)
    throw DeserializeException("A value of type " + std::to_string(found) + " came in place of type " + std::to_string(expected) +
                               ".");
}

}  // namespace Remoting
