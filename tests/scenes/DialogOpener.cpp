/*
 * Turns a number into one kind of message box and keeps the user's reply as text. Show builds the
 * request for the kind, Open listens for its result, and the name of the result's enum value ends
 * up in answer. Speak sets the language for texts looked up afterwards.
 */
#include "scenes/DialogOpener.h"
#include <QMetaEnum>
#include "engine/Preferences.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/log/LogMGR.h"
#include "ui/Texts.h"

static MessageBox::IRequest Show(MessageKind kind) {
  using enum MessageKind;
  const auto text = [](int id) { return LocalizationHelper::Text(id); };
  switch (kind) {
    case Warning: return MessageBox::ShowWarning(text(324), text(577));
    case SystemInfo: return MessageBox::ShowSystemInfo(text(373), text(374));
    case GameInfo:
      return MessageBox::ShowGameInfo(LocalizationHelper::GameName(GAME_TYPE::PARTY_DRINK),
                                      LocalizationHelper::GameRules(GAME_TYPE::PARTY_DRINK));
    case Confirm: return MessageBox::ShowConfirm(text(568), text(571), text(24));
    case ConfirmEx: return MessageBox::ShowConfirmEx(text(728), text(729), text(24));
    case Submit: return MessageBox::ShowSubmit(text(126), text(710), text(126), text(105));
    case BleDisconnect: return MessageBox::ShowBleDisconnectAndLog(text(426), text(427), text(428), text(126));
    case BleScanMode:
      // Text 733 is used twice, inside the search text and on its own; the last two arguments
      // differ only in their suffix.
      return MessageBox::ShowBleScanMode(LocalizationHelper::Text(Texts::boardSearch, {text(733)}), text(732), text(733),
                                         text(734) + "-1", text(734) + "-2");
    case Edit: return MessageBox::ShowEdit(text(673));
    case Options: return MessageBox::ShowOptions(text(120));
    case Volume: return MessageBox::ShowVolume(text(50));
  }
  return {};
}

void DialogOpener::Open(int kind) {
  // answer is written only when a result comes, so opening a new box doesn't clear the previous
  // one.
  Show(MessageKind(kind))->OnResult(this, [this](MessageBoxResult result) {
    answer = QMetaEnum::fromType<MessageBoxResult>().valueToKey(int(result));
  });
}

void DialogOpener::Speak(int languageId) {
  LocalizationHelper::SetLanguage(languageId);
  // The choice is stored in the preferences as well as set.
  Preferences::SetInt("LanguageID", languageId);
}

void DialogOpener::OpenLog() { LogMGR::Inst()->DebugOpenClose(); }
