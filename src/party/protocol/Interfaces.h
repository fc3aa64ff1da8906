#pragma once
#include "party/protocol/Records.h"
#include "remoting/objects/Interface.h"

// The whole contract between the party's services and the app. Interfaces and members are numbered on the wire in the order in
// which they stand here. A client's properties lag by up to half a second; the arguments of an event are current.
namespace Data {

using Remoting::Value;

// The accounts behind a sign-in. A refusal answers with no account.
#define PARTY_ACCOUNT_PROVIDER_MEMBERS(PROPERTY, EVENT, METHOD)                                                              \
  METHOD(Value<ACCOUNT_CREATE_INFO>, Create, (const QString& accountName, const QString& password, const Profile& profile),  \
         accountName, password, profile)                                                                                     \
  METHOD(Value<std::optional<Account>>, Login, (const QString& accountName, const QString& password), accountName, password) \
  METHOD(Value<std::optional<Account>>, ExternalLogin, (const QString& access_token), access_token)                          \
  METHOD(Value<QList<GameRecord>>, QueryGameRecords, (const QUuid& guid), guid)                                              \
  METHOD(Value<bool>, UploadGameRecord, (const QUuid& guid, const GameRecord& gameRecord), guid, gameRecord)                 \
  METHOD(Value<bool>, UpdateProfile, (const Account& account, const QString& newPassword), account, newPassword)             \
  METHOD(Value<QList<GameRankingScores>>, QueryGameRanking,                                                                  \
         (GAME_TYPE gameType, GAME_RECORD_TYPE recordType, const QUuid& guid), gameType, recordType, guid)
REMOTE_INTERFACE(IAccountProvider, PARTY_ACCOUNT_PROVIDER_MEMBERS);

// A running Bull Hunter game. The engine's has neither suggestions nor busts.
#define PARTY_BULL_HUNTER_MEMBERS(PROPERTY, EVENT, METHOD) \
  EVENT(AddBullHunterRecordEvent, Record)                  \
  EVENT(RemoveBullHunterRecordEvent)                       \
  EVENT(SuggesteDartEvent, QList<Dart>)                    \
  EVENT(CrashDartsEvent)
REMOTE_INTERFACE(IBullHunter, PARTY_BULL_HUNTER_MEMBERS);

// FinishGame: he is knocked out.
#define PARTY_BULL_HUNTER_PLAYER_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, Id)                                             \
  PROPERTY(int, Score)                                            \
  PROPERTY(bool, FinishGame)                                      \
  PROPERTY(ROUND_IN_TYPE, InType)                                 \
  PROPERTY(BULL, BullType)                                        \
  EVENT(ScoreEvent, int)
REMOTE_INTERFACE(IBullHunterPlayer, PARTY_BULL_HUNTER_PLAYER_MEMBERS);

// A running Count-Up game.
#define PARTY_COUNT_UP_MEMBERS(PROPERTY, EVENT, METHOD) \
  EVENT(AddCountUpRecordEvent, Record)                  \
  EVENT(RemoveCountUpRecordEvent)                       \
  EVENT(SuggesteDartEvent, QList<Dart>)                 \
  EVENT(CrashDartsEvent)
REMOTE_INTERFACE(ICountUp, PARTY_COUNT_UP_MEMBERS);

#define PARTY_COUNT_UP_PLAYER_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, Id)                                          \
  PROPERTY(int, Score)                                         \
  PROPERTY(bool, FinishGame)                                   \
  PROPERTY(ROUND_IN_TYPE, InType)                              \
  PROPERTY(ROUND_OUT_TYPE, OutType)                            \
  PROPERTY(COUNTUP_STATUS, Status)                             \
  EVENT(ScoreEvent, int)                                       \
  EVENT(StatusEvent, COUNTUP_STATUS)
REMOTE_INTERFACE(ICountUpPlayer, PARTY_COUNT_UP_PLAYER_MEMBERS);

// The user's place in his party. GetLeavedPlayers is answered only in the order phase and in play.
#define PARTY_STATUS_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, MainPlayerId)                       \
  PROPERTY(QUuid, PartyId)                            \
  PROPERTY(PARTY_STATUS, Status)                      \
  METHOD(Value<QList<QUuid>>, GetLeavedPlayers, ())
REMOTE_INTERFACE(IPartyStatus, PARTY_STATUS_MEMBERS);

// The login service: games and rankings of the account that is signed in.
#define PARTY_PROFILE_HANDLER_MEMBERS(PROPERTY, EVENT, METHOD)                  \
  METHOD(void, QueryAllGameRecords, ())                                         \
  EVENT(QueryGameRecordsEvent, QList<GameRecord>)                               \
  METHOD(Value<bool>, UploadRecord, (const GameRecord& gameRecord), gameRecord) \
  METHOD(Value<QList<GameRankingScores>>, QueryGameRanking, (GAME_TYPE gameType), gameType)
REMOTE_INTERFACE(IProfileHandler, PARTY_PROFILE_HANDLER_MEMBERS);

// The login service: that account's profile.
#define PARTY_RESOURCE_EDITOR_MEMBERS(PROPERTY, EVENT, METHOD) \
  EVENT(UpdateProfileEvent, Profile)                           \
  METHOD(Value<Profile>, QueryProfile, ())                     \
  METHOD(void, SetBackground, (const QString& path), path)     \
  METHOD(void, SetPhoto, (const QByteArray& photo), photo)     \
  METHOD(void, SetRecordsSorting, (GAME_RECORD_TYPE type), type)
REMOTE_INTERFACE(IResourceEditor, PARTY_RESOURCE_EDITOR_MEMBERS);

// The placings. Asking for them ends the user: all his interfaces are withdrawn.
#define PARTY_RANK_INFOMATION_MEMBERS(PROPERTY, EVENT, METHOD) METHOD(Value<QList<Rank>>, GetRank, ())
REMOTE_INTERFACE(IRankInfomation, PARTY_RANK_INFOMATION_MEMBERS);

// The login service: new accounts.
#define PARTY_REGISTER_MEMBERS(PROPERTY, EVENT, METHOD) \
  METHOD(Value<ACCOUNT_CREATE_INFO>, Register, (const RegisterRequest& request), request)
REMOTE_INTERFACE(IRegister, PARTY_REGISTER_MEMBERS);

// The stream service: a party's live pictures.
#define PARTY_STREAMABLE_MEMBERS(PROPERTY, EVENT, METHOD)                      \
  METHOD(void, SetChannel, (const QUuid& id, const QUuid& sender), id, sender) \
  METHOD(void, Send, (const QByteArray& stream), stream)                       \
  EVENT(StreamEvent, QByteArray)
REMOTE_INTERFACE(IStreamable, PARTY_STREAMABLE_MEMBERS);

// A running 01 game. A bust is its dart, the turn's darts removed, three misses, and then CrashDartsEvent.
#define PARTY_ZERO_ONE_MEMBERS(PROPERTY, EVENT, METHOD) \
  EVENT(AddZeroOneRecordEvent, Record)                  \
  EVENT(RemoveZeroOneRecordEvent)                       \
  EVENT(SuggesteDartEvent, QList<Dart>)                 \
  EVENT(CrashDartsEvent)
REMOTE_INTERFACE(IZeroOne, PARTY_ZERO_ONE_MEMBERS);

#define PARTY_ZERO_ONE_PLAYER_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, Id)                                          \
  PROPERTY(int, Score)                                         \
  PROPERTY(bool, FinishGame)                                   \
  PROPERTY(ROUND_IN_TYPE, InType)                              \
  PROPERTY(ROUND_OUT_TYPE, OutType)                            \
  PROPERTY(ZEROONE_STATUS, Status)                             \
  EVENT(ScoreEvent, int)                                       \
  EVENT(StatusEvent, ZEROONE_STATUS)
REMOTE_INTERFACE(IZeroOnePlayer, PARTY_ZERO_ONE_PLAYER_MEMBERS);

// A running Cricket game. Points and marks come with the records alone.
#define PARTY_CRICKET_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QList<int>, Groups)                         \
  METHOD(Value<QList<int>>, QueryLocations, ())        \
  EVENT(AddRecordEvent, Record)                        \
  EVENT(RemoveRecordEvent)
REMOTE_INTERFACE(ICricket, PARTY_CRICKET_MEMBERS);

// The thrower's, from the end of his darts until he passes the turn on.
#define PARTY_CHANGER_MEMBERS(PROPERTY, EVENT, METHOD) METHOD(void, Change, ())
REMOTE_INTERFACE(IPartyChanger, PARTY_CHANGER_MEMBERS);

// A member of the lobby or of the party, as the others see him.
#define PARTY_PLAYER_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, Id)                                 \
  PROPERTY(QString, Name)                             \
  PROPERTY(float, Ping)                               \
  PROPERTY(NATIONALITY, Location)                     \
  PROPERTY(float, Rating)                             \
  PROPERTY(GAME_TYPE, Type)                           \
  PROPERTY(ROUND_IN_TYPE, InType)                     \
  PROPERTY(ROUND_OUT_TYPE, OutType)                   \
  PROPERTY(float, Break)                              \
  PROPERTY(float, Play)                               \
  PROPERTY(BULL, Bull)                                \
  METHOD(Value<QByteArray>, GetPicture, ())
REMOTE_INTERFACE(IPlayer, PARTY_PLAYER_MEMBERS);

// The phase in which any member may change the throw order, and start the game for all.
#define PARTY_PRIORITY_MEMBERS(PROPERTY, EVENT, METHOD)     \
  PROPERTY(QList<QUuid>, DefaultOrder)                      \
  METHOD(void, ChangeOrder, (const QList<QUuid>& ids), ids) \
  METHOD(void, PlayGame, ())                                \
  EVENT(ChangedEvent, QList<QUuid>)
REMOTE_INTERFACE(IPriority, PARTY_PRIORITY_MEMBERS);

// The engine doesn't serve it.
#define PARTY_BOARD_CONTROLLER_MEMBERS(PROPERTY, EVENT, METHOD) \
  METHOD(void, Throw, (LOCATION score), score)                  \
  METHOD(void, Done, ())
REMOTE_INTERFACE(IBoardController, PARTY_BOARD_CONTROLLER_MEMBERS);

// The thrower's, for his whole turn.
#define PARTY_CONTROLLER_MEMBERS(PROPERTY, EVENT, METHOD) \
  METHOD(void, Back, ())                                  \
  METHOD(void, BounceOut, ())
REMOTE_INTERFACE(IPartyController, PARTY_CONTROLLER_MEMBERS);

// The engine doesn't serve it.
#define PARTY_CREATE_ROOMABLE_MEMBERS(PROPERTY, EVENT, METHOD) EVENT(DoneEvent)
REMOTE_INTERFACE(ICreateRoomable, PARTY_CREATE_ROOMABLE_MEMBERS);

// The user's place in the lobby. Who enters later is supplied by himself; QueryPlayer brings those who were there before.
#define PARTY_LOBBY_MEMBERS(PROPERTY, EVENT, METHOD)              \
  PROPERTY(QUuid, Owner)                                          \
  METHOD(void, QueryPlayer, ())                                   \
  EVENT(InviteEvent, QUuid)                                       \
  EVENT(InviteFailedEventNeo, QString)                            \
  METHOD(void, Invite, (const QUuid& id), id)                     \
  METHOD(void, Agree, ())                                         \
  METHOD(void, Deny, ())                                          \
  METHOD(void, Left, ())                                          \
  METHOD(void, SetSetting, (const GameSetting& setting), setting) \
  METHOD(void, SetPing, (float ping), ping)                       \
  METHOD(void, SetProfile, (const Profile& profile), profile)
REMOTE_INTERFACE(ILobby, PARTY_LOBBY_MEMBERS);

// The engine doesn't serve it.
#define PARTY_MATCH_VIEW_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(int, Count)                                    \
  METHOD(void, Cancel, ())
REMOTE_INTERFACE(IMatchView, PARTY_MATCH_VIEW_MEMBERS);

// The thrower's, while he has darts left. GiveUp counts them as misses.
#define PARTY_ARCHER_MEMBERS(PROPERTY, EVENT, METHOD) \
  METHOD(void, Hit, (LOCATION number), number)        \
  METHOD(void, GiveUp, ())
REMOTE_INTERFACE(IPartyArcher, PARTY_ARCHER_MEMBERS);

// The running party. Activists is the thrower, PlayerIds the throw order, Round the number of finished rounds.
#define PARTY_VIEW_MEMBERS(PROPERTY, EVENT, METHOD) \
  PROPERTY(QUuid, Id)                               \
  PROPERTY(GAME_TYPE, GameType)                     \
  PROPERTY(int, Round)                              \
  PROPERTY(int, MaxRounds)                          \
  PROPERTY(QUuid, Activists)                        \
  PROPERTY(QList<QUuid>, PlayerIds)                 \
  PROPERTY(QList<QUuid>, CurrentPlayersIds)         \
  PROPERTY(ACTIVER_STATUS, ActiverStatus)           \
  EVENT(ChangeEvent, QUuid, Profile)                \
  EVENT(ChangeOrderEvent, QList<QUuid>)             \
  METHOD(Value<std::optional<Profile>>, GetProfile, (const QUuid& id), id)
REMOTE_INTERFACE(IPartyView, PARTY_VIEW_MEMBERS);

// The sign-in. After a refusal it stays.
#define PARTY_VERIFY_MEMBERS(PROPERTY, EVENT, METHOD)                                              \
  METHOD(Value<bool>, Login, (const QString& account, const QString& password), account, password) \
  METHOD(Value<bool>, FBLogin, (const QString& access_token), access_token)
REMOTE_INTERFACE(IVerify, PARTY_VERIFY_MEMBERS);

#define PARTY_INTERFACES(EACH)                              \
  EACH(IAccountProvider, PARTY_ACCOUNT_PROVIDER_MEMBERS)    \
  EACH(IBullHunter, PARTY_BULL_HUNTER_MEMBERS)              \
  EACH(IBullHunterPlayer, PARTY_BULL_HUNTER_PLAYER_MEMBERS) \
  EACH(ICountUp, PARTY_COUNT_UP_MEMBERS)                    \
  EACH(ICountUpPlayer, PARTY_COUNT_UP_PLAYER_MEMBERS)       \
  EACH(IPartyStatus, PARTY_STATUS_MEMBERS)                  \
  EACH(IProfileHandler, PARTY_PROFILE_HANDLER_MEMBERS)      \
  EACH(IResourceEditor, PARTY_RESOURCE_EDITOR_MEMBERS)      \
  EACH(IRankInfomation, PARTY_RANK_INFOMATION_MEMBERS)      \
  EACH(IRegister, PARTY_REGISTER_MEMBERS)                   \
  EACH(IStreamable, PARTY_STREAMABLE_MEMBERS)               \
  EACH(IZeroOne, PARTY_ZERO_ONE_MEMBERS)                    \
  EACH(IZeroOnePlayer, PARTY_ZERO_ONE_PLAYER_MEMBERS)       \
  EACH(ICricket, PARTY_CRICKET_MEMBERS)                     \
  EACH(IPartyChanger, PARTY_CHANGER_MEMBERS)                \
  EACH(IPlayer, PARTY_PLAYER_MEMBERS)                       \
  EACH(IPriority, PARTY_PRIORITY_MEMBERS)                   \
  EACH(IBoardController, PARTY_BOARD_CONTROLLER_MEMBERS)    \
  EACH(IPartyController, PARTY_CONTROLLER_MEMBERS)          \
  EACH(ICreateRoomable, PARTY_CREATE_ROOMABLE_MEMBERS)      \
  EACH(ILobby, PARTY_LOBBY_MEMBERS)                         \
  EACH(IMatchView, PARTY_MATCH_VIEW_MEMBERS)                \
  EACH(IPartyArcher, PARTY_ARCHER_MEMBERS)                  \
  EACH(IPartyView, PARTY_VIEW_MEMBERS)                      \
  EACH(IVerify, PARTY_VERIFY_MEMBERS)

}  // namespace Data
