#pragma once
#include <QJsonObject>
#include "engine/Script.h"

struct NetRow;

// What one tab of the profile screen wants to know of one player.
struct ProfileQuery {
  enum Kind { Profile, Detail, Ranking, Award, kindCount };

  const NetRow& Row() const;
  QJsonObject LastAnswer() const;  // empty when none is kept
  bool operator==(const ProfileQuery&) const = default;

  Kind kind = Profile;
  qint64 uid = 0;
  int mainType = 0;  // of Detail and Ranking: the family from 1, times ten for this month's ranking
};

// Asks the server for players' figures, and keeps its answers for times without a connection. An answer needn't say what it
// answers, so each kind has one request under way; of those that are wanted meanwhile, the last is sent next.
class ProfileQueries : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ProfileQueries);

public:
  void Ask(const ProfileQuery& query);
  // Its answer is longer than a link takes. Who asks again without the user's word would end each new one.
  bool HasEndedLink(const ProfileQuery& query) const { return endedLink.contains(query); }

signals:
  void Answered(const ProfileQuery& query, const QJsonObject& answer);
  void Refused(const ProfileQuery& query, int code);
  void TimedOut(const ProfileQuery& query);

protected:
  void Wake() override;

private:
  struct Lane {
    std::optional<ProfileQuery> asked, next;
    QList<ProfileQuery> overdue;  // their answers may still come
  };

  void Send(const ProfileQuery& query);
  void OnAnswer(Lane& lane, const QJsonObject& answer);
  ProfileQuery EndWait(Lane& lane);

  std::array<Lane, ProfileQuery::kindCount> lanes;
  QList<ProfileQuery> endedLink;
};
