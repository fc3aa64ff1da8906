/*
 * Writes and reads the types that have a layout of their own, beside the templates in
 * Describers.h. Fixed-size numbers go as raw little-endian bytes whatever the machine, lengths as
 * varints. Each Read must take just as many bytes as its Write put there, since nothing on the
 * wire marks where a value ends. BodyReader throws when the bytes run out.
 */
#include "remoting/wire/Describers.h"
#include <QtEndian>

namespace Remoting {
namespace {

template <class T>
void WriteRaw(QByteArray& out, T value) {
  char bytes[sizeof(T)];
  qToLittleEndian(value, bytes);
  out.append(bytes, sizeof(T));
}

template <class T>
T ReadRaw(BodyReader& in) {
  return qFromLittleEndian<T>(in.Bytes(sizeof(T)).data());
}

// The length stands twice, first in bytes, then in UTF-16 units: "Hi" gives 4, 2 and the hex bytes
// 48 00 69 00.
void WriteCharacters(QByteArray& out, QStringView text) {
  Varint::Append(out, 2 * text.size());
  Varint::Append(out, text.size());
  for (const QChar unit : text) WriteRaw<quint16>(out, unit.unicode());
}

}  // namespace

void Describer<bool>::Write(QByteArray& out, const bool& value) { Varint::Append(out, value); }

// Any number but 0 counts as true.
void Describer<bool>::Read(BodyReader& in, bool& value) { value = in.Number() != 0; }

void Describer<quint8>::Write(QByteArray& out, const quint8& value) { WriteRaw(out, value); }

void Describer<quint8>::Read(BodyReader& in, quint8& value) { value = ReadRaw<quint8>(in); }

// Of a lone character the protocol carries only the low byte.
void Describer<char16_t>::Write(QByteArray& out, const char16_t& value) { WriteRaw(out, quint8(value)); }

void Describer<char16_t>::Read(BodyReader& in, char16_t& value) { value = ReadRaw<quint8>(in); }

void Describer<float>::Write(QByteArray& out, const float& value) { WriteRaw(out, value); }

void Describer<float>::Read(BodyReader& in, float& value) { value = ReadRaw<float>(in); }

void Describer<double>::Write(QByteArray& out, const double& value) { WriteRaw(out, value); }

void Describer<double>::Read(BodyReader& in, double& value) { value = ReadRaw<double>(in); }

// The first three parts are numbers and go little-endian; the last eight bytes go as they stand.
void Describer<QUuid>::Write(QByteArray& out, const QUuid& value) {
  WriteRaw(out, value.data1);
  WriteRaw(out, value.data2);
  WriteRaw(out, value.data3);
  out.append(QByteArrayView(value.data4, sizeof value.data4));
}

void Describer<QUuid>::Read(BodyReader& in, QUuid& value) {
  value.data1 = ReadRaw<quint32>(in);
  value.data2 = ReadRaw<quint16>(in);
  value.data3 = ReadRaw<quint16>(in);
  std::ranges::copy(in.Bytes(sizeof value.data4), value.data4);
}

void Describer<QByteArray>::Write(QByteArray& out, const QByteArray& value) {
  Varint::Append(out, value.size());
  out.append(value);
}

// The copy is needed, because Bytes gives only a view into the body.
void Describer<QByteArray>::Read(BodyReader& in, QByteArray& value) { value = in.Bytes(in.Number()).toByteArray(); }

void Describer<QString>::Write(QByteArray& out, const QString& value) { WriteCharacters(out, value); }

void Describer<QString>::Read(BodyReader& in, QString& value) {
  const quint64 byteLength = in.Number();
  const quint64 count = in.Number();
  // Halving the one length, rather than doubling the other, can't overflow. The test for odd
  // lengths is needed because 5 / 2 gives 2 as well.
  if (byteLength % 2 != 0 || byteLength / 2 != count) throw DeserializeException("The two lengths of a text disagree.");
  // Taken before the text is allocated, so that a length beyond the body throws first.
  const QByteArrayView bytes = in.Bytes(byteLength);
  value = QString(qsizetype(count), Qt::Uninitialized);
  if (count > 0) qFromLittleEndian<quint16>(bytes.data(), value.size(), value.data());
}

void Describer<std::u16string>::Write(QByteArray& out, const std::u16string& value) { WriteCharacters(out, value); }

// Goes through QString to share its checks of the lengths.
void Describer<std::u16string>::Read(BodyReader& in, std::u16string& value) {
  QString text;
  Describer<QString>::Read(in, text);
  value = text.toStdU16String();
}

}  // namespace Remoting
