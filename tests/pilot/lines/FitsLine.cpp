#include "engine/Scenes.h"
#include "pilot/Misfits.h"
#include "pilot/PilotLine.h"
#include "pilot/lines/LanguageLine.h"
#include "shell/LocalizationHelper.h"

namespace {

const QStringList allShapes = {"1920x1080", "2400x1080", "1280x800", "1024x768", "1080x1920", "768x1024", "960x1080"};
const QStringList allLanguages = {"en", "de", "ja", "ko"};
constexpr double longestMove = 1.5;
constexpr int mostTold = 24;

// A text on its way in or out may cross an edge or another text: it is judged where it comes to rest.
QStringList MisfitsAtRest(Pilot& pilot) {
  QStringList misfits;
  pilot.Arrange();
  pilot.WaitFor([&] { return (misfits = Misfits(Scenes::Get().Root())).isEmpty() || !pilot.IsAnimating(); }, longestMove);
  return misfits;
}

// "fits" checks the screen as it is, "fits 768x1024 960x1080 de" on these shapes in these languages, and "fits all" on seven
// shapes in four languages. Shape and language are afterwards as they were.
void Fits(Pilot& pilot, const PilotWords& words) {
  const QSize size = Scenes::Get().Root()->size().toSize();
  const int language = LocalizationHelper::LanguageID();
  QStringList shapes, languages;
  for (const QString& word : words.whole == "all" ? allShapes + allLanguages : QStringList(words))
    (word[0].isDigit() ? shapes : languages) << word;

  QStringList told;
  for (const QString& tag : languages.isEmpty() ? QStringList{""} : languages) {
    if (!tag.isEmpty()) LocalizationHelper::SetLanguage(LanguageNamed(tag));
    for (const QString& shape : shapes.isEmpty() ? QStringList{""} : shapes) {
      if (!shape.isEmpty()) pilot.Do("size " + shape);
      for (const QString& misfit : MisfitsAtRest(pilot)) told << QString("%1 %2 %3").arg(shape, tag, misfit).simplified();
    }
  }
  if (!languages.isEmpty()) LocalizationHelper::SetLanguage(language);
  if (!words.isEmpty()) pilot.Resize(size);
  if (!told.isEmpty()) Pilot::Fail(QString("%1 texts don't fit\n  ").arg(told.size()) + told.mid(0, mostTold).join("\n  "));
}

const PilotLine line("fits", Fits);

}  // namespace
