#pragma once
#include <QDateTime>
#include <array>
#include "engine/media/Pictures.h"
#include "party/protocol/Records.h"
#include "remoting/Event.h"
#include "remoting/objects/Value.h"

namespace Data {
class IPlayer;
class IProfileHandler;
class IResourceEditor;
}  // namespace Data
namespace Remoting {
class IAgent;
}
struct LoginUser;

// One player of the party path: his profile, his picture and his games. Until he has a profile he is "Player 1" and so on.
class PlayerInfomation {
public:
  explicit PlayerInfomation(int index);
  virtual ~PlayerInfomation() = default;

  static Data::Profile CreateDummyProfile(const QString& nickname, const QString& portrait);

  const Data::Profile& Profile() const { return profile; }
  QUrl Picture() const;  // the guest's where the photo can't be read
  void SetProfile(const std::optional<Data::Profile>& data);
  void OnPriorityDataChanged(Data::IPlayer& player);  // takes what the lobby tells of him; the photo follows

  // None until they have come, and again when the account changes.
  const std::optional<QList<Data::GameRecord>>& GameRecords() const { return gameRecords; }
  void SetRecord(const QList<Data::GameRecord>& records);

  const int Index;
  Remoting::Event<int> ProfileChangedEvent;  // both with Index
  Remoting::Event<int> RecordChangedEvent;

  // Nothing in the app calls this.
  QDateTime RecordsUpdatedAt() const { return recordsUpdatedAt; }

private:
  Data::Profile profile;
  std::optional<QList<Data::GameRecord>> gameRecords;
  QDateTime recordsUpdatedAt;
  mutable std::optional<HeldPicture> picture;  // decoded when it is first asked for
  Remoting::Lifetime awaitingPhoto;
};

// A slot that somebody can sign in to on this phone. The rules are those of the seat of the same number, whoever sits there.
class LocalPlayerInfomation : public PlayerInfomation {
public:
  using PlayerInfomation::PlayerInfomation;

  static int MaxHandicap(GAME_TYPE type);

  bool IsValid() const { return !Profile().Mail.isEmpty(); }  // somebody is signed in

  // The one of the two below that serves this game, within its limit.
  int Handicap(GAME_TYPE type) const;
  void SetHandicap(GAME_TYPE type, int points);

  // Takes the services as the user supplies them. They go with a lost link, but the profile stays until Logout.
  void Bind(LoginUser& user);
  void SetResourceEditor(std::shared_ptr<Data::IResourceEditor> editor);  // none: it is withdrawn
  void SetProfileHandler(std::shared_ptr<Data::IProfileHandler> handler);
  Data::IResourceEditor* ResourceEditor() const { return resourceEditor.get(); }
  const std::shared_ptr<Data::IProfileHandler>& ProfileHandler() const { return profileHandler; }
  void Logout();  // and says so

  // Without their service the first answers false at once, and the others do nothing.
  Remoting::Value<bool> UploadRecords(const Data::GameRecord& game) const;
  void QueryRecords() const;  // they come with RecordChangedEvent
  void SetRecordsSorting(GAME_RECORD_TYPE type) const;

  int YieldScore = 0;
  int CricketYieldScore = 0;
  ROUND_IN_TYPE RoundInType = ROUND_IN_TYPE::OPEN;
  ROUND_OUT_TYPE RoundOutType = ROUND_OUT_TYPE::OPEN;
  std::array<int, 7> Marks = {};  // given in advance, 0 to 3, on 20 to 15 and the bull

private:
  std::weak_ptr<Remoting::IAgent> agent;
  std::shared_ptr<Data::IResourceEditor> resourceEditor;
  std::shared_ptr<Data::IProfileHandler> profileHandler;
  Remoting::Lifetime bound, ofEditor, ofHandler;
};

// A player of the running party, with the record of his game.
class GamePlayerInfomation : public PlayerInfomation {
public:
  struct AwardCounter {
    Data::AWARD Award;
    int Count;
    bool operator==(const AwardCounter&) const = default;
  };

  using PlayerInfomation::PlayerInfomation;

  void Begin(const QUuid& id, GAME_TYPE type);
  void PushOneRecord(const Data::Record& record);
  void BackOneRecord();
  void SetUploadRecordData(quint8 rank, bool isWinner, bool isFinished, GAME_RECORD_TYPE sourceType);
  QList<AwardCounter> Awards() const;  // NONE too; that of the newest dart first

  // A profile may come from another phone: these name a style that this one has, or "Default".
  QString GetAwardMovieStyleFolderName() const;
  QString GetBackgroundMovieName() const;

  QUuid PartyId;
  std::optional<Data::GameRecord> Game;  // its newest dart stands first
  int Score = 0;
  int Turns = 0;  // that he has begun
};
