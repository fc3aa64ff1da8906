#pragma once
#include <QJsonArray>
#include "engine/Script.h"
#include "profile/panels/Figure.h"

// What the profile screen shows, whichever source fills it. The figures of all tabs stay here: a tab only shows them.
class ProfileState : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  INSTANCE(ProfileState);
  STATE(ProfileState, QVariantList, players);  // by slot: {name, photo, isOnline}, or {} for an empty one
  STATE(ProfileState, int, SelectedUserIndex);
  STATE(ProfileState, QVariantMap, card);  // nickName, portrait, id, isGuest, rating, ppd, barePpd, mpr, location; an own account's coins
  STATE(ProfileState, int, tab);
  STATE(ProfileState, int, notice);  // the id of the text that says why this tab shows what it does, or 0

  STATE(ProfileState, QVariantMap, figures);
  STATE(ProfileState, QVariantMap, awards);

  STATE(ProfileState, int, detailType);  // a Family
  STATE(ProfileState, QList<int>, scoreTypes);
  STATE(ProfileState, int, scoreType);
  STATE(ProfileState, QVariantList, days);
  STATE(ProfileState, int, intervalNum);

  STATE(ProfileState, int, rankingType);   // a Family
  STATE(ProfileState, int, rankingMonth);  // 1: all time; 10: this month; 0: there is no such choice
  STATE(ProfileState, QVariantList, ranks);
  STATE(ProfileState, int, ownRank);  // his row, or -1

  STATE(ProfileState, bool, canEdit);
  STATE(ProfileState, bool, offersStyles);
  STATE(ProfileState, bool, canSignOut);
  STATE(ProfileState, bool, hasBoards);
  STATE(ProfileState, QString, sourceLabel);  // of the button that changes the source of the records, where there is one

public:
  enum Tab { ProfileTab, DetailTab, RankingTab, AwardTab, RegisterTab };
  Q_ENUM(Tab)

  Q_INVOKABLE virtual void Select(int slot) = 0;
  Q_INVOKABLE virtual void ShowInfo() = 0;
  Q_INVOKABLE virtual void DoBack() = 0;

  Q_INVOKABLE void ShowTab(int chosen);
  Q_INVOKABLE void ChooseFamily(int family);  // for the open tab
  Q_INVOKABLE void ChooseScoreType(int type);
  Q_INVOKABLE void OnChangRankingMonth();
  Q_INVOKABLE QString RankDataOf(int day) const;  // the text of that game's ranking, or none

protected:

  void Wake() override;
  virtual void RefreshUI() = 0;  // fills the open tab

  static QVariantMap Card(const QString& name, const QUrl& photo, qint64 uid, double rating, double ppd, double mpr, int country);
  void UpdateList(const QJsonArray& newestFirst);
  void ShowRanks(const QVariantList& rows, int own);
  void Tell(int ofTab, int textId);

private:
  void Plot();

  QJsonArray history;
  std::optional<int> chosenScoreType;  // until another family is chosen
  std::array<int, RegisterTab + 1> notices = {};
};
