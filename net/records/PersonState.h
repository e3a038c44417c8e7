// Small states of the player's person and of characters around him.
#pragma once

#include "core/WhoIds.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct MemberSkills // GAMEMSG_RESPONSE_PERSON_SKILL
{
    uint8_t place = 0; // of the squad
    uint8_t unused1 = 0;
    std::byte skills[20] = {}; // five SolSkillSlot
};
static_assert(sizeof(MemberSkills) == 22);

struct MasterSkill // GAMEMSG_RESPONSE_PERSON_ONESKILL
{
    int16_t slot = 0;
    std::byte skill[4] = {}; // SolSkillSlot
};
static_assert(sizeof(MasterSkill) == 6);

struct KindChange // GAMEMSG_RESPONSE_CHANGEKIND; the two of shapes carry the whole record
{
    CharId charId;
    int32_t kind = 0;
};

struct ShownParts // GAMEMSG_RESPONSE_SETSHOWSHAPE
{
    CharId charId;
    uint32_t parts = 0;
};

struct ShapeChange // GAMEMSG_RESPONSE_HERONEXTGRADE and _CHANGESHAPE
{
    CharId charId;
    int32_t kind = 0;
    int32_t figure1 = 0;
    int32_t figure2 = 0;
    int16_t figure3 = 0;
};
static_assert(offsetof(ShapeChange, figure3) == 16);

struct TribeChange // GAMEMSG_RESPONSE_CHANGETRIBE
{
    CharId charId;
    int32_t kind = 0;
    int16_t looks[5] = {}; // head, hair, its colour, skin, size
    uint8_t place = 0;     // of the member
    uint8_t unused19 = 0;
};
static_assert(sizeof(TribeChange) == 20);

struct PointChange // GAMEMSG_RESPONSE_BONUSPOINT
{
    int16_t kind = 0; // as cltPersonInfo::GetRewardPoints
    int16_t unused2 = 0;
    int32_t points = 0; // now
    int32_t gained = 0;
};
static_assert(sizeof(PointChange) == 12);

struct BankState // GAMEMSG_RESPONSE_PERSON_BANK
{
    int64_t money = 0;
    int32_t unused8[4] = {};
};
static_assert(sizeof(BankState) == 24);

struct PersonEvent // GAMEMSG_RESPONSE_SETPERSONEVENTINFO
{
    uint8_t event = 0;
    uint8_t unused1[3] = {};
    int32_t values[15] = {};
};
static_assert(sizeof(PersonEvent) == 64);

struct MemberShape // GAMEMSG_RESPONSE_PERSONSOLSHAPEINFO
{
    CharId charId;
    uint8_t place = 0;
    uint8_t unused5 = 0;
    std::byte shapes[2][12] = {};
};
static_assert(offsetof(MemberShape, shapes) == 6);

struct ExtraBagRent // GAMEMSG_RESPONSE_SETEXTRAINVENINFO
{
    int32_t bag = 0;
    int32_t start = 0; // as HourPeriod
    int32_t hours = 0;
};

struct ShownAppearance // GAMEMSG_RESPONSE_PERSONALLSHAPEINFO
{
    CharId charId;
    std::byte appearance[48] = {}; // cltCharAppearance
    uint8_t forOwn = 0;            // else the player's own character keeps his
};
static_assert(offsetof(ShownAppearance, forOwn) == 52);

struct CountedKeys // GAMEMSG_RESPONSE_PACKITEM_USE_INFO_ALL and _CONFIRMREWARD_INFO_ALL
{
    int32_t count = 0;
    int32_t keys[50] = {};
    int32_t values[50] = {};
};

struct BuffFlags // GAMEMSG_RESPONSE_SETTIMERFUNCATB
{
    int32_t kind = 0;
    uint32_t flags = 0; // of BuffEntry
};

struct MarketBlock // GAMEMSG_RESPONSE_PERSON_MARKET: what the person sells
{
    int64_t prices[16] = {};
    std::byte items[16][56] = {}; // cltItem
};
static_assert(sizeof(MarketBlock) == 1024);

struct MoneyChange // GAMEMSG_RESPONSE_CHANGEMONEY
{
    int64_t money = 0; // now
    int64_t amount = 0;
    int32_t reason = 0;
};
static_assert(offsetof(MoneyChange, reason) == 16);

struct CharTitle // GAMEMSG_RESPONSE_SETCHARTITLE
{
    CharId charId;
    uint8_t unused4[8] = {};
    uint16_t title = 0;
    uint8_t isNew = 0;
};
static_assert(offsetof(CharTitle, title) == 12);

struct NameChange // GAMEMSG_RESPONSE_CHANGENAME
{
    int8_t result = 0;
    uint8_t unused1 = 0;
    TextField<24> name;
    uint8_t unused50[2] = {};
    int32_t entry = 0; // of the character list
};
static_assert(offsetof(NameChange, entry) == 52);
