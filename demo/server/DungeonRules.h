// The old king's barrow: one player at a time fights his way through, against the clock.
#pragma once

#include <cstdint>

class GamePeer;

struct BarrowVisit // from its opening on
{
    float left = 0;   // seconds
    int32_t best = 0; // milliseconds, of all his visits
    bool isOpen = false;
    bool isOfRaid = false; // he leads his raid group there
    float leaves = 0;      // seconds until he is brought out, once it is over
    float bossNews = 0;    // seconds until he hears how the king fares
    bool kingFell = false;
};
