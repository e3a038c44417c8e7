// How the program was started.
#pragma once

#include <cstdint>
#include <string>

struct LaunchInfo
{
    std::u16string launchString; // holds the session of an automatic login: never logged
    uint8_t providerCode = 0;
    bool suffixFlag = false; // a portal started the program and logs the player in
    bool makerFlag = false;
    std::u16string webAddress;
    int32_t serverIndex = 0; // row of "ServerIP.ndt"

    struct
    {
        bool on = false;
        int32_t world = 0;
        int32_t entry = 0;
    } autoEnter;
};
