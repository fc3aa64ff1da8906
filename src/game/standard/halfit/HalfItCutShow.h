#pragma once
#include <functional>
#include "engine/Steps.h"

// The three seconds in which a score is cut in two, with their sounds. `show` is told the `stage` of HalfItCut.qml as it
// goes on, and 0 at the end; who stops the steps early sets 0 himself.
Steps PlayHalfItCut(std::function<void(int stage)> show);
