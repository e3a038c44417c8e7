#include "client/Renderer.h"
#include "core/Log.h"
#include "demo/Dds.h"
#include "fuzz/FuzzTarget.h"
#include "game/cltClient.h"
#include "net/FrontMsg.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "present/ClientNetwork.h"
#include "tests/TestFolder.h"

#include <cstdlib>
#include <cstring>
#include <memory>

namespace
{
    // A client with all that the game has; its worlds are bare, unless FUZZ_DATA names a folder with the game's data.
    struct Surroundings
    {
        Surroundings()
        {
            folder.InstallWide(u"NTexture\\TerrainTiles2\\SetList.ndt", u"[TileName]\r\n1\tgrass\r\n");
            folder.InstallWide(u"NTexture\\TerrainTiles2\\grass\\grass.ndt", u"[Data]\r\n0\tgrass\r\n");
            folder.InstallWide(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.ndt", u"[Data]\r\n0\tsoft\r\n");
            demo::SaveDds(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.dds", platform::Image(16, 16));
            folder.InstallWide(u"NTPath\\TPathAreaList.ndt", u"[Data]\r\n1\t0\ttown\ttown\t60C060\r\n");
            folder.InstallWide(u"NModel\\nobLibrary2.ndt", u"[data]\r\n");
            if (const char* const data = std::getenv("FUZZ_DATA"))
                platform::SetDataFolders(data, folder.user);
            client->Init();
        }
        ~Surroundings()
        {
            client.reset();
            ShutdownEngine();
        }

        TestFolder folder;
        platform::ScriptedPrompts prompts;
        std::unique_ptr<cltClient> client = std::make_unique<cltClient>(u"Fuzzer", nullptr, 2);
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
