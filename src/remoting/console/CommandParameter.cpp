#include "remoting/console/CommandParameter.h"
#include <QMetaEnum>
#include <QUuid>
#include <map>

namespace Remoting {
namespace {

bool IsEnum(QMetaType type) { return type.flags().testFlag(QMetaType::IsEnumeration); }

QByteArray ShortName(QMetaType type) {
  const QByteArray name = type.name();
  return name.contains('<') ? name : name.mid(name.lastIndexOf(':') + 1);
}

QMetaEnum MetaEnum(QMetaType type) {
  const QMetaObject* scope = IsEnum(type) ? type.metaObject() : nullptr;
  return scope ? scope->enumerator(scope->indexOfEnumerator(ShortName(type))) : QMetaEnum();
}

std::optional<QVariant> EnumValue(QMetaType type, const QString& text) {
  bool isKnown = false;
  int number = text.toInt(&isKnown);
  if (const QMetaEnum names = MetaEnum(type); !isKnown && names.isValid()) number = names.keyToValue(text.toUtf8(), &isKnown);
  QVariant value = number;
  return isKnown && value.convert(type) ? std::optional(value) : std::nullopt;
}

template <class Number>
QVariant WholeNumber(const QString& text) {
  const qint64 number = text.toLongLong();
  return QVariant::fromValue(std::in_range<Number>(number) ? Number(number) : Number());
}

}  // namespace

QString CommandParameter::TypeName() const {
  switch (Param.id()) {
    case QMetaType::QString: return "string";
    case QMetaType::QUuid: return "Guid";
    default: return ShortName(Param);
  }
}

bool CommandParameter::IsSecret() const { return Description.contains("password", Qt::CaseInsensitive); }

QStringList CommandParameter::EnumMembers() const {
  const QMetaEnum names = MetaEnum(Param);
  std::multimap<int, QString> byValue;
  for (int i = 0; i < names.keyCount(); ++i) byValue.emplace(names.value(i), names.key(i));
  QStringList members;
  for (const auto& [value, name] : byValue) members.append(name);
  return members;
}

QString CommandParameter::InitialText() const {
  if (IsEnum(Param)) {
    const char* zero = MetaEnum(Param).valueToKey(0);
    return zero ? zero : "0";
  }
  switch (Param.id()) {
    case QMetaType::Bool: return "False";
    case QMetaType::UChar: return "0";  // Qt takes it for a character
    case QMetaType::QUuid: return QUuid().toString(QUuid::WithoutBraces);
    default: return QVariant(Param).toString();
  }
}

std::optional<QVariant> CommandParameter::Conversion(const QString& text) const {
  if (IsEnum(Param)) return EnumValue(Param, text);
  switch (Param.id()) {
    case QMetaType::UChar: return WholeNumber<quint8>(text);
    case QMetaType::Short: return WholeNumber<qint16>(text);
    case QMetaType::Int: return WholeNumber<qint32>(text);
    case QMetaType::LongLong: return WholeNumber<qint64>(text);
    case QMetaType::Float: return text.toFloat();
    case QMetaType::Double: return text.toDouble();
    case QMetaType::Bool: return QVariant(text.trimmed().compare("true", Qt::CaseInsensitive) == 0);
    case QMetaType::QString: return text;
    case QMetaType::QUuid: return QUuid::fromString(text.trimmed());
    default: return QVariant(Param);
  }
}

}  // namespace Remoting
