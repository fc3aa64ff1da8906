#pragma once
#include "engine/Script.h"

// The terms and the privacy rules in the app's language. A complete set in the data folder replaces the packaged ones.
class PrivateRuleController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, isOverlay) = false;  // over another screen, and no scene of its own
  STATE(PrivateRuleController, QString, terms);
  STATE(PrivateRuleController, QString, privacy);

public:
  Q_INVOKABLE void DoBack();
  Q_INVOKABLE void LogFilesFound() const;

signals:
  void closed();

protected:
  void Start() override;

private:
  QString Read(const QString& kind) const;

  int txtCheck = 0;  // how many of the set are there
};
