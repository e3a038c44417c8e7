// Houses are for sale; a tree bears something there, and mounts have a stable.
#include "demo/server/Bag.h"
#include "demo/server/PlayerHome.h"
#include "demo/server/Rules.h"
#include "demo/world/Collections.h"
#include "demo/world/Home.h"
#include "demo/world/Wonders.h"
#include "game/housing/HouseGuestMessages.h"
#include "game/housing/HouseShopMessages.h"
#include "net/GameMsg.h"

#include <algorithm>
#include <iterator>

// Sells houses, answers whether a piece of furniture may give its cube, and moves mounts in and
// out of the home's stalls. One table feeds both the shop list and the purchase, so what is listed
// is also sold, at the same price. Buying goes through BuyHome, while the tree and the stable work
// on the record that HomeOf returns for the player. Requests that match no ware or no mount are
// dropped without an answer.
static constexpr struct
{
    int32_t item, price;
    HouseType type;
} kForSale[] = { { demo::kCottageItem, 1'500, HouseType::House }, { demo::kManorItem, 6'000, HouseType::Mansion } };

static void ListHouses(GamePeer& player, const HouseWaresRequest& request)
{
    HouseWares wares;
    // Rows past the table keep their defaults; wares.rows needs room for at least the entries of
    // kForSale.
    for (size_t row = 0; row < std::size(kForSale); row++)
    {
        wares.rows[row].item = kForSale[row].item;
        wares.rows[row].price = kForSale[row].price;
    }
    if (request.list == wares.list)
        player.Send(GAMEMSG_RESPONSE_HOUSINGNPCSELLITEMLIST, wares);
}
ON_REQUEST(HouseWares::kRequest, ListHouses);

static void SellHouse(GamePeer& player, const HousePurchase& purchase)
{
    const auto ware = std::ranges::find(kForSale, purchase.item, [](const auto& one) { return one.item; });
    if (ware == std::end(kForSale) || purchase.count != 1)
        return;
    HousePurchaseNews news{ .item = purchase.item };
    // Price goes first because BuyHome acts as soon as it is asked: with 1,499 the cottage gives
    // kTooPoor and BuyHome never runs, while exactly 1,500 is enough.
    news.result = ware->price > player.money     ? HousePurchaseNews::kTooPoor
                  : !BuyHome(player, ware->type) ? HousePurchaseNews::kNoRoom
                                                 : HousePurchaseNews::kDone;
    news.buyer = player.hero.name;
    if (news.result == HousePurchaseNews::kDone)
    {
        // Paid after BuyHome has agreed, so kNoRoom costs nothing.
        ChangeMoney(player, -ware->price);
        player.Send(GAMEMSG_RESPONSE_HOUSINGMOVINGHOUSE,
            HouseMoveNews{ .person = player.GetConfig().personId.value, .house = ware->item });
    }
    player.Send(GAMEMSG_RESPONSE_HOUSINGBUYITEM, news);
}
ON_REQUEST(HousePurchase::kType, SellHouse);

// --- A tree that bears a cube once a day -----------------------------------------------------------------------------

static void PickFromTree(GamePeer& player, const HouseGiftRequest& request)
{
    struct Answer
    {
        int32_t isAllowed = 0, cube = 0;
    } answer;
    PlayerHome& home = HomeOf(player);
    const auto tree = std::ranges::find(home.furniture, request.sofum, &SofumRecord::number);
    if (home.isOpen && !home.hasPicked && tree != home.furniture.end() && tree->code == demo::kWonderTree)
        answer = { 1, demo::kCube };
    home.hasPicked = true;
    player.Send(GAMEMSG_RESPONSE_CANUSE_MYHOMETREE, answer);
}
ON_REQUEST(HouseGiftRequest::kType, PickFromTree);

// --- The stable ------------------------------------------------------------------------------------------------------

void PutMount(GamePeer& player, int32_t place, int32_t item)
{
    // The place is not checked here, so callers must pass one that exists; item 0 empties the
    // stall.
    HomeOf(player).stable[size_t(place)] = int16_t(item);
    player.Send(GAMEMSG_RESPONSE_HOUSING_TAKEOUTRIDEITEMTOSTABLE,
        HouseStableNews{ .place = uint8_t(place), .item = int16_t(item) });
}

// What the book of mounts holds can stand there.
static void ChangeStable(GamePeer& player, const HouseStableRequest& request)
{
    constexpr int32_t kMounts = 0, kPlaces = 2;
    const auto mount = std::ranges::find_if(demo::kCollected,
        [&](const demo::Collected& each) { return each.book == kMounts && each.place == request.entry; });
    if (!HomeOf(player).isOpen || mount == std::end(demo::kCollected))
        return;
    const std::span stalls = std::span(HomeOf(player).stable).first(kPlaces);
    // Stalls hold the mount's unique value, and 0 means free. With { 0, 12 }, bringing 12 again
    // changes nothing, bringing 15 fills stall 0, and taking 12 away clears stall 1.
    const auto stall = std::ranges::find(stalls, mount->unique);
    const auto free = std::ranges::find(stalls, 0);
    if (!request.comes && stall != stalls.end())
        PutMount(player, int32_t(stall - stalls.begin()), 0);
    else if (request.comes && stall == stalls.end() && free != stalls.end())
        PutMount(player, int32_t(free - stalls.begin()), mount->unique);
}
ON_REQUEST(HouseStableRequest::kType, ChangeStable);
