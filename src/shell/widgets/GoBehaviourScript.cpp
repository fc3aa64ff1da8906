/*
 * Empties an input field as soon as its text contains a word from a packaged list, and shows a
 * warning for three seconds. The list is read at the first change and kept, and each later change
 * runs one search over it. The warning's own result and the timer lead to the same closing step,
 * which also cancels the timer.
 */
#include "shell/widgets/GoBehaviourScript.h"
#include "engine/Files.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"
#include "ui/Texts.h"

namespace {

constexpr auto listName = "Zivarivswords.txt";
constexpr double warningSeconds = 3;

QStringList ReadWords() {
  QString list = AssetBundleMGR::GetText(listName);
  if (list.isEmpty()) list = QString::fromUtf8(Files::ReadPackaged(listName).value_or(""));
  // An empty entry would be contained in every text, even the emptied one, so blank lines are
  // dropped.
  return list.remove('\r').split('\n', Qt::SkipEmptyParts);
}

}  // namespace

void GoBehaviourScript::inputChangedCallBack() {
  if (!SentWords) SentWords = ReadWords();
  OnValueChanged(inputField->property("text").toString());
}

void GoBehaviourScript::OnValueChanged(const QString& text) {
  const auto word = std::ranges::find_if(*SentWords, [&](const QString& listed) { return text.contains(listed); });
  if (word == SentWords->end()) return;
  qInfo().noquote() << "包含敏感詞：" + *word + "請替換";
  qInfo().noquote() << QString(text).replace(*word, QString(word->size(), '*'));
  inputField->setProperty("text", QString());

  MessageBox::Remove(msgBox_ble_Dock);
  msgBox_ble_Dock =
      MessageBox::ShowWarning(LocalizationHelper::Text(Texts::lookAgain), LocalizationHelper::Text(Texts::wordNotAllowed));
  msgBox_ble_Dock->OnResult(this, [this](MessageBoxResult) { CloseMessageBox(); });
  CallLater("CloseMessageBox", warningSeconds, [this] { CloseMessageBox(); });
}

void GoBehaviourScript::CloseMessageBox() {
  MessageBox::Remove(std::exchange(msgBox_ble_Dock, {}));
  emit warningClosed();
  CancelCall("CloseMessageBox");
}
