// Duels, and combat matches in rooms that players open.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// Plain records for two ways to fight. A duel is a challenge and its acceptance. For matches, the
// player asks for a page of rooms, gets it as a fixed array, and then names one room by its id to
// accept or to watch it.
struct DuelChallenge // GAMEMSG_RESPONSE_BATTLEJOINWAITPK
{
    CharId charId;
    int16_t level = 0;
    TextField<24> name;
    uint8_t kind = 0;
    uint8_t unused = 0;
};
static_assert(sizeof(DuelChallenge) == 56);

struct DuelAcceptance
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_BATTLEJOINPK;

    CharId charId;
    uint8_t kind = 0, unused5[3] = {};
};

struct CombatRoom
{
    // Bits of flags, to be tested with a mask: a value of 10 means both.
    enum Flag : uint32_t
    {
        kSpecial = 2,
        kSecret = 8,
    };

    TextField<42> title;
    uint8_t isNine = 0; // members on each side; else seven
    uint8_t lowestClass = 0, highestClass = 0, unused87 = 0;
    int32_t lowestLevel = 0, highestLevel = 0;
    int64_t stake = 0;
    // The array in a page has a fixed length, so test this before using the other fields.
    int32_t id = -1; // -1: an empty place
    int32_t ownerChar = 0, ownerPerson = 0;
    TextField<24> ownerName;
    int32_t ownerLevel = 0;
    uint8_t ownerClass = 0, unused169 = 0;
    TextField<25> otherName; // of a fight that is going on
    int32_t otherLevel = 0;
    // The padding puts key at 228, a multiple of four: 170 + 50 + 4 + 1 + 3.
    uint8_t otherClass = 0, unused225[3] = {};
    int32_t key = 0; // comes back with the acceptance
    uint32_t flags = 0;
    uint8_t state = 0, unused237 = 0;
    int16_t secret = 0;
};
static_assert(sizeof(CombatRoom) == 240 && offsetof(CombatRoom, stake) == 96 && offsetof(CombatRoom, otherName) == 170);

struct CombatRoomPage // GAMEMSG_RESPONSE_COMBAT_COMBATLIST
{
    static constexpr int32_t kRooms = 15;

    uint8_t isRunning = 0; // fights that go on; else rooms that wait
    // The five spare bytes bring rooms to offset 8, the alignment its 64-bit stake needs.
    uint8_t page = 0, pages = 0, unused3[5] = {};
    CombatRoom rooms[kRooms];
};
static_assert(offsetof(CombatRoomPage, rooms) == 8);

struct CombatListRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_COMBAT_COMBATLIST;

    int32_t page = 0;
    uint8_t isRunning = 0, unused5[3] = {};
};

struct CombatAcceptance
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_COMBAT_ACCEPT;

    // Both correspond to id and ownerPerson of the CombatRoom.
    int32_t room = 0, ownerPerson = 0;
    uint8_t isInvited = 0, unused9[3] = {};
    int32_t key = 0;
    int16_t secret = 0, unused18 = 0;
};
static_assert(sizeof(CombatAcceptance) == 20);

struct CombatObserving
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_COMBAT_OBSERVER;

    // Here secret takes 32 bits, but 16 in CombatRoom and CombatAcceptance, so the records can't
    // share one layout.
    int32_t room = 0, secret = 0;
};

struct CombatResult // GAMEMSG_RESPONSE_COMBAT_RESULT
{
    int32_t winner = 0, prize = 0;
};

struct CombatShow // GAMEMSG_RESPONSE_COMBAT_OBSERVER, …BOOKINGOBSERVER
{
    TextField<24> names[2];
    int16_t fight = 0;
};
static_assert(offsetof(CombatShow, fight) == 96);
