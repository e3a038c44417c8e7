// A client with all that the game has, but no window; its worlds are bare.
#pragma once

#include "client/Renderer.h"
#include "demo/Dds.h"
#include "game/cltClient.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <memory>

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
    }
    ~WholeGame()
    {
        client.reset();
        ShutdownEngine();
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    std::unique_ptr<cltClient> client = std::make_unique<cltClient>(u"Kestrovia", nullptr, 2);
};
