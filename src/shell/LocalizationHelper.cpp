/*
 * Looks up texts by id and language, and decides which language that is. LoadDynamicData takes in
 * a downloaded table if there is one, picks the stored language or the phone's and passes it to
 * SetLanguage, which hands the full list of texts to TextSource and then signals the change.
 * Single lookups and that list both go through Find, which falls back from the downloaded table to
 * the packaged one text by text, so a download may be partial.
 */
#include "shell/LocalizationHelper.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "shell/ShellServices.h"
#include "ui/text/TextSource.h"

namespace {
constexpr std::array locales = {"en", "zh_CN", "zh_TW", "fr", "de", "ja", "ko", "es"};  // in the order of the ids

QString TextOf(const std::optional<QByteArray>& file) { return QString::fromUtf8(file.value_or("")); }

const CsvGrid& Packaged() {
  static const CsvGrid table = CSVReader::SplitCsvGrid(TextOf(Files::ReadPackaged("texts/Localization.csv")));
  return table;
}

int ChineseOf(const QStringList& tagParts) {
  // The script goes before the region: zh-hans-hk is Simplified, zh-hk Traditional. A bare zh
  // gives English.
  if (tagParts.contains("hans")) return LocalizationHelper::SimplifiedChinese;
  for (const char* part : {"hant", "tw", "hk", "mo"})
    if (tagParts.contains(part)) return LocalizationHelper::TraditionalChinese;
  return tagParts.size() > 1 ? LocalizationHelper::SimplifiedChinese : LocalizationHelper::English;
}
}  // namespace

QString LocalizationHelper::Find(int id, int languageId) {
  QString text = Inst() ? Inst()->downloaded.At(languageId, id) : QString();
  if (text.isEmpty()) text = Packaged().At(languageId, id);
  // In the table, a line break is written as a backslash and an n.
  return text.replace("\\n", "\n");
}

QString LocalizationHelper::GetLocalizationInfoById(int id, int languageId) {
  const QString text = Find(id, languageId);
  // Null alone counts as a failure; an empty text passes without a warning.
  if (text.isNull()) qWarning("---- ************  ----   ************  GetLocalizationInfoById ..... fail at : %d", id);
  return text;
}

QString LocalizationHelper::Text(int id, const QStringList& values) {
  const QString text = GetLocalizationInfoById(id, LanguageID());
  return values.isEmpty() ? text : TextSource::Fill(text, values);
}

QLocale LocalizationHelper::Locale() { return QLocale(locales[LanguageID() - English]); }

QString LocalizationHelper::Date(const QString& sent, bool withTime) {
  const QDateTime time = QDateTime::fromString(sent, "yyyy/MM/dd HH:mm:ss");
  if (!time.isValid()) return QString(sent).replace(" B", " ");  // of an older version, see DateAndTime
  const QLocale phone = Device::Language();                      // knows the country, too
  // With German chosen, a phone set to de-AT keeps its Austrian forms, while an English phone gets
  // plain German ones.
  const QLocale locale = phone.language() == Locale().language() ? phone : Locale();
  return withTime ? DateAndTime(locale, time) : locale.toString(time.date(), QLocale::ShortFormat);
}

// Taiwan's times have a sign for the part of the day, which Qt doesn't know and would write as it stands: "B20:15".
QString LocalizationHelper::DateAndTime(const QLocale& locale, const QDateTime& time) {
  return locale.toString(time, locale.dateTimeFormat(QLocale::ShortFormat).remove('B'));
}

int LocalizationHelper::LanguageID() { return Inst() ? Inst()->languageID : English; }

void LocalizationHelper::SetLanguage(int languageId) {
  LocalizationHelper* self = Inst();
  if (!self) return;
  self->languageID = languageId >= English && languageId <= Spanish ? languageId : English;

  QStringList texts;
  // A text's place in the list is its id, so rows without a text are sent as well, up to the end
  // of the longer table.
  const int count = std::max(Packaged().Rows(), self->downloaded.Rows());
  for (int id = 0; id < count; ++id) texts << Find(id, self->languageID);
  TextSource::Show(texts, locales[self->languageID - English]);
  // Sent even if the language is the same as before, since the texts may come from a new table.
  emit self->LanguageChanged();
}

int LocalizationHelper::SysLanguage() { return LanguageOf(Device::Language().uiLanguages().value(0)); }

int LocalizationHelper::LanguageOf(const QString& tag) {
  // An empty tag still splits into one empty part, so first() has something to read and the result
  // is English.
  const QStringList parts = tag.toLower().replace('_', '-').split('-');
  if (parts.first() == "zh") return ChineseOf(parts);
  const auto found = std::ranges::find_if(locales, [&](const char* locale) { return parts.first() == locale; });
  // For de-AT, de is found at position 4, and 1 + 4 is German.
  return found == locales.end() ? English : English + int(found - locales.begin());
}

void LocalizationHelper::LoadDynamicData(bool bReload) {
  // The flag stays false until a table has been read, so later calls try again. A reload that
  // finds no table keeps the one in use.
  if (isDynamicData && !bReload) return;
  if (const QString table = TextOf(Files::Read("Localization.csv")); !table.isEmpty()) {
    downloaded = CSVReader::SplitCsvGrid(table);
    isDynamicData = true;
  }
  const int stored = Service<ShellPreferences>::Get().GetLanguageSetting();
  SetLanguage(stored == -1 ? SysLanguage() : stored);
}
