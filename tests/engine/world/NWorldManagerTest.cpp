/*
 * Runs the whole world manager on small maps that the fixture writes to a test folder before it
 * starts the engine. Blocks load in the background, so a test first loads a map, then calls Visit
 * to move the view and update until the loader rests, and only then looks at heights, doodads or
 * marks. The tests cover loading and unloading, maps that fail to load, village props, ground
 * marks, effects and objects on a field. Boxes below the doodad root are counted to tell what is
 * shown.
 */
#include "engine/world/NWorldManager.h"

#include "demo/Dds.h"
#include "demo/TableText.h"
#include "engine/char3d/NCharEffectManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/scene/NEffectTPlaneGroup.h"
#include "engine/scene/NMapFileRecord.h"
#include "engine/scene/NTerrainCellIndicator.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadFile.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NObject.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/WorldEngine.h"
#include "game/starstone/cltSofumInfo.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltMapCommon.h"
#include "platform/File.h"
#include "platform/Prompt.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiStream.h"
#include "tests/LogCapture.h"
#include "tests/TestFolder.h"
#include "tests/game/ModelWorld.h"
#include "tests/scenegraph/SceneShapes.h"

#include <gtest/gtest.h>

#include <thread>

// A map of 12 by 4 blocks, whose ground rises to the east, with a box in the middle of each; without graphics.
struct NWorldManagerTest : testing::Test
{
    static constexpr CellKey kBlocks{ 12, 4 };

    void SetUp() override
    {
        folder.InstallWide(u"NTexture\\TerrainTiles2\\SetList.ndt", u"[TileName]\r\n1\tgrass\r\n");
        folder.InstallWide(u"NTexture\\TerrainTiles2\\grass\\grass.ndt", u"[Data]\r\n0\tgrass\r\n");
        folder.InstallWide(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.ndt", u"[Data]\r\n0\tsoft\r\n");
        folder.InstallWide(u"NTPath\\TPathAreaList.ndt", u"<Data>\r\n1\t0\ttown\ttown\t60C060\r\n");
        // The two kinds share a model and differ in the pair of numbers near the end, 2 and 2
        // against 0 and 0: 1002 takes up no cells.
        folder.InstallWide(u"NModel\\nobLibrary2.ndt",
            u"[data]\r\n1001\tNOB_TYPE_DOODAD\tPROPERTY\t0\t0\t0\tBox.nif\t0\t0\t0\t1\t1\t0\t0\t0\t2\t2\t0\t0\t0\r\n"
            u"1002\tNOB_TYPE_DOODAD\tPROPERTY\t0\t0\t0\tBox.nif\t0\t0\t0\t1\t1\t0\t0\t0\t0\t0\t0\t0\t0\r\n");
        folder.Install(u"nmap\\Keep.txt", "");
        demo::SaveDds(u"NTexture\\TerrainTiles2\\grass\\grass.dds", platform::Image(16, 16));
        demo::SaveDds(u"NTexture\\TerrainTiles2\\EdgePattern\\EdgePattern.dds", platform::Image(16, 16));
        for (const char16_t* name : { u"Box", u"SkyDome" })
        {
            const NiPointer<NiNode> node = new NiNode;
            node->AttachChild(MakeBox({ 30, 30, 30 }));
            NiStream stream;
            stream.InsertObject(node);
            ASSERT_TRUE(stream.Save(u"NModel\\" + std::u16string(name) + u".nif"));
        }

        NMapFileRecord record;
        record.Create(kBlockMap, kBlocks, { 32, 32 });
        std::vector<std::vector<DoodadDesc>> doodads;
        for (int32_t block = 0; block < kBlocks.x * kBlocks.y; block++)
        {
            record.UnpackBlock(block);
            // Each block is flat, and its height is its column: 0 in the west, 11 in the east. A
            // height read back thus tells which column it came from. The 33 points each way belong
            // to 32 cells, the 65 to their halves.
            record.SetSection(kCornerHeights, std::vector<float>(33 * 33, float(block % kBlocks.x)));
            record.SetSection(kDetailHeights, std::vector<float>(65 * 65, float(block % kBlocks.x)));
            record.PackBlock(block);
            // Tile set 1 is the one listed in SetList.ndt above.
            record.SetBlockEntry(NMapFile::kEntryTileSet, 1, block);
            DoodadDesc box;
            box.id = uint32_t(100'000'000 + block);
            box.kind = 1001;
            // Middle of the block, with the map centred on the origin: block 0 gets x = (0.5 - 6)
            // * 51.2 = -281.6 and y = (2 - 0.5) * 51.2 = 76.8.
            box.x = (float(block % kBlocks.x) + 0.5f - float(kBlocks.x) / 2) * 51.2f;
            box.y = (float(kBlocks.y) / 2 - float(block / kBlocks.x) - 0.5f) * 51.2f;
            box.z = 0;
            doodads.push_back({ box });
        }
        ASSERT_TRUE(record.Save("nmap\\Hill.Map"));
        ASSERT_TRUE(NDoodadFile::Save("nmap\\Hill.doo", kBlocks, doodads));
        // The engine starts after the files are written, so that all it may read is there.
        ASSERT_TRUE(InitWorldEngine(kClientMode, 1));
        world = GetWorldManager(0);
        ASSERT_TRUE(world->CreateWorldScene());
    }
    // Runs before the members are destroyed, so the engine ends while the test folder still
    // exists.
    void TearDown() override { ShutdownWorldEngine(); }

    void Visit(float x, float y) // until the ground there is loaded
    {
        NiMeshUpdateProcess process;
        int32_t idle = 0;
        // One idle frame is not enough, since the next update may ask for more blocks; three in a
        // row end the wait. After 2000 frames it gives up without failing, and the caller's own
        // checks must notice.
        for (int32_t frame = 0; frame < 2000 && idle < 3; frame++)
        {
            world->SetViewPoint(x, y);
            world->UpdateTerrain(process);
            world->UpdateDoodad(process);
            idle = world->GetTerrain().GetBlockLoader().IsLoading() ? 0 : idle + 1;
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    size_t CountShownBoxes() const
    {
        size_t count = 0;
        // Box.nif holds a single mesh, so the number of meshes is the number of boxes.
        NiForEach(world->GetDoodads().GetRootNode(), [&](NiAVObject& object) { count += !!NiCast<NiMesh>(&object); });
        return count;
    }

    TestFolder folder;
    const platform::ScriptedPrompts prompts;
    NWorldManager* world = nullptr;
};

TEST_F(NWorldManagerTest, NoShakeLeadsTheViewBackToAPlaceOfTheMapBefore)
{
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    NCameraController& camera = world->GetCamera();
    camera.SetTarget({ 200, 50, 0 });
    camera.StartShake(NCameraController::kStrong, 2);
    // The second load comes after a single update of the shake. The later updates at 2 and 4 give
    // a shake that outlived the load the time to end and put the target back to x = 200.
    camera.Update(1, false);
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    camera.SetTarget({ -100, 0, 0 });
    for (const float time : { 2.f, 4.f })
        camera.Update(time, false);
    EXPECT_EQ(camera.GetTarget().x, -100);
}

TEST_F(NWorldManagerTest, BringsTheGroundWhereOneLooksAndTakesItAwayAgain)
{
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    const NTerrainManager& terrain = world->GetTerrain();
    Visit(-290, 0);
    EXPECT_EQ(terrain.GetPathGridHeight(-290, 0), 0);
    const size_t boxes = CountShownBoxes();
    // Eight boxes are two columns of four. The upper limit of 48 proves that only part of the map
    // is loaded.
    EXPECT_GE(boxes, 8u);
    EXPECT_LT(boxes, size_t(kBlocks.x * kBlocks.y));

    Visit(290, 0);
    // (290 + 307.2) / 51.2 = 11.7, so this is column 11, of height 11.
    EXPECT_EQ(terrain.GetPathGridHeight(290, 0), 11);
    Visit(-290, 0);
    // An equal count shows both that the blocks left behind took their boxes away and that none
    // came back twice.
    EXPECT_EQ(CountShownBoxes(), boxes);
}

TEST_F(NWorldManagerTest, TheFloorOfAHallIsFoundBelowThePlaneThatMeasuresIt)
{
    // Map heights are in world units, the model in units of which 40 make one.
    constexpr float kFloor = -10, kModelUnits = 40;
    NMapFileRecord record;
    record.Create(kWholeMap, { 1, 1 }, { 32, 32 });
    record.SetWholeMapModelName("Hall.nif");
    record.UnpackBlock(0);
    record.SetSection(kDetailHeights, std::vector<float>(65 * 65, kFloor));
    record.PackBlock(0);
    ASSERT_TRUE(record.Save("nmap\\Hall.Map"));
    // One block with an empty list: the doodad file must exist even when the map has no doodads,
    // or the load fails.
    ASSERT_TRUE(NDoodadFile::Save("nmap\\Hall.doo", { 1, 1 }, { {} }));

    const NiPointer<NiMesh> plane = new NiMesh, floor = MakeBox({ 1000, 1000, 1 });
    plane->SetName("TERRAIN_RANGE");
    plane->SetStream(NiSemantic::Position, NiDataFormat::Float3, 4);
    const auto corners = plane->Write<NiPoint3>(NiSemantic::Position);
    for (const size_t corner : { 0, 1, 2, 3 })
        corners[corner] = { corner % 2 ? 1000.f : -1000.f, corner < 2 ? 1000.f : -1000.f, 0 };
    // Both triangles run counterclockwise seen from above, so the plane faces upwards.
    plane->SetIndices(std::vector<uint16_t>{ 0, 2, 1, 1, 2, 3 });
    plane->RecomputeBound();
    floor->SetName("TERRAIN");
    // -10 * 40 - 1 = -401, which brings the upper side of the box to about -400, world height -10.
    floor->SetTranslate({ 0, 0, kFloor * kModelUnits - 1 });
    const NiPointer<NiNode> hall = new NiNode;
    hall->AttachChild(plane);
    hall->AttachChild(floor);
    NiStream stream;
    stream.InsertObject(hall);
    ASSERT_TRUE(stream.Save(u"nmap\\Hall.nif"));

    ASSERT_TRUE(world->LoadWorld("nmap\\Hall.Map"));
    // A map made of one model is ready as soon as LoadWorld returns; no Visit is needed.
    EXPECT_FALSE(world->IsBusy());
    EXPECT_EQ(world->GetTerrain().GetPathGridHeight(0, 0), kFloor);
    EXPECT_EQ(world->GetMapCentre(), NiPoint3());
    NTerrainPicker& ground = world->GetPath().GetTerrainPicker();
    const NiPoint3 eye{ 10, 0, 10 };
    // The ray goes from (10, 0, 10) to (0, 0, -10) and crosses the plane at z = 0 halfway, where x
    // is 5. Only a picker that passes over TERRAIN_RANGE reaches the floor at x = 0.
    ASSERT_TRUE(ground.PickRay(eye, NiPoint3{ 0, 0, kFloor } - eye));
    EXPECT_NEAR(ground.GetPoint().x, 0, 0.1f);
    EXPECT_NEAR(ground.GetPoint().z, kFloor, 0.1f);
    EXPECT_EQ(ground.PickPoint({ 0, 0, kFloor + 2 }, { 0, 0, 1 }), NiPoint3()) << "it would stop the camera";
}

TEST_F(NWorldManagerTest, AVillagePutsUpEachPropOnceAndTakesItAway)
{
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    demo::SaveRows(u"Village/VillageInfo.ndt", u"village\tremark\tname\tnation\tused\ta\tb\tc\td\te",
        u"7\t-\t1\tCHINA\tTRUE\tTRUE\t0\tFALSE\t0\t0\r\n");
    ModelWorld models;
    models.pclVillageManager = MakeOwned<cltVillageManager>();
    models.pclVillageManager->LoadVillage();
    cltVillageInfo& village = *models.pclVillageManager->GetVillageInfo(7);
    constexpr int16_t kFlowers = 5, kWell = 6;
    ASSERT_TRUE(models.pclSofumInfo->AddSofum({ .number = kFlowers, .values = { 1002 } })); // covers no cell
    ASSERT_TRUE(models.pclSofumInfo->AddSofum({ .number = kWell, .values = { 1001 } }));

    // The size is in path cells, 64 to a block: 12 * 64 = 768 and 4 * 64 = 256.
    cltMapCommon town(1, 1, 768, 256);
    town.SetVillage(7);
    // The area takes in both places used below, (40, 50) and (50, 50).
    const auto count = [&] { return world->GetDoodads().CollectInstances({ 36, 46 }, { 56, 56 }).size(); };
    village.GetListed()[0] = { 40, 50, kFlowers };
    // Entries 1 and 2 stay empty, so an empty entry must be skipped and not end the list.
    village.GetListed()[3] = { 50, 50, kWell };
    EXPECT_TRUE(town.PlaceVillageStructures());
    EXPECT_FALSE(town.PlaceVillageStructures()) << "the server tells them again with each new building";
    EXPECT_EQ(count(), 2u);
    EXPECT_TRUE(town.FindProp(40, 50));
    // Emptying an entry removes nothing by itself; the next PlaceVillageStructures compares the
    // list with what stands and takes the prop away.
    village.GetListed()[0] = {};
    town.PlaceVillageStructures();
    EXPECT_EQ(count(), 1u);
}

TEST_F(NWorldManagerTest, MarksLieOnTheGround)
{
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    // The marks take their height from loaded ground; (30, 10) lies in column 6, of height 6.
    Visit(30, 0);
    NTerrainManager& terrain = world->GetTerrain();
    const float ground = terrain.GetPathGridHeight(30, 10);
    NiMeshUpdateProcess process;
    for (const auto kind : { TPlaneEffectDesc::kOnTerrain, TPlaneEffectDesc::kOnSurfaces })
    {
        SCOPED_TRACE(int(kind));
        // The group has room for one rectangle: the first gets index 0, the second -1.
        NEffectTPlaneGroup* marks = terrain.MakeTPlaneEffectGroup({ kind, 1, {} }, world->GetEffects());
        TPlaneRect rect{ .x = 30, .y = 10, .width = 4, .height = 4 };
        // With both anchors, x and y name the middle of the rectangle, so the bound's centre can
        // be compared with them directly.
        rect.anchor = TPlaneRect::kCentreX | TPlaneRect::kMiddleY;
        EXPECT_EQ(marks->AddRect(rect), 0);
        EXPECT_EQ(marks->AddRect(rect), -1) << "no room";
        // Brings the world bounds up to date; they are read right after.
        world->UpdateCharacter(process);
        EXPECT_GT(world->GetGroundPlaneRoot()->GetWorldBound().radius, 1) << "never drawn";
        const NiBound& bound = marks->GetNode().GetWorldBound();
        EXPECT_NEAR((bound.center - NiPoint3{ 30, 10, ground }).Length(), 0, 0.1f);
        // Half the diagonal of a 4 by 4 square: the root of 2 * 2 + 2 * 2.
        EXPECT_NEAR(bound.radius, std::sqrt(8.f), 0.1f);
        // This reference keeps the node alive after the group lets go of it, so that its parent
        // can still be asked for below.
        const NiPointer<NiNode> node = &marks->GetNode();
        EXPECT_EQ(node->GetParent(), world->GetGroundPlaneRoot());
        // Finish only marks the end; the node is off the scene after the next update of the
        // effects.
        marks->Finish();
        world->GetEffects().Update(process);
        EXPECT_FALSE(node->GetParent());
    }

    NTerrainCellIndicator& cells = *terrain.GetCellIndicator(0);
    const CellKey cell = terrain.WorldToCell(30, 10);
    cells.AddCell(cell, { 1, 2, 3, 4 });
    // The neighbour to the east moves the middle of the pair by half a cell, 0.8, which is checked
    // below.
    cells.AddCell({ cell.x + 1, cell.y });
    EXPECT_EQ(cells.GetCell(0)->values[3], 4);
    EXPECT_FALSE(cells.GetCell(2));
    cells.BuildPlain("", 0.5f, false);
    const NiBound& bound = terrain.GetIndicatorRoot()->GetAt(0)->GetWorldBound();
    EXPECT_NEAR(bound.center.x, terrain.GetCellCenterPosition(cell).x + 0.8f, 1e-3f);
    EXPECT_NEAR(bound.center.z, ground + 0.5f, 0.2f);
    // An index past the last indicator gives null.
    EXPECT_FALSE(terrain.GetCellIndicator(8));
}

TEST_F(NWorldManagerTest, AnEffectFarOffIsLiftedOntoItsGroundWhenThatComes)
{
    constexpr int32_t kMark = 7;
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    Visit(-290, 0);
    NCharManager& chars = world->GetChars();
    ASSERT_TRUE(chars.RegisterCharEffect(kMark, "NModel\\Box.nif", {}, NCharEffect::kTop));
    // The references outlive UnloadWorld, so the far effect can still be examined once it has left
    // the scene.
    const NiPointer<NModelBirthAndDeath> far = chars.SpawnEffectAt({ 290, 0, 1 }, kMark),
                                         near = chars.SpawnEffectAt({ -230, 0, 1 }, kMark);
    ASSERT_TRUE(far && near);
    // There is no ground loaded at x = 290 yet, so the effect keeps its z of 1 and the lift waits.
    // The near one stands in column 1 and rises to 2 at once.
    chars.LiftOntoGround(*far);
    chars.LiftOntoGround(*near);
    EXPECT_EQ(near->GetTranslate().z, 1 + world->GetTerrain().GetPathGridHeight(-230, 0));
    EXPECT_EQ(far->GetTranslate().z, 1);
    Visit(290, 0);
    // Its own 1 plus the 11 of the last column, added when the block arrived.
    EXPECT_EQ(far->GetTranslate().z, 12);
    world->UnloadWorld();
    EXPECT_FALSE(far->GetParent()) << "it would hang over the next map";
    chars.UnregisterCharEffect(kMark);
}

TEST_F(NWorldManagerTest, ObjectsStandOnTheirField)
{
    using namespace OBJSYS;
    // An object two cells wide, with two states that show the same kind of doodad. The effect list
    // is split at the semicolon and the blank after it dropped, as the check for "b.nif" shows.
    folder.Install(u"NModel\\ObjectDefines.xml",
        "<ObjectDefines><Binding Behavior=\"TEST\"><Object ID=\"7\" HoriSize=\"2\">"
        "<Subset State=\"BASE\" Doodad=\"1001\"/><Subset State=\"END\" Doodad=\"1001\" Effect=\"a.nif; b.nif\"/>"
        "</Object></Binding></ObjectDefines>");
    NObjectManager& objects = GetObjectManager();
    ASSERT_TRUE(objects.Load("NModel\\ObjectDefines.xml"));
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    Visit(0, 0);
    const size_t boxes = CountShownBoxes();

    NField field;
    // Room for one object, so that the second Place below must fail.
    field.SetCapacity(1);
    // Only ID 7 is defined; an unknown one gives null.
    EXPECT_FALSE(objects.Create(8));
    NObject* tower = objects.Create(7);
    ASSERT_TRUE(tower);
    EXPECT_EQ(tower->GetDefinition().states[1].effects.at("").at(1), "b.nif");
    // Nothing to remove, as the object has not been placed yet.
    EXPECT_FALSE(tower->Remove());
    const CellKey cell = world->GetTerrain().WorldToCell(10, 10);
    EXPECT_TRUE(tower->Place(field, cell.x, cell.y));
    // Four cells further on it is clear of the tower, so only the capacity can refuse it. It must
    // not leave a box behind either, which the count on the next line proves.
    EXPECT_FALSE(objects.Create(7)->Place(field, cell.x + 4, cell.y)) << "the field is full";
    EXPECT_EQ(CountShownBoxes(), boxes + 1);
    EXPECT_EQ(objects.FindByDoodad(tower->GetDoodadId()), tower);
    const NDoodadInstObject* const doodad = world->GetDoodads().FindDoodad(tower->GetDoodadId());
    ASSERT_TRUE(doodad && doodad->GetModel());
    EXPECT_FALSE(doodad->GetModel()->GetParent()->GetWorldBound().IsEmpty()) << "it is culled";
    float x, y, z;
    ASSERT_TRUE(tower->GetPosition(x, y, z));
    EXPECT_NEAR(x, world->GetTerrain().GetCellCenterPosition(cell).x + 0.8f, 1e-3f) << "two cells wide";
    tower->SetLift(2);
    // z was read before the lift, so the model has to stand 2 above it.
    EXPECT_NEAR(world->GetDoodads().FindDoodad(tower->GetDoodadId())->GetModel()->GetTranslate().z, z + 2, 1e-3f);

    EXPECT_TRUE(tower->SelectState("END"));
    EXPECT_FALSE(tower->SelectState("NONE"));
    // A new state replaces the doodad of the old one, so the number of boxes stays the same. The
    // unknown state changes nothing.
    EXPECT_EQ(CountShownBoxes(), boxes + 1);
    // The target is removed with the field while it is still set; the mouse calls below must cope
    // with that.
    objects.SetTarget(tower);
    field.Clear();
    EXPECT_EQ(CountShownBoxes(), boxes);
    EXPECT_EQ(objects.OnMouse(NObjectManager::kPress | NObjectManager::kLeft), 0) << "nobody is below the cursor";
    EXPECT_EQ(objects.OnMouse(NObjectManager::kRelease | NObjectManager::kRight), 0);
    // Of the three events tried, only the release of the left button returns 1.
    EXPECT_EQ(objects.OnMouse(NObjectManager::kRelease | NObjectManager::kLeft), 1);
}

TEST_F(NWorldManagerTest, LeavesNothingBehind)
{
    // Linux lists each thread of the process as an entry of this directory.
    const auto countThreads = []
    {
        return std::distance(
            std::filesystem::directory_iterator("/proc/self/task"), std::filesystem::directory_iterator());
    };
    // Counted after SetUp, so threads the engine keeps for itself are included and only those of a
    // loaded map would show as a difference.
    const auto threads = countThreads();
    for (int32_t round = 0; round < 12; round++)
    {
        ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
        // Rounds 0, 3, 6 and 9 unload without waiting; the others finish loading in the east or in
        // the west.
        if (round % 3 == 0)
            world->SetViewPoint(0, 0); // leaves while it loads
        else
            Visit(round % 2 ? 290 : -290, 0);
        world->UnloadWorld();
        ASSERT_EQ(CountShownBoxes(), 0u);
        ASSERT_EQ(world->GetDoodads().GetMapDoodadCount(), 0u);
        // The textures of set 1 must go with the map that used them.
        ASSERT_FALSE(GetTerrainTileTextures()->GetSetTexture(1));
        ASSERT_EQ(countThreads(), threads);
    }
}

TEST_F(NWorldManagerTest, AMapWithoutItsDoodadsIsNotShown)
{
    const LogCapture log;
    // A valid map under a new name, for which there is no Bare.doo.
    ASSERT_TRUE(platform::WriteFile(u"nmap\\Bare.Map", platform::ReadFile(u"nmap\\Hill.Map").value()));
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    world->SetViewPoint(0, 0);
    NiMeshUpdateProcess process;
    world->UpdateTerrain(process); // its blocks are on their way
    EXPECT_FALSE(world->LoadWorld("nmap\\Bare.Map"));
    EXPECT_TRUE(world->IsBusy());
    // Visit would complete any blocks of the first map still under way; none of them may bring the
    // world back.
    Visit(0, 0);
    EXPECT_TRUE(world->IsBusy());
    EXPECT_EQ(world->GetTerrain().GetKind(), NTerrainManager::kNoTerrain);
}

TEST_F(NWorldManagerTest, ABrokenMapLeavesAUsableWorld)
{
    folder.Install(u"nmap\\Broken.Map", "no map");
    {
        // Holds the messages of the two failing loads only; the good load below runs after the
        // capture has ended.
        const LogCapture log;
        EXPECT_FALSE(world->LoadWorld("nmap\\Broken.Map"));
        EXPECT_FALSE(world->LoadWorld("nmap\\None.Map"));
        EXPECT_NE(log.Text().find("nmap\\Broken.Map"), std::string::npos);
    }
    EXPECT_TRUE(world->IsBusy());
    ASSERT_TRUE(world->LoadWorld("nmap\\Hill.Map"));
    Visit(0, 0);
    // A failed load leaves the world busy; it becomes ready again once a good map is loaded and
    // its ground has come.
    EXPECT_FALSE(world->IsBusy());
}
