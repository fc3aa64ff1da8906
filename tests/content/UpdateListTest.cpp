/*
 * Checks the rules for update lists and the wording of progress, without a server. Names from a
 * list become paths on disk, so just relative paths with known endings may pass. A remote list is
 * cleaned row by row and written in the local form, which must read back unchanged.
 */
#include "shell/content/UpdateList.h"
#include "shell/content/UpdateProgress.h"
#include "support/AppTest.h"

TEST(UpdateList, OnlyPlainNamesOfContentPass) {
  for (const char* name :
       {"a.mp4", "effect/Effect_A.AssetBundle", "privateRule/TC_1.txt", "Cover/50% #1 雪.jpeg", "Localization.csv"})
    EXPECT_TRUE(UpdateList::IsContentName(name)) << name;
  for (const char* name :
       {"", "servers.info", "deployment.json", "a.qml", "a.mp4.bak", "../a.txt", "a/../b.txt", "/a.txt", "./a.txt", "a//b.txt",
        "a\\b.txt", "c:a.txt", ".a.txt", "a.txt\n", "a.txt ", "a\t.txt", "localupdatelist.CSV", "LocalUpdateList.csv/a.txt"})
    EXPECT_FALSE(UpdateList::IsContentName(name)) << name;
  // A C function would stop at the null character and open servers.info.
  EXPECT_FALSE(UpdateList::IsContentName(QString("servers.info") + QChar::Null + ".txt"));
}

TEST(UpdateList, BadRowsAreSkippedAndTheRestIsWrittenForThisPlatform) {
  // The first two lines are skipped whatever they hold. Row 3 is one column short, row 4 has a
  // blank name and row 5 names a file of the app.
  const UpdateList list = UpdateList::FromRemote(
      "1,Head,head.txt,1,a,b,c,d,0\r\n2,Head,head.txt,1,a,b,c,d,0\r\n"
      "3,Short,short.txt,1,a,b,c,d\r\n4, ,nameless.txt,1,a,b,c,d,0\r\n\r\nno comma\r\n5,Own,servers.info,1,a,b,c,d,0\r\n"
      "6,Aurora,effect/a.assetbundle,7,hashA,hashI,crcA,crcI,3\r\nx,Texts,b.csv,new,,,,,x,a note\r\n");
  const QByteArray written = list.ToLocal();
  // Of each pair of sums the first is kept and the second becomes 0. Where x and new should be
  // numbers, the index becomes 0 and the version 1.
  EXPECT_EQ(written.mid(written.indexOf('\n') + 1),
            "6,Aurora,effect/a.assetbundle,7,hashA,0,crcA,0,3,\n0,Texts,b.csv,1,,0,,0,0,\n");
  EXPECT_EQ(UpdateList::FromLocal(written).ToLocal(), written);
}

TEST(UpdateProgress, WordsSizesAndSpeeds) {
  EXPECT_EQ(UpdateProgress::SpeedText(900 << 10), "900 KB/s");
  EXPECT_EQ(UpdateProgress::SpeedText(1536 << 10), "1.5 MB/s");
  EXPECT_EQ(UpdateProgress::BytesText(512 << 10, 8 << 20), "0.5 / 8.0 MB");
  // A small size shows as 1 KB rather than 0, and a total of 0 leaves the second number out.
  EXPECT_EQ(UpdateProgress::BytesText(100, 0), "1 KB");
}
