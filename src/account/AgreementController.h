#pragma once
#include "engine/Script.h"

// The consent panel: shown when the server asks for it, it signs in again with what the user has accepted.
class AgreementController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(AgreementController, bool, acceptsTerms);
  STATE(AgreementController, bool, acceptsPrivacy);

public:
  Q_INVOKABLE void Check_Vyd();
  Q_INVOKABLE void Leave();

protected:
  void Start() override;
};
