#include "game/framework/records/CustomScore.h"
#include "shell/LocalizationHelper.h"

QString CustomScore::displaygName() const { return infoID == 0 ? name : LocalizationHelper::Text(infoID); }
