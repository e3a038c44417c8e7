/*
 * Answers what work a kind of mercenary does in a house, as which kind he is seen there, and how
 * jobs, work states and crafts are named. Two constant tables carry it: kTrades joins ranges of
 * mercenary names to jobs, and kCategories groups the craft kinds. Kinds are compared by looking
 * up their names at run time, so no kind number is written down here.
 */
#include "game/housing/HouseJobs.h"

#include "core/Format.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <iterator>
#include <string>

namespace
{
    // One row covers several kinds: u"MONK" with 1 to 5 stands for KIND_MONK1 to KIND_MONK5, all
    // stewards who are seen as KIND_STEWARD01.
    struct Trade
    {
        const char16_t* mercenary;
        int32_t first, last; // of the numbers behind the name
        HouseJob job;
        const char16_t* seenAs;
    };
    constexpr Trade kTrades[] = { { u"VIKING", 4, 10, HouseJob::Cook, u"CHEF01" },
        { u"ARCHER", 4, 10, HouseJob::Cook, u"CHEF02" }, { u"MONK", 1, 5, HouseJob::Steward, u"STEWARD01" },
        { u"GUNNER", 4, 10, HouseJob::Artisan, u"ARTISAN01" }, { u"SWORDMAN", 4, 10, HouseJob::Artisan, u"ARTISAN02" },
        { u"MIKO", 1, 5, HouseJob::Sweeper, u"SWEEPER01" }, { u"SPEARMAN", 1, 5, HouseJob::Sweeper, u"SWEEPER02" } };

    int32_t FindKind(const char16_t* name) { return KindIndexHash::FindIndex(Format(u"KIND_%s", name).c_str()); }

    // Builds and looks up one name after another until one gives the kind. A kind without a trade
    // costs all 43 lookups, so this is better not called in a tight loop.
    const Trade* FindTrade(int32_t kind)
    {
        // The test for kind > 0 keeps 0 and negative kinds from matching, whatever a lookup
        // returns.
        for (const Trade& trade : kTrades)
            for (int32_t number = trade.first; kind > 0 && number <= trade.last; number++)
                if (FindKind(Format(u"%s%d", trade.mercenary, number).c_str()) == kind)
                    return &trade;
        return nullptr;
    }

    constexpr int32_t kNoJob = 3195;

    constexpr int32_t kTailor[] = { 1, 6, 3, 34, 35, 7, 2, 5, 4, 37 }, kSmith[] = { 9, 10, 13, 12, 14, 11, 8 },
                      kJewels[] = { 16, 17, 15, 36 }, kPotions[] = { 23, 26, 20 }, kGroups[] = { 100, 101, 102 },
                      kMachines[] = { 21, 24, 28 }, kFurniture[] = { 31, 30, 27, 32 }, kOthers[] = { 25, 33 },
                      kMeals[] = { 19, 18, 29 };
    struct Category
    {
        std::span<const int32_t> kinds;
        int32_t name; // of the magic texts
    };
    // The position in this table is the category number that callers pass around, so a new row
    // belongs at the end. The text numbers skip 708, so they cannot be reckoned from the position.
    constexpr Category kCategories[] = { { kTailor, 704 }, { kSmith, 705 }, { kJewels, 706 }, { kPotions, 707 },
        { kGroups, 709 }, { kMachines, 710 }, { kFurniture, 711 }, { kOthers, 712 }, { kMeals, 713 } };
}

HouseJob GetJobTypeOfKind(int32_t mercenaryKind)
{
    const Trade* const trade = FindTrade(mercenaryKind);
    return trade ? trade->job : HouseJob::None;
}

int32_t GetJobKind(int32_t mercenaryKind)
{
    const Trade* const trade = FindTrade(mercenaryKind);
    return trade ? FindKind(trade->seenAs) : -1;
}

// The way back from GetJobKind. Two looks can share a job, as CHEF01 and CHEF02 both give Cook, so
// a job alone does not tell the look.
HouseJob GetJobTypeOfJobKind(int32_t jobKind)
{
    const auto trade = std::ranges::find_if(
        kTrades, [=](const Trade& each) { return jobKind > 0 && FindKind(each.seenAs) == jobKind; });
    return trade == std::end(kTrades) ? HouseJob::None : trade->job;
}

const char16_t* GetJobName(int32_t jobType)
{
    // Indexed by the value of HouseJob; the last two entries lie beyond its named values. None is
    // -1 and so gets the text for no job.
    static constexpr int32_t names[] = { 1752, 1750, 1753, 1751, 1755, 1754 };
    return jobType >= 0 && jobType < int32_t(std::size(names)) ? GetText_CharInfo(names[jobType])
                                                               : GetText_Interface(kNoJob);
}

bool HasCraftJob(int32_t mercenaryKind)
{
    const HouseJob job = GetJobTypeOfKind(mercenaryKind);
    return job == HouseJob::Cook || job == HouseJob::Artisan;
}

const char16_t* GetCraftJobName(int32_t mercenaryKind)
{
    // Stewards and sweepers are turned into -1 on purpose, since GetJobName would otherwise give
    // their own job's name.
    return GetJobName(HasCraftJob(mercenaryKind) ? int32_t(GetJobTypeOfKind(mercenaryKind)) : -1);
}

const char16_t* GetWorkStateName(int32_t workState)
{
    // In the order of HouseEmployee::WorkState from kWorks to kBusy; kIdle is -1 and falls to
    // kFree.
    static constexpr int32_t names[] = { 4045, 3156, 3154, 618 };
    constexpr int32_t kFree = 4050;
    return GetText_Interface(workState >= 0 && workState < int32_t(std::size(names)) ? names[workState] : kFree);
}

// Gives the position of the group that holds the kind: 20 is among kPotions and gives 3, while 22
// is in no group and gives -1.
int32_t GetCraftCategory(int32_t craftKind)
{
    const auto category = std::ranges::find_if(kCategories,
        [=](const Category& each) { return std::ranges::find(each.kinds, craftKind) != each.kinds.end(); });
    return category == std::end(kCategories) ? -1 : int32_t(category - kCategories);
}

// The span points into a constant table, so it stays valid; it is empty for an unknown category.
std::span<const int32_t> GetCraftKinds(int32_t category)
{
    return category >= 0 && category < int32_t(std::size(kCategories)) ? kCategories[category].kinds
                                                                       : std::span<const int32_t>();
}

const char16_t* GetCraftCategoryName(int32_t category)
{
    return category >= 0 && category < int32_t(std::size(kCategories)) ? GetText_Magic(kCategories[category].name)
                                                                       : u"notype";
}
