// The columns that the item tables are made of. Each says what its cell becomes in the item's record; the tables are
// lists of them (ItemTables_*.cpp).
#pragma once

#include "base/TableCells.h"
#include "game/item/ItemKeywords.h"
#include "game/item/cltItemManagerCommon.h"

using Cell = std::u16string_view; // of the loaded text: ends at a tab or line end

// Turns the text cells of an item table into fields of an item record. A table is a list of
// ItemColumn values, and each cell goes to its column's read function together with this row and
// the column's own number. Most columns write straight to info; what has to be seen together with
// other cells, such as the dictionary parts, waits in the row. Some columns build on what an
// earlier one wrote, so their order in a table matters. The row holds references, so the manager
// and the record must outlive it.
struct ItemRow
{
    cltItemManagerCommon& manager;
    cltItemInfo& info;
    bool overlay = false; // the edition's own values for an item that is there
    bool skipped = false; // another edition's row, or one that ends early
    int32_t tradeMode = 0;
    int32_t dictionarySlot = -1;
    uint32_t dictionaryLow = 0, dictionaryHigh = 0;
    // The numbers of the NoGrade cells read so far, kept so that each such cell can judge the four
    // together.
    int32_t noGrade[4] = {};
};

struct ItemColumn
{
    // A plain function pointer, so the lambdas below cannot capture anything. Whatever sets two
    // columns of one sort apart, an index or a flag, travels in value and comes back as the third
    // argument.
    void (*read)(ItemRow& row, Cell cell, int32_t value) = nullptr;
    int32_t value = 0;
};

namespace item_columns
{
    inline int64_t Wide(Cell cell)
    {
        // The cursor gets only a pointer, not a length, and stops at the tab or line end behind
        // the cell. The cell must therefore be a view into the loaded text, not a piece cut out of
        // it. An empty cell is answered here, before its pointer is used.
        return cell.empty() ? 0 : int64_t(CellCursor<false>{ cell.data() }.TakeInteger());
    }
    // Keeps the low 32 bits; a number that may be larger has to be read with Wide.
    inline int32_t Number(Cell cell) { return int32_t(Wide(cell)); }
    // Case counts, here and in IsNone: "True" and "1" are not true.
    inline bool IsTrue(Cell cell) { return cell == u"TRUE"; }
    inline bool IsNone(Cell cell) { return cell.empty() || cell == u"NULL"; }

    SkillId FindSkill(Cell code);
    int32_t FindCraftSkill(Cell name);
    void SetName(ItemRow& row, int32_t text);
    void SetTradeMode(ItemRow& row, int32_t mode);
    void SetSkill(ItemRow& row, Cell code);
    void SetNation(ItemRow& row, Cell nation);
    void SetItemClass(ItemRow& row, Cell code);
    void SetWearer(ItemRow& row, int32_t wearer);
    void SetKindMark(ItemRow& row, int32_t mark);
    void SetSell(ItemRow& row, int32_t sell);
    void SetAttackType(ItemRow& row, Cell name);
    void SetRace(ItemRow& row, Cell name);
    void SetStatusList(ItemRow& row, Cell names);
    void SetEffect(ItemRow& row, Cell name);
    void AddClass(ItemRow& row, Cell name);

    // A whole number into a member; one into an array of them.
    template <auto member>
    constexpr ItemColumn To = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.*member = std::remove_reference_t<decltype(row.info.*member)>(Number(cell)); } };
    // The index is not checked against the array, so the table that names the column answers for
    // it.
    template <auto member>
    constexpr ItemColumn At(int32_t index)
    {
        return { [](ItemRow& row, Cell cell, int32_t i) { (row.info.*member)[i] = Number(cell); }, index };
    }
    // Unlike Bit, which takes any number but 0, a negative number counts as unset here: -1 gives
    // 0.
    template <auto member>
    constexpr ItemColumn Mark(int32_t index = 0) // 1 when above 0
    {
        return { [](ItemRow& row, Cell cell, int32_t i) { (row.info.*member)[i] = Number(cell) > 0; }, index };
    }

    // Its read stays null, so whoever walks the columns has to test for that before calling it.
    constexpr ItemColumn skip;
    constexpr ItemColumn unique = { [](ItemRow& row, Cell cell, int32_t)
        {
            // An overlay row changes an item that is already there, so its base item is not set
            // anew.
            if (!row.overlay)
                row.info.baseItem.SetNew(Number(cell));
        } };
    constexpr ItemColumn nameId = { [](ItemRow& row, Cell cell, int32_t) { SetName(row, Number(cell)); } };
    constexpr ItemColumn nation = { [](ItemRow& row, Cell cell, int32_t) { SetNation(row, cell); } };
    constexpr ItemColumn itemClass = { [](ItemRow& row, Cell cell, int32_t) { SetItemClass(row, cell); } };
    // At most the first 31 characters are taken; a longer text is cut without notice.
    constexpr ItemColumn shortText = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.shortText = cell.substr(0, 31); } };
    constexpr ItemColumn iconFile = To<&cltItemInfo::iconFile>;
    constexpr ItemColumn iconIndex = To<&cltItemInfo::iconIndex>;
    // An unknown name gives 0, the same as NORMAL.
    constexpr ItemColumn quality = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.quality = uint8_t(FindQualityByName(cell)); } };
    constexpr ItemColumn map = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.map = uint8_t(FindMapByCode(ToNarrow(cell))); } };
    // An unknown name gives 5, one past the last grade kind, so it stays apart from D, which is 0.
    constexpr ItemColumn gradeKind = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.gradeKind = uint8_t(FindGradeKindByName(cell)); } };
    constexpr ItemColumn optionType = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.optionType = Number(cell) != 0; } };
    // The item's number goes along because a text that is no known kind name is entered as a key
    // with that number. The unique column therefore has to come before this one.
    constexpr ItemColumn kind = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.kind = ParseUseKind(cell, row.info.GetUnique()); } };
    constexpr ItemColumn subKind = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.subKind = FindProductKitByName(cell); } };

    // A zero cell leaves the flags as they are, so on an overlay row this can add a flag but not
    // take one away. SetOrClear is the one for columns where 0 must count too.
    constexpr ItemColumn Bit(ItemFlag bits)
    {
        return { [](ItemRow& row, Cell cell, int32_t value)
            {
                if (Number(cell))
                    row.info.flags |= ItemFlag(value);
            },
            int32_t(bits) };
    }
    constexpr ItemColumn SetOrClear(ItemFlag bits)
    {
        return { [](ItemRow& row, Cell cell, int32_t value) { row.info.SetFlag(ItemFlag(value), Number(cell) != 0); },
            int32_t(bits) };
    }
    // One cell sets both flags: an item for the collection is also marked craftable.
    constexpr ItemColumn collection = Bit(cltItemInfo::Collection | cltItemInfo::Craftable);
    constexpr ItemColumn trade = { [](ItemRow& row, Cell cell, int32_t) { SetTradeMode(row, Number(cell)); } };
    constexpr ItemColumn sell = { [](ItemRow& row, Cell cell, int32_t) { SetSell(row, Number(cell)); } };
    // The three dictionary columns fill only the row and leave the item's record alone. The low
    // and high parts are 32 bits each, and a slot of -1 means that no slot was read.
    constexpr ItemColumn dictLow = { [](ItemRow& row, Cell cell, int32_t)
        { row.dictionaryLow = uint32_t(Number(cell)); } };
    constexpr ItemColumn dictSlot = { [](ItemRow& row, Cell cell, int32_t) { row.dictionarySlot = Number(cell); } };
    constexpr ItemColumn dictHigh = { [](ItemRow& row, Cell cell, int32_t)
        { row.dictionaryHigh = uint32_t(Number(cell)); } };

    constexpr ItemColumn classes = { [](ItemRow& row, Cell cell, int32_t) { row.info.ParseClassMask(cell); } };
    constexpr ItemColumn className = { [](ItemRow& row, Cell cell, int32_t) { AddClass(row, cell); } };
    constexpr ItemColumn Ev(int32_t value) { return At<&cltItemInfo::equipValues>(value); }
    // Counts from equip::Critical, so Rv(2) is the equip value two places behind it.
    constexpr ItemColumn Rv(int32_t value) { return Ev(equip::Critical + value); }
    constexpr ItemColumn Value(int32_t value) { return At<&cltItemInfo::classValues>(value); } // see cltItemInfo.h

    constexpr ItemColumn skill = { [](ItemRow& row, Cell cell, int32_t) { SetSkill(row, cell); } };
    constexpr ItemColumn SkillPart(int32_t part) // 0 grade, 1 base level, 2 level step; only with a skill
    {
        return { [](ItemRow& row, Cell cell, int32_t part)
            {
                // The part is written only while skill.magic is set; otherwise the cell is
                // dropped. The skill column has to come before its parts, or they are lost.
                cltItemInfo::Skill& skill = row.info.skill;
                if (skill.magic)
                    (part == 0 ? skill.grade : part == 1 ? skill.baseLevel : skill.levelStep) = Number(cell);
            },
            part };
    }
    constexpr ItemColumn skillGrade = SkillPart(0), skillBase = SkillPart(1), skillStep = SkillPart(2);

    // Read with Wide, since a price can pass what 32 bits hold: 3000000000 would come out negative
    // through Number.
    constexpr ItemColumn price = { [](ItemRow& row, Cell cell, int32_t) { row.info.price.price = Wide(cell); } };
    constexpr ItemColumn craftLevel = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.price.craftLevel = int16_t(Number(cell)); } };
    constexpr ItemColumn craftLast = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.price.craftLast = Number(cell); } };
    constexpr ItemColumn craftSkill = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.price.craftSkill = int16_t(Number(cell)); } };
    constexpr ItemColumn craftSkillName = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.price.craftSkill = int16_t(FindCraftSkill(cell)); } };

    constexpr ItemColumn useLevel = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.minLevel = Number(cell); } };
    constexpr ItemColumn maxLevel = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.maxLevel = Number(cell); } };
    constexpr ItemColumn wording = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.maxLevelWording = Number(cell) > 0; } };
    constexpr ItemColumn statLimit = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.statSumLimit = Number(cell); } };
    constexpr ItemColumn byteLimit = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.levelByteLimit = Number(cell); } };
    // The flag is only ever added: another text, an empty cell included, leaves it as it was.
    constexpr ItemColumn UseBit(UseFlag flag) // the text "TRUE" sets it
    {
        return { [](ItemRow& row, Cell cell, int32_t value)
            {
                if (IsTrue(cell))
                    row.info.condition.flags |= UseFlag(value);
            },
            int32_t(flag) };
    }
    constexpr ItemColumn wearer = { [](ItemRow& row, Cell cell, int32_t) { SetWearer(row, Number(cell)); } };
    // The skill is looked up by its code, while the level it needs comes from a column of its own,
    // requiredLevel.
    constexpr ItemColumn requiredSkill = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.skill = FindSkill(cell); } };
    constexpr ItemColumn requiredLevel = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.skillLevel = Number(cell); } };
    constexpr ItemColumn requiredItem = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.requiredItem = Number(cell); } };
    constexpr ItemColumn requiredCount = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.requiredCount = Number(cell); } };
    constexpr ItemColumn useByte = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.useByte = uint8_t(Number(cell)); } };
    constexpr ItemColumn useSwitch = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.useSwitch = Number(cell) != 0; } };
    constexpr ItemColumn race = { [](ItemRow& row, Cell cell, int32_t) { SetRace(row, cell); } };
    constexpr ItemColumn sex = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.condition.sex = FindSexByName(cell); } };

    constexpr ItemColumn rule = To<&cltItemInfo::ruleNumber>;
    // A new item starts whole, so one cell gives both the present and the greatest durability.
    // Both are 16 bits wide, which limits the cell to 32767.
    constexpr ItemColumn durability = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.baseItem.durability = row.info.baseItem.maxDurability = int16_t(Number(cell)); } };
    // The cell counts days and the record hours: 7 becomes 168.
    constexpr ItemColumn period = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.defaultPeriod = Number(cell) * 24; } };
    // Converts days as period does, and also marks the item as timed when the result is above 0.
    // With 0 a flag set earlier stays.
    constexpr ItemColumn timedPeriod = { [](ItemRow& row, Cell cell, int32_t)
        {
            row.info.defaultPeriod = Number(cell) * 24;
            if (row.info.defaultPeriod > 0)
                row.info.flags |= cltItemInfo::Timed;
        } };
    // Adds to the period instead of replacing it, so it belongs behind a column of days: 7 days
    // and then 12 hours give 180. In the other order the days would overwrite the hours.
    constexpr ItemColumn hours = { [](ItemRow& row, Cell cell, int32_t) { row.info.defaultPeriod += Number(cell); } };
    // For tables that give the whole period in hours; it replaces what was there.
    constexpr ItemColumn periodHours = To<&cltItemInfo::defaultPeriod>;
    constexpr ItemColumn shown = { [](ItemRow& row, Cell cell, int32_t) { row.info.periodShown = Number(cell) > 0; } };
    constexpr ItemColumn yield = To<&cltItemInfo::yield>;
    constexpr ItemColumn material = { [](ItemRow& row, Cell cell, int32_t) { row.info.materialText = cell; } };
    constexpr ItemColumn colour = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.nameColour = FindChatColorByName(cell); } };
    // The list is cleared before it is read, so an empty cell leaves no option values, also on an
    // overlay row.
    constexpr ItemColumn options = { [](ItemRow& row, Cell cell, int32_t)
        { ParseAbilityList(cell, row.info.optionValues); } };
    constexpr ItemColumn desc = At<&cltItemInfo::helpTexts>(0);
    constexpr ItemColumn desc16 = At<&cltItemInfo::helpTexts>(1);
    constexpr ItemColumn attackType = { [](ItemRow& row, Cell cell, int32_t) { SetAttackType(row, cell); } };
    constexpr ItemColumn kindMark = { [](ItemRow& row, Cell cell, int32_t) { SetKindMark(row, Number(cell)); } };
    // Both long texts are cut to their first 259 characters.
    constexpr ItemColumn longText1 = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.longTexts[0] = cell.substr(0, 259); } };
    constexpr ItemColumn longText2 = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.longTexts[1] = cell.substr(0, 259); } };
    // One cell serves twice: its low byte becomes the state of the base item, and the whole number
    // goes on to SetSell.
    constexpr ItemColumn state = { [](ItemRow& row, Cell cell, int32_t)
        {
            row.info.baseItem.state = uint8_t(Number(cell));
            SetSell(row, Number(cell));
        } };

    constexpr ItemColumn effect = { [](ItemRow& row, Cell cell, int32_t) { SetEffect(row, cell); } };
    constexpr ItemColumn effectValue = To<&cltItemInfo::effectValue>;
    constexpr ItemColumn statusList = { [](ItemRow& row, Cell cell, int32_t) { SetStatusList(row, cell); } };
    constexpr ItemColumn useValue = To<&cltItemInfo::useValue>;
    // Only the upper end is held: 250 becomes 100, while a negative number passes unchanged.
    constexpr ItemColumn rate = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.rate = std::min(Number(cell), 100); } };
    constexpr ItemColumn UseMark(int32_t mark) { return Mark<&cltItemInfo::useMarks>(mark); }
    constexpr ItemColumn Amount(int32_t amount) { return At<&cltItemInfo::amounts>(amount); }
    // These go through Mark, so the bytes hold 0 or 1 and not the number in the cell.
    constexpr ItemColumn useByteA = Mark<&cltItemInfo::useBytes>(0), useByteB = Mark<&cltItemInfo::useBytes>(1),
                         useByteC = Mark<&cltItemInfo::useBytes>(2), useByteD = Mark<&cltItemInfo::useBytes>(3);
    constexpr ItemColumn WideValue(int32_t index)
    {
        return { [](ItemRow& row, Cell cell, int32_t i) { row.info.wideValues[i] = Wide(cell); }, index };
    }
    // The whole of summonKinds is replaced, so no earlier kind stays beside the new one.
    constexpr ItemColumn summonKind = { [](ItemRow& row, Cell cell, int32_t)
        { row.info.summonKinds = { Number(cell) }; } };
    constexpr ItemColumn NoGrade(int32_t index) // any of the first three, and the fourth
    {
        return { [](ItemRow& row, Cell cell, int32_t i)
            {
                row.noGrade[i] = Number(cell);
                row.info.noGradeValues[i] = row.noGrade[i];
                // Worked out again after each of the four cells, so their order does not matter.
                // Cells 0, 2, 0, 1 give true; 0, 2, 0, 0 give false, as the fourth is missing.
                row.info.noGrade = (row.noGrade[0] || row.noGrade[1] || row.noGrade[2]) && row.noGrade[3];
            },
            index };
    }
}
