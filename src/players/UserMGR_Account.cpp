/*
 * Fills players' records from the server's replies and signs the main user out. A reply is read
 * completely into PlayerFigures before any record is touched, then laid over the player's records
 * in the online seats and partner slots. Signing out runs in timed steps: partnerships end first,
 * then the server is told, and once the screens allow it OnLogout resets the users and opens the
 * login.
 */
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "engine/Service.h"
#include "players/JsonNumbers.h"
#include "players/OutsideSession.h"
#include "players/PlayerServices.h"
#include "players/UserFile.h"
#include "players/UserLists.h"
#include "players/UserMGR.h"
#include "shell/SceneChanger.h"
#include "shell/SceneNames.h"

using namespace JsonNumbers;

namespace {

constexpr double partnerRemovalSeconds = 5;
constexpr double partnerCheckSeconds = 0.1;

struct PlayerFigures {
  qint64 uid;
  int photoId, photoType, photoVersion, coins;
  float PPD, MPR, Rating;
};

std::optional<PlayerFigures> ReadFigures(const QJsonObject& reply) {
  const auto intOrZero = [&](const char* member) {
    return reply[member].isUndefined() || reply[member].isNull() ? 0 : Int(reply[member]);
  };
  const auto uid = Long(reply["uid"]);
  const auto photoId = intOrZero("photoId"), type = intOrZero("photoType"), version = intOrZero("photoVersion");
  const auto coins = intOrZero("coin");
  const auto ppd = Float(reply["PPD"]), mpr = Float(reply["MPR"]), rating = Float(reply["Rating"]);
  // These ask whether a value was read, not whether it is zero: a reply without a coin passes with
  // 0 coins, while a coin that is there but unreadable refuses the whole reply.
  if (!uid || !photoId || !type || !version || !coins || !ppd || !mpr || !rating) return {};
  return PlayerFigures{*uid, *photoId, *type, *version, *coins, *ppd, *mpr, *rating};
}

void Apply(const QJsonObject& reply, const PlayerFigures& figures, UserInfo& user, bool mayBeNameless) {
  // A name or a phone number that is all digits may come as a number.
  const auto text = [&](const char* member, const QString& otherwise) {
    const QJsonValue value = reply[member];
    // For a number, toString gives its fallback, so without the first case a name of 12345 would
    // end up as Guest.
    return value.isDouble() ? value.toVariant().toString() : value.toString(otherwise);
  };
  user.PPD = figures.PPD;
  user.MPR = figures.MPR;
  user.Rating = figures.Rating;
  user.Coins = figures.coins;
  user.photoType = figures.photoType;
  user.photoVersion = figures.photoVersion;
  user.SetInGameAnimation(text("animation", "AnimFancy"));
  user.SetInGameBackground(text("background", "Default"));
  user.SetInGameEffect(text("effect", "Default"));
  user.InGameTheme = text("theme", "Default");
  user.sms = text("sms", "");
  user.country = text("location", "Vyd");
  const QString name = text("name", "");
  user.SetNickName(name.isEmpty() && !mayBeNameless ? "Guest" : name);
}

}  // namespace

void UserMGR::DoGetPlayerInfo(qint64 uid) { Service<PlayersServer>::Get().RequestPlayerInfo(uid); }

bool UserMGR::UpdatePlayerInfo(const QJsonObject& reply) {
  if (reply.isEmpty()) return false;
  const auto figures = ReadFigures(reply);
  if (!figures) {
    qWarning("A player's details cannot be read");
    return false;
  }

  // Puts the main user into slot 0, where the search below can find him.
  mainUser();
  std::vector<UserPtr> users(onlineUsers.begin(), onlineUsers.end());
  // A seated partner may have one record in both places; the count keeps it from being filled
  // twice. A null partner is dropped by the filter below.
  if (UserPtr partner = UserLists::Find(partyUsers, figures->uid); std::ranges::count(users, partner) == 0)
    users.push_back(partner);
  std::erase_if(users, [&](const UserPtr& user) { return !UserLists::Holds(user, figures->uid); });

  // Must be asked before Apply, which overwrites photoVersion: 3 held against 4 in the reply would
  // look equal afterwards, and the new photo would not be requested.
  const bool lacksPhoto = std::ranges::any_of(
      users, [&](const UserPtr& user) { return user->bsPhoto.isEmpty() || user->photoVersion != figures->photoVersion; });
  // Home asks the user for a nickname as long as he has none.
  for (const UserPtr& user : users) Apply(reply, *figures, *user, user == main && loginType() != LoginType::GUEST);
  if (lacksPhoto) Service<PlayersServer>::Get().RequestPhoto(figures->uid, figures->photoId, figures->photoVersion);
  emit PlayerInfoUpdated(figures->uid);
  return true;
}

void UserMGR::DoLogout(bool isExiting) {
  if (!isExiting && Service<OutsideSession>::Get().TakesLogout()) return;
  StopSteps("Logout");
  StartSteps("Logout", Logout(isExiting));
}

Steps UserMGR::Logout(bool isExiting) {
  UserFile::SetAppleSignInUserId("");
  if (isExiting) co_return Service<PlayersServer>::Get().RequestSignOut();  // no frame will follow
  StartPartnerRemoval();

  screensAtSignOut = Scenes::Get().Loaded();
  // The slots empty as the server confirms, and this waits up to 5 seconds for that. Seven
  // partners, asked 0.2 s apart, have their last request out after about 1.2 s.
  const double giveUpAt = Clock::Now() + partnerRemovalSeconds;
  while (HasPartners() && Service<PlayersServer>::Get().IsConnected() && Clock::Now() < giveUpAt)
    co_await Seconds{partnerCheckSeconds};
  co_await Seconds{partnerCheckSeconds};

  Service<PlayersServer>::Get().RequestSignOut();
  // From here on IsSignedIn says no, though the login screen may still have to wait.
  isLogout = true;
  UserFile::ClearAutoLoginInfo();
  // Who has gone on meanwhile, perhaps to a game, stays there until he comes home.
  co_await Until([this] {
    const Scenes& scenes = Scenes::Get();
    return scenes.Loaded() == screensAtSignOut || scenes.Find(SceneNames::MainLobby) || scenes.Find(SceneNames::Login);
  });
  OnLogout(true);
}

// With isOwnLogout false the auto login info is left in place. The screen changes last, when
// partners, history and seats are already reset.
void UserMGR::OnLogout(bool isOwnLogout) {
  isLogout = true;
  loginState = LoginState::logouted;
  if (isOwnLogout) UserFile::ClearAutoLoginInfo();
  ResetPartner();
  ResetPartnerHistory();
  CreateDefaultLocalUser();
  CreateDefaultPartyUsers();
  SceneChanger::ToLogin();
}
