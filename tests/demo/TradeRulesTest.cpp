// Whatever order requests come in, the server neither loses nor doubles what players own.
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Post.h"
#include "dialogs/trade/TradeOrder.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"
#include "net/records/PersonalShop.h"
#include "net/records/PostOffice.h"
#include "net/records/PrivateTrade.h"
#include "tests/PlaceNumber.h"
#include "tests/client/OnlineClient.h"

#include <gtest/gtest.h>

#include <cstring>
#include <future>
#include <set>

namespace
{
    constexpr int32_t kSword = 102, kBread = 221;

    struct TradeRules : testing::Test
    {
        TradeRules()
        {
            EXPECT_TRUE(online.EnterGame());
            online.client.onMessage = [this](const cltMsg& msg)
            {
                // The keys come with the server's start of a trade, and later requests must carry
                // them; other messages give nullopt and leave the keys alone.
                if (const auto start =
                        msg.GetType() == GAMEMSG_RESPONSE_PRIVATETRADE ? msg.Body<PrivateTradeStart>() : std::nullopt)
                    keys = { start->partner, start->first, start->second };
                return true;
            };
        }

        template <class T>
        void Ask(uint16_t type, const T& record)
        {
            // Read before sending: the server could otherwise have counted the request already,
            // and the wait below would look for a rise that does not come.
            const size_t before = online.server.CountReceived(type);
            ASSERT_TRUE(online.client.SendMsg(cltMsg(type, record)));
            ASSERT_TRUE(online.Until([&] { return online.server.CountReceived(type) > before; }));
            Look([](GamePeer&) {});
        }
        // Runs the given function on the server for each player and returns when it is through.
        // The job refers to locals of this call, so the wait also keeps them alive until the job
        // has signalled.
        void Look(const std::function<void(GamePeer&)>& look)
        {
            std::promise<void> done;
            online.server.Do(
                [&](LoopbackServer& server)
                {
                    server.ForEachPlayer(look);
                    done.set_value();
                });
            done.get_future().wait();
        }

        // Everything that can be told apart is there once.
        struct Wealth
        {
            int32_t swords = 0, bread = 0;
            int64_t money = 0;
            bool operator==(const Wealth&) const = default;
        };
        Wealth Count()
        {
            Wealth wealth;
            Look(
                [&](GamePeer& player)
                {
                    wealth = { CountIn(player.bag, kSword), CountIn(player.bag, kBread), player.money };
                    std::set<uint64_t> serials;
                    // A serial names one particular thing, so a second one in the bag means a
                    // doubled item; things with serial 0 are not told apart and may repeat.
                    for (const cltItem& item : player.bag)
                        EXPECT_TRUE(item.IsEmpty() || !item.serial || serials.insert(item.serial).second);
                });
            return wealth;
        }

        void BeginTrade()
        {
            // Cleared first, else the keys of an earlier trade with the same partner would end the
            // wait before the new trade has begun.
            keys = {};
            Ask(TradeWithPersonRequest::kType, TradeWithPersonRequest{ .charId = kMira.charId });
            ASSERT_TRUE(online.Until([&] { return keys.partner == kMira.charId; }));
        }
        cltItem FindSword(int16_t& position)
        {
            cltItem sword;
            Look(
                [&](GamePeer& player)
                {
                    // Worn things are passed over. The place found still counts from the start of
                    // the bag, worn slots included; without a sword the position stays as it was
                    // and a default item is returned.
                    const auto found = std::find_if(player.bag.begin() + kWornSlots, player.bag.end(),
                        [](const cltItem& item) { return item.unique == kSword; });
                    if (found == player.bag.end())
                        return;
                    position = int16_t(found - player.bag.begin());
                    sword = *found;
                });
            return sword;
        }
        void OfferSword()
        {
            PrivateTradeAddItem offer{ .keys = keys, .count = 1 };
            int16_t position = 0;
            const cltItem sword = FindSword(position);
            offer.position = PlaceNumber<BagPlace16>::Of(position);
            std::memcpy(offer.item.bytes, static_cast<const void*>(&sword), sizeof sword);
            Ask(GAMEMSG_REQUEST_PRIVATETRADE_ADDITEM, offer);
        }
        // The number says which state of the offers the player agrees to. Two offers of the sword
        // bring it to 3 in the first test, and a 0 there agrees to nothing.
        void Agree(int16_t changes)
        {
            Ask(GAMEMSG_REQUEST_PRIVATETRADE_MYACCEPT, PrivateTradeAccept{ .keys = keys, .changes = changes });
        }

        OnlineClient online;
        PrivateTradeKeys keys;
    };
}

TEST_F(TradeRules, AnAgreedTradeHappensOnce)
{
    const Wealth before = Count();
    BeginTrade();
    OfferSword();
    OfferSword(); // it is there already
    Agree(0);     // to what was there before the sword
    EXPECT_EQ(Count(), before);
    Agree(3);
    // One sword goes for five loaves, and the two agreements that follow must not repeat it,
    // whichever number they carry.
    const Wealth after{ before.swords - 1, before.bread + 5, before.money };
    EXPECT_EQ(Count(), after);
    Agree(3);
    Agree(4);
    EXPECT_EQ(Count(), after);
}

TEST_F(TradeRules, WhatIsGoneMeanwhileEndsTheTrade)
{
    const Wealth before = Count();
    BeginTrade();
    OfferSword();
    // The sword is sold to a trader while it still lies in the offer, so the agreement has nothing
    // to hand over and must change nothing.
    TraderSale sale{ .order = { .code = TradeOrder::kSell } };
    int16_t position = 0;
    sale.order.item = FindSword(position);
    sale.order.slot = PlaceNumber<BagPlace32>::Of(position);
    Ask(GAMEMSG_REQUEST_SELLNPC, sale);
    const Wealth sold = Count();
    EXPECT_EQ(sold.swords, before.swords - 1);
    Agree(2);
    EXPECT_EQ(Count(), sold);

    // The same with money: all of it is offered, then 100 disappear, and the offered sum can no
    // longer be paid.
    BeginTrade();
    Ask(GAMEMSG_REQUEST_PRIVATETRADE_ADDPRICE, PrivateTradeMoney{ keys, sold.money });
    Look([](GamePeer& player) { ChangeMoney(player, -100); });
    Agree(2);
    EXPECT_EQ(Count(), (Wealth{ sold.swords, sold.bread, sold.money - 100 }));
}

TEST_F(TradeRules, ShopsAndLettersTakeNoMoreThanThereIs)
{
    const Wealth before = Count();
    ShopPurchase purchase{ .owner = kJoren.personId.Value(), .price = 420 };
    cltItem sword;
    sword.SetNew(kSword);
    // Joren has one sword: -1, 0 and 2 are refused, the first 1 buys it for 420, and the second 1
    // finds nothing left.
    for (const int16_t count : { int16_t(-1), int16_t(0), int16_t(2), int16_t(1), int16_t(1) })
    {
        sword.count = count;
        std::memcpy(purchase.item.bytes, static_cast<const void*>(&sword), sizeof sword);
        Ask(ShopPurchase::kType, purchase);
    }
    const Wealth bought{ before.swords + 1, before.bread, before.money - 420 };
    EXPECT_EQ(Count(), bought) << "he has one, and sells it once";

    PostSendRequest letter{ .unique = kSword, .count = 1, .money = bought.money };
    letter.name = u"Mira";
    int16_t position = 0;
    FindSword(position);
    letter.position = PlaceNumber<BagPlace16>::Of(position);
    Ask(PostSendRequest::kType, letter);
    EXPECT_EQ(Count(), bought) << "the fee cannot be paid";
    // Sending costs 10 on top of the enclosed sum: with all the money enclosed the fee is missing,
    // with 1,000 he pays 1,010 and the sword leaves too.
    letter.money = 1'000;
    Ask(PostSendRequest::kType, letter);
    EXPECT_EQ(Count(), (Wealth{ before.swords, before.bread, bought.money - 1'010 }));

    PostTakeManyRequest take{ .count = 3 };
    Look(
        [&](GamePeer& player)
        {
            cltItem gift = MakeThing(kBread, 3);
            StateOf<Mailbox>(player).letters[0].push_back({ .item = gift, .money = 70, .id = 77 });
        });
    // Every id names the one letter, so it is asked for three times in a request and the request
    // is sent twice; its 3 loaves and 70 in money may arrive once.
    std::ranges::fill(take.ids, 77);
    const Wealth rich = Count();
    for (int32_t i = 0; i < 2; i++)
        Ask(PostTakeManyRequest::kType, take);
    EXPECT_EQ(Count(), (Wealth{ rich.swords, rich.bread + 3, rich.money + 70 }));
}
