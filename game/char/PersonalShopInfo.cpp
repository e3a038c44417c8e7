/*
 * Keeps the places, goods and prices of a shop side by side by slot and makes its banner from
 * them. A slot counts only when all its parts fit together, so they are cleared together, and the
 * search passes over invalid slots. The banner names the goods in one line and then gives each a
 * row with its price.
 */
#include "game/char/PersonalShopInfo.h"

#include "base/NamedText.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/item/cltItemManagerCommon.h"
#include "game/item/cltPItemInfo.h"

#include <vector>

static constexpr int32_t kTopGrade = 11; // has a word of its own

bool PersonalShopInfo::IsSlotValid(int32_t slot) const
{
    if (slot < 0 || slot >= kGoods)
        return false;
    const ItemLocation& place = places[slot];
    // The place matters only to a shop that sells: there the goods must lie in the bag, not among
    // worn items or in the quick bar. In the other modes it is not asked for.
    const bool carried = place.place <= 8 && place.GetKind() != ItemLocation::QuickBar &&
                         place.position >= cltPItemInfo::kWornSlots && place.position < cltPItemInfo::kMasterSlots;
    return goods[slot].unique > 0 && goods[slot].count > 0 && prices[slot] > 0 && (mode != Sells || carried);
}

void PersonalShopInfo::ClearSlot(int32_t slot)
{
    places[slot] = {};
    goods[slot].Init();
    prices[slot] = 0;
}

void PersonalShopInfo::Init()
{
    for (int32_t slot = 0; slot < kGoods; slot++)
        ClearSlot(slot);
}

int32_t PersonalShopInfo::FindMatchingSlot(const ItemLocation& where) const
{
    for (int32_t i = 0; i < kGoods; i++)
    {
        const ItemLocation& place = places[i];
        // An invalid slot is skipped first, since a cleared place could equal the one sought.
        if (IsSlotValid(i) && place.GetKind() == where.GetKind() && place.position == where.position &&
            place.place == where.place)
            return i;
    }
    return -1;
}

bool PersonalShopInfo::MakeBannerText(char16_t (&text)[256]) const
{
    text[0] = 0;
    if (mode != Buys && mode != Sells)
        return false;
    std::u16string line = GetText_TextMgr(mode == Buys ? 924 : 952);
    std::vector<std::u16string> rows;
    for (int32_t i = 0; i < kGoods; i++)
    {
        const std::u16string& name = ItemName(goods[i]);
        if (name.empty())
            continue;
        const int32_t grade = GetOptionLevel(i);
        // A stored grade of 8 is level 3 and gives a plus sign; a stored 3 is level -2, where the
        // number brings its own minus.
        const std::u16string item = grade == 0           ? Format(u"[%s]", name)
                                    : grade == kTopGrade ? Format(u"[%s %s]", texts::Perfect.Get(), name)
                                                         : Format(u"[%s%d %s]", grade > 0 ? u"+" : u"", grade, name);
        line += (rows.empty() ? u"" : u"/") + item;

        std::u16string amount = GroupedNumber(prices[i], texts::GoldUnit.Get());
        if (const int32_t colour = pclClient->GetAmountColor(prices[i], nullptr); colour > 0)
            amount = Format(u"<C%02d>%s</C>", colour, amount);
        rows.push_back(Format(u"\r\n%s:%s", item, amount));
    }
    // As many whole rows as have room beside the dots that stand for the others.
    constexpr std::u16string_view others = u"\r\n...";
    const size_t longest = std::size(text) - 1;
    // One of the 256 characters is for the end mark and five are for the dots, so the title line
    // is cut at 250.
    std::u16string banner = line.substr(0, longest - others.size());
    for (const std::u16string& row : rows)
    {
        const bool isLast = &row == &rows.back();
        // Only the last row may use the room of the dots. With 235 characters taken, a last row of
        // 20 just fits at 255, while an earlier one would need 260 and gives way to the dots.
        if (banner.size() + row.size() + (isLast ? 0 : others.size()) > longest)
        {
            banner += others;
            break;
        }
        banner += row;
    }
    CopyText(text, std::size(text), banner);
    return true;
}
