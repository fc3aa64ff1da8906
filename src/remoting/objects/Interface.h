#pragma once
#include "remoting/Event.h"
#include "remoting/objects/Value.h"

// A remote interface is described once, as a table of its members:
//
//   #define PLAYER_MEMBERS(PROPERTY, EVENT, METHOD) PROPERTY(int, Score) EVENT(ScoreEvent, int) METHOD(void, Hit, (int at), at)
//   REMOTE_INTERFACE(IPlayer, PLAYER_MEMBERS);
//
// That declares the class that souls derive from and clients use. A method returns nothing or a Remoting::Value, and the
// Value of a std::shared_ptr to another interface gives the caller a ghost of its own. IPlayer::Commands::Hit names a member
// for the console. The protocol's .cpp file adds REMOTE_INTERFACE_CODE (InterfaceCode.h).
#define REMOTE_INTERFACE(Name, MEMBERS)                                           \
  class Name {                                                                    \
  public:                                                                         \
    using Self = Name;                                                            \
    class Ghost;                                                                  \
    static const ::Remoting::InterfaceInfo& Info();                               \
    virtual ~Name() = default;                                                    \
    MEMBERS(REMOTE_DECLARE_PROPERTY, REMOTE_DECLARE_EVENT, REMOTE_DECLARE_METHOD) \
    struct Commands {                                                             \
      MEMBERS(REMOTE_PROPERTY_COMMAND, REMOTE_NOTHING, REMOTE_METHOD_COMMAND)     \
    };                                                                            \
  }

#define REMOTE_NOTHING(...)
#define REMOTE_DECLARE_PROPERTY(Type, Name) virtual Type Name() const = 0;
#define REMOTE_DECLARE_EVENT(Name, ...) ::Remoting::Event<__VA_ARGS__> Name;
#define REMOTE_DECLARE_METHOD(Result, Name, parameters, ...) virtual Result Name parameters = 0;
#define REMOTE_PROPERTY_COMMAND(Type, Name) static constexpr ::Remoting::MemberCommand Name{#Name, &Self::Name};
#define REMOTE_METHOD_COMMAND(Result, Name, parameters, ...) \
  static constexpr ::Remoting::MemberCommand Name{#Name " [" #__VA_ARGS__ "]", &Self::Name};

namespace Remoting {

struct InterfaceInfo;

// A method or a property, with the text that registers it as a console command.
template <class Pointer>
struct MemberCommand {
  const char* text;
  Pointer member;
};
template <class Pointer>
MemberCommand(const char*, Pointer) -> MemberCommand<Pointer>;

}  // namespace Remoting
