#pragma once
#include "diagnostics/tools/Tool.h"
#include "gamebox/NewGameBox.h"

// Lights the Dadu Dod's lamps, digits and signs one by one, whether or not it is linked.
class TestGameBox : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestGameBoxScript)

private:
  void ListControls() override;
  void ListMarks();
  void ListPlayerBlock();
  void ListPictures();
  void ListOlderEncoder();
  void Pooled(const QString& name, const QString& text, Action calls);

  NewGameBox newGameBox;
};
