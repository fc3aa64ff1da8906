#include "pilot/PilotLine.h"
#include <QRegularExpression>

PilotWords::PilotWords(const QString& text) : whole(text) {
  static const QRegularExpression word(R"re((?:"[^"]*"|\S)+)re");
  for (const auto& match : word.globalMatch(text)) append(match.captured());
}

QString PilotWords::Unquoted(const QString& word) {
  return word.size() >= 2 && word.startsWith('"') && word.endsWith('"') ? word.mid(1, word.size() - 2) : word;
}

QString PilotWords::Word(int index) const {
  if (index >= size()) Pilot::Fail("a word is missing");
  return at(index);
}

double PilotWords::Number(int index) const {
  bool isNumber = false;
  const double number = Word(index).toDouble(&isNumber);
  if (!isNumber || !std::isfinite(number)) Pilot::Fail(at(index) + " is no number");
  return number;
}
