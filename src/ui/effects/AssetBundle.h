#pragma once
#include <QFile>
#include <QHash>
#include <QJsonObject>
#include <memory>
#include <optional>
#include "engine/media/Pictures.h"

class AssetBundle;
using BundlePtr = std::shared_ptr<const AssetBundle>;

// A style in one file, data only: content/styles/README.md has the format. Opening it reads and tests its text; its files are
// read when they are asked for. It keeps its file open, so it serves whoever holds it also after a download has replaced that.
class AssetBundle {
public:
  static constexpr qsizetype headSize = 12, largestText = 1 << 20;

  static BundlePtr Open(const QString& path);                         // none unless all of it is sound
  static bool IsSound(const QByteArray& beginning, qint64 fileSize);  // the same test, for a file that is still being written
  static bool IsForeign(const QByteArray& beginning);                 // of a file that was made for another engine
  static void ForgetClips();                                          // those that a killed app has left in the cache

  QJsonValue Value(const QString& name) const { return contents.text[name]; }
  QByteArray Read(const QString& name) const;  // empty when it is missing, or larger than a picture may be

  // Each is made once, and lasts while somebody holds it. None when it is missing or damaged.
  std::shared_ptr<const HeldPicture> Picture(const QString& name) const;
  std::shared_ptr<const QFile> Clip(const QString& name) const;  // a copy in the cache, for the video player

private:
  struct Span {
    qint64 start = 0;
    qint64 length = 0;
  };
  struct Contents {
    QJsonObject text;
    QHash<QString, Span> files;
  };

  static std::optional<Contents> Parse(const QByteArray& beginning, qint64 fileSize);
  QByteArray Bytes(Span span) const;

  Contents contents;
  mutable QFile file;
  mutable QHash<QString, std::weak_ptr<const HeldPicture>> pictures;
  mutable QHash<QString, std::weak_ptr<const QFile>> clips;
};
