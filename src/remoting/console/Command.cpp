#include "remoting/console/Command.h"
#include <QRegularExpression>

namespace Remoting {
namespace {

QVariantList Convert(const QList<CommandParameter>& parameters, const QStringList& words) {
  if (words.size() != parameters.size()) throw ArgumentError("命令參數數量為" + std::to_string(parameters.size()));
  QVariantList values;
  for (qsizetype i = 0; i < words.size(); ++i)
    values.append(parameters[i].Conversion(words[i]).value_or(QVariant(parameters[i].Param)));
  return values;
}

}  // namespace

Command::Analysis::Analysis(const QString& text) {
  constexpr auto anyScript = QRegularExpression::UseUnicodePropertiesOption;
  static const QRegularExpression form(R"(^\s*(\w+)\s*(?:\[([^\]]*)\]\s*(?:\[([^\]]*)\])?)?)", anyScript);
  static const QRegularExpression betweenWords(R"(\W+)", anyScript);
  const QRegularExpressionMatch match = form.match(text);
  if (!match.hasMatch()) throw std::invalid_argument("A command needs a name: " + text.toStdString());
  Command = match.captured(1);
  Parameters = match.captured(2).split(betweenWords, Qt::SkipEmptyParts);
  Return = match.captured(3).trimmed();
}

void Command::Add(const QString& text, QMetaType result, const QList<QMetaType>& types, Handler handler) {
  const Analysis analysis(text);
  QList<CommandParameter> parameters;
  for (const QMetaType type : types) parameters.append({type, analysis.Parameters.value(parameters.size())});
  entries.push_back(std::make_shared<const Entry>(Entry{analysis.Command, parameters, std::move(handler)}));
  RegisterEvent.Raise(analysis.Command, {result, analysis.Return}, parameters);
}

void Command::Unregister(const QString& name) {
  if (std::erase_if(entries, [&](const auto& entry) { return entry->name == name; }) > 0) UnregisterEvent.Raise(name);
}

int Command::Run(const QString& name, const QStringList& words) {
  auto chosen = entries;  // a command may register and unregister
  std::erase_if(chosen, [&](const auto& entry) { return entry->name.compare(name, Qt::CaseInsensitive) != 0; });
  for (const auto& entry : chosen) entry->handler(Convert(entry->parameters, words));
  return int(chosen.size());
}

}  // namespace Remoting
