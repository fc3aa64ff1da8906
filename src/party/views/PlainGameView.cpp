/*
 * Turns the records of AwardHandler into the lists that the screen shows. Refresh rebuilds them as
 * a whole, once in Wake and again at each ChangedEvent, and Wake returns before either if there is
 * no AwardHandler.
 */
#include "party/views/PlainGameView.h"
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "party/protocol/AwardHandler.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

void PlainGameView::Wake() {
  isByHand = GlobalData::Get().IsScoreBoardMode();
  if (!AwardHandler::Inst()) return;
  AwardHandler::Inst()->ChangedEvent.Add(this, [this] { Refresh(); });
  Refresh();
}

void PlainGameView::Start() {
  GMToolController::RegUIEvent(
      this, [this] { Leave(); }, [this] { Leave(); });
}

void PlainGameView::Refresh() {
  AwardHandler& records = *AwardHandler::Inst();
  const QList<QUuid> order = records.ThrowOrder();
  QList<const GamePlayerInfomation*> listed;
  for (const QUuid& id : order) listed << AwardHandler::FindGamePlayerInfomation(id);
  // Stable, so that slots of the same rank stay in throw order.
  std::ranges::stable_sort(listed, {}, [](const auto* slot) { return AwardHandler::GetRank(slot->Index); });

  QVariantList shown;
  // The color is the place in the throw order, not in the sorted list: whoever threw second and
  // won is listed first, with color 1.
  for (const GamePlayerInfomation* slot : listed)
    shown << QVariantMap{{"name", slot->Profile().NickName}, {"score", slot->Score}, {"color", order.indexOf(slot->PartyId)}};
  QStringList thrown;
  // A dart whose location has no key is left out.
  for (const Data::Record& dart : records.TurnDarts())
    if (const KeyMap* key = KeyMapMGR::Find(dart.Location)) thrown << key->name;

  isOver = !records.Ranks().isEmpty();
  players = shown;
  thrower = isOver ? 0 : int(listed.indexOf(AwardHandler::FindCurrentPlayer()));
  darts = thrown;
}

void PlainGameView::Leave() { SceneChanger::ToGameSelect(); }
