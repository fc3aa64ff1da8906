#pragma once
#include <QMap>
#include <QString>

// A text by its id in the table, or one that is the same in every language.
struct Wording {
  Wording(int textId = 0) : id(textId) {}
  Wording(const char* text) : literal(text) {}
  QString Text() const;
  explicit operator bool() const { return id != 0 || literal; }

  int id = 0;
  const char* literal = nullptr;
};

// The warning for each result code of a message. Without a title, or where a code's text is {}, there is none. 500 is "the
// server has a problem" where the row has no other text for it.
struct ReplyErrors {
  static ReplyErrors Standard(int title);  // the title again for 1
  static ReplyErrors Simple(const char* title = "Error", const char* codeOne = " ??? !!!");

  void Warn(int code) const;

  Wording title = {};
  QMap<int, Wording> texts = {};
  // For any other code, which "{0}" stands for. Without it: `beforeCode`, or "try again", and the code.
  Wording otherwise = {};
  Wording otherTitle = {};  // where that has another one
  Wording beforeCode = {};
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
