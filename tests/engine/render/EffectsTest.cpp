/*
 * Draws a box of one flat colour through the post-processing frame and checks single pixels of the
 * capture, once for removed colour and once for glow; a third test checks the mirrored camera that
 * a reflecting plane yields. The renderer and the effects manager live for the whole suite, so a
 * test that enables an effect disables it again, while box and camera are new for each test.
 */
#include "engine/render/Materials.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/render/NReflection.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"
#include "tests/scenegraph/SceneShapes.h"

using platform::Image;

// A box in the middle of the picture, on black.
struct EffectsTest : GraphicsTest
{
    static void SetUpTestSuite()
    {
        GraphicsTest::SetUpTestSuite();
        TestFolder folder;
        ASSERT_TRUE(FindOrCreateMaterial("GrayScale"));
        renderer = std::make_unique<NiRenderer>();
    }
    static void TearDownTestSuite()
    {
        // The manager goes first, then the renderer, and the base fixture last, since the renderer
        // was made on top of it.
        DestroyPostProcessManager();
        renderer.reset();
        GraphicsTest::TearDownTestSuite();
    }

    void SetUp() override
    {
        camera->SetFieldOfView(0.6f, 4.0f / 3);
        camera->SetTranslate(0, -8, 0);
        camera->LookAt({ 0, 0, 0 });
        camera->Update(0);
        renderer->SetBackgroundColor({ 0, 0, 0 });
    }
    // The mesh is drawn between frame start and frame end because the effects work on that span;
    // the capture comes after both and so shows their result.
    Image Draw(Color color, float time = 0)
    {
        Image picture(4, 4);
        for (int i = 0; i < 16; i++)
            picture.Set(i % 4, i / 4, color);
        auto* texturing = new NiTexturingProperty(new NiSourceTexture(std::move(picture)));
        texturing->SetApply(NiTexturingProperty::Apply::Replace);
        box->AttachProperty(texturing);
        box->Update(0);
        box->UpdateProperties();

        NPostProcessManager& effects = *GetPostProcessManager();
        effects.OnRenderFrameStart(time);
        renderer->SetCamera(camera);
        renderer->DrawMesh(*box);
        effects.OnRenderFrameEnd();
        return renderer->Capture();
    }

    static inline std::unique_ptr<NiRenderer> renderer;
    const NiPointer<NiMesh> box = MakeBox({ 1, 1, 1 });
    const NiPointer<NiCamera> camera = new NiCamera;
};

// Red is at shift 16, green at 8 and blue at 0: 0xFFFF0000 gives 255 for shift 16 and 0 for shift
// 8.
static int Channel(Color color, int shift) { return int(color >> shift & 255); }

TEST_F(EffectsTest, TakesTheColourOut)
{
    GrayScale& gray = GetPostProcessManager()->GetGrayScale();
    const Color red = Draw(0xFFFF0000).At(320, 240);
    EXPECT_GT(Channel(red, 16), 200);
    EXPECT_LT(Channel(red, 8), 40);
    gray.SetEnabled(true);
    gray.SetGrayBlend(1);
    const Image picture = Draw(0xFFFF0000);
    gray.SetEnabled(false);
    Keep("gray", picture);
    const Color grey = picture.At(320, 240);
    EXPECT_NEAR(Channel(grey, 16), Channel(grey, 8), 2);
    EXPECT_NEAR(Channel(grey, 8), Channel(grey, 0), 2);
    // Black would also pass the two comparisons above, so some brightness must be left.
    EXPECT_GT(Channel(grey, 8), 20);
}

TEST_F(EffectsTest, LetsBrightThingsGlow)
{
    int edge = 320; // the first pixel beside the box
    const Image plain = Draw(0xFFFFFFFF);
    // Walks right from the middle until green drops to 0, and stops at 639 to stay inside the row.
    while (edge < 639 && Channel(plain.At(edge, 240), 8) > 0)
        edge++;
    // Keeps edge + 4 inside the picture and proves that the box ended.
    ASSERT_LT(edge, 620);
    HDRScene& glow = GetPostProcessManager()->GetHDRScene();
    glow.SetBrightPassThreshold(0.5f);
    glow.SetBrightPassOffset(1);
    glow.SetBloomScale(1.5f);
    glow.SetEnabled(true);
    // White lies above the threshold of 0.5, while 0x20 is 32 of 255, about 0.13, and lies below
    // it.
    const Image picture = Draw(0xFFFFFFFF), dark = Draw(0xFF202020);
    glow.SetEnabled(false);
    Keep("glow", picture);
    EXPECT_GT(Channel(picture.At(edge + 4, 240), 8), 10);
    EXPECT_EQ(Channel(dark.At(edge + 4, 240), 8), 0) << "what is dark does not";
}

TEST_F(EffectsTest, MirrorsFromTheOtherSide)
{
    const NiPointer<NReflection> mirror = new NReflection;
    const NiPointer<NiMesh> water = MakeBox({ 5, 5, 0.01f });
    water->SetTranslate(0, 0, 2);
    // The plane z - 2 = 0, at the height of the water. A point at z is mirrored to 4 - z, so the
    // eye at 10 goes to -6 and its y stays.
    water->AddExtraData("?Plane", new NiFloatsExtraData({ 0, 0, 1, -2 }));
    water->Update(0);
    EXPECT_TRUE(mirror->AddTarget(*water, NReflection::kShaderMap, 2));
    // The same mesh and slot a second time is refused.
    EXPECT_FALSE(mirror->AddTarget(*water, NReflection::kShaderMap, 2));
    EXPECT_TRUE(water->GetProperty<NiTexturingProperty>()->GetShaderMap(2));

    int drawn = 0;
    const auto look = [&](const NiPoint3& eye, const NiPoint3& at)
    {
        camera->SetTranslate(eye.x, eye.y, eye.z);
        camera->LookAt(at);
        camera->Update(0);
        mirror->Render(*camera,
            [&](const NiCamera& mirrored)
            {
                // The checks below run only if the callback is called, so the count is what proves
                // that it was.
                drawn++;
                EXPECT_NEAR(mirrored.GetWorldTranslate().z, 4 - eye.z, 1e-4f);
                EXPECT_NEAR(mirrored.GetWorldTranslate().y, eye.y, 1e-4f);
                EXPECT_NEAR(mirrored.GetWorldDirection().z, -camera->GetWorldDirection().z, 1e-4f);
            });
    };
    look({ 0, -20, 10 }, { 0, 0, 2 });
    EXPECT_EQ(drawn, 1);
    look({ 0, -20, 10 }, { 0, -60, 2 });
    EXPECT_EQ(drawn, 1) << "the water is out of sight";
}
