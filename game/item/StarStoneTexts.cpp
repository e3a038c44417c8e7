/*
 * Turns the bonuses of star stones into numbers and into text. MakeSocketText walks an item's
 * sockets, fetches the record of each stone and has MakeStarStoneOptionText write its options,
 * which in turn adds what percentages amount to on that item. ApplyStarStoneBonus uses the same
 * manager to raise a base value, scaled by the balance value of a group.
 */
#include "game/item/StarStoneTexts.h"

#include "core/Format.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/char/Lookups.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "game/item/cltItemInfo.h"
#include "game/starstone/StarStoneRecord.h"
#include "game/starstone/cltStarStoneManager.h"

#include <algorithm>

static const cltStarStoneManager& Stones() { return pclLogic->GetStarStoneManager(); }

int32_t GetStarStoneOptionAmount(const cltItem& item, int32_t kind)
{
    return !item.IsEmpty() && !item.IsBroken() ? Stones().SumSocketBonus(&item, kind) : 0;
}

int32_t GetStarStoneOptionTextId(int32_t kind)
{
    // Of the item helper's texts, by the bonus.
    static constexpr int32_t texts[] = { 0, 5592, 5604, 5584, 5599, 5585, 5600, 5586, 5601, 5587, 5602, 5588, 5589,
        5590, 5591, 5593, 5594, 5595, 5596, 5597, 5603, 5605, 5606, 5607, 5608, 5609 };
    return kind >= 0 && kind < int32_t(std::size(texts)) ? texts[kind] : 0;
}

static std::u16string Signed(int32_t amount) { return Format(amount > 0 ? u"+%d" : u"%d", amount); }

// The percentage is taken of a copy with its slots cleared, so that the stones' own bonuses don't
// enter the base.
static std::u16string DescribePercentage(const cltItem& item, int32_t kind, int32_t percent)
{
    constexpr int32_t damage = 20;
    constexpr struct
    {
        int32_t kind, value;
    } bases[] = { { 2, equip::Defence }, { 4, equip::Strength }, { 6, equip::Dexterity }, { 8, equip::Intelligence },
        { 10, equip::Vitality } };
    cltItem plain = item;
    plain.ClearSlots();
    const auto amount = [&](int32_t value)
    {
        const int32_t whole = value == equip::Defence ? plain.ReadExtraValue1({}) : plain.ReadEquipValue(value, {}, {});
        // Widened to 64 bits before multiplying, and cut off toward zero: 7 percent of 250 is 17.
        return Signed(int32_t(int64_t(whole) * percent / 100));
    };
    if (kind == damage)
        return Format(GetText_ItemHelper(5611), amount(equip::MinDamage), amount(equip::MaxDamage)) + u"\n";
    // A kind that is no listed percentage gives an empty string, so the caller can append the
    // result unchecked.
    const auto base = std::ranges::find(bases, kind, &std::remove_cvref_t<decltype(bases[0])>::kind);
    return base == std::end(bases) ? std::u16string() : Format(GetText_ItemHelper(5610), amount(base->value)) + u"\n";
}

// Bonuses of 0 and kinds without a text id leave no line. The colour tag goes round all lines
// together, and is left out when there are none, so an empty result stays empty.
void MakeStarStoneOptionText(const StarStoneRecord& stone, char16_t* text, int32_t size, bool tags, const cltItem* item)
{
    std::u16string lines;
    for (int32_t kind = 1; kind < StarStoneRecord::kBonuses; kind++)
        if (const int32_t amount = stone.bonuses[kind]; amount && GetStarStoneOptionTextId(kind))
        {
            lines +=
                Format(GetText_ItemHelper(GetStarStoneOptionTextId(kind)), amount > 0 ? u"+" : u"", amount) + u"\n";
            if (item)
                lines += DescribePercentage(*item, kind, amount);
        }
    CopyText(text, size_t(size), tags && !lines.empty() ? Format(u"<C22>%s</C>", lines) : lines);
}

// The text is written in either case; false means that it is empty. The closing text 5612 is added
// only after some socket has given a line.
bool MakeSocketText(const cltItem& item, char16_t* text, int32_t size, bool tags)
{
    const auto& stones = Stones();
    std::u16string lines;
    for (int32_t i = 0; i < cltItem::kSlotCount; i++)
    {
        if (item.slotKind[i] != cltItem::kOpenSocket && item.slotKind[i] != cltItem::kFilledSocket)
            break; // sockets come first
        if (!item.slotValue[i])
            lines += InterfaceText(6712).Get() + std::u16string(u"\n\n");
        StarStoneRecord stone;
        const std::u16string& name = ItemName({ item.slotValue[i] });
        // A socket whose value has no item name or no stone record adds nothing further.
        if (name.empty() || !stones.GetStarStoneData(item.slotValue[i], stone))
            continue;
        char16_t options[1024];
        MakeStarStoneOptionText(stone, options, int32_t(std::size(options)), tags, &item);
        lines += tags ? Format(u"<C%02d>[%s]</C>\n", stones.GetRankValue(stone.rank), name) : Format(u"[%s]\n", name);
        lines += options + std::u16string(u"\n"); // an empty line before the next
    }
    if (!lines.empty())
        lines += GetText_ItemHelper(5612);
    CopyText(text, size_t(size), lines);
    return !lines.empty();
}

// The balance value counts in ten-thousandths: 5000 gives 0.5. A group outside the table gives 1,
// which leaves bonuses as they are.
float GetBalanceScale(int32_t group)
{
    return group >= 0 && group < cltPvPBalanceInfo::kGroups ? cltPvPBalanceInfo::GetValue(group, 5) / 10000.f : 1;
}

// Percentages are cut to whole numbers stone by stone, then their sum and the flat bonus are
// scaled and rounded apart. With base 150, two stones of 5 percent, a flat 3 and scale 0.5: 7 + 7
// = 14 becomes 7, 3 becomes 2, and the result is 159.
int32_t ApplyStarStoneBonus(const cltItem& item, int32_t base, int32_t group, int32_t flatKind, int32_t percentKind)
{
    const auto& stones = Stones();
    if (item.CountFilledSockets() == 0)
        return base;
    int32_t percent = 0;
    // A percentKind of 0 skips the loop, leaving only the flat bonus.
    for (int32_t i = 0; percentKind && i < cltItem::kSlotCount; i++)
        if (item.slotKind[i] == cltItem::kFilledSocket)
            percent += int32_t(int64_t(base) * stones.GetBonusValue(item.slotValue[i], percentKind) / 100);
    const float scale = GetBalanceScale(group);
    return base + int32_t(scale * float(percent) + 0.5f) +
           int32_t(scale * float(stones.SumSocketBonus(&item, flatKind)) + 0.5f);
}
