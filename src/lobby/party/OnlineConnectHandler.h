#pragma once
#include "engine/Script.h"

// The screen between the online pick and the party lobby. The host scene's client does the connecting.
class OnlineConnectHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(OnlineConnectHandler, QString, gameName);
  STATE(OnlineConnectHandler, QVariantList, players);  // this phone's one, as PartySeats::Shown gives him
  STATE(OnlineConnectHandler, QString, status);        // of the client, for developers
  STATE(OnlineConnectHandler, bool, isOverdue);        // it goes on trying

public:
  Q_INVOKABLE void Cancel();

protected:
  void Wake() override;
  void Start() override;

private:
  Steps LeadOn();
};
