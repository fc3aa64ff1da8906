/*
 * Drives the bundle loader against a content server whose manifest the fixture builds itself. Each
 * List call stores a bundle and writes the manifest anew with the entries so far. LoadAll runs the
 * manifest step to its end before it starts the bundles, and notes the progress on the way. The
 * tests then read which bundles passed their sum, what was requested again and in which order
 * dependencies come.
 */
#include <QCryptographicHash>
#include "content/ContentTest.h"
#include "diagnostics/uncalled/AssetBundleLoader.h"
#include "shell/content/ContentRequest.h"

namespace {

const QString scene = "assets/project/scene/Bar.bundle";

class BundleLoader : public ContentTest {
protected:
  BundleLoader() {
    StartResidents();
    Check();
    // The server must be running before its address is asked for. The query is dropped so that
    // deployment.json holds a bare root.
    const QUrl root = Manager().AddressOf("").adjusted(QUrl::RemoveQuery);
    Files::Write("deployment.json", R"({"assetServer": ")" + root.toEncoded() + "\"}");
  }

  void List(const QString& name, const QStringList& dependencies) {
    const QByteArray bytes = Bundles::Pack("{}", {{"name", name.toUtf8()}});
    const QString sum = QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex();
    listed << QJsonObject{{"name", name}, {"sha256", sum}, {"dependencies", QJsonArray::fromStringList(dependencies)}};
    Put(name, bytes);
    Put("Android.bundle",
        Bundles::Pack(QJsonDocument(QJsonObject{{"AssetBundleManifest", QJsonObject{{"bundles", listed}}}}).toJson()));
  }

  // Gives the bundles that it has loaded.
  QStringList LoadAll() {
    loader.StartSteps("LoadManifest", loader.LoadManifest());
    EXPECT_TRUE(pilot.WaitFor([&] { return !loader.IsRunning("LoadManifest"); }));
    loader.LoadAll();
    EXPECT_TRUE(pilot.WaitFor([&] {
      shares << loader.Progress();
      return shares.last() >= 1;
    }));
    QStringList names;
    for (const BundlePtr& bundle : loader.Assets()) names << bundle->Read("name");
    return names;
  }

  AssetBundleLoader loader;
  QJsonArray listed;
  QList<float> shares;
};

}  // namespace

TEST_F(BundleLoader, WithoutAManifestThereIsNothingToLoad) {
  EXPECT_EQ(loader.Progress(), 0);
  EXPECT_EQ(LoadAll(), QStringList());
}

TEST_F(BundleLoader, LoadsWhatFitsItsSumAndASecondTimeFromTheCache) {
  for (const char* name : {"a #1.bundle", "forged.bundle", "c.bundle"}) List(name, {});
  // Replaces the bytes after their sum went into the manifest, so the two no longer fit.
  Put("forged.bundle", Bundles::Pack("{}"));
  const QStringList sound{"a #1.bundle", "c.bundle"};
  EXPECT_EQ(LoadAll(), sound);
  // Three bundles give steps of a third. The refused one counts as done too, or the share would
  // never reach 1 and LoadAll would wait in vain.
  EXPECT_TRUE(std::ranges::is_sorted(shares) && shares.contains(1.f / 3) && shares.contains(2.f / 3));
  Play("content got");
  EXPECT_EQ(LoadAll(), sound);
  EXPECT_EQ(Play("content got"), "Android.bundle\nforged.bundle");
}

TEST_F(BundleLoader, VisitsEachDependencyOnceEvenInACircle) {
  List(scene, {"a", "b"});
  List("a", {"c"});
  List("b", {"c"});
  // Closes the circle. The walk goes breadth first: a and b from the scene, then c, which both
  // want.
  List("c", {"a", scene});
  LoadAll();
  QStringList names;
  for (const QUrl& address : loader.GetDependencies("Bar")) names << address.fileName();
  EXPECT_EQ(names, QStringList({"a", "b", "c"}));
  EXPECT_EQ(loader.LoadDependencies("Bar").size(), 3);
  EXPECT_TRUE(loader.LoadScene("Bar"));
  EXPECT_FALSE(loader.LoadScene("Unknown"));
}
