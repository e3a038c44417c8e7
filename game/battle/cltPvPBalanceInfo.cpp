/*
 * Holds one table of rates for the whole program, which Load fills and GetValue reads. The
 * defaults are in force until a load brings other rates, so GetValue can be called before it.
 */
#include "game/battle/cltPvPBalanceInfo.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"

#include <algorithm>
#include <array>
#include <iterator>

using Rates = std::array<std::array<int16_t, cltPvPBalanceInfo::kColumns>, cltPvPBalanceInfo::kGroups>;

// 10'000 counts in full, 1'000 as a tenth.
static constexpr Rates kDefaults = { { { 10'000, 10'000, 10'000, 10'000, 1'000, 10'000 },
    { 1'000, 1'000, 1'000, 1'000, 1'000, 1'000 }, { 1'000, 1'000, 1'000, 1'000, 1'000, 1'000 },
    { 10'000, 10'000, 10'000, 10'000, 1'000, 10'000 }, { 10'000, 10'000, 10'000, 10'000, 1'000, 10'000 } } };
static Rates rates = kDefaults;

int16_t cltPvPBalanceInfo::GetValue(int32_t group, int32_t column)
{
    if (group < 0 || group >= kGroups || column < 0 || column >= kColumns)
        return 0;
    return std::max(rates[size_t(group)][size_t(column)], int16_t(0));
}

bool cltPvPBalanceInfo::Load()
{
    static constexpr std::u16string_view groups[] = { u"KILLMON", u"PVP", u"MT", u"BATTLEGROUND", u"POPSTAGE" };
    std::u16string_view name;
    int16_t values[kColumns];
    // Back to the defaults first: a group that the table leaves out must not keep the rates of an
    // earlier load.
    rates = kDefaults;
    return ReadTable(
        Format(u"LANG/%s/PvPBalanceData.ndt", GetLanguageFolder()), nullptr,
        [&]
        {
            // The position of the name is the row, 3 for BATTLEGROUND. Rows with other names are
            // passed over.
            const auto group = std::ranges::find(groups, name);
            if (group != std::end(groups))
                std::ranges::copy(values, rates[size_t(group - groups)].begin());
        },
        name, values);
}
