#pragma once
#include "net/messages/NetRow.h"

// The messages that make, prove and recover an account, and list its boards.
namespace Rows {
inline const NetRow registered{"registered", {316, {{1, 317}, {2, 318}, {3, 319}, {4, 719}, {500, 313}}, {}, 312}};
inline const NetRow VerifyEmail{"VerifyEmail", {647, {{500, 350}}, 314}};
inline const NetRow VerifySms{"VerifySms", {716, {{2, 719}, {500, 313}}, 314}};
inline const NetRow forgotPassword{"forgotPassword", {534, {{1, 349}, {2, 350}, {500, 313}}}, "forgetPassword"};
inline const NetRow deleteAccount{"deleteAccount", {"刪除帳號", {{1, "刪除帳號失敗"}, {500, "server error"}}, "unknow error"}};
inline const NetRow getVydProducts{"getVydProducts", ReplyErrors::Simple()};
}  // namespace Rows
