#pragma once
#include <deque>
#include "engine/Script.h"
#include "party/protocol/Slots.h"

struct GameUser;
namespace Data {
class IPartyView;
}

// The records of the running party: who plays, in which order, whose turn it is, darts, scores and placings. It follows the
// engine's events through the first client, so nothing here lags, and all of it stays when the engine has let the players go.
class AwardHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(AwardHandler);

public:
  // These answer without a party, too. An index is that of a slot: slot i is client i's, those of other phones follow.
  static QList<QUuid> GetPlayers();
  static int GetRank(int index);     // 1 for the winner, shared by who is level; 0 until the placings are there
  static QList<int> FirstPlayers();  // the indices of all that have rank 1: several in a draw
  static GamePlayerInfomation* FindGamePlayerInfomation(const QUuid& id);
  static GamePlayerInfomation* FindCurrentPlayer();
  static GAME_TYPE GetGameType();

  std::deque<GamePlayerInfomation>& Slots() { return players; }
  QList<QUuid> ThrowOrder() const;
  QList<Data::Record> TurnDarts() const;  // the first one first
  int Round() const;                      // the number of the thrower's turn
  int MaxRounds() const;
  const QList<Data::Rank>& Ranks() const { return ranks; }  // asking the engine for them ends the client: ask here

  bool isResultKept = false;       // by PartyResults
  Remoting::Event<> ChangedEvent;  // after any of the above, or a profile, has changed

protected:
  void Wake() override;

private:
  void OnParty(const std::shared_ptr<Data::IPartyView>& party);
  void FollowDarts(const GameUser& user);
  void FollowScores(const GameUser& user);
  void SetOrder(const QList<QUuid>& ids);
  void TakeOverTurn(const QUuid& id);
  void BeginTurn(const QUuid& id);
  void AddOneRecord(const Data::Record& record);
  void RemoveOneRecord();
  void SetScore(const QUuid& id, int score);
  GamePlayerInfomation* Find(const QUuid& id);
  bool AreLevel(const QUuid& better, const QUuid& next);

  std::shared_ptr<Data::IPartyView> view;
  std::deque<GamePlayerInfomation> players;
  QList<QUuid> tossedOrder;
  QUuid currentPlayerPartyId;
  qsizetype dartsBeforeTurn = 0;  // in the thrower's record
  QList<Data::Rank> ranks;
  Remoting::Lifetime thisParty;
  Remoting::Lifetime lifetime;
};
