// The item shop. What an order costs is worked out here alone; what was bought waits in the item mall, and a present is
// laid into the mall of who gets it.
#include "core/Case.h"
#include "core/Format.h"
#include "demo/interface/ShopArt.h"
#include "demo/server/Bag.h"
#include "demo/server/ItemMall.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemShop.h"

#include <algorithm>
#include <cstring>

using namespace demo;

namespace
{
    struct Customer
    {
        int32_t crystals = 600; // the account's cash
        std::u16string search;  // what he looked for last
    };

    enum Category : int32_t
    {
        kFound = 0, // by a search
        kHome = 50,
        kSmithy = 80,
        kGear = 90,
        kHealing = 100,
        kFront = 110,
        kBoxes = 120,
        kTickets = 130,
        kFood = 140,
    };

    struct Product
    {
        Category category;
        char16_t mark; // on the front page; 0: not there
        const char16_t* name;
        int32_t price;
        ShopPicture picture;
        int16_t unique, count;
        const char16_t* explanation;
    };
    constexpr Product kProducts[] = {
        { kHealing, kShopHot, u"Ten large potions", 30, kShowPotions, 202, 10, u"For a long day in the field." },
        { kHealing, kShopPopular, u"Healing salve", 12, kShowSalve, 2000, 5, u"Five pots. Keeps for years." },
        { kGear, kShopNew, u"Knight's sword", 180, kShowSword, 102, 1,
            u"Forged in the old way. One edge, no nonsense." },
        { kGear, 0, u"Musket", 240, kShowMusket, 105, 1, u"Loud. Keep your ears covered." },
        { kGear, kShopPopular, u"Leather jerkin", 40, kShowJerkin, 152, 1, u"Soft inside, tough outside." },
        { kSmithy, kShopHot, u"Ten whetstones", 25, kShowStone, 311, 10, u"A sharp blade is half the fight." },
        { kSmithy, 0, u"Mending kits", 20, kShowKit, 312, 5, u"Needle, thread and a bit of patience." },
        { kSmithy, 0, u"Craftsman's tools", 60, kShowTools, 21300, 1, u"Hammer, tongs and file." },
        { kBoxes, kShopNew, u"Three lucky bags", 45, kShowLuckyBag, 323, 3, u"Nobody knows what is in them." },
        { kBoxes, kShopHot, u"Box of choice", 90, kShowBox, 324, 1, u"Open it, and take what you like best." },
        { kHome, kShopPopular, u"Oak bed", 120, kShowBed, 401, 1, u"For your house. Sleeps two, if they are friends." },
        { kHome, 0, u"Lantern", 35, kShowLantern, 407, 1, u"A warm light for your house." },
        { kHome, 0, u"Potted plant", 15, kShowPlant, 409, 1, u"Wants water now and then." },
        { kTickets, kShopHot, u"Level pass", 150, kShowTicket, 21420, 1, u"Prizes for every few levels you climb." },
        { kFood, kShopPopular, u"Basket of bread", 8, kShowBread, 221, 20, u"Fresh this morning." },
    };

    const Product* FindProduct(int32_t number)
    {
        return number > 0 && number <= int32_t(std::size(kProducts)) ? &kProducts[number - 1] : nullptr;
    }

    ShopEntry MakeEntry(const Product& product)
    {
        ShopEntry entry{
            .price = product.price, .product = int32_t(&product - kProducts) + 1, .picture = product.picture
        };
        const cltItem item = MakeThing(product.unique, product.count);
        std::memcpy(entry.items[0].bytes, static_cast<const void*>(&item), sizeof entry.items[0]);
        entry.name = product.name;
        entry.explanation = product.explanation;
        return entry;
    }

    bool IsWanted(const Product& product, const ShopListRequest& request, const GamePeer& player)
    {
        if (request.category == kFront)
            return product.mark && product.mark == request.mark[0];
        if (request.category == kFound)
            return LowerCase(std::u16string_view(product.name)).find(StateOf<Customer>(player).search) !=
                   std::u16string::npos;
        return product.category == request.category;
    }
}

static void ListGoods(GamePeer& player, const ShopListRequest& request)
{
    constexpr int32_t atOnce = ShopListHead::kEntries;
    std::vector<const Product*> found;
    for (const Product& product : kProducts)
        if (IsWanted(product, request, player))
            found.push_back(&product);
    struct
    {
        ShopListHead head;
        ShopEntry entries[atOnce];
    } answer;
    const int32_t pages = std::max((int32_t(found.size()) + atOnce - 1) / atOnce, 1);
    answer.head = {
        .result = 1, .category = request.category, .page = std::clamp(request.page, 1, pages), .pages = pages
    };
    std::ranges::copy(request.mark, answer.head.mark);
    for (int32_t i = 0; i < atOnce; i++)
        if (const size_t place = size_t((answer.head.page - 1) * atOnce + i); place < found.size())
            answer.entries[i] = MakeEntry(*found[place]);
    player.Send(GAMEMSG_RESPONSE_GET_SEL_PGLIST, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_GET_SEL_PGLIST, ListGoods);

static void SearchGoods(GamePeer& player, const ItemShopSearch& request)
{
    StateOf<Customer>(player).search = LowerCase(request.text);
    ListGoods(player, { .category = kFound, .mark = { kShopAll } });
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMALLL_SEARCHITEM, SearchGoods);

static void TellCash(GamePeer& player)
{
    static constexpr const char16_t* news[] = { u"Welcome! What you buy waits for you under \"Received things\".",
        u"New this week: a knight's sword, and bags that bring luck.", u"Presents reach your friends at once." };
    player.Send(GAMEMSG_RESPONSE_GET_MYCASH_INFO, ShopCash{ .result = 1, .cash = StateOf<Customer>(player).crystals });
    for (size_t line = 0; line < std::size(news); line++)
    {
        ShopNews message{ .line = uint8_t(line) };
        message.text = news[line];
        player.Send(GAMEMSG_RESPONSE_ITEMMALL_SETMALLMSG, message);
    }
}
ON_REQUEST(GAMEMSG_REQUEST_GET_MYCASH_INFO, TellCash);

void AddCrystals(GamePeer& player, int32_t count) { StateOf<Customer>(player).crystals += count; }

// False, and nothing has changed: no such product, not at that price, or not enough crystals.
static bool Pay(GamePeer& player, int32_t number, int32_t count, int32_t price)
{
    auto& crystals = StateOf<Customer>(player).crystals;
    constexpr int32_t maxAtOnce = 10;
    const Product* const product = FindProduct(number);
    if (!product || count < 1 || count > maxAtOnce || price != product->price || crystals < price * count)
        return false;
    crystals -= price * count;
    return true;
}

static void Deliver(GamePeer& receiver, int32_t number, int32_t count)
{
    const Product& product = *FindProduct(number);
    for (int32_t i = 0; i < count; i++)
        AddParcel(receiver, MakeThing(product.unique, product.count));
}

static void Buy(GamePeer& player, const ItemShopPurchase& order)
{
    const bool isPaid = Pay(player, order.product, order.count, order.price);
    if (isPaid)
        Deliver(player, order.product, order.count);
    player.Send(
        GAMEMSG_RESPONSE_ITEMMALL_BUYITEM, ShopBought{ .result = isPaid, .cash = StateOf<Customer>(player).crystals });
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMALL_BUYITEM, Buy);

static void Give(GamePeer& player, const ShopPresent& order)
{
    GamePeer* receiver = nullptr;
    const std::u16string_view name = order.character;
    player.GetServer().ForEachPlayer(
        [&](GamePeer& other)
        {
            if (!name.empty() && name == other.hero.name)
                receiver = &other;
        });
    const bool isPaid = receiver && Pay(player, order.product, order.count, order.price);
    if (isPaid)
        Deliver(*receiver, order.product, order.count);
    player.Send(
        GAMEMSG_RESPONSE_ITEMMALL_GIFTITEM, ShopGiven{ .result = isPaid, .cash = StateOf<Customer>(player).crystals });
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMALL_GIFTITEM, Give);
