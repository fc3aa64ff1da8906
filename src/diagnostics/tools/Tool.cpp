/*
 * Builds a tool's table once, in Wake, and then keeps its values current. ListControls files
 * things under a control's name: its row in the table, its action for Press and its reading for
 * Refresh. Typed texts and readings meet in `values` under that same name, so two controls must
 * not share one.
 */
#include "diagnostics/tools/Tool.h"

void Tool::Wake() {
  ListControls();
  Refresh();
  groups = listed;
}

void Tool::Press(const QString& name) {
  if (const Action action = actions[name]) action();
  Refresh();
}

void Tool::Refresh() {
  // Starting from the old values keeps the texts of fields, which no reading supplies.
  QVariantMap now = values;
  for (const auto& [name, read] : readings) now[name] = read();
  values = now;
}

void Tool::Group(const QString& title, int columns) { listed << QVariantMap{{"title", title}, {"columns", columns}}; }

void Tool::Button(const QString& name, const QString& text, Action action) {
  Add("button", name, text);
  actions[name] = std::move(action);
}

void Tool::Switch(const QString& name, const QString& text, std::function<bool()> isLit, Action action) {
  Button(name, text, std::move(action));
  readings[name] = std::move(isLit);
}

void Tool::Field(const QString& name, const QString& label, const QString& text, Action whenEntered) {
  Add("field", name, label);
  SetText(name, text);
  actions[name] = std::move(whenEntered);
}

void Tool::Secret(const QString& name, const QString& label) {
  Add("secret", name, label);
  SetText(name, {});
}

void Tool::ReadOut(const QString& name, const QString& label, std::function<QString()> text) {
  Add("readOut", name, label);
  if (text) readings[name] = std::move(text);
}

void Tool::SetText(const QString& name, const QString& text) {
  QVariantMap now = values;
  now[name] = text;
  values = now;
}

void Tool::Add(const char* kind, const QString& name, const QString& text) {
  // toMap gives a copy, so the changed group has to be put back. Group must have been called
  // before, as last() needs an element.
  QVariantMap group = listed.last().toMap();
  group["controls"] = group["controls"].toList() << QVariantMap{{"kind", kind}, {"name", name}, {"text", text}};
  listed.last() = group;
}
