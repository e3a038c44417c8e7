// The state words of one character, as the server sends them.
#pragma once

#include "core/Bits.h"

#include <cstdint>

enum class CharFlag : uint64_t
{
    ThirdLeague = 0x10, // applied for; so are the next
    GuildFight = 0x40,
    GuildFightEast = 0x80,
    GuildFightWest = 0x100,
    GuildWar = 0x40000,
    Chief = 0x100000,     // of a nation
    LeftAlone = 0x200000, // waits for a match of the arena: nobody attacks him
    TimeMatch = 0x400000,
    NationMatch = 0x800000,
    SecondChief = 0x1000000,
    BattlefieldWorld = 0x4000000,
    LeagueApplied = 0x10000000,
    Battleground = 0x20000000,
    BattlegroundApplied = 0x40000000,
    PopStage = 0x80000000,
};
template <>
inline constexpr bool kIsBits<CharFlag> = true;

// The other word of bits, whose numbers mean something else.
enum class CharState : uint32_t
{
    Runs = 0x4, // whatever his kind does
    InBattle = 0x10,
    BattleIsOpen = 0x20, // others may join it
    GaugeBlocked = 0x20, // on a battlefield, where nobody joins
    RankedBattle = 0x40,
    Weakened = 0x100, // sees the world in grey, and strikes and challenges nobody
    TutorialToDo = 0x200,
    HiddenState = 0x800,
    Untouchable = 0x2000,
    Blessed = 0x4000,
    PartyBlessed = 0x8000,
    ChiefBlessed = 0x10000,
    FormationStands = 0x40000000,
};
template <>
inline constexpr bool kIsBits<CharState> = true;

struct cltCharStatus
{
    using enum CharFlag;

    bool Test(CharFlag mask) const { return HasAny(flags, mask); }
    bool Test(CharState mask) const { return HasAny(state, mask); }
    CharFlag SetFlags(CharFlag mask); // sets nothing when one is set already, and answers those
    void ClearFlags(CharFlag mask) { flags &= ~mask; }
    void Copy(const cltCharStatus& other); // all but the second of the two marks

    CharState state{};
    uint32_t motion = 0;
    int16_t values8[2] = {};
    int32_t value12 = 0;
    int16_t value16 = -1;
    uint8_t bytes18[6] = { 255, 255, 255, 255, 0, 0 };
    CharFlag flags{};
    int16_t value32 = 0;
    uint8_t value34 = 0;
    uint8_t marks35[2] = { 255, 255 };
    uint8_t values37[2] = {};
    uint32_t value40 = 0; // the sender's pointer
    int32_t value44 = -1;
};
static_assert(sizeof(cltCharStatus) == 48);
