#pragma once
#include <QString>

// The phone's memory figures, in kB. One that can't be read keeps its earlier value.
struct RamInfo {
  void Update(const QString& dataPath = "/proc/meminfo");

  QString all;  // the file, as far as it was read
  int memtotal = 0;
  int active = 0;
};
