// What the server tells of a squad's members, and what the player asks for them.
#pragma once

#include "core/SkillId.h"
#include "core/WhoIds.h"
#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/PickedPlaces.h"

#include <cstddef>
#include <cstdint>

struct MemberHead // most news of one member begin with it
{
    ShortCharId charId;
    char sign = 0; // '-': the value fell
    uint8_t place = 0;
    uint8_t kind = 0; // of the value, or its index
    uint8_t unused5[3] = {};
};
static_assert(sizeof(MemberHead) == 8);

struct MemberValue // GAMEMSG_RESPONSE_SOLSMALLATB, _SOLEXP, _POCKETMONEY, _BANKACCOUNT
{
    MemberHead head;
    int64_t value = 0;
};

struct PersonCount // GAMEMSG_RESPONSE_PERSONCOUNT
{
    MemberHead head;
    int32_t value = 0, max = 0;
};
static_assert(sizeof(PersonCount) == 16);

struct MemberRecord // GAMEMSG_RESPONSE_SOL, GAMEMSG_RESPONSE_CORPSSOL; his items follow
{
    MemberHead head; // kind 1: he came, 2: he changed
    std::byte sol[976] = {};
};
static_assert(sizeof(MemberRecord) == 984);

struct MemberStats // GAMEMSG_RESPONSE_AUTOLEVELING
{
    CharId charId;
    int32_t place = 0;
    uint8_t unused8[4] = {};
    int32_t stats[8] = {};
};

struct MemberSkill // GAMEMSG_RESPONSE_ONESOLSOLSKILL
{
    ShortCharId charId;
    uint8_t unused2 = 0;
    uint8_t place = 0;
    uint8_t slot = 0; // 0..4
    uint8_t unused5 = 0;
    ShortSkillId skill;
    uint8_t level = 0;
    uint8_t useInBattle = 0;
};
static_assert(offsetof(MemberSkill, level) == 8);

struct WorkSkill // GAMEMSG_RESPONSE_MAKESKILL, GAMEMSG_RESPONSE_LIFESKILL
{
    ShortCharId charId;
    char sign = 0;
    uint8_t skill = 0;
    uint8_t unused4[4] = {};
    uint8_t level = 0;
    uint8_t unused9[7] = {};
    int64_t exp = 0;
};
static_assert(offsetof(WorkSkill, exp) == 16);

struct BookMark // GAMEMSG_RESPONSE_TITLEITEMINFOONE
{
    ShortCharId charId;
    uint8_t unused2[2] = {};
    int32_t entry = 0;
    uint8_t on = 0;
};
static_assert(offsetof(BookMark, on) == 8);

struct FoundMap // GAMEMSG_RESPONSE_FINDMAPINFOONE
{
    ShortCharId charId;
    uint8_t unused2[2] = {};
    int16_t map = 0;
    uint8_t found = 0; // 0: forgotten
};
static_assert(offsetof(FoundMap, found) == 6);

struct OwnEmotion // GAMEMSG_RESPONSE_EMOINFOONE
{
    ShortCharId charId;
    uint8_t unused2[2] = {};
    int16_t word = 0;
    uint8_t unused6[2] = {};
    int32_t bit = 0;
    int32_t on = 0;
};

struct MemberSkillSet // GAMEMSG_RESPONSE_SETSOLSKILL
{
    uint8_t place = 0;
    uint8_t unused1 = 0;
    std::byte skills[20] = {}; // five SolSkillSlot
    int16_t points[2] = {};    // the last that arrives counts
};
static_assert(offsetof(MemberSkillSet, points) == 22);

struct MemberSkin // GAMEMSG_RESPONSE_SOLSKIN_SET
{
    int32_t place = 0;
    int32_t skin = 0;
};

struct MemberSkinRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLSKIN_SET;
    SquadPlace32 place;
    int32_t skin = 0; // 0: his own look
};

struct MemberSwitch // GAMEMSG_RESPONSE_SOLSEMIAUTOBATTLE
{
    int32_t place = 0;
    uint8_t value = 0;
};

struct RestSwitch // GAMEMSG_RESPONSE_SOLPOSCHECKBOX
{
    MemberSwitch member;
    int32_t quiet = 0; // 0: the formation's window opens
};

struct RestRequest // one who does not take part
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLPOSCHECKBOX;
    SquadPlace32 place;
    uint8_t rests = 0;
    uint8_t unused5[3] = {};
    int32_t quiet = 0;
};
static_assert(sizeof(RestRequest) == 12);

struct SemiAutoRequest // one who fights by himself
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLSEMIAUTOBATTLE;
    SquadPlace32 place;
    uint8_t on = 0;
    uint8_t unused5[3] = {};
};

struct FormationRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLPOSCHANGE;
    int32_t from = 0, to = 0; // positions 0..8
};

struct NewSolName // GAMEMSG_RESPONSE_SETSOLNAME
{
    uint8_t place = 0;
    uint8_t target = 0; // 0 of the squad, 1 employed in the house, 2 living in the house
    TextField<24> name;
    uint8_t unused50[6] = {};
    int64_t key = 0; // of one in the house
};
static_assert(offsetof(NewSolName, key) == 56);

struct SolNameRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETSOLNAME;
    SquadPlace8 place;
    uint8_t unused1[7] = {};
    int64_t id = 0;
    uint8_t target = 0;
    uint8_t unused17 = 0;
    TextField<24> name;
    uint8_t unused66[6] = {};
};
static_assert(sizeof(SolNameRequest) == 72);

struct DismissRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MYSOLFIRE;
    SquadPlace8 place;
    uint8_t unused1[15] = {};
};

struct PromoteRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLGRADE;
    SquadPlace8 place;
    uint8_t unused1[3] = {};
    int32_t kind = 0;  // the next; 0: there is none
    int64_t items = 0; // that it costs; a random number when he changes his class by one
    uint8_t unused16 = 0;
    uint8_t afterShortage = 0; // the box that told of it has sent this
    uint8_t unused18[6] = {};
};
static_assert(sizeof(PromoteRequest) == 24);

struct HeroPromotion
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HERONEXTGRADE;
    int32_t kind = 0; // the next
    int16_t shapes[4] = {};
    int16_t size = 0; // percent
    uint8_t unused14[2] = {};
};
static_assert(sizeof(HeroPromotion) == 16);

struct OneSkillSwitch // whether a magic is used in battle
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SETSOLONESKILL;
    SquadPlace8 place;
    uint8_t unused1 = 0;
    ShortSkillId skill;
    uint8_t on = 0;
    uint8_t unused5 = 0;
};
static_assert(sizeof(OneSkillSwitch) == 6);

struct SkillOrder
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_CHANGESKILL;
    SquadPlace32 place;
    SkillId skills[5];
};

struct SkillReset // by an item that takes all points back
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INITSKILLPOINT;
    SquadPlace8 place;
    uint8_t unused1 = 0;
    ShortSkillId skill;
};

struct SkillResetByStones
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_INITSKILLPOINTUSESTONE;
    SquadPlace8 place;
    uint8_t unused1 = 0;
    ShortSkillId skill;
    int32_t points = 0;
};

struct SkillRaise
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SKILLUP;
    SquadPlace8 place;
    uint8_t unused1[3] = {};
    SkillId skill;
    int32_t level = 0; // now
    int32_t levels = 0;
};
static_assert(sizeof(SkillRaise) == 16);

struct EmployRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_MYSOLEMPLOY;
    int32_t kind = 0;
    uint8_t unused4[4] = {};
    int64_t cost = 0;
};

struct SolMoodQuestion // a free mercenary whom the player meets
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_SOLBIOSTATEINFO_ABOUT_ME;
    int32_t kind = 0;
    ShortCharId charId;
    uint8_t unused6[2] = {};
};
static_assert(sizeof(SolMoodQuestion) == 8);

struct SolMood // GAMEMSG_RESPONSE_SOLBIOSTATEINFO_ABOUT_ME: a mercenary whom the player met
{
    int32_t state = 0; // 0..5
    CharId charId;
    int32_t kind = 0;
    int32_t favour = 0; // 0..100
    int32_t anger = 0;  // 0..60
    uint8_t unused20[4] = {};
    uint8_t village = 0; // where he belongs
    uint8_t unused25[3] = {};
    int32_t value28 = 0;
    int32_t id = 0; // below 0: why he does not listen; else the client puts charId here
    uint8_t style = 0;
};
static_assert(offsetof(SolMood, style) == 36);

struct SolMoodState // GAMEMSG_RESPONSE_SOLBIOONLYSTATEINFO
{
    int32_t state = 0;
    CharId charId;
    int32_t kind = 0;
    int32_t id = 0; // as above
    uint8_t style = 0;
};

struct SolDeed // what the player does for him
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_GIVE_SOLBIOSTATE_TO_ACTION;
    int32_t kind = 0;
    int16_t id = 0;
    uint8_t deed = 0; // 1 greeting, 2 gift
    uint8_t isLisa = 0;
    int64_t money = 0;
    uint8_t unused16[8] = {};
};
static_assert(sizeof(SolDeed) == 24);

struct SolAdvice // GAMEMSG_RESPONSE_SOLADVICE
{
    int32_t exp = 0;
    uint8_t unused4[4] = {};
    std::byte item[56] = {}; // cltItem
    int32_t text = 0;
    uint8_t oldSoldier = 0;
};
static_assert(offsetof(SolAdvice, text) == 64);

struct SolPraise // GAMEMSG_RESPONSE_SOLCONGRATULATION
{
    int32_t keys[3] = {};
    uint8_t kind = 0;
};
