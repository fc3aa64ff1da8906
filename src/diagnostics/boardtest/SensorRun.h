#pragma once
#include <QSet>
#include "board/input/KeyMap.h"

// One run of the board test: which reports are right, and what they add up to. A code is a key's area and value: "D20".
struct SensorRun {
  enum Mode { Random, Order, PCBA };
  enum class Verdict { Wrong, Right, Counted };

  static QString CodeOf(const KeyMap& key) { return key.area + key.value; }
  static const QStringList& OnOrderData();
  static const QStringList& OnPCBAData();

  Verdict Take(const KeyMap& key);
  int CompletionScore() const;
  bool IsComplete() const { return DartNumber >= CompletionScore(); }

  Mode TestMode = Order;
  int DartNumber = 0;
  int FractionN = 0;
  QSet<QString> passed;

private:
  Verdict Judge(const KeyMap& key) const;
};
