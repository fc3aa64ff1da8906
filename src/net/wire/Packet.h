#pragma once
#include <QJsonObject>

enum class PacketType { HeaderAndData, Data, Len4BAndData };

// Labels only: no body is ever enciphered.
enum class PacketControl : quint8 { NONE, DES_ECB, DES2_ECB, DES3_ECB, DES_CBC, DES2_CBC, DES3_CBC };

// One frame on its way to the game server.
struct Packet {
  Packet(const QString& methodName, const QJsonObject& params);
  Packet(quint16 msgID, const QByteArray& data, PacketControl control = PacketControl::NONE, int keyIndex = 0);

  quint32 packetLen() const;  // kept to 16 bits
  QByteArray FullData() const;
  QByteArray Len4BData() const;
  QByteArray Framed(PacketType type) const;

  static QString Loggable(const QByteArray& json);  // cut short, and without passwords, tokens and codes

  quint8 dataType = 0;
  quint8 dataControl = 0;
  QByteArray bsData;
  QString functionName;
};
