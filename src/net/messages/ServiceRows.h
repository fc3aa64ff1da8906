#pragma once
#include "net/messages/NetRow.h"

// The messages that serve the app as a whole.
namespace Rows {
inline const NetRow getAppVersion{"getAppVersion", ReplyErrors::Simple()};
inline const NetRow getUpdateDataRootPath{"getUpdateDataRootPath", ReplyErrors::Simple()};
inline const NetRow announcement{"announcement", ReplyErrors::Simple()};
inline const NetRow androidBleScanMode{"androidBleScanMode", ReplyErrors::Simple()};
inline const NetRow userDartStatus{"userDartStatus", ReplyErrors::Simple("userDartStatus Error", " userDartStatus Error !!!")};
}  // namespace Rows
