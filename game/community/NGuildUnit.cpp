/*
 * Holds the level tables for all guilds, and the members, posted texts and days of work of a
 * single one. LoadGuildLevels fills the tables, and the level functions and GetMaxMembers read
 * them, so before it has run they give 0. Adding or removing a member also brings the count in the
 * record up to date. Days of work sit in a fixed array in which an entry with neither day nor
 * points is free.
 */
#include "game/community/NGuildUnit.h"

#include "base/ReadTable.h"

#include <algorithm>
#include <string_view>

// --- Levels ----------------------------------------------------------------------------------------------------------

static constexpr int32_t kMaxLevel = 120;

struct GuildLevel
{
    int64_t exp = 0; // where it begins
    int32_t points = 0;
};

static std::array<GuildLevel, kMaxLevel + 1> levels; // 0 stays empty
static std::map<int32_t, int32_t> memberLimits;      // by the level from which one holds

void LoadGuildLevels()
{
    levels = {};
    memberLimits.clear();
    int32_t level, members, rows = 0;
    GuildLevel entry;
    // Rows with a level outside 1..120 are dropped but still counted, and the result turns false
    // at the 120th row.
    const auto addLevel = [&]
    {
        if (level >= 1 && level <= kMaxLevel)
            levels[size_t(level)] = entry;
        return ++rows < kMaxLevel;
    };
    ReadTable(u"LevelUpTable/LevelUpExpGuild.ndt", nullptr, addLevel, level, entry.exp, kSkipCell, kSkipCell, kSkipCell,
        entry.points);
    ReadTable(
        u"LevelUpTable/GuildPerson.ndt", nullptr, [&] { memberLimits[level] = members; }, level, members);
}

// Any level outside 1..120 leads to entry 0, which is never filled, so the callers get zeros
// without checks of their own.
static const GuildLevel& GetLevelEntry(int32_t level)
{
    return levels[size_t(level >= 1 && level <= kMaxLevel ? level : 0)];
}

int64_t GetGuildLevelExp(int32_t level) { return GetLevelEntry(level).exp; }

int32_t GetGuildLevelPoints(int32_t level) { return GetLevelEntry(level).points; }

// A level above the last one in the table gets the last limit. Any other needs a row of its own,
// else the limit is 0.
int32_t GetGuildMemberLimit(int32_t level)
{
    if (memberLimits.empty())
        return 0;
    const auto last = std::prev(memberLimits.end());
    const auto exact = level > last->first ? last : memberLimits.find(level);
    return exact != memberLimits.end() ? exact->second : 0;
}

int32_t NGuildUnit::GetMaxMembers() const { return GetGuildMemberLimit(GetLevel()); }

int32_t NGuildUnit::GetLevelClass() const
{
    static constexpr int32_t kFirstLevels[] = { 60, 90, 105, 110 };
    // One class more for each threshold reached: level 95 has passed 60 and 90, which makes class
    // 3.
    return 1 + int32_t(std::ranges::count_if(kFirstLevels, [&](int32_t level) { return GetLevel() >= level; }));
}

// --- Texts -----------------------------------------------------------------------------------------------------------

const char16_t* NGuildUnit::GetPostedText(int32_t place) const
{
    return place >= 0 && size_t(place) < postedTexts.size() ? postedTexts[size_t(place)].c_str() : nullptr;
}

void NGuildUnit::SetPostedText(int32_t place, std::u16string_view text)
{
    constexpr size_t kLongest = 255;
    // The getter serves as the range check: a place outside 0..3 gives null, and the text is
    // ignored.
    if (GetPostedText(place))
        postedTexts[size_t(place)] = text.substr(0, kLongest);
}

// --- Members ---------------------------------------------------------------------------------------------------------

GuildMember* NGuildUnit::FindMember(FullPersonId key)
{
    const auto member = members.find(key);
    return member != members.end() ? &member->second : nullptr;
}

GuildMember* NGuildUnit::FindMember(const char16_t* name)
{
    const auto member =
        std::ranges::find_if(members, [&](const auto& each) { return name && each.second.name == name; });
    return member != members.end() ? &member->second : nullptr;
}

GuildMember* NGuildUnit::FindMemberByRank(int32_t rank)
{
    const auto member = std::ranges::find_if(members, [&](const auto& each) { return each.second.rank == rank; });
    return member != members.end() ? &member->second : nullptr;
}

std::u16string_view NGuildUnit::GetMasterName() const
{
    constexpr int32_t kMaster = 9;
    // The cast is needed because the search is not const; it changes nothing.
    const GuildMember* const master = const_cast<NGuildUnit*>(this)->FindMemberByRank(kMaster);
    return master ? std::u16string_view(master->name) : std::u16string_view();
}

bool NGuildUnit::AddMember(const GuildMember& member)
{
    const bool isKnown = FindMember(member.who);
    // Only a new member needs room. One who is known has his entry replaced even in a full guild,
    // and the result is false.
    if (!isKnown && members.size() >= kMaxMembers)
        return false;
    members[member.who] = member;
    record.members = int32_t(members.size());
    return !isKnown;
}

bool NGuildUnit::RemoveMember(FullPersonId key)
{
    const bool wasThere = members.erase(key) > 0;
    // The count changes only if somebody was removed; otherwise the number from the record stands,
    // which may be larger than the list.
    if (wasThere)
        record.members = int32_t(members.size());
    return wasThere;
}

void NGuildUnit::ClearMemberAmounts()
{
    for (auto& [key, member] : members)
        std::ranges::fill(member.amounts, 0);
}

// --- Days of work ----------------------------------------------------------------------------------------------------

void NGuildUnit::AddActivity(int32_t day, int32_t points)
{
    // Refused because day 0 marks free entries. This function does not look whether the day is
    // there already; UpdateActivity does.
    if (day < 1 || points < 1)
        return;
    const auto isFree = [](const Activity& entry) { return !entry.day && !entry.points; };
    // When all 30 entries are taken, the first is dropped and the rest move down, which frees the
    // last, so the search below always finds a place.
    if (std::ranges::none_of(activity, isFree))
    {
        std::ranges::copy(activity.begin() + 1, activity.end(), activity.begin());
        activity.back() = {};
    }
    *std::ranges::find_if(activity, isFree) = { day, points };
}

void NGuildUnit::UpdateActivity(int32_t day, int32_t points)
{
    const auto entry = std::ranges::find(activity, day, &Activity::day);
    // Without the check of the day, day 0 would match a free entry. A known day may be set to 0
    // points and still keeps its place.
    if (day > 0 && entry != activity.end())
        entry->points = points;
    else
        AddActivity(day, points);
}

int32_t NGuildUnit::GetActivity(int32_t day) const
{
    const auto entry = std::ranges::find(activity, day, &Activity::day);
    return day > 0 && entry != activity.end() ? entry->points : 0;
}

int32_t NGuildUnit::GetRecentPoints(int32_t today) const
{
    int32_t sum = 0;
    // With today at 100, days from 86 on count. There is no upper bound, so later days would be
    // added, too.
    for (const Activity& entry : activity)
        if (entry.day > today - kRecentDays)
            sum += entry.points;
    return sum;
}

void NGuildUnit::GetRecentActivity(Activity (&days)[kRecentDays], int32_t& sum, int32_t today) const
{
    std::ranges::fill(days, Activity());
    sum = 0;
    for (const Activity& entry : activity)
    {
        // Subtracted in 64 bits so that extreme days cannot overflow.
        const int64_t age = int64_t(today) - entry.day;
        if (!entry.day || age < 0 || age >= kRecentDays)
            continue;
        // The oldest day comes first: with today at 100, day 100 goes to index 14 and day 86 to
        // index 0. Days without an entry stay empty.
        days[kRecentDays - 1 - age] = entry;
        sum += entry.points;
    }
}

// An order with all its work done no longer runs: 500 of 500 gives false, 499 of 500 true.
bool NGuildUnit::IsCraftRunning() const { return craftOrder.unique > 0 && craftOrder.workDone < craftOrder.workNeeded; }
