// A server that sends much, and nothing sound, takes neither the player's memory nor his pictures.
#include "client/msg/ClientMsgMap.h"
#include "core/Log.h"
#include "core/Random.h"
#include "platform/Machine.h"
#include "tests/client/WholeGame.h"
#include "ui/cltDUIManager.h"

#include <gtest/gtest.h>

#include <chrono>
#include <set>

namespace
{
    struct Flood : PlayedGame
    {
        // The log sink is global, so the destructor has to clear it again or the silence would
        // outlast this game. The base class is already built when this body runs.
        Flood()
        {
            SetLogSink([](LogLevel, std::string_view) {});
        }
        ~Flood() { SetLogSink(nullptr); }

        void TakeOne(uint16_t type)
        {
            // Half of the bodies have 120 bytes, the others 0 to 599, so empty and cut off
            // messages occur as well.
            std::vector<std::byte> body(size_t(RandomBelow(2) ? 120 : RandomBelow(600)));
            // The step is drawn anew each time, and only the first byte of a step is written. With
            // two of three values zero, the body reads mostly as small numbers of 16 or 32 bits.
            for (size_t i = 0; i < body.size(); i += RandomBelow(2) ? 2 : 4) // plausible numbers
                body[i] = std::byte(RandomBelow(3) ? 0 : RandomBelow(256));
            Take(type, body);
        }

        // Not more than a second's pause, nor memory that grows with each message.
        void TakeMany(uint16_t type, int32_t count)
        {
            constexpr uint64_t kMuch = 4 << 20;
            // Measured anew for each type, so that what earlier types left behind is not held
            // against this one.
            const uint64_t before = platform::HeapInUse();
            const auto start = std::chrono::steady_clock::now();
            for (int32_t i = 0; i < count; i++)
                TakeOne(type);
            const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - start;
            EXPECT_LT(passed.count(), kPatience) << "message " << type;
            EXPECT_LT(platform::HeapInUse(), before + kMuch) << "message " << type;
            // Comes after the measurements: windows that the messages opened count towards the 4
            // MiB, but do not stay for the next type.
            client->GetDUIManager().LeaveGame({});
            client->GetDUIManager().CloseQueuedDialogs();
        }

        static constexpr double kPatience = 20; // the sanitizers take their time
    };
}

TEST(ServerFlood, TakesNeitherMemoryNorTime)
{
    std::set<uint16_t> types;
    Registered<MsgEntry>::ForEach([&](const MsgEntry& entry) { types.insert(entry.type); });
    // A fixed seed, set before the game is built, repeats the same messages in each run.
    SeedRandom(11);
    Flood game;
    for (const uint16_t type : types)
        game.TakeMany(type, 40);
}

TEST(ServerFlood, MixedMessagesTakeNoMemory)
{
    constexpr int32_t kMessages = 20'000;
    // 64 MiB over 20,000 messages leaves about 3,355 bytes for each. No windows are closed in
    // between, so what stays open counts too.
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
