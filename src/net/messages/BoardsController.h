#pragma once
#include "engine/Script.h"

// Binds boards to the user's account.
class BoardsController : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  static void DoAddVydProduct(const QString& device, const QString& serialNumber, const QString& vendor);

protected:
  void Wake() override;
};
