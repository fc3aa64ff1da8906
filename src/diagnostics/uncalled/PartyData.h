#pragma once
#include "board/input/GlobalConverter.h"
#include "party/protocol/Nationality.h"
#include "party/protocol/login/SignInRun.h"

// What the party's data mean, and a sign-in to its service by a token. Nothing in the app calls these.
namespace Uncalled {
QString GetHitSignString(LOCATION location);  // "Miss", "5", "D16", "T20", "S-B", "D-B"; fails for what is no dart

namespace NationDescriptionHelper {
QString GetDescription(Data::NATIONALITY nation);  // "Costa-Rica"; fails for an unknown one
}

// For a dart of a suggestion, the party's or the app's.
template <class Dart>
bool IsLocation(const Dart& dart, LOCATION location) {
  return dart.Group == GlobalConverter::ToGroup(location) && dart.Muit == GlobalConverter::ToMultiple(location);
}

struct VerifyFBStage : VerifyStage {
  VerifyFBStage(std::shared_ptr<Data::IVerify> verify, const QString& token)
      : VerifyStage([=] { return verify->FBLogin(token); }) {}
};
}  // namespace Uncalled
