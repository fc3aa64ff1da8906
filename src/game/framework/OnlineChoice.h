#pragma once
#include "players/UserMGR.h"
#include "shell/SceneChanger.h"

// Back from an online room. A guest comes into one only by an invitation: he can't choose a game there himself.
inline void ToOnlineChoice() { UserMGR::Inst()->isGuest ? SceneChanger::ToMain() : SceneChanger::ToOnlineGameSelect(); }
