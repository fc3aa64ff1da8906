/*
 * Loads the terms and the privacy rules in the current language. Start first counts the files in
 * the data folder, because Read relies on that count to choose between them and the packaged
 * texts. Leaving closes the overlay or returns to the settings.
 */
#include "game/setup/settings/PrivateRuleController.h"
#include "board/input/GMToolController.h"
#include "engine/Files.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {
constexpr auto termsKind = "TC";
constexpr auto privacyKind = "PR";
// Language numbers run from 1 to this one, so the last number is also the count.
constexpr int languageCount = LocalizationHelper::Spanish;

QString FileOf(const QString& kind, int language) { return QString("privateRule/%1_%2.txt").arg(kind).arg(language); }
}  // namespace

void PrivateRuleController::Start() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  for (int language = 1; language <= languageCount; ++language)
    txtCheck += Files::Exists(FileOf(termsKind, language)) + Files::Exists(FileOf(privacyKind, language));
  terms = Read(termsKind);
  privacy = Read(privacyKind);
}

QString PrivateRuleController::Read(const QString& kind) const {
  const QString file = FileOf(kind, LocalizationHelper::LanguageID());
  // Each language needs both files. A single missing one, in whatever language, makes the packaged
  // texts serve for all.
  std::optional<QByteArray> text = txtCheck == 2 * languageCount ? Files::Read(file) : std::nullopt;
  // This also catches a file that was counted but could not be read. If the package has none
  // either, the text stays empty.
  if (!text) text = Files::ReadPackaged("texts/" + file);
  return QString::fromUtf8(text.value_or(""));
}

void PrivateRuleController::DoBack() { isOverlay ? emit closed() : SceneChanger::ToSetting(); }

void PrivateRuleController::LogFilesFound() const { qInfo("Files of terms and privacy rules: %d", txtCheck); }
