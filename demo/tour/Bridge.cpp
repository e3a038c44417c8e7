// The hero goes over the river: who clicks at a bridge means its deck, not the ground that lies below it.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/VillageGround.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"

using namespace demo;

static constexpr float kMiddle = bridge::kSouth + 2; // of a row of tiles

static Point TileAt(float x)
{
    const CellKey cell = GetWorldManager(kFieldWorld)->GetPath().WorldToPathCell({ x, kMiddle, 0 });
    return { cell.x, cell.y };
}

static Script ClickOnBridge(float x, const char* picture)
{
    const float height = BridgeHeight(x, kMiddle).value_or(0);
    Point mouse;
    GetWorldManager(kFieldWorld)->WorldToScreen({ x, kMiddle, height }, mouse.x, mouse.y);
    ClickAt(mouse);
    co_await Until(
        "he stands where the mouse was", [=] { return OwnTile() == TileAt(x) && !IsWalking(); }, 15'000);
    co_await Wait(1'500);
    SavePicture(picture);
    Expect(std::abs(FindOwnChar()->GetWorldPos().z - height) < 0.2f, "he stands on the bridge");
}

SCRIPT(over_the_bridge)
{
    StartServer({ .monsters = false }); // a pack lives on the bank
    co_await GoToVillage();
    co_await Wait(1'500);
    const Point foot = TileAt(bridge::kWest - 3);
    co_await BeginNear(int16_t(foot.x), int16_t(foot.y));
    SavePicture("bridge-before");
    // As far as the windows leave the view free.
    for (const auto& [x, picture] :
        { std::pair(bridge::kWest + 0.9f, "bridge-steps"), { bridge::kDeckWest + 0.6f, "bridge-up" },
            { bridge::kDeckWest + 4.2f, "bridge-deck" }, { bridge::kDeckWest + 7.8f, "bridge-over" } })
        co_await ClickOnBridge(x, picture);
}
