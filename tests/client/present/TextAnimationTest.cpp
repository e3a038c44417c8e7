#include "demo/DemoPart.h"
#include "engine/world/FrameClock.h"
#include "platform/Clock.h"
#include "present/cltTextAniManager.h"
#include "scenegraph/NiRenderer.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"

class TextAnimations : public GraphicsTest
{
protected:
    TextAnimations()
    {
        constexpr std::string_view parts[] = { "TurnBanners" };
        EXPECT_TRUE(WriteDemoParts(parts));
        EXPECT_TRUE(cltTextAniManager::LoadTextAniIndex());
    }

    // The engine's time goes on by as much.
    void Wait(int milliseconds)
    {
        clock.Advance(milliseconds);
        GetFrameClock().Tick();
    }

    platform::TestClock clock;
    TestFolder folder;
    NiRenderer renderer;
};

TEST_F(TextAnimations, FlyOverTheScreenOnce)
{
    cltTextAniManager animations;
    const int32_t banner = cltTextAniManager::GetAniIndex(u"TEXT_ANI_ATTACKTURN");
    EXPECT_EQ(cltTextAniManager::GetAniIndex(u"TEXT_ANI_UNKNOWN"), -1);
    EXPECT_FALSE(animations.PlayAni(-1, true));
    GetFrameClock().Tick();
    ASSERT_TRUE(animations.PlayAni(banner, true));
    EXPECT_TRUE(animations.IsPlaying(banner));

    const auto draw = [&]
    {
        renderer.BeginTarget(nullptr);
        animations.Draw();
        renderer.EndTarget();
        const platform::Image picture = renderer.Capture();
        int32_t bright = 0;
        for (int32_t y = 0; y < picture.height; y += 2)
            for (int32_t x = 0; x < picture.width; x += 2)
                bright += (picture.At(x, y) & 0xFF) > 0x80;
        return std::pair(bright, picture);
    };
    Wait(300);
    draw();
    const auto [bright, picture] = draw();
    Keep("turn-banner", picture);
    EXPECT_GT(bright, 300) << "the words are seen";
    Wait(1100);
    draw();
    EXPECT_FALSE(animations.IsPlaying(banner)) << "it is over by itself";

    animations.PlayAni(banner, true);
    animations.StopAll();
    EXPECT_FALSE(animations.IsPlaying(banner));
}

TEST_F(TextAnimations, OverTheWholeScreenRunToTheirEndUnlessTheyAreHeld)
{
    cltTextAniManager animations;
    const int32_t begin = cltTextAniManager::DrawBattleBegin();
    const auto playsAfter = [&](int seconds)
    {
        Wait(seconds * 1000);
        animations.Draw();
        return animations.IsPlaying(begin);
    };
    Wait(60'000); // another test may have left the engine ahead
    renderer.BeginTarget(nullptr);
    ASSERT_TRUE(animations.PlayAni(begin, true));
    EXPECT_FALSE(playsAfter(2));

    animations.HoldAni(begin);
    EXPECT_TRUE(playsAfter(60)) << "until the fight is there";
    animations.EndAni(begin);
    EXPECT_TRUE(playsAfter(0));
    EXPECT_FALSE(playsAfter(2));
    renderer.EndTarget();
}
