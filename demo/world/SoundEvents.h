// Numbers of the sounds that the demo's own tables ask for, beside those that the program knows by itself.
#pragma once

#include <cstdint>

namespace demo
{
    enum SoundEvent : int32_t
    {
        kHitEvent = 4001,
        kHardHitEvent,
        kEvadeEvent,
        kShieldEvent,
        kHealEvent,
        kBowEvent,
        kFireEvent,
        kGreetingEvent,
        kHighGreetingEvent,
        kEffortEvent,
        kPainEvent,
        kBladeEvent,
        kGrowlEvent,
        kYelpEvent,
        kLevelUpEvent,
    };

    // Sets of music.
    inline constexpr int32_t kVillageMusic = 1, kBattleMusic = 2, kBarrowMusic = 3;
}
