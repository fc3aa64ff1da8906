#pragma once
#include <QAbstractListModel>
#include <QQmlEngine>
#include <QUuid>

namespace Data {
class IPlayer;
struct GameSetting;
}  // namespace Data

// The other players of the party lobby, in the order of their coming. A row is read from its ghost only when it is drawn.
// A player gets one once he has a name: until then his game isn't known either, and an invitation to him would be lost.
class OnlineLobbyItemList : public QAbstractListModel {
  Q_OBJECT
  QML_ANONYMOUS

public:
  using Player = std::shared_ptr<Data::IPlayer>;

  // Empty for what the pick doesn't offer.
  static QString GameWords(const Data::GameSetting& setting);
  static QString BullWords(const Data::GameSetting& setting);
  static Data::GameSetting SettingOf(const Data::IPlayer& player);

  int rowCount(const QModelIndex& = {}) const override { return int(listed.size()); }
  QVariant data(const QModelIndex& index, int) const override { return RowOf(*listed[index.row()]); }
  QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "shown"}}; }

  void AddNewItem(const Player& player) { unlisted << player; }
  void DeleteItem(const QUuid& id);
  void ListTheNamed();
  void Refresh();

  Player FindItem(const QUuid& id) const;                // none unless he has a row
  QVariantMap RowOf(const Data::IPlayer& player) const;  // as LobbyRow.qml reads it, with an `id`

  bool hasHearts = false;  // in place of the gauge for play

private:
  QList<Player> listed;
  QList<Player> unlisted;
};
