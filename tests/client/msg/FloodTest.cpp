// A server that sends much, and nothing sound, takes neither the player's memory nor his pictures.
#include "client/msg/ClientMsgMap.h"
#include "core/Log.h"
#include "core/Random.h"
#include "demo/DemoPart.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "platform/Machine.h"
#include "tests/NumberedTexts.h"
#include "tests/client/WholeGame.h"
#include "ui/cltDUIManager.h"

#include <gtest/gtest.h>

#include <chrono>
#include <set>

namespace
{
    struct Flood : WholeGame
    {
        Flood()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            InstallNumberedTexts(folder);
            folder.InstallWide(LanguagePath(u"Font/FontInfo.ndt"), // else each window looks for it anew
                u"//\r\n<data>\r\nkey\tface\tsize\tkind\tfile\r\nFI_FREETYPE\tsans\t12\tTRUE\tsans.ttf\r\n<end>\r\n");
            client->Init();
            SetLogSink([](LogLevel, std::string_view) {});
        }
        ~Flood() { SetLogSink(nullptr); }

        void TakeOne(uint16_t type)
        {
            client->SetGameState(kStatePlaying); // some lead out of the game
            cltCharManager& characters = *client->GetCharManager();
            if (!characters.IsCharSlotUsed(1))
            {
                characters.GetChar(1)->Init(1, { .unique = 1 }, 1, {}, true);
                characters.AddChar(*characters.GetChar(1));
            }
            std::vector<std::byte> body(size_t(RandomBelow(2) ? 120 : RandomBelow(600)));
            for (size_t i = 0; i < body.size(); i += RandomBelow(2) ? 2 : 4) // plausible numbers
                body[i] = std::byte(RandomBelow(3) ? 0 : RandomBelow(256));
            client->DispatchServerMsg(cltMsg(type, int32_t(body.size()), body.data()), 1);
            client->GetDUIManager()->CloseQueuedDialogs();
        }

        // Not more than a second's pause, nor memory that grows with each message.
        void Take(uint16_t type, int32_t count)
        {
            constexpr uint64_t kMuch = 4 << 20;
            const uint64_t before = platform::HeapInUse();
            const auto start = std::chrono::steady_clock::now();
            for (int32_t i = 0; i < count; i++)
                TakeOne(type);
            const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - start;
            EXPECT_LT(passed.count(), kPatience) << "message " << type;
            EXPECT_LT(platform::HeapInUse(), before + kMuch) << "message " << type;
            client->GetDUIManager()->LeaveGame({});
            client->GetDUIManager()->CloseQueuedDialogs();
        }

        static constexpr double kPatience = 20; // the sanitizers take their time
    };
}

TEST(ServerFlood, TakesNeitherMemoryNorTime)
{
    std::set<uint16_t> types;
    Registered<MsgEntry>::ForEach([&](const MsgEntry& entry) { types.insert(entry.type); });
    SeedRandom(11);
    Flood game;
    for (const uint16_t type : types)
        game.Take(type, 40);
}

TEST(ServerFlood, MixedMessagesTakeNoMemory)
{
    constexpr int32_t kMessages = 20'000;
    constexpr uint64_t kMuch = 64 << 20;
    std::vector<uint16_t> types;
    Registered<MsgEntry>::ForEach([&](const MsgEntry& entry) { types.push_back(entry.type); });
    SeedRandom(12);
    Flood game;
    const uint64_t before = platform::HeapInUse();
    for (int32_t i = 0; i < kMessages; i++)
        game.TakeOne(types[size_t(RandomBelow(int32_t(types.size())))]);
    EXPECT_LT(platform::HeapInUse(), before + kMuch);
}
