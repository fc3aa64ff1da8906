/*
 * Holds what is known of a player: profile, picture, game records, handicaps and the game he is
 * in. A signed-in player is bound to a LoginUser, whose two services come and go; while they are
 * there, their events and answers flow into SetProfile and SetRecord, which tell the listeners.
 * Each service has its own lifetime object, ended before the service is replaced, so nothing late
 * from an old one gets through. Logout puts the guest back.
 */
#include "party/protocol/Slots.h"
#include <QDir>
#include "engine/Files.h"
#include "party/protocol/Users.h"
#include "players/PlayerNames.h"
#include "players/Portraits.h"
#include "players/UserInfo.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr auto defaultStyle = "Default";
constexpr std::pair<const char*, const char*> plainBackgrounds[] = {{"DynamicBG1_Rain.mp4", "party_rain"},
                                                                    {"DynamicBG2_Sakura.mp4", "party_sakura"},
                                                                    {"DynamicBG3_Firefly.mp4", "party_firefly"},
                                                                    {"DynamicBG4_Dandelion.mp4", "party_dandelion"},
                                                                    {"DynamicBG5_Ninja.mp4", "party_ninja"}};
// Indexed by the number of the game type, so the 01 games must be types 0 to 6, in this order.
constexpr int zeroOneHandicaps[] = {120, 250, 350, 450, 550, 650, 750};
constexpr int cricketHandicap = 200;
constexpr int countUpHandicap = 540;

}  // namespace

// The empty braces mean no profile, so a new player starts as the guest of his index.
PlayerInfomation::PlayerInfomation(int index) : Index(index) { SetProfile({}); }

Data::Profile PlayerInfomation::CreateDummyProfile(const QString& nickname, const QString& portrait) {
  return {.NickName = nickname, .Photo = Portraits::Jpeg(portrait)};
}

QUrl PlayerInfomation::Picture() const {
  // Made at the first request and kept until SetProfile brings another photo.
  if (!picture) picture.emplace(profile.Photo);
  return picture->Url().isEmpty() ? Portraits::Url(Portraits::guest) : picture->Url();
}

void PlayerInfomation::SetProfile(const std::optional<Data::Profile>& data) {
  // A photo still on its way belongs to the player shown before and must not land on the next one.
  awaitingPhoto.EndHandlers();
  Data::Profile next = data ? *data : CreateDummyProfile(UserInfo::GuestName(-1 - Index), Portraits::guest);
  next.NickName = PlayerNames::InOneLine(next.NickName);
  // Must run before the move below, while the old profile is there to compare with. The same Mail
  // keeps its records; another account, or none, drops them.
  if (!data || next.Mail != profile.Mail) gameRecords.reset();
  if (next.Photo != profile.Photo) picture.reset();
  profile = std::move(next);
  ProfileChangedEvent.Raise(Index);
}

void PlayerInfomation::OnPriorityDataChanged(Data::IPlayer& player) {
  SetProfile(Data::Profile{.NickName = player.Name(), .Nationality = player.Location()});
  // Asked for only after SetProfile, which would cancel the request. The photo then goes into a
  // copy of the profile, so name and nationality stay.
  player.GetPicture().OnValue(awaitingPhoto, [this](const QByteArray& photo) {
    Data::Profile withPhoto = profile;
    withPhoto.Photo = photo;
    SetProfile(withPhoto);
  });
}

void PlayerInfomation::SetRecord(const QList<Data::GameRecord>& records) {
  gameRecords = records;
  recordsUpdatedAt = QDateTime::currentDateTime();
  RecordChangedEvent.Raise(Index);
}

int LocalPlayerInfomation::MaxHandicap(GAME_TYPE type) {
  if (GameTypeHelper::IsZeroOne(type)) return zeroOneHandicaps[int(type)];
  if (GameTypeHelper::IsCricket(type)) return cricketHandicap;
  return type == GAME_TYPE::COUNTUP_STANDARD ? countUpHandicap : 0;
}

int LocalPlayerInfomation::Handicap(GAME_TYPE type) const {
  // YieldScore is shared by 01 and Count-Up, so it may exceed the limit of the game now asked for:
  // 540 set in Count-Up counts as 120 in the first 01 game.
  return std::clamp(GameTypeHelper::IsCricket(type) ? CricketYieldScore : YieldScore, 0, MaxHandicap(type));
}

void LocalPlayerInfomation::SetHandicap(GAME_TYPE type, int points) {
  // Its limit is 0, so going on would wipe the YieldScore of the other games.
  if (GameTypeHelper::IsBullHunter(type)) return;
  (GameTypeHelper::IsCricket(type) ? CricketYieldScore : YieldScore) = std::clamp(points, 0, MaxHandicap(type));
}

void LocalPlayerInfomation::Bind(LoginUser& user) {
  // Ends the handlers of an earlier binding, so that a former user can't change this slot any
  // more.
  bound.EndHandlers();
  agent = user.Agent;
  user.ProfileHandlerProvider.OnSupply(bound, [this](const auto& handler) { SetProfileHandler(handler); });
  user.ProfileHandlerProvider.OnUnsupply(bound, [this](const auto&) { SetProfileHandler(nullptr); });
  user.ResourceEditorProvider.OnSupply(bound, [this](const auto& editor) { SetResourceEditor(editor); });
  user.ResourceEditorProvider.OnUnsupply(bound, [this](const auto&) {
    // While the link stands, the service itself has ended the session: he has signed in elsewhere.
    const auto link = agent.lock();
    // With the link down only the editor goes. The profile stays, and the next editor supplied is
    // asked for it again.
    link && link->Connected() ? Logout() : SetResourceEditor(nullptr);
  });
}

void LocalPlayerInfomation::SetResourceEditor(std::shared_ptr<Data::IResourceEditor> editor) {
  // Ends the update handler and any unanswered profile query of the previous editor.
  ofEditor.EndHandlers();
  resourceEditor = editor;
  if (!editor) return;
  editor->UpdateProfileEvent.Add(ofEditor, [this](const Data::Profile& data) { SetProfile(data); });
  editor->QueryProfile().OnValue(ofEditor, [this](const Data::Profile& data) {
    if (data != Profile()) SetProfile(data);  // a break alone is no change
  });
}

void LocalPlayerInfomation::SetProfileHandler(std::shared_ptr<Data::IProfileHandler> handler) {
  ofHandler.EndHandlers();
  profileHandler = handler;
  if (handler) handler->QueryGameRecordsEvent.Add(ofHandler, [this](const auto& records) { SetRecord(records); });
}

void LocalPlayerInfomation::Logout() {
  if (const auto link = agent.lock()) link->Disconnect();
  SetResourceEditor(nullptr);
  SetProfileHandler(nullptr);
  // The message needs the nickname, so it is built before SetProfile puts the guest in. A slot
  // without a valid player is cleared without a message.
  if (IsValid()) {
    const QString message =
        LocalizationHelper::Text(Texts::player) + " [" + Profile().NickName + "] " + LocalizationHelper::Text(Texts::isSignedOut);
    MessageBox::ShowConfirm(LocalizationHelper::Text(Texts::signOut), message, LocalizationHelper::Text(Texts::ok));
  }
  SetProfile({});
}

Remoting::Value<bool> LocalPlayerInfomation::UploadRecords(const Data::GameRecord& game) const {
  // Without a player or service the answer is false at once, so a caller isn't left waiting.
  return IsValid() && profileHandler ? profileHandler->UploadRecord(game) : Remoting::Value<bool>(false);
}

void LocalPlayerInfomation::QueryRecords() const {
  if (profileHandler) profileHandler->QueryAllGameRecords();
}

void LocalPlayerInfomation::SetRecordsSorting(GAME_RECORD_TYPE type) const {
  if (profileHandler && resourceEditor) resourceEditor->SetRecordsSorting(type);
}

void GamePlayerInfomation::Begin(const QUuid& id, GAME_TYPE type) {
  PartyId = id;
  // Records must hold a list, even an empty one: pushing and taking back use it unchecked.
  Game = {.Type = type, .Records = QList<Data::Record>()};
  Score = Turns = 0;
}

// The newest dart stands first, so BackOneRecord takes from the front. Without Begin, value()
// throws.
void GamePlayerInfomation::PushOneRecord(const Data::Record& record) { Game.value().Records->prepend(record); }

void GamePlayerInfomation::BackOneRecord() {
  if (Game && !Game->Records->isEmpty()) Game->Records->removeFirst();
}

void GamePlayerInfomation::SetUploadRecordData(quint8 rank, bool isWinner, bool isFinished, GAME_RECORD_TYPE sourceType) {
  if (!Game) return;
  Game->Rank = rank;
  Game->IsWinner = isWinner;
  Game->IsFinished = isFinished;
  Game->SourceType = sourceType;
}

QList<GamePlayerInfomation::AwardCounter> GamePlayerInfomation::Awards() const {
  QList<AwardCounter> counters;
  if (!Game) return counters;
  for (const Data::Record& dart : *Game->Records) {
    // Darts without an award are counted too, under NONE. Awards stand in the order they are met,
    // newest first: NONE, TON80, NONE gives NONE 2, TON80 1.
    const auto known = std::ranges::find(counters, dart.Award, &AwardCounter::Award);
    if (known == counters.end())
      counters.append({dart.Award, 1});
    else
      ++known->Count;
  }
  return counters;
}

QString GamePlayerInfomation::GetAwardMovieStyleFolderName() const {
  for (const QString& folder : QDir(Files::Path("Animation")).entryList(QDir::Dirs | QDir::NoDotAndDotDot))
    if (folder.compare(Profile().Animation, Qt::CaseInsensitive) == 0) return folder;
  return defaultStyle;
}

QString GamePlayerInfomation::GetBackgroundMovieName() const {
  // These films are known by their exact file name: DynamicBG2_Sakura.mp4 gives party_sakura.
  // Other names are looked up among the bundles.
  for (const auto& [film, style] : plainBackgrounds)
    if (Profile().Background == film) return style;
  const BundlePtr found = AssetBundleMGR::BackgroundOf(Profile().Background);
  // Getting the default's own bundle counts as finding none, so the default name is returned.
  return found && found != AssetBundleMGR::BackgroundOf(defaultStyle) ? Profile().Background : defaultStyle;
}
