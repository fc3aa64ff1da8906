#pragma once
#include <QQmlEngine>
#include <QQmlListProperty>
#include "engine/media/VideoPlayer.h"
#include "game/presentation/SideState.h"

// All that the screen of a game shows. It has no rules: whoever runs the game fills it, and screens bind to it alone.
class GameScreenState : public QObject {
  Q_OBJECT
  QML_ELEMENT

  // The game.
  STATE(GameScreenState, QString, title);      // its family
  STATE(GameScreenState, QString, gameName);   // "501"
  STATE(GameScreenState, int, round);          // from 1
  STATE(GameScreenState, int, roundLimit);     // 0: none
  STATE(GameScreenState, bool, isScoreBoard);  // darts are entered by hand
  STATE(GameScreenState, bool, isTeams);
  STATE(GameScreenState, bool, isOnline);           // no dart bounces out
  STATE(GameScreenState, bool, isParallel);         // all throw at once, each at a board of his own
  STATE(GameScreenState, bool, isShowMPR);          // the averages are marks per round, not points per dart
  STATE(GameScreenState, bool, isShowBPR);          // they are whole bulls per round
  STATE(GameScreenState, bool, hasRules);           // there is a page that explains it
  STATE(GameScreenState, QString, backgroundFilm);  // a file that loops behind the arena; empty: none
  STATE(GameScreenState, QStringList, roundHeads);  // where there is none, a round goes by its number

  // A drinking series. Both are empty outside one.
  STATE(GameScreenState, QString, seriesGame);       // what it calls this game
  STATE(GameScreenState, QVariantList, drinkSides);  // as DrinkStrip.qml takes them

  // The players. Only the first sideCount of the four sides play.
  STATE(GameScreenState, QVariantList, players);  // in throwing order, each {name, photo, color}
  STATE(GameScreenState, int, sideCount);
  STATE(GameScreenState, int, throwingSide);
  STATE(GameScreenState, int, nextSide);  // -1 if no turn follows
  STATE(GameScreenState, QString, nextName);
  Q_PROPERTY(QQmlListProperty<SideState> sides READ SideList CONSTANT)

  // The turn.
  STATE(GameScreenState, QVariant, background);     // the thrower's EffectAnimation; none: the plain arena
  STATE(GameScreenState, QStringList, darts);       // those thrown: "T20", "5", "S-B", "Miss"
  STATE(GameScreenState, QStringList, dartWords);   // the same spelled out: "TRIPLE 20"
  STATE(GameScreenState, QList<bool>, dartsCount);  // false for one that is written in grey
  STATE(GameScreenState, QString, lastField);       // of the last one, as Board names it
  STATE(GameScreenState, int, turnScore);
  STATE(GameScreenState, bool, isTurnOver);
  STATE(GameScreenState, bool, isBust);
  STATE(GameScreenState, QStringList, aims);       // the way to finish: "T20", "19", "DOUBLE BULL"
  STATE(GameScreenState, QStringList, litFields);  // where to aim now, as Board names its fields
  STATE(GameScreenState, QString, inRule);         // "open", "double", "master" or "triple"; empty in a game without
  STATE(GameScreenState, QString, outRule);
  STATE(GameScreenState, QString, bullRule);     // "25/50" or "50/50"; empty in a game without
  STATE(GameScreenState, bool, showsRuleSigns);  // until the thrower has scored
  STATE(GameScreenState, bool, areDartsHeld);    // they don't count yet
  STATE(GameScreenState, bool, isEntryOff);      // by hand: neither darts nor Next are taken, only an undo
  STATE(GameScreenState, bool, canBounceOut);
  STATE(GameScreenState, bool, canUndo);
  STATE(GameScreenState, bool, canPassTurn);
  STATE(GameScreenState, QString, waitsFor);        // online: whoever plays at another board just now
  STATE(GameScreenState, bool, takesTouchedDarts);  // online: a developer plays without a board

  // Games that are played for marks.
  STATE(GameScreenState, bool, hasStrokeMarks);        // strokes, in place of slash, cross and ring
  STATE(GameScreenState, QList<int>, targets);         // Cricket's seven: 25 is the bull, -1 is still hidden
  STATE(GameScreenState, QList<bool>, sealedTargets);  // closed by every side
  STATE(GameScreenState, bool, hidesTargets);          // until their first mark: any of them may be the bull
  STATE(GameScreenState, bool, isClosingAll);          // a target that the thrower has closed brings him nothing more
  STATE(GameScreenState, QList<int>, roundMarks);      // of the thrower's darts, three for each round; -1: not thrown
  STATE(GameScreenState, QList<int>, bigMarks);        // of a turn with five or more: they come up one by one
  STATE(GameScreenState, int, scoringSide);            // Scram: 0 in its first half, then 1
  STATE(GameScreenState, bool, isRoleShown);           // Scram tells the thrower whether he scores or closes
  STATE(GameScreenState, QList<int>, targetRings);     // Scram, of this turn's darts: 1 to 3 on a target, else 0

  // What lies over it for a while.
  STATE(GameScreenState, bool, isCovered);           // by menu, panel, dialog or a call: what moves by the clock stands still
  STATE(GameScreenState, bool, isStartShown);        // 3 s, or until the first key
  STATE(GameScreenState, bool, isNextPlayerShown);   // 3.3 s
  STATE(GameScreenState, bool, isDartRefused);       // one has come meanwhile, and doesn't count
  STATE(GameScreenState, bool, isFinalRoundCalled);  // his card says that this round is the last
  STATE(GameScreenState, bool, isTurnNoticeShown);   // "throw your darts", from then until the first key
  STATE(GameScreenState, int, bustStage);            // 1 for 0.8 s, then 2 for 2.2 s; else 0
  STATE(GameScreenState, int, calledScore);          // the caller's picture shows it; 0: no call
  STATE(GameScreenState, QString, award);            // its name, from the dart that earned it to the end of the turn
  STATE(GameScreenState, bool, isAwardShown);        // from a second before its film
  STATE(GameScreenState, bool, isAwardFilmShown);
  Q_PROPERTY(VideoPlayer* awardFilm MEMBER awardFilm CONSTANT)
  STATE(GameScreenState, bool, isPromptShown);  // "remove your darts"
  STATE(GameScreenState, bool, isBoardEmpty);   // the turn has left no darts in this phone's board: there are none to remove
  STATE(GameScreenState, int, promptSeconds);   // after which it ends by itself; 0: it waits
  STATE(GameScreenState, bool, isWinnerShown);
  STATE(GameScreenState, QList<int>, winners);    // indices into players: a team's both, and in a draw all who are level
  STATE(GameScreenState, QString, winnerFigure);  // that has won: a dart, or what the ranking shows
  STATE(GameScreenState, QString, winnerNote);    // a word for it
  STATE(GameScreenState, bool, isDraw);

public:
  static constexpr int maxSides = 4;

  explicit GameScreenState(QObject* parent = nullptr);
  SideState& Side(int side) const { return *sideStates[side]; }

  VideoPlayer* awardFilm = new VideoPlayer;

private:
  QQmlListProperty<SideState> SideList() { return {this, &sideStates}; }

  QList<SideState*> sideStates;
};
