#pragma once
#include "net/messages/AwaitedAnswers.h"

// Lists the boards that are bound to the main user's account.
class PlayerRegisterController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlayerRegisterController, QVariantList, boards);  // each with device, serialNumber, bindDate and vendor
  STATE(PlayerRegisterController, int, notice);           // the id of the text that says why there are none, or 0

public:
  Q_INVOKABLE void DoBack();

protected:
  void Start() override;

private:
  void OnProducts(const QJsonObject& reply);
  void OnNoAnswer() override;
};
