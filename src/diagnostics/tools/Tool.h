#pragma once
#include "engine/Script.h"

// A tester's tool: a table of controls, which a class lists in ListControls. ToolTable.qml shows the table, and ToolScreen.qml is
// a whole scene for it. A control's name is its objectName; its words are the tester's, and are not translated.
class Tool : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(Tool, QVariantList, groups);  // of {title, columns, controls: [{kind, name, text}]}
  STATE(Tool, QVariantMap, values);   // by name: whether a switch is lit, what a field holds or a read-out says

public:
  Q_INVOKABLE void Press(const QString& name);
  Q_INVOKABLE void SetText(const QString& name, const QString& text);  // of a field, or of a read-out that has no function
  Q_INVOKABLE void Refresh();                                          // asks all switches and read-outs anew, as each press does

protected:
  using Action = std::function<void()>;

  virtual void ListControls() = 0;
  void Group(const QString& title, int columns);
  void Button(const QString& name, const QString& text, Action action);
  void Switch(const QString& name, const QString& text, std::function<bool()> isLit, Action action);
  void Field(const QString& name, const QString& label, const QString& text = {}, Action whenEntered = {});
  void Secret(const QString& name, const QString& label);  // a field that doesn't show what is typed
  void ReadOut(const QString& name, const QString& label, std::function<QString()> text = {});

  QString Text(const QString& name) const { return values.value()[name].toString(); }

private:
  void Wake() final;
  void Add(const char* kind, const QString& name, const QString& text);

  QVariantList listed;
  std::map<QString, Action> actions;
  std::map<QString, std::function<QVariant()>> readings;
};
