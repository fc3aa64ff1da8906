#pragma once
#include <QByteArray>

// The LZF format, plain: no header, no length. Both give nothing when they fail.
class Lzf {
public:
  static QByteArray Compress(QByteArrayView bytes);  // what can't be packed grows by a few per cent
  static QByteArray Decompress(QByteArrayView packed, qsizetype mostBytes);
};
