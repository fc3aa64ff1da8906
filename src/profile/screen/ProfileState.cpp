/*
 * Holds what every tab of the profile screen shows and leaves the filling to a derived class.
 * Opening a tab or changing a family or month calls its RefreshUI, which hands results back
 * through UpdateList, ShowRanks and Tell, at once or later.
 */
#include "profile/screen/ProfileState.h"
#include "board/input/GMToolController.h"
#include "players/Countries.h"
#include "profile/panels/Panels.h"
#include "shell/AppMode.h"
#include "shell/StringTools.h"

namespace Detail = PlayerProfileDetailHandler;

void ProfileState::Wake() {
  AppMode::Inst()->appFollowStep = AppFollowStep::players;
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  detailType = rankingType = int(Family::ZeroOne);
  ownRank = -1;
  Plot();
}

QVariantMap ProfileState::Card(const QString& name, const QUrl& photo, qint64 uid, double rating, double ppd, double mpr,
                               int country) {
  // Added to a negative uid to get a positive number: -1 reads 99999999, while 42 is padded to
  // 00000042.
  constexpr qint64 idsOfEightDigits = 100'000'000;
  const auto text = [](double value) { return Figure{value, Figure::Average}.Text(); };
  return {{"nickName", name},
          {"portrait", photo},
          {"id", QString("ID : %1").arg(uid < 0 ? uid + idsOfEightDigits : uid, 8, 10, QChar('0'))},
          {"isGuest", uid <= 0},
          {"rating", text(rating)},
          {"ppd", "PPD : " + text(ppd)},
          {"barePpd", text(ppd)},
          {"mpr", "MPR : " + text(mpr)},
          {"location", Countries::Name(country)}};
}

void ProfileState::ShowTab(int chosen) {
  tab = chosen;
  // The kept notice is shown first, as RefreshUI may replace it.
  notice = notices[chosen];
  if (chosen != RegisterTab) RefreshUI();
}

// A tab that isn't open keeps its notice until ShowTab brings it up.
void ProfileState::Tell(int ofTab, int textId) {
  notices[ofTab] = textId;
  notice = notices[tab];
}

void ProfileState::ChooseFamily(int family) {
  if (family == (tab == DetailTab ? detailType.value() : rankingType.value())) return;
  if (tab == DetailTab) {
    detailType = family;
    // Score types differ by family, so the choice is dropped, and the old history with it, before
    // new rows are there.
    chosenScoreType.reset();
    UpdateList({});
  } else {
    rankingType = family;
    ShowRanks({}, -1);
  }
  RefreshUI();
}

void ProfileState::OnChangRankingMonth() {
  rankingMonth = rankingMonth == 1 ? 10 : 1;
  ShowRanks({}, -1);
  RefreshUI();
}

void ProfileState::ShowRanks(const QVariantList& rows, int own) {
  ranks = rows;
  ownRank = own;
}

void ProfileState::UpdateList(const QJsonArray& newestFirst) {
  history = newestFirst;
  scoreTypes = Detail::CarriedBy(history);
  Plot();
}

void ProfileState::ChooseScoreType(int type) {
  chosenScoreType = type;
  Plot();
}

void ProfileState::Plot() {
  // A chosen type that this history lacks is only passed over, and holds again once a history
  // carries it.
  const bool isCarried = chosenScoreType && scoreTypes.value().contains(*chosenScoreType);
  scoreType = isCarried ? *chosenScoreType : Detail::ScoreTypeOf(Family(detailType.value()), scoreTypes);
  const Detail::Graph graph = Detail::Plot(history, Detail::ScoreType(scoreType.value()));
  intervalNum = graph.IntervalNum;
  days = graph.days;
}

// A day outside the history yields an undefined value and so an empty text.
QString ProfileState::RankDataOf(int day) const { return StringTools::DecodeHtmlChars(history.at(day)["RankResult"].toString()); }
