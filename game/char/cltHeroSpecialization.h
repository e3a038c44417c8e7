#pragma once

#include <cstdint>

// The special skills that a hero has learned.
struct cltHeroSpecialization
{
    struct Entry
    {
        int16_t id = 0;
        uint8_t level = 0;
        uint8_t spare = 0;
    };
    static constexpr int32_t kEntries = 18;

    bool Learn(int32_t id); // one level more; false when all places are taken
    uint8_t GetLevel(int32_t id) const;

    int16_t points = 0;
    Entry entries[kEntries];
};
