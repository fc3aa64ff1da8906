#pragma once
#include <QColor>
#include "engine/Script.h"

// The menu of the key-pad edition: a button opens its area in a colour of its own, and left alone the menu attracts.
class HeronMenuController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(HeronMenuController, int, idleState);  // 0: not idle; 1: all idle buttons fill from the left; 2: from either side in turn
  STATE(HeronMenuController, int, openButton);  // whose area is open, or -1

public:
  enum Button { Play, ByHand, Settings, Online, Players };
  Q_ENUM(Button)

  // The settings have no area, and so no theme.
  Q_INVOKABLE static QColor colorToUse(int button);
  Q_INVOKABLE static QColor outsideColor(int button);

  Q_INVOKABLE void OpenNormalButton(int button);
  Q_INVOKABLE static void ShowVolume();

signals:
  void chosen(int button);  // the settings, or the button whose area is open already

protected:
  void Start() override;
  bool eventFilter(QObject* window, QEvent* event) override;

private:
  void EndIdleMode();
  Steps FallIdle();
};
