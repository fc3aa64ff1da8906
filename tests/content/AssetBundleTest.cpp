/*
 * Opens bundle files that are sound, wrong in one value or damaged at random, and checks what can
 * be read from them. A wrong table must be refused as a whole when the file is opened, so later
 * reads can rely on its offsets and numbers. Pictures and clips are made from the bundle on
 * request and live as long as their holders.
 */
#include <random>
#include "engine/Content.h"
#include "support/AppTest.h"
#include "support/Bundles.h"
#include "ui/effects/EffectAnimation.h"

namespace {

class BundleFile : public AppTest {
protected:
  static BundlePtr Open(const QByteArray& bytes) {
    Files::Write("a.assetbundle", bytes);
    return AssetBundle::Open(Files::Path("a.assetbundle"));
  }
};

}  // namespace

TEST_F(BundleFile, OneBadOffsetLengthOrNumberMakesItUnreadable) {
  // The data is the five bytes 12345 and a span is offset and length: [1, 4] gives 2345 and just
  // reaches the end, [1, 5] goes one byte beyond it.
  const auto withFile = [](const QByteArray& span) { return Bundles::OfText(R"({"files": {"a": )" + span + "}}", "12345"); };
  const auto withLayer = [](const QByteArray& layer) { return Bundles::OfText(R"({"files": {}, "miss": [)" + layer + "]}"); };
  EXPECT_EQ(Open(withFile("[1, 4]"))->Read("a"), "2345");
  EXPECT_TRUE(Open(withLayer(R"({"x": [[0, 1], [2, -1]], "width": 4})")));

  // [6, 0] starts beyond the end although it takes nothing. The last pair would overflow if its
  // two numbers were added in 64 bits.
  for (const char* span : {"[1, 5]", "[6, 0]", "[-1, 2]", "[0, -1]", "[0.5, 1]", R"(["0", 1])", "[0]", "3", "[1e300, 1]",
                           "[9223372036854775807, 9223372036854775807]"})
    EXPECT_FALSE(Open(withFile(span))) << span;
  for (const char* layer : {R"({"width": 5})", R"({"height": -1})", R"({"size": 1e9})", R"({"x": "left"})", R"({"y": [[0]]})",
                            R"({"turn": [[-1, 0]]})", R"({"opacity": [[0, 2]]})", R"({"x": [1, 2]})", "7"})
    EXPECT_FALSE(Open(withLayer(layer))) << layer;
  EXPECT_FALSE(Open(withLayer(QByteArray("{},").repeated(500) + "{}")));
  // These are faults of the whole file: nothing in it, no files entry, another mark at the start,
  // or an end after 20 bytes.
  for (const QByteArray& whole : {QByteArray(), QByteArray("DARTSB01\xff\xff\xff\xff{}"), Bundles::OfText("{}"),
                                  withFile("[0, 1]").replace("B01", "B02"), withFile("[0, 1]").left(20)})
    EXPECT_FALSE(Open(whole)) << whole.toStdString();
}

TEST_F(BundleFile, HoldsAPictureOrAClipOnlyWhileItIsInUse) {
  const QByteArray film = *Files::Read(Content::Path("films/LowTon.mp4"));
  const BundlePtr bundle = Open(Bundles::Pack("{}", {{"a.png", Bundles::Png(Qt::red)}, {"a.mp4", film}}));
  auto picture = bundle->Picture("a.png");
  auto clip = bundle->Clip("a.mp4");
  ASSERT_TRUE(picture && clip);
  EXPECT_EQ(bundle->Picture("a.png"), picture);
  // A weak pointer does not keep the picture alive, so it tells whether the bundle, still open
  // here, holds on to it.
  const std::weak_ptr held = picture;
  const QString copy = clip->fileName();
  EXPECT_TRUE(Files::Read(copy) == film);
  picture.reset();
  clip.reset();
  EXPECT_TRUE(held.expired());
  EXPECT_FALSE(Files::Exists(copy));
}

TEST_F(BundleFile, TakesNoMarkupForAPictureAndNoPlayListForAClip) {
  const BundlePtr bundle =
      Open(Bundles::Pack("{}", {{"a.png", R"(<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>)"},
                                {"a.mp4", "#EXTM3U\nhttp://127.0.0.1/a.ts\n"}}));
  EXPECT_FALSE(bundle->Picture("a.png"));
  EXPECT_FALSE(bundle->Clip("a.mp4"));
}

TEST_F(BundleFile, ServesOnAfterItsFileIsReplaced) {
  const BundlePtr old = Open(Bundles::Pack("{}", {{"a", QByteArray(100'000, 'o')}}));
  // Open writes to the same path, so this replaces the file under the old bundle, which must still
  // give its own bytes.
  Open(Bundles::Pack("{}", {{"a", "new"}}));
  EXPECT_TRUE(old->Read("a") == QByteArray(100'000, 'o'));
}

// COPIES=1000000 ./test asan -R DamagedCopies is the long run.
TEST_F(BundleFile, DamagedCopiesDoNoHarm) {
  const QByteArray sound =
      Bundles::Pack(R"({"miss": [{"picture": "a.png", "x": [[0, 1], [2.5, 0]], "width": 2}, {"text": "{hit}"}]})",
                    {{"a.png", Bundles::Png(Qt::red, {2, 2})}, {"b", "bytes"}});
  const QByteArray likely = "0123456789-e.[]{},\"";
  // The fixed seed repeats the same damage in each run, so a failure can be found again.
  std::mt19937 chance(1);
  QFile file(Files::Path("a.assetbundle"));
  // The bundle is opened by name while this file is still open, so bytes left in a buffer would be
  // missing there.
  ASSERT_TRUE(file.open(QFile::WriteOnly | QFile::Unbuffered));
  int readable = 0;
  for (int copies = qEnvironmentVariable("COPIES", "3000").toInt(); copies > 0; --copies) {
    QByteArray bytes = sound;
    for (int faults = 1 + chance() % 3; faults > 0; --faults)
      bytes[chance() % bytes.size()] = chance() % 2 ? likely[chance() % likely.size()] : char(chance());
    if (chance() % 8 == 0) bytes.truncate(chance() % bytes.size());
    // One file is written over again and again; resize cuts off what a longer copy left behind.
    ASSERT_TRUE(file.seek(0) && file.write(bytes) == bytes.size() && file.resize(bytes.size()));
    const BundlePtr bundle = AssetBundle::Open(file.fileName());
    if (!bundle) continue;
    ++readable;
    EXPECT_LE(bundle->Read("b").size(), bytes.size());
    EffectAnimation(bundle, "miss", nullptr).ReadPictures();
  }
  // If no copy could be opened, the loop would have tried nothing but the refusal.
  EXPECT_GT(readable, 0);
}
