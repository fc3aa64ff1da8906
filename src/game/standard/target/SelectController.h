#pragma once
#include <QQmlEngine>
#include <QSet>
#include "engine/Fields.h"

// What is chosen before a game of Target: the areas, named as in GamePanelController, and the number of hits that wins.
class SelectController : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("Game_Target has one")
  STATE(SelectController, QStringList, areas);
  STATE(SelectController, int, count);  // 0: none yet
  STATE(SelectController, bool, isConfirmed);
  STATE(SelectController, bool, wasRefused);  // OK came too early: from then on the screen says what is missing

public:
  enum Group { AllDouble, AllTriple, Cricket, Outer, AllInner, CricketMaster };
  Q_ENUM(Group)

  bool GetAreaState(const QString& area) const { return areas.value().contains(area); }
  void ChangeAreaColor(const QString& area, bool isOn);
  Q_INVOKABLE void Toggle(const QString& area) { ChangeAreaColor(area, !GetAreaState(area)); }
  Q_INVOKABLE void PressGroup(Group group);  // on and off in turn, whatever has become of its areas in between
  Q_INVOKABLE void Clear() { areas = QStringList(); }
  Q_INVOKABLE void Select_Target_Hit(int hits) { count = hits; }
  Q_INVOKABLE void OK();

signals:
  void confirmed();

private:
  QSet<Group> groupsOn;
};
