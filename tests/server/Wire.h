#pragma once
#include <QHostAddress>
#include <QJsonObject>
#include <optional>

// The game server's side of the wire. It shares nothing with the app's, so that a mistake in one doesn't hide in the other.
namespace Rig {

constexpr quint16 gamePort = 9091, statusPort = 9080, relayPort = 21134;
inline const QHostAddress peerHost("127.0.0.2");  // the tests' other phones send from here

struct Message {
  QString name;  // as on the wire: "login_C2S"
  QJsonObject body;

  QByteArray Frame() const;
  QString Line() const;  // login_C2S {"email":…}
};

class FrameReader {
public:
  void Add(const QByteArray& bytes) { buffer += bytes; }
  std::optional<Message> Next();  // a body that is no envelope gives a message without a name
  bool IsBroken() const;          // the next length is one that no frame has

private:
  QByteArray buffer;
};

qint64 Number(const QJsonValue& value);  // a number, or digits
QString Text(const QJsonValue& value);   // a text, or a whole number as digits
inline QString Hex(const QByteArray& bytes) { return bytes.toHex().toUpper(); }
inline QByteArray Bytes(const QJsonValue& hex) { return QByteArray::fromHex(hex.toString().toLatin1()); }
QJsonObject Picked(const QJsonObject& from, const QStringList& names);
QJsonObject Joined(QJsonObject base, const QJsonObject& more);

QByteArray UsualScramblerKey();
QString Scrambled(const QString& password, const QByteArray& key);
std::optional<QString> Unscrambled(const QString& hex, const QByteArray& key);

}  // namespace Rig
