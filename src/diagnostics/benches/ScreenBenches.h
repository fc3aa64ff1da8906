#pragma once
#include <QColor>
#include "diagnostics/tools/Tool.h"

// Panels that each show some objects and hide the others, and the way back through them.
class UITest : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(UITestScript)
  STATE(UITest, QString, shown);

private:
  void ListControls() override;
  QStringList lsStacks;
};

// Tints texts.
class UITest1 : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(UITest1Script)
  STATE(UITest1, bool, bUpdate);  // the first text keeps its own colour
  STATE(UITest1, QColor, tint);

private:
  void ListControls() override;
};

// Gives one object the other's place, in every frame.
class TestAlignController : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestAlignControllerScript)
  FIELD(QQuickItem*, sourceObj) = nullptr;
  FIELD(QQuickItem*, targetObj) = nullptr;

private:
  void ListControls() override;
  void Start() override;
  void DoAlign();
};

// Logs the name of each key that goes down.
class TestInputKey : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestInputKeyScript)

public:
  Q_INVOKABLE static void OnKey(int key);

private:
  void ListControls() override;
  void Start() override;
};

// Draws two darts, and makes a row of their round at each press of A.
class TestIns : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestInsScript)
  STATE(TestIns, QVariantList, rows);  // of {isOdd, cells}: the round, three darts and their sum

public:
  Q_INVOKABLE void _DoInstantiate(int maxRound);

private:
  void ListControls() override;
  void Start() override;

  QList<int> _TestRecords;
};

// Logs which picture is dropped on which.
class TestSwitchImage : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestSwitchImageScript)

public:
  Q_INVOKABLE static void OnDragToObject(const QString& source, const QString& target);

private:
  void ListControls() override;
};

// Shows one panel of several, and one over them that alone has the keys.
class TestUI_ShowButtons : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestUI_ShowButtonsScript)
  STATE(TestUI_ShowButtons, int, panel);
  STATE(TestUI_ShowButtons, bool, isTopLevelShown);

private:
  void ListControls() override;
};

// Shows what the switch between the partner firms' editions leaves of a screen.
class SwitchObjTool : public Tool {
  Q_OBJECT
  QML_ELEMENT
  STATE(SwitchObjTool, bool, showDefault_QUILLMARK);

private:
  void ListControls() override;
};
