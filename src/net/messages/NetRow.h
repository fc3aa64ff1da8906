#pragma once
#include <QMap>
#include <QString>

// The warning for each result code of a message. Without a title, or where a code's text is 0, there is none. 500 is "the
// server has a problem" where the row has no other text for it.
struct ReplyErrors {
  static ReplyErrors Standard(int title);  // the title again for 1

  void Warn(int code) const;

  int title = 0;
  QMap<int, int> texts = {};
  int otherwise = 0;   // for any other code; without it: `beforeCode`, or "try again", and the code
  int otherTitle = 0;  // where that has another one
  int beforeCode = 0;
};

// A message of the game server. Each subject keeps its rows in a header of its own, such as SessionRows.h.
struct NetRow {
  QString C2S() const { return name + "_C2S"; }
  QString S2C() const { return (replyName.isEmpty() ? name : replyName) + "_S2C"; }

  QString name;
  ReplyErrors errors = {};
  QString replyName = {};  // only where it differs
  double checkRepeatSendSeconds = 0;
  bool isBackground = false;  // the app asks or tells it by itself: one trouble of the server's is told once
};
