#pragma once
#include "net/messages/NetRow.h"

// The messages that serve the app as a whole.
namespace Rows {
inline const NetRow getAppVersion{.name = "getAppVersion", .errors = ReplyErrors::Simple(), .isBackground = true};
inline const NetRow getUpdateDataRootPath{.name = "getUpdateDataRootPath", .errors = ReplyErrors::Simple(), .isBackground = true};
inline const NetRow announcement{.name = "announcement", .errors = ReplyErrors::Simple(), .isBackground = true};
inline const NetRow androidBleScanMode{.name = "androidBleScanMode", .errors = ReplyErrors::Simple(), .isBackground = true};
inline const NetRow userDartStatus{.name = "userDartStatus",
                                   .errors = ReplyErrors::Simple("userDartStatus Error", " userDartStatus Error !!!"),
                                   .isBackground = true};
}  // namespace Rows
