// What the server tells of guilds, and what players ask for theirs.
#pragma once

#include "core/WhoIds.h"
#include "game/community/GuildRecord.h"
#include "net/TextField.h"

#include <cstddef>

enum GuildRankNumber : int32_t // from which rank on one …
{
    kGuildOfficer = 5, // … answers applicants
    kGuildDeputy = 8,  // … leads the members
    kGuildMaster = 9,
};

struct GuildListPage // GAMEMSG_RESPONSE_CS_GUILDLIST
{
    static constexpr int32_t kGuilds = 15;

    struct Entry
    {
        int32_t unused0 = 0;
        GuildId id; // none: the list ends here
        TextField<20> name;
        int32_t members = 0;
        int32_t level = 0;
        uint8_t unused56[304] = {};
    };
    static_assert(sizeof(Entry) == 360);

    int32_t pages = 0, page = 0;
    Entry guilds[kGuilds];
    int32_t capacities[kGuilds] = {};
    TextField<24> words[kGuilds];
};
static_assert(offsetof(GuildListPage, words) == 5468);

struct GuildRankPage // GAMEMSG_RESPONSE_GUILDEVENTPOINTLIST: by the points of an event
{
    struct Entry
    {
        int32_t unused0 = 0;
        GuildId id; // none: the list ends here
        TextField<20> name;
        int32_t unused48 = 0;
        int32_t level = 0;
        uint8_t unused56[24] = {};
        int64_t points = 0;
        uint8_t unused88[272] = {};
    };
    static_assert(sizeof(Entry) == 360);

    int32_t pages = 0, page = 0;
    Entry guilds[GuildListPage::kGuilds];
};
static_assert(sizeof(GuildRankPage) == 5408);

// Guilds that look for people write on a board.
struct GuildBoardPost
{
    GuildId guild; // none: a free place
    TextField<20> guildName;
    int32_t writer = 0;
    TextField<24> writerName;
    TextField<128> text;
};
static_assert(sizeof(GuildBoardPost) == 352);

struct GuildBoardPage // GAMEMSG_RESPONSE_CS_GUILDBOARDLIST
{
    static constexpr int32_t kPosts = 20;
    uint16_t page = 1, pages = 1;
    GuildBoardPost posts[kPosts];
};

struct GuildBoardRequest
{
    static constexpr uint16_t kType = 4359;
    int32_t page = 1;
};

struct GuildDetail // GAMEMSG_RESPONSE_CS_GUILDDETAILINFO
{
    GuildId guild;
    TextField<148> name;
    TextField<128> pointPolicy, moneyPolicy;
};
static_assert(offsetof(GuildDetail, moneyPolicy) == 556);

struct GuildDetailRequest
{
    static constexpr uint16_t kType = 4361;
    GuildId guild;
};

struct GuildInvitation // GAMEMSG_RESPONSE_CS_GUILDINVITE
{
    GuildId guild;
    TextField<20> guildName;
    int32_t person = 0;
    TextField<24> name;
};
static_assert(sizeof(GuildInvitation) == 96);

struct GuildInvitationAnswer
{
    static constexpr uint16_t kType = 4367;
    GuildId guild;
    int32_t person = 0;
    uint8_t accepted = 0, unused9[3] = {};
};
static_assert(sizeof(GuildInvitationAnswer) == 12);

struct GuildInviteRequest // GAMEMSG_REQUEST_CS_GUILDINVITE
{
    TextField<24> name;
};

inline constexpr uint16_t kRequestGuildVillageWarp = 4374; // four bytes of 0

inline constexpr int32_t kPostedTexts = 4, kPostedLength = 128; // notice, policies for points and money, vacancies

struct GuildPortrait // GAMEMSG_RESPONSE_CS_ONEGUILDINFO
{
    GuildRecord guild;
    TextField<24> master;
    TextField<kPostedLength> posted[kPostedTexts];
    int32_t recentPoints = 0, pointsToday = 0;
    int32_t mayApply = 0;
};
static_assert(offsetof(GuildPortrait, recentPoints) == 1432);

struct GuildReport // GAMEMSG_RESPONSE_CS_GUILDINFO
{
    GuildRecord guild;
    TextField<kPostedLength> posted[kPostedTexts];
    GuildMember members[100];
    uint8_t isOwn = 0;
    int32_t value = 0;
};
static_assert(offsetof(GuildReport, members) == 1384 && offsetof(GuildReport, isOwn) == 10984);

struct GuildMemberNews // GAMEMSG_RESPONSE_CS_GUILDMEMBER
{
    uint8_t joined = 0; // else he is gone
    GuildId guild;
    GuildMember member;
};
static_assert(offsetof(GuildMemberNews, member) == 8);

struct GuildMemberChange // GAMEMSG_RESPONSE_CS_GUILDMEMBERCHANGE
{
    enum Kind : uint8_t
    {
        kFirstAmount = 1,
        kSecondAmount = 2,
        kRank = 3,
        kOnline = 4,
        kLevel = 5,
    };

    uint8_t kind = 0;
    GuildId guild;
    FullPersonId who;
    int64_t value = 0;
    SysTime lastLogin; // of who comes or goes
};
static_assert(offsetof(GuildMemberChange, value) == 16);

struct GuildChange // GAMEMSG_RESPONSE_CS_GUILDCHANEINFO
{
    enum Kind : uint8_t
    {
        kMoney = 1,
        kPoints = 2,
        kMoneyNotice = 4,
        kContribution = 5,
        kAffiliation = 6,
        kCraft = 7,
        kDay = 8, // the work of day a: c points
        kGift = 10,
    };

    uint8_t kind = 0;
    int32_t unused4 = 0, a = 0, b = 0, c = 0, d = 0;
    uint8_t e = 0;
    FullPersonId who;
};
static_assert(offsetof(GuildChange, who) == 28);

struct GuildText // posted; an empty one takes it down
{
    int32_t place = 0;
    TextField<256> text;
};
static_assert(sizeof(GuildText) == 516);

struct GuildApplicants // GAMEMSG_RESPONSE_GUILDAPPLYERLIST
{
    struct Entry
    {
        int32_t person = 0; // 0: free
        TextField<24> name;
        int16_t level = 0, unused54 = 0;
    };
    Entry entries[10];
};

struct GuildAnswer // to an applicant
{
    uint8_t isYes = 0;
    int32_t person = 0;
};

struct GuildRankChange
{
    FullPersonId who;
    int32_t rank = 0;
};
