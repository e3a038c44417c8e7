// A client with all that the game has, but no window; its worlds are bare.
#pragma once

#include "client/Renderer.h"
#include "core/Lifetime.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "platform/Prompt.h"
#include "tests/NumberedTexts.h"
#include "tests/SourceDir.h"
#include "tests/TestFolder.h"
#include "ui/cltDUIManager.h"

#include <gtest/gtest.h>

#include <fstream>
#include <iterator>
#include <memory>
#include <span>
#include <string_view>
#include <vector>

struct WholeGame
{
    WholeGame()
    {
        folder.InstallWide(u"NTexture\\TerrainTiles2\\SetList.ndt", u"[TileName]\r\n1\tgrass\r\n");
        folder.InstallWide(u"NTexture\\TerrainTiles2\\grass\\grass.ndt", u"[Data]\r\n0\tgrass\r\n");
        folder.InstallWide(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.ndt", u"[Data]\r\n0\tsoft\r\n");
        demo::SaveDds(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.dds", platform::Image(16, 16));
        folder.InstallWide(u"NTPath\\TPathAreaList.ndt", u"[Data]\r\n1\t0\ttown\ttown\t60C060\r\n");
        folder.InstallWide(u"NModel\\nobLibrary2.ndt", u"[data]\r\n");
        std::ifstream fragments(SourceDir() / "data/Shaders/Fragments.xml"); // materials are made once a process
        folder.Install(u"Shaders\\Fragments.xml", std::string(std::istreambuf_iterator<char>(fragments), {}));
    }
    ~WholeGame()
    {
        client.reset();
        ShutdownEngine();
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    std::unique_ptr<cltClient> client;
};

// … with all its windows and texts, and a hero who plays.
struct PlayedGame : WholeGame
{
    static constexpr int16_t kHero = 1;

    explicit PlayedGame(std::span<const std::string_view> tables = {})
    {
        constexpr std::string_view layouts[] = { "Layouts" };
        EXPECT_TRUE(WriteDemoParts(layouts));
        if (!tables.empty())
            EXPECT_TRUE(WriteDemoParts(tables));
        client = std::make_unique<cltClient>(u"Kestrovia", nullptr, 2); // who draws layouts has none
        InstallNumberedTexts(folder);
        folder.InstallWide(LanguagePath(u"Font/FontInfo.ndt"), // else each window looks for it anew
            u"//\r\n<data>\r\nkey\tface\tsize\tkind\tfile\r\nFI_FREETYPE\tsans\t12\tTRUE\tsans.ttf\r\n<end>\r\n");
        client->Init();
    }
    ~PlayedGame() { Lives::End(LivesFor::Connection); } // what was told here concerns no other test

    // Some messages lead out of the game: each finds the hero there.
    void Take(uint16_t type, const std::vector<std::byte>& body)
    {
        client->SetGameState(kStatePlaying);
        cltCharManager& characters = client->GetCharManager();
        if (!characters.IsCharSlotUsed(kOwnSlot))
        {
            characters.GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { kHero } }, 1, {}, true);
            characters.AddChar(*characters.GetChar(kOwnSlot));
        }
        client->DispatchServerMsg(cltMsg(type, int32_t(body.size()), body.data()), 1);
        client->GetDUIManager().CloseQueuedDialogs();
    }
};
