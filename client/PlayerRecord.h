// What the server tells about the player's own person alone; what all persons have stands in cltPersonInfo.
#pragma once

#include "game/char/cltPersonName.h"

#include <array>
#include <map>

struct PlayerRecord
{
    struct Event // as its server keeps it
    {
        std::array<int32_t, 15> values{};
    };
    struct Mentoring
    {
        int32_t partner = 0, partnerChar = 0; // who guides the player, or whom he guides; 0: nobody
        int32_t progress = 0;                 // of both
        bool isListed = false;                // he offers himself
    };

    cltPersonName teacher, partner; // of crafts; in life. His pupils are the person's aliases
    Mentoring mentoring;
    std::array<Event, 28> events;
    std::map<int32_t, int32_t> rewardPoints; // what reward shops take, by kind; see SetRewardPoints
    int32_t playTime = 0;                    // seconds
    uint8_t ageGrade = 0;                    // as his account tells
    uint8_t bonusExpPlace = 0;               // of the member whose experience has a bonus
    bool recommended = false;                // has named the player who brought him here
    int32_t eventScroll = 0;                 // an event's welcome
    int32_t specialWord = 0;                 // the answer that the special quest waits for
};
