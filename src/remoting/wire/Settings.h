#pragma once
#include <QByteArray>

// What can be changed about connections without a new build: both are entries of the app's preferences.
namespace Remoting::Settings {

constexpr auto maxBodyBytesKey = "RemotingMaxBodyBytes";
constexpr auto verificationCodeKey = "RemotingVerificationCode";  // in hexadecimal

int MaxBodyBytes();
QByteArray VerificationCode();

}  // namespace Remoting::Settings
