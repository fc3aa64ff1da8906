#pragma once
#include <QImage>
#include <QString>
#include <QUrl>
#include "shell/content/UpdateList.h"

enum class PriceType { gold, crystal, diamond };
enum class PayType { free = 0, normal = 0, month = 1 };
enum class ContentPosType { None, LeftTop, LeftBottom, RightTop, RightBottom, Center };
enum class SuportAgent { All, Vyd, Brantmoor, Quillmark, Dunmere };

// One item of the style store, as the store list describes it.
struct PlayerStoreItem {
  bool isFree() const { return payType == PayType::free; }
  QUrl conver_fullFileName() const;  // empty unless the cover lies inside the data folder
  QUrl ShownCover() const;           // the same, and empty unless that file is a picture and more than a stub
  QImage Cover() const;

  qint64 Index = 0;
  QString name;
  qint64 sid = 0;
  int descript_index = 0;  // a text id
  AssetContentType contentType = AssetContentType::None;
  bool isEnable = true;
  QString enableDate, publishDate;
  QString storeIndex_IOS, storeIndex_Android;
  QString contentHash, contentLocalFileName, contentRemoteFileName;
  bool isLock = false;
  bool isUsed = false;

  PayType payType = PayType::free;
  bool canPayType_common = false, canPayType_30day = false, canPayType_60day = false, canPayType_90day = false,
       canPayType_180day = false;
  PriceType priceType = PriceType::gold;
  int price = 0, price_30day = 0, price_60day = 0, price_90day = 0, price_180day = 0;
  int safe_common = 0, safe_30day = 0, safe_60day = 0, safe_90day = 0, safe_180day = 0;
  QString safe_date;
  int remainDay = 0;

  qint64 link_picture = 0, link_animation = 0, link_effect = 0, link_background = 0;  // Index of the items that go with it
  QString conver_fileName, demo_fileName, content_fileName;
  ContentPosType content_PosType = ContentPosType::None;
  bool isNew = false;
  bool isTest = false;
  SuportAgent suportAgent = SuportAgent::All;
};
