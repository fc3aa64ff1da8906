#pragma once
#include "board/input/DartTaker.h"
#include "board/input/Location.h"
#include "board/link/RunningGame.h"
#include "engine/Script.h"

class MessageRequest;
namespace Remoting {
class Command;
}

// Takes the darts and keys of board, key-pad and screen to whichever player on this phone is throwing. It stands in the scene
// of a party game, and holds the archers, changers and controllers of all clients.
class PartyInput : public Script, public DartTaker, public RunningGame {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyInput);
  STATE(PartyInput, bool, canThrow);    // an archer is held
  STATE(PartyInput, bool, canChange);   // a changer: his darts are thrown
  STATE(PartyInput, bool, hasControl);  // a controller: it is the turn of somebody on this phone

public:
  PartyInput();
  ~PartyInput() override;

  // Each is false when nobody holds what it needs. The engine in the app has sent its events when they return.
  bool Hit(LOCATION location);
  Q_INVOKABLE bool PressNext();  // the darts that are left are misses; after them it is ChangePPl
  Q_INVOKABLE bool ChangePPl();
  Q_INVOKABLE bool BackDarts();
  Q_INVOKABLE bool BounceOut();

  bool IsGameRunning() const override;  // until the placings are there
  bool TakesKeypadCodes() const override { return IsGameRunning(); }
  bool DoHit(const QString& keyCode) override;

protected:
  void Wake() override;

private:
  struct Hands;

  template <class Adsorber, class... Arguments>
  bool Call(Adsorber Hands::*which, Arguments... arguments);
  void OnArcher(bool isHeld);
  void ShowUnknownKey(const QString& keyCode);

  std::vector<std::unique_ptr<Hands>> hands;
  std::shared_ptr<Remoting::Command> command;
  std::shared_ptr<MessageRequest> unknownKeyBox;
};
