/*
 * Words a score line by its text ID, or its plain name for ID 0, and gives a single dart its own
 * text.
 */
#include "game/framework/records/CustomScore.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

QString CustomScore::displaygName() const { return infoID == 0 ? name : LocalizationHelper::Text(infoID); }

QString CustomScore::InDarts(int count) {
  return count == 1 ? LocalizationHelper::Text(Texts::oneDartThrown)
                    : QString::number(count) + LocalizationHelper::Text(Texts::dartsAfterNumber);
}
