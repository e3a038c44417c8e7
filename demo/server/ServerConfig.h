// What the loopback server offers and how it behaves. Tests set the fields; kestrovia-server reads them from a file.
#pragma once

#include "demo/Foreign.h"

#include <cstdint>
#include <string>
#include <string_view>

inline constexpr Given<int32_t> kServerId{ 31 }, kNeighbourId{ 32 };       // of the world that can be entered, and of
inline constexpr Given<int16_t> kServerNumber{ 4 }, kNeighbourNumber{ 7 }; // another, whose people one hears of
inline constexpr std::u16string_view kOtherWorld = u"Farshore";            // that one; one can only move there

struct ServerConfig
{
    // Reads the keys that the file has; the others stay. False when there is no such file.
    bool Load(std::u16string_view iniPath);

    // Ports; 0 takes any free one.
    uint16_t loginPort = 5300;
    uint16_t loginPorts = 20; // the client draws one of so many
    uint16_t gamePort = 5400;

    // Login
    int32_t loginResult = 1; // as in the login answer: 1 accepted, -3 wrong password
    int16_t authority = 0;   // 100 and more: game master
    std::u16string notice = u"Welcome to the demo world.";
    std::u16string world = u"Demo";

    // The account's one character and where it stands
    std::u16string character = u"Wanderer";
    int32_t kind = 1;
    int16_t level = 3; // players trade with each other from here on
    CharId charUnique{ 61 };
    PersonId personId{ 310'017 }; // no number stands for two things
    int16_t map = 1;
    int16_t x = 258;
    int16_t y = 262;

    int32_t hour = 9;       // of the first day, when the server begins; an hour takes two minutes
    bool companions = true; // go with the character
    bool villagers = true;  // walk about
    bool monsters = true;   // stand in the hills
    bool dayGifts = true;   // wait for whoever comes
    bool overview = false;  // a newcomer sees the village from above first
    int32_t lag = 0;        // milliseconds until the client hears an answer
    bool foreign = false;   // as others run theirs; for all servers of a program
    bool silent = false;    // takes everything and says nothing, not even the keys
};

// So that several servers can run side by side; the client is told with --login-port.
inline ServerConfig OnFreePorts(ServerConfig config = {})
{
    config.loginPort = config.gamePort = 0;
    return config;
}
