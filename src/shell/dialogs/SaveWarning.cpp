#include "shell/dialogs/SaveWarning.h"
#include "engine/Service.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {
enum TextId { textUnsaved = 1332, textAdvice = 1333 };
}

void SaveWarning::Wake() { Service<SaveTrouble>::Provide(this, this); }

void SaveWarning::OnUnsaved() {
  if (!std::exchange(hasWarned, true))
    MessageBox::ShowWarning(LocalizationHelper::Text(textUnsaved), LocalizationHelper::Text(textAdvice));
}
