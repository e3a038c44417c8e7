/*
 * Reads the table of playable kinds once, in the constructor, and answers from it afterwards. Each
 * accepted row fills the skills and equipment of its kind; the rows are then sorted into a roster
 * of heroes and one of mercenaries, and the highest value of each stat among them is kept. Stats
 * themselves are worked out from the kind's own data at each call. Two further functions give a
 * kind's default look and a tier's name.
 */
#include "game/league/cltDAVCharInfo.h"

#include "base/NDataLoader.h"
#include "core/Format.h"
#include "game/battle/MagicIndex.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <tuple>

struct cltDAVCharInfo::Row
{
    int32_t kind;
    bool isMercenary;
    WeaponType weapon;
    std::u16string name; // as far as it counts for the order
};

cltDAVCharInfo::cltDAVCharInfo()
{
    constexpr size_t kCode = 1, kType = 3, kFirstMagic = 5, kFirstItem = 20, kStep = 3, kColumns = 64;
    constexpr size_t kNameLength = 32;
    constexpr int32_t kHero = 0, kMercenary = 1;
    NDataLoader table;
    // Without the file or its heading the rosters stay empty, and the getters for skills and
    // equipment answer null.
    if (!table.LoadFile(u"CharInfo/DAV_CharInfo.ndt") || !table.FindLine(u"<DAV_CharInfo>"))
        return;
    std::u16string_view cells[kColumns];
    const auto number = [&](size_t column) { return ParseInt(std::u16string(cells[column])); };
    std::vector<Row> rows;
    while (table.ReadRow(cells))
    {
        // The cells are views, which need not end in a null character, so each is copied into a
        // string before it is passed as a C string.
        const int32_t kind = KindIndexHash::FindIndex(std::u16string(cells[kCode]).c_str());
        const cltKindInfo* const info = FindKindInfo(kind);
        if (!info || !info->HasDavMark())
            continue;
        // This happens before the type is checked, so a marked kind has skills and equipment even
        // when it enters no roster. A second row for the same kind overwrites the first.
        SkillSet& set = skills[kind];
        // Magic i takes column 5 + 3 * i and its level the next one: the second magic is in column
        // 8, its level in 9. Items follow the same step from column 20.
        for (size_t i = 0; i < set.magics.size(); i++)
        {
            set.magics[i] = FindMagicIndex(std::u16string(cells[kFirstMagic + kStep * i]).c_str());
            set.levels[i] = int16_t(number(kFirstMagic + kStep * i + 1));
        }
        Equipment& worn = equipment[kind];
        worn.kind = kind;
        for (size_t i = 0; i < worn.items.size(); i++)
        {
            worn.items[i] = number(kFirstItem + kStep * i);
            worn.marks[i] = uint8_t(number(kFirstItem + kStep * i + 1));
        }
        const int32_t type = number(kType);
        const std::u16string name = std::u16string(FindKindName(kind)).substr(0, kNameLength);
        // Heroes get a default weapon type, so that among them the name alone decides the order.
        if (!name.empty() && (type == kHero || type == kMercenary))
            rows.push_back(
                { kind, type == kMercenary, type == kMercenary ? info->GetWeaponType() : WeaponType(), name });
    }
    // Reversing works only because the sort after it is stable: heroes Kim, Lee and another Kim
    // become the later Kim, the first Kim, then Lee.
    std::ranges::reverse(rows); // of two with one name the later comes first
    std::ranges::stable_sort(rows, {}, [](const Row& row) { return std::tie(row.isMercenary, row.weapon, row.name); });
    for (const Row& row : rows)
    {
        // The check for repeats looks at one roster only, so a kind listed under both types
        // appears in both.
        auto& roster = row.isMercenary ? mercenaries : heroes;
        if (std::ranges::count(roster, row.kind) > 0)
            continue; // nobody can be chosen twice
        roster.push_back(row.kind);
        // Maxima are taken over both rosters together, and kinds outside them do not count.
        const auto stats = GetStats(row.kind);
        for (size_t i = 0; i < maxima.size(); i++)
            maxima[i] = std::max(maxima[i], stats[i]);
    }
}

const cltDAVCharInfo::SkillSet* cltDAVCharInfo::GetSkillSet(int32_t kind) const
{
    const auto found = skills.find(kind);
    return found == skills.end() ? nullptr : &found->second;
}

const cltDAVCharInfo::Equipment* cltDAVCharInfo::GetEquipment(int32_t kind) const
{
    const auto found = equipment.find(kind);
    return found == equipment.end() ? nullptr : &found->second;
}

// An unknown kind gives all zeros. The order of the result differs from the enum: wits come
// second, before dexterity.
std::array<int32_t, cltDAVCharInfo::kStats> cltDAVCharInfo::GetStats(int32_t kind)
{
    enum Stat : int32_t
    {
        kStrength,
        kDexterity,
        kVitality,
        kWits,
    };
    constexpr double defenceOfWits = 0.0005;
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info)
        return {};
    const int32_t wits = info->GetStat(kWits);
    // Wits add to magic defence by their square, and the sum is cut to a whole number: 150 wits
    // and a column value of 20 give 11.25 + 20, so 31.
    return { info->GetStat(kStrength), wits, info->GetStat(kDexterity), info->GetStat(kVitality),
        info->GetColumn(cltKindInfo::AC),
        int32_t(wits * wits * defenceOfWits + info->GetColumn(cltKindInfo::MagicDef)) };
}

// Two kinds have values of their own; the rest share the last set.
std::array<int16_t, 5> cltDAVCharInfo::GetDefaultLook(int32_t kind)
{
    if (kind == KindIndexHash::FindIndex(u"KIND_LOAKESTROWHIP"))
        return { 0, 6, 0, 3, 100 };
    if (kind == KindIndexHash::FindIndex(u"KIND_LOASUPERHEROFBOW"))
        return { 6, 7, 0, 4, 100 };
    return { 0, 0, 0, 2, 100 };
}

// --- Tiers -----------------------------------------------------------------------------------------------------------

const char16_t* GetDAVTierName(int32_t tier)
{
    constexpr int32_t kHighest = 6459, kNone = 6496;
    // Text numbers fall as the tier rises: tier 0 reads 6459 and tier 3 reads 6456. Tiers below 0
    // or above kDAVNoTier give an empty text, not null.
    return tier == kDAVNoTier               ? GetText_Interface(kNone)
           : tier >= 0 && tier < kDAVNoTier ? GetText_Interface(kHighest - tier)
                                            : u"";
}
