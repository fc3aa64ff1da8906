#pragma once
#include "engine/Script.h"

class GamePlayerInfomation;
class MessageRequest;

// The result of a party game, read once from the host scene. PartyResults takes it to the players' accounts.
class GameRankingHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(GameRankingHandler, QString, title);
  STATE(GameRankingHandler, QVariantList, blocks);  // the winner first; RankingRow.qml names their members
  STATE(GameRankingHandler, QStringList, winners);  // none in a draw, or if a player left before the end
  STATE(GameRankingHandler, bool, isDraw);
  STATE(GameRankingHandler, int, winnerColor);
  STATE(GameRankingHandler, bool, isLeg);

public:
  ~GameRankingHandler() override;
  Q_INVOKABLE void Leave();

protected:
  void Wake() override;
  void Start() override;

private:
  Steps postGameRecord();

  std::shared_ptr<MessageRequest> requestUpload;
};
