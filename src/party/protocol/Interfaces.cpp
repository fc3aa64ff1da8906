/*
 * Expands REMOTE_INTERFACE_CODE over the interfaces that PARTY_INTERFACES lists.
 */
#include "party/protocol/Interfaces.h"
#include "remoting/objects/InterfaceCode.h"

namespace Data {

PARTY_INTERFACES(REMOTE_INTERFACE_CODE)

}  // namespace Data
