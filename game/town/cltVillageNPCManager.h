// The helpers that a village can hire, and what was given for them.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <vector>

class cltVillageNPCManager
{
public:
    static constexpr int32_t kMaxKinds = 200;

    struct Kind
    {
        int16_t kind = 0, count = 0;
    };
    struct Donation
    {
        int32_t key = 0, text = 0, count = 0;
    };

    void ResetNPCKinds();
    bool AddNPCKind(int32_t kind, int32_t count); // false when full
    const std::vector<Kind>& GetNPCKinds() const { return kinds; }

    const Donation& GetDonation() const { return donation; }
    void SetDonation(int32_t key, int32_t text, int32_t count) { donation = { key, text, count }; }

private:
    std::vector<Kind> kinds;
    Donation donation;
    Lives ofHero{ LivesFor::Hero, donation };
};
