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

protected:
  bool Request(const NetRow& row, const QJsonObject& body);  // false when there is no link
  void OnAnswered(const NetRow& row);

private:
  QStringList awaited;  // the names of the messages
};
