/*
 * Loads the tables of attack types, weapon types, equipment types, escape rates and hero buffs,
 * and answers questions about them by index or key. LoadAttackTypeIndexes has to run before the
 * manager is made, because the constructor looks up attack type keys in the two index tables. Each
 * reader fills local variables row by row and stores them in a record owned by its slot. The
 * getters return pointers into these records, or null or 0 when there is nothing to return.
 */
#include "game/battle/cltAttackTypeInfoManager.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/battle/cltBulletManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/common/AttackWords.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltNameIndexTable.h"

#include <algorithm>

// Kept outside the manager, since the key lookups below are free functions that work without one.
static cltNameIndexTable attackTypeIndex, bfAttackTypeIndex;

void LoadAttackTypeIndexes()
{
    attackTypeIndex.LoadSection(u"CharInfo\\AttackTypeIndex.ndt", u"ATTACKTYPE_INDEX");
    bfAttackTypeIndex.LoadSection(u"CharInfo\\BF_AttackTypeIndex.ndt", u"BFATTACKTYPE_INDEX");
}

int32_t FindAttackTypeIndex(const char16_t* key) { return key ? attackTypeIndex.FindIndex(key) : -1; }

int32_t FindBFAttackTypeIndex(const char16_t* key) { return key ? bfAttackTypeIndex.FindIndex(key) : -1; }

// The weapon types must come before the hero buffs and both attack type tables, whose rows name a
// weapon by key and find it through FindWpnTypeIndex.
cltAttackTypeInfoManager::cltAttackTypeInfoManager()
{
    SetEscapeRate();
    SetWpnType();
    SetHeroBuff(true);
    SetHeroBuff(false);
    SetEquipType();
    SetAttackType();
    SetBFAttackType();
}

cltAttackTypeInfoManager::~cltAttackTypeInfoManager() = default;

// Null for an index outside the slots as well as for a slot without a record, so callers need a
// single test.
template <class Slots>
static auto* Get(const Slots& slots, int32_t index)
{
    return index >= 0 && size_t(index) < slots.size() ? slots[size_t(index)].get() : nullptr;
}

// Makes the record of a slot. Null, with a box, when there is one already; null for an index outside.
template <class Slots>
static auto* Take(Slots& slots, int32_t index, std::u16string_view caption, std::u16string_view format)
{
    using Record = typename Slots::value_type::element_type;
    if (index < 0 || size_t(index) >= slots.size())
        return static_cast<Record*>(nullptr);
    auto& slot = slots[size_t(index)];
    // The first row for an index wins; a repeated one is reported and its data dropped.
    if (slot)
    {
        ShowMessageBoxF(caption, format, index);
        return static_cast<Record*>(nullptr);
    }
    slot = std::make_unique<Record>();
    return slot.get();
}

// --- Side tables -----------------------------------------------------------------------------------------------------

bool cltAttackTypeInfoManager::SetEscapeRate()
{
    // ReadTable fills these before it calls `row`, in the order they are passed, which must be the
    // order of the columns. The other readers work the same way.
    int32_t index, rate;
    char16_t key[32], text[32];
    const auto row = [&]
    {
        if (EscapeRateInfo* const info = Take(escapeRates, index, u"x3Vdssd", u"desqa:%d"))
        {
            CopyText(info->key, std::size(info->key), key);
            CopyText(info->text, std::size(info->text), text);
            info->rate = rate;
        }
    };
    return ReadTable(
        u"CharInfo\\EscapeRate.ndt", "cltAttackTypeInfoManager::SetEscapeRate", row, index, key, rate, text);
}

bool cltAttackTypeInfoManager::SetWpnType()
{
    int32_t index, text;
    char16_t key[32], name[32];
    const auto row = [&]
    {
        if (WpnTypeInfo* const info = Take(weaponTypes, index, u"Vdssd", u"desqa:%d"))
        {
            CopyText(info->key, std::size(info->key), key);
            // The name comes from the game's texts if there is one under that number, otherwise
            // from the table itself.
            CopyText(info->name, std::size(info->name), HasText(text, 9) ? GetText_AttackType(text) : name);
            info->text = text;
        }
    };
    return ReadTable(
        LanguagePath(u"CharInfo/WpnType.ndt"), "cltAttackTypeInfoManager::SetWpnType", row, index, key, name, text);
}

// Reads one of two tables into heroBuffs[pvp], so index 1 holds the buffs for PVP and index 0 the
// others.
bool cltAttackTypeInfoManager::SetHeroBuff(bool pvp)
{
    char16_t key[128];
    int32_t values[11];
    const auto row = [&]
    {
        // The key is searched among the loaded weapon types; a row with an unknown weapon is
        // skipped without a message.
        const WeaponType weapon = FindWpnTypeIndex(key);
        if (weapon == WeaponType::None)
            return;
        // The index is not checked: heroBuffs needs a slot for each index that weaponTypes can
        // have.
        auto& info = heroBuffs[pvp][size_t(weapon)];
        // Unlike Take, a later row for the same weapon replaces the earlier one and frees its
        // record.
        info = std::make_unique<HeroBuffInfo>();
        info->weaponType = weapon;
        std::ranges::copy(values, info->values);
    };
    return ReadTable(LanguagePath(pvp ? u"HeroBuff_PVP.ndt" : u"HeroBuff.ndt"),
        { "cltAttackTypeInfoManager::SetHeroBuff", "LoadFail HeroBuff.ndt" }, row, key, values);
}

bool cltAttackTypeInfoManager::SetEquipType()
{
    int32_t index;
    char16_t texts[4][32];
    const auto row = [&]
    {
        // The first of the four texts serves as the key in FindEquipTypeIndex.
        if (EquipTypeInfo* const info = Take(equipTypes, index, u"Vdsset", u"desqet:%d"))
            for (size_t i = 0; i < std::size(texts); i++)
                CopyText(info->texts[i], std::size(info->texts[i]), texts[i]);
    };
    return ReadTable(u"CharInfo/EquipType.ndt", "cltAttackTypeInfoManager::SetEquipType", row, index, texts);
}

// --- Attack types ----------------------------------------------------------------------------------------------------

struct AttackWord
{
    std::u16string_view name;
    int32_t value;
};

// Range words and the class stored for them in AttackTypeInfo.
static constexpr AttackWord kRanges[] = { { u"AT_RANGE_MELEE", AttackTypeInfo::Melee },
    { u"AT_RANGE_RANGE", AttackTypeInfo::Ranged }, { u"AT_RANGE_BOMB", AttackTypeInfo::Bomb },
    { u"AT_RANGE_MAGIC", AttackTypeInfo::Magic } };
static constexpr AttackWord kReaches[] = { { u"AT_REACH_0", 0 }, { u"AT_REACH_1", 1 }, { u"AT_REACH_2", 2 } };

// An unknown word is reported and gives 0. For reaches that equals AT_REACH_0, so the box is the
// one sign of the mistake.
template <size_t N>
static int32_t FindWord(
    const AttackWord (&words)[N], const char16_t* name, std::u16string_view caption, std::u16string_view format)
{
    const auto found = std::ranges::find(words, std::u16string_view(name), &AttackWord::name);
    if (found != std::end(words))
        return found->value;
    ShowMessageBoxF(caption, format, name);
    return 0;
}

// The grid and weapon cells are kept as text so that a message can quote them, while the caller
// looks up their numbers.
struct AttackCells // what both tables of attack types have
{
    char16_t key[128], bullet[64], range[64], grid[64], weapon[64];
};

// Each check only reports: the record is made with what is right.
template <class Info>
static void FillAttackType(Info& info, int32_t index, const AttackCells& cells, int32_t grid, WeaponType weapon)
{
    info.index = index;
    info.rangeClass = FindWord(kRanges, cells.range, u"Vd3fdf", u"dsefdf:%s");
    info.weaponType = weapon;
    // The weapon is stored even when it is None; the box only tells that the key was not found.
    if (weapon == WeaponType::None)
        ShowMessageBoxF(u"F2efdds", u"Few:%s", cells.weapon);
    info.grid = grid;
    if (grid < 1)
        ShowMessageBoxF(u"Fdwf3dsf", u"fds3ff:%s", cells.grid);
    // NULL means an attack without a bullet: the field keeps its initial value and no message
    // appears.
    if (std::u16string_view(cells.bullet) == u"NULL")
        return;
    info.bullet = FindBulletKind(cells.bullet);
    if (info.bullet < 1)
        ShowMessageBoxF(u"Fdsf3fdfd", u"FSdfsd:%s", cells.bullet);
}

bool cltAttackTypeInfoManager::SetAttackType()
{
    AttackCells cells;
    char16_t reach[64];
    const auto row = [&]
    {
        const int32_t index = FindAttackTypeIndex(cells.key);
        // Index 0 is refused along with unknown keys, so slot 0 of this table stays empty and 0
        // can stand for no attack type.
        if (index <= 0)
            return ShowMessageBoxF(u"Fd3ff", u"Fdf:%s", cells.key);
        AttackTypeInfo* const info = Take(attackTypes, index, u"attackType", u"D983:%d");
        // Take returns null for a repeated index, which it has reported, and for one outside the
        // slots, which it has not.
        if (!info)
            return;
        // Attack types and battlefield attack types differ in their grid words, so the grid is
        // looked up here and passed in as a number.
        FillAttackType(*info, index, cells, FindAttackGrid(cells.grid), FindWpnTypeIndex(cells.weapon));
        info->reach = FindWord(kReaches, reach, u"Vd3fsdf", u"Fsd3df:%s");
    };
    return ReadTable(u"CharInfo\\AttackType.ndt", { "SetAttackType()", "cltAttackTypeInfoManager::SetAttackType" }, row,
        cells.key, cells.bullet, cells.range, reach, cells.grid, cells.weapon);
}

// Runs like SetAttackType, but with the battlefield's own index and grid words, and with a number
// in place of the reach.
bool cltAttackTypeInfoManager::SetBFAttackType()
{
    AttackCells cells;
    int32_t value;
    const auto row = [&]
    {
        const int32_t index = FindBFAttackTypeIndex(cells.key);
        if (index <= 0)
            return ShowMessageBoxF(u"BF_AttackType Error", u"AttackType Error :%s", cells.key);
        BFAttackTypeInfo* const info = Take(bfAttackTypes, index, u"Add_BFAttackType", u"D983:%d");
        if (!info)
            return;
        FillAttackType(*info, index, cells, FindBFAttackGrid(cells.grid), FindWpnTypeIndex(cells.weapon));
        // Copied after FillAttackType, which is what sets grid.
        info->grid2 = info->grid;
        info->value = value;
    };
    return ReadTable(u"CharInfo\\BF_AttackType.ndt",
        { "SetBFAttackType()", "cltAttackTypeInfoManager::SetBFAttackType" }, row, cells.key, cells.bullet, cells.range,
        cells.grid, value, cells.weapon);
}

// --- Questions -------------------------------------------------------------------------------------------------------

const AttackTypeInfo* cltAttackTypeInfoManager::GetAttackTypeInfo(int32_t index) const
{
    return Get(attackTypes, index);
}

const BFAttackTypeInfo* cltAttackTypeInfoManager::GetBFAttackTypeInfo(int32_t index) const
{
    return Get(bfAttackTypes, index);
}

// 0 stands for an unknown attack type.
int32_t cltAttackTypeInfoManager::GetAttackRange(int32_t index) const
{
    const AttackTypeInfo* const info = GetAttackTypeInfo(index);
    return info ? info->rangeClass : 0;
}

int32_t cltAttackTypeInfoManager::GetBFAttackRange(int32_t index) const
{
    const BFAttackTypeInfo* const info = GetBFAttackTypeInfo(index);
    return info ? info->rangeClass : 0;
}

int32_t cltAttackTypeInfoManager::GetAttackBullet(int32_t index) const
{
    // Index 0 means no attack type, so it gives no bullet without a look at the slots.
    const AttackTypeInfo* const info = index > 0 ? GetAttackTypeInfo(index) : nullptr;
    return info ? info->bullet : 0;
}

// Goes through the slots in order and returns the index of the first record with that key. A null
// key, "NULL" and an unknown key give 0, so a match in slot 0 looks the same as none. keyOf must
// return a pointer into the record, not into a copy.
template <class Slots, class KeyOf>
static int32_t FindKey(const Slots& slots, const char16_t* key, KeyOf keyOf)
{
    if (key && std::u16string_view(key) != u"NULL")
        for (size_t index = 0; index < slots.size(); index++)
            if (slots[index] && std::u16string_view(keyOf(*slots[index])) == key)
                return int32_t(index);
    return 0;
}

WeaponType cltAttackTypeInfoManager::FindWpnTypeIndex(const char16_t* key) const
{
    // The 0 that FindKey returns for an unknown key becomes a WeaponType here; callers compare it
    // with WeaponType::None.
    return WeaponType(FindKey(weaponTypes, key, [](const WpnTypeInfo& info) { return info.key; }));
}

int32_t cltAttackTypeInfoManager::FindEscapeRateIndex(const char16_t* key) const
{
    return FindKey(escapeRates, key, [](const EscapeRateInfo& info) { return info.key; });
}

int32_t cltAttackTypeInfoManager::FindEquipTypeIndex(const char16_t* key) const
{
    return FindKey(equipTypes, key, [](const EquipTypeInfo& info) { return info.texts[0]; });
}

// The name belongs to the manager's record; callers must not keep it longer than the manager
// lives.
const char16_t* cltAttackTypeInfoManager::GetWpnTypeName(WeaponType weaponType) const
{
    const WpnTypeInfo* const info = Get(weaponTypes, int32_t(weaponType));
    return info ? info->name : nullptr;
}

const char16_t* cltAttackTypeInfoManager::GetKindWpnTypeName(int32_t kind) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info)
        return nullptr;
    // These kinds are named after a special weapon instead of the type in their kind info, so they
    // are tested before the general case.
    if (IsSuperHeroBowKind(kind))
        return GetWpnTypeName(FindWpnTypeIndex(u"WPNTYPE_SHBOW"));
    if (IsKestroSwordKind(kind))
        return GetWpnTypeName(FindWpnTypeIndex(u"WPNTYPE_DBLSWD"));
    if (IsKestroStaffKind(kind))
        return GetWpnTypeName(FindWpnTypeIndex(u"WPNTYPE_LTNSTF"));
    return GetWpnTypeName(info->GetWeaponType());
}

const char16_t* cltAttackTypeInfoManager::GetEquipTypeText(int32_t equipType, int32_t text) const
{
    const EquipTypeInfo* const info = Get(equipTypes, equipType);
    // The bounds match the four texts that SetEquipType reads.
    return info && text >= 0 && text < 4 ? info->texts[text] : nullptr;
}

// Finds the buff for a character kind and weapon. Kinds of the four families use the buff of their
// family's weapon, and weaponType counts just for the others. It indexes the slots unchecked, so
// it must be a proper weapon type.
const HeroBuffInfo* cltAttackTypeInfoManager::FindHeroBuff(bool pvp, WeaponType weaponType, int32_t kind) const
{
    static constexpr struct
    {
        bool (*isOf)(int32_t kind);
        WeaponType weapon;
    } kFamilies[] = { { IsKestroSwordKind, WeaponType::TwoSwords }, { IsKestroStaffKind, WeaponType::StormStaff },
        { IsKestroWhipKind, WeaponType::Whip }, { IsSuperHeroBowKind, WeaponType::HeroBow } };
    const auto& buffs = heroBuffs[pvp];
    bool isOfFamily = false;
    for (const auto& family : kFamilies)
        if (family.isOf(kind))
        {
            // A kind may belong to more than one family; the first one in the list that has a buff
            // decides.
            if (const auto& buff = buffs[size_t(family.weapon)])
                return buff.get();
            isOfFamily = true;
        }
    // A family kind whose weapon has no row gets null, even if there is a buff for weaponType: a
    // whip kind without a Whip row does not fall back on it.
    return isOfFamily ? nullptr : buffs[size_t(weaponType)].get();
}
