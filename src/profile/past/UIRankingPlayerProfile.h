#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"
#include "profile/past/RankingText.h"

// Puts a past game into the terms of a RankingView, a past match into those of a MatchRankingView. The text of a game doesn't
// know who has won it, nor who was level: its figures alone don't tell. Each player has the guest picture until his own photo
// is there.
class UIRankingPlayerProfile : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(UIRankingPlayerProfile, bool, showsGame);
  STATE(UIRankingPlayerProfile, bool, showsMatch);
  STATE(UIRankingPlayerProfile, QVariantMap, view);  // the properties of that one

public:
  Q_INVOKABLE void Open(const QString& text, int family);  // nothing when it can't be read
  Q_INVOKABLE void Close() { Open({}, 0); }

protected:
  void Wake() override;

private:
  void LeaveOutSoloPoints();
  void Show();
  QVariantMap ViewOf(const RankingText::Game& game);
  QVariantMap ViewOf(const RankingText::Match& match);
  QUrl PhotoOf(const RankingText::Player& player);

  RankingText::Result result;
  QMap<qint64, HeldPicture> photos;  // an empty one is on its way
};
