#pragma once
#include <deque>
#include "remoting/wire/Serializer.h"

namespace Remoting {

// Turns a batch of packages into the frames of one write.
template <class Package>
class PackageWriter {
public:
  explicit PackageWriter(const Serializer& with) : serializer(with) {}

  QByteArray Frames(const std::deque<Package>& packages) const {
    QByteArray frames;
    for (const Package& package : packages) Describer<QByteArray>::Write(frames, serializer.Serialize(package));
    return frames;
  }

private:
  const Serializer& serializer;
};

}  // namespace Remoting
