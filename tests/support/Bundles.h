/*
 * Builds bundles in memory and installs them by noting them in the app's local list. A bundle is a
 * mark, the text's length in four little-endian bytes, the JSON text, then the files' bytes
 * joined.
 */
#pragma once
#include <QJsonArray>
#include <QJsonDocument>
#include <QMap>
#include <QtEndian>
#include "engine/Files.h"
#include "shell/content/AssetBundleMGR.h"

// Bundles as content/styles packs them, for tests and benchmarks.
namespace Bundles {

inline QByteArray OfText(const QByteArray& text, const QByteArray& data = {}) {
  QByteArray length(4, 0);
  qToLittleEndian<quint32>(text.size(), length.data());
  return "DARTSB01" + length + text + data;
}

inline QByteArray Pack(const QByteArray& styleJson, const QMap<QString, QByteArray>& files = {}) {
  QJsonObject style = QJsonDocument::fromJson(styleJson).object(), table;
  QByteArray data;
  for (const auto& [name, bytes] : files.asKeyValueRange()) {
    // Offset and size, counted from the start of the data: files of 3 and 5 bytes become [0,3] and
    // [3,5]. The offset must be read before the bytes are appended.
    table[name] = QJsonArray{data.size(), bytes.size()};
    data += bytes;
  }
  style["files"] = table;
  return OfText(QJsonDocument(style).toJson(QJsonDocument::Compact), data);
}

inline QByteArray Png(QColor color, QSize size = {16, 16}) {
  QImage picture(size, QImage::Format_RGB32);
  picture.fill(color);
  return Pictures::EncodePng(picture);
}

// As if it had been downloaded.
inline void Install(const QString& fileName, const QByteArray& bytes, AssetContentType kind = AssetContentType::None) {
  UpdateList list = UpdateList::FromLocal(Files::Read(UpdateList::localName).value_or(""));
  list.Note({.name = "installed", .fileName = fileName, .version = 1, .contentType = kind});
  Files::Write(fileName, bytes);
  Files::Write(UpdateList::localName, list.ToLocal());
  // Before the app has started there is no manager to tell.
  if (AssetBundleMGR::Inst()) AssetBundleMGR::Inst()->ReInit();
}

}  // namespace Bundles
