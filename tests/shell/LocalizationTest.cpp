/*
 * Checks the translated texts from the CSV file to the screen: splitting it into cells, the
 * completeness of the packaged table, the choice of language, and the writing of names and dates.
 * Tests of LocalizationTest set the phone's language before StartResidents where it matters, since
 * the first choice is made from it.
 */
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"
#include "ui/Texts.h"
#include "ui/text/TextSource.h"

class LocalizationTest : public AppTest {};

// Quotes that open a cell but never close are kept as text, and the comma after them still parts
// cells. A carriage return at the end leaves an empty cell behind.
TEST(CsvReaderTest, SplitsLinesIntoCells) {
  const std::pair<QString, QStringList> cases[] = {
      {R"(a,"b,c","""d""",)", {"a", "b,c", "\"d\""}},
      {",,x", {"", "", "x"}},
      {"a,b\r", {"a", "b", ""}},
      {R"("")", {"\""}},
      {R"("open,x)", {"\"open", "x"}},
      {R"("a"b)", {"a", "b"}},
      {'"' + QString(1'000'000, 'x') + '"', {QString(1'000'000, 'x')}},
  };
  for (const auto& [line, cells] : cases) {
    const CsvGrid grid = CSVReader::SplitCsvGrid(line);
    QStringList got;
    while (!grid.At(int(got.size()), 0).isNull()) got << grid.At(int(got.size()), 0);
    EXPECT_EQ(got, cells);
  }
  const CsvGrid grid = CSVReader::SplitCsvGrid("a\nb,c,d,e\nf");
  // The grid reports one more than it holds each way: the longest line has 4 cells and there are 3
  // lines.
  EXPECT_EQ(std::pair(grid.Columns(), grid.Rows()), std::pair(5, 4));
}

TEST(TextTableTest, NoIdHasShiftedAndNoLanguageIsMissing) {
  const CsvGrid table = CSVReader::SplitCsvGrid(QString::fromUtf8(*Files::ReadPackaged("texts/Localization.csv")));
  for (int id = 0; id < table.Rows(); ++id) {
    const QString note = table.At(0, id);
    // Such a note names the row it stands in, so a row inserted or lost above it is caught here.
    if (note.startsWith("block ")) {
      EXPECT_EQ(note.section(':', 0, 0), "block " + QString::number(id));
    } else if (!note.isEmpty()) {
      for (int language = LocalizationHelper::English; language <= LocalizationHelper::Spanish; ++language)
        EXPECT_FALSE(table.At(language, id).isEmpty()) << "text " << id << ", language " << language;
      // An unquoted comma pushes the rest of a text one column on, which shows up behind the last
      // language.
      EXPECT_TRUE(table.At(LocalizationHelper::Spanish + 1, id).isEmpty()) << "text " << id << " has a comma outside quotes";
    }
  }
}

TEST(LanguageTagTest, PlainChineseAndUnknownLanguagesAreEnglish) {
  const std::pair<const char*, int> cases[] = {{"de-AT", 5}, {"ja_JP", 6}, {"zh-Hans-HK", 2}, {"zh_CN", 2},
                                               {"zh-TW", 3}, {"zh", 1},    {"pt-BR", 1},      {"", 1}};
  for (const auto& [tag, id] : cases) EXPECT_EQ(LocalizationHelper::LanguageOf(tag), id) << tag;
}

TEST_F(LocalizationTest, StartsInThePhonesLanguageUntilAnotherIsChosen) {
  Device::Get().simulated->language = QLocale("zh_TW");
  StartResidents();
  EXPECT_EQ(LocalizationHelper::LanguageID(), LocalizationHelper::TraditionalChinese);

  Load("Checks/Dialogs");
  Play("tap de");
  EXPECT_EQ(pilot.Text("sample"), LocalizationHelper::GetLocalizationInfoById(595, LocalizationHelper::German));
  Restart();
  EXPECT_EQ(LocalizationHelper::Text(Texts::rounds), "Runden");

  // A stored number that is no language gives English, not the phone's Chinese.
  Preferences::SetInt("LanguageID", 77);
  Restart();
  EXPECT_EQ(LocalizationHelper::Text(Texts::rounds), "Rounds");
}

TEST_F(LocalizationTest, FillsPlaceholdersOnceAndReportsMissingIds) {
  StartResidents();
  // The name put in looks like placeholders itself, but isn't filled in a second time.
  EXPECT_EQ(LocalizationHelper::Text(Texts::wouldBePartner, {"{1}%1", "x"}), "{1}%1 would like to be your partner.");
  EXPECT_TRUE(LocalizationHelper::Text(474).contains('\n'));
  EXPECT_EQ(LocalizationHelper::Text(99999), "");
  EXPECT_EQ(LocalizationHelper::Text(-1), "");
  EXPECT_EQ(TimesLogged("fail at : 99999"), 1);
}

TEST_F(LocalizationTest, WhatIsSaidOfANameFollowsItAsInTheChosenLanguage) {
  StartResidents();
  const std::tuple<int, const char*, const char*> cases[] = {
      {LocalizationHelper::English, "Yu has left the game.", "Waiting for Yu"},
      {LocalizationHelper::Japanese, "Yuさんがゲームを抜けました。", "返事待ち：Yu"},
      {LocalizationHelper::Korean, "Yu님이 게임에서 나갔어요.", "응답 대기: Yu"},
  };
  for (const auto& [language, left, awaited] : cases) {
    LocalizationHelper::SetLanguage(language);
    // Whether a space parts the name from the text depends on the text: none before "さん" or "님",
    // one in English.
    EXPECT_EQ(TextSource::Join("Yu", LocalizationHelper::Text(Texts::hasLeftGame)), left);
    EXPECT_EQ(TextSource::Join(LocalizationHelper::Text(Texts::waitingForAnswer), "Yu"), awaited);
  }
}

TEST_F(LocalizationTest, AServersDateIsWrittenAsInTheChosenLanguage) {
  Device::Get().simulated->language = QLocale("en_GB");
  StartResidents();
  EXPECT_EQ(LocalizationHelper::Date("2026/12/14 20:15:00"), "14/12/2026");
  // What can't be read as a date is shown as it came.
  EXPECT_EQ(LocalizationHelper::Date("yesterday", true), "yesterday");
  LocalizationHelper::SetLanguage(LocalizationHelper::German);
  EXPECT_EQ(LocalizationHelper::Date("2026/12/14 20:15:00", true), "14.12.26 20:15");
  LocalizationHelper::SetLanguage(LocalizationHelper::TraditionalChinese);
  EXPECT_EQ(LocalizationHelper::Date("2026/12/14 20:15:00", true), "2026/12/14 20:15");
  // The stray letter before the hour is skipped.
  EXPECT_EQ(LocalizationHelper::Date("2026/12/14 B20:15", true), "2026/12/14 20:15");
}

TEST_F(LocalizationTest, AShortDownloadedTableIsCompletedFromThePackagedOne) {
  StartResidents();
  // The 24 line breaks put the text in row 24, the id of ok, and in the English column. German is
  // empty there, so its "OK" comes from the packaged table, as do the rows beyond the file's end.
  Files::Write("Localization.csv", QByteArray(24, '\n') + "note,Fine,");
  LocalizationHelper::Inst()->LoadDynamicData(false);
  EXPECT_EQ(LocalizationHelper::Text(Texts::ok), "Fine");
  EXPECT_EQ(LocalizationHelper::Text(Texts::playOffline), "Play offline");
  EXPECT_EQ(LocalizationHelper::GetLocalizationInfoById(24, LocalizationHelper::German), "OK");

  Files::Write("Localization.csv", QByteArray(24, '\n') + "note,Finer");
  // With false, a table loaded once isn't read again; true forces it.
  LocalizationHelper::Inst()->LoadDynamicData(false);
  EXPECT_EQ(LocalizationHelper::Text(Texts::ok), "Fine");
  LocalizationHelper::Inst()->LoadDynamicData(true);
  EXPECT_EQ(LocalizationHelper::Text(Texts::ok), "Finer");
}
