/*
 * Text, Number and Flag all ask Value and then convert what it finds, so an override wins over the
 * file for each of them.
 */
#include "shell/Deployment.h"
#include <QJsonDocument>
#include "engine/Files.h"

static constexpr auto fileName = "deployment.json";

QString Deployment::Text(const QString& name, const QString& fallback) { return Value(name).toString(fallback); }

int Deployment::Number(const QString& name, int fallback) {
  const QJsonValue value = Value(name);
  bool isDigits = false;
  // Digits in a string are tried first: "8080" gives 8080. A JSON number has no string form here,
  // fails this and is read by toInt below.
  const int digits = value.toString().toInt(&isDigits);
  return isDigits ? digits : value.toInt(fallback);
}

bool Deployment::Flag(const QString& name, bool fallback) { return Value(name).toBool(fallback); }

void Deployment::Override(const QString& name, const QJsonValue& value) { overrides[name] = value; }

QJsonValue Deployment::Value(const QString& name) {
  if (overrides.contains(name)) return overrides.value(name);
  // Where nothing can be read, an empty object stands in, so no warning follows.
  const QJsonDocument file = QJsonDocument::fromJson(Files::Read(fileName).value_or("{}"));
  if (!file.isObject()) qWarning() << fileName << "is no JSON object, so" << name << "keeps its default";
  return file.object().value(name);
}
