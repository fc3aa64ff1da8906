#pragma once
#include <QQmlEngine>
#include <QUrl>
#include "engine/Fields.h"

class LiveSeat;

// What the screen shows of one player, or of one team in two against two.
class SideState : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("GameScreenState has four")

  STATE(SideState, QString, name);     // of a team: who throws in this round
  STATE(SideState, QString, partner);  // the other one; empty without teams
  STATE(SideState, QUrl, photo);
  STATE(SideState, int, color);  // an index into Theme.players
  STATE(SideState, int, score);
  STATE(SideState, double, average);
  STATE(SideState, QVariant, line);  // a text in place of the average, if it is set
  STATE(SideState, bool, isOut);
  STATE(SideState, QList<int>, roundScores);               // of all rounds so far, the one being played included
  STATE(SideState, QStringList, roundWords);               // "Half"; where there is none, the round shows its score
  STATE(SideState, QList<int>, marks);                     // Cricket: 0 to 3 on each target
  Q_PROPERTY(LiveSeat* live READ Live NOTIFY liveChanged)  // his camera in an online game, or none
  Q_MOC_INCLUDE("game/presentation/live/LiveSeat.h")

public:
  using QObject::QObject;

  LiveSeat* Live() const;
  void SetLive(LiveSeat* seat);

signals:
  void liveChanged();

private:
  QPointer<LiveSeat> live;
};
