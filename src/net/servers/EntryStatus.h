#pragma once
#include <QStringList>

// One of the six servers that the app knows, as its last answer has shown it.
struct EntryStatus {
  QString Name() const;
  bool isMaintain() const { return !maintain_msgs.isEmpty(); }
  QString maintain_annoucement() const;  // in the user's language; empty unless it is under maintenance
  QString getSpeed() const;
  int Bars() const;  // 0 to 5
  QString Quality() const;

  QString alias;
  bool isReleaseServer = false;
  QString url = {};    // of the status probe
  QString ip = {};     // without one it is neither probed nor chosen
  int iTestSpeed = 0;  // milliseconds; 0: never measured
  int OnlinePlayerCount = 0;
  QStringList maintain_msgs = {};
  bool isProbing = false;
};
