// Maps whose ground is one model.
#include "core/Format.h"
#include "core/Utf.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "engine/scene/NGeometryDecalCreator.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "platform/File.h"
#include "platform/Prompt.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiMesh.h"

// The most blocks a whole map should have along either axis.
static constexpr int32_t kMaxWholeMapBlocks = 20;

// The first mesh below an object.
static NiMesh* FindMesh(NiAVObject* object)
{
    NiMesh* found = nullptr;
    NiForEach(object,
        [&](NiAVObject& child)
        {
            // The callback cannot stop the walk, so this test keeps the first mesh while the later
            // ones pass by.
            if (!found)
                found = NiCast<NiMesh>(&child);
        });
    return found;
}

// Two models came with their walkable ground shifted.
static void Straighten(NiNode& node)
{
    // Resets the node to no shift, no turn and scale 1, then does the same to the child nodes
    // below it. Meshes among the children keep their own transforms.
    node.SetTranslate({});
    node.SetRotate(NiMatrix3());
    node.SetScale(1);
    for (size_t i = 0; i < node.GetChildCount(); i++)
        if (auto* const child = NiCast<NiNode>(node.GetAt(i)))
            Straighten(*child);
}

static void MendSkyGarden(NiNode& model, std::string_view path)
{
    // Without a separator find_last_of gives npos, and npos + 1 wraps to 0, so the whole path
    // counts as the file name.
    const NiFixedString file(path.substr(path.find_last_of("\\/") + 1));
    if (!file.EqualsNoCase("skygarden1.nif") && !file.EqualsNoCase("skygarden3.nif"))
        return;
    if (auto* const ground = NiCast<NiNode>(FindNodeWithName(&model, "PathGroup")))
    {
        Straighten(*ground);
        // Straighten changes local transforms only; the world transforms below the ground follow
        // here.
        ground->Update(0);
    }
}

// Loads the model and its numbered layers and hangs them all under rigidModelRoot, which must
// exist already. If the model itself fails, null comes back before anything is attached.
NiPointer<NiNode> NTerrainManager::LoadTerrainModel(const char* path)
{
    NiPointer<NiNode> model = NiCast<NiNode>(LoadNif(path));
    if (!model)
        return nullptr;
    model->SetName("RIGID_OBJNAME");
    MendSkyGarden(*model, path);
    // The path without its extension: "hall.nif" gives "hall", and the first layer is looked for
    // as "hall_Layer01.nif".
    const std::string base(path, std::string_view(path).find_last_of('.'));
    // Layers must be numbered without gaps, as the first missing file ends the search. A file that
    // exists but does not load is only passed over.
    for (int32_t layer = 1;; layer++)
    {
        const std::string file = Format("%s_Layer%02d.nif", base, layer);
        if (!platform::FileExists(ToUtf16(file)))
            break;
        const NiPointer<NiAVObject> part = LoadNif(file.c_str());
        if (!part)
            continue;
        NiForEach(part.Get(),
            [](NiAVObject& object)
            {
                if (auto* const mesh = NiCast<NiMesh>(&object))
                    UseOwnMaterial(*mesh);
            });
        rigidModelRoot->AttachChild(part);
    }
    NiForEach(model.Get(),
        [&](NiAVObject& object)
        {
            auto* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            // A blending mesh keeps its blending with or without war fog. Only the other meshes
            // switch between the whole-map material and their own.
            if (mesh->GetActiveMaterialName().StartsWith("VCAlphaTextureBlender"))
                BlendTextures(*mesh, GetWarFogTexture());
            else if (IsWarFogOn())
                mesh->ApplyMaterial(FindOrCreateMaterial("NDefaultMaterial_TBSWholeMap"));
            else
                UseOwnMaterial(*mesh);
            if (NiTexture* const fog = GetWarFogTexture())
                SetWarFogMap(*mesh, *fog);
        });
    rigidModelRoot->AttachChild(model);
    return model;
}

// Replaces the terrain by one model, measures it and lays a grid of blocks over it. The old
// terrain goes first, so after a false result it is not there any more.
bool NTerrainManager::CreateWholeMapTerrain(const char* modelPath, CellKey cells, float cellSize)
{
    UnloadTerrain();
    MakeRoots();
    // Has to be in place before LoadTerrainModel, which attaches the layers and the model to it.
    rigidModelRoot = new NiNode;
    rigidModelRoot->SetName("NRigidModelRoot");
    terrainRoot->AttachChild(rigidModelRoot);

    const NiPointer<NiNode> model = LoadTerrainModel(modelPath);
    if (!model)
    {
        platform::ShowPrompt(u"Error!", Format(u"OpenNif FAILED!!! - %s", modelPath));
        return false;
    }

    // The ground's size: a marked rectangle, or the model's own bound.
    NiPoint3 low, high;
    if (NiMesh* range = FindMesh(FindNodeWithName(model, "TERRAIN_RANGE")))
    {
        const auto corners = range->Read<NiPoint3>(NiSemantic::Position);
        if (corners.size() != 4)
        {
            platform::ShowPrompt(u"Error", u"Error! 'TERRAIN_RANGE' Plane's Count is not 4 Vertices!");
            return false;
        }
        // Starting from a real corner lets the loop find the extremes whatever the order of the
        // corners, also when all coordinates are negative.
        low = high = corners[0];
        for (const NiPoint3& corner : corners)
        {
            low = { std::min(low.x, corner.x), std::min(low.y, corner.y), 0 };
            high = { std::max(high.x, corner.x), std::max(high.y, corner.y), 0 };
        }
        // Only the plane's own translation is added, not its rotation, its scale or its parents'
        // transforms. kModelScale then turns model units into those of the world.
        low = (low + range->GetTranslate()) * kModelScale;
        high = (high + range->GetTranslate()) * kModelScale;
        // The plane only measures the map and is not to be seen.
        range->SetCulled(true);
    }
    else
    {
        // Tells the user that the model has no TERRAIN_RANGE, that the bound's radius sets the
        // size instead, perhaps with wide margins, and that the map is still being made.
        platform::ShowPrompt(u"통맵 새로 만들기 - 알림",
            u"통맵 오브젝트에 [TERRAIN_RANGE] 오브젝트가 없습니다.\r\n바운드 반지름 값으로 지형 크기가 설정됩니다. "
            u"여백이 많이 생길수 있습니다.\r\n지도 생성을 계속합니다.");
        // The world bound is read next and must be up to date. The square round it has twice the
        // radius as its side: a radius of 100 gives 200 by 200 before scaling.
        model->Update(0);
        const NiBound& bound = model->GetWorldBound();
        const NiPoint3 radius{ bound.radius, bound.radius, 0 };
        low = (bound.center - radius) * kModelScale;
        high = (bound.center + radius) * kModelScale;
    }

    // Whole blocks plus one, so the edge is covered: with 16 cells to a block, 25 cells give 41 /
    // 16 = 2 blocks, exactly 32 give 48 / 16 = 3, and a size of 0 still gives 1. The clamp bounds
    // the value before it becomes an integer.
    const auto countBlocks = [&](float size, int32_t perBlock)
    { return int32_t(std::clamp(size / cellSize, 0.f, 8000.f) + float(perBlock)) / perBlock; };
    const CellKey blocks(countBlocks(high.x - low.x, cells.x), countBlocks(high.y - low.y, cells.y));
    if (blocks.x > kMaxWholeMapBlocks || blocks.y > kMaxWholeMapBlocks)
        platform::ShowPrompt(u"ERROR", u"MapSize Is Too Big( MaxSize 20 )");
    // The grid starts at the lowest x and the highest y; block columns run towards greater x, rows
    // towards smaller y.
    const NiPoint3 corner{ low.x, high.y, 0 };
    SetGrid(kWholeMapTerrain, corner, blocks, cells, cellSize);
    SetExtent({ low.x, high.x, high.y, low.y });
    for (int32_t index = 0; index < GetBlockCount(); index++)
    {
        const CellKey block = SplitBlockIndex(index);
        // With 16 cells of size 2 to a block, block (1, 2) starts 32 to the right of the corner
        // and 64 below it in y.
        GetBlockAt(index)->Setup(NTerrainBlock::kPartOfWholeMap, index, corner.x + float(block.x * cells.x) * cellSize,
            corner.y - float(block.y * cells.y) * cellSize, 0);
    }
    GetBlockLoader().Init(blocks, blocks);

    doodadGroupRoot = new NiNode;
    doodadGroupRoot->SetName("DoodadGroupRoot");
    if (const NiPointer<NiAVObject> group = FindNodeWithName(model, "DoodadGroup"))
    {
        NiForEach(group.Get(),
            [](NiAVObject& object)
            {
                if (NiCast<NiMesh>(&object))
                    object.AddExtraData("blocker?", new NiBooleanExtraData(false));
            });
        doodadGroupRoot->AttachChild(group);
        // A collision group is taken over only when there is a doodad group too; otherwise
        // doodadGroupRoot stays empty.
        if (const NiPointer<NiAVObject> collision = FindNodeWithName(model, "CollisionGroup"))
            doodadGroupRoot->AttachChild(collision);
        skyNode = FindNodeWithName(group, "RIGID_SKY");
    }
    // The extent above was already multiplied by kModelScale; here the nodes get the same factor
    // on top of their own scale, so that picture and grid agree.
    for (size_t i = 0; i < rigidModelRoot->GetChildCount(); i++) // the model and its layers
        if (NiAVObject* const part = rigidModelRoot->GetAt(i))
            part->SetScale(part->GetScale() * kModelScale);
    doodadGroupRoot->SetScale(doodadGroupRoot->GetScale() * kModelScale);
    // The new scales must reach the world transforms before the doodads are handed on as
    // obstacles.
    terrainRoot->Update(0);
    terrainRoot->UpdateProperties();
    doodadGroupRoot->Update(0);
    world.OnNodeShown(doodadGroupRoot, true); // its walls stop who walks there

    NiAVObject* ground = FindNodeWithName(model, "TERRAIN");
    if (!ground)
        ground = FindNodeWithName(model, "Terrain");
    if (ground)
    {
        // The creator stays owned by floor and the world gets a bare pointer, so it must leave the
        // world's list before floor is replaced or reset.
        floor = std::make_unique<NGeometryDecalCreator>(*ground);
        world.AddDecalCreator(floor.get());
    }
    return true;
}
