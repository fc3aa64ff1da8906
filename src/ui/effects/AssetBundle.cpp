/*
 * Reads a bundle: a signature, the length of a JSON text, the text, and then the bytes of the
 * files that its table lists. Open checks the head, text and table before anybody gets a bundle;
 * Read, Picture and Clip then fetch single files by their spans. Pictures and clips are remembered
 * by weak pointers, so their holders decide how long they last.
 */
#include "ui/effects/AssetBundle.h"
#include <QDir>
#include <QJsonArray>
#include <QJsonDocument>
#include <QTemporaryFile>
#include <QtEndian>
#include <algorithm>
#include "engine/Files.h"
#include "ui/effects/LayerFormat.h"

namespace {

constexpr QByteArrayView signature = "DARTSB01";
constexpr auto clipFolder = "cache/clips";
constexpr qint64 clipPiece = 1 << 20;

std::optional<qsizetype> TextLength(const QByteArray& head) {
  if (head.size() < AssetBundle::headSize || !head.startsWith(signature)) return {};
  const quint32 length = qFromLittleEndian<quint32>(head.constData() + signature.size());
  // The limit also keeps Open from reading a huge text on the word of a damaged head.
  return length <= AssetBundle::largestText ? std::optional<qsizetype>(length) : std::nullopt;
}

}  // namespace

std::optional<AssetBundle::Contents> AssetBundle::Parse(const QByteArray& beginning, qint64 fileSize) {
  const std::optional<qsizetype> length = TextLength(beginning);
  if (!length || beginning.size() < headSize + *length) return {};
  Contents read{QJsonDocument::fromJson(beginning.mid(headSize, *length)).object()};
  // Taken out, so the table is neither tested as part of the style nor found by Value(). Broken
  // JSON gives an empty object and fails here too.
  const QJsonValue table = read.text.take("files");
  if (!table.isObject() || !LayerFormat::IsSound(read.text)) return {};

  // Offsets count from the end of the text. With 100 bytes of text in a file of 200, `first` is
  // 112 and `room` 88: [80, 8] just fits, [80, 9] doesn't.
  const qint64 first = headSize + *length, room = fileSize - first;
  const QJsonObject files = table.toObject();
  for (auto entry = files.begin(); entry != files.end(); ++entry) {
    const QJsonArray pair = entry->toArray();
    if (pair.size() != 2) return {};
    const qint64 offset = pair[0].toInteger(-1), size = pair[1].toInteger(-1);
    // Subtracting, where offset + size could overflow.
    if (offset < 0 || size < 0 || offset > room || size > room - offset) return {};
    read.files[entry.key()] = {first + offset, size};
  }
  return read;
}

bool AssetBundle::IsSound(const QByteArray& beginning, qint64 fileSize) { return Parse(beginning, fileSize).has_value(); }

// Without a null byte it is a text: some server's trouble, in place of the file.
bool AssetBundle::IsForeign(const QByteArray& beginning) {
  return beginning.size() >= headSize && !beginning.startsWith(signature) && beginning.contains('\0');
}

BundlePtr AssetBundle::Open(const QString& path) {
  auto bundle = std::make_shared<AssetBundle>();
  QFile& file = bundle->file;
  file.setFileName(path);
  if (path.isEmpty() || !file.open(QFile::ReadOnly)) return {};
  QByteArray beginning = file.read(headSize);
  // Without a valid head this adds nothing, and Parse refuses the rest.
  beginning += file.read(TextLength(beginning).value_or(0));
  std::optional<Contents> read = Parse(beginning, file.size());
  if (!read) return {};
  bundle->contents = std::move(*read);
  return bundle;
}

// Moves the position of the one open file, so these calls must not overlap between threads.
QByteArray AssetBundle::Bytes(Span span) const { return file.seek(span.start) ? file.read(span.length) : QByteArray(); }

QByteArray AssetBundle::Read(const QString& name) const {
  const Span span = contents.files.value(name);
  return span.length <= PictureLimits().bytes ? Bytes(span) : QByteArray();
}

std::shared_ptr<const HeldPicture> AssetBundle::Picture(const QString& name) const {
  if (!contents.files.contains(name)) return {};
  // An entry whose picture is gone gives null here and is replaced below.
  if (auto held = pictures.value(name).lock()) return held;
  const QImage image = Pictures::Decode(Read(name));
  if (image.isNull()) return {};
  auto picture = std::make_shared<const HeldPicture>(image);
  pictures[name] = picture;
  return picture;
}

std::shared_ptr<const QFile> AssetBundle::Clip(const QString& name) const {
  if (auto held = clips.value(name).lock()) return held;
  // A missing name gives an empty span, too short for the test below.
  const Span span = contents.files.value(name);
  // Only MP4: a decoder would also take a play list, and follow the addresses in it.
  if (span.length < 8 || Bytes({span.start + 4, 4}) != "ftyp") return {};

  QDir().mkpath(Files::Path(clipFolder));
  // The temporary file deletes itself with its last holder, and its random name keeps clips of
  // different bundles apart.
  auto copy = std::make_shared<QTemporaryFile>(Files::Path(clipFolder) + "/XXXXXX.mp4");
  bool isWhole = copy->open();
  for (qint64 done = 0; isWhole && done < span.length; done += clipPiece) {
    const qint64 size = std::min(clipPiece, span.length - done);
    // A short read writes less than `size` and so ends the copy as a failure.
    isWhole = copy->write(Bytes({span.start + done, size})) == size;
  }
  // Flushed, because the player opens the copy by its path and wouldn't see what is still
  // buffered.
  if (!isWhole || !copy->flush()) {
    qWarning().noquote() << "The clip" << name << "can't be copied to the cache:" << copy->errorString();
    return {};
  }
  clips[name] = copy;
  return copy;
}

// Removes the whole folder, whoever uses it, so it belongs before the first Clip, which makes the
// folder again.
void AssetBundle::ForgetClips() { QDir(Files::Path(clipFolder)).removeRecursively(); }
