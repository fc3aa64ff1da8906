#pragma once
#include "engine/Script.h"
#include "game/framework/records/GameRecord.h"
#include "net/results/GameOverMessage.h"
#include "players/ResultQueue.h"

// Reports each result to the game server, until that has confirmed it.
class GameOverMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameOverMGR);

public:
  void Report(GameOverKind kind);  // of what has just been ranked; nothing on a phone without a server

  void KeepSeries();  // what is ranked now is sent only if the app ends before the next report
  void TakeBack();    // what was reported of that; it hasn't been sent yet

  // An online game's owner reports it. A guest keeps it too, and sends his unless he learns within a minute that the owner's
  // phone has its own.
  void ReportUnlessOwnerDoes();
  void OwnerReports();
  void OwnerIsGone() { heldCid.clear(); }

  QString AddData(qint64 ownerUid, const QString& gameServerIP, QJsonObject request);  // gives its cid

protected:
  void Wake() override;

private:
  QString AddRanked(GameOverKind kind);
  void ForgetSeries();
  void UploadOne();
  void OnUploaded(const QJsonObject& reply);
  void TakeCoins(const QJsonObject& reply);

  ResultQueue queue{"GameOver"};
  QString heldCid;
  QString seriesCid;
  QStringList newestCids;  // a match's last leg has two: its own, and that of the match as it stands
  Records newestRecords;   // only their ranking can still be on the screen
};
