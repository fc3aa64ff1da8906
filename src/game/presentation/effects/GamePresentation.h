#pragma once
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/effects/ShowTipsHandler.h"

// Hands a screen the residents whose state it draws.
class GamePresentation : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(DemoDeviceMGR* ring READ Ring CONSTANT)
  Q_PROPERTY(ShowTipsHandler* tips READ Tips CONSTANT)

public:
  DemoDeviceMGR* Ring() const { return DemoDeviceMGR::Inst(); }
  ShowTipsHandler* Tips() const { return ShowTipsHandler::Inst(); }
};
