#pragma once
#include <QImage>
#include "engine/Script.h"

// What another identity knows of a user without an account, on its way to the registration form.
class ThirdPartyLoginQueue : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ThirdPartyLoginQueue);

public:
  struct Newcomer {
    QString firstName, lastName, nickName, email, password;
    QImage photo;
  };

  void ThirdPartyLoginClear() { pending.reset(); }

  std::optional<Newcomer> pending;
};
