/*
 * Holds the list of store items and deals the offered ones out to a user by kind. Wake starts with
 * the list saved on the phone and fetches a new one whenever a content check starts. A fetched
 * list replaces the old one only if at least one row can be read; it is then saved and the main
 * user's lists are filled again. The hiding of test items and of certain editions happens when
 * lists are filled, so lsStoreItems itself keeps every item.
 */
#include "players/StoreCatalogue.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/StringTools.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/content/ContentRequest.h"

namespace {

constexpr qsizetype leastColumns = 35;  // the edition may be missing

void Read(const QString& cell, QString& field) { field = cell; }
void Read(const QString& cell, bool& field) { field = StringTools::ParseBool(cell, false); }
void Read(const QString& cell, qint64& field) { field = StringTools::ParseLong(cell, 0); }
// Serves the enumerations as well as int; a cell's number is converted without a check that the
// enumeration has such a value.
template <class Number>
void Read(const QString& cell, Number& field) {
  field = Number(StringTools::ParseInt(cell, 0));
}

PlayerStoreItem ItemOf(const QStringList& cells) {
  const auto fill = [&](auto&... fields) {
    // The comma fold runs from left to right, so the order of the arguments below is the order of
    // the columns. To move one is to read a different column.
    int column = 0;
    (Read(cells.value(column++), fields), ...);
  };
  PlayerStoreItem i;
  // These are 36 fields, one more than leastColumns. Without the last column, cells.value gives an
  // empty text instead of reaching past the end. Members not named here, such as payType and
  // priceType, keep their defaults.
  fill(i.Index, i.name, i.descript_index, i.contentType, i.isEnable, i.enableDate, i.publishDate, i.storeIndex_IOS,
       i.storeIndex_Android, i.canPayType_common, i.canPayType_30day, i.canPayType_60day, i.canPayType_90day, i.canPayType_180day,
       i.price, i.price_30day, i.price_60day, i.price_90day, i.price_180day, i.safe_common, i.safe_30day, i.safe_60day,
       i.safe_90day, i.safe_180day, i.safe_date, i.link_picture, i.link_animation, i.link_effect, i.link_background,
       i.conver_fileName, i.demo_fileName, i.content_fileName, i.content_PosType, i.isNew, i.isTest, i.suportAgent);
  return i;
}

}  // namespace

std::vector<PlayerStoreItem> StoreCatalogue::Parse(const QString& text) {
  std::vector<PlayerStoreItem> items;
  int number = 0;
  for (const QString& line : QString(text).replace("\r\n", "\n").split('\n')) {
    ++number;
    // There is no quoting: a comma inside a name would shift all the columns after it.
    const QStringList cells = line.split(',');
    // Blank lines, the heading and rows without an index are passed over in silence; only a row
    // with too few columns is reported.
    if (cells.size() < 2 || cells[0].startsWith("index") || cells[0].trimmed().isEmpty()) continue;
    if (cells.size() >= leastColumns)
      items.push_back(ItemOf(cells));
    else
      qWarning("GetStoreItemsList ... line index = %d,columnIndex = %d , line = %s", number, int(cells.size()),
               qUtf8Printable(line));
  }
  return items;
}

void StoreCatalogue::Wake() {
  // The saved list is there at once, so the store does not depend on the download.
  lsStoreItems = Parse(UserFile::LoadStoreItemList());
  isStoreItemsReady = true;
  connect(AssetBundleMGR::Inst(), &AssetBundleMGR::OnCheckStart, this, [this] {
    // A fetch still under way is stopped first, so that an older answer can't overwrite the newer
    // one.
    StopSteps("GetStoreItemsList");
    StartSteps("GetStoreItemsList", GetStoreItemsList());
  });
}

Steps StoreCatalogue::GetStoreItemsList() {
  ContentRequest request(AssetBundleMGR::Inst()->AddressOf("StoreItemList.csv"));
  co_await request.Done();
  // A failed request becomes an empty text, which gives no items and so shares the way out below:
  // the list in memory and the saved file both stay as they were.
  const QString text = request.Error().isEmpty() ? QString::fromUtf8(request.Body()) : QString();
  std::vector<PlayerStoreItem> items = Parse(text);
  if (items.empty()) {
    qWarning().noquote() << "GetStoreItemsList ..." << (request.Error().isEmpty() ? "no row can be read" : request.Error());
    co_return;
  }
  // The text is saved as it came, and Wake parses it again at the next start.
  UserFile::SaveStoreItemList(text);
  lsStoreItems = std::move(items);
  FillMainUser();
}

void StoreCatalogue::SetShowTestStoreItems(bool shows) {
  // exchange returns the former value, so the lists are rebuilt and announced only on a real
  // change.
  if (std::exchange(showsTestItems, shows) != shows) FillMainUser();
}

void StoreCatalogue::FillMainUser() {
  InitPlayerStoreItems(*UserMGR::Inst()->mainUser());
  emit MainUsersItemsChanged();
}

// Only the editions in this array are held back; an item for all, or for an edition not named
// here, passes.
bool StoreCatalogue::IsOffered(const PlayerStoreItem& item) const {
  constexpr std::array partnerEditions{SuportAgent::Vyd, SuportAgent::Brantmoor, SuportAgent::Dunmere};
  return item.isEnable && (!item.isTest || showsTestItems) && !std::ranges::count(partnerEditions, item.suportAgent);
}

// Every list is assigned anew. A user whose uid is not above 0 therefore ends up with empty lists
// rather than with those of an earlier call, and is not marked as initialised.
void StoreCatalogue::InitPlayerStoreItems(UserInfo& user) const {
  using enum AssetContentType;
  user.isInitPlayerStoreItemsOK = user.uid > 0 && !lsStoreItems.empty();
  const auto offered = [&](AssetContentType kind) {
    std::vector<PlayerStoreItem> items;
    std::ranges::copy_if(lsStoreItems, std::back_inserter(items), [&](const PlayerStoreItem& item) {
      return user.uid > 0 && item.contentType == kind && IsOffered(item);
    });
    return items;
  };
  user.storeItems_Picture = offered(Player_Picture);
  user.storeItems_Animation = offered(Player_Animation);
  user.storeItems_Effect = offered(Player_Effect);
  user.storeItems_Background = offered(Player_Background);
  user.storeItems_Theme = offered(Player_Theme);

  // The new lists don't know yet which of their items are in use.
  user.SetInGameAnimation(user.InGameAnimation());
  // Setting the present value again looks pointless, but it must follow the new lists; before them
  // it would only reach the items about to be replaced.
  user.SetInGameEffect(user.InGameEffect());
  user.SetInGameBackground(user.InGameBackground());
}
