#include "server/Wire.h"
#include <QJsonDocument>
#include <QtEndian>
#include <numeric>

namespace Rig {

constexpr qsizetype lengthSize = 4;
constexpr quint32 longestBody = 4 << 20;

static QByteArray Json(const QJsonObject& object) { return QJsonDocument(object).toJson(QJsonDocument::Compact); }

QByteArray Message::Frame() const {
  const QByteArray envelope = Json({{"methodName", name}, {"paramObject", body}});
  QByteArray length(lengthSize, 0);
  qToBigEndian<quint32>(envelope.size(), length.data());
  return length + envelope;
}

QString Message::Line() const { return name + ' ' + Json(body); }

bool FrameReader::IsBroken() const { return buffer.size() >= lengthSize && qFromBigEndian<quint32>(buffer.data()) > longestBody; }

std::optional<Message> FrameReader::Next() {
  if (buffer.size() < lengthSize || IsBroken()) return {};
  const qsizetype length = qFromBigEndian<quint32>(buffer.constData());
  if (buffer.size() < lengthSize + length) return {};
  const QJsonObject envelope = QJsonDocument::fromJson(buffer.mid(lengthSize, length)).object();
  buffer.remove(0, lengthSize + length);
  return Message{envelope["methodName"].toString(), envelope["paramObject"].toObject()};
}

qint64 Number(const QJsonValue& value) { return value.isString() ? value.toString().toLongLong() : value.toInteger(); }

QString Text(const QJsonValue& value) { return value.isDouble() ? QString::number(value.toInteger()) : value.toString(); }

QJsonObject Picked(const QJsonObject& from, const QStringList& names) {
  QJsonObject picked;
  for (const QString& name : names)
    if (from.contains(name)) picked[name] = from[name];
  return picked;
}

QJsonObject Joined(QJsonObject base, const QJsonObject& more) {
  for (auto member = more.begin(); member != more.end(); ++member) base[member.key()] = member.value();
  return base;
}

QByteArray UsualScramblerKey() { return QByteArray::fromHex("000102030405060708090A0B0C0D0E0F"); }

static int CheckSum(const QByteArray& bytes) {
  return std::accumulate(bytes.begin(), bytes.end(), 0, [](int sum, quint8 byte) { return (sum + byte) % 100; });
}

static QByteArray Shifted(QByteArray bytes, const QByteArray& key, int start, int direction) {
  for (qsizetype i = 0; i < bytes.size(); ++i) bytes[i] = char(bytes[i] + direction * key[(start + i) % key.size()]);
  return bytes;
}

QString Scrambled(const QString& password, const QByteArray& key) {
  const int sum = CheckSum(password.toUtf8());
  return (Shifted(password.toUtf8(), key, sum, 1) + char(sum)).toHex().toUpper();
}

std::optional<QString> Unscrambled(const QString& hex, const QByteArray& key) {
  const QByteArray bytes = QByteArray::fromHex(hex.toLatin1());
  if (bytes.isEmpty() || bytes.toHex().toUpper() != hex) return {};
  const int sum = quint8(bytes.back());
  const QByteArray clear = Shifted(bytes.chopped(1), key, sum, -1);
  if (CheckSum(clear) != sum) return {};
  return QString::fromUtf8(clear);
}

}  // namespace Rig
