#pragma once
#include <QQmlEngine>

// Tells a score-board scene, which serves several games, the one that it is to play.
class ChosenGame : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(Kind kind READ GetKind CONSTANT)

public:
  enum Kind { ZeroOne, CountUp, BullHunter, Cricket, HiddenCricket, Scram };
  Q_ENUM(Kind)

  static Kind GetKind();
};
