/*
 * Holds the texts for all instances in static members, while the newest instance sends the signal.
 * Show stores the new texts before it signals, so that whoever reads them then gets the new ones.
 */
#include "ui/text/TextSource.h"

TextSource::TextSource() { source = this; }

void TextSource::Show(const QStringList& texts, const QString& locale) {
  shown = texts;
  shownLocale = locale;
  if (!source) return;
  ++source->revision;
  emit source->changed();
}

QString TextSource::Fill(const QString& text, const QStringList& values) {
  QString filled;
  for (qsizetype i = 0; i < text.size(); ++i) {
    const bool isPlaceholder = text[i] == '{' && i + 2 < text.size() && text[i + 2] == '}';
    const int index = isPlaceholder ? text[i + 1].digitValue() : -1;
    // A placeholder without a value stays as written: its brace is copied here and the rest
    // follows.
    if (index < 0 || index >= values.size()) {
      filled += text[i];
      continue;
    }
    filled += values[index];
    // The loop adds the third step. The value itself isn't looked through.
    i += 2;
  }
  return filled;
}

QString TextSource::Join(const QString& first, const QString& second) {
  const bool isTight = shownLocale == "ja" || second.startsWith(u'님') || first.endsWith(u'：');
  return first + (isTight ? "" : " ") + second;
}
