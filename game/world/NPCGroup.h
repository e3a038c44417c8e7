// A pack of monsters or townspeople that the server keeps on a map: where it stands, who belongs to it.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

struct NPCGroup
{
    struct Member
    {
        int32_t kind = 0, count = 0, level = 0;
        uint8_t notCaptain = 0;
    };
    static constexpr size_t kMembers = 10;

    bool IsOfEventChar() const { return eventChar > 0 && eventChar < 1200; }
    bool IsInCountry(int32_t bits) const { return country == 0 || country & bits; }
    bool HasKind(int32_t kind) const;     // also among those whom its event character brings
    bool AddMember(const Member& member); // false when full, or when the kind is there

    int32_t maxGroups = 1;
    int32_t map = 0, x = 10, y = 10, radius = 1;
    int32_t delay = 0, lifeTime = 0;
    float look = 0;
    int32_t eventChar = 0;
    uint8_t deleteGroupList = 0, mixBattleArray = 0, specialChar = 0, useBattle = 0, noGhost = 0;
    int32_t minBattles = 1, maxBattles = 1;
    int32_t bossSwitch = 0;
    int32_t country = 0; // bits; 0: every country
    int32_t minimapText = 0;
    std::vector<Member> members;
};
