/*
 * Each row has a title but no texts, so a refusal shows the general words with its code, 500
 * apart. As background rows they tell a lasting trouble once, until a good reply comes.
 */
#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that serve the app as a whole.
namespace Rows {
inline const NetRow getAppVersion{.name = "getAppVersion", .errors = {Texts::error}, .isBackground = true};
inline const NetRow getUpdateDataRootPath{.name = "getUpdateDataRootPath", .errors = {Texts::error}, .isBackground = true};
inline const NetRow announcement{.name = "announcement", .errors = {Texts::error}, .isBackground = true};
inline const NetRow androidBleScanMode{.name = "androidBleScanMode", .errors = {Texts::error}, .isBackground = true};
inline const NetRow userDartStatus{.name = "userDartStatus", .errors = {Texts::error}, .isBackground = true};
}  // namespace Rows
