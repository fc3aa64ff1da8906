#pragma once
#include "engine/Script.h"
#include "game/framework/records/GameRecord.h"
#include "net/results/GameOverMessage.h"

// No result is lost: each is written to a file in "GameOver" when its game ends, and sent until the server has confirmed it.
// "CID.dat" waits, "CID.data" has arrived, "CID.datx" is damaged.
class GameOverMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameOverMGR);

public:
  static int getCheckSum(const QString& jsonC2SData, const QString& cid);

  void Report(GameOverKind kind);  // of what has just been ranked; nothing on a phone without a server
  QString AddData(qint64 ownerUid, const QString& gameServerIP, QJsonObject request);  // gives its cid

protected:
  void Wake() override;

private:
  struct GameOverEntry {
    QString cid;
    QJsonObject record;
    bool isUploading = false;  // until the next connection
  };

  QString FreeCid(qint64 ownerUid) const;
  void LoadDatas();
  void LoadData(const QString& cid);
  void UploadOne();
  void OnUploaded(const QJsonObject& reply);
  void SaveAsUploaded(const QString& cid);
  void TakeCoins(const QJsonObject& reply);

  std::vector<GameOverEntry> lsDatas;
  QStringList newestCids;  // a match's last leg has two: its own, and that of the match as it stands
  Records newestRecords;  // only their ranking can still be on the screen
};
