#include "game/login/cltClientLoginMgr.h"
#include "net/GameMsg.h"
#include "net/records/GameEntry.h"
#include "present/ClientNetwork.h"
#include "tests/TestClient.h"

#include <benchmark/benchmark.h>

// Messages of 64 bytes, from the loopback socket through ring, pump and message map to their handler.
static void MessagesToHandlers(benchmark::State& state)
{
    static constexpr int32_t kCount = 1'000'000;
    static constexpr int32_t kBatch = 1000;

    TestClient client;
    client.StartNetworkThreads();
    platform::Socket listener = platform::Socket::Listen({ platform::kLoopbackHost, 0 });

    std::vector<std::byte> batch;
    for (int32_t i = 0; i < kBatch; ++i)
    {
        const cltMsg msg(GAMEMSG_RESPONSE_GUILDPOINT, 64 - cltMsg::kHeaderSize); // has a handler that does nothing
        batch.insert(batch.end(), msg.GetBytes().begin(), msg.GetBytes().end());
    }

    WorldRecord& world = client.GetLoginMgr().GetChosenWorld();
    world.address = u"127.0.0.1";
    world.port = listener.LocalAddress().port;
    client.GetLoginMgr().SetMovePending(true); // no login server is needed
    client.GetLoginMgr().SetState(kLoginWorldChosen);
    // The client's clock stands still: he would give up a server that sends no keys.
    platform::Socket server;
    while (!server.IsOpen())
    {
        client.NetworkStep();
        server = listener.Accept();
    }

    const auto send = [&](std::span<const std::byte> bytes)
    {
        while (!bytes.empty())
        {
            const ptrdiff_t sent = server.Send(bytes.data(), bytes.size());
            bytes = bytes.subspan(size_t(std::max<ptrdiff_t>(sent, 0)));
            if (sent == 0)
                std::this_thread::yield();
        }
    };
    int32_t round = 0;
    for (auto _ : state)
    {
        ++round;
        const std::jthread sender(
            [&]
            {
                for (int32_t i = 0; i < kCount / kBatch; ++i)
                    send(batch);
                send(cltMsg(GAMEMSG_RESPONSE_CLIENTCHARUNIQUE, ClientCharUnique{ .charUnique = { round } }).GetBytes());
            });
        while (client.GetClientCharUnique().value != round)
            client.NetworkStep();
    }
    state.SetItemsProcessed(state.iterations() * kCount);
}
BENCHMARK(MessagesToHandlers)->UseRealTime()->Unit(benchmark::kMillisecond);
