/*
 * Reads the server's list and the phone's own into rows, writes the latter back, and decides which
 * file names are acceptable. Both texts share one order of columns and differ in how many lines
 * stand above the rows. Parse takes a row in only if its file name passes IsContentName, so the
 * name can serve as a path below the data folder. Find, Note and Forget then look up and change
 * rows by file name.
 */
#include "shell/content/UpdateList.h"
#include <QFileInfo>
#include <QRegularExpression>
#include <algorithm>
#include "shell/StringTools.h"

namespace {

// The order is that of the header below. The note isn't counted, so a row needs nine cells and may
// lack the tenth.
enum Column { Index, Name, FileName, Version, Hash, HashIos, Crc, CrcIos, ContentType, ColumnCount };

constexpr auto header =
    "index,name,fileName,version,hash_Android,hash_IOS,CRC_Android,CRC_IOS,contentType(0=none 1=Pic 2=Ani 3=eff 4=bac "
    "5=Theme),note";

UpdateList Parse(const QByteArray& text, int headerLines) {
  UpdateList list;
  for (const QString& line : QString::fromUtf8(text).split('\n').mid(headerLines)) {
    const QStringList cells = line.split(',');
    // Blank rows are passed over without a warning, such as the empty piece after the last line
    // break.
    if (cells.size() < 2 || cells[Name].trimmed().isEmpty()) continue;
    if (cells.size() < ColumnCount || !UpdateList::IsContentName(cells[FileName])) {
      qWarning() << "A row of the update list is skipped:" << line;
      continue;
    }
    // The content type is trimmed because, as the last cell of a row with Windows line ends, it
    // carries the carriage return.
    list.push_back({StringTools::ParseInt(cells[Index], 0), cells[Name], cells[FileName],
                    StringTools::ParseInt(cells[Version], 1), cells[Hash], cells[Crc],
                    AssetContentType(StringTools::ParseInt(cells[ContentType].trimmed(), 0))});
  }
  return list;
}

}  // namespace

bool UpdateFileItem::IsPicture() const {
  return QStringList{"png", "jpg", "jpeg"}.contains(QFileInfo(fileName).suffix(), Qt::CaseInsensitive);
}

bool UpdateList::IsContentName(const QString& fileName) {
  // A part begins with neither dot nor blank, and holds nothing that a file system reads in its own way.
  static const QString part = R"([^./\\:\s\p{C}][^/\\:\p{C}]*)";
  // The whole name has to fit: "Cover/a.png" does, while "../a.png" fails at its dot, "C:/a.png"
  // at its colon and "a.zip" at its ending.
  static const QRegularExpression plain(
      QRegularExpression::anchoredPattern("(" + part + "/)*" + part + R"(\.(assetbundle|mp4|png|jpg|jpeg|csv|txt))"),
      QRegularExpression::CaseInsensitiveOption);
  if (!plain.match(fileName).hasMatch()) return false;
  // The local list ends in .csv, which the pattern lets through, so it is barred by name, in any
  // folder and with any capitals.
  return std::ranges::none_of(fileName.split('/'),
                              [](const QString& name) { return !name.compare(localName, Qt::CaseInsensitive); });
}

UpdateList UpdateList::FromRemote(const QByteArray& text) { return Parse(text, 2); }

// ToLocal writes a single header line, while two are skipped in the server's text.
UpdateList UpdateList::FromLocal(const QByteArray& text) { return Parse(text, 1); }

// The two iOS cells are written as "0", since Parse doesn't keep them, and the last, empty cell is
// the note.
QByteArray UpdateList::ToLocal() const {
  QStringList lines{header};
  for (const UpdateFileItem& item : *this)
    lines << QStringList{QString::number(item.index),
                         item.name,
                         item.fileName,
                         QString::number(item.version),
                         item.hash,
                         "0",
                         item.crc,
                         "0",
                         QString::number(int(item.contentType)),
                         ""}
                 .join(',');
  return (lines.join('\n') + '\n').toUtf8();
}

// The pointer leads into the vector, so it holds only until the list is next changed.
const UpdateFileItem* UpdateList::Find(const QString& fileName, Qt::CaseSensitivity sensitivity) const {
  const auto found =
      std::find_if(rbegin(), rend(), [&](const UpdateFileItem& item) { return !item.fileName.compare(fileName, sensitivity); });
  return found == rend() ? nullptr : &*found;
}

// A known file keeps its index, name and content type. The name is compared with its capitals,
// unlike in a search that ignores them.
void UpdateList::Note(const UpdateFileItem& downloaded) {
  const auto known = std::ranges::find(*this, downloaded.fileName, &UpdateFileItem::fileName);
  if (known == end()) return push_back(downloaded);
  known->version = downloaded.version;
  known->hash = downloaded.hash;
  known->crc = downloaded.crc;
}

bool UpdateList::Forget(const QString& fileName) {
  return std::erase_if(*this, [&](const UpdateFileItem& item) { return item.fileName == fileName; }) > 0;
}
