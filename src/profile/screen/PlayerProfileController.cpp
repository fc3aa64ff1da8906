/*
 * Fills the profile screen with the main user and his partners, one of them selected at a time.
 * QueryOf turns the selected uid, a kind and the chosen family into a query; RefreshUI has it
 * answered from stored figures for a local user, by ProfileQueries when signed in, or else by the
 * last answer kept. Answers of either sort end in Show, which fills one panel and sets its notice.
 * A signal counts only while its query equals the one the screen would ask now, so late answers
 * for another user or choice are dropped.
 */
#include "profile/screen/PlayerProfileController.h"
#include <QScopedValueRollback>
#include "account/AccountTools.h"
#include "net/QvNetworkController.h"
#include "net/partners/PartnerController.h"
#include "players/AGSDHandler.h"
#include "players/AccountRecord.h"
#include "players/Countries.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"
#include "players/UserLists.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "profile/panels/Panels.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using enum ProfileQuery::Kind;

// The ids run on from the first, so the next two are 741 and 742; a name put in between would
// shift those after it.
enum {
  textRatingHelp = 740,
  textPPDHelp,
  textMPRHelp,
};

UserMGR& Users() { return *UserMGR::Inst(); }

// A uid of 0 never counts as local, so such a user takes the server's way in RefreshUI.
bool IsLocal(qint64 uid) { return uid != 0 && AGSDHandler::IsLocal(uid); }

// The main user stands first in every mode. A guest has the photo that he has in the games.
std::vector<UserPtr> Everybody() {
  std::vector<UserPtr> users = {Users().mainUser()};
  for (int slot = 1; slot < UserInfo::MAX_PARTY_USER; ++slot) users.push_back(Users().GetPartner(slot));
  // Partner 0 goes to the end, and only if he is somebody else than the main user, so the slots
  // before him keep their numbers.
  if (const UserPtr first = Users().GetPartner(0); first->uid != users[0]->uid) users.push_back(first);
  // Only negative uids are looked up among the players of the games; an empty slot, or a user who
  // isn't found there, stays as it was.
  for (UserPtr& user : users)
    if (const UserPtr seated = user && user->uid < 0 ? Users().GetPlayUserByUid(user->uid) : nullptr) user = seated;
  return users;
}

// Figures without an account belong to the seat, whoever sits there: so a name that was typed for a game doesn't count.
QString NameOf(const UserInfo& user) {
  if (user.uid >= 0) return user.nickName();
  return user.characterName.isEmpty() ? UserInfo::GuestName(user.uid) : user.characterName;
}

// Never the robot's that plays in his seat.
QUrl PhotoOf(UserInfo& user) {
  // The flag is changed on the user himself, so the rollback has to restore it once the photo's
  // address is made.
  const QScopedValueRollback asPerson(user.isAI, false);
  return user.ShownPhoto();
}

// The file's own three figures are never written.
QJsonObject LocalAccount(qint64 uid) {
  UserInfo summary;
  summary.uid = uid;
  UserFile::Inst()->LoadUserInfo(summary);
  // PPD and MPR are taken from the figures of their games, and the rating from the summary loaded
  // above.
  QJsonObject account = AGSDHandler::GetAccount(uid);
  account["PPD"] = account.value("01Game")["PointPerDart"];
  account["MPR"] = account.value("Cricket")["MarkPerRound"];
  account["Rating"] = summary.Rating;
  for (const char* family : {"Cricket", "CountUp", "BullHunter"}) {
    // toObject gives a copy, so the figures must be put back below. A family that was never played
    // becomes an object too.
    QJsonObject figures = account[family].toObject();
    figures["HighestScore"] = AccountRecord::BestScore(figures);  // as the records of a party tell it
    account[family] = figures;
  }
  return account;
}

// Gives stored figures the shape of a server's answer, so that Show treats both alike: the account
// itself for Profile and Award, and rows under "datas" for the other kinds.
QJsonObject LocalAnswer(const ProfileQuery& query, UserLists::Users users) {
  if (query.kind == Profile || query.kind == Award) return LocalAccount(query.uid);
  const QJsonObject stored = (query.kind == Detail ? AGSDHandler::GetDetails : AGSDHandler::GetRanks)(query.uid, query.mainType);
  QVariantList rows = stored["datas"].toArray().toVariantList();
  if (query.kind == Detail) std::ranges::reverse(rows);  // the server's are newest first
  if (query.kind == Ranking) {
    for (QVariant& row : rows) {
      QVariantMap entry = row.toMap();
      // A row whose uid is in neither list keeps the name that was stored with it.
      const UserPtr user = UserLists::FindInAny({users, Users().DefaultPartners()}, entry["uid"].toLongLong());
      if (user) entry["name"] = NameOf(*user);
      // The map is a copy, so without this the new name would be lost.
      row = entry;
    }
  }
  return {{"datas", QJsonArray::fromVariantList(rows)}};
}

}  // namespace

void PlayerProfileController::Wake() {
  ProfileState::Wake();
  const ProfileQueries* queries = ProfileQueries::Inst();
  connect(queries, &ProfileQueries::Answered, this, [this](const ProfileQuery& query, const QJsonObject& answer) {
    if (query == QueryOf(query.kind)) Show(query.kind, answer);
  });
  connect(queries, &ProfileQueries::Refused, this, &PlayerProfileController::OnRefused);
  connect(queries, &ProfileQueries::TimedOut, this, [this](const ProfileQuery& query) {
    // Without a sign-in the notice about the connection stays, as it already tells why nothing new
    // comes.
    if (query == QueryOf(query.kind) && QvNetworkController::IsSignedIn()) Tell(query.kind, Texts::serverFault);
  });

  const auto follow = &PlayerProfileController::UpdatePartnerDataToUI;
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, follow);
  connect(&Users(), &UserMGR::PlayerInfoUpdated, this, follow);
  connect(PartnerController::Inst(), &PartnerController::PartnersChanged, this, follow);
  connect(QvNetworkController::Inst(), &QvNetworkController::StandaloneChanged, this, follow);
  for (auto change : {&QvNetworkController::SignedIn, &QvNetworkController::onNotifyUI_GameServerDisconnected})
    connect(QvNetworkController::Inst(), change, this, &PlayerProfileController::OnLinkChanged);

  // Select finds its user in this list, so it must be filled first.
  shown = Everybody();
  Select(0);
}

void PlayerProfileController::OnLinkChanged() {
  UpdatePartnerDataToUI();
  const ProfileQuery query = QueryOf(ProfileQuery::Kind(tab.value()));
  // ShowTab would ask the same query again after each new sign-in. One that has ended the link
  // gets a notice instead, so that it can't go on ending links.
  if (QvNetworkController::IsSignedIn() && ProfileQueries::Inst()->HasEndedLink(query))
    return Tell(query.kind, Texts::serverFault);
  ShowTab(tab);
}

void PlayerProfileController::UpdatePartnerDataToUI() {
  // The former users are held until the function ends, since the screen uses their photos'
  // addresses until players and card are replaced.
  const std::vector<UserPtr> before = std::exchange(shown, Everybody());
  QVariantList all;
  for (const UserPtr& user : shown) {
    // The first entry is the main user, who counts as online, as guests do. An empty slot still
    // gets an empty map, so that indexes in players and shown agree.
    const bool isOnline = user && (all.isEmpty() || user->uid < 0 || user->isOnline);
    all << (user ? QVariantMap{{"name", NameOf(*user)}, {"photo", PhotoOf(*user)}, {"isOnline", isOnline}} : QVariantMap());
  }
  players = all;

  // The selected user is found by uid, as he may have moved to another slot. If he is gone, Select
  // takes slot 0 and comes back here with that uid.
  const int slot = UserLists::IndexOf(shown, currentUser);
  if (slot < 0) return Select(0);
  // Must be set before the call below, which reads shown at this index without a check.
  SelectedUserIndex = slot;
  UpdateDataToUI();
}

void PlayerProfileController::Select(int slot) {
  const UserPtr user = UserLists::At(shown, slot);
  if (!user) return;
  currentUser = user->uid;
  // A local user has no choice of month. Coming from one, 0 turns into 1, while a chosen 10 stays
  // for the next user.
  rankingMonth = IsLocal(currentUser) ? 0 : std::max(rankingMonth.value(), 1);
  // Cleared before the card is drawn, or the former user's figures would stand under the new name.
  cardAnswer = {};
  UpdatePartnerDataToUI();
  // Every panel still holds the former user's figures, and only the open tab is asked for now, so
  // all four are emptied.
  for (const ProfileQuery::Kind kind : {Profile, Detail, Ranking, Award}) Show(kind, {}, Texts::loading);
  ShowTab(ProfileTab);
  // A partner may have changed his name or photo since he was listed.
  if (slot != 0 && currentUser > 0 && QvNetworkController::IsSignedIn()) Users().DoGetPlayerInfo(currentUser);
}

// The record's figures at once, then those of the answer.
void PlayerProfileController::UpdateDataToUI() {
  UserInfo& user = *shown[SelectedUserIndex];
  // A figure that the answer lacks, or that isn't a number, falls back on the user's record.
  const auto figure = [&](const char* member, float known) {
    return JsonNumbers::Float(cardAnswer.value(member)).value_or(known);
  };
  // The answer's country wins; 0 means that it told none, and then the record's is used, but only
  // for a positive uid.
  const int ownCountry = user.uid > 0 ? Countries::ValueOf(user.country) : 0;
  const int toldCountry = Countries::ValueOf(NetEventBase::Text(cardAnswer.value("Location")));
  QVariantMap texts =
      Card(NameOf(user).isEmpty() ? "Player A" : NameOf(user), PhotoOf(user), user.uid, figure("Rating", user.Rating),
           figure("PPD", user.PPD), figure("MPR", user.MPR), toldCountry ? toldCountry : ownCountry);

  const bool isOwnAccount = SelectedUserIndex == 0 && user.loginType != LoginType::GUEST;
  if (isOwnAccount) texts["coins"] = QString::number(user.Coins);
  card = texts;
  canSignOut = hasBoards = isOwnAccount;
  canEdit = offersStyles = isOwnAccount && user.loginType == LoginType::CUSTOM;
}

ProfileQuery PlayerProfileController::QueryOf(ProfileQuery::Kind kind) const {
  // The month is multiplied into the family: a rankingType of 2 asks for 2 with a month of 0 or 1,
  // and for 20 with 10.
  const int ranking = rankingType * std::max(rankingMonth.value(), 1);
  return {kind, currentUser, kind == Detail ? detailType.value() : kind == Ranking ? ranking : 0};
}

void PlayerProfileController::RefreshUI() {
  // Tabs and query kinds share their numbers: this cast relies on it, and so does Show when it
  // hands a kind to Tell as a tab.
  const ProfileQuery query = QueryOf(ProfileQuery::Kind(tab.value()));
  if (IsLocal(currentUser)) return Show(query.kind, LocalAnswer(query, shown));
  if (!QvNetworkController::IsSignedIn()) {
    const QJsonObject kept = query.LastAnswer();
    return Show(query.kind, kept, kept.isEmpty() ? Texts::figuresNeedConnection : Texts::ofLastConnection);
  }
  // Set before asking, so that it can't cover the notice of an answer. The figures shown so far
  // stay meanwhile.
  Tell(query.kind, Texts::loading);
  ProfileQueries::Inst()->Ask(query);
}

// Fills the panel of one kind, which needn't be the open tab. A given reason goes before what the
// answer itself would tell; after it, incomplete figures go before a lack of games.
void PlayerProfileController::Show(ProfileQuery::Kind kind, const QJsonObject& answer, int why) {
  const QJsonArray rows = answer["datas"].toArray();
  PanelFigures panel{.hasGames = !rows.isEmpty()};
  if (kind == Profile) {
    panel = PlayerProfileProfileHandler::FromAnswer(answer);
    figures = panel.Texts();
    // UpdateDataToUI reads cardAnswer, so it has to be replaced first.
    cardAnswer = answer;
    UpdateDataToUI();
  } else if (kind == Award) {
    panel = PlayerProfileAwardHandler::FromAnswer(answer);
    awards = panel.Texts();
  } else if (kind == Detail) {
    UpdateList(rows);
  } else {
    ShowRanks(PlayerProfileRankingHandler::FromAnswer(rows), OwnRowIn(rows));
  }
  Tell(kind, why ? why : !panel.isWhole ? Texts::figuresIncomplete : !panel.hasGames ? Texts::noGames : 0);
}

// A server's rows needn't have a uid, but no two of its players have one nickname.
int PlayerProfileController::OwnRowIn(const QJsonArray& entries) const {
  // A row with a uid is matched by that alone; the nickname decides only where there is none.
  const auto own = std::find_if(entries.begin(), entries.end(), [this](const QJsonValue& entry) {
    const std::optional<qint64> uid = JsonNumbers::Long(entry["uid"]);
    return uid ? *uid == currentUser : NetEventBase::Text(entry["name"]) == shown[SelectedUserIndex]->nickName();
  });
  return own == entries.end() ? -1 : int(own - entries.begin());
}

void PlayerProfileController::OnRefused(const ProfileQuery& query, int code) {
  // A refusal of a query that is no longer wanted neither changes the notice nor warns.
  if (query != QueryOf(query.kind)) return;
  Tell(query.kind, code == NetEventBase::serverError ? Texts::serverFault : Texts::didNotWork);
  query.Row().errors.Warn(code);
}

void PlayerProfileController::ShowInfo() {
  QStringList paragraphs;
  for (const int text : {textRatingHelp, textPPDHelp, textMPRHelp}) paragraphs << LocalizationHelper::Text(text);
  MessageBox::ShowGameInfo("", paragraphs.join("\n\n"));
}

void PlayerProfileController::DoEdit() { SceneChanger::ToEditProfile(); }

void PlayerProfileController::DoLogout() { AccountTools::AskToSignOut(this); }

void PlayerProfileController::DoBack() { SceneChanger::ToMain(); }
