// What waits in the item mall: a first present for everybody.
#include "demo/server/Bag.h"
#include "demo/server/ItemMall.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Coupons.h"
#include "net/records/ItemMall.h"

#include <algorithm>
#include <cstring>
#include <string_view>
#include <utility>

namespace
{
    // Keeps a list of parcels for each player and hands them out into his bag. The list request is
    // answered with one page; the take request moves all or part of a parcel into the bag and then
    // sends a page again, and the good coupon appends a parcel. A parcel is addressed by its index
    // in the whole list, which ShowParcels sends and TakeParcel gets back, so the numbers behind
    // it shift when an emptied parcel is erased.
    struct Parcels // that wait in the item mall
    {
        std::vector<cltItem> things = { MakeThing(202, 10), MakeThing(102), MakeThing(2040, 6) };
        bool hasUsedCoupon = false;
    };
}

void AddParcel(GamePeer& receiver, const cltItem& thing) { StateOf<Parcels>(receiver).things.push_back(thing); }

static ItemBytes BytesOf(const cltItem& item)
{
    ItemBytes bytes;
    // Copies as many bytes as ItemBytes holds, while TakeParcel copies back the size of a cltItem:
    // the two sizes have to agree.
    std::memcpy(bytes.bytes, static_cast<const void*>(&item), sizeof bytes);
    return bytes;
}

static void ShowParcels(GamePeer& player, const MallPageRequest& request)
{
    auto& things = StateOf<Parcels>(player).things;
    // A page below 1 becomes 1, so that the index below cannot turn negative.
    MallPage page{ .count = int32_t(things.size()), .page = std::max(request.page, 1) };
    for (int32_t i = 0; i < MallPage::kItems; i++)
    {
        const size_t index = size_t((page.page - 1) * MallPage::kItems + i);
        if (index >= things.size())
            break;
        page.items[i] = BytesOf(things[index]);
        page.numbers[i] = int32_t(index);
    }
    player.Send(GAMEMSG_RESPONSE_ITEMMALLITEMLIST, page);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMALLITEMLIST, ShowParcels);

static void TakeParcel(GamePeer& player, const MallTakeRequest& request)
{
    auto& things = StateOf<Parcels>(player).things;
    cltItem wanted;
    std::memcpy(static_cast<void*>(&wanted), request.item.bytes, sizeof wanted);
    const size_t number = size_t(request.number);
    GamePeer::Bag bag = player.bag;
    MallTaken taken; // nothing: there is no room for it
    // A negative number becomes huge as size_t and fails the first test. The kind is compared too,
    // since the list may have shifted after it was shown. PutInto comes last and fills only the
    // copy of the bag.
    if (number < things.size() && things[number].unique == wanted.unique && wanted.count > 0 &&
        wanted.count <= things[number].count && PutInto(bag, wanted))
    {
        cltItem& parcel = things[number];
        parcel.count = int16_t(parcel.count - wanted.count);
        if (parcel.count < 1)
            things.erase(things.begin() + ptrdiff_t(number));
        // The old and the new bag are compared to find the slot that grew, so this has to run
        // before SetBag. If several slots changed, the last one is told.
        for (size_t slot = 0; slot < bag.size(); slot++)
            if (bag[slot].count > player.bag[slot].count || bag[slot].unique != player.bag[slot].unique)
            {
                taken.slot = int16_t(slot);
                taken.item = BytesOf(bag[slot]);
            }
        SetBag(player, bag, kGiven);
    }
    player.Send(GAMEMSG_RESPONSE_ITEMMALLGETITEM, taken);
    ShowParcels(player, { .page = request.position / MallPage::kItems + 1 });
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMALLGETITEM, TakeParcel);

// One number is good, once: it sends bread after whoever types it.
static void TakeCoupon(GamePeer& player, const EventCouponNumber& coupon)
{
    Parcels& parcels = StateOf<Parcels>(player);
    constexpr int32_t bread = 221, loaves = 12;
    struct
    {
        uint8_t isGood = 0, unused = 0;
        TextField<128> name;
    } answer;
    // The exchange runs only when the number is right, so a wrong one does not use up the coupon.
    // A second good try gets true back and is refused.
    if (coupon.number != u"ASHGROVE" || std::exchange(parcels.hasUsedCoupon, true))
        return player.Send(GAMEMSG_RESPONSE_COUPONADD, answer);
    answer.isGood = 1;
    answer.name = u"Bread from Ashgrove";
    player.Send(GAMEMSG_RESPONSE_COUPONADD, answer);
    parcels.things.push_back(MakeThing(bread, loaves));
    ShowParcels(player, {});
}
ON_REQUEST(GAMEMSG_REQUEST_SETEVENTCOUPONINFO, TakeCoupon);
