#pragma once
#include <stdexcept>
#include "remoting/Event.h"
#include "remoting/console/CommandParameter.h"

namespace Remoting {

// A command was given the wrong number of words.
struct ArgumentError : std::invalid_argument {
  using invalid_argument::invalid_argument;
};

// The table of text commands. A command's parameters are those of its code; the text names and describes them:
// "Name", "Name [first, second]" or "Name [first] [result]". Whoever registers a command unregisters it before it is gone.
class Command {
public:
  struct Analysis {
    explicit Analysis(const QString& text);  // throws unless it begins with a name
    QString Command;
    QStringList Parameters;
    QString Return;
  };

  template <class Code>
  void Register(const QString& text, Code executer) {
    Register(text, std::move(executer), [](const auto&) {});
  }
  template <class Code, class OnResult>
  void Register(const QString& text, Code executer, OnResult value) {
    RegisterTyped(text, std::function(std::move(executer)), std::move(value));
  }
  void Unregister(const QString& name);  // all of exactly that name

  // Runs all commands of that name, in any case of letters, and tells how many.
  int Run(const QString& name, const QStringList& words);

  Event<QString, CommandParameter, QList<CommandParameter>> RegisterEvent;  // name, result, parameters
  Event<QString> UnregisterEvent;

private:
  using Handler = std::function<void(const QVariantList&)>;
  struct Entry {
    QString name;
    QList<CommandParameter> parameters;
    Handler handler;
  };

  template <class Result, class... Parameters, class OnResult>
  void RegisterTyped(const QString& text, std::function<Result(Parameters...)> executer, OnResult value) {
    Add(text, QMetaType::fromType<Result>(), {QMetaType::fromType<std::remove_cvref_t<Parameters>>()...},
        [=](const QVariantList& values) {
          const auto call = [&]<size_t... index>(std::index_sequence<index...>) {
            return executer(qvariant_cast<std::remove_cvref_t<Parameters>>(values[index])...);
          };
          if constexpr (std::is_void_v<Result>)
            call(std::index_sequence_for<Parameters...>());
          else
            value(call(std::index_sequence_for<Parameters...>()));
        });
  }
  void Add(const QString& text, QMetaType result, const QList<QMetaType>& types, Handler handler);

  std::vector<std::shared_ptr<const Entry>> entries;
};

}  // namespace Remoting
