// Dungeons: when they open again, and how it goes in the one the player is in.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"
#include "dialogs/dungeon/FAvalonDungeonDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltMessage.h"
#include "game/dungeon/cltGuilIndunSubMissionManager.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltIndunRewardRateTable.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/IndunNews.h"

#include <algorithm>

// Takes what the server says about dungeons and keeps it in the managers for persons, raid groups
// and guilds, nations being served by the guild manager as one of its sides. A handler usually
// checks the record, stores it in the stay, the reservation or the ranks, and then raises an
// event, so that listeners find the new values. A reset carries no times itself but makes the
// client ask for them, and the answers come in through other handlers here. Countdowns and monster
// numbers go straight to the message display, and the extra tasks of guild dungeons to the mission
// of their map.
static cltRaidGroupIndunManagerClient& RaidGroups() { return pclClient->GetIndunManager().GetRaidGroupManager(); }

ON_GAMEMSG(GAMESMG_RESPONSE_INDUNGETLIMITTIME)
{
    const auto told = msg.Body<IndunLimitTimes>();
    if (!told)
        return;
    // One message brings the times of three kinds, and the server's clock that goes with them.
    GetIndunManager().ApplyIndunTime(IndunKind::Person, told->persons);
    GetIndunManager().ApplyIndunTime(IndunKind::RaidGroup, told->raidGroups);
    GetIndunManager().ApplyIndunTime(IndunKind::Guild, told->guilds);
    GetIndunManager().SetServerClock(told->now);
}

// Of one kind alone; what the player can enter again shows with his own values.
template <size_t count>
static void TakeTimes(const cltMsg& msg, IndunKind kind)
{
    // The message must bring the full array of its kind. How many records that is comes from the
    // caller.
    const auto told = msg.Body<std::array<IndunTimeRecord, count>>();
    if (!told)
        return;
    pclClient->GetIndunManager().ApplyIndunTime(kind, *told);
    RefreshDialog<CFPersonalInfoDlg>();
}

ON_GAMEMSG(GAMESMG_RESPONSE_PERSONINDUNGETLIMITTIME)
{
    // The length is taken from the array in IndunLimitTimes, so this message and the one with all
    // kinds cannot drift apart in size.
    TakeTimes<std::size(IndunLimitTimes().persons)>(msg, IndunKind::Person);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNGETLIMITTIME)
{
    TakeTimes<std::size(IndunLimitTimes().raidGroups)>(msg, IndunKind::RaidGroup);
}

ON_GAMEMSG(GAMESMG_RESPONSE_INDUNRESET)
{
    // These are the values of the message's single byte, so their numbers must not change.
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
    // Persons and raid groups are asked for with one and the same request; guilds and nations have
    // one each. A byte outside 1 to 4 asks for nothing.
    if (*what == Persons || *what == RaidGroups)
        GetIndunManager().RequestIndunTime();
    else if (*what == Guilds)
        SendMsg(cltMsg(GAMEMSG_REQUEST_GUILDINDUN_LIMITTIME));
    else if (*what == Nations)
        SendMsg(cltMsg(GAMEMSG_REQUEST_NATIONINDUN_LIMITTIME));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNINFO)
{
    const auto info = msg.Body<IndunInfo>();
    // A dungeon without type info is not entered, and the old stay remains.
    if (!info || !GetPersonIndunManager().GetTypeInfo(info->dungeon))
        return;
    // The stay is filled before the event, so that whoever answers the event reads this dungeon
    // and not the one before.
    GetPersonIndunManager().GetStay().Enter(*info);
    GetPersonIndunManager().OnPersonIndunEvent(kIndunOpened);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNMONSTERINFO)
{
    const auto monsters = msg.Body<IndunMonsterCount>();
    if (!monsters)
        return;
    // The count replaces the old one as a whole. Neither the dungeon nor the timer is touched.
    GetPersonIndunManager().GetStay().monsters = *monsters;
    GetPersonIndunManager().OnPersonIndunEvent(kIndunChanged);
}

// Only the event is raised; the stay itself is not emptied here.
ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNCLOSE) { GetPersonIndunManager().OnPersonIndunEvent(kIndunClosed); }

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNINFO)
{
    const auto info = msg.Body<IndunInfo>();
    if (!info || !RaidGroups().GetTypeInfo(info->dungeon))
        return;
    // The same order as for persons: first the stay, then the event.
    RaidGroups().GetStay().Enter(*info);
    RaidGroups().OnRaidGroupIndunEvent(kIndunOpened);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNMONSTERINFO)
{
    const auto monsters = msg.Body<IndunMonsterCount>();
    if (!monsters)
        return;
    RaidGroups().GetStay().monsters = *monsters;
    RaidGroups().OnRaidGroupIndunEvent(kIndunChanged);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNCLOSE) { RaidGroups().OnRaidGroupIndunEvent(kIndunClosed); }

// --- Of guilds and nations -------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_CLOSE)
{
    // The byte tells which side's dungeon has closed, and the event passes it on.
    if (const auto side = msg.Body<uint8_t>())
        GetGuildIndunManager().OnGuildIndunEvent(kIndunClosed, *side);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_MAPINFO)
{
    const auto info = msg.Body<GuildIndunMapInfo>();
    // Without a reservation for that side there is nothing to update, and the news is dropped.
    IndunStay* const run = info ? GetGuildIndunManager().GetReservation(info->side) : nullptr;
    if (!run)
        return;
    run->map = info->map;
    // Only the number left is replaced; the rest of the monster values stays.
    run->monsters.left = info->monstersLeft;
    GetGuildIndunManager().OnGuildIndunEvent(kIndunChanged, info->side);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_LIMITTIME)
{
    // This handler serves two messages with the same body, so the type of the message has to tell
    // which of the two windows is meant.
    const WindowId dialog = msg.GetType() == GAMEMSG_RESPONSE_NATIONINDUN_LIMITTIME ? CFGuildIndunLimitTime::kNationId
                                                                                    : CFGuildIndunLimitTime::kId;
    const auto limits = msg.Body<GuildIndunLimitTimes>();
    // Limits are not stored: if the window is closed, they are lost and have to be asked for
    // again.
    if (auto* const window = dynamic_cast<CFGuildIndunLimitTime*>(GetDialog(dialog)); window && limits)
        window->SetLimits(*limits);
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_NATIONINDUN_LIMITTIME, GAMEMSG_RESPONSE_GUILDINDUN_LIMITTIME);

ON_GAMEMSG(GAMEMSG_RESPONSE_CS_GUILDBUFFDUNGEONINFO)
{
    const auto told = msg.Body<GuildBuffDungeons>();
    // The missing message is caught in the loop's condition. A group that the manager does not
    // have is passed over, and the others are still filled.
    for (int32_t group = 0; told && group < cltGuildIndunMangerClient::kGroups; group++)
        if (GuildIndunGroup* const found = GetGuildIndunManager().GetIndunGroup(group))
        {
            // Only exactly 1 counts as yes; 0 and 2 both give false.
            found->growsHarder = told->growsHarder[group] == 1;
            found->step = told->steps[group];
        }
}

// --- Ranks and records -----------------------------------------------------------------------------------------------

ON_GAMEMSG(GAEMMSG_RESPONSE_PERSONINDUNGETRANKINFO)
{
    const auto page = msg.Body<IndunRankPage>();
    if (!page)
        return;
    GetPersonIndunManager().SetRanks(*page);
    GetPersonIndunManager().OnPersonIndunEvent(kIndunRankList);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNGETRANKINFO)
{
    const auto page = msg.Body<IndunRankPage>();
    if (!page)
        return;
    RaidGroups().SetRanks(*page);
    RaidGroups().OnRaidGroupIndunEvent(kIndunRankList);
}

// What is told of guilds is kept by its kind; the hall of fame shows it.
template <class T>
static void KeepGuildNews(const cltMsg& msg, int32_t event)
{
    const auto told = msg.Body<T>();
    if (!told)
        return;
    // The type of the record picks where it is kept. It must be there before the event calls for
    // it to be shown.
    pclClient->GetGuildIndunManager().Keep(*told);
    pclClient->GetGuildIndunManager().OnGuildIndunEvent(event, told->side);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_RANKLIST) { KeepGuildNews<GuildIndunRankPage>(msg, kGuildIndunRanks); }

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_RECORD) { KeepGuildNews<GuildIndunRecords>(msg, kGuildIndunRecords); }

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_MYRANK) { KeepGuildNews<GuildIndunOwnRank>(msg, kGuildIndunOwnRank); }

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATE_PERSONINDUNEVENT_SYNC)
{
    const auto rates = msg.Body<cltIndunRewardRateTable::Entries>();
    if (!rates)
        return;
    // The rates are taken over first, then the same entries go back unchanged.
    GetPersonIndunManager().GetRewardRates().Set(*rates);
    SendMsg(cltMsg(GAMEMSG_REQUEST_PERSONINDUNEVENT_SYNC, *rates)); // the server wants it back
}

// Whoever is moved on at once still gets what he asked about the map before.
static bool IsHere(auto isSuch)
{
    // With no current map, its index being negative, the answer is yes and isSuch is not asked. It
    // therefore gets only indexes from 0 up.
    const cltMapManager& maps = pclClient->GetMapManager();
    return maps.GetCurrentMapIndex() < 0 || isSuch(maps, maps.GetCurrentMapIndex());
}

// How long one may stay on this map.
ON_GAMEMSG(GAMEMSG_RESPONSE_INDUNGETTIME)
{
    const auto milliseconds = msg.Body<int32_t>();
    // A map counts as timed if it has an access kind or a stay time of its own; either is enough.
    const auto isTimed = [](const cltMapManager& maps, int32_t map)
    { return maps.GetAccessKind(map) || maps.GetStayTime(map) > 0; };
    // The cast to unsigned would make a huge time out of a negative one, 4294967295 out of -1, so
    // it is raised to 0 first.
    if (milliseconds && IsHere(isTimed))
        GetMessage().SetCountdown(0, uint32_t(std::max(*milliseconds, 0)));
}
ON_GAMEMSG_ALSO(GAMEMSG_RESPONSE_GUILDINDUN_GETTIME, GAMEMSG_RESPONSE_INDUNGETTIME);

ON_GAMEMSG(GAMEMSG_RESPONSE_NEXTMONINFO)
{
    const auto next = msg.Body<NextMonster>();
    const cltKindInfo* const kind = next ? FindKindInfo(next->kind) : nullptr;
    // An unknown kind has neither level nor name to show, and on a map without waves the news
    // comes too late.
    if (!kind || !IsHere([](const cltMapManager& maps, int32_t map) { return maps.HasWaves(map); }))
        return;
    ShowLine(NotifyText(1011).WithValues(int32_t(kind->GetLevel()), KindName(next->kind)));
    // This is countdown 1. Countdown 0 is the time to stay on the map, and both can be set without
    // disturbing each other.
    GetMessage().SetCountdown(1, uint32_t(std::max(next->milliseconds, 0)));
    GetMessage().SetFirstNumber(next->count);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FIGHTMONNUM)
{
    // The counterpart of the first number, which comes with the next monster.
    if (const auto number = msg.Body<int32_t>())
        GetMessage().SetSecondNumber(*number);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_FIGHTRESULT)
{
    constexpr uint8_t withFocus = 0;
    if (const auto result = msg.Body<int32_t>())
        ShowNotifyMsg(MessageBoxText(367).Get(), MessageBoxText(366).WithValues(*result).c_str(), withFocus);
}

// --- The extra task of a guild's dungeon -----------------------------------------------------------------------------

template <class T>
static T* FindSubMission(const cltMsg& msg)
{
    // The message starts with the map, and the mission is looked up by it. If that map has no
    // mission, or one of another type, the cast gives null and the callers stop.
    const auto map = msg.Body<int32_t>();
    return map ? dynamic_cast<T*>(pclClient->GetSubMission().GetOfMap(*map)) : nullptr;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_RESQUEINFO)
{
    using Rescue = cltGuilIndunSubMission_Resque;
    constexpr int32_t monsters = 5;
    // The targets lie behind the room for five monster counts, even if fewer are in use. A change
    // to monsters or to the record moves them.
    constexpr size_t first = 8, targets = first + monsters * sizeof(Rescue::MonsterCount);
    auto* const mission = FindSubMission<Rescue>(msg);
    if (!mission)
        return;
    // Old counts go first, or a kind missing from this message would keep its last number.
    mission->ClearMonsterCounts();
    for (const Rescue::MonsterCount monster : msg.Records<Rescue::MonsterCount>(first, monsters))
        mission->SetMonsterCount(monster.kind, monster.count);
    // Targets are replaced only if at least one was read. A message without them renews the counts
    // and leaves the known targets standing.
    if (const auto told = msg.Records<Rescue::Target>(targets, Rescue::kTargets); told.size() > 0)
    {
        mission->ClearTargets();
        for (const Rescue::Target target : told)
            mission->AddTarget(target);
    }
    RefreshDialog<FAvalonDungeonDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_WORLDBOSSNUM)
{
    using Hunt = cltGuilIndunSubMission_WorldBoss;
    constexpr int32_t monsters = 20;
    // The current boss follows the room for all twenty counts, and the counts start right behind
    // the four bytes of the map.
    constexpr size_t first = 4, current = first + monsters * sizeof(Hunt::MonsterCount);
    auto* const mission = FindSubMission<Hunt>(msg);
    if (!mission)
        return;
    mission->ClearMonsterCounts();
    // Entries with a kind or a count below 1 are taken as unused. Kind 0 with count 5 is skipped,
    // as is kind 7 with count 0.
    for (const Hunt::MonsterCount monster : msg.Records<Hunt::MonsterCount>(first, monsters))
        if (monster.kind >= 1 && monster.count >= 1)
            mission->SetMonsterCount(monster.kind, monster.count);
    // At most one number is read; if it is absent, the boss set before remains.
    for (const int32_t boss : msg.Records<int32_t>(current, 1))
        mission->SetCurrentBoss(boss);
    // The side is fixed here, for the message does not name one to this handler: the change is
    // raised for the nation.
    GetGuildIndunManager().OnGuildIndunEvent(kIndunChanged, cltGuildIndunMangerClient::OfNation);
}
