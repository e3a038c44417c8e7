// Dungeons: when they open again, and how it goes in the one the player is in.
#include "client/msg/ClientMsgMap.h"
#include "game/world/cltGuildIndunMangerClient.h"
#include "game/world/cltIndunMangerClient.h"
#include "game/world/cltPersonIndunManagerClient.h"
#include "game/world/cltRaidGroupIndunManagerClient.h"
#include "net/records/Indun.h"

#include <algorithm>

static cltRaidGroupIndunManagerClient* FindRaidGroups()
{
    return pclClient->GetIndunManager() ? pclClient->GetIndunManager()->GetRaidGroupManager() : nullptr;
}

void cltClient::DoMsg_GAMESMG_RESPONSE_INDUNGETLIMITTIME(const cltMsg& msg)
{
    const auto told = msg.Body<IndunLimitTimes>();
    if (!told || !GetIndunManager())
        return;
    GetIndunManager()->ApplyIndunTime(IndunKind::Person, told->persons);
    GetIndunManager()->ApplyIndunTime(IndunKind::RaidGroup, told->raidGroups);
    GetIndunManager()->ApplyIndunTime(IndunKind::Guild, told->guilds);
}
ON_GAMEMSG(GAMESMG_RESPONSE_INDUNGETLIMITTIME);

void cltClient::DoMsg_GAMESMG_RESPONSE_INDUNRESET(const cltMsg& msg)
{
    enum Reset : uint8_t
    {
        Persons = 1,
        Guilds = 2,
        RaidGroups = 3,
        Nations = 4,
    };
    const auto what = msg.Body<uint8_t>();
    if (!what)
        return;
    if ((*what == Persons || *what == RaidGroups) && GetIndunManager())
        GetIndunManager()->RequestIndunTime();
    else if (*what == Guilds)
        SendMsg(cltMsg(GAMEMSG_REQUEST_GUILDINDUN_LIMITTIME));
    else if (*what == Nations)
        SendMsg(cltMsg(GAMEMSG_REQUEST_NATIONINDUN_LIMITTIME));
}
ON_GAMEMSG(GAMESMG_RESPONSE_INDUNRESET);

static void Enter(IndunStay& stay, const IndunInfo& info)
{
    stay.key = info.dungeon;
    stay.progress = info.monsters;
    std::ranges::copy(info.values, stay.values);
    stay.RestartTimer(info.milliseconds);
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_PERSONINDUNINFO(const cltMsg& msg)
{
    const auto info = msg.Body<IndunInfo>();
    if (!info || !GetPersonIndunManager() || !GetPersonIndunManager()->GetTypeInfo(info->dungeon))
        return;
    Enter(GetPersonIndunManager()->GetStay(), *info);
    GetPersonIndunManager()->OnPersonIndunEvent(kIndunOpened);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_PERSONINDUNMONSTERINFO(const cltMsg& msg)
{
    const auto monsters = msg.Body<IndunMonsterCount>();
    if (!monsters || !GetPersonIndunManager())
        return;
    GetPersonIndunManager()->SetProgress(monsters->count);
    GetPersonIndunManager()->OnPersonIndunEvent(kIndunChanged);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNMONSTERINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_PERSONINDUNCLOSE(const cltMsg&)
{
    if (GetPersonIndunManager())
        GetPersonIndunManager()->OnPersonIndunEvent(kIndunClosed);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNCLOSE);

void cltClient::DoMsg_GAMEMSG_RESPONSE_RAIDGROUPINDUNINFO(const cltMsg& msg)
{
    const auto info = msg.Body<IndunInfo>();
    if (!info || !FindRaidGroups() || !FindRaidGroups()->GetTypeInfo(info->dungeon))
        return;
    Enter(FindRaidGroups()->GetStay(), *info);
    FindRaidGroups()->OnRaidGroupIndunEvent(kIndunOpened);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_RAIDGROUPINDUNMONSTERINFO(const cltMsg& msg)
{
    const auto monsters = msg.Body<IndunMonsterCount>();
    if (!monsters || !FindRaidGroups())
        return;
    FindRaidGroups()->SetProgress(monsters->count);
    FindRaidGroups()->OnRaidGroupIndunEvent(kIndunChanged);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNMONSTERINFO);

void cltClient::DoMsg_GAMEMSG_RESPONSE_RAIDGROUPINDUNCLOSE(const cltMsg&)
{
    if (FindRaidGroups())
        FindRaidGroups()->OnRaidGroupIndunEvent(kIndunClosed);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNCLOSE);

void cltClient::DoMsg_GAMEMSG_RESPONSE_GUILDINDUN_CLOSE(const cltMsg& msg)
{
    using Guilds = cltGuildIndunMangerClient;
    if (const auto isOwn = msg.Body<uint8_t>(); isOwn && GetGuildIndunManager())
        GetGuildIndunManager()->OnGuildIndunEvent(kIndunClosed, *isOwn ? Guilds::OfGuild : Guilds::OfNation);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_CLOSE);
