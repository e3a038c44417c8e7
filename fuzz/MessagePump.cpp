#include "core/Log.h"
#include "fuzz/FuzzTarget.h"
#include "net/FrontMsg.h"
#include "platform/Paths.h"
#include "present/ClientNetwork.h"
#include "tests/client/WholeGame.h"

#include <cstdlib>
#include <cstring>

namespace
{
    struct Surroundings : WholeGame // FUZZ_DATA names a folder with the game's data
    {
        Surroundings()
        {
            if (const char* const data = std::getenv("FUZZ_DATA"))
                platform::SetDataFolders(data, folder.user);
            client = std::make_unique<cltClient>(u"Kestrovia", nullptr, 2);
            client->Init();
        }
    };
}

// What a server may send. The first byte says which server, and in pieces of what size it comes.
FUZZ_TARGET(MessagePump)
{
    if (data.empty())
        return;
    SetLogSink([](LogLevel, std::string_view) {});
    {
        const bool game = data[0] & 1;
        const size_t piece = 1 + size_t(data[0] >> 1) * 8;
        data = data.subspan(1);

#ifdef FUZZ_PROGRAM
        static // it takes half a second to make all that the game has
#endif
            Surroundings surroundings;
        cltClient& client = *surroundings.client;
        ITZRecvBuffer ring(0, FrameMode::Total16);
        bool good = true;
        while (good && !data.empty())
        {
            const auto space = ring.GetWriteSpace();
            const size_t size = std::min({ space.size(), data.size(), piece });
            std::memcpy(space.data(), data.data(), size);
            data = data.subspan(size);
            good = ring.Append(size);
            if (game)
                client.TakeMessages(ring);
            for (; !game && ring.CountFrames(); ring.Pop())
                client.HandleFrontServerMsg(FrontMsg::Received(ring.Peek()));
        }
        client.ResetGameState(); // the connection is over
    }
    SetLogSink(nullptr);
}
