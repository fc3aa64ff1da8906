/*
 * Stands in for a signed-in player's profile and resource services, keeping all data in public
 * fields that a test can set and read. SignIn puts one object into a player slot in both roles and
 * returns it. Queries answer straight from the fields, and the setters change the profile and then
 * raise the update event.
 */
#pragma once
#include "party/protocol/Interfaces.h"
#include "party/protocol/PartySlots.h"

// One account's services, without a connection. It answers at once.
struct FakeAccount : Data::IResourceEditor, Data::IProfileHandler {
  static std::shared_ptr<FakeAccount> SignIn(int slot, const Data::Profile& profile,
                                             const QList<Data::GameRecord>& records = {}) {
    const auto account = std::make_shared<FakeAccount>();
    // Filled in before the slot gets the account, so that anything asked on arrival is answered
    // with the given data.
    account->profile = profile;
    account->records = records;
    PartySlots::FindLocalPlayerInfomation(slot)->SetProfileHandler(account);
    PartySlots::FindLocalPlayerInfomation(slot)->SetResourceEditor(account);
    return account;
  }

  Remoting::Value<Data::Profile> QueryProfile() override { return profile; }
  void SetBackground(const QString& path) override { Change(profile.Background, path); }
  void SetPhoto(const QByteArray& photo) override { Change(profile.Photo, photo); }
  void SetRecordsSorting(GAME_RECORD_TYPE type) override { Change(profile.RecordsSorting, type); }

  // The answer comes through the event, not as a result, so a listener has to be added before the
  // call.
  void QueryAllGameRecords() override { QueryGameRecordsEvent.Raise(records); }
  // The same list for every game type, empty until a test fills it.
  Remoting::Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE) override { return ranking; }
  // The record shows up in the next QueryAllGameRecords; no event is raised here.
  Remoting::Value<bool> UploadRecord(const Data::GameRecord& game) override {
    records << game;
    return true;
  }

  Data::Profile profile;
  QList<Data::GameRecord> records;
  QList<Data::GameRankingScores> ranking;

private:
  template <class T>
  void Change(T& field, const T& value) {
    // Stored before the event, so a handler that calls QueryProfile sees the new value. The event
    // is raised even if nothing changed.
    field = value;
    UpdateProfileEvent.Raise(profile);
  }
};
