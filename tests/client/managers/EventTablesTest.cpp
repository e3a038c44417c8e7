// What the server's events change: it sends tables, and the client asks them.
#include "base/Lzf.h"
#include "game/event/EventRates.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/EquipBoxStrengthenTable.h"
#include "net/GameMsg.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

#include <cstring>

namespace
{
    // Gives the test client the three tables that the messages below fill.
    struct EventClient : TestClient
    {
        EventClient()
        {
            pclEventSwitches = MakeOwned<cltEventSwitchTable>();
            pclEnhancedStones = MakeOwned<cltEnhancedStoneEventRate>();
            pclEquipBoxStrengthen = MakeOwned<EquipBoxStrengthenTable>();
        }
    };

    // The message brings the whole table at once, and an event's place in it is the index that
    // FindEvent returns, here 3.
    struct SwitchTable
    {
        EventSwitchEntry entries[cltEventSwitchTable::kSize];
    };
}

TEST(EventTables, AnEventIsOnForItsLevelsInItsTime)
{
    EventClient client;
    SwitchTable table;
    EventSwitchEntry& event = table.entries[3];
    event.kind = 7;
    event.on = 1;
    // The fourth and fifth numbers are day and hour: the event runs from 12:00 on 1 June to 12:00
    // on 2 June.
    event.start = { 2012, 6, 0, 1, 12 };
    event.end = { 2012, 6, 0, 2, 12 };
    event.lowLevel = 10;
    event.highLevel = 20;
    client.Receive(GAMEMSG_RESPONSE_UPDATE_EVENTSWITCH_SYNC, table);

    const cltEventSwitchTable& events = client.GetEventSwitches();
    const auto at = [&](uint16_t day, uint16_t hour, int32_t level)
    {
        client.SetServerTime({ 2012, 6, 0, day, hour });
        return events.IsEventOn(7, level);
    };
    // Both ends belong to the event, in time as in level: its first and last hour count, and so do
    // levels 10 and 20.
    EXPECT_TRUE(at(1, 12, 20));
    EXPECT_TRUE(at(2, 12, 10));
    EXPECT_FALSE(at(2, 13, 10)) << "over";
    EXPECT_FALSE(at(1, 12, 21));
    EXPECT_EQ(events.FindEvent(7, 15), 3);
    EXPECT_FALSE(events.IsKindOn(8));
    EXPECT_EQ(events.GetLowestLevel(7), 10);
}

TEST(EventTables, StonesAreSaved)
{
    EventClient client;
    // Each call replaces the rate before it asks. 30 percent of 10 stones saves 3 and leaves 7; 5
    // percent would save half a stone and so saves none; 150 percent is not applied at all.
    const auto cost = [&](uint8_t percent, int32_t stones)
    {
        client.Receive(GAMEMSG_RESPONSE_UPDATE_ENHANCEDSTONE_EVENT, { percent, 0 });
        return client.GetEnhancedStones().Apply(stones);
    };
    EXPECT_EQ(cost(0, 10), 10);
    EXPECT_EQ(cost(30, 10), 7);
    EXPECT_EQ(cost(5, 10), 10) << "less than one";
    EXPECT_EQ(cost(150, 10), 10) << "never for nothing";
}

TEST(EventTables, TheBoxKnowsItsPrices)
{
    // The entries start after 12 bytes, which stay zero here, as do all entries but the first.
    constexpr size_t kHead = 12;
    EventClient client;
    EquipBoxStrengthenTable::Entry entry;
    entry.key = 21574;
    entry.base = 1000;
    entry.value = 80;
    std::vector<std::byte> plain(kHead + EquipBoxStrengthenTable::kEntries * sizeof entry), packed(plain.size());
    std::memcpy(plain.data() + kHead, &entry, sizeof entry);
    // The buffer starts as large as the plain table and is then cut to what the compressor used,
    // since the message must carry just those bytes.
    packed.resize(LzfCompress(plain, packed));
    client.DispatchServerMsg(
        cltMsg(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_INFO, int32_t(packed.size()), packed.data()), 1);

    const EquipBoxStrengthenTable& table = client.GetEquipBoxStrengthen();
    EXPECT_EQ(table.GetCost(21574, 0), 500);
    EXPECT_EQ(table.GetCost(21574, 3), 7210) << "three digits are told";
    // -1 stands for no price: here the step is below zero, in the next line the key has no entry.
    EXPECT_EQ(table.GetCost(21574, -1), -1);
    EXPECT_EQ(table.GetCost(1, 0), -1);
    EXPECT_EQ(table.GetValue(21574, 9), 80);
}
