/*
 * Plays text animations on a test clock and judges them by the picture they leave and by whether
 * they still count as playing. The fixture first writes the demo banners and loads their index;
 * each test then moves the time on, draws, and asks again. The last test builds its own small
 * model file to check depth and how a motionless animation ends.
 */
#include "demo/DemoPart.h"
#include "engine/world/FrameClock.h"
#include "platform/Clock.h"
#include "present/cltTexAniMainUnit.h"
#include "present/cltTextAniManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiStream.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/scenegraph/SceneShapes.h"

class TextAnimations : public GraphicsTest
{
protected:
    TextAnimations()
    {
        // The parts must be in the test folder before the index is loaded, because the index is
        // looked up there.
        constexpr std::string_view parts[] = { "TurnBanners" };
        EXPECT_TRUE(WriteDemoParts(parts));
        EXPECT_TRUE(cltTextAniManager::LoadTextAniIndex());
    }

    // The engine's time goes on by as much.
    void Wait(int milliseconds)
    {
        // Advancing the clock alone is not enough: Tick carries the new time over into the frame
        // clock.
        clock.Advance(milliseconds);
        GetFrameClock().Tick();
    }

    // How much of it is bright: the words are.
    int32_t Draw(cltTextAniManager& animations, const char* picture)
    {
        renderer.BeginTarget(nullptr);
        animations.Draw();
        renderer.EndTarget();
        const platform::Image shown = renderer.Capture();
        Keep(picture, shown);
        int32_t bright = 0;
        // Looks at every second pixel in both directions, so the count is about a quarter of the
        // bright area. The low byte is blue, so white words count, while pure red or green would
        // not.
        for (int32_t y = 0; y < shown.height; y += 2)
            for (int32_t x = 0; x < shown.width; x += 2)
                bright += (shown.At(x, y) & 0xFF) > 0x80;
        return bright;
    }

    static constexpr int32_t kWords = 300; // … at least so much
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

    Wait(300);
    // The count of this first drawing is dropped; the next one is measured at the same time.
    Draw(animations, "turn-banner");
    EXPECT_GT(Draw(animations, "turn-banner"), kWords);
    // Makes 1400 ms since the start. The end is asked for after a drawing, unlike StopAll below,
    // which works at once.
    Wait(1100);
    Draw(animations, "turn-banner-over");
    EXPECT_FALSE(animations.IsPlaying(banner)) << "it is over by itself";

    animations.PlayAni(banner, true);
    animations.StopAll();
    EXPECT_FALSE(animations.IsPlaying(banner));
}

TEST_F(TextAnimations, OverTheWholeScreenRunToTheirEndUnlessTheyAreHeld)
{
    cltTextAniManager animations;
    const int32_t begin = cltTextAniManager::DrawBattleBegin();
    const auto playsAfter = [&](int milliseconds)
    {
        Wait(milliseconds);
        Draw(animations, "battle-over");
        return animations.IsPlaying(begin);
    };
    Wait(60'000); // another test may have left the engine ahead
    ASSERT_TRUE(animations.PlayAni(begin, true));
    Wait(500);
    Draw(animations, "battle-begins");
    EXPECT_GT(Draw(animations, "battle-begins"), kWords);
    // 2500 ms after the start it has run out without anybody ending it.
    EXPECT_FALSE(playsAfter(2000));

    // The animation has just ended, so this also sets it going again. While held it outlasts a
    // whole minute; after EndAni it still plays at 500 ms and is over at 2500 ms, so the end is
    // played out and not cut off.
    animations.HoldAni(begin);
    EXPECT_TRUE(playsAfter(60'000)) << "until the fight is there";
    animations.EndAni(begin);
    EXPECT_TRUE(playsAfter(500));
    EXPECT_FALSE(playsAfter(2000));
}

// The view of some editions breaks into pieces that fly past each other.
TEST_F(TextAnimations, OverTheWholeScreenHavePiecesThatHideEachOther)
{
    const NiPointer<NiNode> root = new NiNode;
    const auto attach = [&](float away, const NiColor& color)
    {
        const NiPointer<NiMesh> piece = MakeBox({ 1, 1, 1 });
        const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
        material->SetDiffuse(color);
        piece->AttachProperty(material);
        piece->SetName("#piece"); // does not show the view
        piece->SetTranslate(0, away, 0);
        root->AttachChild(piece);
    };
    // The camera looks along +y, so the red box at 10 hides the green one at 20. The red one is
    // attached first: drawn in that order without a depth test, the green one would end up on top.
    attach(10, { 1, 0, 0 });
    attach(20, { 0, 1, 0 });
    const NiPointer<NiCamera> camera = new NiCamera;
    camera->LookAt({ 0, 1, 0 });
    NiStream stream;
    stream.InsertObject(root);
    stream.InsertObject(camera);
    ASSERT_TRUE(stream.Save(u"LANG\\ALL\\TexAni\\Pieces.nif"));

    const auto pieces = MakeTexAniUnit(TexAniKind::FullScreen, { .path = "LANG\\ALL\\TexAni\\Pieces", .sound = 1 });
    pieces->Start(true);
    ASSERT_TRUE(pieces->IsPlaying());
    renderer.BeginTarget(nullptr);
    pieces->Update(0);
    renderer.EndTarget();
    const platform::Image shown = renderer.Capture();
    Keep("pieces", shown);
    EXPECT_EQ(shown.At(shown.width / 2, shown.height / 2), 0xFFFF0000) << "the nearer one";

    // The same file again, this time without a sound. A single update at the current time has to
    // end it.
    const auto still = MakeTexAniUnit(TexAniKind::FullScreen, { .path = "LANG\\ALL\\TexAni\\Pieces" });
    still->Start(true);
    still->Run();
    still->Update(float(GetFrameClock().GetTime()));
    EXPECT_FALSE(still->IsPlaying()) << "nothing in it moves, and the view would stay covered";
}
