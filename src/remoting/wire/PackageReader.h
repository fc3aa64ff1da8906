#pragma once
#include <QByteArray>
#include <deque>

namespace Remoting {

class Serializer;

// Turns a stream of frames, each a length and a body, into packages, however the stream is cut into pieces.
template <class Package>
class PackageReader {
public:
  PackageReader(const Serializer& with, int bodyLimit) : serializer(with), maxBodyBytes(bodyLimit) {}

  // Appends the packages that these bytes complete. After a bad frame it reads no more.
  void Read(const QByteArray& bytes, std::deque<Package>& packages);
  bool HasFailed() const { return hasFailed; }

private:
  qsizetype ReadFrame(QByteArrayView bytes, std::deque<Package>& packages) const;

  const Serializer& serializer;
  const quint64 maxBodyBytes;
  QByteArray unread;
  bool hasFailed = false;
};

}  // namespace Remoting
