#include "game/framework/records/CustomScore.h"
#include "shell/LocalizationHelper.h"

QString CustomScore::displaygName() const { return infoID == 0 ? name : LocalizationHelper::Text(infoID); }

QString ResultText::InDarts(int count) {
  constexpr int darts = 662, oneDart = 1327;
  return count == 1 ? LocalizationHelper::Text(oneDart) : QString::number(count) + LocalizationHelper::Text(darts);
}
