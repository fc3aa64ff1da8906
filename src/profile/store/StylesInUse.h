#pragma once
#include "engine/Script.h"

// What the main user looks like now, for each tab of the store: a `name` and a `cover`, which may be empty.
class StylesInUse : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(StylesInUse, QVariantList, previews);

public:
  Q_INVOKABLE static void ClickGoStore(int tab);

protected:
  void Wake() override;

private:
  void Refresh();
};
