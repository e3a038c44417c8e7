/*
 * Runs one developer action for each press of a game master's hot key. RightAltKeys fetches the
 * current world, walks a table of keys and functions, and calls the first whose key was pressed in
 * this frame. The functions share one signature so that they fit the table, even where they have
 * no use for the world. No state is kept here: each switch reads its present setting from the
 * client, the world or a manager, and sets the opposite.
 */
#include "engine/scene/BlockerData.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NVisTracker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/RoadPointDisplay.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/NDInput.h"
#include "present/cltTextMotion.h"

#include <numbers>

using namespace platform;

namespace
{
    void Say(const char16_t* text) { pclClient->GetTextMotion().SetLineforText(text, kLineWhite); }

    void ReloadHouseSettings(NWorldManager&)
    {
        LoadHousingWallSettings();
        House().GetDecorations().LoadEditSettings();
    }

    // The new state is the opposite of the bit in the client's request. With a request of 6 and
    // bit 2, 6 & 2 is not zero, so now is false and the off text is said.
    void SwitchPicture(uint32_t bit, const char16_t* on, const char16_t* off)
    {
        const bool now = !(pclClient->GetPostFxRequest() & bit);
        pclClient->SetPostFxRequest(bit, now);
        Say(now ? on : off);
    }

    void SwitchTrees(NWorldManager&)
    {
        // This bit means hidden, so it is set when the trees are not drawn. The tree manager gets
        // the opposite value, and both must change together or the next press would start from the
        // wrong state.
        constexpr uint32_t kTreesHidden = 8;
        const bool hide = !(pclClient->GetPostFxRequest() & kTreesHidden);
        pclClient->SetPostFxRequest(kTreesHidden, hide);
        GetSpeedTreeManager().SetDrawing(!hide);
        Say(hide ? u"Tree Off" : u"Tree On");
    }

    void SwitchLogic(NWorldManager& world)
    {
        world.Toggle(kMoveCharacters);
        // Asked after the toggle, so the text tells the new state.
        Say(world.IsOn(kMoveCharacters) ? u"GameLogic Update On" : u"GameLogic Update Off");
    }

    void ShowGrid(NWorldManager& world, bool on) { world.GetTerrain().SetGridRootVisible(on); }

    // Where one can go, laid over the ground.
    void SwitchGrid(NWorldManager& world)
    {
        constexpr float opacity = 0.35f;
        // The view mode of the path display decides, not whether the grid is visible. Grid and
        // path display then get the same value.
        const bool on = world.GetPath().GetViewMode() == kPathHidden;
        ShowGrid(world, on);
        world.GetPath().SetPathDisplay(opacity, on);
        Say(on ? u"Map Grid On" : u"Map Grid Off");
    }

    void SwitchRoads(NWorldManager&)
    {
        RoadPointDisplay* const roads = GetRoadPointDisplay();
        const cltCharCommon* const own = FindOwnChar();
        // A negative map means that no roads are shown. On map 12 the first press passes 12 and
        // the next one -1. Without a character of one's own there is no map to take, so nothing
        // happens.
        if (roads && own)
            roads->Show(roads->GetMap() < 0 ? own->GetMapIndex() : -1);
    }

    // FindNode is a template argument so that the counting function needs no capture. It looks the
    // world up anew at each count, holds no pointer to one that may be gone, and gives 0 without a
    // world or node. Only direct children count.
    template <auto FindNode>
    void CountChildren(NVisTracker& graphs, const char* name, Color colour)
    {
        const auto count = []
        {
            NWorldManager* const world = GetCurrentWorldManager();
            const NiNode* const node = world ? FindNode(*world) : nullptr;
            return node ? float(node->GetChildCount()) : 0;
        };
        graphs.AddCountGraph("Object Count", count, name, colour);
    }

    void CountObjects(NVisTracker& graphs)
    {
        CountChildren<[](NWorldManager& world) { return world.GetChars().GetCharSceneRoot(); }>(
            graphs, "Characters", 0xFFFF0000);
        CountChildren<[](NWorldManager& world) { return world.GetDoodads().GetRootNode(); }>(
            graphs, "Doodads", 0xFF00FF00);
        CountChildren<[](NWorldManager& world) { return world.GetFreeNodeRoot(); }>(graphs, "Effects", 0xFFFFFF00);
    }

    void SwitchGraphs(NWorldManager&)
    {
        NVisTracker& graphs = GetPerformanceOverlay();
        // The object graphs are added only when CreateTrackers reports success, not at each press,
        // which would add them again.
        if (graphs.CreateTrackers())
            CountObjects(graphs);
        graphs.ShowTrackers(!graphs.IsShown());
    }

    // Makes a table function out of a world switch, one for each value of kWhich.
    template <WorldSwitch kWhich>
    void Switch(NWorldManager& world)
    {
        world.Toggle(kWhich);
    }

    void ChangeFov(NWorldManager& world, float degrees)
    {
        // The camera gives its angle in radians but takes degrees. An angle of 0.7854 is about 45
        // degrees, so a step of 0.5 sets 45.5. No limit is applied here.
        constexpr float kDegrees = 180 / std::numbers::pi_v<float>;
        world.GetCamera().SetFovDegrees(world.GetCamera().GetFieldOfView() * kDegrees + degrees);
    }
}

// What game masters look at the world with. The first key that is pressed counts.
void NDInput::RightAltKeys()
{
    auto* world = GetCurrentWorldManager();
    if (!world)
        return;
    // The digits are counted on from kKey1, while 0 has its own name. Functions written in place
    // must capture nothing, or they would not convert to the plain pointer act.
    static constexpr struct
    {
        int32_t key;
        void (*act)(NWorldManager& world);
    } actions[] = {
        { kKey1, SwitchGrid },
        { kKey1 + 1, [](NWorldManager&) { SwitchPicture(2, u"GrayScale on", u"CrayScale Off"); } },
        { kKey1 + 2, [](NWorldManager&) { SwitchPicture(4, u"AfterImage On", u"AfterImage Off"); } },
        { kKey1 + 6, SwitchRoads },
        { kKeyT, SwitchTrees },
        { kKeyR, ReloadHouseSettings },
        { kKeyU, SwitchGraphs },
        { kKeyD, Switch<kDrawDoodads> },
        { kKeyC, Switch<kDrawCharacters> },
        { kKeyK, Switch<kDrawSky> },
        { kKeyL, Switch<kDrawGround> },
        { kKeyS, Switch<kDrawShadows> },
        { kKeyW, Switch<kDrawWater> },
        { kKeyX, SwitchLogic },
        { kKeyH, [](NWorldManager&) { pclClient->SetDeveloperView(!pclClient->IsDeveloperView()); } },
        { kKey0, [](NWorldManager& world) { ChangeFov(world, -0.5f); } },
        { kKey1 + 8, [](NWorldManager& world) { ChangeFov(world, 0.5f); } },
        { kKeyG, [](NWorldManager& world) { ShowGrid(world, true); } },
    };
    // The order of the table settles which key wins: with T and R pressed in the same frame, the
    // trees switch and the house settings are not reloaded.
    for (const auto& [key, act] : actions)
        if (keys.WasPressed(key))
            return act(*world);
}
