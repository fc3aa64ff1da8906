#include "remoting/objects/Ghost.h"
#include <array>
#include "engine/Random.h"

namespace Remoting {

QUuid NewId() {
  std::array<quint16, 8> words;
  for (quint16& word : words) word = quint16(Random::Below(0x10000));
  return QUuid::fromRfc4122(QByteArrayView(reinterpret_cast<const char*>(words.data()), sizeof words));
}

}  // namespace Remoting
