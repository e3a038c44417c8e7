// A headless client with its own loopback server: steps of the main loop are made until something has happened.
#pragma once

#include "core/Random.h"
#include "demo/server/LoopbackServer.h"
#include "game/LoginRecord.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/Clock.h"
#include "present/ClientNetwork.h"
#include "tests/TestClient.h"

#include <thread>

// Leads the client's fixed login ports to the server's free one, and cuts all traffic into small random pieces.
class TestSockets : public platform::SocketCalls
{
public:
    // The hook holds for the whole process, so two of these must not live at the same time.
    TestSockets() { platform::SetSocketCalls(this); }
    ~TestSockets() override { platform::SetSocketCalls(nullptr); }

    platform::ConnectResult Connect(int handle, const platform::SocketAddress& address) override
    {
        // Ports 5300 to 5319 lead to loginPort, all others pass unchanged. loginPort is read at
        // each connect and must be set before the client's threads start.
        const bool login = address.port >= 5300 && address.port < 5320;
        return SocketCalls::Connect(handle, { address.host, login ? loginPort : address.port });
    }
    ptrdiff_t Receive(int handle, void* out, size_t size) override
    {
        // Asking for less loses nothing: the rest stays in the socket for the next call.
        return SocketCalls::Receive(handle, out, Piece(size));
    }
    ptrdiff_t Send(int handle, const void* data, size_t size) override
    {
        return blocked ? 0 : SocketCalls::Send(handle, data, Piece(size));
    }

    uint16_t loginPort = 0;
    // Atomic, like blocked, because the network threads read it while a test may change it.
    std::atomic<int32_t> largestPiece = 0; // 0: as it comes
    std::atomic<bool> blocked = false;     // nothing can be sent

private:
    size_t Piece(size_t size) const
    {
        // With a limit of 8, a request for 100 bytes becomes one of 1 to 8. The 1 matters: a read
        // of zero bytes would look like a closed connection.
        return largestPiece ? std::min<size_t>(size, size_t(1 + RandomBelow(largestPiece))) : size;
    }
};

inline ServerConfig WithoutOthers(ServerConfig config)
{
    // Switched off whatever the caller asked for, so a test that wants one of them cannot get it
    // through its config.
    config.companions = config.villagers = config.monsters = config.dayGifts = false;
    return config;
}

template <class Client>
struct OnlineClientOf
{
    explicit OnlineClientOf(const ServerConfig& config = {}) : server(OnFreePorts(WithoutOthers(config)))
    {
        sockets.loginPort = server.GetLoginPort();
        // The address comes from this file and the port from TestSockets; both must be in place
        // before the threads start below.
        client.folder.InstallWide(
            u"ServerIP.ndt", u"//\r\n<data>\r\nfirst\tsecond\r\n127.0.0.1\t127.0.0.1\r\n<end>\r\n");
        client.StartNetworkThreads();
    }

    cltClientLoginMgr& Login() { return client.GetLoginMgr(); }

    void Step()
    {
        // Applies to a client whose clock can be set; with any other client the time passes by
        // itself. The clock moves before SetClock reads it.
        if constexpr (requires { client.clock.Advance(1); })
            client.clock.Advance(1);
        client.SetClock(platform::Clock::Milliseconds());
        client.NetworkStep();
        Login().LoginAction();
    }

    template <class Condition>
    bool Until(Condition happened, int milliseconds = 10'000)
    {
        // The limit runs on real time, so a test clock that is moved by Step does not use it up.
        // With 200 microseconds of sleep in each round, ten seconds hold at most 50,000 steps.
        const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
        // Asked before the first step: what is already true costs no step.
        while (!happened())
        {
            if (std::chrono::steady_clock::now() > end)
                return false;
            Step();
            std::this_thread::sleep_for(std::chrono::microseconds(200));
        }
        return true;
    }

    bool LogIn() // up to the world list
    {
        LoginRecord typed;
        CopyText(typed.account, std::size(typed.account), u"demo");
        CopyText(typed.password, std::size(typed.password), u"secret");
        return Login().Login(typed) && Until([&] { return Login().GetState() == kLoginListed; });
    }

    void SendToClient(std::vector<std::byte> bytes)
    {
        // The bytes move into the task, which therefore does not depend on anything local to this
        // call.
        server.Do([bytes = std::move(bytes)](LoopbackServer& there)
            { there.ForEachPlayer([&](GamePeer& player) { player.SendBytes(bytes); }); });
    }

    bool EnterGame() // up to the complete character list
    {
        if (!LogIn())
            return false;
        Login().SelectWorldById(kServerId);
        // SendGameLogin is tried again after each step until it returns 1. The list is complete
        // when its fifth entry carries its own index, 4.
        return client.EnterGameServer() && Until([&] { return client.SendGameLogin() == 1; }) &&
               Until([&] { return client.GetCharList()[4].index == 4; });
    }

    // The order matters: the sockets are in place before server and client are made, and go last,
    // after both have been destroyed.
    TestSockets sockets;
    LoopbackServer server;
    Client client;
};
using OnlineClient = OnlineClientOf<TestClient>;
