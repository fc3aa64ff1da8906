/*
 * The body limit comes from the preferences, and 0 or less gives the usual 16777216 bytes.
 */
#include "remoting/wire/Settings.h"
#include "engine/Preferences.h"

namespace Remoting::Settings {

constexpr int usualMaxBodyBytes = 16 << 20;

int MaxBodyBytes() {
  const int limit = Preferences::GetInt(maxBodyBytesKey, usualMaxBodyBytes);
  return limit > 0 ? limit : usualMaxBodyBytes;
}

}  // namespace Remoting::Settings
