#pragma once
#include <QJsonArray>
#include "engine/Script.h"

// Asks for the server's notices when its screen starts, and shows each of them once.
class AnnouncementController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(AnnouncementController, QString, notice);  // empty between them

public:
  void DoXXX();  // only every tenth call asks

protected:
  void Start() override;

private:
  Steps Show(QJsonArray notices);

  int iDoCount = 0;
};
