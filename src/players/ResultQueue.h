#pragma once
#include <QJsonObject>
#include <functional>
#include <vector>

// Results on their way to a server. No one is lost: each is a file from the moment that it is added until the server has
// confirmed it. "CID.dat" waits, "CID.data" has arrived, "CID.datx" is damaged.
class ResultQueue {
public:
  struct GameOverEntry {
    QString Body() const { return record["jsonC2SData"].toString(); }

    QString cid;
    QJsonObject record;
    bool isUploading = false;  // until the next connection
    bool isNew = false;        // never sent, so it can't have arrived
    bool unread = false;       // until its turn comes, the record is only in the file
  };
  using Test = std::function<bool(const GameOverEntry&)>;

  explicit ResultQueue(const QString& folderName) : folder(folderName) {}
  static int getCheckSum(const QString& body, const QString& cid);

  QString FreeCid(const QString& start) const;  // start.time: no two results have the same
  void Add(const QString& cid, const QString& body, QJsonObject record);
  void SaveUnsaved();                              // those that the disk had no room for
  void LoadDatas();                                // names the files; all of them may be sent again
  void Retry(const Test& isMeant);                 // they may be sent again: there is a new connection
  const GameOverEntry* Next(const Test& isMeant);  // counts as sent from now on; none when all have been
  void Confirm(const QString& cid);
  void Forget(const QString& cid);  // somebody else has sent it
  const std::vector<GameOverEntry>& Waiting();  // reads them all

private:
  QString FileOf(const QString& cid, const char* ending = ".dat") const { return folder + ('/' + cid) + ending; }
  bool Read(GameOverEntry& result);  // false for an empty or a damaged one

  const QString folder;
  std::vector<GameOverEntry> lsDatas;
};
