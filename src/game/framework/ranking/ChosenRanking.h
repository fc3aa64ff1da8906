#pragma once
#include <QQmlEngine>

// Tells the ranking scene which view the game has asked for.
class ChosenRanking : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QUrl view READ View CONSTANT)

public:
  static QUrl View();
};
