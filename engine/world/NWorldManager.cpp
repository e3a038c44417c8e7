/*
 * Builds the managers of one world and connects them. The constructor makes the managers,
 * CreateWorldScene the root nodes, sky and lights, and ReleaseContent empties the world again.
 * Doodads report through callbacks when they come and go, which keeps obstacles and decal floors
 * in step with them. Decal creators from the ground, from whole-map models and from doodads meet
 * in one list of pointers that are owned elsewhere. Fog is kept for each world, but only the
 * current world passes it on to the renderer.
 */
#include "engine/world/NWorldManager.h"

#include "core/Format.h"
#include "core/Log.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/render/ModelLoading.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NShadowMap.h"
#include "engine/render/NShadowSorter.h"
#include "engine/render/NiFastAlphaAccumulator.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/DayLight.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/scene/NEffectManager.h"
#include "engine/scene/NGeometryDecalCreator.h"
#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NTerrainDecalCreator.h"
#include "engine/scene/NWaterManager.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NReflectionManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWarFogManager.h"
#include "engine/world/WorldEngine.h"
#include "engine/world/WorldLocks.h"
#include "platform/Prompt.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiRenderer.h"

#include <algorithm>
#include <cerrno>
#include <cfloat>

// Turns world distances into model units, in which the fog ranges are kept. If kModelScale were
// 0.1, a distance of 500 would become 5000.
static constexpr float kUnits = 1 / kModelScale;
static constexpr float kUsualFarDistance = 500;

NWorldManager::NWorldManager(uint32_t index) : index(index), fog(new NiFogProperty)
{
    mapFile = std::make_unique<NMapFile>();
    reflections = std::make_unique<NReflectionManager>(*this);
    water = std::make_unique<NWaterManager>();
    warFog = std::make_unique<NWarFogManager>();
    // Must come before the path, the doodads and the ground decals, which are all built with a
    // reference to it.
    terrain = std::make_unique<NTerrainManager>(*this);
    camera = std::make_unique<NCameraController>(this); // it stands on the ground
    path = std::make_unique<NTPathManager>(*terrain);
    doodads = std::make_unique<NDoodadManager>(*terrain, *path);
    effects = std::make_unique<NEffectManager>();
    chars = std::make_unique<NCharManager>(*this);
    selector = std::make_unique<N3DSelector>();
    selector->AddCallbackObject(doodads.get());
    selector->AddCallbackObject(chars.get());
    selector->acceptPick = [this](PickRecord& record)
    {
        // Other kinds are accepted as they are. For a character the record itself is changed to
        // the first rider before IsCharPickable judges it, so whoever reads the record gets the
        // rider.
        if (record.kind != kPickCharacter)
            return true;
        const auto riders = chars->GetRiders({ GetIndex(), record.id });
        if (!riders.empty())
            record.id = riders[0].handle; // who points at a mount means its rider
        return chars->IsCharPickable({ GetIndex(), record.id });
    };
    doodads->onAttached = [this](NDoodadInstObject& doodad) { OnDoodadAttached(doodad); };
    doodads->onDetached = [this](NDoodadInstObject& doodad) { OnDoodadDetached(doodad); };
    ground = std::make_unique<NTerrainDecalCreator>(*terrain);
    AddDecalCreator(ground.get());
    dayLight = std::make_unique<DayLight>();
    atmospheres = std::make_unique<NAtmosphereManager>();
    atmospheres->SetFolder("NAtmosphere\\");

    fog->SetColor({ 0.42f, 0.45f, 0.6f });
    fog->SetDepth(0.25f);
    fog->SetOn(true);
    // The fog starts at 85 percent of the far distance and is full at 90: for 500 that is 425 to
    // 450, before the change of units.
    fogNear = 0.85f * farDistance * kUnits;
    fogFar = 0.9f * farDistance * kUnits;
}

// The managers still exist while this body runs; they are destroyed only after it.
NWorldManager::~NWorldManager() { UnloadWorld(); }

bool NWorldManager::CreateWorldScene()
{
    // A second call builds nothing and still reports success.
    if (worldRoot)
        return true;
    worldRoot = new NiNode;
    worldRoot->SetName("World Root");
    for (NiPointer<NiNode>* root : { &groundPlaneRoot, &blobShadowRoot, &freeNodeRoot })
        *root = new NiNode;
    alphaAccumulator = new NiFastAlphaAccumulator;
    camera->SetView({}, { 0, 0.2852f, -0.9585f }, 15);
    CreateSky();
    CreateDefaultLights();
    worldRoot->UpdateProperties();
    worldRoot->UpdateEffects();
    worldRoot->Update(0);
    return true;
}

// A world without the sky's model works, with a plain background.
bool NWorldManager::CreateSky()
{
    const NiPointer<NiAVObject> model = LoadNif("NModel\\SkyDome.nif");
    if (!model)
    {
        platform::ShowPrompt(u"Error", Format(u"Failed!! Load Sky Resource! (ErrorCode:%d)", errno));
        return false;
    }
    dome = std::make_unique<NAtmosphereDome>(*atmospheres, NiCast<NiNode>(model), *camera->GetCamera());
    dome->GetRoot()->SetName("SkyDome Root");
    return true;
}

void NWorldManager::CreateDefaultLights()
{
    lightsNode = new NiNode;
    lightsNode->SetName("Default Directional Lights");
    worldRoot->AttachChild(lightsNode);
    for (int32_t number = 1; number <= 2; number++)
    {
        NiPointer<NiDirectionalLight> light = new NiDirectionalLight;
        light->SetName(Format("Default Directional Light%d", number).c_str());
        // Both lights shine in the same direction, but only the first has an ambient part, so that
        // is not counted twice.
        light->SetAmbient(number == 1 ? NiColor::White() : NiColor::Black());
        light->SetDiffuse(NiColor::White());
        light->SetSpecular(NiColor::Black());
        light->SetDimmer(0.8f);
        light->SetRotate(NiMatrix3::FromColumns(
            { 0.44663f, 0.496292f, -0.744438f }, { 0, -0.83205f, -0.5547f }, { -0.894703f, 0.247764f, -0.371646f }));
        lightsNode->AttachChild(light);
        lights.push_back(light);
    }
}

void NWorldManager::ReleaseContent()
{
    UnloadWorld();
    chars->Reset();
    doodads->Clear();
    path->Reset();
    // The terrain goes last, as the path and the doodads were built on it.
    terrain->UnloadTerrain();
}

// --- Fog -------------------------------------------------------------------------------------------------------------

bool NWorldManager::SetFogRange(float newNear, float newFar)
{
    // A range that starts at or beyond the far plane, or ends before the near one, is refused and
    // the old one stays.
    const float farthest = farDistance * kUnits, nearest = nearDistance * kUnits;
    if (farthest <= newNear || nearest > newFar)
        return false;
    fogNear = newNear;
    fogFar = newFar;
    // The depth is the foggy share of the way from near to far plane. With planes at 0 and 500 and
    // fog from 425 to 450 it is 75 / 500 = 0.15, and the factor given to the renderer below is 1 /
    // (-50 / 75 + 1) = 3.
    fog->SetDepth(std::clamp((farthest - newNear) / (farthest - nearest), 0.f, 1.f));
    // The foggy way may end beyond the camera's sight, or before it.
    if (NiRenderer* renderer = NiRenderer::GetRenderer(); renderer && GetCurrentWorldManager() == this)
        renderer->SetFogFactor(1 / (std::clamp((newFar - farthest) / (farthest - newNear), -0.999999f, 1.f) + 1));
    return true;
}

void NWorldManager::SetFarDistance(float distance)
{
    // Zero or less brings back the usual distance.
    farDistance = distance > 0 ? distance : kUsualFarDistance;
    camera->SetFarPlane(farDistance);
    // With atmosphere fog, a hall takes the range of its map file, or the whole way from near to
    // far plane if the file's two values are equal. Other maps apply their last range again, since
    // its depth depends on the far distance. Without atmosphere fog the range is 85 to 90 percent
    // of the far distance.
    const bool isHall = !mapFile->UsesDefaultLights(), hasOwnFog = mapFile->GetFogNear() != mapFile->GetFogFar();
    if (IsAtmosphereFog() && isHall) // its own range comes back when the player sees far again
        SetFogRange(hasOwnFog ? mapFile->GetFogNear() : nearDistance * kUnits,
            hasOwnFog ? mapFile->GetFogFar() : farDistance * kUnits);
    else if (IsAtmosphereFog())
        SetFogRange(fogNear, fogFar);
    else
        SetFogRange(0.85f * farDistance * kUnits, 0.9f * farDistance * kUnits);
}

void NWorldManager::SetShowFog(bool on, bool force)
{
    // With force the state is applied again even if it has not changed.
    if (on == showFog && !force)
        return;
    showFog = on;
    fog->SetOn(on);
    // Another world's switch is only remembered, so that it does not change the fog of the one on
    // view.
    if (this == GetCurrentWorldManager())
        ApplyShowFog();
}

void NWorldManager::ApplyShowFog() const { SetFogEnabled(showFog); }

void NWorldManager::SetFogColour(const NiColor& colour) { fog->SetColor(colour); }

// --- Light -----------------------------------------------------------------------------------------------------------

void NWorldManager::AttachLights(NiNode* model)
{
    if (!model)
        return;
    for (const auto& light : lights)
        light->AttachAffectedNode(model);
    model->UpdateEffects();
}

// --- War fog ---------------------------------------------------------------------------------------------------------

void NWorldManager::SetWarFog(bool on) { terrain->SetWarFog(on); }

bool NWorldManager::AddFogRevealer(Char3DKey id, float radius)
{
    const auto same = [&](const Revealer& revealer) { return revealer.character == id; };
    // An empty key is refused first, because the entries for objects and points carry one as well
    // and would match it. A character already listed keeps its first radius.
    if (id.IsNone() || std::any_of(revealers.begin(), revealers.end(), same))
        return false;
    // An entry is a character, an object or a fixed point, told apart by which of the first two is
    // set. The radius is stored threefold: 10 becomes 30.
    revealers.push_back({ id, nullptr, {}, 3 * radius });
    return true;
}

bool NWorldManager::RemoveFogRevealer(Char3DKey id)
{
    // The check for an empty key matters here too: without it the entries of objects and points
    // would all be erased. The number erased becomes the result.
    return !id.IsNone() && std::erase_if(revealers, [&](const Revealer& revealer) { return revealer.character == id; });
}

bool NWorldManager::AddFogRevealerObject(OBJSYS::NObject* object, float radius)
{
    const auto same = [&](const Revealer& revealer) { return revealer.object == object; };
    if (!object || std::any_of(revealers.begin(), revealers.end(), same))
        return false;
    revealers.push_back({ {}, object, {}, 3 * radius });
    return true;
}

bool NWorldManager::RemoveFogRevealerObject(OBJSYS::NObject* object)
{
    // Null is refused because characters and points have a null object and would go with it.
    return object && std::erase_if(revealers, [&](const Revealer& revealer) { return revealer.object == object; });
}

bool NWorldManager::AddFogRevealPoint(const NiPoint3& position, float radius)
{
    // Points are not compared with those already there, so the same place may be listed twice.
    revealers.push_back({ {}, nullptr, position, 3 * radius });
    return true;
}

// The index counts the fixed points alone.
bool NWorldManager::RemoveFogRevealPoint(int32_t number)
{
    // The number falls only at fixed points. In a list of character, point, object, point, number
    // 1 removes the last entry. Points behind the removed one move down by one number.
    for (auto revealer = revealers.begin(); revealer != revealers.end(); ++revealer)
        if (revealer->character.IsNone() && !revealer->object && number-- == 0)
        {
            revealers.erase(revealer);
            return true;
        }
    return false;
}

// --- Others ----------------------------------------------------------------------------------------------------------

void NWorldManager::SetViewPoint(float x, float y)
{
    if (terrain->GetKind() != NTerrainManager::kBlockTerrain)
        return;
    const CellKey cell = terrain->WorldToCell(x, y), cells = terrain->GetCellsPerBlock();
    // Whole division finds the block: with 16 cells to a block, cell 35 lies in block 2.
    terrain->GetBlockLoader().SetFocusBlock({ cell.x / cells.x, cell.y / cells.y });
}

bool NWorldManager::WorldToScreen(const NiPoint3& position, int32_t& x, int32_t& y) const
{
    const NiRenderer* renderer = NiRenderer::GetRenderer();
    const Size size = renderer ? renderer->GetDefaultTargetSize() : Size{ 1024, 768 };
    float left, top;
    // Points close to the camera's plane can land extremely far out, and a float beyond the
    // integer's range must not be converted. On false, x and y keep their values.
    if (!camera->GetCamera()->WorldToPoint(position, float(size.width), float(size.height), left, top) ||
        std::abs(left) > 1e6f || std::abs(top) > 1e6f)
        return false;
    x = int32_t(left);
    y = int32_t(top);
    return true;
}

void NWorldManager::SetShowParticles(bool on)
{
    NDoodadUpdater::SetShowParticles(on);
    NiPSParticleSystem::SetDrawn(on);
    // The two switches above are shared by all worlds, so the doodads of each world have to be
    // brought into line.
    for (uint32_t index = 0; index < GetWorldCount(); index++)
        GetWorldManager(index)->GetDoodads().GetUpdater().ApplyShowParticles();
}

void NWorldManager::SetHouseMode(bool on)
{
    // Fog and distance culling go off together in house mode and come back together after it.
    SetShowFog(!on);
    SuspendDistanceCulling(on);
}

// Calls come in pairs: a node announced with true has to be announced with false when it goes, or
// the characters keep it as an obstacle.
void NWorldManager::OnNodeShown(NiAVObject* node, bool shown)
{
    N3DCCharManager& characters = chars->GetCharSubSystem().GetCharManager();
    if (shown)
        characters.AddObstacles(node);
    else
        characters.RemoveObstacles(node);
}

bool NWorldManager::CullTerrainQuadTree()
{
    visibleBlocks.clear();
    NiPlane planes[6];
    camera->GetCamera()->GetWorldPlanes(planes);
    // Goes through the blocks one by one until GetBlockAt gives null, and gathers the indices of
    // those in sight.
    for (int32_t index = 0; NTerrainBlock* block = terrain->GetBlockAt(index); index++)
    {
        const NiBound bound = block->GetNode() ? block->GetNode()->GetWorldBound() : NiBound();
        // A sphere is out of sight only when it lies wholly behind a plane: with radius 10, a
        // centre at -12 is out and one at -8 still counts.
        const auto isBehind = [&](const NiPlane& plane) { return plane.Distance(bound.center) < -bound.radius; };
        if (bound.radius > 0 && std::none_of(std::begin(planes), std::end(planes), isBehind))
            visibleBlocks.push_back(index);
    }
    return !visibleBlocks.empty();
}

void NWorldManager::AddDecalCreator(NDecalCreator* creator)
{
    // The list does not own the creator, so whoever adds one must remove it before destroying it.
    decalCreators.push_back(creator);
    NDecalCreator::MarkChanged();
}

void NWorldManager::RemoveDecalCreator(NDecalCreator* creator)
{
    std::erase(decalCreators, creator);
    NDecalCreator::MarkChanged();
}

// What it has for a floor carries decals, and its own decals lie on what is below it.
void NWorldManager::OnDoodadAttached(NDoodadInstObject& doodad)
{
    NiAVObject* floor = FindNodeWithName(doodad.GetModel(), "TERRAIN");
    if (!floor)
        floor = FindNodeWithName(doodad.GetModel(), "Terrain");
    if (floor)
    {
        auto& creator = doodadFloors[&doodad];
        creator = std::make_unique<NGeometryDecalCreator>(*floor);
        AddDecalCreator(creator.get());
    }
    // Comes after the doodad's floor was added, so that floor is already among the creators passed
    // on.
    NDecalCreator::ConvertToDecalGeometry(doodad.GetModel(), decalCreators);
    OnNodeShown(doodad.GetModel(), true);
    if (shadowMap && terrain->GetKind() == NTerrainManager::kBlockTerrain)
        shadowMap->AddReceiver(doodad.GetModel());
}

void NWorldManager::OnDoodadDetached(NDoodadInstObject& doodad)
{
    if (const auto found = doodadFloors.find(&doodad); found != doodadFloors.end())
    {
        // The list's pointer goes first, because erasing the entry destroys the creator.
        RemoveDecalCreator(found->second.get());
        doodadFloors.erase(found);
    }
    OnNodeShown(doodad.GetModel(), false);
}

void NWorldManager::SetHideIgnoredDoodads(bool on)
{
    for (uint32_t index = 0; index < GetWorldCount(); index++)
        GetWorldManager(index)->GetDoodads().GetIgnoreList().SetHide(on);
}

CellKey NWorldManager::MapSizeInPathCells() const
{
    // There are two path cells to a cell along each axis: 8 blocks of 16 cells make 2 * 8 * 16 =
    // 256.
    const CellKey size = mapFile->GetMapSize(), cells = mapFile->GetCellsPerBlock();
    return mapFile->GetBlockCount() < 1 ? CellKey() : CellKey(2 * size.x * cells.x, 2 * size.y * cells.y);
}

NiPoint3 NWorldManager::GetMapCentre() const
{
    if (terrain->GetKind() != NTerrainManager::kBlockTerrain)
        return {}; // round which a whole model is built; its cells need not lie evenly about it
    // Half the size names the path cell just past the middle: with 256 cells it is cell 128.
    const CellKey cells = MapSizeInPathCells();
    return path->GetPathCellCenterXY({ cells.x / 2, cells.y / 2 });
}

CellKey NWorldManager::MapFileSizeInPathCells(const char* mapPath) const
{
    // Only the size is read from the named file; the cells per block are those of this world's own
    // map.
    const CellKey size = MapFileSize(mapPath), cells = mapFile->GetCellsPerBlock();
    return { 2 * size.x * cells.x, 2 * size.y * cells.y };
}

CellKey NWorldManager::MapFileBlocks(const char* mapPath)
{
    // A file of its own is opened for the question, so the world's map stays as it is. If it does
    // not open, the result is a default key.
    NMapFile file;
    return file.Open(mapPath) ? file.GetBlockCounts() : CellKey();
}

CellKey NWorldManager::MapFileSize(const char* mapPath)
{
    NMapFile file;
    return file.Open(mapPath) ? file.GetMapSize() : CellKey();
}
