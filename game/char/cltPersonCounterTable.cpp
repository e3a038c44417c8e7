/*
 * Maps between the names, numbers and groups of a person's counters through one constant table. A
 * counter's number is its row, so rows must keep their places, and a counter that goes away leaves
 * a free row instead of moving the later ones up. Both searches run from the front and give
 * kCounters when nothing matches.
 */
#include "game/char/cltPersonCounterTable.h"

#include <algorithm>
#include <iterator>
#include <string_view>

namespace
{
    // Also stands in the rows that belong to no group.
    constexpr int32_t kNoGroup = 12;
    struct Counter
    {
        std::u16string_view name;
        int32_t type, group;
    };
}

// By number; an empty name: free.
static constexpr Counter counters[] = {
    { u"POWERBATTLECOUNT", 1, 12 },
    { u"TRADINGPOST", 1, 12 },
    { u"STAMINA", 3, 12 },
    { u"POWERBATTLECOUNT2", 2, 12 },
    { u"LUCKPOINT", 0, 12 },
    { u"PKCOUNT", 1, 12 },
    { u"COMBATINVITATIONCOUNT", 0, 12 },
    { u"CHARTITLE", 0, 12 },
    { u"PROTECTITEMDROP", 1, 12 },
    { u"GIFT", 0, 12 },
    { u"ITEMANALYSIS", 0, 0 },
    { u"SOLADVICE", 0, 12 },
    { u"CHANGE_BOX", 0, 12 },
    { u"CHANGE_BOOK", 0, 12 },
    { u"QUESTEXP", 0, 2 },
    { u"SPECIALQUESTCOUNT", 0, 12 },
    { u"OBSREWARDCOUNT", 0, 5 },
    { u"LEAGUEEXP", 0, 3 },
    { u"MONSTERINSTRUCT", 0, 4 },
    { u"FISHEXP", 0, 6 },
    { u"MYHOME_RECOMMENDHEART", 0, 12 },
    { u"TRAVELINGSOLTALK", 0, 7 },
    { u"HOUSESUPPERCOUNT", 0, 12 },
    { u"HOUSERESTBUFFCOUNT", 0, 12 },
    { u"QUESTINIT", 0, 12 },
    { u"HOUSESUPPERCOUNT_GUILD", 0, 12 },
    { u"HOUSESUPPERCOUNT_MENTO", 0, 12 },
    { u"MONPARTY2", 1, 12 },
    { u"EVENTSPECIALSTRENGTHEN", 0, 12 },
    { u"HOUSINGCHRISTMASEVENT", 0, 12 },
    { u"BINGO", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"", 0, 12 },
    { u"EVENTCASHITEM", 4, 12 },
    { u"WINBOOSTER", 1, 12 },
    { u"EXPBOOSTER", 1, 12 },
    { u"PERSONINDUNCLEAR", 0, 9 },
    { u"INDUNITEMCOUNT", 0, 12 },
    { u"ANNIV_DAILY_REWARD", 0, 12 },
    { u"HOUSING_TRAINING", 0, 12 },
    { u"LQXBATTLE", 0, 10 },
    { u"MONSTERCLEAR", 0, 12 },
    { u"DEATH", 0, 12 },
    { u"IMMOTAL", 0, 12 },
    { u"RANDOMBOSS", 0, 12 },
    { u"HERORETURN", 0, 12 },
    { u"SACRIFICE", 0, 12 },
    { u"MONSTERCLEAR2", 0, 12 },
    { u"MONSTERCLEAR3", 0, 12 },
    { u"IMMOTAL2", 0, 12 },
    { u"HERORETURN2", 0, 12 },
    { u"SEALSANCTUARY", 0, 12 },
    { u"SACRIFICE2", 0, 12 },
    { u"SEALSANCTUARY2", 0, 12 },
    { u"HARDGUYS1", 0, 12 },
    { u"HARDGUYS2", 0, 12 },
    { u"HARDGUYS3", 0, 12 },
    { u"SEALSANCTUARY3", 0, 12 },
    { u"MASSBOXBREAK", 0, 12 },
    { u"MONSTERTEACH", 0, 11 },
};
// Keeps kCounters one past the last row, which lets it serve as the answer for unknown.
static_assert(std::size(counters) == cltPersonCounterTable::kCounters);

// The match is exact, case included: u"STAMINA" gives 2, u"stamina" gives 67.
int32_t cltPersonCounterTable::FindCounterByName(const char16_t* name)
{
    // A view must not be made from a null pointer, so null becomes the empty name. That gives
    // kCounters without a search, since it would otherwise match a free row.
    const std::u16string_view wanted = name ? name : u"";
    return wanted.empty() ? kCounters : int32_t(std::ranges::find(counters, wanted, &Counter::name) - counters);
}

int32_t cltPersonCounterTable::GetCounterGroup(int32_t counter)
{
    // The range test lets callers pass on the 67 of a failed search: it gives no group.
    return counter >= 0 && counter < kCounters ? counters[counter].group : kNoGroup;
}

// Gives the first row of the group: 9 leads to 43. Group 8 has no row and gives 67, while 12 gives
// row 0, the first without a group.
int32_t cltPersonCounterTable::FindCounterByGroup(int32_t group)
{
    return int32_t(std::ranges::find(counters, group, &Counter::group) - counters);
}
