/*
 * Checks how named resources are shared, loaded at once or in the background, and released. The
 * test's resource just notes its thread and counts the loads, and a latch can hold it up, so a
 * test decides how long a background load lasts. WaitForAll has to come before reading what a
 * background load has left behind.
 */
#include "engine/world/N3DCBackgroundLoader.h"

#include "engine/char3d/N3DCManagerTemplate.h"
#include "tests/LogCapture.h"

#include <gtest/gtest.h>

#include <latch>

namespace
{
    struct Resource : N3DCObject
    {
        LoadState Do_Load(const char* path) override
        {
            if (wait)
                wait->wait();
            loadedOn = std::this_thread::get_id();
            loads++;
            return std::string_view(path).find("Missing") != std::string_view::npos ? kLoadFailed : kLoaded;
        }
        std::thread::id loadedOn;
        static inline std::latch* wait = nullptr;
        static inline std::atomic<int> loads = 0;
    };
    using Resources = N3DCManagerTemplate<Resource>;
}

class BackgroundLoaderTest : public testing::Test
{
protected:
    // The latch pointer and the count are static and outlive a test; without this reset the next
    // test would wait on a latch that is gone.
    void SetUp() override
    {
        Resource::wait = nullptr;
        Resource::loads = 0;
    }

    NiPointer<Resources> resources = new Resources;
    LogCapture log;
};

TEST_F(BackgroundLoaderTest, OneObjectANameForAllItsUsers)
{
    EXPECT_TRUE(resources->LoadData("NChar3D\\Char\\Hero\\Hero", kLoadNow));
    // The key is the last part of the path without regard to case, so this just adds a user; two
    // calls of UnloadData are then needed to drop the object.
    EXPECT_TRUE(resources->LoadData("Other/HERO", kLoadNow));
    EXPECT_EQ(Resource::loads, 1);
    EXPECT_EQ(resources->FindData("hero")->loadedOn, std::this_thread::get_id());
    resources->UnloadData("Hero");
    EXPECT_NE(resources->FindData("Hero"), nullptr);
    resources->UnloadData("Hero");
    EXPECT_EQ(resources->FindData("Hero"), nullptr);
}

TEST_F(BackgroundLoaderTest, AFailureAtOnceLeavesNothing)
{
    EXPECT_FALSE(resources->LoadData("Char\\Missing", kLoadNow));
    EXPECT_EQ(resources->FindData("Missing"), nullptr);
    EXPECT_NE(log.Text().find("Char\\Missing"), std::string::npos);
}

TEST_F(BackgroundLoaderTest, InTheBackgroundTheStateTells)
{
    std::latch start(1);
    Resource::wait = &start;
    // Also true for the missing one: the failure shows up later, in the load state, and its object
    // stays to be found.
    for (const char* name : { "A", "Missing", "B" })
        EXPECT_TRUE(resources->LoadData(name, kLoadInBackground));
    const NiPointer<Resource> given = resources->FindData("B");
    EXPECT_EQ(given->GetLoadState(), kLoading);
    resources->UnloadData("B"); // the loader still holds it
    start.count_down();
    GetBackgroundLoader().WaitForAll();
    EXPECT_EQ(resources->FindData("A")->GetLoadState(), kLoaded);
    EXPECT_NE(resources->FindData("A")->loadedOn, std::this_thread::get_id());
    EXPECT_EQ(resources->FindData("Missing")->GetLoadState(), kLoadFailed);
    EXPECT_EQ(given->GetLoadState(), kLoaded);
}

TEST_F(BackgroundLoaderTest, TheSwitchDecidesForThoseThatFollowIt)
{
    const BackgroundLoadingScope off(false); // whatever the tests before have left
    {
        const BackgroundLoadingScope scope(true);
        resources->LoadData("A", kLoadAsSwitched);
        GetBackgroundLoader().WaitForAll();
        EXPECT_NE(resources->FindData("A")->loadedOn, std::this_thread::get_id());
    }
    // The inner scope has put back the state it found, which was off.
    EXPECT_FALSE(IsBackgroundLoadingEnabled());
    resources->LoadData("B", kLoadAsSwitched);
    EXPECT_EQ(resources->FindData("B")->loadedOn, std::this_thread::get_id());
}
