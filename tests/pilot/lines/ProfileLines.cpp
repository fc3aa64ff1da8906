/*
 * Adds what the profile screen shows to the pilot's state, as one flat object, or nothing while
 * there is no such screen.
 */
#include "pilot/PilotLine.h"
#include "profile/screen/ProfileState.h"

namespace {

const PilotState state([](QJsonObject& json) {
  const ProfileState* shown = ProfileState::Inst();
  if (!shown) return;
  QVariantMap all = shown->awards;
  all.insert(shown->figures);
  all.insert(shown->card);
  if (shown->tab == ProfileState::AwardTab) all.insert(shown->awards);  // both have a rating
  all.remove("portrait");
  json["profile"] = QJsonObject::fromVariantMap(all);
});

}  // namespace
