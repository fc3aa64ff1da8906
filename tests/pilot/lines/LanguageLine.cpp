#include "pilot/lines/LanguageLine.h"
#include "engine/Preferences.h"
#include "pilot/PilotLine.h"
#include "shell/LocalizationHelper.h"

int LanguageNamed(const QString& tag) {
  const int id = LocalizationHelper::LanguageOf(tag);
  if (id == LocalizationHelper::English && !tag.startsWith("en")) Pilot::Fail("the app doesn't speak " + tag);
  return id;
}

// "language de": chooses and stores the language, as the settings screen does.
static const PilotLine language("language", [](Pilot& pilot, const PilotWords& words) {
  const int id = LanguageNamed(words.Word(0));
  LocalizationHelper::SetLanguage(id);
  Preferences::SetInt("LanguageID", id);
  pilot.Frame();
});
