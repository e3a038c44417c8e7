/*
 * Fills the item manager from the item tables. Each table row becomes an item: defaults from the
 * table's description come first, then one function per column writes its cell into the item
 * through an ItemRow, and the finished item is handed to the manager. A table may have an overlay
 * for the language, which alters items that already exist, so it is read right after its table.
 * Single-item changes for the edition come last and override both. Column functions share the
 * ItemRow, and some need an earlier column to have run.
 */
#include "base/ReadTable.h"
#include "base/Strings.h"
#include "core/Case.h"
#include "core/Format.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/StatusFlags.h"
#include "game/char/cltSkillManager.h"
#include "game/common/AttackWords.h"
#include "game/common/ClassTypes.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/ItemTable.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/world/cltEffectManager.h"

// The cell buffer is indexed by column, so no column list may be longer than this.
static constexpr size_t kMaxCells = 56;

namespace item_columns
{
    SkillId FindSkill(Cell code)
    {
        return !IsNone(code) ? pclLogic->GetSkillManager().FindSkillIndexByCode(std::u16string(code).c_str())
                             : SkillId();
    }

    int32_t FindCraftSkill(Cell name)
    {
        return !IsNone(name) ? pclLogic->GetSkillManager().ParseMakeSkillKind(std::u16string(name).c_str()) : 0;
    }

    // Names are cut to 63 characters.
    void SetName(ItemRow& row, int32_t text) { row.info.name = std::u16string_view(GetText_Item(text)).substr(0, 63); }

    // Replaces the class given by the table. The trade, wearer and kind mark columns look at the
    // class, so they have to come after this one.
    void SetItemClass(ItemRow& row, Cell code)
    {
        row.info.itemClass = row.manager.GetItemTypeIndexByCode(code);
        row.info.price.craftSkill = int16_t(FindCraftSkill(u"MAKESKILL_" + std::u16string(code)));
    }

    void SetTradeMode(ItemRow& row, int32_t mode)
    {
        constexpr ItemFlag trade = cltItemInfo::Tradeable | cltItemInfo::Auction;
        constexpr ItemFlag exchange = cltItemInfo::CashExchange;
        row.tradeMode = mode;
        // Other modes leave the flags as they are, though the number is still kept for SetSell.
        // Mode 0 clears trade and exchange, 1 sets trade, 2 exchange, 3 both.
        if (mode < 0 || mode > 3)
            return;
        row.info.SetFlag(trade, mode == 1 || mode == 3);
        row.info.SetFlag(exchange, mode >= 2);
        // One exchangeable item marks its whole class, and no later row takes that mark back.
        if (auto* const type = mode >= 2 ? row.manager.GetItemType(row.info.itemClass) : nullptr)
            type->SetFlag(cltItemTypeInfo::CashExchange);
    }

    // Needs the trade mode to be read first: with sell 1 an explicit mode of 1 or more wins and
    // nothing changes here. Sell 2 opens trade whatever the mode said, and all other values, 6
    // included, remove both bindings.
    void SetSell(ItemRow& row, int32_t sell)
    {
        constexpr ItemFlag trade = cltItemInfo::Tradeable | cltItemInfo::Auction;
        constexpr ItemFlag bound = cltItemInfo::BoundByGrade | cltItemInfo::BoundWhenMade;
        if (sell == 6 && !row.overlay)
            row.info.flags |= cltItemInfo::Bit26;
        if (sell == 1)
        {
            if (row.tradeMode < 1)
                row.info.flags |= cltItemInfo::BoundByGrade | trade;
        }
        else if (sell == 2)
            row.info.flags |= cltItemInfo::BoundWhenMade | trade;
        else
            row.info.flags &= ~bound;
    }

    void SetSkill(ItemRow& row, Cell code)
    {
        // The text -1 is kept as magic -1 with value 100, whereas an unknown code becomes 0 and
        // leaves the skill empty.
        const int32_t magic =
            code == u"-1"   ? -1
            : !IsNone(code) ? std::max(pclLogic->GetSkillManager().FindMagicByCode(std::u16string(code).c_str()), 0)
                            : 0;
        row.info.skill = {};
        if (magic)
            row.info.skill = { .magic = magic, .value = 100 };
    }

    // The first row for the own edition wins over all others of the item; rows for other editions are passed over.
    void SetNation(ItemRow& row, Cell nation)
    {
        // 0 stands for a row for all editions, 1 for the own edition, 2 for another. With rows
        // ALL, own, ALL the second replaces the mark of the first and the third is skipped. The
        // item's number must already be read, as the mark is kept under it.
        int32_t mark = 0;
        if (!nation.empty() && nation != u"ALL")
            mark = EqualNoCase(nation.substr(0, 31), GetLanguageFolder()) ? 1 : 2;
        int32_t& known = row.manager.GetRegistrationMark(row.info.GetUnique());
        if (mark == 2 || known == 1)
            row.skipped = true;
        else
            known = mark;
    }

    void SetWearer(ItemRow& row, int32_t wearer)
    {
        static constexpr UseFlag flags[] = { UseCondition::MasterOnly, UseCondition::NotForHeroes,
            UseCondition::SpecialKindsOnly, UseCondition::PlainKindsOnly };
        const bool isJewellery = row.info.itemClass == ItemClass::Earring || row.info.itemClass == ItemClass::Bracelet;
        // Jewellery is closed to heroes by default, even for wearer 0, 1 or 2; only 3 and 4 choose
        // their own flag.
        if (isJewellery && wearer != 3 && wearer != 4)
            row.info.condition.flags |= UseCondition::NotForHeroes;
        else if (wearer >= 1 && wearer <= 4)
            row.info.condition.flags |= flags[wearer - 1];
    }

    void SetKindMark(ItemRow& row, int32_t mark)
    {
        const ItemClass itemClass = row.info.itemClass;
        const bool isBodyArmour = itemClass >= ItemClass::Armor && itemClass <= ItemClass::Boots;
        // Body armour fits the body whatever the mark is, but a helmet or cap only with a mark
        // other than 0. A negative mark covers the whole head, and so does 2 on a cap.
        const bool coversHead = mark != 0 && (itemClass == ItemClass::Helmet || itemClass == ItemClass::Cap);
        if (isBodyArmour || coversHead)
            row.info.flags |= cltItemInfo::FitsBody;
        if (coversHead && mark < 0)
            row.info.flags |= cltItemInfo::WholeHead;
        if (itemClass == ItemClass::Cap && mark == 2)
            row.info.flags |= cltItemInfo::WholeHead | cltItemInfo::BowHeroHead;
    }

    void SetAttackType(ItemRow& row, Cell name)
    {
        const int32_t type = !IsNone(name) ? FindAttackTypeIndex(std::u16string(name).c_str()) : 0;
        // In an overlay a missing or unknown name is stored as -1, so that it differs from the 0
        // of a plain row.
        row.info.equipValues[equip::AttackType] = type > 0 ? type : row.overlay ? -1 : 0;
    }

    void SetRace(ItemRow& row, Cell name)
    {
        const std::u16string key(name);
        AttackClass& wanted = row.info.condition.attackClass;
        wanted = IsNone(name) ? AttackClass::None : FindAttackClass(key.c_str());
        if (wanted == AttackClass::None && !IsNone(name)) // some editions write sorts of creatures: their numbers count
            wanted = AttackClass(std::max(int32_t(FindSynType(key.c_str())), 0));
    }

    void SetStatusList(ItemRow& row, Cell names)
    {
        // Flags are added to those already set, so an overlay can widen the list but not shorten
        // it.
        for (const Cell name : Split(names, u"+"))
            row.info.statusMask |= FindStatusFlags(std::u16string(TrimBlanks(name)).c_str());
    }

    void SetEffect(ItemRow& row, Cell name)
    {
        row.info.effect = IsNone(name) ? -1 : GetEffectIndex(std::u16string(name).c_str());
    }

    void AddClass(ItemRow& row, Cell name)
    {
        int32_t mask = -1;
        // Once an item is open to any class, further class names are passed over.
        if (!IsNone(name) && !HasAny(row.info.flags, cltItemInfo::AnyClass))
            row.info.AddClassBits(cltClassTypeIndexHashWrap::GetClassMask(std::u16string(name).c_str(), &mask), mask);
    }
}

static void ReadColumns(ItemRow& row, std::span<const ItemColumn> columns, const Cell* cells)
{
    // A column may mark the row as skipped, and the ones after it are then not run, so what they
    // would change outside the item stays untouched. A column without a function still uses up its
    // cell.
    for (size_t i = 0; i < columns.size() && !row.skipped; i++)
        if (columns[i].read)
            columns[i].read(row, cells[i], columns[i].value);
}

// A table that is missing is no fault: the game goes on without its items.
template <class Row>
static void ReadItemRows(const std::u16string& path, const char16_t* section, Row row, Cell (&cells)[kMaxCells])
{
    if (section)
        ReadSection(path, nullptr, section, row, cells);
    else
        ReadTable(path, nullptr, row, cells);
}

static void LoadItems(cltItemManagerCommon& manager, const ItemTable& table)
{
    Cell cells[kMaxCells];
    const auto readRow = [&]
    {
        // A fresh item for each row, so nothing carries over from the row before. The table's
        // defaults are set ahead of the columns, which may overwrite them.
        cltItemInfo info;
        info.itemClass = table.itemClass;
        info.subtype = table.subtype;
        info.yield = table.yield;
        info.price.craftSkill = int16_t(table.craftSkill);
        info.flags |= table.flags;
        info.soundKind = table.soundKind;
        std::fill_n(info.useMarks + 2, 4, uint8_t(1)); // unless a column forbids it
        ItemRow row{ manager, info };
        ReadColumns(row, table.columns, cells);
        if (row.skipped)
            return;
        // Waits until the columns are done, because the class that decides the sound may come from
        // one of them.
        if (info.soundKind < 0)
            info.soundKind = FindMappedValue(info.itemClass);
        if (table.finish)
            table.finish(row, cells);
        // Class and number are copied out before the item is moved into the manager; after that
        // the local item must not be read.
        const ItemClass itemClass = info.itemClass;
        const int32_t unique = info.GetUnique();
        const int32_t slot = manager.AddItem(std::move(info), table.byVariant, row.dictionarySlot);
        // Only an item that was really added goes into the dictionary. The high half is widened
        // before the shift: high 1 and low 5 give 4294967301.
        if (slot > 0 && row.dictionarySlot >= 0)
            manager.GetItemInfoAt(slot)->dictionarySlot = manager.RegisterDictionaryItem(
                itemClass, unique, int64_t(uint64_t(row.dictionaryHigh) << 32 | row.dictionaryLow), row.dictionarySlot);
    };
    ReadItemRows(table.path, table.section, readRow, cells);
}

static void LoadOverlay(cltItemManagerCommon& manager, const ItemTable& table)
{
    Cell cells[kMaxCells];
    const auto readRow = [&]
    {
        // Overlays change items in place and cannot create any; a row for an unknown number is
        // passed over.
        cltItemInfo* const info = manager.GetItemInfo({ item_columns::Number(cells[0]) });
        if (!info)
            return;
        // The resets must come before the table flags and the columns, or they would wipe what
        // this row sets.
        if (table.overlayRules & ItemTable::ClearFlags)
            info->flags = {};
        if (table.overlayRules & ItemTable::NewItem)
            info->baseItem.SetNew(info->GetUnique());
        if (table.overlayRules & ItemTable::NewConditions)
            info->condition = UseCondition();
        info->flags |= table.flags;
        ItemRow row{ manager, *info, true };
        ReadColumns(row, table.overlayColumns, cells);
        if (row.dictionarySlot >= 0)
            info->dictionarySlot = manager.RegisterDictionaryItem(table.itemClass, info->GetUnique(),
                int64_t(uint64_t(row.dictionaryHigh) << 32 | row.dictionaryLow), row.dictionarySlot);
    };
    ReadItemRows(Format(table.overlayPath, GetLanguageFolder()), nullptr, readRow, cells);
}

static void LoadHousingBuffs(const cltItemManagerCommon& manager)
{
    int32_t unique, variant, value;
    int32_t pairs[6];
    const auto readRow = [&]
    {
        cltItemInfo* const info = manager.GetItemInfo({ unique, variant });
        if (!info)
            return;
        for (int32_t i = 0; i < 3; i++)
        {
            const int32_t kind = pairs[2 * i], amount = pairs[2 * i + 1];
            // Amounts of kind 1 are divided by 60 with the rest dropped, so 150 is stored as 2.
            info->houseBuffs[i] = cltItemInfo::KindValue{ kind, kind == 1 ? amount / 60 : amount };
        }
        info->houseBuffValue = value;
    };
    ReadTable(
        u"Item\\Data\\HouseItem\\HousingBuffItem.ndt", nullptr, readRow, unique, variant, value, kSkipCell, pairs);
}

// What this edition changes in single items.
static bool LoadNationInfo(cltItemManagerCommon& manager)
{
    int32_t unique, collection, craft, trade, bit10, variant, bit8000000;
    int64_t price;
    const auto readRow = [&]
    {
        cltItemInfo* const info = manager.GetItemInfo({ unique });
        // An item with a variant of 1 or more takes only the row for that variant; an item without
        // one takes any row.
        if (!info || (info->GetVariant() >= 1 && info->GetVariant() != variant))
            return;
        const std::pair<int32_t, ItemFlag> bits[] = { { collection, cltItemInfo::Collection },
            { craft, cltItemInfo::Craftable }, { bit10, cltItemInfo::NpcBuys },
            { bit8000000, cltItemInfo::NoticeLine } };
        // A negative cell means no change, 0 clears the flag and anything else sets it. The price
        // below follows the same idea, so a price of 0 is a real value.
        for (const auto& [cell, bit] : bits)
            if (cell >= 0)
                info->SetFlag(bit, cell != 0);
        if (trade >= 0 && trade <= 3)
        {
            info->SetFlag(cltItemInfo::Tradeable | cltItemInfo::Auction, trade == 1 || trade == 3);
            info->SetFlag(cltItemInfo::CashExchange, trade >= 2);
        }
        if (price >= 0)
            info->price.price = price;
    };
    return ReadTable(Format(u"LANG/%s/Item/ItemNationInfo.ndt", GetLanguageFolder()), nullptr, readRow, unique,
        kSkipCell, collection, craft, trade, bit10, price, variant, bit8000000);
}

void cltItemManagerCommon::LoadItemTables()
{
    for (const ItemTable& table : GetItemTables())
    {
        LoadItems(*this, table);
        if (table.overlayPath)
            LoadOverlay(*this, table);
        // The buffs are written into existing items, so this waits until the house item tables up
        // to this one are loaded.
        if (table.subtype == 24) // the last house items
            LoadHousingBuffs(*this);
    }
    if (LoadNationInfo(*this))
        CheckDictionaryOverlaps();
    // The marks have to last across all tables, as an item may turn up in several. Left in place,
    // they would make a second load skip every item that has a row for the own edition.
    registrationMarks.clear();
}
