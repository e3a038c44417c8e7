// A ready-made squad that an event lends or sends against the player.
#pragma once

#include "core/Bits.h"
#include "core/SkillId.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <string>

struct EventCharItem
{
    int16_t unique = 0, count = 0;
    uint8_t grade = 0, unused = 0;
};
static_assert(sizeof(EventCharItem) == 6);

struct EventCharSkill
{
    SkillId skill{ -1 };
    int32_t level = 0;
};

struct EventCharSlot // a member
{
    static constexpr size_t kEquipment = 15;

    int32_t kind = 0; // 0: free
    int16_t level = 0;
    uint8_t defaultWeapon = 0, defaultSkills = 0; // those of the kind
    EventCharItem weapon = {};
    std::array<EventCharItem, kEquipment> equipment = {};
    std::array<EventCharItem, 2> extras = {};
    std::array<EventCharSkill, 5> skills = {};
};

// What a squad is there for: a bit for each name of cltEventCharManager::GetFlagName.
enum class EventCharFlag : uint32_t
{
    Training = 1 << 19,
    ForLeagueRental = 1 << 23,
    ForBeginners = 1 << 26, // whom the tutorial offers to newcomers, and to those who have come farther
    ForAdvanced = 1 << 27,
};
template <>
inline constexpr bool kIsBits<EventCharFlag> = true;

struct EventCharRecord
{
    static constexpr int32_t kSlots = 9;

    bool IsUsed() const { return !name.empty(); }
    bool HasSlotKind(int32_t kind) const { return std::ranges::count(slots, kind, &EventCharSlot::kind) > 0; }
    bool AddSlot(const EventCharSlot& slot) // false when all are taken
    {
        const auto free = std::ranges::find(slots, 0, &EventCharSlot::kind);
        if (slot.kind == 0 || free == slots.end())
            return false;
        *free = slot;
        return true;
    }

    std::string name; // empty: unused
    int32_t captain = -1;
    std::array<EventCharSlot, kSlots> slots;
    EventCharFlag flags{};
    int32_t enemyType = 1;
    uint8_t extra = 0;
};
