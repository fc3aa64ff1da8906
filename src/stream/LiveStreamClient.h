#pragma once
#include "game/presentation/GameScreenState.h"
#include "stream/LivePanel.h"

// The live pictures of an online game: only its players get them, and each stands at its player's score.
class LiveStreamClient : public LivePanel {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LiveStreamClient);

protected:
  void Wake() override;

private:
  void DoWork();
  void StopWork();
  void SetImageInitPos();

  std::optional<QString> NameOf(const QString& nickname) const override;
  void OnSeated() override { SetImageInitPos(); }

  QPointer<GameScreenState> screen;
};
