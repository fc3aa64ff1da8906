/*
 * Constant rows that tie a message's name to its texts, some of them chosen by a number.
 * RegGameServerEvent keeps its events by row name, so two rows must not share one.
 */
#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that make, prove and recover an account, and list its boards.
namespace Rows {
// The numbers hold per message: 2 is a nickname in use here, but a refused phone number in
// VerifySms and unsent mail in forgotPassword.
inline const NetRow registered{
    "registered",
    {Texts::accountNotReady,
     {{1, Texts::addressInUse}, {2, Texts::nicknameInUse}, {3, Texts::detailRefused}, {4, Texts::numberRefused}},
     {},
     Texts::didNotWork}};
inline const NetRow VerifyEmail{"VerifyEmail", {Texts::codeByMail, {{500, Texts::mailNotSent}}, Texts::tryAgain}};
inline const NetRow VerifySms{"VerifySms", {Texts::codeBySms, {{2, Texts::numberRefused}}, Texts::tryAgain}};
inline const NetRow forgotPassword{
    "forgotPassword", {Texts::newPassword, {{1, Texts::noSuchAccount}, {2, Texts::mailNotSent}}}, "forgetPassword"};
inline const NetRow deleteAccount{"deleteAccount", {Texts::deleteAccount, {{1, Texts::didNotWork}}}};
inline const NetRow getVydProducts{"getVydProducts", {Texts::error}};
}  // namespace Rows
