#pragma once
#include <QObject>
#include <QQmlEngine>
#include <QStringList>
#include "engine/Fields.h"

// The texts of the chosen language, by id. The shell fills it; screens read it through Texts.qml.
class TextSource : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString locale READ Locale NOTIFY changed)

public:
  TextSource();

  static void Show(const QStringList& texts, const QString& locale);  // every text on the screen follows
  static QString Locale() { return shownLocale; }                     // such as "de" or "zh_TW"

  Q_INVOKABLE static QString Text(int id) { return shown.value(id); }
  // Fills {0}, {1} ... in one pass: a value may itself contain "{1}".
  Q_INVOKABLE static QString Fill(const QString& text, const QStringList& values);
  // A name and what is said of it. Japanese words and a Korean particle follow it at once, and a wide colon has its own room.
  Q_INVOKABLE static QString Join(const QString& first, const QString& second);

signals:
  void changed();

private:
  static inline QStringList shown;
  static inline QString shownLocale = "en";
  static inline Ref<TextSource> source;
  Q_PROPERTY(int revision MEMBER revision NOTIFY changed)
  int revision = 1;
};
