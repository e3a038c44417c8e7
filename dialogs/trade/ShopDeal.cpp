/*
 * Builds the questions and requests for a deal with a player's shop. AskToBuy limits the count,
 * checks the price and asks once or twice before the request goes out; AskToSell asks once and
 * lets the dialog send a sale made from the player's own item. Both pack the ware through
 * MakeDeal, whose mode is seen from the shop: Sells when the player buys, Buys when he sells.
 */
#include "dialogs/trade/ShopDeal.h"

#include "game/char/Lookups.h"
#include "game/char/PersonalShopInfo.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/PersonalShop.h"
#include "ui/CDialogInterface.h"

#include <cstring>

static constexpr TextId kTitle = MessageBoxText(471);

static ShopPurchase MakeDeal(const ShopWare& ware, int32_t count, PersonalShopInfo::Mode mode)
{
    // Works on a copy, so that the item sent carries the chosen count while the ware keeps the
    // shop's.
    cltItem item = ware.item;
    item.count = int16_t(count);
    ShopPurchase deal{ .owner = ware.owner, .mode = mode, .price = ware.price, .slot = ware.slot };
    std::memcpy(deal.item.bytes, static_cast<const void*>(&item), sizeof deal.item.bytes);
    return deal;
}

// Things of a higher grade have a question of their own that names it.
static std::u16string Question(const ShopWare& ware, int32_t count, int32_t plain, int32_t graded)
{
    constexpr uint8_t topGrade = 16;
    // Relies on AskToBuy having shown that price times count fits in 64 bits.
    const int64_t total = ware.price * count;
    const std::u16string& name = ItemName(ware.item);
    const auto fill = [&](int32_t text, auto... rank)
    {
        return MessageBoxText(text).With(
            rank..., u"itemname", name, u"$itemnum", count, u"$8itemprice", ware.price, u"$8totalprice", total);
    };
    // A grade at or below kPlainGrade gets the plain text; 16 is named by a word instead of a
    // number.
    const int32_t rank = ware.item.grade - cltItem::kPlainGrade;
    if (ware.item.grade == topGrade)
        return fill(graded, u"rank", texts::Perfect.Get());
    return rank > 0 ? fill(graded, u"$rank", rank) : fill(plain);
}

void AskToBuy(CDialogInterface& dialog, const ShopWare& ware, int32_t count)
{
    // The total must exceed this: 2 at 5,000,000,000 ask twice, 3 at 3,333,333,333 once.
    constexpr int64_t dear = 9'999'999'999;
    count = std::min<int32_t>(count, ware.item.count);
    // Count is tested first, since it divides in the last condition.
    if (count < 1 || ware.price < 1 || ware.price > INT64_MAX / count)
        return;
    const auto send = [request = MakeDeal(ware, count, PersonalShopInfo::Sells)] { CDialogInterface::Send(request); };
    // Both texts and the request are made now and held by value, because the answers come after
    // ware may be gone.
    const auto askAgain = [&dialog, again = Question(ware, count, 1372, 1371), send]
    { dialog.Ask(kTitle, again.c_str(), send); };
    const std::u16string question = Question(ware, count, 1373, 1374);
    if (ware.price * count > dear)
        dialog.Ask(kTitle, question.c_str(), askAgain);
    else
        dialog.Ask(kTitle, question.c_str(), send);
}

void AskToSell(CDialogInterface& dialog, const ShopWare& ware, int32_t count, const PickedItem& own)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string& name = ItemName(ware.item);
    if (!self || name.empty() || count < 1)
        return;
    // The sale's place is read from the item handed to the callback, not from the shop's slot.
    dialog.AskToSend(kTitle,
        MessageBoxText(214).With(u"itemname", name, u"$itemnum", count, u"$8itemprice", ware.price), own.Take(count),
        [deal = MakeDeal(ware, count, PersonalShopInfo::Buys)](const PickedItem& sold)
        { return ShopSale{ .deal = deal, .place = sold.GetLocation(sold.GetOwnerId()) }; });
}
