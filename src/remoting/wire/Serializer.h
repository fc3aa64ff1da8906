#pragma once
#include <typeinfo>
#include <vector>
#include "remoting/wire/Describers.h"

namespace Remoting {

// Stands for a type in a protocol's type list. An optional is the same type as what it holds.
struct TypeKey {
  const std::type_info& info;

  template <class T>
  static const TypeKey* Of() {
    if constexpr (requires(T value) { value.has_value(); }) {
      return Of<typename T::value_type>();
    } else {
      static const TypeKey key{typeid(T)};
      return &key;
    }
  }
};

using TypeList = std::vector<const TypeKey*>;

template <class... Types>
TypeList TypesOf() {
  return {TypeKey::Of<Types>()...};
}

// Turns values into bytes and back: the type's place in the list, counted from 1, then the value. The byte 0 is "none".
class Serializer {
public:
  explicit Serializer(const TypeList& ownTypes = {});  // they follow the 26 types that every protocol begins with

  static QByteArray None();

  template <class T>
  QByteArray Serialize(const T& value) const {
    if constexpr (canBeNone<T>)
      if (Describer<T>::IsDefault(value)) return None();
    QByteArray bytes = Begin(TypeKey::Of<T>());
    Describer<T>::Write(bytes, value);
    return bytes;
  }

  // Bytes of another type are refused, and so is "none" for a type that has no way to say it. A list reads it as empty.
  template <class T>
  T Deserialize(QByteArrayView bytes) const {
    T value = T();
    if ((canBeNone<T> || requires { value.isEmpty(); }) && IsNone(bytes)) return value;
    BodyReader in(bytes);
    Expect(in, TypeKey::Of<T>());
    Describer<T>::Read(in, value);
    return value;
  }

  static bool IsNone(QByteArrayView bytes) { return bytes.isEmpty() || bytes.front() == 0; }

private:
  template <class T>
  static constexpr bool canBeNone = std::is_same_v<T, QString> || std::is_same_v<T, QByteArray> || requires(T value) {
    value.has_value();
  };

  quint64 IdOf(const TypeKey* type) const;
  QByteArray Begin(const TypeKey* type) const;
  void Expect(BodyReader& in, const TypeKey* type) const;

  TypeList types;
};

}  // namespace Remoting
