#pragma once
#include "stream/LivePanel.h"

// Live pictures without a game, for testers: whoever types the same room is seen.
class LiveTestPanel : public LivePanel {
  Q_OBJECT
  QML_ELEMENT
  STATE(LiveTestPanel, bool, isSignedIn);
  STATE(LiveTestPanel, QString, error);

public:
  Q_INVOKABLE void OnClick(const QString& room, const QString& nickname);  // signs in, or out
  Q_INVOKABLE void Close();

private:
  std::optional<QString> NameOf(const QString& nickname) const override;
};
