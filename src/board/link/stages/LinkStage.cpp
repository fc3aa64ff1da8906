/*
 * Ties a stage's subscriptions and delayed calls to its lifetime. The calls are filed with the
 * owner under the stage's name, so Leave ends them with one CancelCall, and two live stages of one
 * owner need different names.
 */
#include "board/link/stages/LinkStage.h"
#include <QTime>
#include "engine/bluetooth/BLEController.h"

void LinkStage::Leave() {
  for (const auto& subscription : std::exchange(subscriptions, {})) QObject::disconnect(subscription);
  owner.CancelCall(name);
}

void LinkStage::After(double seconds, Event event) { owner.CallLater(name, seconds, std::move(event)); }

void LinkStage::TraceEvery(double seconds, Event then) {
  Trace("state enter : ");
  owner.CallEvery(name, seconds, [this, then] {
    Trace(" state : ");
    if (then) then();
  });
}

void LinkStage::Trace(const QString& prefix) const {
  BLEController::Inst()->Controller().Log(IBLEController::traceTag,
                                          prefix + name + " at " + QTime::currentTime().toString("hh:mm:ss"));
}
