/*
 * Maps a key press to one switch or display setting of the current world, and mostly confirms it
 * with a white line in the text motion list. RightAltKeys walks a table of keys and functions,
 * calls the first whose key was pressed and stops there. Picture effects and tree hiding keep
 * their state as bits in the client's post-effect request, while game logic and the map grid keep
 * theirs in static locals here.
 */
#include "client/cltClient.h"
#include "client/present/NDInput.h"
#include "client/present/cltTextMotion.h"
#include "core/NotBuilt.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"

#include <numbers>

using namespace platform;

namespace
{
    void Say(const char16_t* text)
    {
        if (auto* lines = pclClient->GetTextMotion())
            lines->SetLineforText(text, kLineWhite);
    }

    // The request word itself holds the state, so nothing can drift apart. With bit 2 and a
    // request of 0 the test gives true, the bit is set and the "on" text is shown; the next press
    // finds 2 and clears it.
    void SwitchPicture(uint32_t bit, const char16_t* on, const char16_t* off)
    {
        const bool now = !(pclClient->GetPostFxRequest() & bit);
        pclClient->SetPostFxRequest(bit, now);
        Say(now ? on : off);
    }

    // The bit means hidden, so the drawing flag is its opposite. The world parameter is unused and
    // is there only to fit the table's function type.
    void SwitchTrees(NWorldManager&)
    {
        constexpr uint32_t kTreesHidden = 8;
        const bool hide = !(pclClient->GetPostFxRequest() & kTreesHidden);
        pclClient->SetPostFxRequest(kTreesHidden, hide);
        GetSpeedTreeManager().SetDrawing(!hide);
        Say(hide ? u"Tree Off" : u"Tree On");
    }

    void SwitchLogic(NWorldManager& world)
    {
        // One flag serves every world and outlives each of them; it is not read back from the
        // world.
        static bool on = true;
        world.SetLogicOn(on = !on);
        Say(on ? u"GameLogic Update On" : u"GameLogic Update Off");
    }

    void SwitchGrid(NWorldManager& world)
    {
        static bool on = false;
        // The flag turns only when there is a terrain; without one the message repeats the old
        // state.
        if (auto* terrain = world.GetTerrain())
            terrain->SetGridRootVisible(on = !on);
        Say(on ? u"Map Grid On" : u"Map Grid Off");
    }

    // The camera reports its angle in radians but takes degrees, so the value is converted before
    // the step is added.
    void ChangeFov(NWorldManager& world, float degrees)
    {
        constexpr float kDegrees = 180 / std::numbers::pi_v<float>;
        if (auto* camera = world.GetCamera())
            camera->SetFovDegrees(camera->GetFieldOfView() * kDegrees + degrees);
    }
}

// What game masters look at the world with. The first key that is pressed counts.
void NDInput::RightAltKeys()
{
    auto* world = GetCurrentWorldManager();
    if (!world)
        return;
    // Lambdas without captures convert to plain function pointers, which lets the table be
    // constexpr. Order matters when several keys are pressed in one frame.
    static constexpr struct
    {
        int32_t key;
        void (*act)(NWorldManager& world);
    } actions[] = {
        { kKey1, SwitchGrid },
        { kKey1 + 1, [](NWorldManager&) { SwitchPicture(2, u"GrayScale on", u"CrayScale Off"); } },
        { kKey1 + 2, [](NWorldManager&) { SwitchPicture(4, u"AfterImage On", u"AfterImage Off"); } },
        { kKeyT, SwitchTrees },
        { kKeyR, [](NWorldManager&) { NOT_BUILT("reloading the house-editing settings"); } },
        { kKeyX, SwitchLogic },
        { kKeyH, [](NWorldManager&) { pclClient->SetDeveloperView(!pclClient->IsDeveloperView()); } },
        { kKey0, [](NWorldManager& world) { ChangeFov(world, -0.5f); } },
        { kKey1 + 8, [](NWorldManager& world) { ChangeFov(world, 0.5f); } },
    };
    for (const auto& [key, act] : actions)
        if (keys.WasPressed(key))
            return act(*world);
    // The unary plus turns the key constants into integers, so that the braced list has a single
    // element type.
    for (const int32_t key : { kKey1 + 6, +kKeyD, +kKeyC, +kKeyK, +kKeyL, +kKeyS, +kKeyW })
        if (keys.WasPressed(key))
            NOT_BUILT("developer displays of the world");
}
