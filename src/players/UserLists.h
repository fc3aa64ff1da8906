#pragma once
#include <algorithm>
#include <span>
#include "players/UserInfo.h"

// Look-ups in seats and slots, of which any may be empty.
namespace UserLists {

using Users = std::span<const UserPtr>;

// Numbers of seats and slots also come from the server.
inline bool IsPlace(Users users, int index) { return index >= 0 && index < std::ssize(users); }
inline UserPtr At(Users users, int index) { return IsPlace(users, index) ? users[index] : nullptr; }
inline bool Holds(const UserPtr& place, qint64 uid) { return place && place->uid == uid; }

inline int IndexOf(Users users, qint64 uid) {
  const auto found = std::ranges::find_if(users, [&](const UserPtr& user) { return Holds(user, uid); });
  return found == users.end() ? -1 : int(found - users.begin());
}

inline UserPtr Find(Users users, qint64 uid) { return At(users, IndexOf(users, uid)); }

inline UserPtr FindInAny(std::initializer_list<Users> lists, qint64 uid) {
  for (Users users : lists)
    if (UserPtr user = Find(users, uid)) return user;
  return nullptr;
}

}  // namespace UserLists
