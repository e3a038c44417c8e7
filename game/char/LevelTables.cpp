/*
 * Keeps the experience tables that the server sends, and the life art tables and lightning bonuses
 * that are read from files, and answers lookups in them. The experience tables lie one behind the
 * other in expA, 200 rows each; they arrive all at once through SetLevelUpTable or one per call
 * through SetLevelUpTablePart, and belong to the connection. Before anything has arrived or been
 * loaded, lookups find zeros.
 */
#include "game/char/LevelTables.h"

#include "base/ReadTable.h"
#include "core/Lifetime.h"
#include "game/char/KindIndexHash.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <string>

static constexpr int32_t kLevels = 200;

struct ExpRow
{
    int64_t exp;
    int64_t other;
};

static std::array<ExpRow, kExpTables * kLevels + 1> expA; // one more: the last level has a next row
static Lives ofConnection{ LivesFor::Connection, expA };  // each server tells its own

int64_t GetLevelUpExp(int32_t table, int32_t level)
{
    constexpr int32_t capped = 100, shortTable = 6, shortEnd = 100;
    level = std::max(level, 1);
    const int32_t maxLevel = pclLogic->GetMaxLevel();
    if (table == capped)
        table = 0;
    // Table 6 ends at level 100, the others at the level cap. The last test holds even if the cap
    // is above 200, and keeps the index inside expA: table 8 at level 200 is 8 * 200 + 200 = 1800,
    // the extra row.
    if (table < 0 || table >= kExpTables || level > (table == shortTable ? shortEnd : maxLevel) || level > kLevels)
        return 0;
    return expA[size_t(table * kLevels + level)].exp;
}

int32_t GetLevelFromExp(int32_t table, int64_t exp)
{
    if (table < 0 || table >= kExpTables)
        return 0;
    // Looks for the first row that needs more than exp. With rows 0, 100, 300 and exp 150, row 2
    // is the first above it: an ordinary table answers 1, the row before, while table 6 answers 2,
    // the row itself. Experience beyond the last row gives 0, not the highest level.
    for (int32_t i = table == 6 ? 1 : 0; i < kLevels; i++)
        if (exp < expA[size_t(table * kLevels + i + (table == 6 ? 0 : 1))].exp)
            return i;
    return 0;
}

int64_t GetExpOfRow(int32_t table, int32_t index)
{
    if (table < 0 || table >= kExpTables || index < 0 || index >= kLevels)
        return 0;
    // Index 0 is the second row of the table, so table 1 with index 4 reads row 205.
    return expA[size_t(table * kLevels + index + 1)].exp;
}

static bool Fill(auto& table, size_t first, size_t count, std::span<const std::byte> bytes)
{
    const size_t size = count * sizeof table[0];
    // Short data changes nothing, and bytes beyond the size are ignored. The rows are copied as
    // they are, so the message must have the layout of ExpRow, two 64-bit numbers.
    if (bytes.size() < size)
        return false;
    std::memcpy(&table[first], bytes.data(), size);
    return true;
}

bool SetLevelUpTable(std::span<const std::byte> bytes) { return Fill(expA, 0, kExpTables * kLevels, bytes); }

bool SetLevelUpTablePart(std::span<const std::byte> bytes)
{
    // A table counts as empty while its first row has exp 0, so the parts have to come in table
    // order. When all nine are filled the data is refused.
    for (size_t table = 0; table < kExpTables; table++)
        if (expA[table * kLevels].exp == 0)
            return Fill(expA, table * kLevels, kLevels, bytes);
    return false;
}

// Life arts

static std::array<std::array<LifeArtRow, kLevels>, 5> lifeArts;
static std::array<LifeArtLimit, 5> lifeArtLimits;

bool LoadLifeArtTables()
{
    constexpr auto path = u"LevelUpTable/LevelUpLifeArt.ndt";
    lifeArts = {};
    lifeArtLimits = {};
    LifeArtLimit limit;
    size_t row = 0;
    const bool loaded = ReadSection(
        path, nullptr, u"Limit",
        [&]
        {
            lifeArtLimits[row++] = limit;
            // Answers false after the fifth row, which keeps a longer section from writing past
            // the array.
            return row < lifeArtLimits.size();
        },
        limit.first, limit.second);

    int32_t level;
    int64_t values[10];
    row = 0;
    return loaded && ReadSection(
                         path, nullptr, u"Data",
                         [&]
                         {
                             // One row serves all five arts, with two values each: the art at
                             // place 2, which callers know as table 3, takes values[4] and
                             // values[5].
                             for (size_t table = 0; table < lifeArts.size(); table++)
                                 lifeArts[table][row] = { level, values[2 * table], values[2 * table + 1] };
                             return ++row < kLevels;
                         },
                         level, values);
}

const LifeArtRow* GetLifeArtRow(int32_t table, int32_t index)
{
    return table >= 1 && table <= 5 && index >= 0 && index < kLevels ? &lifeArts[size_t(table - 1)][size_t(index)]
                                                                     : nullptr;
}

int64_t GetLifeArtExp(int32_t art, int32_t level)
{
    // The rows need not be sorted by level. The loop ends when GetLifeArtRow gives null, after the
    // last row or at once for an art outside 1..5.
    for (int32_t index = 0; const LifeArtRow* const row = GetLifeArtRow(art, index); index++)
        if (row->level == level)
            return row->value1;
    return 0;
}

// The lightning's bonus for the kind that it suits

static LightningBonus lightning[2]; // ordinary members, special types

bool LoadBonusLightningAdvent()
{
    LightningBonus bonus;
    size_t row = 0;
    return ReadAnyTable(
        u"CharInfo\\BonusLightningAdvent.ndt", { "LoadBonusLightningAdvent", "LoadFail BonusLightningAdvent()" },
        [&]
        {
            lightning[row++] = bonus;
            return row < 2;
        },
        bonus.value1, bonus.value2, bonus.attack, bonus.defence, bonus.magicDefence, bonus.activePower);
}

// The bool is the index: false reads the first row of the file, true the second.
const LightningBonus& GetLightningBonus(bool specialType) { return lightning[specialType]; }

bool IsHelperKind(int32_t kind)
{
    static constexpr const char16_t* keys[] = { u"KIND_HELPER1", u"KIND_HELPER2", u"KIND_HELPER3", u"KIND_HELPER4",
        u"KIND_HELPER5", u"KIND_HELPER6", u"KIND_HELPER7", u"KIND_HELPER8", u"KIND_HELPER9", u"KIND_HELPER10",
        u"KIND_AUTOBUGLEARMY", u"KIND_AUTOWERDANDI", u"KIND_AUTOVALKYRIE", u"KIND_AUTOFIGHTER", u"KIND_AUTOHWARANG",
        u"KIND_AUTOSEALBEE", u"KIND_AUTOPIRATE", u"KIND_AUTOJEONWOOCHI", u"KIND_AUTOCARMILLA", u"KIND_AUTOGIGAS" };
    // The lower bound is needed because an unknown key gives -1, which would otherwise equal a
    // kind of -1. Up to 20 keys are looked up on each call, unlike the family tests, which read a
    // stored mask.
    return kind >= 1 && kind <= 8000 &&
           std::ranges::any_of(keys, [&](const char16_t* key) { return KindIndexHash::FindIndex(key) == kind; });
}
