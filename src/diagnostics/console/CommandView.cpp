/*
 * Links the command list on the screen to the handler that holds and runs the commands. The screen
 * names a command by its text, and each call looks that name up again in the handler, so a name
 * that has gone since is ignored. The list of names is rebuilt whenever the handler tells that its
 * functions changed.
 */
#include "diagnostics/console/CommandView.h"
#include "board/input/GMToolController.h"

using Remoting::CommandHandler;

namespace {

// Whatever is typed for SetDpi, its own row stays readable, to put it right.
constexpr double smallestScale = 0.5;
constexpr double largestScale = 2;

}  // namespace

void CommandView::Wake() {
  // Half the usual dpi gives 2, and four times the usual gives 0.25, which is raised to 0.5.
  typeScale.setBinding(
      [this] { return handler ? qBound(smallestScale, double(CommandHandler::usualDpi) / handler->dpi, largestScale) : 1; });
  handler->FunctionsChanged.Add(this, [this] { ShowNames(); });
  GMToolController::RegUIEvent(this, [this] { Close(); });
  ShowNames();
}

QVariantList CommandView::ArgumentsOf(const QString& name) const {
  const CommandHandler::Function* function = handler->Find(name);
  if (!function) return {};
  QVariantList arguments;
  for (const auto& [parameter, content] : function->arguments) {
    arguments.append(QVariantMap{{"label", parameter.Description.isEmpty() ? parameter.TypeName() : parameter.Description},
                                 {"content", content},
                                 {"secret", parameter.IsSecret()},
                                 {"members", parameter.EnumMembers()}});
  }
  return arguments;
}

void CommandView::SetContent(const QString& name, int index, const QString& text) {
  CommandHandler::Function* function = handler->Find(name);
  if (function && index < function->arguments.size()) function->arguments[index].SetContent(text);
}

void CommandView::Execute(const QString& name) {
  if (const CommandHandler::Function* function = handler->Find(name)) failure = handler->Execute(*function);
}

void CommandView::ShowNames() {
  QStringList newestFirst;
  // The handler's list is walked from its start and each name put in front, so its last function
  // comes first.
  for (const CommandHandler::Function& function : std::as_const(handler->functions)) newestFirst.prepend(function.name);
  names = newestFirst;
}
