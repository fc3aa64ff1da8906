/*
 * Offers itself as the SaveTrouble service and turns the first unsaved report into a box;
 * hasWarned silences the later ones.
 */
#include "shell/dialogs/SaveWarning.h"
#include "engine/Service.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

void SaveWarning::Wake() { Service<SaveTrouble>::Provide(this, this); }

void SaveWarning::OnUnsaved() {
  if (!std::exchange(hasWarned, true))
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::nothingIsSaved), LocalizationHelper::Text(Texts::lostOnClosing));
}
