/*
 * Keeps the link's lines as UTF-8, a newline after each, and drops the oldest while their sum
 * exceeds the limit. A single line above the limit therefore empties the log.
 */
#include "board/link/BluetoothLog.h"

constexpr qsizetype mostBytes = 64 * 1024;

void BluetoothLog::Add(const QString& line) {
  BluetoothLog* log = Inst();
  if (!log) return;
  log->lines.push_back(line.toUtf8() + '\n');
  log->bytes += log->lines.back().size();
  while (log->bytes > mostBytes) {
    log->bytes -= log->lines.front().size();
    log->lines.pop_front();
  }
}

QString BluetoothLog::BluetoothLowEnergyRecord() {
  QByteArray text;
  if (Inst())
    for (const QByteArray& line : Inst()->lines) text += line;
  return QString::fromUtf8(text);
}
