#pragma once
#include <QHash>
#include <QJsonObject>
#include <functional>
#include <optional>

// Cuts the server's bytes into frames, and hands the body of each to the handler of its method.
class FrameReader {
public:
  using OnRPCEvent = std::function<void(const QJsonObject& body)>;
  enum class Outcome { NeedsBytes, HasMore, Broken };

  static constexpr qint32 BufferSize = 4'194'304;

  bool RegRPCEvent(const QString& methodName, OnRPCEvent handler);  // false if the name is taken
  void Add(const QByteArray& bytes);
  bool HasFrame() const;
  void Reset();  // for a new connection; a handler may call it

  // One frame of the app's worth: in the order of arrival, and no method twice.
  Outcome HandOver();

private:
  struct Envelope {
    QString methodName;
    QJsonObject paramObject;
  };

  std::optional<qint32> DataLen() const;  // as the next frame announces it
  std::optional<Envelope> Open(const QByteArray& body);

  QHash<QString, OnRPCEvent> lsRPCEvent;
  QByteArray buffer;
  qsizetype offset = 0;
  std::optional<Envelope> next;
  int count = 0;
};
