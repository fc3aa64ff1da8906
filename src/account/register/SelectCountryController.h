#pragma once
#include "engine/Script.h"

// The countries to choose from, each with its `value`, `name` and `flag`. The phone's own stands first, then they
// go by the language's alphabet.
class SelectCountryController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(SelectCountryController, QVariantList, countries);

public:
  Q_INVOKABLE QString NameOf(int value) const;  // empty for none

protected:
  void Wake() override;
};
