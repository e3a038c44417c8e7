/*
 * Loads what the battlefield's data files say of objects, products, halls, point costs, upgrades
 * and monster maps, and looks it up by kind, id or position. Each loader binds local variables to
 * the columns of a table, and its lambda turns a row that was read into a record, often dropping
 * one with values out of range. The constructor reads four tables at once; upgrade tables and
 * monster maps are read when first asked for and then kept. Object names go through one index
 * shared by the whole program, which LoadObjectKindIndex has to fill before a BattlefieldData is
 * made, or its objects and products are all dropped.
 */
#include "game/battlefield/BattlefieldData.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindFlag.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltEffectManager.h"

#include <algorithm>
#include <cstring>

// A name's position is its bit number, so a new flag belongs at the end; 32 is the most that fit.
static constexpr std::u16string_view kObjectFlags[] = { u"STONE", u"TREE", u"UNBREAKABLE", u"BUILDING", u"MAIN",
    u"CURE", u"UPGRADE", u"NETTRAP", u"FIRETRAP", u"WATERSTONE", u"MAKE", u"SHIPMAKE", u"SUMMON", u"BUFF",
    u"GUARDTOWER", u"GATE", u"BURN", u"MAGICTOWER" };
// Positions are the kind numbers, both for an upgrade's own kind and for those that it needs
// first.
static constexpr std::u16string_view kUpgradeKinds[] = { u"SUPPLY", u"MOVEDISTANCE_CHAR", u"MOVEDISTANCE_FAC",
    u"MOVEDISTANCE_SHIP", u"ATTACKDISTANCE_CHAR", u"ATTACKDISTANCE_FAC", u"ATTACKDISTANCE_SHIP", u"VIEWDISTANCE_CHAR",
    u"VIEWDISTANCE_FAC", u"VIEWDISTANCE_SHIP", u"ATTACKUP_CHAR", u"ATTACKUP_FAC", u"ATTACKUP_SHIP", u"DEFENCEUP_CHAR",
    u"DEFENCEUP_FAC", u"DEFENCEUP_SHIP" };
static constexpr std::u16string_view kJobs[] = { u"JT_MELEE", u"JT_RANGE", u"JT_MAGIC", u"JT_BOMB" };
static constexpr std::u16string_view kRoomKinds[] = { u"GUILD", u"NATION", u"PERSON", u"RAID", u"ALL", u"ONE",
    u"NORMALBATTLE", u"HOUSINGSOLHUNTER", u"HOUSINGGUILDHUNTER", u"BFTEAMLEAGUE" };

// Gives the position in the list, ignoring letter case, or -1.
static int32_t FindName(std::span<const std::u16string_view> names, std::u16string_view name)
{
    const auto found = std::ranges::find_if(names, [&](std::u16string_view each) { return EqualNoCase(each, name); });
    return found == names.end() ? -1 : int32_t(found - names.begin());
}

// Names are joined by plus signs, and blanks around them do not matter: "TREE + BUILDING" sets
// bits 1 and 3 of the object flags, which makes 10. Unknown names are passed over without spoiling
// the rest.
static uint32_t ParseBits(std::span<const std::u16string_view> names, std::u16string_view list)
{
    uint32_t bits = 0;
    for (const std::u16string_view name : Split(list, u"+"))
        if (const int32_t bit = FindName(names, TrimBlanks(name)); bit >= 0)
            bits |= 1u << bit;
    return bits;
}

uint32_t bf::ParseObjectFlags(std::u16string_view names) { return ParseBits(kObjectFlags, names); }
int32_t bf::FindUpgradeKind(std::u16string_view name) { return FindName(kUpgradeKinds, name); }
int32_t bf::FindRoomKind(std::u16string_view name) { return FindName(kRoomKinds, name); }

struct ObjectKey
{
    int32_t kind;
    std::u16string name;
};
static std::vector<ObjectKey> objectKeys;

// Starts from an empty list, so reading again replaces the index instead of doubling it.
void LoadObjectKindIndex()
{
    char16_t key[64];
    int32_t kind;
    objectKeys.clear();
    ReadSection(
        u"NBattleField\\BF_ObjKindIndex.ndt", nullptr, u"OBJKIND_INDEX",
        [&] {
            objectKeys.push_back({ kind, key });
        },
        key, kind);
}

// Letter case counts here, unlike in the word lists above. Empty, "NULL" and unknown keys all give
// 0, which the loaders below treat as no object.
int32_t FindObjectKindIndex(std::u16string_view key)
{
    if (key.empty() || key == u"NULL")
        return 0;
    const auto found = std::ranges::find(objectKeys, key, &ObjectKey::name);
    return found == objectKeys.end() ? 0 : found->kind;
}

// The text belongs to the index and is valid only until that is loaded anew.
const char16_t* FindObjectKindName(int32_t kind)
{
    const auto found = std::ranges::find(objectKeys, kind, &ObjectKey::kind);
    return found == objectKeys.end() ? nullptr : found->name.c_str();
}

// "NULL" and unknown codes both become 0; a caller that has to tell them apart must look at the
// code itself.
static int32_t FindCharKind(const char* code)
{
    return std::strcmp(code, "NULL") != 0 ? std::max(pclLogic->GetKindInfoSet().FindKindIndexByCode(code), 0) : 0;
}

// Both ends are included. A float that is not a number fails, as every comparison with it is
// false.
template <class T>
static bool IsBetween(T value, T low, T high)
{
    return value >= low && value <= high;
}

// All slots exist from the start, so that a kind can serve as the index; kinds without a row keep
// their default values.
BattlefieldData::BattlefieldData() : objects(kObjectKinds)
{
    LoadObjects();
    LoadProducts();
    LoadHalls();
    LoadUsePoints();
}

// Cells that fit a field are read straight into the one row that is used again for each line; the
// others go through locals and are converted in the lambda. The row is then copied to the slot of
// its kind, so of two lines with the same kind the later one stays.
void BattlefieldData::LoadObjects()
{
    char16_t key[64], attack[260], truth[128], flags[260], sound[260], effect[260];
    int32_t nameText, width, height, yaw, column24;
    BFObjectInfo row;
    const auto take = [&]
    {
        row.kind = FindObjectKindIndex(key);
        // Kind 0 means an unknown key, and its slot has to stay empty, because FindBuiltWith takes
        // a kind above 0 as the sign of a filled one.
        if (!IsBetween(row.kind, 1, kObjectKinds - 1))
            return;
        row.name = HasText(nameText, 26) ? GetText_TBSObject(nameText) : u"WRONG BF OBJNAME";
        row.width = uint8_t(width);
        row.height = uint8_t(height);
        row.attackType = std::max(FindAttackTypeIndex(attack), 0);
        row.column17 = EqualNoCase(std::u16string_view(truth), std::u16string_view(u"TRUE"));
        row.flags = bf::ParseObjectFlags(flags);
        row.selectSound = FindEffectEventId(sound);
        row.effect = FindEffectIndexByScan(effect);
        // An angle outside 0 to 360 becomes 0 rather than being wrapped: 370 gives 0, not 10.
        row.cameraYaw = int16_t(IsBetween(yaw, 0, 360) ? yaw : 0);
        row.column24 = int16_t(std::max(column24, 1));
        row.column26 = std::max(row.column26, 2);
        objects[size_t(row.kind)] = row;
    };
    // The arguments after the lambda stand in the order of the file's columns, so leaving one out
    // would shift all that follow; kSkipCell holds the place of an unused one.
    ReadTable(u"NBattleField/BattleFieldObjectInfo.ndt", nullptr, take, key, kSkipCell, nameText, width, height,
        row.objectKey, attack, row.column7, row.column8, row.column9, row.column10, row.column11, row.column12,
        row.column13, row.column14, row.column15, row.column16, truth, row.column18, row.column19, flags, row.descText,
        row.buildItem, row.column23, column24, sound, row.column26, row.buffRates, row.buffLifeRate, row.column31,
        effect, row.column33, yaw);
}

const BFObjectInfo* BattlefieldData::GetObjectInfo(int32_t kind) const
{
    return kind >= 0 && kind < kObjectKinds ? &objects[size_t(kind)] : nullptr;
}

// Empty slots are passed over, lest their default item match. The position found is the kind
// itself, and 0 means none.
int32_t BattlefieldData::FindBuiltWith(int32_t item) const
{
    const auto found = std::ranges::find_if(
        objects, [item](const BFObjectInfo& info) { return info.kind > 0 && info.buildItem == item; });
    return found == objects.end() ? 0 : int32_t(found - objects.begin());
}

// Rows that fail a check are left out and the rest move up, so a position counts only the accepted
// rows.
void BattlefieldData::LoadProducts()
{
    char16_t key[130], text[12];
    char code[260];
    int32_t mark;
    BFProduct row;
    const auto take = [&]
    {
        row.objectKind = FindObjectKindIndex(key);
        row.charKind = FindCharKind(code);
        row.column2 = std::u16string(text);
        const bool fits = IsBetween(row.objectKind, 1, kObjectKinds - 1) && row.charKind > 0 && mark == 1 &&
                          IsBetween(row.column4, 0, 100) && IsBetween<int64_t>(row.price, 0, 1'000'000'000) &&
                          IsBetween(row.column6, 0, 1'000'000) && IsBetween(row.resourceItem, 0, 50'000) &&
                          IsBetween(row.resourceCost, 0, 50'000) && IsBetween(row.column9, 0, 60'000);
        if (!fits)
            return;
        // A product that needs no resource item costs none, whatever the file says. Only the
        // stored copy is changed.
        products.push_back(row);
        if (row.resourceItem == 0)
            products.back().resourceCost = 0;
    };
    ReadTable(u"NBattleField/BF_ProductObjectInfo.ndt", nullptr, take, key, code, text, mark, row.column4, row.price,
        row.column6, row.resourceItem, row.resourceCost, row.column9);
}

const BFProduct* BattlefieldData::GetProduct(int32_t position) const
{
    return position >= 0 && size_t(position) < products.size() ? &products[size_t(position)] : nullptr;
}

// Keeps every row, so a position here is also the row's place in the file.
void BattlefieldData::LoadHalls()
{
    char16_t room[256];
    int32_t flag;
    BFHallEntry row;
    const auto take = [&]
    {
        const int32_t kind = bf::FindRoomKind(room);
        // An unknown word for the room counts as a raid.
        row.roomKind = kind < 0 ? int32_t(bf::Raid) : kind;
        row.isEnabled = flag > 0;
        halls.push_back(row);
    };
    ReadTable(u"NBattleField/BattleFieldHall.ndt", nullptr, take, row.area, row.areaName, row.id, row.missionName, flag,
        room);
}

const BFHallEntry* BattlefieldData::GetHall(int32_t position) const
{
    return position >= 0 && size_t(position) < halls.size() ? &halls[size_t(position)] : nullptr;
}

// Searches by the hall's id, where GetHall goes by position; of equal ids the first one is found.
const BFHallEntry* BattlefieldData::FindHall(int32_t id) const
{
    const auto found = std::ranges::find(halls, id, &BFHallEntry::id);
    return found == halls.end() ? nullptr : &*found;
}

// The limits keep base and step from being negative, so a cost never falls as the count grows.
void BattlefieldData::LoadUsePoints()
{
    constexpr int32_t kMaxPoints = 9'999'999;
    UsePoints row;
    const auto take = [&]
    {
        if (IsBetween(row.kind, 0, 10'000) && IsBetween(row.base, 0, kMaxPoints) && IsBetween(row.step, 0, kMaxPoints))
            usePoints.push_back(row);
    };
    ReadTable(u"NBattleField/BF_DunUsePointInfo.ndt", nullptr, take, row.kind, kSkipCell, row.base, row.step);
}

// The cost is the base plus one step for each count: base 100, step 50 and count 3 give 250. An
// unknown kind or a negative count returns false and leaves the cost untouched.
bool BattlefieldData::GetUsePointCost(int32_t useKind, int32_t count, int32_t& cost) const
{
    const auto found = std::ranges::find(usePoints, useKind, &UsePoints::kind);
    if (found == usePoints.end() || count < 0)
        return false;
    // Reckoned in 64 bits and then capped, since with the largest base and step a count of 214
    // already exceeds 32 bits.
    cost = int32_t(std::min<int64_t>(found->base + int64_t(count) * found->step, INT32_MAX));
    return true;
}

bool BattlefieldData::HasUsePointKind(int32_t useKind) const
{
    return std::ranges::find(usePoints, useKind, &UsePoints::kind) != usePoints.end();
}

// Reads a table on the first request and answers from the kept copy later. A table that can't be
// read is not remembered, so each further request tries the file again. The span looks into the
// kept copy and owns nothing.
std::span<const BFUpgrade> BattlefieldData::GetUpgradeTable(int32_t number)
{
    if (!IsBetween(number, 0, 0x7FFF))
        return {};
    if (const auto known = upgrades.find(number); known != upgrades.end())
        return known->second;

    char16_t kind[260], objectFlags[260], needs[3][260], targets[260], jobs[260];
    int32_t noPrerequisite, price, column25;
    BFUpgrade row;
    std::vector<BFUpgrade> table;
    const auto take = [&]
    {
        row.kind = bf::FindUpgradeKind(kind);
        row.noPrerequisite = noPrerequisite != 0;
        row.objectFlags = bf::ParseObjectFlags(objectFlags);
        // An unknown word gives -1 here and does not drop the row, whereas the upgrade's own kind
        // has to be known.
        for (size_t i = 0; i < std::size(needs); ++i)
            row.needKinds[i] = bf::FindUpgradeKind(needs[i]);
        row.targetFlags = ParseAtbFlags(targets);
        row.targetJobs = ParseBits(kJobs, jobs);
        row.price = price;
        // One value out of range drops the whole row. Later rows then move up, which changes the
        // positions that GetUpgrade goes by. column25 is checked but not stored.
        const bool fits =
            row.kind >= 0 &&
            std::ranges::all_of(row.needLevels, [](int32_t level) { return IsBetween(level, 0, 5); }) &&
            IsBetween(row.level, 0, 5) &&
            std::ranges::all_of(row.bonusRates, [](float rate) { return IsBetween(rate, -10.0f, 10.0f); }) &&
            IsBetween(row.moveBonus, 0, 100) && IsBetween(row.rangeBonus, 0, 100) &&
            IsBetween(row.sightBonus, 0, 100) && IsBetween(price, 0, 100'000'000) &&
            IsBetween(row.resourceCost, 0, 10'000) && IsBetween(row.column19, 0, 255) &&
            IsBetween(row.nameText, 0, 10'000) && IsBetween(row.column22, 0, 10'000) &&
            IsBetween(row.column23, 0, 10'000) && IsBetween(row.column24, 0, 100) && IsBetween(column25, 0, 10'000);
        if (fits)
            table.push_back(row);
    };
    const bool loaded =
        ReadTable(Format(u"NBattleField/UpGradeData/%d.ndt", number), nullptr, take, kind, noPrerequisite, objectFlags,
            needs[0], row.needLevels[0], needs[1], row.needLevels[1], needs[2], row.needLevels[2], targets, jobs,
            row.level, row.bonusRates, row.moveBonus, row.rangeBonus, row.sightBonus, price, row.resourceCost,
            row.column19, row.column20, row.nameText, row.column22, row.column23, row.column24, column25);
    return loaded ? std::span<const BFUpgrade>(upgrades[number] = std::move(table)) : std::span<const BFUpgrade>();
}

// May read the table first. The upgrade is a position among the accepted rows, not a number from
// the file.
const BFUpgrade* BattlefieldData::GetUpgrade(int32_t number, int32_t upgrade)
{
    const std::span<const BFUpgrade> table = GetUpgradeTable(number);
    return upgrade >= 0 && size_t(upgrade) < table.size() ? &table[size_t(upgrade)] : nullptr;
}

// Reads a map's monsters on the first request and keeps them; null for a number below 1 or a file
// that can't be read, which is tried again next time.
const BFMonsterMap* BattlefieldData::GetMonsterView(int32_t map)
{
    if (map < 1)
        return nullptr;
    if (const auto known = monsterMaps.find(map); known != monsterMaps.end())
        return &known->second;

    char code[260];
    BFMonsterMap view{ .map = map };
    const auto take = [&]
    {
        const int32_t kind = FindCharKind(code);
        // "NULL" is kept as kind 0, while an unknown code, which gives 0 too, is left out.
        // Repeated kinds are stored once: the codes of kinds 7, 7 and "NULL" give 7 and 0.
        const bool isKnown = kind > 0 || std::strcmp(code, "NULL") == 0;
        if (isKnown && std::ranges::find(view.kinds, kind) == view.kinds.end())
            view.kinds.push_back(kind);
    };
    if (!ReadTable(Format(u"NBattleField/MonsterView/%d.ndt", map), nullptr, take, code))
        return nullptr;
    return &(monsterMaps[map] = std::move(view));
}

// Adds the road and place to each listed map. Maps that are read only through GetMonsterView keep
// the defaults for these.
void BattlefieldData::LoadMonsterViewMapList()
{
    int32_t map, road, x, y;
    const auto take = [&]
    {
        // This call also puts the map into monsterMaps. Without the check, the access by index
        // below would add an empty entry for a map that has no file.
        if (!GetMonsterView(map))
            return;
        BFMonsterMap& view = monsterMaps[map];
        view.road = road;
        view.x = x;
        view.y = y;
    };
    ReadTable(u"NBattleField/MonsterView/MapList.ndt", nullptr, take, map, kSkipCell, road, x, y);
}

// Looks only through maps that are already in memory, so LoadMonsterViewMapList has to run first
// for the listed ones to be found. The pointers lead to the kept entries, which still belong to
// this object.
std::vector<const BFMonsterMap*> BattlefieldData::ListMonsterMaps(int32_t kind) const
{
    std::vector<const BFMonsterMap*> maps;
    for (const auto& [map, view] : monsterMaps)
        if (std::ranges::find(view.kinds, kind) != view.kinds.end())
            maps.push_back(&view);
    return maps;
}
