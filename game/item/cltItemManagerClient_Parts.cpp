// An item explained in blocks, as tooltips and lists lay them out. Worn items: cltItemManagerClient_Equipment.cpp.
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolSkinManager.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "game/item/ItemLines.h"
#include "game/item/StarStoneTexts.h"
#include "game/starstone/StarStoneRecord.h"
#include "game/starstone/cltStarStoneManager.h"

#include <algorithm>

using Block = cltItemManagerClient::TextBlock;

enum : int32_t
{
    kFoodClass = 29,
    kBookClass = 34,
    kPackClass = 44,
    kGestureClass = 47,
    kBuildingClass = 48,
    kArtClass = 58,
    kSkinClass = 69,
};

// A facility runs for a time of its own.
static bool AppendFacility(ItemText& text, const cltItem& item)
{
    // The result tells AppendHead whether the period has been dealt with: false means that the
    // item is no facility with a period, and the item's own period is printed instead.
    const auto& facilities = pclLogic->GetHousingFacilityManager();
    if (!facilities.IsPeriodItem(item))
        return false;
    // A facility that is no longer valid gets one sentence, chosen by whether slotValue[0] is set,
    // and no remaining time.
    if (!facilities.IsPeriodItemValid(item))
        text.Help(item.slotValue[0] ? 5801 : 5802);
    else
    {
        const cltHousingFacilityManager::Remaining left = facilities.GetRemainingTime(item);
        text.Help(5798);
        // Parts that are zero are left out: 1 day, 0 hours and 5 minutes give a line for the days
        // and one for the minutes.
        if (left.days > 0)
            text.Line(488, left.days);
        if (left.hours > 0)
            text.Line(489, left.hours);
        if (left.minutes > 0)
            text.Line(5800, left.minutes);
        text.NewLine();
        text.Help(5805);
        text.Line(5806, item.slotValue[0]);
    }
    text.NewLine();
    return true;
}

// Serves the head, which lists type, rank and value, and the fourth block, which lists the
// options. False means that the unique is no star stone, and stone is then not to be read.
static bool FindStarStone(int32_t unique, StarStoneRecord& stone)
{
    return pclLogic->GetStarStoneManager().GetStarStoneData(unique, stone);
}

// Writes the first block. The lines object must have been built on the same text, since its calls
// and the direct ones here take turns and their order is the order on screen. Open starts a
// section, Switch changes its number midway, and Close has to come before the next Open.
static void AppendHead(ItemText& text, ItemLines& lines, const cltItem& item, const cltItemInfo& info)
{
    const UseCondition& condition = info.GetCondition();
    const ItemClass itemClass = info.GetClass();
    text.Open(2);
    lines.TypeName();
    if (itemClass == ItemClass::Emotion)
        lines.Emotion();
    if (itemClass == ItemClass::Book)
        lines.BookSkills();
    lines.AttackType();
    lines.Classes();
    text.Switch(6);
    lines.WearerFlags();
    text.Switch(10);
    lines.DefaultPeriod();
    if (!AppendFacility(text, item))
        lines.OwnPeriod();
    text.Switch(2);
    // The wording number picks between two texts for the same limit: 1 takes text 1, and other
    // values take text 2.
    if (condition.maxLevel)
        text.Line(condition.maxLevelWording == 1 ? 1 : 2, condition.maxLevel);
    if (info.useValue > 0)
        text.Line(498, info.useValue);
    if (condition.minLevel)
        text.Line(109, condition.minLevel);
    if (itemClass == ItemClass::Emotion && info.GetClassValue(3) > 0)
        text.Line(334, info.GetClassValue(3));

    // The name is looked up just for a condition that names a skill; an empty name drops the line,
    // so no requirement appears without its skill.
    if (const std::u16string skill =
            condition.skill ? pclLogic->GetSkillManager().GetSkillName(condition.skill) : std::u16string();
        !skill.empty())
        text.Line(325, skill, condition.skillLevel);
    // A required item that has no info leaves the pointer null, and the sentence is skipped.
    if (const cltItemInfo* const required = condition.requiredItem ? FindItemInfo({ condition.requiredItem }) : nullptr)
        text.Fill(GetText_ItemHelper(1279), u"itemname", required->GetName(), u"$itemnum", condition.requiredCount);
    lines.SummonGrade();
    lines.UseNotices();

    if (StarStoneRecord stone; FindStarStone(item.unique, stone))
    {
        if (const int32_t type = pclLogic->GetStarStoneManager().GetTypeText(stone.index))
            text.Print(u"%s\n", Format(GetText_ItemHelper(5575), GetText_Item(type)));
        if (stone.rank > 0)
            text.Print(u"%s\n", Format(GetText_ItemHelper(5576), stone.rank));
        if (stone.value > 0)
            text.Print(u"%s\n", Format(GetText_ItemHelper(5577), stone.value));
    }
    text.Close();
    // BoundQuietly suppresses the whole section of flag notices, so that no empty section is
    // opened for it.
    if (item.state != cltItem::BoundQuietly)
    {
        text.Open(8);
        lines.FlagNotices();
        text.Close();
    }
}

// Writes without opening a section, because the caller must first learn whether there is anything
// to show. An Open in here would defeat that test.
static void AppendEffects(ItemText& text, ItemLines& lines, const cltItemInfo& info)
{
    const UseCondition& condition = info.GetCondition();
    lines.Statuses();
    lines.Healing();
    lines.Amounts();
    // The limit is stored in steps of five: a stored 40 is shown as 200.
    if (condition.statSumLimit)
        text.Line(212, condition.statSumLimit * 5);
    if (condition.levelByteLimit)
        text.Line(371, condition.levelByteLimit);
    if (info.rate > 0)
        text.Print(GetText_ToolTip(3), info.rate);
    // Other classes leave the pointer null and end here. For a skin, a negative socket number says
    // nothing, 0 gives text 5623, and 2 gives text 5615 followed by a line with the 2.
    const SolSkin* const skin =
        info.GetClass() == ItemClass::SolSkin ? pclLogic->GetSolSkinInfo().GetSkinInfo(info.skinKind) : nullptr;
    if (!skin || skin->sockets < 0)
        return;
    text.NewLine();
    text.Help(skin->sockets > 0 ? 5615 : 5623);
    if (skin->sockets > 0)
    {
        text.NewLine();
        text.Line(5616, skin->sockets);
    }
}

// Writes the third block as one section. The lines about the class come first and the descriptions
// last, so new notes belong above Description.
static void AppendNotes(ItemText& text, ItemLines& lines, const cltItemInfo& info)
{
    const ItemClass itemClass = info.GetClass();
    const int32_t kind = info.GetKind();
    text.Open(25);
    if (itemClass == ItemClass::Book)
        lines.BookTarget();
    if (itemClass == ItemClass::Art)
        lines.Art();
    if (kind == 1)
        text.Line(6);
    // A food with no rate gets neither text; kind 233 has a wording of its own.
    if (itemClass == ItemClass::Food && info.rate > 0)
        text.Line(kind == 233 ? 4739 : 5);
    else if (itemClass == ItemClass::Building)
        lines.Furnishing();
    lines.SummonedMercenary();
    lines.GuildDungeon();
    if (itemClass == ItemClass::Pack)
        lines.Pack();
    lines.Description();
    lines.HighGradeDescription();
    text.Close();
}

// Fills three blocks for items that are told apart by variant. A separate ItemText is used for
// each block and copied out before the next begins, so sections never run over from one block to
// another. Without item info it returns false before it writes a block.
static bool MakeHouseParts(const cltItem& item, Block& head, Block& values, Block& notes, uint8_t colours)
{
    const cltItemInfo* const info = FindItemInfo(item);
    if (!info)
        return false;
    {
        ItemText text(colours);
        ItemLines lines(item, *info, text);
        text.Open(2);
        lines.TypeName();
        text.Close();
        if (item.state != cltItem::BoundQuietly)
        {
            text.Open(8);
            lines.FlagNotices(false);
            text.Close();
        }
        text.CopyTo(head);
    }
    {
        ItemText text(colours);
        ItemLines lines(item, *info, text);
        // Furniture values lie from class value 10 on: furniture(2) reads class value 12,
        // furniture(6) reads 16.
        const auto furniture = [&](int32_t i) { return info->GetClassValue(10 + i); };
        // Pairs of furniture value and text number, in the order of display; this is why 872
        // stands before 871. A value of zero leaves its line out.
        static constexpr std::pair<int32_t, int32_t> kLines[] = { { 2, 868 }, { 3, 869 }, { 5, 872 }, { 6, 871 } };
        text.Open(31);
        for (const auto& [value, line] : kLines)
            if (furniture(value))
                text.Line(line, furniture(value));
        lines.HouseDurability();
        if (furniture(1))
            text.Line(2979, furniture(1));
        if (furniture(4))
        {
            text.NewLine();
            text.Fill(GetText_ItemHelper(893), u"$invenstandard", furniture(4));
        }
        lines.SkillBonus();
        text.Close();
        text.CopyTo(values);
    }
    ItemText text(colours);
    ItemLines lines(item, *info, text);
    text.Open(32);
    lines.Placement();
    // A bound piece shows the one fixed line in place of its descriptions.
    if (item.state == cltItem::Bound || item.state == cltItem::BoundQuietly)
        text.Line(3366);
    else
    {
        lines.Description();
        lines.HighGradeDescription();
    }
    text.Close();
    text.CopyTo(notes);
    return true;
}

// Chooses one of three layouts and returns false, with the blocks untouched, for a null item, an
// unknown one or one of class None. The settings compare, mark and markValue matter for equipment
// alone. The house layout writes b1 to b3. The general layout writes b1, b3 and b4, writes b2 just
// when there are effects, and does not write b5.
bool cltItemManagerClient::MakeItemExplanationParts(const cltItem* item, TextBlock& b1, TextBlock& b2, TextBlock& b3,
    TextBlock& b4, TextBlock& b5, uint8_t colourMode, bool compare, int32_t mark, int32_t markValue) const
{
    const cltItemInfo* const info = item ? GetItemInfo(*item) : nullptr;
    if (!info || info->GetClass() == ItemClass::None)
        return false;
    // ByVariant is tested before Equipment, so an item whose type has both flags gets the house
    // layout.
    if (HasItemTypeFlag(item->unique, cltItemTypeInfo::ByVariant))
        return MakeHouseParts(*item, b1, b2, b3, colourMode);
    if (HasItemTypeFlag(item->unique, cltItemTypeInfo::Equipment))
        return MakeEquipExplanationParts(*item, { b1, b2, b3, b4, b5 }, colourMode, compare, mark, markValue);

    {
        ItemText text(colourMode);
        ItemLines lines(*item, *info, text);
        AppendHead(text, lines, *item, *info);
        text.CopyTo(b1);
    }
    {
        // Two texts are needed: lines writes into effects, and section 29 is opened in text once
        // effects proves not to be empty. Otherwise an item without effects would get an empty
        // frame.
        ItemText effects(colourMode), text(colourMode);
        ItemLines lines(*item, *info, effects);
        AppendEffects(effects, lines, *info);
        if (!effects.IsEmpty())
        {
            text.Open(29);
            text.Append(effects.Get());
            text.Close();
            text.CopyTo(b2);
        }
    }
    ItemText text(colourMode);
    ItemLines lines(*item, *info, text);
    AppendNotes(text, lines, *info);
    text.CopyTo(b3);

    // The block is emptied first, because the option text is written for star stones alone.
    b4[0] = 0;
    if (StarStoneRecord stone; FindStarStone(item->unique, stone))
        MakeStarStoneOptionText(stone, b4, int32_t(std::size(b4)), true);
    return true;
}
