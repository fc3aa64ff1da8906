/*
 * The edition is stored as a number, and Wake takes up Basketball alone, so another value leaves
 * the default.
 */
#include "shell/AppMode.h"
#include "engine/Preferences.h"

constexpr auto storedEdition = "appGameName";

void AppMode::Wake() {
  if (Preferences::GetInt(storedEdition) == int(AppGameName::Basketball)) appGameName = AppGameName::Basketball;
}

void AppMode::SetEdition(AppGameName edition) {
  appGameName = edition;
  Preferences::SetInt(storedEdition, int(edition));
}
