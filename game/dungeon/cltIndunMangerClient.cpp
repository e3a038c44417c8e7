/*
 * Answers questions about instance dungeons by passing them to the manager of the dungeon's kind
 * and merging what comes back. Monsters come from two sources: the old manager's own data first,
 * then the troop that FindTroop gets from the kind's entry. Reset settings are written straight
 * into the entries of the other managers, so their tables must be loaded before
 * LoadIndunResetTable runs. Opening times are measured against a server clock that is told once
 * and then carried on with the local one.
 */
#include "game/dungeon/cltIndunMangerClient.h"

#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "game/battle/BattleTexts.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/ServerSeconds.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"

#include <algorithm>

// Constructor and destructor stand here because the header only declares the raid group manager,
// and unique_ptr needs the complete type to destroy it.
cltIndunMangerClient::cltIndunMangerClient() : raidGroups(std::make_unique<cltRaidGroupIndunManagerClient>()) {}
cltIndunMangerClient::~cltIndunMangerClient() = default;

// --- Entering once more ----------------------------------------------------------------------------------------------

static IndunResetInfo* FindReset(int32_t dungeon)
{
    // Persons are asked first, then guilds, then raid groups, and the first match wins. The
    // pointer leads into the manager's own entry, so writing through it changes what that manager
    // keeps.
    if (IndunTypeInfo* const info = pclLogic->GetPersonIndunManager().FindTypeInfoByDungeon(dungeon))
        return &info->reset;
    const auto& guilds = pclLogic->GetGuildIndunManager();
    if (GuildIndunGroup* const group = guilds.GetIndunGroup(guilds.FindGroupOfDungeon(dungeon)))
        return &group->reset;
    IndunTypeInfo* const info = pclLogic->GetIndunManager().GetRaidGroupManager().FindTypeInfoByDungeon(dungeon);
    return info ? &info->reset : nullptr;
}

// One file holds two tables. Rows before "<ItemData>" say which kinds have a reset button; rows
// after it give a dungeon's item, count and switch. The switches differ: a button needs TRUE,
// while a dungeon is on unless its word begins with FALSE.
void cltIndunMangerClient::LoadIndunResetTable()
{
    // The order is that of resetButtons, and HasResetButton relies on the same places 0, 1 and 2.
    static constexpr std::u16string_view shown[] = { u"PersonIndun", u"GuildIndun", u"NationIndun" };
    bool ofItems = false;
    std::u16string first, mode;
    int32_t item, count;
    const auto take = [&]
    {
        if (first.starts_with(u"<ItemData>"))
            ofItems = true;
        else if (!ofItems)
        {
            // Because of the |=, a later row or a second load can turn a button on but not off
            // again.
            for (size_t i = 0; i < std::size(shown); i++)
                if (first == shown[i])
                    resetButtons[i] |= mode.starts_with(u"TRUE");
        }
        else if (!mode.starts_with(u"Reset"))
            if (IndunResetInfo* const reset = FindReset(int32_t(ParseInteger(first))))
                *reset = { item, int16_t(count), !mode.starts_with(u"FALSE") };
    };
    ReadTable(LanguagePath(u"Item/indunReset.ndt"), nullptr, take, first, mode, item, count);
}

bool cltIndunMangerClient::HasResetButton(IndunKind kind) const
{
    switch (kind)
    {
        case IndunKind::Person: return resetButtons[0];
        case IndunKind::Guild: return resetButtons[1];
        case IndunKind::Nation: return resetButtons[2];
        default: return false;
    }
}

// --- Who lives there -------------------------------------------------------------------------------------------------

bool cltIndunMangerClient::FindTroop(int32_t dungeon, int32_t& troop)
{
    // Set first, so that the kinds without an entry, and unknown ones, leave -1 behind.
    troop = -1;
    const auto takeFrom = [&](const auto* info)
    {
        troop = info ? info->troop : -1;
        return info != nullptr;
    };
    // Solo and party dungeons have no entry to ask, so they succeed with -1. Guild and nation
    // dungeons share the guild manager. For the others a missing entry means false, and callers
    // then return an empty list.
    switch (IndunKind(pclLogic->GetMapManager().GetIndunKindOfDungeon(dungeon)))
    {
        case IndunKind::Solo:
        case IndunKind::Party: return true;
        case IndunKind::Guild:
        case IndunKind::Nation: return takeFrom(pclLogic->GetGuildIndunManager().FindDungeonEntry(dungeon));
        case IndunKind::Person: return takeFrom(pclLogic->GetPersonIndunManager().FindTypeInfoByDungeon(dungeon));
        case IndunKind::RaidGroup:
            return takeFrom(pclLogic->GetIndunManager().GetRaidGroupManager().FindTypeInfoByDungeon(dungeon));
        default: return false;
    }
}

std::vector<IndunMonster> cltIndunMangerClient::GetIndunMonsterKinds(int32_t dungeon, size_t max) const
{
    int32_t troop;
    if (!FindTroop(dungeon, troop))
        return {};
    std::vector<IndunMonster> found = pclLogic->GetIndunManagerOld().GetMonsterKinds(dungeon, max);
    // The list found so far goes along with max, so that both sources share one limit.
    if (troop >= 0)
        pclLogic->GetStrategyManager().AppendMonsterKinds(troop, found, max);
    return found;
}

std::vector<IndunCell> cltIndunMangerClient::GetKindPositions(int32_t kind, int32_t dungeon, size_t max) const
{
    int32_t troop;
    if (!FindTroop(dungeon, troop))
        return {};
    std::vector<IndunCell> cells = pclLogic->GetIndunManagerOld().GetKindPositions(kind, dungeon, max);
    if (troop < 0)
        return cells;
    // The troop gets only the room that is left: with a max of 10 and 4 cells found, 6 places. The
    // subtraction is unsigned, so the first list must not be longer than max.
    std::vector<TroopInfo::Pair> places(max - cells.size());
    const int32_t more =
        pclLogic->GetStrategyManager().AppendKindPositions(troop, kind, places.data(), int32_t(places.size()));
    for (int32_t i = 0; i < more; i++)
        cells.push_back({ places[size_t(i)].first, places[size_t(i)].second });
    return cells;
}

std::vector<IndunLocation> cltIndunMangerClient::FindMonsterLocations(int32_t kind, size_t max) const
{
    // Gathers from the old manager, then from the troops of guild, person and raid group entries.
    // Places without a troop add nothing here. Types count from 1, guild groups from 0.
    std::vector<IndunLocation> found = pclLogic->GetIndunManagerOld().FindKindLocations(kind, max);
    const auto append = [&](const auto* place)
    {
        if (place && place->troop >= 0)
            pclLogic->GetStrategyManager().AppendKindLocations(place->troop, kind, place->dungeon, found, max);
    };
    for (int32_t i = 0; i < cltGuildIndunMangerClient::kGroups; i++)
        if (const GuildIndunGroup* const group = pclLogic->GetGuildIndunManager().GetIndunGroup(i))
            for (const GuildIndunEntry& entry : group->entries)
                append(&entry);
    for (int32_t type = 1; type < cltPersonIndunManagerClient::kTypes; type++)
        append(pclLogic->GetPersonIndunManager().GetTypeInfo(type));
    for (int32_t type = 1; type < cltRaidGroupIndunManagerClient::kTypes; type++)
        append(raidGroups->GetTypeInfo(type));
    // The first location of each title is kept. As max went to the gathering steps, the result can
    // be shorter than max: titles A, A, B leave A, B.
    std::vector<IndunLocation> locations;
    for (IndunLocation& location : found) // several maps may have one title
        if (std::ranges::count(locations, location.title, &IndunLocation::title) == 0)
            locations.push_back(std::move(location));
    return locations;
}

void cltIndunMangerClient::AddDungeonNPCLocations(cltNPCManagerClient& people) const
{
    pclLogic->GetIndunManagerOld().AddMonsterMarks(people);
}

// --- Times -----------------------------------------------------------------------------------------------------------

void cltIndunMangerClient::ApplyIndunTime(IndunKind kind, std::span<const IndunTimeRecord> records) const
{
    // Records of other kinds, nations included, are dropped without a word.
    if (kind == IndunKind::Guild)
        pclLogic->GetGuildIndunManager().SetTimeRecords(records);
    else if (kind == IndunKind::Person)
        pclLogic->GetPersonIndunManager().SetTimeRecords(records);
    else if (kind == IndunKind::RaidGroup)
        raidGroups->SetTimeRecords(records);
}

void cltIndunMangerClient::SetServerClock(int64_t seconds)
{
    // The two values belong together: GetServerClock adds the local time that has passed since
    // this moment.
    serverClock = seconds;
    serverClockTold = pclLogic->GetClock();
}

int64_t cltIndunMangerClient::GetServerClock() const
{
    // The local clock runs in milliseconds. Told 1000 at local 5000, the answer at local 8500 is
    // 1000 + 3500 / 1000 = 1003. Until the server has told its time, GetServerSeconds stands in.
    return serverClock > 0 ? serverClock + (pclLogic->GetClock() - serverClockTold) / 1000 : GetServerSeconds();
}

void cltIndunMangerClient::RequestIndunTime()
{
    constexpr uint32_t pause = 1000;
    const uint32_t now = pclLogic->GetClock();
    // 0 means not asked yet. After a request at 5000, one at 6000 is still refused and one at 6001
    // goes out. The unsigned difference stays right when the clock wraps.
    if (lastRequest != 0 && now - lastRequest <= pause)
        return;
    lastRequest = now;
    pclLogic->SendMsg(cltMsg(GAMEMSG_REQUEST_INDUNGETLIMITTIME));
}

std::u16string cltIndunMangerClient::FormatIndunTime(int32_t milliseconds)
{
    constexpr int32_t withHours = 622, withMinutes = 623;
    // 5,430,000 ms gives 1 hour and, from the remaining 1,830,000, 30 minutes. Seconds are
    // dropped, so a stay under a minute gives an empty text.
    const int32_t hours = milliseconds / 3'600'000, minutes = milliseconds % 3'600'000 / 60'000;
    char16_t text[256] = {};
    if (hours > 0)
        FormatNamedText(text, GetText_Notify(withHours), u"$hour", hours, u"$min", minutes);
    else if (minutes > 0)
        FormatNamedText(text, GetText_Notify(withMinutes), u"$min", minutes);
    return text;
}

std::u16string cltIndunMangerClient::GetTimeUntilOpen(const IndunTimeRecord& record) const
{
    char16_t text[256] = {};
    // A time of 0 or less leaves the text empty, which callers read as open.
    if (record.time > 0)
        FormatRemainTime(record.time, record.hours, GetServerClock(), text, std::size(text));
    return text;
}

// --- Names -----------------------------------------------------------------------------------------------------------

// Items name the groups of a guild's dungeons.
int32_t FindIndunIndexByName(const char16_t* name)
{
    // Group 0 counts as not found, so callers have to test for -1 only.
    const int32_t group = cltGuildIndunMangerClient::FindIndunGroupByName(name);
    return group > 0 ? group : -1;
}
