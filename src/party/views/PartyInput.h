#pragma once
#include "board/input/Location.h"
#include "engine/Script.h"

namespace Remoting {
class Command;
}

// Makes the calls for whichever player on this phone is throwing. It stands in the scene of a party game, and holds the archers,
// changers and controllers of all clients. Keys and buttons come through PartyGame, which knows when they count.
class PartyInput : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyInput);
  STATE(PartyInput, bool, canThrow);   // an archer is held
  STATE(PartyInput, bool, canChange);  // a changer: his darts are thrown

public:
  PartyInput();
  ~PartyInput() override;

  // Each is false when nobody holds what it needs. The engine in the app has sent its events when they return.
  bool Hit(LOCATION location);
  bool PressNext();  // the darts that are left are misses; after them it is ChangePPl
  bool ChangePPl();
  bool BackDarts();
  bool BounceOut();

protected:
  void Wake() override;

private:
  struct Hands;

  template <class Adsorber, class... Arguments>
  bool Call(Adsorber Hands::*which, Arguments... arguments);
  void OnArcher(bool isHeld);

  std::vector<std::unique_ptr<Hands>> hands;
  std::shared_ptr<Remoting::Command> command;
};
