#pragma once
#include "pilot/PilotLine.h"
#include "server/GameServer.h"

// The pilot's own game server, as "ali" and "azure". It outlives restarts of the app; a phone with another data folder gets a
// new one.
class PilotServer {
public:
  static Rig::GameServer& Get();  // closed until `server on`
  static bool IsInUse();          // the app has been given its addresses, whether it runs now or not
  static bool HasInFlight();
  static void Settle();  // frames go by until the server has nothing in flight, and the app has had what it sent

  static void SwitchOn();

  // For its lines.
  static QJsonObject Body(const PilotWords& words);  // the JSON object that ends the line
  static QByteArray Jpeg(const QString& file);       // a picture as a phone would send it
  static QString LastCode();                         // sent by mail or SMS
};
