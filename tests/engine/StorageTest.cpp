/*
 * Checks that files and preferences survive full disks, damage and restarts. The file tests write,
 * read and list below the data folder and look at what a refused or failed write leaves behind.
 * Preferences are held in memory first and reach their files, one for each key, after a frame or
 * at a restart, so the tests choose with Frame(), Save() or Restart() when to look at the disk.
 */
#include <QDir>
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "support/AppTest.h"
#include "support/FullDisk.h"

namespace {

using Storage = AppTest;

TEST_F(Storage, AFullDiskLeavesTheOldFileWhole) {
  ASSERT_TRUE(Files::Write("games/last.json", "old"));
  for (int size : {100, 1 << 20}) {
    // The temporary FullDisk lives to the end of this whole expression, so the disk is full for
    // the write alone and the checks below run normally. The list of the folder shows that no
    // half-written file stays behind either.
    const bool isWritten = (FullDisk(), Files::Write("games/last.json", QByteArray(size, 'x')));
    EXPECT_FALSE(isWritten) << size;
    EXPECT_EQ(Files::Read("games/last.json"), "old");
    EXPECT_EQ(Files::List("games"), QStringList("last.json"));
  }
  EXPECT_EQ(TimesLogged("last.json can't be written"), 2);
}

TEST_F(Storage, NamesStayInTheirFolder) {
  EXPECT_FALSE(Files::Write("a/../../outside", "x"));
  // Leads out of the data folder and straight back to it, and is refused all the same.
  EXPECT_FALSE(Files::Read("../" + QDir(Files::DataFolder()).dirName()));
  EXPECT_FALSE(Files::ReadPackaged("../Darts/Shell/First.qml"));
  EXPECT_FALSE(Files::ReadPackaged("/etc/passwd"));
  EXPECT_GT(Files::ReadPackaged("texts/Localization.csv")->size(), 1000);
}

TEST_F(Storage, NoUnreadableFileReplacesAnother) {
  for (auto* content : {"first", "second"}) {
    Files::Write("users.json", content);
    Files::KeepUnreadable("users.json");
  }
  EXPECT_FALSE(Files::Exists("users.json"));
  EXPECT_EQ(Files::Read("users.json.unreadable"), "first");
  EXPECT_EQ(Files::Read("users.json.unreadable2"), "second");
}

TEST_F(Storage, PreferencesSetJustBeforeTheEndAreThereNextTime) {
  // Separators, dots, nothing at all, other scripts and 400 letters, more than common file systems
  // allow in a name. Each value repeats its key, so two keys sharing a file would be noticed.
  const QString oddKeys[] = {"../a/b", ".", "", "名前", QString(400, 'k')};
  Preferences::SetInt("int", -7);
  Preferences::SetFloat("float", 0.1);
  Preferences::SetString("empty", "");
  for (const QString& key : oddKeys) Preferences::SetString(key, "of " + key);
  Restart();
  EXPECT_EQ(Preferences::GetInt("int"), -7);
  EXPECT_EQ(Preferences::GetFloat("float"), 0.1);
  EXPECT_EQ(Preferences::GetString("empty", "fallback"), "");
  EXPECT_EQ(Preferences::GetString("int", "another type"), "another type");
  for (const QString& key : oddKeys) EXPECT_EQ(Preferences::GetString(key), "of " + key);

  Preferences::Remove("int");
  EXPECT_FALSE(Preferences::Has("int"));
  Restart();
  EXPECT_EQ(Preferences::GetInt("int", 3), 3);
}

TEST_F(Storage, OnlyChangedKeysAreWrittenAndOnlyAfterTheFrame) {
  Preferences::SetInt("volume", 1);
  Preferences::SetString("photo", "large");
  EXPECT_EQ(Files::List("preferences"), QStringList());
  pilot.Frame();
  EXPECT_EQ(Files::List("preferences"), QStringList({"photo", "volume"}));

  // With the folder gone, only what is written from here on can appear in it. The photo is set to
  // the value it had, so just the volume comes back.
  QDir(Files::Path("preferences")).removeRecursively();
  Preferences::SetInt("volume", 2);
  Preferences::SetString("photo", "large");
  pilot.Frame();
  EXPECT_EQ(Files::List("preferences"), QStringList("volume"));
}

TEST_F(Storage, ADamagedPreferenceGivesTheFallbackAndIsKept) {
  Files::Write("preferences/rounds", "i1x");
  EXPECT_EQ(Preferences::GetInt("rounds", 15), 15);
  EXPECT_EQ(Files::Read("preferences/rounds.unreadable"), "i1x");
}

TEST_F(Storage, APreferenceThatCouldNotBeWrittenIsTriedAgain) {
  Preferences::SetString("name", "a name of some length");
  // The failed save must leave the key marked as unsaved, or the restart would lose the name.
  const bool isSaved = (FullDisk(), Preferences::Save());
  EXPECT_FALSE(isSaved);
  Restart();
  EXPECT_EQ(Preferences::GetString("name"), "a name of some length");
}

TEST_F(Storage, WhatCannotBeOpenedStaysAndOneWarningSaysThatNothingIsSaved) {
  Files::Write("preferences/rounds/within", "x");  // a folder can't be opened, not even by the superuser
  StartResidents();
  EXPECT_EQ(Preferences::GetInt("rounds", 15), 15);
  Preferences::SetInt("rounds", 10);
  Play("wait 0.1 ; expect messageBox/title Nothing can be saved ; tap CONFIRM");
  // A second change fails just like the first, but the message must not come again.
  Preferences::SetInt("rounds", 20);
  Play("wait 0.1 ; expect-shown messageBox no");
  EXPECT_TRUE(Files::Exists("preferences/rounds/within"));
}

}  // namespace
