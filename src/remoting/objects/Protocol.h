#pragma once
#include "remoting/objects/MemberMap.h"
#include "remoting/wire/Serializer.h"

namespace Remoting {

struct Protocol {
  // The two ends of a connection must agree on these.
  Serializer serializer;
  MemberMap members;
  QByteArray verificationCode;

  int maxBodyBytes = 16 << 20;  // a peer with longer frames loses its link
};

using ProtocolPtr = std::shared_ptr<const Protocol>;

}  // namespace Remoting
