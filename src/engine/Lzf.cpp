#include "engine/Lzf.h"
extern "C" {
#include <liblzf/lzf.h>
}

static QByteArray Through(decltype(lzf_compress) code, QByteArrayView bytes, qsizetype room) {
  if (bytes.isEmpty()) return {};  // the library reads a byte before it looks at the length
  QByteArray result(room, Qt::Uninitialized);
  return result.first(code(bytes.data(), unsigned(bytes.size()), result.data(), unsigned(room)));
}

QByteArray Lzf::Compress(QByteArrayView bytes) { return Through(lzf_compress, bytes, bytes.size() + bytes.size() / 16 + 16); }

// Whether the library looks for the end of its input depends on how it was built, so runs and references are measured first.
static bool IsWhole(QByteArrayView packed) {
  qsizetype at = 0;
  while (at < packed.size()) {
    const quint8 control = packed[at];
    at += control < 0x20 ? control + 2 : control < 0xE0 ? 2 : 3;
  }
  return at == packed.size();
}

QByteArray Lzf::Decompress(QByteArrayView packed, qsizetype mostBytes) {
  return IsWhole(packed) ? Through(lzf_decompress, packed, mostBytes) : QByteArray();
}
