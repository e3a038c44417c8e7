/*
 * Checks the parts around drawing that need no picture: culling by distance, the order in which
 * see-through things are drawn, walls that fade before the camera, curve playback, timers, and the
 * finding of models and textures. Distances, times and files are chosen by the tests, through bare
 * scene nodes, a test clock and a temporary folder. Several settings are global, namely culling,
 * wall distances and texture quality, so tests set what they need first or put things back at the
 * end.
 */
#include "engine/render/CurvePlayer.h"
#include "engine/render/HighResolutionTimer.h"
#include "engine/render/ModelLoading.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NiFastAlphaAccumulator.h"
#include "engine/render/NiTimeSyncController.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/NBlockerData.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiTexturingProperty.h"
#include "tests/TestFolder.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

// Each call culls into a new array, so the count holds nothing from an earlier one.
static size_t CountVisible(NiAVObject& scene, const NiPointer<NiCamera>& camera)
{
    NiVisibleArray visible;
    NDistCulling culling(&visible);
    culling.Cull(*camera, scene);
    return visible.GetCount();
}

TEST(NDistCulling, FadesAndHidesByLevelDistance)
{
    const NiPointer<NiCamera> camera = new NiCamera;
    const NiPointer<NiNode> root = new NiNode;
    const NiPointer<NiMesh> mesh = MakeBox({ 1, 1, 1 });
    root->AttachChild(mesh);
    // Moves the box along x, updates the world bounds that culling reads, and returns 1 if the box
    // is seen, else 0.
    const auto place = [&](float x)
    {
        mesh->SetTranslate(x, 0, 0);
        root->Update(0.0f);
        return CountVisible(*root, camera);
    };
    // A mesh that has no fade value attached counts as fully visible.
    const auto alpha = [&]
    {
        const auto* value = mesh->GetExtraData<NCullingAlphaExtraData>("g_CullingAlpha");
        return value ? value->GetValue() : 1;
    };
    SetDistanceCullingEnabled(true); // whatever options other tests have chosen
    NDistCulling::SetFadeRange(50, 100);
    EXPECT_EQ(place(500), 1u) << "nobody asked for a distance";

    SetCullingMode(kCullSmooth);
    SetCullingDistance(root, 0, false);
    EXPECT_EQ(place(49), 1u);
    EXPECT_EQ(alpha(), 1);
    // The fade is linear in the squared distance: halfway between 50 * 50 and 100 * 100 is 6250,
    // so alpha is 0.5 at about 79 and not at 75.
    EXPECT_EQ(place(std::sqrt((2500 + 10000) / 2.0f)), 1u);
    EXPECT_NEAR(alpha(), 0.5f, 1e-3f);
    // Alpha goes by the centre, hiding by the bound. At 100.01 the box is fully faded but still
    // counted, and at 103 its near side is past 100 as well.
    EXPECT_EQ(place(100.01f), 1u) << "its surface is nearer";
    EXPECT_NEAR(alpha(), 0, 1e-3f);
    EXPECT_EQ(place(103), 0u);
    SetDistanceCullingEnabled(false);
    // Switching off restores the alpha at once, with no cull in between.
    EXPECT_EQ(alpha(), 1);
    EXPECT_EQ(place(103), 1u);
    // With true as the last argument the node is hidden even while distance culling is switched
    // off.
    SetCullingDistance(root, 1, true);
    EXPECT_EQ(place(103), 0u) << "always culled";
    SetDistanceCullingEnabled(true);

    // Rows are mode, factor and the expected count at distance 150. In pop mode factor 1 hides the
    // box, 4 moves the limit beyond it, and -1 lifts the limit. The order of rows matters: 6 and 0
    // are not taken as modes, so those two rows still run under kCullNoAlpha.
    const struct
    {
        int32_t mode;
        float factor;
        size_t visible;
    } cases[] = { { kCullPop, 1, 0 }, { kCullPop, 4, 1 }, { kCullPop, -1, 1 }, { kCullSmooth, -1, 1 },
        { kCullIgnore, 1, 0 }, { kCullAlways, 1, 1 }, { kCullNoAlpha, 1, 1 }, { 6, 1, 1 }, { 0, 1, 1 } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.mode);
        SetCullingMode(c.mode); // the last two change nothing
        ReplaceCullingFunctors(root, c.factor);
        EXPECT_EQ(place(150), c.visible);
    }
    SetCullingMode(kCullPop);
}

// Writes down that it was drawn, and how its properties stood.
class DrawnMark : public NiMesh
{
    NI_ABSTRACT(DrawnMark, NiMesh);

public:
    // The properties are attached and updated here so that RenderImmediate and Add find a material
    // and an alpha property in the state.
    DrawnMark(const char* name, std::vector<std::string>& order) : order(order)
    {
        SetName(name);
        AttachProperty(new NiMaterialProperty);
        AttachProperty(new NiAlphaProperty);
        UpdateProperties();
    }
    void RenderImmediate(NiRenderer&) override
    {
        order.emplace_back(GetName().View());
        // Read at the moment of drawing, because the accumulator lowers the alpha just for the
        // draw and puts it back afterwards.
        alpha = GetPropertyState()->GetMaterial()->GetAlpha();
    }
    // Belongs to the fixture, which declares it before its marks, so it is destroyed after them.
    std::vector<std::string>& order;
    float alpha = 0;
};

struct AccumulatorTest : testing::Test
{
    AccumulatorTest()
    {
        renderer.SetAccumulator(new NiFastAlphaAccumulator);
        camera->SetTranslate(0, 0, 0);
    }
    // Puts a mark straight into the visible array, without culling, so the array keeps the order
    // of the calls. Distance is measured along x from the camera at the origin.
    NiPointer<DrawnMark> Add(const char* name, float distance, bool blending)
    {
        const NiPointer<DrawnMark> mark = new DrawnMark(name, order);
        mark->SetModelBound({ {}, 1 });
        mark->SetTranslate(distance, 0, 0);
        mark->Update(0.0f);
        mark->GetPropertyState()->GetAlpha()->SetBlending(blending);
        marks.push_back(mark);
        visible.Add(*mark);
        return mark;
    }
    // Start needs the camera to sort by. Marks that must wait are collected during Draw and come
    // out in FinishAccumulating.
    void Draw()
    {
        renderer.GetAccumulator()->StartAccumulating(camera);
        renderer.Draw(visible);
        renderer.GetAccumulator()->FinishAccumulating();
    }

    NiRenderer renderer; // nothing reaches the device
    NiPointer<NiCamera> camera = new NiCamera;
    std::vector<std::string> order;
    std::vector<NiPointer<DrawnMark>> marks;
    NiVisibleArray visible;
};

TEST_F(AccumulatorTest, DrawsSeeThroughThingsLastAndFromBehind)
{
    Add("near glass", 10, true);
    Add("far glass", 30, true);
    Add("faded", 20, false)->AddExtraData("g_CullingAlpha", new NCullingAlphaExtraData(0.5f));
    Add("unsorted", 5, true)->SetNoSort(true);
    Add("hair", 15, false)->AddExtraData("g_HairMaterial", new NiFloatExtraData);
    const auto wall = Add("wall", 12, false);
    const NiPointer<NTransparencyBlockerData> blocker = new NTransparencyBlockerData;
    wall->AddExtraData(blocker);
    blocker->SetBlocking(true);
    Add("stone", 40, false);
    Draw();
    // Solid things and the unsorted glass come first, in the order they were added, then hair,
    // then the see-through ones from far to near: 30, 20, 12, 10. The wall is among these only
    // because it blocks.
    EXPECT_EQ(
        order, (std::vector<std::string>{ "unsorted", "stone", "hair", "far glass", "faded", "wall", "near glass" }));
    // The wall was drawn at 0.35, while its own material is back at 1 after the pass, which also
    // clears the blocking mark. Whoever wants the wall faded must set the mark again for each
    // frame.
    EXPECT_FLOAT_EQ(wall->alpha, 0.35f);
    EXPECT_EQ(wall->GetPropertyState()->GetMaterial()->GetAlpha(), 1) << "as before";
    EXPECT_FALSE(blocker->IsBlocking());
    order.clear();
    Draw();
    // Now solid, the wall is drawn in the order of adding: after the unsorted glass and before the
    // stone.
    EXPECT_EQ(order[1], "wall") << "blocks no more";
}

TEST(BlockerData, FollowsNamesAndDistance)
{
    const NiPointer<NiNode> model = new NiNode, wall = new NiNode, instance = new NiNode, roof = new NiNode;
    wall->SetName("#wall");
    wall->AttachChild(new NiNode);
    wall->AttachChild(MakeBox({ 1, 1, 1 }));
    instance->SetName("##10_5");
    roof->SetName("$roof");
    for (const auto& node : { wall, instance, roof })
        model->AttachChild(node);
    // True only if something was newly tagged, so a second run over the same model gives false.
    EXPECT_TRUE(TagBlockers(model));
    EXPECT_FALSE(TagBlockers(model));
    // One # tags a node together with its children and $ tags a roof, but a name with ## is passed
    // over.
    EXPECT_FALSE(GetBlockerData(instance));
    ASSERT_TRUE(GetBlockerData(wall) && GetBlockerData(wall->GetAt(0)) && GetBlockerData(wall->GetAt(1)));
    EXPECT_TRUE(GetBlockerData(wall)->isGroupRoot);
    EXPECT_FALSE(GetBlockerData(wall->GetAt(1))->isGroupRoot);

    // Both ends belong to the range: 5 gives 0.1 and 40 gives 0.35. Nearer than 5 the wall
    // vanishes, and beyond 40 it is solid.
    for (const auto& [distance, alpha] : { std::pair(4.9f, 0.0f), { 5.0f, 0.1f }, { 40.0f, 0.35f }, { 40.001f, 1.0f } })
    {
        SCOPED_TRACE(distance);
        UpdateHousingWallAlpha(distance);
        EXPECT_FLOAT_EQ(GetBlockerData(roof)->GetAlpha(), alpha);
        GetBlockerData(roof)->SetBlocking(true);
        // A solid wall can't block: past 40 the mark set just above doesn't show.
        EXPECT_EQ(GetBlockerData(roof)->IsBlocking(), alpha < 1);
    }
    TestFolder folder;
    EXPECT_FALSE(LoadHousingWallSettings());
    folder.Install(u"NModel\\PersonalHouse\\HousingWall.cfg",
        "<Housing><Distance Far=\"20\"/><Other Near=\"1\"/><Alpha Begin=\"0.1\" Final=\"0.35\"/></Housing>");
    EXPECT_TRUE(LoadHousingWallSettings());
    // 20 is the far end now, so it yields the final alpha.
    UpdateHousingWallAlpha(20);
    EXPECT_FLOAT_EQ(GetHousingWallAlpha(), 0.35f);
    // The distances are global; this puts back the 5 and 40 used above.
    folder.Install(u"NModel\\PersonalHouse\\HousingWall.cfg", "<H><Distance Near=\"5\" Far=\"40\"/></H>");
    LoadHousingWallSettings();
}

TEST(CurvePlayer, RunsRoundAndBack)
{
    CurvePlayer player;
    player.floatKeys = new NiFloatData;
    player.floatKeys->keys.Add(0, 0);
    player.floatKeys->keys.Add(2, 2); // the value is the place
    player.floatTarget = new NMaterialConstant<float>;
    const auto step = [&](float time)
    {
        player.StepFloat(time);
        return player.floatTarget->value;
    };
    // Before Start a step leaves the value at 0.
    EXPECT_EQ(step(5), 0);
    player.loopMode = CurvePlayer::kBackAndForth;
    player.Start();
    // The first step after Start is the beginning, whatever its time: 10 is place 0.
    EXPECT_EQ(step(10), 0);
    // Three seconds on a curve of two: two up and one back, which is place 1.
    EXPECT_EQ(step(13), 1);
    player.loopMode = CurvePlayer::kHold;
    // Nine seconds in, long past the end, the last value is held.
    EXPECT_EQ(step(19), 2);
    player.Finish();
    // The value is 0.5 at 1.5 seconds after the last step, and 0 at 22, where the player stops by
    // itself.
    EXPECT_EQ(step(20.5f), 0.5f);
    EXPECT_EQ(step(22), 0);
    EXPECT_FALSE(player.IsPlaying());
    // Finishing a player that has stopped changes nothing.
    player.Finish();
    EXPECT_EQ(step(23), 0);
}

TEST(HighResolutionTimer, LeavesPausesOut)
{
    platform::TestClock clock;
    HighResolutionTimer timer;
    EXPECT_EQ(timer.ElapsedSeconds(), 0);
    timer.Start();
    clock.Advance(1000);
    timer.Pause();
    // A repeated Pause or Resume must not shift the sum. Of the 5000 milliseconds the 2000 in the
    // pause are left out, which gives 3 seconds.
    timer.Pause();
    clock.Advance(2000);
    timer.Resume();
    timer.Resume();
    clock.Advance(2000);
    EXPECT_FLOAT_EQ(timer.ElapsedSeconds(), 3);
    timer.Stop();
    clock.Advance(2000);
    EXPECT_FLOAT_EQ(timer.ElapsedSeconds(), 3);
}

TEST(NiTimeSyncController, GivesTheTimeToItsTarget)
{
    const NiPointer<NiMesh> mesh = MakeBox({ 1, 1, 1 });
    const NiPointer<NiFloatExtraData> own = new NiFloatExtraData;
    mesh->AddExtraData("NDL_UpdateTime", own);
    const NiPointer<NiTimeSyncController> controller = new NiTimeSyncController;
    controller->SetTarget(mesh);
    mesh->Update(2.5f);
    EXPECT_EQ(own->GetValue(), 2.5f);
    // The clone gets a time value and a controller of its own: updating it to 4 leaves the
    // original at 2.5.
    const NiPointer<NiMesh> clone = NiClone(mesh.Get());
    clone->Update(4.0f);
    EXPECT_EQ(own->GetValue(), 2.5f);
    EXPECT_EQ(clone->GetExtraData<NiFloatExtraData>("NDL_UpdateTime")->GetValue(), 4);
}

TEST(ModelLoading, FindsModelsAndSharedTextures)
{
    TestFolder folder;
    const NiPointer<NiMesh> house = MakeBox({ 1, 1, 1 });
    const NiPointer<NiSourceTexture> bricks = new NiSourceTexture;
    bricks->SetFilename(u"wall.tga");
    house->AttachProperty(new NiTexturingProperty(bricks));
    NiStream stream;
    stream.InsertObject(house);
    folder.Install(u"NModel\\Town\\House.NIF", stream.Save());
    // The lookup goes by name alone, so one byte is enough as content.
    folder.Install(u"NModel\\sharedTexture\\wall.dds", "x");
    folder.Install(u"sharedTexture\\DefaultTexture\\roof.dds", "x");
    folder.Install(u"NModel\\Town\\LowerTexture\\door.dds", "x");

    // Slashes and letter case may differ from the file on disk; the model is named just as it was
    // asked for.
    const NiPointer<NiAVObject> model = LoadModel("NModel/Town/house.nif");
    ASSERT_TRUE(NiCast<NiMesh>(model));
    EXPECT_EQ(model->GetName(), "NModel/Town/house.nif");
    EXPECT_FALSE(LoadModel("NModel\\Town\\missing.nif"));
    EXPECT_FALSE(LoadModel("NModel\\Town\\House.txt"));

    const std::u16string town = u"NModel\\Town\\";
    // Results are relative to the model's folder: one step up to the shared textures of NModel,
    // two to those at the root.
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"wall.dds"), u"..\\sharedTexture\\wall.dds");
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"roof.dds"), u"..\\..\\sharedTexture\\DefaultTexture\\roof.dds");
    // This file exists only in the quality folder, which isn't chosen yet, so the name comes back
    // unchanged.
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"door.dds"), u"door.dds");
    // The foreign folder is dropped and .tga becomes .dds before the search. If that finds
    // nothing, as in the next check, the path is returned untouched.
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"D:\\Art\\Wall.tga"), u"..\\sharedTexture\\Wall.dds");
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"D:\\Art\\none.tga"), u"D:\\Art\\none.tga");
    SetTextureQualityFolder("LowerTexture");
    EXPECT_EQ(FindTextureWithSharedFallback(town, u"door.dds"), u"LowerTexture\\door.dds");
    // The quality folder is global and would change later lookups.
    SetTextureQualityFolder("");

    // Every model finds them, also one that a list or a chat reads by itself.
    NiStream file;
    ASSERT_TRUE(file.Load(u"NModel\\Town\\House.NIF"));
    const auto* texturing = file.GetFirst<NiAVObject>()->GetProperty<NiTexturingProperty>();
    ASSERT_TRUE(texturing);
    const auto* found = NiCast<NiSourceTexture>(texturing->GetTexture(NiTexturingProperty::Base));
    ASSERT_TRUE(found);
    // The texture was saved as wall.tga; loading the stream has already replaced it with the
    // shared file, joined to the model's folder.
    EXPECT_EQ(found->GetPath(), u"NModel\\Town\\..\\sharedTexture\\wall.dds");
}
