#include "account/PrivateDataTool.h"
#include <numeric>
#include "shell/Deployment.h"

namespace {
constexpr int keyBytes = 16;
constexpr auto defaultKey = "000102030405060708090A0B0C0D0E0F";

QByteArray Key() {
  const QByteArray key = QByteArray::fromHex(Deployment::Text("scramblerKey", defaultKey).toLatin1());
  if (key.size() == keyBytes) return key;
  qWarning("The setting scramblerKey doesn't have 32 hex digits");
  return QByteArray::fromHex(defaultKey);
}
}  // namespace

QString PrivateDataTool::Encode(const QString& text) {
  const QByteArray key = Key();
  QByteArray bytes = text.toUtf8();
  const int sum = std::accumulate(bytes.begin(), bytes.end(), 0, [](int soFar, uchar byte) { return (soFar + byte) % 100; });
  for (int i = 0; i < bytes.size(); ++i) bytes[i] = char(bytes[i] + key[(sum + i) % keyBytes]);
  return QString::fromLatin1(bytes.append(char(sum)).toHex().toUpper());
}
