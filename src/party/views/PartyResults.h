#pragma once
#include "engine/Script.h"
#include "players/ResultQueue.h"

class LocalPlayerInfomation;
namespace Data {
class IProfileHandler;
}

// Takes the result of a party game to the accounts of this phone's players, each to his own, until the login service has
// confirmed it.
class PartyResults : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyResults);

public:
  void Keep();                                                 // of the running party, once: it has its placings, or was left
  QStringList Unconfirmed() const { return newest.values(); }  // whose result of that game is still on its way

protected:
  void Wake() override;

private:
  void SendWaiting(LocalPlayerInfomation& account);
  void ConfirmArrived(const LocalPlayerInfomation& account);
  void Confirm(const QString& cid);

  ResultQueue queue{"PartyResults"};
  QMap<QString, QString> newest;                             // nicknames by cid
  QMap<int, std::weak_ptr<Data::IProfileHandler>> services;  // by slot: those that results were sent to
};
