#pragma once
#include <QByteArray>
#include <QImage>
#include <QString>
#include <QUrl>
#include <memory>
#include <vector>
#include "engine/media/Pictures.h"
#include "players/GameSettings.h"
#include "players/PlayerStoreItem.h"
#include "players/UserSummary.h"

enum class LoginType { GUEST, FB, CUSTOM, Google, WeChat, Brantmoor };
enum class Gender { FEMALE, MALE, GLBT };

// A person or a computer player. Held by std::shared_ptr: the store replaces records that games and screens still read.
class UserInfo {
public:
  static constexpr int MAX_PARTY_HISTORY = 10;
  static constexpr int MAX_PARTY_USER = 8;
  static constexpr int MAX_LOCAL_USER = 4;

  // What a screen shows: the robot's where one plays in this seat, and the guest picture for a missing or damaged photo.
  // The address holds while this record lives and keeps its photo.
  QString ShownName() const { return isAI ? AIName : nickName(); }
  QUrl ShownPhoto() const;

  QString nickName() const;
  void SetNickName(const QString& newName);
  static QString GuestName(qint64 uid);                      // of uids -1 to -4, in the current language
  static bool IsGuestName(qint64 uid, const QString& name);  // in any language: nobody typed it

  void SetPhoto(const QByteArray& jpeg);
  void SetHexPhoto(const QString& hex);

  // Choosing a style marks its store item as used.
  const QString& InGameAnimation() const { return animation; }
  const QString& InGameBackground() const { return background; }
  const QString& InGameEffect() const { return effect; }
  void SetInGameAnimation(const QString& style);
  void SetInGameBackground(const QString& style);
  void SetInGameEffect(const QString& style);

  const std::vector<PlayerStoreItem>& StoreItems(AssetContentType kind) const;
  // What a theme brings of this kind; none for a link of 0, and for a picture without a cover.
  const PlayerStoreItem* LinkedStoreItem(const QString& theme, AssetContentType kind) const;
  QString getAnimationURL(const QString& shortFileName) const;  // the local path of a film in the chosen style

  QString ToString() const;
  UserSummary Summary() const { return {uid, nickName(), PPD, MPR, Rating}; }
  bool SetData(const QString& summary);  // false, and nothing changes, unless all of it can be read

  bool isAI = false;
  int Level = 1;
  QString AIName;
  bool isUseCustomGuestPhoto = false;

  qint64 uid = 0;  // above 0: an account; -1 to -4: a local guest; -5 to -8: another default party user
  LoginType loginType = LoginType::GUEST;
  QString firstName, lastName;
  QString characterName;  // a character's own, which he goes by unless isCustomName
  bool isCustomName = false;
  QString birthday, sms, email;
  Gender gender = Gender::FEMALE;
  QString country;
  QString add_partner_day;  // in the partner history: "yyyy/MM/dd HH:mm:ss"

  float Rating = 0;
  float PPD = 0;
  float MPR = 0;
  int Coins = 0;

  bool isAssignedPhoto = false;
  qint64 photoId = 0;
  int photoType = 0;
  int photoVersion = 0;
  QByteArray bsPhoto;

  std::shared_ptr<PlayerGameSetting> setting = std::make_shared<PlayerGameSetting>();
  bool isOnline = false;
  bool isInGame = false;

  QString InGameTheme = "Default";
  bool isInitPlayerStoreItemsOK = false;
  std::vector<PlayerStoreItem> storeItems_Picture, storeItems_Animation, storeItems_Effect, storeItems_Background,
      storeItems_Theme;

private:
  const HeldPicture& Picture() const;

  QString name;
  QString animation = "Fancy";
  QString background = "Default";
  QString effect = "Default";

  mutable QByteArray decodedPhoto;  // the bsPhoto that `picture` was made of
  mutable HeldPicture picture;
};

using UserPtr = std::shared_ptr<UserInfo>;
