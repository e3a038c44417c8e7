#include "core/Format.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "net/records/Login.h"
#include "net/records/WorldRecord.h"

static void SendKeys(FrontPeer& client)
{
    const FrontKeys keys{ .keyA = 250, .keyB = 17 }; // the first passes 255 after a few messages
    client.Send(kFrontKeys, keys);
    client.SetKeys(keys.keyA, keys.keyB);
}
ON_REQUEST(kConnected, SendKeys);

static void Login(FrontPeer& client, const FrontLoginRequest&)
{
    const ServerConfig& config = client.GetConfig();
    client.Send(kFrontLoginAnswer, FrontLoginAnswer{ .result = config.loginResult,
                                       .accountNumber = 90'071,
                                       .authority = config.authority,
                                       .sessionKey = { 'd', 'e', 'm', 'o' } });
}
ON_REQUEST(kFrontLogin, Login);

static void Accepted(FrontPeer& client)
{
    if (std::exchange(client.noticeSent, true))
        return; // later ones only keep the connection alive
    client.Send(kFrontNotice, TextField<128>(client.GetConfig().notice));
}
ON_REQUEST(kFrontKeepAlive2, Accepted);

static void ListWorlds(FrontPeer& client)
{
#pragma pack(push, 1)
    struct
    {
        uint16_t count = 2;
        WorldRecord worlds[2]; // nobody can log in to the second, only move there
    } list;
#pragma pack(pop)
    WorldRecord world{ .number = uint16_t(kServerNumber), .id = kServerId, .open = 1 };
    world.key = u"demo";
    world.name = client.GetConfig().world;
    world.address = u"127.0.0.1";
    world.port = client.GetServer().GetGamePort();
    list.worlds[0] = world;
    world.number = uint16_t(kNeighbourNumber);
    world.id = kNeighbourId;
    world.open = 0;
    world.name = kOtherWorld;
    list.worlds[1] = world;
    client.Send(kFrontWorlds, list);
}
ON_REQUEST(kFrontWorldList, ListWorlds);
