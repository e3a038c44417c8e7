// The server keeps the player's house: he can move what he has, and nothing is lost or doubled on the way.
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/PlayerHome.h"
#include "demo/world/Home.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/HouseShopMessages.h"
#include "net/GameMsg.h"
#include "tests/client/OnlineClient.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <future>

namespace
{
    constexpr int32_t kBread = 221;

    // Enters the game on a server and mirrors what it says about the house. The tests change this
    // mirror or send requests, wait for the server, and then compare.
    struct HouseRules : testing::Test
    {
        HouseRules()
        {
            EXPECT_TRUE(online.EnterGame());
            online.client.onMessage = [this](const cltMsg& msg)
            {
                // Furniture comes in pages; page 1 is copied in behind the first kSofumPage
                // records. Any other message gives an empty optional and falls through to the next
                // check.
                if (const auto half =
                        msg.GetType() == GAMEMSG_RESPONSE_HOUSINGSOFUMINFO ? msg.Body<HouseFurniture>() : std::nullopt)
                    std::ranges::copy(half->records, furniture.begin() + half->page * kSofumPage);
                if (const auto half =
                        msg.GetType() == GAMEMSG_RESPONSE_HOUSINGUPDATESOFUM ? msg.Body<HouseLayout>() : std::nullopt)
                {
                    std::ranges::copy(half->body.records, furniture.begin() + half->page * kSofumPage);
                    // Lets SaveLayout know how many pages have been answered.
                    layouts++;
                }
                if (const auto info =
                        msg.GetType() == GAMEMSG_RESPONSE_HOUSINGINFO ? msg.Body<HouseInfo>() : std::nullopt)
                    house = *info;
                if (const auto news =
                        msg.GetType() == GAMEMSG_RESPONSE_HOUSINGBUYITEM ? msg.Body<HousePurchaseNews>() : std::nullopt)
                    purchases.push_back(news->result);
                return true;
            };
            online.client.SendMsg(
                cltMsg(HouseInfo::kRequest, HouseInfoRequest{ .person = online.server.GetConfig().personId.value }));
            // The house number is negative until the first answer has arrived.
            EXPECT_TRUE(online.Until([&] { return house.houseNumber >= 0; }));
        }

        // The bag belongs to the server, so it is counted in a function handed to Do. Waiting for
        // the promise keeps the local variables alive until that function is done with them. The
        // count is overwritten for each player, which suits a game with one.
        int32_t CountBread()
        {
            std::promise<int32_t> count;
            online.server.Do(
                [&](LoopbackServer& server)
                {
                    int32_t found = 0;
                    server.ForEachPlayer([&](GamePeer& player) { found = CountIn(player.bag, kBread); });
                    count.set_value(found);
                });
            return count.get_future().get();
        }

        // Sends both pages of the furniture and waits until both are answered. The answers are
        // copied over the same array, so afterwards it holds what the server accepted and not what
        // was asked for.
        void SaveLayout(uint8_t flag)
        {
            const int32_t before = layouts;
            for (int32_t page = 0; page < 2; page++)
            {
                HouseLayoutRequest request{ .page = page };
                std::copy_n(furniture.begin() + page * kSofumPage, kSofumPage, request.body.records);
                request.body.flag = flag;
                online.client.SendMsg(cltMsg(HouseLayoutRequest::kType, request));
            }
            EXPECT_TRUE(online.Until([&] { return layouts == before + 2; }));
        }

        OnlineClient online;
        std::array<SofumRecord, kSofumRecords> furniture;
        HouseInfo house;
        int32_t layouts = 0;
        std::vector<int32_t> purchases; // their results
    };
}

TEST_F(HouseRules, MovePiecesButMakeNone)
{
    // This is a reference into the array, so after each SaveLayout it shows the server's record.
    SofumRecord& bed = *std::ranges::find(furniture, demo::kBed, &SofumRecord::code);
    bed.position[0] = 111;
    SaveLayout(1);
    EXPECT_EQ(bed.position[0], 111);
    // With flag 0 the server answers with the old place, 111, and 5 is forgotten.
    bed.position[0] = 5;
    SaveLayout(0);
    EXPECT_EQ(bed.position[0], 111) << "not kept";
    // A bed cannot be turned into a chest: the server puts the code back, even with the flag that
    // keeps changes.
    bed.code = demo::kChest;
    SaveLayout(1);
    EXPECT_EQ(bed.code, demo::kBed);
}

TEST_F(HouseRules, KeepWhatLiesInChests)
{
    // A copy, so the count used below remains the one from the beginning.
    const HouseChestSlot stored = house.chest[0];
    ASSERT_EQ(stored.item.unique, kBread);
    const int32_t before = CountBread();
    HouseChestTake take{ .store = uint8_t(HouseStore::Furniture), .chest = stored.chest, .item = stored.item };
    // Waits until the server has received the request, as a refusal need not be answered. The
    // result is the bread gained since the start of the test, not by this request alone.
    const auto ask = [&](int32_t count)
    {
        take.item.count = int16_t(count);
        const size_t asked = online.server.CountReceived(HouseChestTake::kType);
        online.client.SendMsg(cltMsg(HouseChestTake::kType, take));
        EXPECT_TRUE(online.Until([&] { return online.server.CountReceived(HouseChestTake::kType) > asked; }));
        return CountBread() - before;
    };
    EXPECT_EQ(ask(stored.item.count + 1), 0) << "more than there is";
    EXPECT_EQ(ask(-1), 0);
    EXPECT_EQ(ask(2), 2);
    // Together with the 2 from before, this takes exactly what the chest held; one more then gives
    // nothing.
    EXPECT_EQ(ask(stored.item.count - 2), stored.item.count);
    EXPECT_EQ(ask(1), stored.item.count) << "it is empty";
}

TEST_F(HouseRules, SellOneMoreHouseForItsPrice)
{
    // Waits for one more result and returns it, so each purchase is settled before the next is
    // tried.
    const auto buy = [&](int32_t house)
    {
        const size_t before = purchases.size();
        online.client.SendMsg(cltMsg(HousePurchase::kType, HousePurchase{ .item = int16_t(house) }));
        EXPECT_TRUE(online.Until([&] { return purchases.size() > before; }));
        return purchases.back();
    };
    // The same house is refused for want of money and sold once the player has 20'000 more. The
    // cottage then fails for another reason: there is no room for a further house.
    EXPECT_EQ(buy(demo::kManorItem), HousePurchaseNews::kTooPoor);
    online.server.Do(
        [](LoopbackServer& server) { server.ForEachPlayer([](GamePeer& player) { ChangeMoney(player, 20'000); }); });
    EXPECT_EQ(buy(demo::kManorItem), HousePurchaseNews::kDone);
    EXPECT_EQ(buy(demo::kCottageItem), HousePurchaseNews::kNoRoom);

    online.client.SendMsg(cltMsg(
        HouseInfo::kRequest, HouseInfoRequest{ .person = online.server.GetConfig().personId.value, .house = 1 }));
    // The answer replaces the house mirrored so far, so its type changes only when the new house
    // can be seen.
    EXPECT_TRUE(online.Until([&] { return house.type == int32_t(HouseType::Mansion); })) << "he can go there";
}

TEST_F(HouseRules, FulfilAWishOnce)
{
    constexpr uint8_t hall = 0;
    const int32_t before = CountBread();
    // Asks twice for the same hall. The first time costs 2 bread, and the second must cost
    // nothing, so both rounds expect the same number.
    for (size_t asked = 1; asked <= 2; asked++)
    {
        online.client.SendMsg(cltMsg(HouseGift::kRequest, sizeof hall, &hall));
        // Exact equality shows that the server has seen this request and not just the one before.
        EXPECT_TRUE(online.Until([&] { return online.server.CountReceived(HouseGift::kRequest) == asked; }));
        EXPECT_EQ(CountBread(), before - 2);
    }
}

TEST_F(HouseRules, WhoTrainsIsNowhereElse)
{
    // How many people are in each of the three places. Compared as a whole, it shows both somebody
    // lost and somebody doubled.
    struct People
    {
        std::ptrdiff_t squad = 0, trainees = 0, lodgers = 0;
        bool operator==(const People&) const = default;
    };
    const auto count = [&]
    {
        std::promise<People> people;
        // A kind of 0 marks an empty place.
        const auto isThere = [](const Fighter& who) { return who.kind != 0; };
        online.server.Do(
            [&](LoopbackServer& server)
            {
                People found;
                server.ForEachPlayer(
                    [&](GamePeer& player)
                    {
                        // All three lists are counted in one visit to the server, so nobody can
                        // move between them meanwhile.
                        found.squad = std::ranges::count_if(BattlesOf(player).squad, isThere);
                        found.trainees = std::ranges::count_if(HomeOf(player).trainees, isThere);
                        found.lodgers =
                            std::ranges::count_if(HomeOf(player).lodgers, isThere, &PlayerHome::Lodger::who);
                    });
                people.set_value(found);
            });
        return people.get_future().get();
    };
    // Takes any request that has a kType, waits until one more of that type has been received, and
    // counts the people afterwards.
    const auto ask = [&](const auto& request)
    {
        const size_t asked = online.server.CountReceived(request.kType);
        online.client.SendMsg(cltMsg(request.kType, request));
        EXPECT_TRUE(online.Until([&] { return online.server.CountReceived(request.kType) > asked; }));
        return count();
    };
    const People before = count();
    // Who trains has left the lodgers, and who goes along has left them for the squad, so the sum
    // stays the same in both.
    const People trains{ before.squad, 1, before.lodgers - 1 }, along{ before.squad + 1, 0, before.lodgers - 1 };
    EXPECT_EQ(ask(HouseTraineeIn{ .source = HouseSolSource::House, .place = 0 }), trains);
    // The second request names another place for training but the same source; it must change
    // nothing.
    EXPECT_EQ(ask(HouseTraineeIn{ .source = HouseSolSource::House, .place = 1 }), trains) << "she is not there twice";
    EXPECT_EQ(ask(HouseTraineeOut{ .target = HouseSolSource::House, .place = 0 }), before);
    // The training place is already empty, so asking again must not bring a second lodger.
    EXPECT_EQ(ask(HouseTraineeOut{ .target = HouseSolSource::House, .place = 0 }), before) << "nobody is left";
    EXPECT_EQ(ask(HouseTraineeIn{ .source = HouseSolSource::House, .place = 0 }), trains);
    // This time she leaves for the squad, and the lodgers stay one short.
    EXPECT_EQ(ask(HouseTraineeOut{ .target = HouseSolSource::Squad, .place = 0 }), along);
}
