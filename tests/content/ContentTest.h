#pragma once
#include <QTemporaryDir>
#include "support/AppTest.h"
#include "support/Bundles.h"

// A phone, and a content server with a folder that the test fills.
class ContentTest : public AppTest {
protected:
  static AssetBundleMGR& Manager() { return *AssetBundleMGR::Inst(); }

  void Put(const QString& path, const QByteArray& bytes) { Files::Write(server.filePath(path), bytes); }

  void Offer(const QString& fileName, int version, const QByteArray& bytes, AssetContentType kind = AssetContentType::None) {
    const UpdateFileItem item{.name = "Name", .fileName = fileName, .version = version, .contentType = kind};
    offered.Note(item);
    Put(item.ServerPath(), bytes);
    Put(UpdateList::remoteName, "A first header\n" + offered.ToLocal());
  }

  void Serve() { Play("content " + server.path()); }

  // Gives the files that were asked for, the two lists aside.
  QStringList Check() {
    Serve();
    QStringList asked = Play("content done ; content got").split('\n');
    EXPECT_EQ(asked.removeAll(UpdateList::remoteName) + asked.removeAll("StoreItemList.csv"), 2);
    return asked;
  }

  QTemporaryDir server;
  UpdateList offered;
};
