/*
 * Describes the item data files to the loader: one ItemTable per file, with its columns and the
 * values its rows have in common. A column is a small function that reads one cell into the
 * ItemRow, together with a number that tells it where to put the value or which bit to set. Some
 * columns depend on what others have stored in the same row, so their order matters. Finish
 * functions settle what takes several cells or the stored values together. GetItemTables hands the
 * list out in loading order.
 */
#include "base/ShowMessageBoxF.h"
#include "core/Utf.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfoSet.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/item/ItemTable.h"
#include "game/world/MapTypes.h"

using namespace item_columns;
using Info = cltItemInfo;

// Columns that only one or two tables have.

static constexpr ItemColumn amounts2To4 = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.amounts[2] = row.info.amounts[3] = row.info.amounts[4] = Number(cell); } };
// An unknown or empty word counts as 0, no effect, which is the value FinishHeal tests for.
static constexpr ItemColumn healEffect = { [](ItemRow& row, Cell cell, int32_t)
    {
        row.info.healEffect = cell == u"HEALEFT_NOFIRSTATTACK" ? 1
                              : cell == u"HEALEFT_UNFREEZE"    ? 2
                              : cell == u"HEALEFT_PREMIUM"     ? 3
                                                               : 0;
    } };
// The lambda captures nothing: the index travels as the column's number and comes back as i, so
// one function serves any class value. A cell that says none gives 0 without a search. The cell is
// copied to a string because the search needs a terminated one.
static constexpr ItemColumn Dungeon(int32_t value)
{
    return { [](ItemRow& row, Cell cell, int32_t i)
        { row.info.classValues[i] = IsNone(cell) ? 0 : FindIndunIndexByName(std::u16string(cell).c_str()); },
        value };
}
static constexpr ItemColumn Flag(int32_t value) // 1 when above 0
{
    return { [](ItemRow& row, Cell cell, int32_t i) { row.info.classValues[i] = Number(cell) > 0; }, value };
}
static constexpr ItemColumn Seconds(int32_t value)
{
    // Stores milliseconds: 90 becomes 90000. The product is made in 64 bits and capped, so
    // 3,000,000 seconds give INT32_MAX rather than an overflow. A cell of 0 or less leaves the
    // value as it was.
    return { [](ItemRow& row, Cell cell, int32_t i)
        {
            if (const int32_t seconds = Number(cell); seconds > 0)
                row.info.classValues[i] = int32_t(std::min<int64_t>(int64_t(seconds) * 1000, INT32_MAX));
        },
        value };
}
// Keeps the bare number of the skill, from which ItemLines::BookSkills makes a skill again to find
// its name.
static constexpr ItemColumn SkillValue(int32_t value)
{
    return { [](ItemRow& row, Cell cell, int32_t i) { row.info.classValues[i] = FindSkill(cell).value; }, value };
}
static constexpr ItemColumn handler = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.handlerKind = FindTitleKindByName(cell); } };
static constexpr ItemColumn subKindNumber = To<&Info::subKind>;
// The number selects one flag by its position, so 2 gives MasterOnly; a number outside 0 to 3 sets
// none. The flag is added to those the row already has, so the order of the array must match the
// numbers in the files.
static constexpr ItemColumn levelRule = { [](ItemRow& row, Cell cell, int32_t)
    {
        static constexpr UseFlag flags[] = { UseCondition::MasterLevel, UseCondition::MemberLevel,
            UseCondition::MasterOnly, UseCondition::NotForHeroes };
        if (const int32_t rule = Number(cell); rule >= 0 && rule < 4)
            row.info.condition.flags |= flags[rule];
    } };
static constexpr ItemColumn trueByteB = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.useBytes[1] = IsTrue(cell); } };
// A number of 0 or less does not overwrite what the row already holds.
static constexpr ItemColumn positiveWide = { [](ItemRow& row, Cell cell, int32_t)
    {
        if (Number(cell) > 0)
            row.info.wideValues[2] = Number(cell);
    } };
// Depends on the row's kind, so the kind must be read before this column. For kind 382 a cell
// "1+2+3" gives three kinds; for any other it is read as a single number, which still becomes a
// list of one.
static constexpr ItemColumn summonList = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.summonKinds = row.info.kind == 382 ? ParseNumberList(cell) : std::vector{ Number(cell) }; } };
static constexpr ItemColumn jewelMark = { [](ItemRow& row, Cell cell, int32_t) { row.info.jewelMark = IsTrue(cell); } };
// Trade mode 2 also makes the item Tradeable here; without that flag ItemLines::FlagNotices adds
// its notice against trade. The mode is tested in the row, after SetTradeMode has run.
static constexpr ItemColumn mechTrade = { [](ItemRow& row, Cell cell, int32_t)
    {
        SetTradeMode(row, Number(cell));
        if (row.tradeMode == 2)
            row.info.flags |= Info::Tradeable;
    } };
// Always goes to class value 6, and the name is narrowed because the search takes plain
// characters.
static constexpr ItemColumn mapType = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.classValues[6] = FindMapTypeIndexByName(ToNarrow(cell).c_str()); } };
// One cell serves twice: it sets or leaves the flag, and its opposite becomes the wording of the
// maximum level.
static constexpr ItemColumn useFlag4 = { [](ItemRow& row, Cell cell, int32_t)
    {
        UseBit(UseFlag::NotForHeroes).read(row, cell, int32_t(UseFlag::NotForHeroes));
        row.info.condition.maxLevelWording = !IsTrue(cell);
    } };
static constexpr ItemColumn extra = To<&Info::extraValue>;
static constexpr ItemColumn limit = To<&Info::limitValue>;
static constexpr ItemColumn enchantKind = To<&Info::specialEnchantKind>;
// One cell fills both the enchant kind and the look, so the two are always equal after this
// column.
static constexpr ItemColumn costumeKind = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.specialEnchantKind = row.info.classValues[Info::LookValue] = Number(cell); } };
static constexpr ItemColumn mountLook = Value(Info::LookValue); // the enchant kind stands in a column of its own
static constexpr ItemColumn linkedItem = To<&Info::linkedItem>;
static constexpr ItemColumn enchantGroup = To<&Info::enchantGroup>;
static constexpr ItemColumn trueFlag1000 = { [](ItemRow& row, Cell cell, int32_t)
    {
        if (IsTrue(cell))
            row.info.flags |= Info::Bit12;
    } };
// This column and the next switch the wording on, while useFlag4 writes it either way; if a row
// has several of them, the last one read decides.
static constexpr ItemColumn maxLevelWorded = { [](ItemRow& row, Cell cell, int32_t)
    {
        row.info.condition.maxLevel = Number(cell);
        row.info.condition.maxLevelWording = 1;
    } };
static constexpr ItemColumn useLevelWorded = { [](ItemRow& row, Cell cell, int32_t)
    {
        row.info.condition.minLevel = Number(cell);
        row.info.condition.maxLevelWording = 1;
    } };
static constexpr ItemFlag kPackKinds = Info::Pack8 | Info::Pack17 | Info::Pack21;
// Reads one of three neighbouring marks. Cells 0, 1, 1 set only the second flag, because the third
// finds one of the pack kinds already there. The order of the columns thus decides which mark
// wins.
static constexpr ItemColumn FirstBit(ItemFlag bit) // of the three, the first that is set counts
{
    return { [](ItemRow& row, Cell cell, int32_t value)
        {
            if (Number(cell) && !HasAny(row.info.flags, kPackKinds))
                row.info.flags |= ItemFlag(value);
        },
        int32_t(bit) };
}
// The cell counts the other way round: 0 sets the flag, any other number leaves it alone.
static constexpr ItemColumn zeroFlag = { [](ItemRow& row, Cell cell, int32_t)
    {
        if (Number(cell) == 0)
            row.info.flags |= Info::OpensAlone;
    } };
static constexpr ItemColumn gageSkill = { [](ItemRow& row, Cell cell, int32_t)
    {
        // The word NULL means that the stone has no such skill, and it must leave before the
        // search or it would raise the message below.
        if (cell == u"NULL")
            return;
        // A negative search result is raised to 0, so 0 stands for not found, and the message
        // appears for it. The row is kept all the same, without a skill.
        row.info.gageSkill = std::max(pclLogic->GetBattleGageSkillManager().FindByKey(std::u16string(cell).c_str()), 0);
        if (row.info.gageSkill == 0)
            ShowMessageBoxF(u"cltItemManagerCommon::AddStoneItem", u"BattleGage Skill Data Error, AddStoneItem");
    } };
// Goes into the base item of the record, not into the record itself, and is narrowed to the 16
// bits of that field.
static constexpr ItemColumn variant = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.baseItem.variant = int16_t(Number(cell)); } };
static constexpr ItemColumn repairMark = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.repairMark = Number(cell) != 0; } };
// Replaces the whole skill, so grade, base level and step are reset with it. The HouseSkill
// columns must therefore come after this one, or their values are lost.
static constexpr ItemColumn houseMagic = { [](ItemRow& row, Cell cell, int32_t)
    { row.info.skill = { .magic = FindMagicIndex(std::u16string(cell).c_str()) }; } };
// Part 0 is the grade, 1 the base level and any other number the step per grade; the last two make
// up the level in ItemLines::SkillBonus.
static constexpr ItemColumn HouseSkill(int32_t part)
{
    return { [](ItemRow& row, Cell cell, int32_t i)
        {
            auto& skill = row.info.skill;
            (i == 0 ? skill.grade : i == 1 ? skill.baseLevel : skill.levelStep) = Number(cell);
        },
        part };
}

#include "game/item/ItemTableColumns.inc"

// Adds the flag to whatever conditions the columns have set; FinishRide calls it too, since a
// table has room for one finish function only.
static void ForMasters(ItemRow& row, const Cell*) { row.info.condition.flags |= UseCondition::MasterOnly; }

// A mount's model goes by the same name as its record.
static void FinishRide(ItemRow& row, const Cell* cells)
{
    ForMasters(row, cells);
    // Needs the short text from the row's columns, as that is the name searched for, turned into
    // UTF-8 for the search.
    row.info.secondaryKind = pclLogic->GetKindInfoSet().FindRideIndexByCode(ToUtf8(row.info.shortText).c_str());
}

// The table sets no class for accessories, so it must be in the row by now. Necklaces, rings,
// earrings and bracelets get craft skill 20; the rest get 0, whatever stood there before.
static void FinishAccessory(ItemRow& row, const Cell*)
{
    const ItemClass itemClass = row.info.itemClass;
    const bool isJewellery = itemClass == ItemClass::Necklace || itemClass == ItemClass::Ring ||
                             itemClass == ItemClass::Earring || itemClass == ItemClass::Bracelet;
    row.info.price.craftSkill = isJewellery ? 20 : 0;
}

static void FinishHeal(ItemRow& row, const Cell*)
{
    // Item 2231 gets sound 38 in place of the table's 5, but only while its heal effect is 0.
    if (row.info.GetUnique() == 2231 && row.info.healEffect == 0)
        row.info.soundKind = 38;
}

// Some single items sound unlike their class.
template <int32_t unique, int32_t sound>
static void SoundOf(ItemRow& row, const Cell*)
{
    // The two numbers are template arguments because finish is a plain function pointer with no
    // room for them. SoundOf<12524, 36>, for instance, gives one gem sound 36 while the other rows
    // of its table keep 31.
    if (row.info.GetUnique() == unique)
        row.info.soundKind = sound;
}

// A skin without a class, or for an unknown kind, exists but cannot be worn: the row's other values do not count.
static void FinishSkin(ItemRow& row, const Cell* cells)
{
    if (IsNone(cells[14]))
        return;
    // The result is stored even when nothing was found, so a skinKind below 1 in the record marks
    // a skin without a usable kind.
    row.info.skinKind = pclLogic->GetKindInfoSet().FindKindIndexByWideCode(std::u16string(cells[13]).c_str());
    if (row.info.skinKind < 1)
        return;
    // These cells are read here, by their position in the row, because they count only once the
    // kind is known. If a column of the file moves, its number here and the 13 and 14 above must
    // move with it.
    const std::pair<ItemColumn, size_t> rest[] = { { quality, 7 }, { colour, 8 }, { collection, 10 }, { trade, 11 },
        { Bit(Info::Usable), 12 }, { desc, 17 } };
    for (const auto& [column, cell] : rest)
        column.read(row, cells[cell], column.value);
}

// The trade column comes first because it sets the tradeMode tested next: only a stone with a mode
// below 2 gets its description from cell 6. Every star stone is of kind 370.
static void FinishStarStone(ItemRow& row, const Cell* cells)
{
    row.info.kind = 370;
    trade.read(row, cells[5], 0);
    if (row.tradeMode < 2)
        desc.read(row, cells[6], 0);
}

// Copies three class values to the fields that other items fill from columns of their own. The
// class values keep them too; ItemLines::Description reads others of the same row, 1 to 22 and 26.
static void FinishTalisman(ItemRow& row, const Cell*)
{
    Info& info = row.info;
    info.linkedItem = info.classValues[24];
    info.specialEnchantKind = info.classValues[25];
    info.setId = info.classValues[28];
}

// All three rules, 1 | 2 | 4 = 7: an overlay row starts with cleared flags, a new base item and
// new conditions. Overlays without it, such as those of rides and caps, have rule 0 and change
// only what their columns write.
static constexpr uint8_t kAnew = ItemTable::ClearFlags | ItemTable::NewItem | ItemTable::NewConditions;

// A macro and not a constant, because adjacent literals are joined only when both are literals:
// ITEMS u"Heal.ndt" becomes one path.
#define ITEMS u"Item\\Data\\ItemType"
#define HOUSE u"Item\\Data\\HouseItem\\ItemTypeHouse_"

// A piece of furniture, a decoration … with its craft skill, class and kind.
static constexpr ItemTable House(const char16_t* path, int32_t skill, ItemClass itemClass, int32_t subtype)
{
    // All house tables share columns, sound 28, a yield of 1 and FitsBody. Only the class
    // HouseMyHome is Usable as well; for the others an empty flag is added, which changes nothing.
    // The subtype is the number that ItemLines::Furniture asks for.
    return { .path = path,
        .columns = kHouse,
        .itemClass = itemClass,
        .soundKind = 28,
        .craftSkill = skill,
        .yield = 1,
        .flags = Info::FitsBody | (itemClass == ItemClass::HouseMyHome ? Info::Usable : ItemFlag{}),
        .subtype = subtype,
        .byVariant = true };
}

// The short entries go by position: path, columns, class, sound, craft skill, yield, flags,
// finish. Heal thus has sound 5, craft skill 19 and yield 0. An entry that needs a later field,
// such as an overlay or a section, names its fields instead. Weapons, defence, accessories and
// second weapons leave the class out, so a column must supply it. Several files share one set of
// columns, as Pack and PackCash do, so a change to kPack affects both.
static constexpr ItemTable kTables[] = {
    { .path = ITEMS u"Weapon.ndt",
        .columns = kWeapon,
        .yield = 1,
        .overlayPath = u"LANG/%s/Item/ItemTypeWeapon.ndt",
        .overlayColumns = kWeaponOverlay,
        .overlayRules = kAnew },
    { .path = ITEMS u"Defence.ndt",
        .columns = kDefence,
        .yield = 1,
        .overlayPath = u"LANG/%s/Item/ItemTypeDefence.ndt",
        .overlayColumns = kDefenceOverlay,
        .overlayRules = kAnew },
    { ITEMS u"Heal.ndt", kHeal, ItemClass::Heal, 5, 19, 0, Info::Usable, FinishHeal },
    { ITEMS u"Food.ndt", kFood, ItemClass::Food, 4, 18 },
    { .path = u"Item/Data/ItemTypeRide.ndt",
        .columns = kRide,
        .itemClass = ItemClass::Ride,
        .soundKind = 14,
        .finish = FinishRide,
        .overlayPath = u"LANG/%s/Item/ItemTypeRide.ndt",
        .overlayColumns = kRideOverlay },
    { .path = u"Item/Data/ItemTypeCap.ndt",
        .columns = kCap,
        .itemClass = ItemClass::Cap,
        .soundKind = 16,
        .finish = ForMasters,
        .overlayPath = u"LANG/%s/Item/ItemTypeCap.ndt",
        .overlayColumns = kCapOverlay },
    { .path = u"Item/Data/ItemTypeDress.ndt",
        .columns = kDress,
        .itemClass = ItemClass::Dress,
        .soundKind = 16,
        .flags = Info::FitsBody,
        .finish = ForMasters,
        .overlayPath = u"LANG/%s/Item/ItemTypeDress.ndt",
        .overlayColumns = kCapOverlay },
    { .path = u"Item/Data/ItemTypeDecoration.ndt",
        .columns = kDecoration,
        .itemClass = ItemClass::Decoration,
        .soundKind = 16,
        .finish = ForMasters,
        .overlayPath = u"LANG/%s/Item/ItemTypeDecoration.ndt",
        .overlayColumns = kDecorationOverlay },
    { ITEMS u"Key.ndt", kKey, ItemClass::Key, 34 },
    { ITEMS u"Mineral.ndt", kMineral, ItemClass::Mineral, 29 },
    { ITEMS u"Tree.ndt", kTree, ItemClass::Tree, 30 },
    { ITEMS u"Cloth.ndt", kCloth, ItemClass::Cloth, 3, 32 },
    { ITEMS u"Title.ndt", kTitle, ItemClass::Title, 14 },
    { ITEMS u"Etc.ndt", kEtc, ItemClass::Etc, 14 },
    { ITEMS u"Jem.ndt", kJem, ItemClass::Gem, 31, 0, 0, Info::Usable, SoundOf<12524, 36> },
    { ITEMS u"Crystal.ndt", kCrystal, ItemClass::Crystal, 23, 23 },
    { ITEMS u"Stamp.ndt", kStamp, ItemClass::Stamp, 24 },
    { ITEMS u"Mech.ndt", kMech, ItemClass::Mech, 15, 21 },
    { ITEMS u"Book.ndt", kBook, ItemClass::Book, 24, 31 },
    { ITEMS u"Scroll.ndt", kScroll, ItemClass::Scroll, 24, 25, 0, {}, SoundOf<29220, 37> },
    { ITEMS u"ActiveScroll.ndt", kActiveScroll, ItemClass::ActiveScroll, 24, 33 },
    { ITEMS u"TreasureMap.ndt", kTreasureMap, ItemClass::TreasureMap, 24 },
    { ITEMS u"Pack.ndt", kPack, ItemClass::Pack, 27 },
    { ITEMS u"PackCash.ndt", kPack, ItemClass::Pack, 27, 0, 0, Info::Bit15 },
    { ITEMS u"Stone.ndt", kStone, ItemClass::Stone, 29, 26 },
    { ITEMS u"Kit.ndt", kKit, ItemClass::Kit, 32 },
    { ITEMS u"Quest.ndt", kQuest, ItemClass::Quest, 24, 49, 0, {}, SoundOf<24769, 35> },
    { ITEMS u"Element.ndt", kElement, ItemClass::Element, 31 },
    { ITEMS u"Emotion.ndt", kEmotion, ItemClass::Emotion, 24, 24, 0, Info::Usable },
    { ITEMS u"Building.ndt", kBuilding, ItemClass::Building, 28, 22, 0, Info::NpcBuys },
    { ITEMS u"Soul.ndt", kSoul, ItemClass::Soul, 31, 0, 0, Info::NpcBuys },
    { ITEMS u"Metal.ndt", kMetal, ItemClass::Metal, 14, 28 },
    { ITEMS u"Fish.ndt", kFish, ItemClass::Fish, 14, 29, 0, Info::Bit11 },
    { ITEMS u"Tool.ndt", kMetal, ItemClass::Tool, 14, 30 },
    { ITEMS u"Art.ndt", kArt, ItemClass::Art, 23, 0, 1 },
    { ITEMS u"Special.ndt", kArt, ItemClass::Special, 4, 0, 1 },
    { ITEMS u"Extra.ndt", kExtra, ItemClass::Extra, 24 },
    { ITEMS u"Energy.ndt", kEnergy, ItemClass::Energy, 14 },
    { .path = ITEMS u"Accessories.ndt",
        .columns = kAccessories,
        .soundKind = 16,
        .yield = 1,
        .finish = FinishAccessory,
        .overlayPath = u"LANG/%s/Item/ItemTypeAccessories.ndt",
        .overlayColumns = kAccessoriesOverlay,
        .overlayRules = kAnew },
    { .path = ITEMS u"SecondWeapon.ndt",
        .columns = kSecondWeapon,
        .overlayPath = u"LANG/%s/Item/ItemTypeSecondWeapon.ndt",
        .overlayColumns = kSecondWeaponOverlay,
        .overlayRules = kAnew },
    House(HOUSE u"Bed.ndt", 100, ItemClass::HouseFurniture, 1),
    House(HOUSE u"Chair.ndt", 100, ItemClass::HouseFurniture, 2),
    House(HOUSE u"Storage.ndt", 100, ItemClass::HouseFurniture, 3),
    House(HOUSE u"Lathe.ndt", 100, ItemClass::HouseFurniture, 4),
    House(HOUSE u"Desk.ndt", 100, ItemClass::HouseFurniture, 5),
    House(HOUSE u"Bookcase.ndt", 100, ItemClass::HouseFurniture, 6),
    House(HOUSE u"Sofa.ndt", 100, ItemClass::HouseFurniture, 7),
    House(HOUSE u"Table.ndt", 100, ItemClass::HouseFurniture, 8),
    House(HOUSE u"SupperTable.ndt", 100, ItemClass::HouseFurniture, 9),
    House(HOUSE u"Book.ndt", 101, ItemClass::HouseSofum, 10),
    House(HOUSE u"Curtain.ndt", 101, ItemClass::HouseSofum, 11),
    House(HOUSE u"Doll.ndt", 101, ItemClass::HouseSofum, 12),
    House(HOUSE u"Flowerpot.ndt", 101, ItemClass::HouseSofum, 13),
    House(HOUSE u"Frame.ndt", 101, ItemClass::HouseSofum, 14),
    House(HOUSE u"Lamp.ndt", 101, ItemClass::HouseSofum, 15),
    House(HOUSE u"Stand.ndt", 101, ItemClass::HouseSofum, 16),
    House(HOUSE u"Vase.ndt", 101, ItemClass::HouseSofum, 17),
    House(HOUSE u"Rug.ndt", 101, ItemClass::HouseSofum, 18),
    House(HOUSE u"Art.ndt", 101, ItemClass::HouseSofum, 19),
    House(HOUSE u"Etc.ndt", 101, ItemClass::HouseSofum, 20),
    House(HOUSE u"Wallpaper.ndt", 102, ItemClass::HouseWallpaper, 21),
    House(HOUSE u"Tile.ndt", 102, ItemClass::HouseWallpaper, 22),
    House(HOUSE u"MyHome.ndt", 103, ItemClass::HouseMyHome, 23),
    House(HOUSE u"Tool.ndt", 104, ItemClass::HouseTool, 24),
    { ITEMS u"SolSkin.ndt", kSolSkin, ItemClass::SolSkin, 69, 0, 0, {}, FinishSkin },
    { .path = u"Item/Data/ItemTypeStarStone.ndt",
        .columns = kStarStone,
        .itemClass = ItemClass::StarStone,
        .soundKind = 29,
        .flags = Info::Usable | Info::Collection,
        .finish = FinishStarStone,
        .section = u"DATA" },
    { ITEMS u"Talisman.ndt", kTalisman, ItemClass::Talisman, 72, 0, 0, {}, FinishTalisman },
};

// The span points into a constant array that lives as long as the program, so callers may keep it.
// Moving an entry in kTables changes the loading order.
std::span<const ItemTable> GetItemTables() { return kTables; }
