/*
 * Shows the players of the party's slots, with figures worked out from their game records. Start
 * listens to every slot and selects one; selecting asks for its records, sets a timer that asks
 * again while they are missing, and shows the slots and the open tab. RefreshUI narrows the
 * records to the chosen source and fills that tab, except for rankings, which slot 0's service
 * answers later. That source is a single choice for all slots.
 */
#include "profile/screen/PlayerProfileManager.h"
#include "engine/Clock.h"
#include "net/messages/AwaitedAnswers.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/PartySlots.h"
#include "players/PlayerNames.h"
#include "players/UserMGR.h"
#include "profile/panels/Panels.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double animSpeed = 1.2;  // seconds that a number takes to count up

// ShowInfo indexes this with the open tab, so the order must stay that of ProfileState::Tab.
constexpr int helpTexts[] = {Texts::profileHelp, Texts::historyHelp, Texts::rankingsHelp, Texts::awardsHelp,
                             Texts::boardsHelp};  // by tab

// The result is used without a check, so the index must be that of an existing slot.
LocalPlayerInfomation& Slot(int index) { return *PartySlots::FindLocalPlayerInfomation(index); }

// The button names the other source.
QString LabelOf(GAME_RECORD_TYPE source) { return source == GAME_RECORD_TYPE::SCOREBOARD ? "VYD DEVICE" : "SCORE BOARD"; }

}  // namespace

GAME_RECORD_TYPE PlayerProfileManager::GetRecordSortingType() {
  return Slot(0).IsValid() ? Slot(0).Profile().RecordsSorting : recordType;
}

void PlayerProfileManager::SetRecordsSortingType(GAME_RECORD_TYPE type) {
  // Kept even while slot 0 has its own choice, so that the last one set here still holds when
  // nobody is signed in there.
  recordType = type;
  if (Slot(0).IsValid()) Slot(0).SetRecordsSorting(type);
}

void PlayerProfileManager::Start() {
  const auto onChanged = [this](int index) {
    ShowSlots();
    if (index == SelectedUserIndex || index == 0) ShowTab(tab);  // slot 0 has the source of all
  };
  for (int index = 0; index < PartySlots::slotCount; ++index) {
    Slot(index).ProfileChangedEvent.Add(this, onChanged);
    Slot(index).RecordChangedEvent.Add(this, onChanged);
  }
  hasBoards = UserMGR::Inst()->loginType() != LoginType::GUEST;
  // The wanted slot is used up here, so the next opening starts at slot 0 unless another is set.
  // The events are joined before, so that none caused by the query is missed.
  Select(std::exchange(PartySlots::Inst()->slotToShow, 0));
}

void PlayerProfileManager::Select(int slot) { OnLogonPlayerSelected(Slot(slot)); }

void PlayerProfileManager::OnLogonPlayerSelected(LocalPlayerInfomation& slot) {
  SelectedUserIndex = slot.Index;
  // Lateness belongs to the former selection; the new slot starts with the loading notice.
  areRecordsLate = false;
  slot.QueryRecords();
  // The timer starts anew, so that this query too gets its full time before it is repeated.
  CancelCall("AskAgain");
  CallEvery("AskAgain", AwaitedAnswers::answerSeconds, [this] { AskAgain(); });
  ShowSlots();
  ShowTab(tab);
}

// Without a link a request is dropped, and nothing tells when there is one again.
void PlayerProfileManager::AskAgain() {
  const LocalPlayerInfomation& slot = Slot(SelectedUserIndex);
  // An empty list is an answer as well; only a missing one is asked for again.
  if (!slot.IsValid() || slot.GameRecords()) return;
  areRecordsLate = true;
  // The ranking has a request and a time limit of its own, and showing its tab again would empty
  // the rows and ask anew.
  if (tab != RankingTab) ShowTab(tab);
  slot.QueryRecords();
}

int PlayerProfileManager::NoticeWithoutGames() const {
  const LocalPlayerInfomation& slot = Slot(SelectedUserIndex);
  if (!slot.IsValid() || slot.GameRecords()) return Texts::noGames;
  return areRecordsLate ? Texts::figuresNeedConnection : Texts::loading;
}

void PlayerProfileManager::ShowSlots() {
  QVariantList all;
  for (int index = 0; index < PartySlots::slotCount; ++index) {
    const LocalPlayerInfomation& slot = Slot(index);
    // The selected slot is listed even when nobody is signed in, so that the selection still has
    // an entry.
    const bool isListed = slot.IsValid() || index == SelectedUserIndex;
    all << (isListed ? QVariantMap{{"name", slot.Profile().NickName}, {"photo", slot.Picture()}, {"isOnline", true}}
                     : QVariantMap());
  }
  players = all;

  const LocalPlayerInfomation& slot = Slot(SelectedUserIndex);
  offersStyles = slot.Index == 0 && slot.IsValid();
  const Data::Profile& profile = slot.Profile();
  const bool isScoreBoard = GetRecordSortingType() == GAME_RECORD_TYPE::SCOREBOARD;
  // Without scores from the chosen source the card shows zeros.
  const auto scores = (isScoreBoard ? profile.GlobalRankingSB : profile.GlobalRanking).value_or(Data::GameRankingScores());
  card = Card(profile.NickName, slot.Picture(), 0, 0, scores.ZeroOnePPD, scores.CricketMPR, int(profile.Nationality));
}

void PlayerProfileManager::RefreshUI() {
  const GAME_RECORD_TYPE source = GetRecordSortingType();
  sourceLabel = LabelOf(source);
  if (tab == RankingTab) return QueryRanking();

  // Records that haven't come yet count as an empty list here; NoticeWithoutGames tells the two
  // cases apart.
  GameRecords::List records = GameRecords::From(Slot(SelectedUserIndex).GameRecords().value_or(GameRecords::List()), source);
  if (tab == ProfileTab) {
    // A count that is still running would go on writing its older figures between those of the new
    // one.
    StopSteps("CountUp");
    StartSteps("CountUp", CountUp(PlayerProfileProfileHandler::FromRecords(records)));
  } else if (tab == DetailTab) {
    records = GameRecords::Of(records, Family(detailType.value()));
    UpdateList(PlayerProfileDetailHandler::FromRecords(records));
  } else {
    awards = PlayerProfileAwardHandler::FromRecords(records).Texts();
  }
  Tell(tab, records.isEmpty() ? NoticeWithoutGames() : 0);
}

// The panel is taken by value because the coroutine lives on after RefreshUI has returned. After
// 0.6 of the 1.2 seconds half of each figure's way is shown; without games the loop is skipped.
Steps PlayerProfileManager::CountUp(PanelFigures panel) {
  for (const double start = Clock::Now(); panel.hasGames && Clock::Now() < start + animSpeed;) {
    figures = panel.Texts((Clock::Now() - start) / animSpeed);
    co_await NextFrame();
  }
  // The last frame seldom falls on the exact end, so the full figures are set once more.
  figures = panel.Texts();
}

// The service is slot 0's, and so is the place that follows the leaders.
void PlayerProfileManager::QueryRanking() {
  // The answer comes later, and until then the rows of another family mustn't stand under the new
  // choice.
  ShowRanks({}, -1);
  Data::IProfileHandler* service = Slot(0).ProfileHandler().get();
  Tell(RankingTab, service ? Texts::loading : Texts::figuresNeedConnection);
  CancelCall("NoRanking");
  if (!service) return;
  CallLater("NoRanking", AwaitedAnswers::answerSeconds, [this] { Tell(RankingTab, Texts::figuresNeedConnection); });
  service->QueryGameRanking(FirstGameOf(Family(rankingType.value())))
      .OnValue(this, [this](const QList<Data::GameRankingScores>& scores) {
        CancelCall("NoRanking");
        const QVariantList rows = PlayerProfileRankingHandler::FromScores(scores);
        // The search runs from the last row up, since the player's own place follows the leaders:
        // with 11 rows it starts at 10. It ends at -1 if no name fits, which ShowRanks takes as no
        // own row.
        int own = int(rows.size()) - 1;
        const QString& name = Slot(SelectedUserIndex).Profile().NickName;
        while (own >= 0 && PlayerNames::InOneLine(scores[own].NickName) != name) --own;
        ShowRanks(rows, own);
        Tell(RankingTab, rows.isEmpty() ? Texts::noGames : 0);
      });
}

// A signed-in player's figures follow when his profile comes back with the new choice.
void PlayerProfileManager::OnButtonChangedRecordType() {
  using enum GAME_RECORD_TYPE;
  const GAME_RECORD_TYPE other = GetRecordSortingType() == SCOREBOARD ? LOCAL : SCOREBOARD;
  sourceLabel = LabelOf(other);
  SetRecordsSortingType(other);
  // With nobody in slot 0 no profile comes back, so the screen is refreshed here.
  if (Slot(0).IsValid()) return;
  ShowSlots();
  RefreshUI();
}

void PlayerProfileManager::ShowInfo() {
  MessageBox::ShowGameInfo(LocalizationHelper::Text(Texts::goodToKnow), LocalizationHelper::Text(helpTexts[tab]));
}

void PlayerProfileManager::DoBack() { SceneChanger::ToGameSetting(); }
