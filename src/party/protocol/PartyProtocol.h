#pragma once
#include <memory>

namespace Remoting {
struct Protocol;
}

namespace Data {

// What the app speaks with the party engine and with the game, login and stream services.
std::shared_ptr<const Remoting::Protocol> PartyProtocol();

}  // namespace Data
