#pragma once
#include <QJsonObject>
#include "engine/Script.h"

struct NetRow;

// Sends what the user waits for, and tells him when there is no link or no answer.
class AwaitedAnswers : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(AwaitedAnswers, bool, isAwaitingAnswer);

public:
  static constexpr double answerSeconds = 10;  // as long as anybody waits for an answer
  static void WarnNoConnection();
  static void WarnNotSignedIn();  // of no connection, or of what else is the reason

protected:
  bool Request(const NetRow& row, const QJsonObject& body);  // of a user who is signed in; false when he isn't
  void RequestUnsigned(const NetRow& row, const QJsonObject& body);  // the link has been looked at
  bool OnAnswered(const NetRow& row);                                // false when nobody waits for it any more
  virtual void OnNoAnswer();

  // An answer names no request. So other data than those that had none go over a new link, where it can't come any more.
  void SendOnNewLink(bool isSignInNeeded, std::function<void()> send);

private:
  Steps WaitForNewLink(bool isSignInNeeded, std::function<void()> send);

  QStringList awaited;  // the names of the messages
};
