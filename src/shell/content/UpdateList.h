#pragma once
#include <QString>
#include <vector>

enum class AssetContentType { None, Player_Picture, Player_Animation, Player_Effect, Player_Background, Player_Theme };

// A file of the content server.
struct UpdateFileItem {
  bool IsBundle() const { return fileName.endsWith(".assetbundle", Qt::CaseInsensitive); }
  bool IsPicture() const;
  QString ServerPath() const { return IsBundle() ? "Android/" + fileName : fileName; }  // bundles are made for each platform

  int index = 0;
  QString name;
  QString fileName;  // below the content address, and below the data folder
  int version = 0;
  QString hash, crc;  // kept, never compared
  AssetContentType contentType = AssetContentType::None;
};

// What the server offers, or what the phone holds: a line for each file.
class UpdateList : public std::vector<UpdateFileItem> {
public:
  static constexpr auto remoteName = "RemoteUpdateList.csv", localName = "LocalUpdateList.csv", foreignName = "foreign.list";

  // The app's own files lie in the same folder: a name from outside must never reach one of them.
  static bool IsContentName(const QString& fileName);

  static UpdateList FromRemote(const QByteArray& text);
  static UpdateList FromLocal(const QByteArray& text);
  QByteArray ToLocal() const;

  const UpdateFileItem* Find(const QString& fileName, Qt::CaseSensitivity sensitivity) const;  // of several, the last
  void Note(const UpdateFileItem& downloaded);
  bool Forget(const QString& fileName);  // false when it wasn't listed
};
