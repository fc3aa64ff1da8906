#pragma once
#include <QThread>
#include <QUrl>
#include <atomic>
#include "engine/Clock.h"
#include "engine/Steps.h"

// Fetches one file of a content server. Network and disk are served on a thread of its own, so that a game loses no frame.
// It starts when it is made, and is given up when it is destroyed.
class ContentRequest {
public:
  // The file is replaced only by a whole new one.
  struct Target {
    QString path;
    bool isBundle = false;
    bool keepsBackup = false;  // the one that is replaced stays as ".bak"
    QByteArray sha256;         // in hex; empty: any
    bool isPicture = false;
  };

  static QUrl Address(const QString& root, const QString& fileName);
  static QUrl AntiCacheURL(QUrl url);

  ContentRequest(const QUrl& url, Target target);
  explicit ContentRequest(const QUrl& list) : ContentRequest(list, Target()) {}  // kept in memory
  ~ContentRequest();

  Steps Done();  // to wait for

  qint64 Received() const { return received; }
  qint64 Announced() const { return announced; }  // 0: the server doesn't say

  // Once it is done.
  const QString& Error() const { return error; }  // empty: all went well
  const QByteArray& Body() const { return body; }

private:
  class Transfer;

  const QUrl url;
  const Target target;
  const qint64 limit;
  std::atomic<qint64> received = 0, announced = 0;
  std::atomic<bool> isDone = false;
  QString error;
  QByteArray body;  // of a bundle or a film, only its beginning
  RealTimeHold hold;
  std::unique_ptr<QThread> thread;
};
