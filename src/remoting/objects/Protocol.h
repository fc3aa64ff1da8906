#pragma once
#include "remoting/objects/MemberMap.h"
#include "remoting/wire/Serializer.h"

namespace Remoting {

// All that the two ends of a connection must agree on.
struct Protocol {
  Serializer serializer;
  MemberMap members;
  QByteArray verificationCode;
};

using ProtocolPtr = std::shared_ptr<const Protocol>;

}  // namespace Remoting
