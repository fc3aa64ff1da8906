/*
 * Gives each scene path one name, so that the code that changes screens needn't repeat the
 * strings. A path is a folder and a scene, joined by a slash. SceneChanger passes the names to
 * SceneChangeCore, as scenes to load or as scenes to keep.
 */
#pragma once

// Every scene that the app can lead to, but for the games: GameTable names theirs. A change to one that this build doesn't have is refused, and the screen stays.
namespace SceneNames {
inline constexpr auto First = "Shell/First";
inline constexpr auto System = "Shell/System";  // stays through every change
// The first value of SceneChanger::gameHost. The party moves name this constant themselves, so a
// change of that member doesn't affect them.
inline constexpr auto GameHost = "Party/GameHost";

inline constexpr auto Start2 = "Shell/Start2";
inline constexpr auto Login = "Account/Login";
inline constexpr auto Register = "Account/Register";
inline constexpr auto MainLobby = "Lobby/Home";
// Serves two moves: ToGameSelect and ToScoreBoard both lead here, and only the second switches the
// score board mode on.
inline constexpr auto SelectGameAndPlayerCount = "Game/ChooseGame";
inline constexpr auto SelectPlayer = "Lobby/PlayerSlots";
inline constexpr auto Setting = "Game/Settings";
inline constexpr auto Terms = "Game/Terms";
inline constexpr auto BluetoothDartTarget = "Diagnostics/DartTarget";

inline constexpr auto playerProfile = "Profile/Profile";
inline constexpr auto partyProfile = "Profile/PartyProfile";
inline constexpr auto playerProfileEdit = "Profile/EditProfile";
inline constexpr auto playerCustomization = "Profile/Customization";

inline constexpr auto partyPlayers = "Party/PartyPlayers";
inline constexpr auto signInStrip = "Account/SignInStrip";  // a part of that screen
// ToPlayerPlay loads this after a new GameHost, which the order, game and ranking screens then
// keep.
inline constexpr auto offline_connect = "Party/PartyConnect";
inline constexpr auto partyOrder = "Party/PartyOrder";
inline constexpr auto partyGame = "Party/PartyScreen";
inline constexpr auto partyRanking = "Party/PartyRanking";
inline constexpr auto partyMatchRanking = "Party/PartyMatchRanking";

inline constexpr auto partyOnlineSelect = "Lobby/PartyOnlineSelect";
// Comes with a new GameHost too, from ToOnlineConnect.
inline constexpr auto online_connect2 = "Lobby/OnlineConnect";
inline constexpr auto partyLobby = "Lobby/PartyLobby";

inline constexpr auto onlineGameSelect = "Lobby/OnlineGameSelect";
// This and the next load beside the scene that SceneChanger::gameHost names at that moment.
inline constexpr auto onlineLobby = "Lobby/OnlineLobby";
inline constexpr auto priority_offline2 = "Game/ThrowOrder";
inline constexpr auto gameRanking = "Game/Ranking";

inline constexpr auto Setting01 = "Game/ZeroOneRules";
inline constexpr auto SettingCricket = "Game/CricketRules";
inline constexpr auto SettingBullHunter = "Game/BullRules";
inline constexpr auto GameMatchSelect = "Game/MatchSelect";
inline constexpr auto GameMatchOption = "Game/MatchOption";
inline constexpr auto GameMatchRanking = "Game/MatchRanking";

// In score board mode the VYD edition shows these two in place of the games' own scenes: the
// second for cricket types, this one for all others.
inline constexpr auto ScoreBoardLikeZeroOneGame = "Game/ScoreBoard";
inline constexpr auto ScoreBoardLikeCricketGame = "Game/ScoreBoardCricket";
}  // namespace SceneNames
