#pragma once
#include "diagnostics/tools/LineList.h"
#include "diagnostics/tools/Tool.h"

// Reads checkout charts from the folder "Suggest" of the data folder, and shows their lines. No game uses them.
class SuggestData : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(SuggestDataScript)
  Q_PROPERTY(LineList* test READ Test CONSTANT)

public:
  struct Row {
    struct Hit {
      int area = 0;  // 3 for a triple, 2 for a double, else 0
      int number = 0;
    };

    QString ToString() const;

    int score = 0;
    std::array<Hit, 3> hits;
  };

  LineList* Test() { return &test; }

  std::map<QString, QList<Row>> lsData;  // by the chart's key, such as "open_out_25_50_3"

private:
  void ListControls() override;
  void Load(const QString& family, int darts);

  LineList test;
};
