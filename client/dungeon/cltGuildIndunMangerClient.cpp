/*
 * Reads the table of guild and nation dungeon groups, answers lookups in it, and holds what the
 * server tells about both sides' reservations, times, ranks and records. Groups sit in an array
 * under the number that FindIndunGroupByName gives their keyword, and the other methods go by that
 * number. Loading resolves troops, maps and gates at once, so the strategy and map managers must
 * be filled before it. Requests go out through Ask, and server news comes back through
 * OnGuildIndunEvent, which updates menu marks and dialogs and empties a reservation when its run
 * closes.
 */
#include "game/dungeon/cltGuildIndunMangerClient.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Utf.h"
#include "core/WindowIds.h"
#include "dialogs/dungeon/FAvalonDungeonDlg.h"
#include "dialogs/pvp/CFHallofFameDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltGuilIndunSubMissionManager.h"
#include "game/dungeon/cltStrategyManager.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"
#include "net/records/IndunRequests.h"

#include <algorithm>
#include <iterator>

static constexpr const char16_t* kCaption = u"cltGuildIndunManager::LoadIndunGroupData";

// --- One group -------------------------------------------------------------------------------------------------------

const GuildIndunEntry::Reward* GuildIndunEntry::FindReward(int32_t level) const
{
    const auto found =
        std::ranges::find_if(rewards, [&](const Reward& reward) { return reward.from <= level && level <= reward.to; });
    return found == rewards.end() ? nullptr : &*found;
}

// Expects the step times in ascending order and takes the first limit that is not exceeded. With
// limits of 60000 and 120000 first, 60000 gives step 0 and 60001 gives step 1. A time of 0 means
// there is no record and gives -1, while one slower than the last limit still gets the last step.
int32_t GuildIndunGroup::GetRankStep(int32_t milliseconds) const
{
    if (milliseconds == 0)
        return -1;
    if (milliseconds > steps.back().time)
        return kSteps - 1;
    for (int32_t step = 0; step < kSteps; step++)
        if (milliseconds <= steps[size_t(step)].time)
            return step;
    return -1;
}

// The pointer leads into entries and is good only until that list changes.
const GuildIndunEntry* GuildIndunGroup::FindDungeon(int32_t dungeon) const
{
    const auto found = std::ranges::find(entries, dungeon, &GuildIndunEntry::dungeon);
    return found == entries.end() ? nullptr : &*found;
}

// --- The table -------------------------------------------------------------------------------------------------------

int32_t cltGuildIndunMangerClient::FindIndunGroupByName(const char16_t* name)
{
    static constexpr std::u16string_view names[] = { u"JINTOMB", u"MARKSBURG", u"BABEL", u"CARIBBEAN", u"ALCATRAZ",
        u"ANGKOR", u"HUANG", u"FORGOTTEN", u"YGG", u"BABELCHAOS", u"YORKTOWNWAR", u"AVALON", u"TEST" };
    const auto found = std::ranges::find(names, std::u16string_view(name ? name : u""));
    return found == std::end(names) ? 0 : int32_t(found - names) + 1;
}

// The rows behind a group's first. False when the table ends before them.
static bool ReadGroup(NDataLoader& table, GuildIndunGroup& group, const std::u16string& keyword)
{
    constexpr int32_t max = GuildIndunGroup::kEntries;
    table.SkipLines(2);
    for (GuildIndunGroup::RankStep& step : group.steps)
    {
        if (!table.ReadRow(step.item, step.itemCount, step.money, step.points, step.nationPoints, step.time))
            return false;
        // The table holds seconds, but GetRankStep compares milliseconds: 90 becomes 90000.
        step.time *= 1000;
    }
    int32_t count = 0;
    if (!table.ReadRow(kSkipCell, kSkipCell, count))
        return false;
    // Too many dungeons are reported but don't stop the load. The surplus rows are still read
    // below and then dropped, because the reader has to stand behind them for the reward rows that
    // follow.
    if (count > max)
        ShowMessageBoxF(kCaption, u"%s:%s(Max:%d)", u"IndunCount Over", keyword, max);
    table.SkipLines(1);
    for (int32_t i = 0; i < count; i++)
    {
        GuildIndunEntry entry;
        std::u16string troop, selected;
        if (!table.ReadRow(entry.dungeon, troop, selected, entry.values))
            return false;
        entry.troop = pclLogic->GetStrategyManager().FindTroopIndex(troop.c_str());
        entry.isSelected = selected == u"TRUE";
        if (i < max)
            group.entries.push_back(entry);
    }
    if (!table.ReadRow(kSkipCell, kSkipCell, count))
        return false;
    table.SkipLines(1);
    // Each row holds four numbers per reward place, so place 1 takes ranges[4] to ranges[7]. The
    // twelve cells suffice for three places; a longer rewards array would need a longer buffer.
    for (int32_t i = 0, dungeon, shared, ranges[12]; i < count && table.ReadRow(dungeon, shared, ranges); i++)
        if (auto* const entry = const_cast<GuildIndunEntry*>(group.FindDungeon(dungeon)))
            for (size_t place = 0; place < entry->rewards.size(); place++)
            {
                const int32_t* const range = ranges + 4 * place;
                entry->rewards[place] = { shared, range[0], range[1], range[2], range[3] };
            }
    table.SkipLines(1);
    return true;
}

void cltGuildIndunMangerClient::LoadIndunGroupData()
{
    const std::u16string path = LanguagePath(u"NMap/GuildIndunInfo.ndt");
    NDataLoader table;
    // A file that loads but holds no text is not a fault; it just yields no groups.
    if (!table.LoadFile(path) || (!table.FindDataBegin() && table.HasText()))
    {
        ReportTableFault(path, { "cltGuildIndunManager::LoadIndunGroupData", ToUtf8(path).c_str() });
        return;
    }
    std::u16string keyword, flagA, flagB;
    int32_t seconds;
    // Every group begins with a line to skip and then its head row. The group is made new after
    // each pass, since it has been moved from or partly filled.
    for (GuildIndunGroup group; table.ReadRow(kSkipCell) && table.ReadRow(keyword, group.nameText, flagA, seconds,
                                                                group.value4, flagB, group.picture);
         group = {})
    {
        const int32_t number = FindIndunGroupByName(keyword.c_str());
        if (number == 0)
            platform::ShowPrompt(kCaption, u"IndunGroup TypeError");
        // The first group with a number keeps its slot, so a repeated keyword, or loading a second
        // time, doesn't replace it.
        if (number == 0 || groups[size_t(number)])
            continue;
        group.isOfNation = flagA == u"TRUE";
        // The two flags treat other words differently: an empty cell leaves the group open, but
        // doesn't make it a nation's group.
        group.isOpen = flagB != u"FALSE";
        group.timeLimit = seconds * 1000;
        const bool isWhole = ReadGroup(table, group, keyword);
        const cltMapManager& maps = pclLogic->GetMapManager();
        // One dungeon without a defined first map turns the whole group off. Numbers outside the
        // range of dungeon kinds are passed over and don't count against it.
        const bool isOn = std::ranges::all_of(group.entries,
            [&](const GuildIndunEntry& entry)
            {
                const bool isNone = entry.dungeon < 0 || entry.dungeon >= cltMapManager::kIndunKinds;
                return isNone || maps.IsDefinedMap(maps.GetFirstMapOfIndunKind(entry.dungeon));
            });
        // The group's entrance is that of its first dungeon to which a gate leads.
        for (const GuildIndunEntry& entry : group.entries)
            if (group.entrance.Find(entry.dungeon))
                break;
        // A group that is off is stored empty. Its number stays taken, but no search by dungeon
        // can find it.
        groups[size_t(number)] = std::make_unique<GuildIndunGroup>(isOn ? std::move(group) : GuildIndunGroup());
        // The table ended inside this group. What was read of it has been kept, and there is
        // nothing left to read.
        if (!isWhole)
            return;
    }
}

const char16_t* cltGuildIndunMangerClient::GetIndunGroupName(int32_t number) const
{
    const GuildIndunGroup* const group = GetIndunGroup(number);
    return group && group->nameText > 0 ? GetText_Map(group->nameText) : nullptr;
}

int32_t cltGuildIndunMangerClient::FindGroupOfDungeon(int32_t dungeon) const
{
    // The search ends before kTest, so dungeons of the test group are reported as belonging to no
    // group.
    for (int32_t group = 1; group < kTest; group++)
        if (GetIndunGroup(group) && GetIndunGroup(group)->FindDungeon(dungeon))
            return group;
    return 0;
}

// A key may be a group's number or a dungeon's. The group wins: with group 12 loaded, key 12 means
// that group even if a dungeon has the number 12 too.
int32_t cltGuildIndunMangerClient::FindGroup(int32_t key) const
{
    return GetIndunGroup(key) ? key : FindGroupOfDungeon(key);
}

const GuildIndunEntry* cltGuildIndunMangerClient::FindDungeonEntry(int32_t dungeon) const
{
    const GuildIndunGroup* const group = GetIndunGroup(FindGroupOfDungeon(dungeon));
    return group ? group->FindDungeon(dungeon) : nullptr;
}

// Gives -1 when the group is missing or none of its dungeons is selected. If 301 and 303 are both
// selected, in that order, the answer is 303.
int32_t cltGuildIndunMangerClient::GetAvalonDungeon() const
{
    int32_t dungeon = -1;
    if (const GuildIndunGroup* const group = GetIndunGroup(kAvalon))
        for (const GuildIndunEntry& entry : group->entries)
            dungeon = entry.isSelected ? entry.dungeon : dungeon; // the last one counts
    return dungeon;
}

bool cltGuildIndunMangerClient::IsCharInAvalonDungeon(CharSlot slot) const
{
    const cltCharClient* const character = FindCharacter(slot);
    const int32_t dungeon = GetAvalonDungeon();
    // Asking for more than 0 keeps the -1 for "none selected" from being compared with a map's
    // kind.
    return character && dungeon > 0 && pclLogic->GetMapManager().GetIndunKind(character->GetMapIndex()) == dungeon;
}

void cltGuildIndunMangerClient::SetTimeRecords(std::span<const IndunTimeRecord> told)
{
    // Copies no more than fits. With fewer records than slots, the remaining slots keep their old
    // times.
    std::ranges::copy(told.first(std::min(told.size(), times.size())), times.begin());
}

void cltGuildIndunMangerClient::Forget(Side side)
{
    // Closing has to come before the reset, because the event reads the reservation's key to find
    // the dungeons it must release.
    if (reservations[side].IsInDungeon())
        OnGuildIndunEvent(kIndunClosed, side);
    reservations[side] = {};
    // Times and groups share their index, so a time is wiped along with the step of the same
    // group, and just for groups of the given side.
    for (size_t group = 0; group < times.size(); group++)
        if (groups[group] && groups[group]->isOfNation == (side == OfNation))
        {
            times[group] = {};
            groups[group]->step = 0;
        }
    const auto forget = [&](auto& told)
    {
        // In these records side 1 is the nation, and any other value counts as the guild.
        if ((told.side == 1) == (side == OfNation))
            told = {};
    };
    forget(ranks);
    forget(records);
    forget(ownRank);
}

// --- What the player asks for ----------------------------------------------------------------------------------------

template <class T>
static void Ask(uint16_t type, const T& record)
{
    // Without an own character the request is dropped silently.
    if (cltCharClient* const own = FindOwnChar())
        own->SendMsg(cltMsg(type, record));
}

void cltGuildIndunMangerClient::RequestWarp(int32_t side)
{
    // The reservation is checked first, so that a player without one isn't shown a reason why he
    // may not travel.
    if (GetReservation(side) && MayTravelToDungeon())
        Ask(GAMEMSG_REQUEST_GUILDINDUN_WARP, GetReservation(side)->key);
}

void cltGuildIndunMangerClient::RequestGiveUp(int32_t side)
{
    if (GetReservation(side))
        Ask(GAMEMSG_REQUEST_GUILDINDUN_GIVEUP, GetReservation(side)->key);
}

void cltGuildIndunMangerClient::RequestRankList(int32_t side, int32_t group, int32_t page, int32_t current) const
{
    constexpr int32_t pages = 5;
    // Pages run from 0 to 4; asking beyond either end sends nothing, so callers may page without
    // checking.
    if (page >= 0 && page < pages)
        Ask(GAMEMSG_REQUEST_GUILDINDUN_RANKLIST,
            GuildIndunRankRequest{ .isNation = side == OfNation, .group = group, .page = page, .current = current });
}

void cltGuildIndunMangerClient::RequestRecord(int32_t side) const
{
    Ask(GAMEMSG_REQEUST_GUILDINDUN_RECORD, uint8_t(side == OfNation));
}

void cltGuildIndunMangerClient::RequestMyRank(int32_t side, int32_t dungeon) const
{
    Ask(GAMEMSG_REQUEST_GUILDINDUN_MYRANK,
        GuildIndunOwnRankRequest{ .isNation = side == OfNation, .dungeon = dungeon });
}

void cltGuildIndunMangerClient::OnGuildIndunEvent(int32_t event, int32_t side)
{
    const auto refresh = [](CDialogInterface* dialog)
    {
        if (dialog)
            dialog->Refresh();
    };
    // The event is ignored for a side that has no reservation object, which lets the cases below
    // use it directly.
    if (!GetReservation(side))
        return;
    const LeftMenuButton button = side == OfNation ? kLeftNationDungeonButton : kLeftGuildDungeonButton;
    switch (event)
    {
        case kIndunOpened:
            newestSide = side;
            MarkLeftMenu({ button, kLeftContributionButton });
            break;
        case kIndunChanged:
            refresh(pclClient->GetDialog(side == OfNation ? kNationIndunPopUpWindow : kGuildIndunPopUpWindow));
            // The pop-up above is refreshed only if it exists, but the Avalon dialog is opened
            // when it is not there.
            if (side == OfNation && FindGroup(GetReservation(side)->key) == kAvalon)
            {
                refresh(pclClient->GetOrOpenDialog(FAvalonDungeonDlg::kId));
                MarkLeftMenu({ kLeftAvalonButton });
            }
            break;
        case kIndunClosed:
            MarkLeftMenu({ button }, false);
            if (side == OfNation)
            {
                MarkLeftMenu({ kLeftAvalonButton }, false);
                pclClient->CloseDialog(FAvalonDungeonDlg::kId);
            }
            // Both sides share the contribution button, so it goes dark only when the other side
            // isn't in a dungeon either.
            if (!GetReservation(side == OfNation ? OfGuild : OfNation)->IsInDungeon())
                MarkLeftMenu({ kLeftContributionButton }, false);
            // The key is needed here, so the reservation may be emptied only after this loop.
            if (const GuildIndunGroup* const group = GetIndunGroup(FindGroup(GetReservation(side)->key)))
                for (const GuildIndunEntry& entry : group->entries) // the next run begins at its first map
                    pclLogic->GetSubMission().ReleaseDungeon(entry.dungeon);
            *GetReservation(side) = {};
            break;
        default: // ranks and records
            refresh(pclClient->GetDialog<CFHallofFameDlg>());
            refresh(pclClient->GetDialog(kGuildIndunRankWindow));
            break;
    }
}
