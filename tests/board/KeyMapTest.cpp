/*
 * Checks the table that ties a key's names together: its two codes, its letters, its value with
 * area, and its short name. Each case looks one row up in these ways and expects the same row,
 * then follows its second code to a location and from there to the points. Further tests make sure
 * that codes are unique and that unknown input finds no row.
 */
#include <gtest/gtest.h>
#include "board/input/GlobalConverter.h"
#include "support/Printers.h"

namespace {

TEST(KeyCodeTable, EveryWayOfNamingAKeyLeadsToTheSameRow) {
  struct Case {
    const char *key, *keyGB, *letters, *value, *area, *name;
    int location, points;
  };
  // A segment's location is 4 * (number - 1) plus 0 for I, 1 for O, 2 for D and 3 for T: T20 gives
  // 4 * 19 + 3 = 79. The bulls are 80 and 81, a miss is 82, and the three remaining keys here
  // share 83.
  const Case cases[] = {
      {"62ff", "5041", "ZA", "1", "I", "S1", 0, 1},          {"1fff", "5002", "ZB", "2", "O", "S2", 5, 2},
      {"14ff", "5083", "ZC", "3", "D", "D3", 10, 6},         {"b6ff", "50c4", "ZD", "4", "T", "T4", 15, 12},
      {"50ff", "50c7", "DG", "7", "T", "T7", 27, 21},        {"63ff", "5050", "AJ", "10", "I", "S10", 36, 10},
      {"8cff", "5058", "AR", "18", "I", "S18", 68, 18},      {"54ff", "50e0", "DT", "20", "T", "T20", 79, 60},
      {"16ff", "5025", "BZ", "25", "O", "SB", 80, 25},       {"08ff", "50a5", "AZ", "25", "I", "DB", 81, 50},
      {"09ff", "5000", "ZL", "miss", "miss", "MISS", 82, 0}, {"e3ff", "507a", "ZX", "back", "back", "BACK", 83, 0},
      {"17ff", "5077", "ZU", "ok", "ok", "OK", 83, 0},       {"3eff", "503e", "ZV", "stuck", "stuck", "STUCK", 83, 0},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.name);
    const KeyMap* row = KeyMapMGR::GetKeyMapObjByKeyCode(QString(c.key));
    ASSERT_TRUE(row);
    EXPECT_EQ(KeyMapMGR::GetKeyMapObjByKeyCode(QString(c.keyGB)), row);
    EXPECT_EQ(KeyMapMGR::getTernKeyCodeFromHeronKeyCode(c.letters), c.key);
    EXPECT_EQ(KeyMapMGR::GetKeyCode(c.value, c.area), c.key);
    EXPECT_EQ(row->name, c.name);
    EXPECT_EQ(row->Points(), c.points);
    const LOCATION location = GlobalConverter::ConvertTernKeycodeToLocation(row->keyGB);
    EXPECT_EQ(int(location), c.location);
    // Number times multiple must agree with the row's own points, as 3 * 2 = 6 for D3. Keys that
    // score nothing come out as 0.
    EXPECT_EQ(GlobalConverter::ToGroup(location) * GlobalConverter::ToMultiple(location), c.points);
  }
}

TEST(KeyCodeTable, NoTwoRowsShareACode) {
  ASSERT_EQ(KeyMapMGR::Rows().size(), 87u);
  for (const KeyMap& row : KeyMapMGR::Rows()) {
    EXPECT_EQ(KeyMapMGR::GetKeyMapObjByKeyCode(row.key), &row) << row.name;
    EXPECT_EQ(KeyMapMGR::GetKeyMapObjByKeyCode(row.keyGB), &row) << row.name;
    // A row may have no letters, and is then left out of this check.
    EXPECT_TRUE(row.heronCode.isEmpty() || KeyMapMGR::getTernKeyCodeFromHeronKeyCode(row.heronCode) == row.key) << row.name;
  }
}

TEST(KeyCodeTable, ASingleWithoutItsRingIsTheOuterOne) {
  EXPECT_EQ(KeyMapMGR::KeyCodeOfName("S5"), "0dff");
  EXPECT_EQ(KeyMapMGR::FindMultiple(5, 1)->key, "0dff");
  // The double of 25 is the inner bull; a triple of it does not exist, as the next test shows.
  EXPECT_EQ(KeyMapMGR::FindMultiple(25, 2)->key, KeyMapMGR::KeyCodeOfName("DB"));
}

TEST(KeyCodeTable, WhatIsNoKeyNamesNoRow) {
  // Codes are matched exactly: capitals, extra bytes and unlisted values find nothing.
  for (const QString code : {"", "62FF", "62ff00", "00ff", "5021", "6200", "zzff"})
    EXPECT_FALSE(KeyMapMGR::GetKeyMapObjByKeyCode(code)) << code;
  EXPECT_EQ(KeyMapMGR::GetKeyCode("25", "D"), "");
  EXPECT_EQ(KeyMapMGR::KeyCodeOfName("T25"), "");
  EXPECT_FALSE(KeyMapMGR::FindMultiple(25, 3));
  EXPECT_FALSE(KeyMapMGR::Find(0, IArea::IN));
  // Here unknown letters come back as a miss, unlike the lookups above, which come back empty.
  for (const char* letters : {"", "AA", "ZZ"}) EXPECT_EQ(KeyMapMGR::getTernKeyCodeFromHeronKeyCode(letters), KeyCode::missGB);
}

}  // namespace
