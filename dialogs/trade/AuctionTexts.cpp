/*
 * Turns the auction's records into items, names, remaining times and amounts for its windows. The
 * functions keep no state of their own; the two that deal with time read the client's clock and
 * cope with its absence.
 */
#include "dialogs/trade/AuctionTexts.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/item/cltAuctionData.h"
#include "net/records/Auction.h"
#include "ui/DialogForm.h"

#include <cstring>

cltItem ItemOf(const AuctionListing& lot)
{
    cltItem item;
    // The bytes must be laid out just like a cltItem and be at least as many. The cast to void*
    // tells the compiler that overwriting a class object bytewise is meant.
    std::memcpy(static_cast<void*>(&item), lot.item.bytes, sizeof item);
    return item;
}

static constexpr uint8_t kTopGrade = 16;

std::u16string GradedName(const cltItem& item)
{
    const std::u16string& name = ItemName(item);
    if (name.empty())
        return {};
    // Comes before the number, so the top grade reads as a word and not as a plus.
    if (item.grade == kTopGrade)
        return Format(u"[%s]%s", texts::Perfect.Get(), name);
    return item.grade == cltItem::kPlainGrade ? name : Format(u"[+%d]%s", item.grade - cltItem::kPlainGrade, name);
}

std::u16string AuctionTitle(const cltItem& item)
{
    const std::u16string& name = ItemName(item);
    if (name.empty())
        return {};
    if (item.grade == kTopGrade)
        return Format(u"[%s %s]", texts::Perfect.Get(), name);
    return item.grade == cltItem::kPlainGrade ? Format(u"[%s]", name)
                                              : Format(u"[+%d %s]", item.grade - cltItem::kPlainGrade, name);
}

bool IsAuctionOver(const SalePeriod& period)
{
    const PackedTime* const now = pclClient->GetCurDateTime();
    // Without a clock no lot counts as over.
    return now && IsHourPeriodOver(*now, { period.start, period.hours }, true);
}

std::u16string AuctionTimeLeft(const SalePeriod& period)
{
    constexpr int32_t lastMinutes = 2;
    const PackedTime* const now = pclClient->GetCurDateTime();
    // A lot that is over, or a missing clock, reads as 2 minutes.
    if (!now || IsAuctionOver(period))
        return texts::Minutes.With(u"$minute", lastMinutes);
    char16_t text[64] = {};
    FormatDurationText(*now, { period.start, period.hours }, text, std::size(text), true, true);
    return text;
}

int64_t NextAuctionBid(int64_t price)
{
    constexpr int64_t minStep = 5'000, share = 100;
    if (price <= 0)
        return 0;
    // Whole numbers: a price of 1,000,000 gives 1,010,000.
    const int64_t next = price + price / share;
    return next > minStep ? next : price + minStep;
}

int64_t AuctionRegistFee(int64_t price, int32_t hours)
{
    // Mind the order: GetListingFee takes the hours first. Negative input costs 0.
    return price < 0 || hours < 0 ? 0 : cltAuctionData().GetListingFee(hours, price);
}
