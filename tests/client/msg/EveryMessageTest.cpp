// Each message that the client knows may end where its sender has nothing more to say: it does what it does when the
// rest is written out as zeros.
#include "client/msg/ClientMsgMap.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "dialogs/community/CFGCPShowHelpDlg.h"
#include "platform/Clock.h"
#include "present/cltTextMotion.h"
#include "tests/client/WholeGame.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

namespace
{
    struct Listener : PlayedGame
    {
        // What the player has of it: lines over the game, and windows.
        std::string Hear(uint16_t type, const std::vector<std::byte>& body)
        {
            Take(type, body);
            std::string effects;
            cltTextMotion& lines = client->GetTextMotion();
            for (int32_t i = 0; i < lines.GetLineCount(); i++)
                effects += ToUtf8(lines.GetLine(i)) + "; ";
            lines = {};
            constexpr WindowId shownOnce = CFGCPShowHelpDlg::kId; // some help
            for (WindowId id{ 1 }; id.value <= cltDUIManager::kMaxId; id.value++)
                if (const auto* const dialog = client->GetDUIManager().FindDialog(id);
                    dialog && dialog->IsVisible() && id != shownOnce)
                    effects += Format("window %d; ", id.value);
            client->GetDUIManager().LeaveGame({});
            client->GetDUIManager().CloseQueuedDialogs();
            return effects;
        }

        platform::TestClock clock;
    };

    // By type and length; `behind` bytes more than are filled, or less.
    std::map<std::pair<uint16_t, int32_t>, std::string> HearAll(int32_t behind)
    {
        std::set<uint16_t> types;
        Registered<MsgEntry>::ForEach([&](const MsgEntry& entry) { types.insert(entry.type); });
        std::map<std::pair<uint16_t, int32_t>, std::string> effects;
        SetLogSink([](LogLevel, std::string_view) {});
        {
            SeedRandom(7);
            Listener listener;
            for (const uint16_t type : types)
                for (const int32_t length : { 8, 120 })
                {
                    std::vector<std::byte> body(size_t(length + behind));
                    for (int32_t i = 0; i < length; i += 4) // numbers of 32 bits
                        body[size_t(i)] = std::byte(Listener::kHero);
                    effects[{ type, length }] = listener.Hear(type, body);
                }
        }
        SetLogSink(nullptr);
        return effects;
    }
}

TEST(EveryMessage, MayEndWhereItHasNothingMoreToSay)
{
    const auto whole = HearAll(64), described = HearAll(0), oneByteLess = HearAll(-1);
    int32_t heard = 0;
    for (const auto& [message, effects] : whole)
    {
        SCOPED_TRACE(Format("message %d of %d bytes", message.first, message.second));
        EXPECT_EQ(described.at(message), effects);
        EXPECT_EQ(oneByteLess.at(message), effects);
        heard += !effects.empty();
    }
    EXPECT_GT(heard, 300) << "the others change only what a window shows later";
}
