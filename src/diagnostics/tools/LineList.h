#pragma once
#include <QtQml/qqml.h>
#include <QStringListModel>

// Lines of text, the newest first. One more costs its view one row, however many there are.
class LineList : public QStringListModel {
  Q_OBJECT
  QML_ANONYMOUS

public:
  void Add(const QString& line) {
    insertRow(0);
    setData(index(0), line);
    if (rowCount() > linesKept) removeRow(linesKept);
  }
  void Clear() { setStringList({}); }

private:
  static constexpr int linesKept = 5000;
};
