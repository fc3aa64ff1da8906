/*
 * Keeps a reversed copy of the console's lines for the screen, renewed whenever they change, and
 * passes the typed line on. A line that the console doesn't take stays in the input, to be put
 * right.
 */
#include "diagnostics/console/ConsoleView.h"
#include "board/input/GMToolController.h"

void ConsoleView::Wake() {
  console->Lines().Watch(Bound([this] { ShowLines(); }));
  GMToolController::RegUIEvent(this, [this] { Close(); });
  ShowLines();
}

void ConsoleView::Send() {
  if (console->Send(input)) input = QString();
}

void ConsoleView::Prev() { input = console->history.GetPrev(); }

void ConsoleView::Next() { input = console->history.GetNext(); }

void ConsoleView::Close() { console->show = false; }

bool ConsoleView::HoldsPassword(const QString& line) const {
  // A word alone is not tested, even with a space after it; there must be a second word.
  return console && line.trimmed().contains(' ') && console->IsSecret(line);
}

void ConsoleView::ShowLines() {
  QStringList all = console->Lines().All();
  std::ranges::reverse(all);
  lines = all;
}
