/*
 * A static call sends through the one instance, whose `Wake` has registered the handlers for the
 * reply.
 */
#pragma once
#include "net/messages/AwaitedAnswers.h"

// Binds boards to the user's account.
class BoardsController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BoardsController);

public:
  static void DoAddVydProduct(const QString& device, const QString& serialNumber, const QString& vendor);

protected:
  void Wake() override;
};
