// What cltClient keeps for its two connections. Only its own network steps look inside.
#pragma once

#include "net/ITZPerson.h"
#include "net/ITZSessionPool.h"
#include "net/RequestGuard.h"

#include <map>
#include <optional>
#include <set>

class ClientNetwork
{
public:
    static constexpr size_t kGame = 0;
    static constexpr size_t kLogin = 1;

    ClientNetwork(size_t count, size_t receiveSize, size_t sendSize, FrameMode mode)
        : pool(count, receiveSize, sendSize, mode)
    {
    }

    ITZSession& Game() { return *pool.GetSession(kGame); }
    ITZSession& Login() { return *pool.GetSession(kLogin); }

    ITZSessionPool pool;
    std::vector<std::unique_ptr<ITZPerson>> persons;

    // The server's keys have arrived; nothing is sent before.
    bool gameReady = false;
    bool loginReady = false;
    bool loginAnswered = false; // to the account, a password or a chosen world; the player may now take his time

    std::optional<uint32_t> gameAsked;            // client clock, as below; nothing: not connecting
    std::optional<platform::HostLookup> gameHost; // since gameAsked
    uint32_t gameConnected = 0;
    bool isWaitTold = false; // that the game server has not answered yet
    RequestGuard guard;
    std::optional<uint32_t> lastHeartbeat;
    int32_t unheard = 0;            // heartbeats since the server was heard
    bool answersHeartbeats = false; // else its silence says nothing
    uint32_t serverTimeAt = 0;      // when the server's time was right
    struct WayBack
    {
        uint32_t asked; // when the server was asked to let the player go
        int32_t screen;
    };
    std::optional<WayBack> wayBack; // until the server is heard again

    struct Count
    {
        int32_t messages = 0;
        int64_t bytes = 0;
    };
    std::map<int32_t, Count> received; // by type
    int32_t damagedMessages = 0;
    std::set<uint16_t> unknownFrontTypes;

    // Finding a login server
    uint16_t loginPort = 0; // the only one that is tried; 0: any of the usual ones
    std::optional<uint32_t> lastAttempt;
    std::optional<uint32_t> cycleStart;
    uint16_t connectPort = 0; // being tried; 0: none
    uint32_t loginHeard = 0;  // since when it has been silent
    std::optional<platform::HostLookup> addresses[2];
    std::optional<uint32_t> lastKeepAlive;
};
