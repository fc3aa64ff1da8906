#pragma once

// What can be changed about connections without a new build: an entry of the app's preferences.
namespace Remoting::Settings {

constexpr auto maxBodyBytesKey = "RemotingMaxBodyBytes";

int MaxBodyBytes();

}  // namespace Remoting::Settings
