/*
 * Checks that a person is known by home server and number together, so the same number from
 * another server is somebody else.
 */
#include "game/char/HomeServers.h"

#include "game/char/Lookups.h"
#include "net/records/ServerInfo.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

template <class One, class Other>
concept Comparable = requires(One one, Other other)
{
    one == other;
};
// A full id must not compare with a bare number, as the server would be left out; the concept
// makes this a check at compile time.
static_assert(Comparable<FullPersonId, FullPersonId> && !Comparable<FullPersonId, PersonId>);

TEST(HomeServers, TellThePlayerFromWhoHasHisNumberElsewhere)
{
    constexpr int32_t home = 1, other = 2, whereTheyMeet = 3;
    constexpr PersonId self{ 7 }, friendly{ 8 };
    UiClient client;
    const SmallModel model(client);
    FindOwnPerson()->SetPersonId(self);
    // The order counts: only the first round names server 1 as the player's own, and the second
    // must still know it as his home.
    for (const ServerInfo& info : { ServerInfo{ .ownServer = home },
             ServerInfo{ .ownServer = whereTheyMeet, .attributes = kServerSeveralServers } }) // he still lives at home
    {
        SCOPED_TRACE(info.ownServer);
        client.SetServerInfo(info);
        EXPECT_TRUE(IsOwnPerson({ home, self }));
        EXPECT_TRUE(IsOwnPerson(FullPersonId(self)));
        EXPECT_FALSE(IsOwnPerson({ other, self }));
        EXPECT_FALSE(IsOwnPerson({ home, friendly }));
        EXPECT_EQ(NumberHere({ home, friendly }), friendly);
        EXPECT_FALSE(NumberHere({ other, friendly }));
    }
}
