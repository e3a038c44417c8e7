// Who lives in Millbrook: everybody stands where he works, and greets who comes.
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "demo/world/Jar.h"
#include "demo/world/MapWays.h"
#include "net/GameMsg.h"
#include "net/records/cltCharLoginInfo.h"

#include <algorithm>
#include <cstring>
#include <iterator>

namespace
{
    // Sends the eight people of Millbrook to a player who enters that map, and finds their names
    // by id. Both functions build the id from this number plus the index in kMillers, so the third
    // entry has 9103. A new order of the table therefore gives people other ids, but the two
    // functions still agree.
    constexpr int32_t kFirstId = 9101;
    constexpr struct
    {
        uint16_t kind;
        const char16_t* name;
        int16_t x, y; // tiles
        float heading;
    } kMillers[] = { { 7003, u"Miller Jorn", 196, 138, 3.6f }, { 7004, u"Sister Maud", 161, 176, 2.2f },
        { 7001, u"Old Barnaby", 145, 173, 4.2f }, { 7005, u"Hedda", 146, 180, 1.2f }, { 7006, u"Tim", 158, 184, 2.8f },
        { 7002, u"Guard Ansgar", 166, 168, 2.6f }, { 7007, u"Wilma", 152, 177, 5.4f },
        { demo::kJarKeeper, u"Sefa", demo::kJarX, demo::kJarY, 1.4f } };
}

static void ShowMillers(GamePeer& player)
{
    // Bit 16 of a 64-bit word, which memcpy writes into the status without relying on alignment.
    constexpr uint64_t hasOwnName = 0x10000;
    // Nobody is sent either when Millbrook is itself the map in the configuration.
    if (player.map != demo::kMillbrookMap || player.map == player.GetConfig().map)
        return;
    for (size_t i = 0; i < std::size(kMillers); i++)
    {
        cltCharLoginInfo info;
        info.kind = kMillers[i].kind;
        info.heading = kMillers[i].heading;
        info.charId = GiveNumber<CharId>(kFirstId + int32_t(i));
        info.map = demo::kMillbrookMap;
        info.x = kMillers[i].x;
        info.y = kMillers[i].y;
        std::memcpy(info.status + 24, &hasOwnName, sizeof hasOwnName);
        player.Send(GAMEMSG_RESPONSE_LOGIN, info);
    }
}
ON_MAP(ShowMillers, EntryPhase::People);

const char16_t* FindMillersName(CharId charId)
{
    for (size_t i = 0; i < std::size(kMillers); i++)
        if (charId == GiveNumber<CharId>(kFirstId + int32_t(i)))
            return kMillers[i].name;
    // Null for every id that is not in the table, so the caller has to test it.
    return nullptr;
}
