/*
 * Characters that the server tells of wait in a line until the client has room and time for them.
 * The tests fill that line directly or by messages, take from it by hand or let
 * SetCharReservedChar turn those waiting into characters, and then look at who is left. Once the
 * server info has been received, a full line is worked off instead of refusing newcomers. Slots,
 * fighters and other maps decide what becomes of an entry.
 */
#include "game/battle/cltBattleManagerClient.h"
#include "net/GameMsg.h"
#include "net/records/CharPlace.h"
#include "net/records/PersonalShop.h"
#include "net/records/cltCharLoginInfo.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

TEST(ReservedChars, WaitInLine)
{
    TestClient client;
    constexpr int32_t max = 300;
    cltCharLoginInfo info;
    // The ids 1 to 300 fill the line; the next one is refused, since this client has received no
    // server info.
    for (info.charId = { 1 }; info.charId.value <= max; ++info.charId.value)
        EXPECT_TRUE(client.QueueReservedChar(info));
    EXPECT_FALSE(client.QueueReservedChar(info));

    client.SetClock(1000);
    EXPECT_TRUE(client.TakeReservedChar(&info, cltClient::kReservedOne));
    EXPECT_EQ(info.charId.value, 1);
    // Single entries need more than 100 between them: after the one at 1000, the clock at 1100 is
    // too early and 1101 is enough.
    client.SetClock(1100);
    EXPECT_FALSE(client.TakeReservedChar(&info, cltClient::kReservedOne));
    client.SetClock(1101);
    EXPECT_TRUE(client.TakeReservedChar(&info, cltClient::kReservedOne));

    EXPECT_TRUE(client.QueueReservedChar({ .charId = { 3 } })) << "told once more";
    client.RemoveReservedChar({ 3 });
    int32_t left = 0;
    // The clock stands still here, so taking with kReservedAll does not wait. Ids 1 and 2 were
    // taken and 3 was removed, which leaves 4 to 300, that is 297.
    while (client.TakeReservedChar(&info, cltClient::kReservedAll))
        left += info.charId.value != 3;
    EXPECT_EQ(left, max - 3);
}

// The road still fills when a battle begins: what is said of a fighter must not put a fresh one into his place.
TEST(ReservedChars, LeaveFightersAlone)
{
    // Makes the battle manager's pointer reachable, so that the test can put one in.
    struct FightingClient : UiClient
    {
        using cltCommonLogic::pclBattleManager;
    } client;
    const SmallModel model(client);
    client.pclBattleManager = MakeOwned<cltBattleManagerClient>();
    client.SetServerInfoReceived(true);
    constexpr CharSlot slot{ 6 };
    constexpr int32_t pack = 3502, fox = 301;
    cltCharClient& character = *client.GetCharManager().GetChar(slot);
    character.Init(slot, { .unique = { pack } }, fox, {}, true);
    client.GetCharManager().AddChar(character);
    // Tells the client again of the character that stands in the slot, with the same id and kind,
    // works off the line and says whether the slot is still in use.
    const auto isThere = [&]
    {
        client.QueueReservedChar({ .kind = fox, .charId = { pack } });
        EXPECT_TRUE(client.SetCharReservedChar(cltClient::kReservedAll));
        return client.GetCharManager().IsCharSlotUsed(slot);
    };
    // The fighter comes first, because the second case empties the slot.
    character.SetBattleRoomIndex(0);
    EXPECT_TRUE(isThere());
    character.SetBattleRoomIndex(-1);
    EXPECT_FALSE(isThere()) << "on the road the newest word counts";
}

TEST(ReservedChars, MakeRoomForWhoComesLast)
{
    UiClient client;
    const SmallModel model(client);
    client.SetServerInfoReceived(true);
    cltCharLoginInfo info{ .map = 7 }; // elsewhere, so that nobody has to be made
    // A hundred more than the line holds. None is refused, because the earliest ones are worked
    // off to make room.
    for (info.charId = { 1 }; info.charId.value <= 400; ++info.charId.value)
        EXPECT_TRUE(client.QueueReservedChar(info));
    EXPECT_FALSE(client.FindReservedChar({ 100 })) << "he has come";
    EXPECT_TRUE(client.FindReservedChar({ 400 }));
}

TEST(ReservedChars, WaitWhileAllPlacesAreTaken)
{
    UiClient client;
    const SmallModel model(client);
    client.SetServerInfoReceived(true);
    cltCharManager& characters = client.GetCharManager();
    constexpr int32_t fox = 301, firstFox = 4000;
    while (const CharSlot slot = characters.FindFreeSlot())
    {
        characters.GetChar(slot)->Init(slot, { .unique = { firstFox + slot.value } }, fox, {}, true);
        characters.AddChar(*characters.GetChar(slot));
        // Also keeps the loop from running forever: if the slot stayed free, it would be found
        // again and again.
        ASSERT_TRUE(characters.IsCharSlotUsed(slot));
    }
    constexpr CharId late{ 71 };
    client.QueueReservedChar({ .charId = late });
    // The call succeeds although nobody could be placed; the entry has to stay in the line and not
    // be lost.
    EXPECT_TRUE(client.SetCharReservedChar(cltClient::kReservedAll));
    EXPECT_FALSE(client.FindCharacterById(late));
    EXPECT_TRUE(client.FindReservedChar(late));
    // The fox with id 4100 is the one in slot 100; his place is all that the waiting one needs.
    characters.DeleteChar(characters.GetSlotById({ firstFox + 100 }));
    client.SetCharReservedChar(cltClient::kReservedAll);
    EXPECT_FALSE(client.FindReservedChar(late)) << "somebody has left";
}

// Who waits is spoken of already: he is moved where he waits, and comes when he has to hear it.
TEST(ReservedChars, HearWhatIsSaidOfThem)
{
    UiClient client;
    const SmallModel model(client);
    client.SetServerInfoReceived(true);
    constexpr int16_t elsewhere = 7; // so that nobody has to be made
    for (const int32_t id : { 71, 72, 73 })
        client.QueueReservedChar({ .charId = { id }, .map = elsewhere });
    client.Receive(GAMEMSG_RESPONSE_HEROPOS, CharPlace{ .charId = { 71 }, .x = 30, .y = 40 });
    client.Receive(GAMEMSG_RESPONSE_STOPPERSONALSHOP, ShopClosed{ .charId = CharId{ 72 } });
    // Nobody with the id 74 waits; news of him must not put him in the line, which the third take
    // below confirms.
    client.Receive(GAMEMSG_RESPONSE_STOPPERSONALSHOP, ShopClosed{ .charId = CharId{ 74 } });

    cltCharLoginInfo walker, other, nobody;
    // Taken in the order of arrival: 71 with the place he was moved to, then 73, since 72 has left
    // the line because of the message about his shop.
    ASSERT_TRUE(client.TakeReservedChar(&walker, cltClient::kReservedAll));
    ASSERT_TRUE(client.TakeReservedChar(&other, cltClient::kReservedAll));
    EXPECT_FALSE(client.TakeReservedChar(&nobody, cltClient::kReservedAll));
    EXPECT_EQ(walker.charId.value, 71);
    EXPECT_EQ(walker.x, 30);
    EXPECT_EQ(walker.y, 40);
    EXPECT_EQ(other.charId.value, 73) << "the trader has come";
}
