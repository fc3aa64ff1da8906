/*
 * Checks how rows of the store catalogue become items and how these fill a player's lists. A
 * catalogue is packaged with the app, and a check can replace it with a newer one, which must
 * refill the lists of the player who is signed in. The rows are built by column number, because
 * the parser goes by position. A bad answer must leave the last good catalogue in use, also after
 * a restart.
 */
#include "content/ContentTest.h"
#include "players/StoreCatalogue.h"
#include "players/UserMGR.h"

namespace {

// A row of so many columns, empty but for these.
QString Row(const QMap<int, QString>& cells, int columns = 36) {
  QStringList row(columns);
  for (const auto& [column, text] : cells.asKeyValueRange()) row[column] = text;
  return row.join(',') + "\r\n";
}

// Describes an enabled effect. Cells given by the caller win over these, as insert replaces equal
// keys.
QString EffectRow(const QString& name, QMap<int, QString> cells = {}) {
  QMap<int, QString> all{{0, "1"}, {1, name}, {3, "3"}, {4, "TRUE"}};
  all.insert(cells);
  return Row(all);
}

class Store : public ContentTest {
protected:
  Store() { StartResidents(); }

  static UserInfo& SignIn() {
    UserInfo& user = *UserMGR::Inst()->mainUser();
    // The uid must be set before the lists are filled: with -1 they stay empty.
    user.uid = 7;
    StoreCatalogue::Inst()->InitPlayerStoreItems(user);
    return user;
  }
  static QString Effects() {
    QStringList names;
    for (const PlayerStoreItem& item : UserMGR::Inst()->mainUser()->storeItems_Effect)
      names << item.name + (item.isUsed ? "*" : "");
    return names.join(' ');
  }
};

}  // namespace

TEST(StoreCatalogue, ReadsWholeRowsByTheirColumns) {
  // Of six rows two remain: two have no number in front, and 31 or 34 columns are too few. With 35
  // the last column is absent, which stands for All.
  const auto items = StoreCatalogue::Parse(
      Row({{0, "index"}}) + Row({{0, " "}}) + Row({{0, "1"}}, 31) + Row({{0, "2"}}, 34) + Row({{0, "3"}, {4, "1"}}, 35) +
      Row({{0, "5000000000"}, {14, "120"}, {24, "soon"}, {28, "9"}, {29, "a.png"}, {32, "5"}, {34, "true"}, {35, "3"}}));
  ASSERT_EQ(items.size(), 2);
  EXPECT_EQ(std::tuple(items[0].Index, items[0].isEnable, items[0].suportAgent), std::tuple(3, false, SuportAgent::All));
  const PlayerStoreItem& item = items[1];
  // 5,000,000,000 does not fit into 32 bits, so Index has to be wider than that.
  EXPECT_EQ(std::tuple(item.Index, item.price, item.safe_date, item.link_background, item.conver_fileName),
            std::tuple(5000000000, 120, "soon", 9, "a.png"));
  EXPECT_EQ(std::tuple(item.content_PosType, item.isNew, item.isTest, item.suportAgent),
            std::tuple(ContentPosType::Center, false, true, SuportAgent::Quillmark));
}

TEST_F(Store, ThePackagedOneIsReadyAtTheStartWithEveryKindAndItsCovers) {
  EXPECT_TRUE(StoreCatalogue::Inst()->isStoreItemsReady);
  UserInfo& user = SignIn();
  EXPECT_TRUE(user.isInitPlayerStoreItemsOK);
  pilot.Wait(1);
  for (const auto& items : {user.storeItems_Picture, user.storeItems_Animation, user.storeItems_Effect,
                            user.storeItems_Background, user.storeItems_Theme}) {
    EXPECT_FALSE(items.empty());
    for (const PlayerStoreItem& item : items)
      EXPECT_FALSE(QImage(item.conver_fullFileName().toLocalFile()).isNull()) << item.name;
  }

  user.uid = -1;
  StoreCatalogue::Inst()->InitPlayerStoreItems(user);
  EXPECT_EQ(Effects(), "");
  EXPECT_FALSE(user.isInitPlayerStoreItemsOK);
}

TEST_F(Store, ANewerOneFillsTheListsAgainWithWhatThisEditionOffers) {
  // Chosen before such an item exists. The name is kept, and the item counts as used once the
  // catalogue brings it.
  SignIn().SetInGameEffect("Later");
  Put("StoreItemList.csv", (EffectRow("All") + EffectRow("Off", {{4, "false"}}) + EffectRow("Test", {{34, "true"}}) +
                            EffectRow("A", {{35, "1"}}) + EffectRow("B", {{35, "2"}}) + EffectRow("Ours", {{35, "3"}}) +
                            EffectRow("C", {{35, "4"}}) + EffectRow("Later", {{35, "5"}}) + EffectRow("Odd", {{3, "9"}}))
                               .toUtf8());
  Check();
  // The disabled row, the test row, the agents 1, 2 and 4 and the unknown kind 9 drop out. No
  // agent, 3 and 5 stay.
  EXPECT_EQ(Effects(), "All Ours Later*");
  StoreCatalogue::Inst()->SetShowTestStoreItems(true);
  EXPECT_EQ(Effects(), "All Test Ours Later*");
}

TEST_F(Store, ABadAnswerReplacesNothing) {
  Put("StoreItemList.csv", EffectRow("Kept").toUtf8());
  Check();
  Put("StoreItemList.csv", EffectRow("New").repeated(9).toUtf8());
  for (const char* fault : {"500", "html", "cut"}) {
    Play(QString("content answer StoreItemList.csv ") + fault);
    Check();
  }
  // Arrives whole but has no row with enough columns, so it must not replace the catalogue either.
  Put("StoreItemList.csv", "1,too,short\n");
  Check();
  Restart();
  SignIn();
  EXPECT_EQ(Effects(), "Kept");
}
