// A little of everything that dialogs show. A model that becomes real gets its two or three entries here, and every
// dialog is tried with them.
#pragma once

#include "client/managers/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "tests/TestClient.h"

#pragma pack(push, 1)
struct WorldsAnswer
{
    uint16_t count = 3;
    WorldRecord worlds[3];
};
#pragma pack(pop)

inline WorldRecord MakeWorld(int32_t id, std::u16string_view name, int32_t state, uint8_t rank = 0)
{
    WorldRecord world;
    world.number = uint16_t(id);
    world.id = id;
    world.rank = rank;
    world.open = 1;
    world.statusWords[0] = state << 16;
    CopyText(world.key, std::size(world.key), name);
    CopyText(world.name, std::size(world.name), name);
    return world;
}

inline void FillModel(TestClient& client)
{
    client.GetServerList()->Load(FrontMsg(kFrontWorlds,
        WorldsAnswer{ 3, { MakeWorld(1, u"North", 0), MakeWorld(2, u"South", 3, 120), MakeWorld(3, u"East", 7) } }));
}
