/*
 * Picks at compile time the code that turns a type into bytes and back: a specialization of
 * Describer with IsDefault, Write and Read. Lists, optionals and data classes call the Describer
 * of what they hold, so nesting follows from the types. Whoever holds a value asks IsDefault and
 * skips it if so; Write itself doesn't ask. The fields of a data class are numbered by sorted
 * name, so both ends need the same names, but not the same order of declaration.
 */
#pragma once
#include <QList>
#include <QString>
#include <QUuid>
#include <algorithm>
#include <array>
#include <optional>
#include <string>
#include <utility>
#include "remoting/wire/BodyReader.h"
#include "remoting/wire/Varint.h"

// How each kind of type is written. Fields and elements at their default are left out, the others go with their index.
// "None" is a null QString, a null QByteArray, or an empty std::optional around an array or a data class.
namespace Remoting {

template <class T>
concept DataClass = requires {
  T::fieldNames;
};

// Left undefined, so that a type without a layout fails to compile.
template <class T>
struct Describer;

// Types with a layout of their own.
#define REMOTE_DESCRIBER(Type, isDefault)                                           \
  template <>                                                                       \
  struct Describer<Type> {                                                          \
    static bool IsDefault([[maybe_unused]] const Type& value) { return isDefault; } \
    static void Write(QByteArray& out, const Type& value);                          \
    static void Read(BodyReader& in, Type& value);                                  \
  }
REMOTE_DESCRIBER(bool, !value);
// One raw byte, unlike the other whole numbers: as a varint, 200 would take two.
REMOTE_DESCRIBER(quint8, value == 0);
REMOTE_DESCRIBER(char16_t, value == 0);
REMOTE_DESCRIBER(float, value == 0);
REMOTE_DESCRIBER(double, value == 0);
REMOTE_DESCRIBER(QUuid, value.isNull());
// The test is for null, not for empty: an empty array or text is written, with length 0, and so
// stays apart from None.
REMOTE_DESCRIBER(QByteArray, value.isNull());
REMOTE_DESCRIBER(QString, value.isNull());
// This type has no null state, so it is written even when empty.
REMOTE_DESCRIBER(std::u16string, false);
#undef REMOTE_DESCRIBER

// Whole numbers and enumerations. A negative one is widened with its sign, and takes ten bytes.
template <class T>
requires std::is_integral_v<T> || std::is_enum_v<T>
struct Describer<T> {
  using Number = typename std::conditional_t<std::is_enum_v<T>, std::underlying_type<T>, std::type_identity<T>>::type;

  static bool IsDefault(T value) { return value == T(); }
  static void Write(QByteArray& out, T value) { Varint::Append(out, quint64(value)); }
  static void Read(BodyReader& in, T& value) {
    const quint64 number = in.Number();
    // Cast down and widened again, the number must come back unchanged: for a qint16, 70000 comes
    // back as 4464 and throws, while a widened -1 survives.
    if (quint64(Number(number)) != number) throw DeserializeException("A number is too large for its type.");
    value = T(number);
  }
};

template <class T>
struct Describer<std::optional<T>> {
  static bool IsDefault(const std::optional<T>& value) { return !value; }
  // Needs a value, so IsDefault has to be asked first.
  static void Write(QByteArray& out, const std::optional<T>& value) { Describer<T>::Write(out, *value); }
  static void Read(BodyReader& in, std::optional<T>& value) { Describer<T>::Read(in, value.emplace()); }
};

template <class T>
struct Describer<QList<T>> {
  static bool IsDefault(const QList<T>&) { return false; }

  // Writes the length, the number of written elements, then an index and a value for each: the
  // ints 0, 7, 0 give 3, 1, 1, 7.
  static void Write(QByteArray& out, const QList<T>& list) {
    Varint::Append(out, list.size());
    Varint::Append(out, std::ranges::count_if(list, IsWritten));
    for (qsizetype i = 0; i < list.size(); ++i) {
      if (!IsWritten(list[i])) continue;
      Varint::Append(out, i);
      Describer<T>::Write(out, list[i]);
    }
  }

  static void Read(BodyReader& in, QList<T>& list) {
    // Elements start at their default, and those that aren't on the wire stay so.
    list = QList<T>(in.ArrayLength());
    // The limit is one above the size, as the whole list may be written. Each index is read before
    // its value, since the argument is evaluated before the call.
    for (qsizetype left = in.NumberBelow(list.size() + 1); left > 0; --left)
      Describer<T>::Read(in, list[in.NumberBelow(list.size())]);
  }

private:
  // IsDefault is false for a data class, so its elements are normally written; one with
  // isValueType is left out when none of its fields would be written.
  static bool IsWritten(const T& element) {
    if constexpr (requires { T::isValueType; })
      return Describer<T>::WrittenCount(element) > 0;
    else
      return !Describer<T>::IsDefault(element);
  }
};

// The list must hold at least count names, parted by commas or spaces.
template <size_t count>
constexpr std::array<std::string_view, count> SplitNames(std::string_view list) {
  std::array<std::string_view, count> names;
  for (std::string_view& name : names) {
    list.remove_prefix(list.find_first_not_of(", "));
    name = list.substr(0, list.find_first_of(", "));
    list.remove_prefix(name.size());
  }
  return names;
}

// For each index on the wire, the field's place among the declared ones.
template <size_t count>
constexpr std::array<size_t, count> OrderByName(std::string_view list) {
  const auto names = SplitNames<count>(list);
  std::array<size_t, count> order = {};
  size_t place = 0;
  // A name's index is the number of names that sort before it: "Score, Id" gives the order {1, 0}.
  // Two equal names would share a slot, so names must differ.
  for (std::string_view name : names) order[std::ranges::count_if(names, [&](auto other) { return other < name; })] = place++;
  return order;
}

template <DataClass T>
struct Describer<T> {
  static bool IsDefault(const T&) { return false; }

  static int WrittenCount(const T& object) {
    int written = 0;
    EachField(object, [&]<class Field>(size_t, const Field& field) { written += !Describer<Field>::IsDefault(field); });
    return written;
  }

  // With fields "Score, Id", both int, a Score of 5 and an Id of 0 give 1, 1, 5: one field, index
  // 1, value 5.
  static void Write(QByteArray& out, const T& object) {
    Varint::Append(out, WrittenCount(object));
    EachField(object, [&]<class Field>(size_t index, const Field& field) {
      if (Describer<Field>::IsDefault(field)) return;
      Varint::Append(out, index);
      Describer<Field>::Write(out, field);
    });
  }

  // Fields that aren't on the wire keep what the constructor gave them.
  static void Read(BodyReader& in, T& object) {
    for (qsizetype left = in.NumberBelow(count + 1); left > 0; --left) {
      const size_t wanted = in.NumberBelow(count);
      // Each field has its own type, so the index is matched by visiting them all. The peer may
      // therefore send fields in any order.
      EachField(object, [&]<class Field>(size_t index, Field& field) {
        if (index == wanted) Describer<Field>::Read(in, field);
      });
    }
  }

private:
  // Fields() must give a tuple of references, in the order of fieldNames: Read fills the object
  // through them.
  static constexpr size_t count = std::tuple_size_v<decltype(std::declval<T&>().Fields())>;
  static constexpr auto order = OrderByName<count>(T::fieldNames);

  static void EachField(auto& object, [[maybe_unused]] auto visit) {
    [[maybe_unused]] const auto fields = object.Fields();
    // The comma fold visits fields by rising wire index, not in the order of declaration.
    [&]<size_t... index>(std::index_sequence<index...>) { (visit(index, std::get<order[index]>(fields)), ...); }
    (std::make_index_sequence<count>());
  }
};

}  // namespace Remoting
