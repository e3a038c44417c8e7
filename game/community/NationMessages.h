// Nations are unions of up to ten guilds; the emperor guild leads, and its master is the nation's chief.
#pragma once

#include "core/WhoIds.h"
#include "game/community/GuildMessages.h"
#include "net/TextField.h"

#include <algorithm>
#include <cstddef>
#include <cstdint>

struct MyNationInfo // GAMEMSG_RESPONSE_MYNATIONINFO; the client keeps it
{
    static constexpr int32_t kGuilds = 10, kEmperor = 2;
    struct Guild
    {
        int32_t role = 0;
        GuildId id;
    };

    bool IsLedBy(GuildId guild) const
    {
        return guild &&
               std::ranges::any_of(guilds, [&](const Guild& one) { return one.id == guild && one.role == kEmperor; });
    }
    GuildId GetEmperorGuild() const // none without one
    {
        const auto* const found = std::ranges::find(guilds, kEmperor, &Guild::role);
        return found == std::end(guilds) ? GuildId() : found->id;
    }

    NationId id; // none: the player's guild is in no nation
    TextField<20> name;
    NationId atWarWith;
    NationId enemies[100];
    Guild guilds[kGuilds];
    int32_t capital = 0; // a village; 0 or below: none
    int32_t unused532 = 0;
    int64_t experience = 0;
    int16_t level = 0;
    TextField<kPostedLength> notice;
};

struct NationEntry
{
    TextField<20> name; // empty: no nation
    TextField<20> emperorGuild;
    TextField<24> chief;
    int32_t capital = 0;
    int16_t guilds = 0, members = 0;
    int64_t amount = 0;
    int16_t level = 0;
    NationId id;
    int64_t experience = 0;
};
static_assert(sizeof(NationEntry) == 160 && offsetof(NationEntry, id) == 148);

struct NationPage // GAMEMSG_RESPONSE_NATIONLISTINFO
{
    static constexpr int32_t kNations = 16;
    NationEntry nations[kNations];
    int16_t pages = 1;
};

struct NationRelations // GAMEMSG_RESPONSE_MYNATIONWARINFO
{
    enum List : uint8_t
    {
        kHostile = 0,
        kEnemies = 1,
    };
    uint8_t list = kHostile;
    NationEntry head;
    NationEntry nations[100];
};
static_assert(offsetof(NationRelations, nations) == 168);

#pragma pack(push, 2)
struct NationGuildEntry
{
    TextField<20> name; // empty: none
    TextField<24> master;
    int16_t level = 0, members = 0, maxMembers = 0;
    TextField<260> village;
    ShortNationId nation;
};
#pragma pack(pop)
static_assert(sizeof(NationGuildEntry) == 616);

struct NationGuilds // GAMEMSG_RESPONSE_NATION_GUILDUNIQUE
{
    NationGuildEntry guilds[MyNationInfo::kGuilds];
};

// --- Requests; numbers without a name of their own stand before those of their answers ---

inline constexpr uint16_t kRequestDestroyNation = 3421, kRequestMyNation = 3431, kRequestNationPage = 3433, // a page
    kRequestImpeach = 3443, kRequestNationRelations = 3438, kRequestNationGuilds = 3451;                    // a nation
inline constexpr uint16_t kRequestNewEmperorGuild = 3429, kRequestCapital = 3440;                           // a guild

struct NationFounding
{
    static constexpr uint16_t kType = 3419;
    char16_t name[20] = {}; // without a zero behind the longest
};
static_assert(sizeof(NationFounding) == 40);

struct NationInvitation
{
    static constexpr uint16_t kType = 3423;
    TextField<24> guild;
    uint8_t unused48[42] = {};
};
static_assert(sizeof(NationInvitation) == 90);

struct NationInvitationAnswer
{
    static constexpr uint16_t kType = 3425;
    uint8_t accepted = 0;
    NationId nation;
    int32_t invitation = 0;
};

struct NationGuildRemoval
{
    static constexpr uint16_t kType = 3427;
    uint8_t isOther = 0; // 0: the own guild leaves
    GuildId guild;
};

struct NationHostility
{
    static constexpr uint16_t kType = 3436;
    uint8_t begins = 0;
    NationId nation;
};

struct NationNotice
{
    static constexpr uint16_t kType = 3449;
    uint8_t flag = 1;
    TextField<kPostedLength> text;
};
static_assert(sizeof(NationNotice) == 258);

struct MasterCensure // GAMEMSG_REQUEST_MASTERCENSURE
{
    enum About : int32_t
    {
        kGuild,  // its own master
        kNation, // … the emperor guild's
    };
    GuildId guild;
    int32_t about = kGuild;
};

struct MasterCensureAnswer // GAMEMSG_RESPONSE_MASTERCENSURE
{
    uint8_t canVote = 0, about = MasterCensure::kGuild;
};

// --- Answers ---

struct NationNoticeNews // GAMEMSG_RESPONSE_SETNATIONNOTICE
{
    int16_t unused0 = 0;
    TextField<kPostedLength> text;
    uint8_t isOwn = 0; // the chief hears that his words stand there
};
static_assert(offsetof(NationNoticeNews, isOwn) == 258);

struct NationFounded // GAMEMSG_RESPONSE_CREATENATION
{
    uint8_t result = 0;
    TextField<20> guild;
    TextField<24> nation;
    NationId id;
};
static_assert(offsetof(NationFounded, nation) == 42 && offsetof(NationFounded, id) == 92);

struct NationGuildNews // GAMEMSG_RESPONSE_ADDGUILD, GAMEMSG_RESPONSE_REMOVEGUILD
{
    uint8_t result = 0;
    TextField<20> first;
    TextField<24> second;
};

struct NationInvitationNews // GAMEMSG_RESPONSE_INVITENATION
{
    uint8_t result = 0;
    uint8_t unused[3] = {};
    NationId nation;
    TextField<20> first;
    TextField<24> second;
    int32_t invitation = 0;
    TextField<24> name; // of whom the other results tell
};
static_assert(offsetof(NationInvitationNews, second) == 48 && offsetof(NationInvitationNews, invitation) == 96);

struct NationWarNews // GAMEMSG_RESPONSE_DECLARENATIONWAR
{
    uint8_t kind = 0;
    NationId first, second;
};
