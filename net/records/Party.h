// Companies of up to three players: who asks whom, who is in, and where they are.
#pragma once

#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

// --- Requests ---

struct PartyFounding // asks somebody to found a party with the player
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_CREATEINVITE;

    CharId charId;
    PersonId personId;
    uint8_t mode = 0;
    uint8_t unused[3] = {};
};
// Two four-byte ids, the mode and three filler bytes make 12. The filler is a named member so that
// it goes out as zeros.
static_assert(sizeof(PartyFounding) == 12);

struct PartyFoundingAnswer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_CREATEJOIN;

    // There is no party number to give yet: the party gets one only with PartyFounded, so the
    // inviter identifies the offer.
    CharId inviter;
    uint8_t mode = 0;
    uint8_t unused[3] = {};
};
static_assert(sizeof(PartyFoundingAnswer) == 8);

struct PartyRefusal
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_INVITEREJECT;

    // Both PartyQuestion and PartyInvitation name an inviter; this record does not say which of
    // the two is refused.
    CharId inviter;
};

struct PartyJoin
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_JOIN;

    // Unlike a founding, the party already exists here; PartyInvitation brings both this number
    // and the inviter.
    int32_t party = 0;
    CharId inviter;
};

struct PartyLeave
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_LEAVE;

    int32_t party = 0;
};

struct PartyExpel
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_FORCELEAVE;

    int32_t party = 0;
    CharId charId;
};

struct PartyMembersRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_ALLUSERLIST;

    int32_t party = 0;
};

struct PartyNewLeader
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTY_CHANGELEADER;

    int32_t party = 0;
    CharId charId;
    int32_t row = 0;
};

struct PartyModeChange
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHANGE_SEARCHMODE;

    int32_t party = 0;
    // Four bytes wide here, while the other records keep the mode in one byte, so it must be
    // converted and not copied as raw memory.
    int32_t mode = 0;
};

struct PartyWarp
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_PARTYWARP;

    TextField<24> name;
    CharId charId; // only where players of several servers meet
};
static_assert(sizeof(PartyWarp) == 52);

// --- Answers ---

struct PartyQuestion // GAMEMSG_RESPONSE_PARTY_CREATEINVITE
{
    TextField<24> name;
    CharId inviter;
    uint8_t mode = 0;
    uint8_t unused[3] = {};
};
static_assert(offsetof(PartyQuestion, inviter) == 48);

struct PartyInvitation // GAMEMSG_RESPONSE_PARTY_INVITE
{
    TextField<24> name;
    CharId inviter;
    int32_t party = 0;
    uint8_t mode = 0;
    uint8_t unused[3] = {};
};
// The name takes 48 bytes, the inviter and the party four each: 48 + 4 + 4 = 56.
static_assert(offsetof(PartyInvitation, mode) == 56);

struct PartyPerson
{
    CharId charId;
    int32_t level = 0;
    TextField<24> name;
};
static_assert(sizeof(PartyPerson) == 56);

struct PartyFounded // GAMEMSG_RESPONSE_PARTY_CREATEJOIN
{
    int32_t party = 0;
    PartyPerson leader, member;
    uint8_t mode = 0;
    uint8_t isFixed = 0; // nobody can be sent away
};
static_assert(offsetof(PartyFounded, member) == 60);
// The party number takes 4 bytes and each person 56, so the member starts at 60, the mode is at
// 116 and this flag at 117.
static_assert(offsetof(PartyFounded, isFixed) == 117);

struct PartyOfRaid // GAMEMSG_RESPONSE_RAIDCREATEPARTY
{
    int32_t party = 0;
    // One person only, where PartyFounded has two: such a party starts with its leader alone.
    PartyPerson leader;
    uint8_t mode = 0;
};
static_assert(offsetof(PartyOfRaid, mode) == 60);

struct PartyJoined // GAMEMSG_RESPONSE_PARTY_JOIN
{
    int32_t party = 0;
    uint16_t slot = 0;
    uint8_t isFixed = 0;
};

struct PartyNewMember // GAMEMSG_RESPONSE_PARTY_ADDUSER
{
    uint8_t isLeader = 0;
    // Keeps the person on a four-byte boundary, at offset 4; the mode then follows at 4 + 56 = 60.
    uint8_t unused[3] = {};
    PartyPerson person;
    uint8_t mode = 0;
    uint8_t refuseDouble = 0;
};
static_assert(offsetof(PartyNewMember, mode) == 60);

struct PartyMemberGone // GAMEMSG_RESPONSE_PARTY_DELUSER and _FORCEDELUSER
{
    uint16_t slot = 0, unused = 0;
    CharId charId;
};

struct PartyLeaderChange // GAMEMSG_RESPONSE_PARTY_CHANGELEADER
{
    uint16_t slot = 0, unused = 0;
    CharId charId;
    TextField<24> name;
};

struct PartyMemberRecord
{
    // The array in PartyMembers has a fixed length, so a row counts only when this is set.
    uint8_t isUsed = 0;
    uint8_t isLeader = 0;
    uint8_t unused2[2] = {};
    CharId charId;
    TextField<24> name;
    int32_t level = 0;
    int32_t maxLife = 0, life = 0;
    uint8_t unused68[28] = {};
};
static_assert(sizeof(PartyMemberRecord) == 96);

struct PartyMembers // GAMEMSG_RESPONSE_PARTY_ALLUSER
{
    int32_t group = 0;
    uint8_t mode = 0;
    uint8_t unused[3] = {};
    int32_t party = 0;
    // Three rows of 96 bytes after a head of 12, however few members there are.
    PartyMemberRecord members[3];
};
static_assert(offsetof(PartyMembers, members) == 12);

struct PartyMemberPlace // GAMEMSG_RESPONSE_PARTY_MAPPOS
{
    CharId charId;
    int16_t slot = 0, unused = 0;
    int32_t map = 0, x = 0, y = 0;
};

struct PartyMemberState // GAMEMSG_RESPONSE_PARTY_NOTIFYEXP
{
    CharId charId;
    int16_t slot = 0, unused = 0;
    int32_t level = 0; // 0: gone
    // Fills offsets 12 to 15, because the 64-bit experience needs an offset divisible by eight; it
    // lands at 16, and the two life values at 24 and 28.
    int32_t unused12 = 0;
    uint64_t experience = 0;
    int32_t maxLife = 0, life = 0;
};
static_assert(offsetof(PartyMemberState, life) == 28);

struct PartyFollowing // GAMEMSG_RESPONSE_PARTYFOLLOW
{
    int32_t party = 0;
    int16_t slot = 0;
    uint8_t value = 0;
};
