/*
 * Draws the demo's scene into pictures of 640 by 480 and judges it by their pixels. The suite lays
 * out the shader fragments and the viewer's files once, and the tests share them. Two tests take
 * the same view with a thing shown and with it culled, so that whatever differs between the
 * pictures is its doing; the first of them also measures the edges of skinned triangles. The last
 * one draws on its own thread while others load scenes and clone an actor, and compares their
 * scenes with a picture taken before they started.
 */
#include "demo/viewer/ViewerScene.h"
#include "engine/render/ModelLoading.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "tests/SourceDir.h"
#include "tests/TestFolder.h"
#include "tests/platform/GraphicsFixture.h"

#include <atomic>
#include <mutex>
#include <thread>

using platform::Image;

struct ViewerTest : GraphicsTest
{
    static void SetUpTestSuite()
    {
        GraphicsTest::SetUpTestSuite();
        folder = std::make_unique<TestFolder>();
        std::ifstream file(SourceDir() / "data/Shaders/Fragments.xml");
        folder->Install(u"Shaders\\Fragments.xml", std::string(std::istreambuf_iterator<char>(file), {}));
        ASSERT_TRUE(demo::WriteViewerFiles(64));
    }
    static void TearDownTestSuite()
    {
        folder.reset();
        GraphicsTest::TearDownTestSuite();
    }
    static int Difference(Color a, Color b)
    {
        int sum = 0;
        // Adds up the differences of the three lower bytes and ignores the top one, so the result
        // runs from 0 to 765; 0x102030 against 0x0F2232 gives 1 + 2 + 2 = 5.
        for (int shift = 0; shift < 24; shift += 8)
            sum += std::abs(int(a >> shift & 255) - int(b >> shift & 255));
        return sum;
    }

    static inline std::unique_ptr<TestFolder> folder;
};

TEST_F(ViewerTest, ShowsTheHeroWalkingThroughTheVillage)
{
    NiRenderer renderer;
    demo::ViewerScene scene;
    ASSERT_TRUE(scene.IsComplete());
    const auto draw = [&](const char* name)
    {
        scene.Draw(renderer);
        Image picture = renderer.Capture();
        Keep(name, picture);
        return picture;
    };
    scene.Update(4);
    scene.Update(4.4f);
    NiNode& hero = scene.GetHero();
    const NiPoint3 place = hero.GetWorldTranslate(), breast = place + NiPoint3{ 0, 0, 1.2f };
    // He is looked at 1.2 above his place, so his breast falls on the middle of the picture, the
    // pixel read below.
    scene.LookFrom(place + NiPoint3{ -1, -3, 1.4f }, breast, 640, 480);
    const Image with = draw("viewer");
    EXPECT_GT(with.At(320, 240) & 0xFF, 90u) << "his blue tunic";

    // He alone covers what he hides, and nothing of him is seen through.
    hero.SetCulled(true);
    const Image without = draw("viewer_empty");
    hero.SetCulled(false);
    // The starting values are turned round: if no pixel differs, bottom - top is -480 and the
    // height check fails.
    int top = 480, bottom = 0, pixels = 0;
    for (int y = 0; y < 480; y++)
        for (int x = 0; x < 640; x++)
            if (Difference(with.At(x, y), without.At(x, y)) > 12)
            {
                top = std::min(top, y);
                bottom = std::max(bottom, y);
                pixels++;
            }
    EXPECT_GT(pixels, 9'000);
    EXPECT_GT(bottom - top, 200);

    // The skin follows the bones: no triangle is torn long in any movement.
    NiForEach(&hero,
        [&](NiAVObject& object)
        {
            NiMesh* mesh = NiCast<NiMesh>(&object);
            if (!mesh || !mesh->GetSkin())
                return;
            for (const int32_t movement : { 1, 41, 51, 61, 101, 131 })
            {
                scene.SetMovement(movement);
                for (const float time : { 6.0f, 6.3f, 6.6f })
                {
                    // The movement's number is added so that time runs on from one movement to the
                    // next: 1 ends at 7.6 and 41 begins at 47.
                    scene.Update(time + float(movement));
                    std::vector<NiPoint3> places;
                    mesh->GetWorldPositions(places);
                    float longest = 0;
                    mesh->ForEachTriangle(
                        [&](uint32_t, const uint32_t(&corner)[3])
                        {
                            // The three edges: corners 0-1, 1-2 and, by the remainder, 2-0.
                            for (int i = 0; i < 3; i++)
                                longest = std::max(longest, (places[corner[i]] - places[corner[(i + 1) % 3]]).Length());
                            return true;
                        });
                    EXPECT_LT(longest, 0.3f) << movement;
                }
            }
        });
}

TEST_F(ViewerTest, SeesThroughTheCrystal)
{
    NiRenderer renderer;
    demo::ViewerScene scene;
    NiAVObject* crystal = scene.GetRoot().GetObjectByName("Crystal");
    ASSERT_TRUE(crystal);
    const NiPoint3 middle = crystal->GetWorldBound().center;
    scene.LookFrom(middle + NiPoint3{ 0, -2.5f, 0.3f }, middle, 640, 480);
    const auto draw = [&]
    {
        scene.Draw(renderer);
        return renderer.Capture().At(320, 240);
    };
    const Color through = draw();
    Keep("crystal", renderer.Capture());
    crystal->SetCulled(true);
    const Color behind = draw();
    // A little must change when the crystal goes, or it was not drawn; too much would mean that it
    // hides what lies behind it.
    EXPECT_GT(Difference(through, behind), 20);
    EXPECT_LT(Difference(through, behind), 300);
}

TEST_F(ViewerTest, LoadsOnOtherThreadsWhileItDraws)
{
    NiRenderer renderer;
    demo::ViewerScene shown;
    const auto draw = [&](demo::ViewerScene& scene)
    {
        scene.LookFrom({ -4, -11, 5 }, { 0, 0, 1 }, 640, 480);
        scene.Draw(renderer);
        return renderer.Capture();
    };
    shown.Update(4);
    // Taken at time 4, the time to which the loaders update their scenes as well; the clock of the
    // shown scene runs on later.
    const Image expected = draw(shown);

    // All copies of one actor share its meshes and movements; the copy that is drawn sends the meshes to the card.
    const NiPointer<NiActorManager> original = LoadActorManager("NChar3D\\Char\\HEROMSWD2\\HEROMSWD2.kfm");
    ASSERT_TRUE(original && original->LoadAllSequences());
    const auto play = [&]
    {
        NiPointer<NiActorManager> copy = NiClone(original.Get());
        copy->GetRoot()->SetScale(0.025f);
        copy->SetTargetAnimation(41);
        for (const float time : { 4.0f, 4.1f, 4.4f })
        {
            copy->Update(time);
            copy->GetRoot()->Update(time);
        }
        return copy;
    };
    const NiPointer<NiActorManager> copy = play();
    shown.GetRoot().AttachChild(copy->GetRoot());
    shown.GetRoot().UpdateProperties();

    std::mutex lock;
    std::vector<std::unique_ptr<demo::ViewerScene>> loaded;
    std::atomic<int> working = 3;
    // Declared last, so destroyed first: a jthread joins in its destructor, and the loaders use
    // the lock, the list, the counter and the actor until then.
    std::vector<std::jthread> loaders;
    for (int i = working; i > 0; i--)
        loaders.emplace_back(
            [&]
            {
                for (int round = 0; round < 2; round++)
                {
                    auto scene = std::make_unique<demo::ViewerScene>();
                    scene->Update(4);
                    for (int i = 0; i < 5; i++)
                        play();
                    // Building is done outside the lock, so that the loaders work side by side and
                    // it covers the list alone.
                    const std::lock_guard guard(lock);
                    loaded.push_back(std::move(scene));
                }
                --working;
            });
    size_t compared = 0;
    // Ends when no loader works and all 3 * 2 = 6 scenes are compared. A loader counts itself out
    // after its last scene is in the list.
    for (float time = 4; working > 0 || compared < 6; time += 0.03f)
    {
        shown.Update(time);
        draw(shown);
        const std::lock_guard guard(lock);
        for (; compared < loaded.size(); compared++)
        {
            const Image picture = draw(*loaded[compared]);
            int different = 0;
            for (int y = 0; y < 480; y++)
                for (int x = 0; x < 640; x++)
                    different += Difference(picture.At(x, y), expected.At(x, y)) > 12;
            EXPECT_EQ(different, 0);
        }
    }
}
