/*
 * Holds the one set of options, built with its defaults at the first call.
 */
#include "shell/GlobalGameSetting.h"

GlobalGameSetting& GlobalGameSetting::Get() {
  static GlobalGameSetting setting;
  return setting;
}
