#pragma once
#include <QStringList>

namespace Remoting {

// The lines typed last. A step beyond either end gives an empty text, and doesn't move.
class Doskey {
public:
  explicit Doskey(int lineCount) : capacity(lineCount) {}

  void Record(const QString& line) {
    lines.append(line);
    if (lines.size() > capacity) lines.removeFirst();
    current = lines.size();
  }
  QString GetPrev() { return current > 0 ? lines[--current] : QString(); }
  QString GetNext() { return current + 1 < lines.size() ? lines[++current] : QString(); }

private:
  int capacity;
  QStringList lines;
  qsizetype current = 0;
};

}  // namespace Remoting
