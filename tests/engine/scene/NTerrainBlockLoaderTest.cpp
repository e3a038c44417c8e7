/*
 * Moves the focus of the terrain loader over a small map and checks, through a host that records
 * its calls, which blocks are there afterwards. Loading may happen on another thread, while
 * showing is expected on the thread that calls Update. The host also checks the order: the map
 * file is open before a block is loaded, and no block is loaded twice. Block numbers run row by
 * row, y * 12 + x.
 */
#include "engine/scene/NTerrainBlockLoader.h"

#include <gmock/gmock.h>

#include <set>
#include <thread>

namespace
{
    // Twelve by twelve blocks, two by two a unit.
    struct World : NTerrainBlockLoader::Host
    {
        bool LoadTerrainBlock(int32_t block, bool) override
        {
            EXPECT_TRUE(open);
            EXPECT_TRUE(loaded.insert(block).second);
            onOtherThread |= std::this_thread::get_id() != mainThread;
            return true;
        }
        void UnloadTerrainBlock(int32_t block, bool) override { EXPECT_EQ(loaded.erase(block), 1u); }
        void OnTerrainBlockReady(int32_t block) override
        {
            EXPECT_EQ(std::this_thread::get_id(), mainThread);
            shown.insert(block);
        }
        void OnTerrainBlockRemoved(int32_t block) override { EXPECT_EQ(shown.erase(block), 1u); }
        bool OpenMapFile() override { return open = true; }
        void CloseMapFile() override { open = false; }
        void SetLoadingTerrain(bool on) override { busy = on; }

        void Settle()
        {
            do
            {
                loader.Update(true);
                std::this_thread::yield();
            } while (loader.IsLoading());
        }

        const std::thread::id mainThread = std::this_thread::get_id();
        std::set<int32_t> loaded, shown;
        bool open = false, busy = true, onOtherThread = false;
        // Stands last, so the sets and flags exist before the loader gets the host and are still
        // there when the loader is destroyed.
        NTerrainBlockLoader loader{ *this };
    };

    std::atomic<int> told;
}

TEST(NTerrainBlockLoader, KeepsTheSurroundingsOfTheFocus)
{
    World world;
    world.loader.Init({ 12, 12 }, { 2, 2 });
    world.loader.Update(true);
    EXPECT_TRUE(world.loaded.empty()) << "nobody looks at the map yet";

    world.loader.SetFocusBlock({ 4, 4 });
    world.loader.Update(true);
    // Block (4, 4) lies in unit (2, 2); with its eight neighbours that makes 9 units of 4 blocks.
    EXPECT_EQ(world.shown.size(), 36u) << "the first nine units come at once";
    EXPECT_FALSE(world.onOtherThread);
    EXPECT_FALSE(world.busy);

    told = 0;
    const auto callback = [] { told++; };
    world.loader.AddCallback(callback);
    // Moves on to unit (3, 2), which adds the three units of column 4, 12 blocks; column 1 is two
    // units away and stays.
    world.loader.SetFocusBlock({ 6, 5 });
    world.Settle();
    EXPECT_TRUE(world.onOtherThread);
    EXPECT_EQ(told, 1);
    EXPECT_EQ(world.shown.size(), 48u) << "three more units, and none is given up yet";

    world.loader.RemoveCallback(callback);
    world.loader.SetFocusBlock({ 10, 10 });
    world.Settle();
    EXPECT_EQ(told, 1);
    // This block is in unit (1, 1), while the focus is in unit (5, 5).
    EXPECT_FALSE(world.loaded.contains(2 * 12 + 2)) << "more than two units away";
    EXPECT_TRUE(world.loaded.contains(11 * 12 + 11));
    EXPECT_EQ(world.loaded, world.shown);

    world.loader.SetFocusBlock({ 200, 5 });
    world.loader.Update(true);
    EXPECT_FALSE(world.loader.IsLoading()) << "a place outside changes nothing";

    world.loader.SetFocusBlock({ 0, 0 });
    world.loader.Update(true);
    world.loader.Reset(); // in the middle of loading
    EXPECT_TRUE(world.loaded.empty());
    EXPECT_TRUE(world.shown.empty());
    EXPECT_FALSE(world.open);
}

TEST(NTerrainBlockLoader, AFirstPlaceOutsideTheMapTakesTheNearestGround)
{
    World world;
    world.loader.Init({ 12, 12 }, { 2, 2 });
    // Taken as (11, 0), which is block 0 * 12 + 11. A later focus outside the map is ignored
    // instead, as the test above shows.
    world.loader.SetFocusBlock({ 90, -5 });
    world.loader.Update(false);
    EXPECT_TRUE(world.shown.contains(11));
    EXPECT_FALSE(world.busy);
}
